import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { BattleTypeCons, LineupTypeCons } from '#data/enums';
import { EventConst } from '#data/EventConst';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Event } from '#engine/events';
import type { ItemTap } from '#engine/List';
import type { Parts } from '#engine/parts';
import type { ArenaHGSkin } from './ArenaHGSkins';
import { ArenaItem } from './ArenaItem';
import { ArenaRankVO } from './ArenaRankVO';
import { ArenaScreen } from './ArenaScreen';
import { ArenaUtil } from './ArenaUtil';
import type { SeasonWindow, SoloRecord, SoloState } from './replies';
import { SOLO } from './weekPrizes';

export interface ArenaHGView extends Parts<typeof ArenaHGSkin> {}

/** The arena of one against one. */
export class ArenaHGView extends ArenaScreen {
  static override readonly art = ['arena', 'jingjichang_ziyoubg_jpg'];
  protected readonly skinFile = 'ArenaHGSkin';
  protected readonly rules = words.attackAnotherPlayersDefense25025;
  protected readonly arena = SOLO;
  protected readonly rowClass = ArenaItem;

  override initUI(): void {
    super.initUI();
    this.onTap(this.fightBtn, () => App.ViewManager.open(ViewConst.ChallengerView));
    this.onTap(this.zhenBtn, () => {
      const { ARENA: type } = BattleTypeCons;
      App.ControllerManager.open('BattleLineupController2', { type, lineupType: LineupTypeCons.AREAN_DEFEND });
    });
    this.onTap(this.prizeBtn, () => {
      this.showButtonDian(this.prizeBtn, false);
      App.ViewManager.open(ViewConst.HGRewardsView);
    });
    this.onTap(this.recordBtn, () => this.proxy.reqRecords());
    this.rankList.addEventListener('itemTap', ({ data }: Event<ItemTap<ArenaRankVO>>) => {
      if (!data) return;
      const { isRobot, uid } = data.item;
      App.ControllerManager.open('BaseUserInfoController', { type: 2, isRobot, uid });
    });
  }

  protected get seasonTime() {
    return this.ziyouTimeTxt;
  }
  protected get season() {
    const season = ArenaUtil.ziyouShowData;
    return season && ([season.start_time, season.end_time] as const);
  }

  override open(): void {
    super.open();
    const { proxy } = this;
    this.whileOpen.message(EventConst.UPDATE_ARENA_COMBAT, () => proxy.reqShow2());
    const kept = GlobalData.ziyouArenaCacheData as SoloState | undefined;
    if (kept) this.showDown(kept, true);
    this.keepAsking(this.ask);
  }
  private ask(): void {
    const { proxy } = this;
    proxy.reqShowArenaStateUp();
    proxy.reqShow2();
  }

  /** Also told while it is closed: what others ask for is kept then, and drawn when it opens. */
  showDown(state: SoloState, isKept = false): void {
    if (!isKept && this.objDiff(state, GlobalData.ziyouArenaCacheData)) return;
    GlobalData.ziyouArenaCacheData = state;
    ArenaUtil.weekPrizeData = state.l;
    ArenaUtil.tickets = state.b;
    if (!this.isInit()) return;
    const last = { rank: ArenaUtil.singleRank, score: ArenaUtil.singleScores };
    this.showOwn({ rank: state.e, score: state.d, power: state.g, tickets: state.b }, last);
    ArenaUtil.singleRank = state.e;
    ArenaUtil.singleScores = state.d;
    this.showStandings(Object.values(state.k).map((row) => new ArenaRankVO().copyData(row)));
    this.setRedPoint();
  }

  showDianfengDown(seasons: readonly SeasonWindow[]): void {
    ArenaUtil.ziyouShowData = Object.values(seasons)[0] ?? null;
    if (this.isInit()) this.timeHandler();
  }

  showRecordsDown(records: readonly SoloRecord[]): void {
    App.ViewManager.open(ViewConst.HGRecordsView, records);
  }
}
defineClass('ArenaHGView', ArenaHGView);
