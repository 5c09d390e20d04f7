import { App } from '#core/App';
import { CommonConfig } from '#core/CommonConfig';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { PlatformCons } from '#data/enums';
import { BaseGuideC1List } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import { after, cancel } from '#engine/clock';
import type { MainController } from './MainController';
import type { MainView } from './MainView';
import type { TopHeadPanel } from './TopHeadPanel';

/** The guide of the first days goes by the stages' boxes for this source, by the ten days' challenge above the other. */
const STAGES = 3;
const CHALLENGES = 200;
const LAST_DAY = 7;
/** An invited player comes to the game. */
const INVITED = 2;

/** How other features reach the main screen. Without one, nothing happens. */
export class MainUIUtil {
  private static repeat = 0;

  private static get controller(): MainController | null {
    return App.ControllerManager.getController('MainController');
  }

  static getMainView(): MainView | null {
    return this.controller?.view ?? null;
  }
  static getTopHeadPanel(): TopHeadPanel | null {
    return (this.getMainView()?.topHeadPanel as TopHeadPanel | null | undefined) ?? null;
  }

  /** Selects the tab of a feature, or the town's with an empty name. */
  static openMainSys(name: string): void {
    this.getMainView()?.openMainSys(name);
  }
  static functionGuide(id: number): void {
    this.getMainView()?.functionGuide(id);
  }

  /** Other windows open with it: it stays on top of them. */
  static showLevelUpView(): void {
    const lift = (): void => {
      if (!App.ControllerManager.getController('LevelupController')) return;
      const view = App.ViewManager.getView(ViewConst.LevelupView);
      if (view?.isShow()) view.parent?.addChild(view);
    };
    for (const ms of [50, 200, 600]) after(ms, lift);
  }

  static pay(mallId: number): void {
    this.controller?.mainProxy.reqPay(mallId);
  }
  static guideGetReward(): void {
    this.controller?.mainProxy.req10625();
  }
  static reqGuajiRewards(): void {
    this.controller?.mainProxy.reqGuajiRewards();
  }
  static setGuide3DaysUp(id: number): void {
    this.controller?.mainProxy.setGuide3DaysUp(id);
  }

  /** Asks how far the player is with the present step of the first days' guide. */
  static req108037Day(): void {
    const { loginDays = 0, GUIDE_DAYS_NUM, isOver3DaysGuide, selfRoleVo, guideId3days = 0 } = GlobalData;
    const proxy = this.controller?.mainProxy;
    if (!proxy || loginDays > GUIDE_DAYS_NUM || isOver3DaysGuide || selfRoleVo.created_time_day >= LAST_DAY) return;
    const step = BaseGuideC1List.getInfo(guideId3days);
    if (!step || selfRoleVo.level < step.limit_level || loginDays < step.limit_day) return;
    if (step.guide_func_type === STAGES) proxy.req10427();
    else if (step.guide_func_type > CHALLENGES) proxy.reqNew10803();
    else proxy.req108037Day();
  }
  static repeatReq108037Day(): void {
    if ((GlobalData.loginDays ?? 0) > GlobalData.GUIDE_DAYS_NUM) return;
    this.clearRepeat();
    this.repeat = after(5000, () => this.req108037Day());
  }
  static clearRepeat(): void {
    cancel(this.repeat);
    this.repeat = 0;
  }

  /** The game was opened by an invitation: there may be a present in it. */
  static redEnvelopStatus(): void {
    const { WEI_XIN, QQ, MIX } = PlatformCons;
    const platforms: number[] = [WEI_XIN, QQ, MIX];
    if (platforms.includes(CommonConfig.platform) && App.inviteCode?.key) this.controller?.mainProxy.req19011(INVITED);
  }
}
defineClass('MainUIUtil', MainUIUtil);
