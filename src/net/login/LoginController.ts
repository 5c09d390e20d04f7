import { BaseController } from '#core/BaseController';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { ViewConst } from '#data/ViewConst';
import { LoadingConst } from './LoadingConst';
import { LoginView } from './LoginView';
import { XuanquView } from './XuanquView';
import { NoticeView, PasswordLoginView, StopServerView, VerifyNameView } from './dialogs';

/** The first screen, which stays as the loading screen until the town stands. */
export class LoginController extends BaseController {
  static readonly NAME = 'LoginController';
  readonly loginView = new LoginView(this, LayerManager.UI_Popup);
  readonly passwordLoginView = new PasswordLoginView(this, LayerManager.UI_Popup);

  constructor() {
    super(LoginController.NAME);
    this.addView(ViewConst.Login, this.loginView);
    this.addView(ViewConst.PasswordLoginView, this.passwordLoginView);
    this.addView(ViewConst.XuanquView, new XuanquView(this, LayerManager.UI_Popup));
    this.addView(ViewConst.NoticeView, new NoticeView(this, LayerManager.UI_Popup));
    this.addView(ViewConst.StopServerView, new StopServerView(this, LayerManager.UI_Popup));
    this.addView(ViewConst.VerifyNameView, new VerifyNameView(this, LayerManager.UI_Popup));
    const { loginView } = this;
    this.registerFunc(LoadingConst.SetProgress, loginView.setProgress, loginView);
    this.registerFunc(LoadingConst.SetMessageText, loginView.setMessageText, loginView);
    this.registerFunc(LoadingConst.SwitchLoadingUI, loginView.switchLoadingUI, loginView);
  }
}
defineClass('LoginController', LoginController);
