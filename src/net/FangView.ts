import { App } from '#core/App';
import { BaseEuiView } from '#core/BaseEuiView';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { settings } from '#core/settings';
import { GameEvent } from '#data/GameEvent';
import { ViewConst } from '#data/ViewConst';
import { Tween } from '#engine/Tween';
import { JSUtil } from '#platform/JSUtil';
import { formOf } from './http';
import type { Parts } from '#engine/parts';
import type { FangSkin } from '#ui/login/ServerSkins';

const over = '【健康系统】您今日已经超过累计游戏时间，根据健康系统规则，您今日将无法登录游戏。';
const modes: Record<number, [title: string, text: string, button: string]> = {
  1: ['实名验证', '为了确保流畅的游戏体验，建议尽快完成认证！', '去认证'],
  2: ['提示', over, '确认'],
  3: ['提示', over, '去认证'],
  4: ['提示', '【健康系统】认证后才能充值！', '去认证'],
};

export interface FangView extends Parts<typeof FangSkin> {}
/** What the play-time service has to say: 1 show who you are, 2 and 3 enough for today, 4 no purchase before that. */
export class FangView extends BaseEuiView {
  type = 1;

  static openGate(mode: number): void {
    App.ViewManager.close(ViewConst.FangView);
    App.ViewManager.open(ViewConst.FangView, mode);
  }

  override initUI(): void {
    super.initUI();
    this.skinName = 'FangSkin';
    this.onTap(this.okBtn, this.onOk);
    this.onTap(this.closeBtn, this.onClose);
  }

  override open(mode: number): void {
    super.open();
    this.setCenter();
    this.setMaskRect(this.bgImg);
    this.type = mode;
    const [title, text, ok] = modes[mode] ?? (modes[1] as [string, string, string]);
    this.titleTxt.text = title;
    this.txt.text = text;
    this.okBtn.label = ok;
    this.closeBtn.visible = mode !== 2;
    this.txt0.alpha = 0;
    this.group.scaleX = this.group.scaleY = GlobalData.isPad ? GlobalData.PAD_SCALE : 1;
    this.whileOpen.event(GameEvent.FANG_DATA_UPDATE2, this.hint);
    this.whileOpen.add(() => Tween.removeAll(this.txt0));
  }

  private hint(): void {
    const { txt0 } = this;
    Tween.removeAll(txt0);
    Object.assign(txt0, { text: '认证后才能继续游戏!', y: 107, alpha: 1 });
    Tween.of(txt0).wait(1000).to({ y: 77, alpha: 0 }, 300);
  }

  private onOk(): void {
    if (this.type === 2) {
      JSUtil.restart(false);
      return;
    }
    const { login_account, session_id } = GlobalData;
    const query = formOf({ login_account, session_id });
    JSUtil.openURL(`${settings.playTime.verifyAddress}/sdk_verified/index.html?${query}`);
    if (this.type === 1) App.ViewManager.closeView(this);
  }

  private onClose(): void {
    if (this.type === 3) App.SendEvent.dispatchEventWith(GameEvent.FANG_DATA_UPDATE);
    else if (this.type === 4) App.SendEvent.dispatchEventWith(GameEvent.FANG_DATA_UPDATE3);
    // Without the service nobody answers, and the player must not be caught here.
    if (this.type === 1 || (this.type === 4 && this.isShow())) App.ViewManager.closeView(this);
  }
}
defineClass('FangView', FangView);
