import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import type { RewardMap } from '#data/PrizeParser';
import { ViewConst } from '#data/ViewConst';
import { after, cancel } from '#engine/clock';
import type { LineupReply } from '#modules/battle/api';
import type { Friend } from './world/friends';
import type { ZhanYiControl } from './ZhanYiControl';

/** How things stand in the campaign, as the server last told it. */
export interface CampaignState {
  /** Only the answer to 10401 tells it. */
  pass_scene_id?: number;
  /** Where the heroes idle; 0 before the first stage. */
  hook_scene_id: number;
  hook_start_ts?: number;
  hook_prize_ts?: number;
  hook_got_time?: number;
  // Gathered and not collected
  hook_gold?: number;
  hook_exp?: number;
  hook_spirit?: number;
  drop_prizes?: RewardMap;
}

const LAST_STAGE = 850;
const RESTART = 1000;

/** The campaign's state for all who ask, and the ways to show, hide and pause its screen without holding it. */
export class ZhanYiUtils {
  static showData: CampaignState | null = null;
  /** The last stage that was passed. */
  static pass_scene_id = 0;
  // Where the map has last put the player's marker
  static hook_scene_id = 0;
  static hook_map_id = 0;
  /** The campaign's line-up. */
  static hookTeamData: Pick<LineupReply, 'ty' | 'pos'> | null = null;
  /** How far friends have come. It outlives the screen, but not the player. */
  static friendData: Friend[] | null = null;
  static hasZhanLiPin = 0;
  /** Offers that the player has declined since the screen was opened: the stage gift, and the support store. */
  static cancelFlag1 = false;
  static cancelFlag3 = false;
  static restartTime = 0;

  /** Since when loot gathers, in server seconds. */
  static get hookTime(): number {
    return Number(GlobalData.selfRoleVo.hook_second) || 0;
  }
  static set hookTime(time: number) {
    GlobalData.selfRoleVo.hook_second = time;
  }

  private static get control(): ZhanYiControl | null {
    return App.ControllerManager.getController('ZhanYiControl');
  }
  private static get view(): ZhanYiControl['zhanyiView'] | null {
    return this.control?.zhanyiView ?? null;
  }

  static isLastScene(): boolean {
    return this.pass_scene_id >= LAST_STAGE;
  }

  static showZhanYi(): void {
    const { view } = this;
    if (!view) {
      App.ControllerManager.open('ZhanYiControl');
      return;
    }
    view.addToParent();
    view.uiTween();
    view.gameException();
    view.showBattleGuide();
    view.resumeGuide();
    cancel(this.restartTime);
    this.restartTime = after(RESTART, () => {
      this.restartTime = 0;
      this.restartZhanYi();
    });
  }

  static hideZhanYi(): void {
    const { view } = this;
    if (view) {
      view.pauseBattle();
      view.removeFromParent();
      view.hideBattleGuide();
    }
    App.ViewManager.close(ViewConst.ZhanYiConditionView);
  }

  static pauseZhanYi(): void {
    this.view?.pauseBattle();
  }
  static restartZhanYi(): void {
    this.view?.resetBattle();
  }
  /** The player has left a campaign fight that still runs. */
  static setBattleTime(): void {
    this.view?.setBattleTime();
  }
  static reqShow(): void {
    this.view?.reqShow();
  }
  /** Moves idling to a stage. */
  static guaji(stage: number): void {
    this.control?.proxyZ.reqGuaji(stage);
  }
  static prizeEffCurShow(): void {
    this.view?.prizeEffCurShow();
  }

  /** Places for the heroes of the idle battle: all there are when they are few, else four by chance. */
  static getNumberRandom(low: number, high: number): number[] {
    if (high <= 2) return Array.from({ length: high + 1 }, (_, at) => at);
    const drawn = new Set<number>();
    while (drawn.size < Math.min(4, high - low + 1)) drawn.add(App.MathUtils.random(low, high));
    return [...drawn];
  }

  static dispose(): void {
    this.showData = null;
    this.pass_scene_id = this.hook_scene_id = this.hook_map_id = this.hasZhanLiPin = 0;
    this.hookTeamData = null;
    this.cancelFlag1 = this.cancelFlag3 = false;
  }
}
defineClass('ZhanYiUtils', ZhanYiUtils);
GlobalData.onDispose(() => (ZhanYiUtils.friendData = null));
