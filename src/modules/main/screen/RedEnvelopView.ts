import { App } from '#core/App';
import { BaseEuiView } from '#core/BaseEuiView';
import { defineClass } from '#core/classes';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import type { MainController } from './MainController';
import type { RedEnvelopeSkin } from './MainSkins';

export interface RedEnvelopView extends Parts<typeof RedEnvelopeSkin> {}

/** The present for inviting friends: a tap anywhere opens it. */
export class RedEnvelopView extends BaseEuiView<MainController> {
  private type = 1;

  override initUI(): void {
    super.initUI();
    this.skinName = 'RedEnvelopeSkin';
    this.skin.height = App.StageUtils.getMaxHeight();
    this.bgImg.addEventListener(TouchEvent.TAP, () => this._controller.mainProxy.req19013(this.type), this);
  }

  override open(type: number): void {
    super.open();
    this.setCenter();
    this.setMaskBg(this.bgImg);
    this.type = type;
    this.bgImg.takesTouch = true;
    this.redImg.source = 'wechat_share_json.red_envelop1';
  }

  getRedEnvelopPrize(): void {
    if (!this.isShow()) return;
    this.bgImg.takesTouch = false;
    this.redImg.source = 'wechat_share_json.red_envelop2';
    this.later(2000, () => {
      App.ViewManager.closeView(this);
      if (!this.allGuideIsEnd()) App.GuideUtils.setVisible(true);
    });
  }
}
defineClass('RedEnvelopView', RedEnvelopView);
