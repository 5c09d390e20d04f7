import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import type { BaseArenaPrizeList } from '#data/tables';
import type { Parts } from '#engine/parts';
import { showPlace } from '#ui/kit/showPlace';
import type { HGRewardsItemSkin } from './HGRewardSkins';

export type Band = InstanceType<typeof BaseArenaPrizeList.Info>;
/** A band of ranks, and which of its prizes are meant. */
export interface BandPrizes {
  band: Band;
  prizes: string;
}

/** The last band has no end. */
const ENDLESS = 999_999;
export function bandText({ rank_min, rank_max }: Band): string {
  if (rank_max >= ENDLESS) return `${rank_min}+`;
  return rank_min === rank_max ? String(rank_min) : `${rank_min}-${rank_max}`;
}

export interface HGRewardsItem extends Parts<typeof HGRewardsItemSkin> {}

/** What a place brings. */
export class HGRewardsItem extends ItemRendererBase<BandPrizes> {
  constructor() {
    super('HGRewardsItemSkin');
  }

  protected override dataChanged(): void {
    const { band, prizes } = this.data;
    const { auto_id } = band;
    const hasMedal = showPlace(this, auto_id, bandText(band));
    this.bgImg.source = hasMedal ? `jingjichang_bg${auto_id}` : 'row_paper';
    this.prizeC.rewards = prizes;
  }
}
defineClass('HGRewardsItem', HGRewardsItem);
