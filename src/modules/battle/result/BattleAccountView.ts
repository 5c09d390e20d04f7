import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import { GlobalData } from '#core/GlobalData';
import { ObjectPool } from '#core/ObjectPool';
import { ProgressBarCommon } from '#core/ProgressBarCommon';
import { ResType } from '#data/enums';
import { PrizeVo } from '#data/PrizeVo';
import { Collection } from '#engine/Collection';
import { petArt } from '#modules/battle/api';
import type { Parts } from '#engine/parts';
import { Picture } from '#engine/Picture';
import type { HerosCell } from '#ui/cells/HerosCell';
import { TipWindow } from '#ui/tips/TipWindow';
import { accountHeight, type BattleAccountSkin, type BattleDefaultItemSkin } from './BattleAccountSkin';
import { type Account, type StatRow, accountsOf } from './accounts';

const FIRST_PET = 13;
const SCALE = 0.6;
/** Rows that there is room for at least. */
const FEWEST = 3;
/** What the title and the hint below take. */
const AROUND = 190;

export interface BattleDefaultItem extends Parts<typeof BattleDefaultItemSkin> {}

/** A fighter's damage and healing. */
export class BattleDefaultItem extends ItemRendererBase<Account> {
  private readonly bars: [damage: ProgressBarCommon, healing: ProgressBarCommon];

  constructor() {
    super('BattleDefaultItemSkin');
    const bar = (skin: string, place: BattleDefaultItem['pBarGroup']): ProgressBarCommon =>
      place.addChild(new ProgressBarCommon(135, 14, skin, true));
    this.bars = [bar('BattleDefaultProgressSkin', this.pBarGroup), bar('BattleDefaultProgressSkin1', this.pBarGroup0)];
  }

  protected override dataChanged(): void {
    const { type, out, zhi, maxOut, maxZhi, isMvp } = this.data;
    this.playerBg.source = `battleEnd_json.di${type}`;
    this.drawHead();
    this.numTxt.text = App.MathUtils.numberStr(out);
    this.numTxt0.text = App.MathUtils.numberStr(zhi);
    this.bars[0].setProgress(out, maxOut);
    this.bars[1].setProgress(zhi, maxZhi);
    for (const bar of this.bars) bar.setTxt('');
    this.mvpImg.visible = isMvp;
  }

  private drawHead(): void {
    this.dropHead();
    const { id, place, level } = this.data;
    if (place >= FIRST_PET) {
      const add = (source: string, at: number, size: number): unknown =>
        this.headC.addChild(Object.assign(new Picture(), { source, x: at, y: at, width: size, height: size }));
      add('base_role_kuang', 0, 108 * SCALE);
      add(petArt(id), 7, 84 * SCALE);
      return;
    }
    const cell = ObjectPool.pop<HerosCell>('HerosCell');
    cell.initView();
    cell.vo = new PrizeVo(ResType.Hero, id, 1);
    cell.levelTxt.text = String(level);
    cell.levelTxt.visible = true;
    cell.scaleX = cell.scaleY = SCALE;
    this.headC.addChild(cell);
  }
  private dropHead(): void {
    GlobalData.cacheGroupChildren(this.headC);
  }

  override dispose(): void {
    this.dropHead();
    for (const bar of this.bars) bar.dispose();
    super.dispose();
  }
}

export interface BattleAccountView extends Parts<typeof BattleAccountSkin> {}

/** The figures of a battle, fighter by fighter. */
export class BattleAccountView extends TipWindow {
  protected readonly skinFile = 'BattleAccountSkin';
  protected override readonly grows = false;
  protected override readonly shrinks = false;

  override initUI(): void {
    super.initUI();
    this.listL.rowClass = this.listR.rowClass = BattleDefaultItem;
  }

  override open(sides: readonly (readonly StatRow[])[], fighters: readonly (readonly number[])[]): void {
    const [ours, theirs] = accountsOf(sides ?? [], fighters ?? []);
    const rows = Math.max(ours.length, theirs.length, FEWEST);
    this.group.height = this.skin.height = Math.min(accountHeight(rows), App.StageUtils.getMaxHeight() - AROUND);
    super.open();
    this.emptyAtClose(this.listL, this.listR);
    this.listL.collection = new Collection(ours);
    this.listR.collection = new Collection(theirs);
  }
}
defineClass('BattleAccountView', BattleAccountView);
