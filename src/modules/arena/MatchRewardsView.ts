import { BaseMessagesList } from '#data/BaseMessagesList';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { wrapText } from '#ui/wrapText';
import type { Band } from './HGRewardsItem';
import type { DFRewardsSkin } from './HGRewardSkins';
import { WeekRewardsView } from './WeekRewardsView';

export interface MatchRewardsView extends Parts<typeof DFRewardsSkin> {}

/** What an arena of three teams gives: for the week's fights, and for the place at the season's end. */
export abstract class MatchRewardsView extends WeekRewardsView {
  protected readonly titles = [words.weeklyRewards190230, words.seasonRewards21104];
  /** What is seen first: 0 the week's rewards, 1 the season's. */
  protected readonly firstTab: number = 0;
  /** The place of the player or of their team; nothing without one. */
  protected abstract get rank(): string;
  /** What a place brings here. */
  protected abstract prizesOf(band: Band): string;

  protected get pages() {
    return [this.weekC, this.monthC];
  }

  override initUI(): void {
    super.initUI();
    wrapText(this.descTxt);
  }

  override open(): void {
    super.open();
    this.emptyAtClose(this.weekList, this.rewardC);
    this.choose(this.firstTab);
    this.showTab(this.firstTab);
  }

  protected override showTab(tab: number): void {
    super.showTab(tab);
    if (tab === 0) return;
    this.rankTxt.text = this.rank || BaseMessagesList.getMessage(words.noRankingYet190087);
    this.showBands(this.rewardC, (band) => this.prizesOf(band));
  }
}
