import { App } from '#core/App';
import { BaseController } from '#core/BaseController';
import type { BaseEuiView } from '#core/BaseEuiView';
import { defineClass, definedClasses, peerOf } from '#core/classes';
import { inFlight } from '#core/inFlight';
import { LayerManager } from '#core/LayerManager';
import { EventConst } from '#data/EventConst';
import { ViewConst } from '#data/ViewConst';
import { ProtocolType } from '#net/ProtocolType';
import { ArenaBattles } from './ArenaBattles';
import { ArenaProxy } from './ArenaProxy';
import { ArenaUtil } from './ArenaUtil';
import './ArenaRankVO';
import './ArenaZDRankVO';
import { type Screens, screens } from './screens';

/** What other features open first; all else is the hub. */
const first = {
  DFLineupView: ['DFLineupView', { type: 1, isFirst: false }],
  CrossServerPvp: ['DFLineupView', { type: 4, isFirst: false }],
  ArenaHGView: ['ArenaHGView'],
} as const;
type First = keyof typeof first;
const firstOf = (arg?: First | null) => (arg ? first[arg] : (['ArenaMainView'] as const));

/** The three arenas: one against one, three teams against three, and teams of three players. */
export interface ArenaControl extends Partial<Screens> {}
export class ArenaControl extends BaseController<ArenaProxy> {
  static readonly NAME = 'ArenaControl';
  /** Shows the fights of all arenas, whichever screen they began on. */
  readonly battles: ArenaBattles;

  constructor() {
    super(ArenaControl.NAME);
    for (const [name, member] of screens) {
      const view = this.addDefined(ViewConst[name], name, LayerManager.UI_Popup);
      if (view && member) Object.assign(this, { [member]: view });
    }
    peerOf('LineupGuanghuanView').register?.();
    this.proxy = new ArenaProxy(this);
    this.battles = new ArenaBattles(this);
    this.cleanup.message(EventConst.RECEIVE_BATTLE_RESULT, this.battles.showBattle, this.battles);
  }

  /** Whether the screen that this would show is there. */
  static canShow(arg: First): boolean {
    return definedClasses().has(firstOf(arg)[0]);
  }

  override openView(arg?: First): void {
    const [view, with_] = firstOf(arg);
    if (with_) App.ViewManager.open(ViewConst[view], with_);
    else App.ViewManager.open(ViewConst[view]);
  }

  /** From one of the arenas back to the hall of all, if it has led there. */
  back(arena: BaseEuiView<ArenaControl>): void {
    if (App.ViewManager.isShow(ViewConst.ArenaMainView)) App.ViewManager.closeView(arena);
    else this.leave();
  }

  /** Back to the town, or to the list that has led here. */
  leave(): void {
    App.MessageCenter.dispatch(EventConst.MAIN_EFFECT, 1);
    App.ControllerManager.close(this.name);
    const tasks = peerOf('MissionUtil');
    tasks.reOpenAchievementView?.();
    tasks.reOpenMissionView?.();
  }

  /**
   * For screens that another feature may have opened first: the arena goes with the last one, or nobody could reach it.
   * A line-up that is being saved is awaited, unless this is its answer.
   */
  endUnseen(isSaved = false): void {
    if (this.isSeen || (!isSaved && inFlight.has(ProtocolType.HERO_EMBATTLE_UP))) return;
    App.ControllerManager.close(this.name);
  }

  override dispose(): void {
    this.battles.dispose();
    this.proxy.dispose();
    ArenaUtil.dispose();
    super.dispose();
    if (!App.Socket.isConnecting()) return;
    App.ActData.checkLevelGiftId();
    App.HeroData.req10629();
  }
}
defineClass('ArenaControl', ArenaControl);
