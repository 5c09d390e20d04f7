import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import type { Info } from '#data/tables';
import type { Parts } from '#engine/parts';
import type { WorldBossPrizeItemSkin } from './DamageSkins';
import { showPlace } from './showPlace';

export interface WorldBossPrizeItem extends Parts<typeof WorldBossPrizeItemSkin> {}

/** What a place brings, or several in a row. */
export class WorldBossPrizeItem extends ItemRendererBase<Info<'BasePvpArenaPrizeList'>> {
  constructor() {
    super('WorldBossPrizeItemSkin');
  }

  protected override dataChanged(): void {
    const { rank_min, rank_max, prize } = this.data;
    showPlace(this, rank_min);
    if (rank_min !== rank_max) {
      this.rankImg.source = '';
      this.rankTxt.text = `${rank_min}-${rank_max}`;
    }
    this.prizeC.rewards = prize;
  }
}
defineClass('WorldBossPrizeItem', WorldBossPrizeItem);
