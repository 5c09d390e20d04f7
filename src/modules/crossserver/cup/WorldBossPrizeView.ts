import { defineClass } from '#core/classes';
import { BasePvpArenaPrizeList } from '#data/tables';
import type { Parts } from '#engine/parts';
import type { CrossServerPVPController } from './CrossServerPVPController';
import { fillList } from '#ui/kit/fillList';
import { PopUp } from '#ui/PopUp';
import type { WorldBossPrizeSkin } from './DamageSkins';
import { WorldBossPrizeItem } from './WorldBossPrizeItem';

export interface WorldBossPrizeView extends Parts<typeof WorldBossPrizeSkin> {}

/** What each place brings when the boss has had enough. */
export class WorldBossPrizeView extends PopUp<CrossServerPVPController> {
  protected readonly skinFile = 'WorldBossPrizeSkin';

  override open(boss: number): void {
    super.open();
    this.emptyAtClose(this.prizeList);
    fillList(this.prizeList, WorldBossPrizeItem, BasePvpArenaPrizeList.getInfoByBossId(boss));
  }
}
defineClass('WorldBossPrizeView', WorldBossPrizeView);
