import { App } from '#core/App';
import { BaseEuiView } from '#core/BaseEuiView';
import { GlobalData } from '#core/GlobalData';
import { LoadingLangUtil } from '#core/LoadingLangUtil';
import { settings } from '#core/settings';
import { toast } from '#core/toast';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { EventConst } from '#data/EventConst';
import { HttpConst } from '#data/HttpConst';
import { LangType } from '#data/LangType';
import type { Button } from '#engine/Button';
import type { Group } from '#engine/Group';
import type { Label } from '#engine/Label';
import type { Scroller } from '#engine/Scroller';
import type { RectShape } from '#engine/shapes';
import { TouchEvent } from '#engine/touch';
import { JSUtil } from '#platform/JSUtil';
import { QudaoCons } from '#platform/QudaoCons';
import { verifyName } from '#platform/realName';
import { formOf } from '#net/http';
import { loginWords } from './loginWords';
import { maintenance } from './maintenance';
import type { Parts } from '#engine/parts';
import type { NoticeSkin, PasswordLoginSkin, StopServerSkin, VerifyNameSkin } from '#ui/login/LoginSkins';

/** Grows in over a dark screen; a tap beside it closes it. */
export abstract class LoginDialog extends BaseEuiView {
  declare titleTxt: Label;
  declare closeBtn: Button;
  declare bgImg: RectShape;
  declare group: Group;
  protected abstract readonly layoutName: string;

  override initUI(): void {
    super.initUI();
    this.skinName = this.layoutName;
    this.onTap(this.closeBtn, this.leave);
    this.onTap(this.bgImg, this.leave);
  }

  override open(..._args: unknown[]): void {
    super.open();
    this.skin.height = App.StageUtils.getMaxHeight();
    this.setCenter();
    this.setMaskRect(this.bgImg);
    this.playOpenViewTweenBig(this.group);
  }

  protected leave(): void {
    this.playCloseViewTweenBig(this.group, () => App.ViewManager.closeView(this));
  }

  override destroy(): void {
    JSUtil.hideBottomUIMenu();
    super.destroy();
  }
}

export interface PasswordLoginView extends Parts<typeof PasswordLoginSkin> {}
export class PasswordLoginView extends LoginDialog {
  protected readonly layoutName = 'PasswordLoginSkin';

  override initUI(): void {
    super.initUI();
    const { logIn, newGuest, account, password } = loginWords(GlobalData.LANGUAGE);
    this.titleTxt.text = this.loginBtn.label = logIn;
    this.loginBtn2.label = newGuest;
    this.nameTxt.prompt = account;
    this.passwordTxt.prompt = password;
    this.onTap(this.loginBtn, this.onLogin, 1000);
    this.onTap(this.loginBtn2, this.onLoginYouke, 1000);
    this.onTap(this.testLoginBtn, this.teseLoginHandler, 1000);
  }

  override open(): void {
    super.open();
    const { isDebug } = GlobalData;
    this.testLoginBtn.visible = isDebug;
    if (isDebug && !this.passwordTxt.text) this.passwordTxt.text = settings.testGateWay;
  }

  private onLogin(): void {
    const [user, pass] = [this.nameTxt.text, this.passwordTxt.text];
    if (user && pass) App.MessageCenter.dispatch(EventConst.TOUCH_PASSWORD_LOGIN, user, pass);
    else toast(loginWords(GlobalData.LANGUAGE).incomplete);
  }

  /** Without a name a new guest is made; the login road sees to it that this happens once. */
  private onLoginYouke(): void {
    App.MessageCenter.dispatch(EventConst.TOUCH_PASSWORD_LOGIN, '', '');
  }

  /** Debug builds only: the typed gateway is handed a token. */
  private teseLoginHandler(): void {
    if (!GlobalData.isDebug) return;
    GlobalData.GATE_WAY = this.passwordTxt.text;
    const form = formOf({ auth_token: this.nameTxt.text });
    App.HttpPost.send(HttpConst.GET_TOKEN, form, GlobalData.GATE_WAY + GlobalData.AUTH);
  }
}

/** Gateway texts become runs of text, never part of the page. They are read from their beginning each time. */
function write(label: Label, scroller: Scroller, text: string): void {
  label.runs = BaseMessagesList.getParser(BaseMessagesList.getRichText(text.replace(/^<br>/, '')));
  scroller.toStart();
}

/** Where the news is kept that the player has been shown last. */
export const READ_NEWS = 'readNews';

export interface NoticeView extends Parts<typeof NoticeSkin> {}
export class NoticeView extends LoginDialog {
  /** Without its window nobody could read it. */
  static override readonly art = ['loading', 'login_news_png'];
  protected readonly layoutName = 'NoticeSkin';

  override initUI(): void {
    super.initUI();
    this.onTap(this.okBtn, this.leave);
  }
  override open(text: string): void {
    super.open();
    this.titleTxt.text = LoadingLangUtil.game_notice;
    this.okBtn.label = LoadingLangUtil.sure;
    write(this.txt, this.cellScroller1, text ?? '');
    GlobalData.setLocalItem(READ_NEWS, text ?? '');
  }
}

export interface StopServerView extends Parts<typeof StopServerSkin> {}
export class StopServerView extends LoginDialog {
  protected readonly layoutName = 'StopServerSkin';

  override initUI(): void {
    super.initUI();
    this.onTap(this.okBtn, this.leave);
    this.onTap(this.goBtn, () => JSUtil.openURL(LangType.getFaceBookUrl(GlobalData.LANGUAGE)));
  }
  override open(): void {
    super.open();
    const { quDao, LANGUAGE } = GlobalData;
    const goes = LangType.hasCommunity && !QudaoCons.isHaiwaiIOSKo(quDao);
    this.goBtn.visible = goes;
    this.okBtn.x = goes ? 120 : (this.group.width - this.okBtn.width) / 2;
    const hasPage = LangType.getFaceBookUrl(LANGUAGE) !== '';
    const { title, ok, go, content } = maintenance(LANGUAGE, hasPage);
    this.titleTxt.text = title;
    this.okBtn.label = ok;
    this.goBtn.label = go;
    write(this.contentTxt, this.cellScroller1, content);
  }
}

export interface VerifyNameView extends Parts<typeof VerifyNameSkin> {}
export class VerifyNameView extends LoginDialog {
  protected readonly layoutName = 'VerifyNameSkin';

  override initUI(): void {
    super.initUI();
    const { realName, submit, name, identity } = loginWords(GlobalData.LANGUAGE);
    this.titleTxt.text = realName;
    this.okBtn.label = submit;
    this.editNameTxt.prompt = name;
    this.codeNoTxt.prompt = identity;
    this.okBtn.addEventListener(TouchEvent.TAP, this.submit, this);
  }

  private submit(): void {
    const [name, code] = [this.editNameTxt.text, this.codeNoTxt.text];
    if (name && code.length === 18) verifyName(name, code, () => this.leave());
    else {
      this.editNameTxt.text = this.codeNoTxt.text = '';
      toast(loginWords(GlobalData.LANGUAGE).notReal);
    }
  }
}
