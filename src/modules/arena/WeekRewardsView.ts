import type { ButtonGroup } from '#core/ButtonGroup';
import { BaseArenaPrizeList } from '#data/tables';
import type { Group } from '#engine/Group';
import type { Label } from '#engine/Label';
import type { List } from '#engine/List';
import { fillList } from '#ui/kit/fillList';
import { makeTabs } from '#ui/makeTabs';
import { PopUp } from '#ui/PopUp';
import type { ArenaControl } from './ArenaControl';
import { type Band, HGRewardsItem } from './HGRewardsItem';
import type { WeekClaim } from './replies';
import { weekRows } from './WeekPrizeItem';
import { weekOf, weekPrizes } from './weekPrizes';

/**
 * What an arena gives for the fights of a week, on its first tab, and for places, on the others. The week's rewards are
 * drawn anew with each state of the arena: it may come late, or tell of a claim whose answer was lost.
 */
export abstract class WeekRewardsView extends PopUp<ArenaControl> {
  declare tabGroup: Group;
  declare weekList: List;
  declare weekCountDown: Label;
  protected override readonly isBig = true;
  override isShowMask = true;
  protected tabs!: ButtonGroup;
  /** Whose rewards they are, as `weekPrizes` numbers them. */
  protected abstract readonly arena: keyof typeof weekRows;
  /** The number of the reply with the arena's state. */
  protected abstract readonly state: number;
  protected abstract readonly titles: readonly number[];
  protected abstract get pages(): readonly Group[];

  override initUI(): void {
    super.initUI();
    this.tabs = makeTabs(this.tabGroup, this.titles, (tab) => this.showTab(tab));
  }

  override open(): void {
    super.open();
    this.weekCountDown.text = '';
    this.whileOpen.message(this.state, this.showWeek);
    this.showWeek();
  }

  private showWeek(): void {
    const week = weekOf(this.arena);
    if (!week) return;
    this.countDown(this.weekCountDown, week.a);
    this.weekList.collection?.refresh();
  }

  choose(tab: number): void {
    this.tabs.selectIndex = tab;
  }

  /** Each tab gets its rows when it is first seen. */
  protected showTab(tab: number): void {
    this.pages.forEach((page, at) => (page.visible = page.inLayout = at === tab));
    if (tab === 0 && !this.weekList.collection) fillList(this.weekList, weekRows[this.arena], weekPrizes(this.arena));
  }
  protected showBands(list: List, prizesOf: (band: Band) => string): void {
    if (list.collection) return;
    const bands = Object.values(BaseArenaPrizeList.list);
    fillList(
      list,
      HGRewardsItem,
      bands.map((band) => ({ band, prizes: prizesOf(band) })),
    );
  }

  /** A reward of the week was claimed. */
  refreshItem(claim: WeekClaim): void {
    for (const row of this.weekList.shownRows) (row as InstanceType<(typeof weekRows)[1]>).setGetState(claim);
  }
}
