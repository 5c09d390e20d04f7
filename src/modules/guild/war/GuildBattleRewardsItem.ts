import { ComponentBase } from '#core/ComponentBase';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { PrizeParser } from '#data/PrizeParser';
import type { Info } from '#data/tables';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { takePrizeCell } from '#ui/rewards/prizeCells';
import type { GuildBattleRewardsItemSkin } from './GuildBattleRankSkins';

export type WarPrize = Info<'BaseGuildWarPrizeList'>;

const PLAYOFFS = 2;
const BADGES = 3;
const SIZE = 0.7;
/** By the playoffs' rounds: won, and lost. */
const rounds: Record<number, readonly [won: number, lost: number]> = {
  23: [words.wonInTheRound21460, words.lostInTheRound21461],
  24: [words.wonTheQuarterfinal21458, words.lostTheQuarterfinal21459],
  25: [words.wonTheSemifinal21456, words.lostTheSemifinal21457],
  26: [words.wonTheFinal21454, words.lostTheFinal21455],
};

export interface GuildBattleRewardsItem extends Parts<typeof GuildBattleRewardsItemSkin> {}

/** What a place, some places or a round of the guild war bring. */
export class GuildBattleRewardsItem extends ComponentBase {
  constructor(row: WarPrize) {
    super('GuildBattleRewardsItemSkin');
    this.descTxt.text = this.rankTxt.text = this.rankImg.source = '';
    if (row.ty === PLAYOFFS) this.describe(row);
    else this.showPlace(row);
    for (const prize of PrizeParser.parse(row.prizes))
      this.pushOneCell(this.prizeC.addChild(takePrizeCell(prize, SIZE)));
  }

  private describe({ cc, condition_min }: WarPrize): void {
    const message = rounds[cc]?.[condition_min === 1 ? 0 : 1];
    if (message) this.descTxt.text = BaseMessagesList.getMessage(message);
  }

  private showPlace({ condition_min: first, condition_max: last }: WarPrize): void {
    if (first !== last) this.rankTxt.text = `${first}-${last}`;
    else if (first <= BADGES) this.rankImg.source = `base-rank${first}`;
    else this.rankTxt.text = String(first);
  }

  dispose(): void {
    this.popAllCell();
    this.parent?.removeChild(this);
  }
}
