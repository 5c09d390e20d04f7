import type { ButtonGroup } from '#core/ButtonGroup';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { PrizeParser } from '#data/PrizeParser';
import { BaseGuildWarPrizeList } from '#data/tables';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { makeTabs } from '#ui/makeTabs';
import { takePrizeCell } from '#ui/rewards/prizeCells';
import { TipWindow } from '#ui/tips/TipWindow';
import { isChinese } from '#ui/wrapText';
import type { GuildBattleRewardsSkin } from './GuildBattleRankSkins';
import { GuildBattleRewardsItem, type WarPrize } from './GuildBattleRewardsItem';

/** Prizes of each round stand above the tabs. All guilds are of one grade. */
const [EACH_ROUND, GRADE] = [1, 1];
const SIZE = 0.7;
/** The tabs: whose prizes they show, and when those are paid. */
const tabs = [
  { title: words.league190327, type: 3, sub: words.forYourGuildsPlace21429 },
  { title: words.playoffs202212, type: 2, sub: words.forYourGuildsPlayoff21430 },
  { title: words.players190191, type: 4, sub: words.forYourOwnPlace21431 },
] as const;

/** The final first, and what was won before what was lost. */
const byRound = (one: WarPrize, other: WarPrize): number =>
  other.cc - one.cc || one.condition_min - other.condition_min;

export interface GuildBattleRewardsView extends Parts<typeof GuildBattleRewardsSkin> {}

/** What the guild war brings: each round, the league, the playoffs, and the best players. */
export class GuildBattleRewardsView extends TipWindow {
  protected override readonly skinFile = 'GuildBattleRewardsSkin';
  private typeTabs!: ButtonGroup;

  override open(): void {
    super.open();
    const { typeGroup } = this;
    this.typeTabs = makeTabs(
      typeGroup,
      tabs.map(({ title }) => title),
      (tab) => this.showView(tab + 1),
    );
    this.whileOpen.add(() => this.typeTabs.dispose());
    for (const { labelDisplay } of [this.typeBtn0, this.typeBtn1, this.typeBtn2])
      if (labelDisplay) labelDisplay.size = isChinese() ? 22 : 18;
    this.ShowSingleRoundPrize();
    this.showView(1);
  }

  ShowSingleRoundPrize(): void {
    GlobalData.cacheGroupChildren(this.prizeC);
    const [row] = BaseGuildWarPrizeList.GetPrizeList(EACH_ROUND, GRADE) ?? [];
    for (const prize of PrizeParser.parse(row?.prizes)) this.prizeC.addChild(takePrizeCell(prize, SIZE));
  }

  /** Tabs count from 1. */
  showView(tab: number): void {
    const { type, sub } = tabs[tab - 1] ?? tabs[0];
    this.subTxt.msg = sub;
    this.empty();
    const rows = [...(BaseGuildWarPrizeList.GetPrizeList(type, GRADE) ?? [])];
    if (type === 2) rows.sort(byRound);
    for (const row of rows) this.rewardC.addChild(new GuildBattleRewardsItem(row));
  }

  private empty(): void {
    this.scr.toStart();
    for (const row of [...this.rewardC.children]) (row as GuildBattleRewardsItem).dispose();
  }

  override close(): void {
    super.close();
    if (!this.isInit()) return;
    this.empty();
    GlobalData.cacheGroupChildren(this.prizeC);
  }
}
defineClass('GuildBattleRewardsView', GuildBattleRewardsView);
