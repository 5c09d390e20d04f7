import { onHold } from '#core/taps';
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import type { Info } from '#data/tables';
import type { Group } from '#engine/Group';
import type { Parts } from '#engine/parts';
import type { BossGiftCellSkin } from '#modules/activity/panels/BossSkins';
import { BaseCell } from '#ui/cells/BaseCell';

/** A chest on the way up through a boss's levels. */
export interface BossGift {
  info: Info<'BaseNewCorpseBossList'>;
  /** Its level's place, from 0 on. */
  index: number;
  /** It was taken. */
  isGet: boolean;
}

const ART = 'wonderfulAct_atlas_json.xshd_gift';
/** Pictures of what else some levels hold, by the numbers of their chests. */
const extras: Readonly<Record<string, number>> = { 6: 11, 7: 12, 8: 13, 9: 14 };

export interface BossGiftCell extends Parts<typeof BossGiftCellSkin> {}

/** A chest; a finger that rests on it sees what is inside, until it is taken. */
export class BossGiftCell extends BaseCell<BossGift> {
  /** Its number in its row, from 1 on. */
  currIndex = 0;

  constructor(
    hasTip = false,
    private readonly tipX = 80,
    private readonly tipY = 400,
    private readonly extra = 0,
    private readonly tipParent?: Group,
  ) {
    super('BossGiftCellSkin');
    this.iconLockBg.visible = false;
    if (hasTip) onHold(this, (isHeld) => (isHeld ? this.showTip() : App.AlertManger.hideBossGiftTip()));
  }

  override get vo(): BossGift | null {
    return this.record;
  }
  override set vo(gift: BossGift | null) {
    this.record = gift;
    this.iconLockBg.visible = gift?.isGet ?? false;
    const chest = gift?.info.chest_no ?? '';
    this.icon.source = gift ? `${ART}${(this.extra && extras[chest]) || chest}` : '';
  }
  initView(): void {}

  private showTip(): void {
    const { record, tipX, tipY, extra, tipParent } = this;
    if (record && !record.isGet) App.AlertManger.showBossGiftTip(record, tipX, tipY, extra === 1, tipParent);
  }

  override dispose(): void {
    this.removeAllListeners();
    this.record = null;
    this.icon.source = '';
    super.dispose();
  }
}
defineClass('BossGiftCell', BossGiftCell);
