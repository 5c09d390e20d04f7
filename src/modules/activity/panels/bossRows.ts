import { messageWith } from '#data/messageWith';
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { CommonConfig } from '#core/CommonConfig';
import { GlobalData } from '#core/GlobalData';
import { PlatformCons } from '#data/enums';
import { FunctionType } from '#data/FunctionType';
import { GameEvent } from '#data/GameEvent';
import type { Reward } from '#data/PrizeParser';
import { type BaseActivityCorpseBossDeployInfo, BaseNewCorpseBossList, type Info } from '#data/tables';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { bossName, roleName } from '#modules/activity/api';
import type { PrizeCell } from '#ui/cells/PrizeCell';
import { BaseActBossVo } from '#ui/tips/records';
import type { ActBaseItem9Skin } from './BossSkins';
import { EventRow } from './EventRow';

const GUARD = 301;
const LAST_STAGE = 10;
/** Who stands on the pictures of the month's bosses, by their kinds. */
const ofMonth = [527, 366, 10414];
const noCount = (cell: PrizeCell): void => void (cell.numTxt.visible = cell.levelTxt.visible = false);

interface BossRow extends Parts<typeof ActBaseItem9Skin> {}

/** A boss on its own ground, what it holds, and the way to it, which the panel opens. */
abstract class BossRow extends EventRow<BaseActBossVo> {
  constructor(skin: string) {
    super(skin);
    this.levelTxt.text = '';
    this.fightBtn.msg = words.challenge20041;
    this.listen(this.fightBtn, GUARD, () =>
      App.SendEvent.dispatchEvent(new GameEvent(GameEvent.ACT_BOSS_FIGHT_TYPE, this.vo?.mType)),
    );
  }

  protected show(picture: string, name: string, type: number, rewards: Reward): void {
    this.bg.source = `${picture}${type}`;
    this.titleTxt.text = name;
    this.prizes.each = noCount;
    this.prizes.rewards = rewards;
  }
}

/** A boss of the events, with the stage that the player has come to. */
export class ActBaseItem9 extends BossRow {
  constructor() {
    super('ActBaseItem9Skin');
  }
  protected draw(vo: BaseActBossVo): void {
    if (!(vo instanceof BaseActBossVo)) return;
    const { type, show_prize } = vo.mSqlInfo as Info<'BaseNewBossDeployList'>;
    this.show('act_boss_bg', bossName(type), type, show_prize);
    this.setBossLv(vo.mBossCheckId);
  }
  setBossLv(stage: number): void {
    const place = BaseNewCorpseBossList.getInfo(stage)?.check_sort ?? LAST_STAGE;
    this.levelTxt.text = messageWith(words.stage302309, place);
  }
}

/** What the month's bosses are good for; the first brings gold and essence. */
const spoils: Readonly<Record<number, Reward>> = { 2: { p: { 10: 1 } }, 3: { p: { 19: 1, 20: 1 } } };

/** A boss of the month. It waits for players of some level. */
export class ActBaseItem12 extends BossRow {
  constructor() {
    super('ActBaseItem12Skin');
  }
  protected draw(vo: BaseActBossVo): void {
    if (!(vo instanceof BaseActBossVo)) return;
    const needed = App.FunctionData.GetFuncOpenLevel(FunctionType.MONTH_BOSS);
    const isOpen = GlobalData.selfRoleVo.level >= needed;
    this.fightBtn.enabled = isOpen;
    this.fightBtn.label = messageWith(isOpen ? words.challenge20041 : words.opensAtLv23271, needed);
    const { type } = vo.mSqlInfo as BaseActivityCorpseBossDeployInfo;
    const { WEI_XIN, QQ, MIX } = PlatformCons;
    const picture = new Set<number>([WEI_XIN, QQ, MIX]).has(CommonConfig.platform)
      ? 'act_boss_mbg_weixin'
      : 'act_boss_mbg';
    this.show(picture, roleName(ofMonth[type - 1]), type, spoils[type] ?? { g: 1, p: { 1: 1 } });
  }
}
defineClass('ActBaseItem9', ActBaseItem9);
defineClass('ActBaseItem12', ActBaseItem12);
