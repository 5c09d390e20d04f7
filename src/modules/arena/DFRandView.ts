import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Event } from '#engine/events';
import type { ItemTap } from '#engine/List';
import type { Parts } from '#engine/parts';
import type { DFRandSkin } from './ArenaHGSkins';
import { ArenaRankVO } from './ArenaRankVO';
import { ArenaScreen } from './ArenaScreen';
import { ArenaUtil } from './ArenaUtil';
import { DFArenaItem } from './DFArenaItem';
import type { Rows, TrioStanding, TrioState } from './replies';
import { showTeams } from './ways';
import { TRIO } from './weekPrizes';

/** After this many fights, each costs tickets. */
const NONE_FREE = 2;

export interface DFRandView extends Parts<typeof DFRandSkin> {}

/** The arena of three teams against three. */
export class DFRandView extends ArenaScreen {
  static override readonly art = ['arena', 'arena_trio_jpg'];
  protected readonly skinFile = 'DFRandSkin';
  protected readonly rules = words.threeOfYourLineups25064;
  protected readonly arena = TRIO;
  protected readonly rowClass = DFArenaItem;

  override initUI(): void {
    super.initUI();
    this.onTap(this.zhenBtn, this.openDefendLineup);
    this.onTap(this.fightBtn, () => App.ViewManager.open(ViewConst.DFChallengerView));
    this.onTap(this.recordBtn, () => this.proxy.reqDFRecords());
    this.onTap(this.prizeBtn, () => App.ViewManager.open(ViewConst.DFRewardsView));
    this.rankList.addEventListener('itemTap', ({ data }: Event<ItemTap<ArenaRankVO>>) => data && showTeams(data.item));
  }

  protected get seasonTime() {
    return this.dianfengTimeTxt;
  }
  protected get season() {
    const state = ArenaUtil.dianfengShowData;
    return state && ([state.d, state.e] as const);
  }

  override open(): void {
    super.open();
    // Fights that are still free in the Solo Arena cost tickets here.
    ArenaUtil.battleTime = NONE_FREE;
    this.showDown(ArenaUtil.dianfengShowData);
    this.keepAsking(this.ask);
  }
  private ask(): void {
    this.proxy.reqShowDianfengRank();
  }

  showDown(state: TrioState | null): void {
    if (!state) return;
    const { a: power, g: rank, h: score, j: tickets } = state;
    this.showOwn({ rank, score, power, tickets }, { rank: ArenaUtil.DFRank, score: ArenaUtil.DFScores });
    ArenaUtil.DFRank = rank;
    ArenaUtil.DFScores = score;
    if (state.f) this.setRedPoint();
  }

  showRankDown(standings: Rows<TrioStanding>): void {
    this.showStandings(Object.values(standings).map((row) => new ArenaRankVO().DFcopyData(row)));
  }

  openDefendLineup(): void {
    App.ViewManager.close(ViewConst.DFLineupView);
    App.ViewManager.open(ViewConst.DFLineupView, { type: 1, isFirst: false });
  }
}
defineClass('DFRandView', DFRandView);
