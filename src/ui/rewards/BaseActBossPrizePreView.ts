import { messageWith } from '#data/messageWith';
import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import { PrizeParser } from '#data/PrizeParser';
import type { PrizeVo } from '#data/PrizeVo';
import { BaseNewCorpseBossList, BaseRoleList } from '#data/tables';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { fillList } from '#ui/kit/fillList';
import type { BaseActBossVo } from '#ui/tips/records';
import { TipWindow } from '#ui/tips/TipWindow';
import type { BaseActBossPrizeItemSkin, BaseActBossPrizePreSkin } from './BossSkins';

type Stage = ReturnType<typeof BaseNewCorpseBossList.GetInfosByType>[number];
interface StageItem {
  info: Stage;
  isGet: boolean;
}

const prizesOf = ({ kill_prize, appoint_check_prize }: Stage): PrizeVo[] => [
  ...PrizeParser.parse(kill_prize),
  ...(appoint_check_prize ? PrizeParser.parse(appoint_check_prize) : []),
];
/** What the boss is called whose last stage is beaten. */
const BEATEN_NAME = 'Lv10';

export interface BaseActBossPrizeItem extends Parts<typeof BaseActBossPrizeItemSkin> {}

/** A stage of the boss and what beating it brings. */
export class BaseActBossPrizeItem extends ItemRendererBase<StageItem> {
  constructor() {
    super('BaseActBossPrizeItemSkin');
  }
  protected override dataChanged(): void {
    const { info, isGet } = this.data;
    this.prizeC.each = (cell) => cell.setSelected(isGet);
    this.prizeC.rewards = prizesOf(info);
    this.bossName.text = BaseRoleList.getInfo(info.boss_id) ? `Lv${info.check_sort}` : '';
    this.isGetImg.visible = isGet;
  }
}

export interface BaseActBossPrizePreView extends Parts<typeof BaseActBossPrizePreSkin> {}

/** What each stage of an activity's boss brings, with the one that is fought now on top. */
export class BaseActBossPrizePreView extends TipWindow {
  protected override readonly skinFile = 'BaseActBossPrizePreSkin';

  override initUI(): void {
    super.initUI();
    this.isGetImg.visible = false;
  }
  override open(vo: BaseActBossVo): void {
    super.open();
    this.win.setTitle = messageWith(words.bossRewards201176, '');
    if (vo) this.dataUpdate(vo);
  }

  dataUpdate({ mType, mBossId, mBossCheckId }: BaseActBossVo): void {
    const rows = BaseNewCorpseBossList.GetInfosByType(mType).toReversed();
    // One boss may guard several stages.
    const ofBoss = rows.filter((row) => row.boss_id === mBossId);
    const current = mBossId ? (ofBoss.find((row) => row.boss_check_id === mBossCheckId) ?? ofBoss.at(-1)) : rows[0];
    this.cellScroller1.toStart();
    fillList(
      this.cellList1,
      BaseActBossPrizeItem,
      rows.map((info) => ({ info, isGet: mBossCheckId > info.boss_check_id })),
    );
    const isFought = Boolean(mBossId && BaseRoleList.getInfo(mBossId));
    this.bossName.text = isFought ? (current ? `Lv${current.check_sort}` : '') : BEATEN_NAME;
    this.isGetImg.visible = !isFought;
    this.cellGp.each = (cell) => cell.setSelected(!isFought);
    this.cellGp.rewards = current ? prizesOf(current) : [];
  }
}
defineClass('BaseActBossPrizeItem', BaseActBossPrizeItem);
defineClass('BaseActBossPrizePreView', BaseActBossPrizePreView);
