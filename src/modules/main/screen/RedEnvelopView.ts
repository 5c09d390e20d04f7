import { App } from '#core/App';
import { defineClass } from '#core/classes';
import type { Parts } from '#engine/parts';
import { PopUp } from '#ui/PopUp';
import type { MainController } from './MainController';
import type { RedEnvelopeSkin } from './MainSkins';

export interface RedEnvelopView extends Parts<typeof RedEnvelopeSkin> {}

/** The present for inviting friends: a tap anywhere opens it. */
export class RedEnvelopView extends PopUp<MainController> {
  protected readonly skinFile = 'RedEnvelopeSkin';
  protected override readonly grows = false;
  protected override readonly shrinks = false;
  private type = 1;

  override open(type: number): void {
    super.open();
    this.type = type;
    this.bgImg.takesTouch = true;
    this.redImg.source = 'wechat_share_json.red_envelop1';
  }

  override touchBlankHandler(): void {
    this._controller.mainProxy.req19013(this.type);
  }

  getRedEnvelopPrize(): void {
    if (!this.isShow()) return;
    this.bgImg.takesTouch = false;
    this.redImg.source = 'wechat_share_json.red_envelop2';
    this.later(2000, () => this.goOn());
  }

  /** Also when it was refused: nobody is kept before a present that can't be had. */
  goOn(): void {
    this.leave(() => {
      if (!this.allGuideIsEnd()) App.GuideUtils.setVisible(true);
    });
  }
}
defineClass('RedEnvelopView', RedEnvelopView);
