import type { ButtonGroup } from '#core/ButtonGroup';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { BaseArenaPrizeList } from '#data/tables';
import * as words from '#data/words';
import type { RowClass } from '#engine/List';
import type { Parts } from '#engine/parts';
import { fillList } from '#ui/kit/fillList';
import { makeTabs } from '#ui/makeTabs';
import { wrapText } from '#ui/wrapText';
import { type Band, HGRewardsItem } from './HGRewardsItem';
import type { DFRewardsSkin } from './HGRewardSkins';
import type { WeekClaim } from './replies';
import type { WeekPrizeItem } from './WeekPrizeItem';
import { weekPrizes } from './weekPrizes';
import { WeekRewardsView } from './WeekRewardsView';

export interface MatchRewardsView extends Parts<typeof DFRewardsSkin> {}

/** What an arena of three teams gives: for the week's fights, and for the place at the season's end. */
export abstract class MatchRewardsView extends WeekRewardsView {
  private tabs!: ButtonGroup;
  /** What is seen first: 0 the week's rewards, 1 the season's. */
  protected readonly firstTab: number = 0;
  /** Whose rewards they are, as `weekPrizes` numbers them. */
  protected abstract readonly arena: number;
  protected abstract readonly weekRow: RowClass;
  /** The place of the player or of their team; nothing without one. */
  protected abstract get rank(): string;
  /** What a place brings here. */
  protected abstract prizesOf(band: Band): string;

  override initUI(): void {
    super.initUI();
    this.weekList.rowClass = this.weekRow;
    this.rewardC.rowClass = HGRewardsItem;
    wrapText(this.descTxt);
    this.tabs = makeTabs(this.tabGroup, [words.weeklyRewards190230, words.seasonRewards21104], (tab) =>
      this.showTab(tab),
    );
  }

  override open(): void {
    super.open();
    this.emptyAtClose(this.weekList, this.rewardC);
    this.choose(this.firstTab);
    this.showTab(this.firstTab);
  }

  choose(tab: number): void {
    this.tabs.selectIndex = tab;
  }

  private showTab(tab: number): void {
    [this.weekC, this.monthC].forEach((page, at) => (page.visible = page.inLayout = at === tab));
    if (tab === 0) this.showWeekC();
    else this.showMonC();
  }

  /** Each tab gets its rows when it is first seen. */
  private showWeekC(): void {
    if (!this.weekList.collection) fillList(this.weekList, weekPrizes(this.arena));
  }
  private showMonC(): void {
    this.rankTxt.text = this.rank || BaseMessagesList.getMessage(words.noRankingYet190087);
    const bands = Object.values(BaseArenaPrizeList.list);
    if (!this.rewardC.collection)
      fillList(
        this.rewardC,
        bands.map((band) => ({ band, prizes: this.prizesOf(band) })),
      );
  }

  /** A reward of the week was claimed. */
  refreshItem(claim: WeekClaim): void {
    for (const row of this.weekList.shownRows) (row as unknown as WeekPrizeItem).setGetState(claim);
  }
}
