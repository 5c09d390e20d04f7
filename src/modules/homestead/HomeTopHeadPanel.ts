import { App } from '#core/App';
import { Cleanup } from '#core/Cleanup';
import { CommonConfig } from '#core/CommonConfig';
import { GlobalData } from '#core/GlobalData';
import { PlatformCons } from '#data/enums';
import { EventConst } from '#data/EventConst';
import { FunctionType } from '#data/FunctionType';
import { GameEvent } from '#data/GameEvent';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { explain } from '#ui/alerts/explain';
import { CRYSTAL, FOOD, heldOf } from './costs';
import type { HomeTopHeadPanelSkin } from './HomesteadSkins';

/** The kinds of packs that are sold. */
export const [CRYSTAL_PACKS, FOOD_PACKS] = [1, 2] as const;

export interface HomeTopHeadPanel extends Parts<typeof HomeTopHeadPanelSkin> {}

/** Gold, diamonds, food and crystal over the homestead's screens, and the ways to get more. */
export class HomeTopHeadPanel extends Component {
  private readonly cleanup = new Cleanup(this);

  constructor() {
    super('HomeTopHeadPanelSkin');
    this.takesTouch = false;
    const { cleanup } = this;
    cleanup.message(EventConst.MAIN_RES_UPDATE, this.resUpdate);
    cleanup.event(GameEvent.BAG_DATA_UPDATE, this.resUpdate);
    cleanup.message(EventConst.MAIN_GOLD_UPDATE, this.goldUpdate);
    cleanup.event(GameEvent.FUNC_STATE_UPDATE, this.funcStateUpdate);
    cleanup.event(GameEvent.TOP_HEAD_POINT_2, () => (this.goldDianImg.visible = false));
    const open = (button: Node, fn: () => void): void => button.addEventListener(TouchEvent.TAP, fn);
    open(this.goldBtn, () => App.ControllerManager.open('DianjinController'));
    open(this.diamondBtn, () => App.ControllerManager.open('VipController'));
    open(this.foodBtn, () => App.ViewManager.open(ViewConst.HomesteadBuyView, { buy_type: FOOD_PACKS }));
    open(this.crystalBtn, () => App.ViewManager.open(ViewConst.HomesteadBuyView, { buy_type: CRYSTAL_PACKS }));
    const isReviewed = CommonConfig.platform === PlatformCons.WEI_XIN && Number(GlobalData.isWXBanshu) === 1;
    this.diamondBtn.visible = !isReviewed && Number(GlobalData.isQQIOS) !== 1;
    explain(this.foodGp, words.foodIsMadeFrom312116, this, -30, 120);
    explain(this.crystalGp, words.crystalIsMadeFrom312117, this, -130, 120);
    for (const button of [this.foodBtn, this.crystalBtn])
      button.addEventListener(TouchEvent.BEGIN, (event: TouchEvent) => event.stopPropagation());
    this.resUpdate();
    this.funcStateUpdate();
  }

  private resUpdate(): void {
    const { MathUtils } = App;
    this.goldUpdate();
    this.diamondTxt.text = MathUtils.numberStr(GlobalData.selfRoleVo.diamond);
    this.foodTxt.text = MathUtils.numberStr(heldOf(FOOD));
    this.crystalTxt.text = MathUtils.numberStr(heldOf(CRYSTAL));
  }
  private goldUpdate(): void {
    this.goldTxt.text = App.MathUtils.numberStr(GlobalData.selfRoleVo.gold);
  }
  private funcStateUpdate(): void {
    this.goldDianImg.visible = App.FunctionData.getFuncIdStatus(FunctionType.GOLDPOINTING);
  }

  dispose(): void {
    App.AlertManger.hideDescTip();
    this.cleanup.run();
    this.parent?.removeChild(this);
  }
}
