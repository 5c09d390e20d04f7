import { installAdapters } from '#core/adapters';
import { App } from '#core/App';
import { defineClass, peerOf } from '#core/classes';
import { CommonConfig } from '#core/CommonConfig';
import { townScript } from '#core/featureScript';
import { GlobalData } from '#core/GlobalData';
import { LayerManager } from '#core/LayerManager';
import { LoadingLangUtil } from '#core/LoadingLangUtil';
import { settings } from '#core/settings';
import { EventConst } from '#data/EventConst';
import { PlatformCons } from '#data/enums';
import { GameEvent } from '#data/GameEvent';
import { HttpConst } from '#data/HttpConst';
import type { LoginReply } from '#data/SelfRoleVo';
import { ViewConst } from '#data/ViewConst';
import { after, cancel, clock, ticker } from '#engine/clock';
import { attempt, reportFailure } from '#engine/events';
import { md5 } from '#engine/md5';
import { onPause, onResume } from '#engine/page';
import { resources } from '#engine/resources';
import { theme } from '#engine/theme';
import { AppsFlyerEvent } from '#platform/AppsFlyerEvent';
import { JSUtil } from '#platform/JSUtil';
import { LoginUtil } from '#platform/LoginUtil';
import { QudaoCons } from '#platform/QudaoCons';
import { loginOnPlatform, loginShownOnPlatform, startPlatform } from '#platform/platforms';
import { ThinkAnalytiscUtil } from '#platform/ThinkAnalytiscUtil';
import { ByteArrayByMsgpack } from './ByteArrayMsg';
import { reportCrashes } from './crashes';
import { followWindow, getQueryString, readQuery } from './device';
import { formOf } from './http';
import { LoadingConst } from './login/LoadingConst';
import { loginWords } from './login/loginWords';
import { loginFields } from './loginFields';
import { Preloading } from './Preloading';
import { ProtocolType } from './ProtocolType';
import { ReconnectUtil } from './ReconnectUtil';
import { restartWhenAnswered } from './restart';
import { type TokenReply, keepSession } from './session';
import { SocketConst } from './SocketConst';
import { bringLoginArt, showSplash } from './splash';
import { isOutdated, reloadPage } from './update';

const STILL_LOGGED_IN = 2;
const NO_ROLE = 0;
const SENDS = 3;
const ROLE_PATIENCE = 15_000;
/** The town's script is large, but has been on its way since the login screen opened. */
const TOWN_PATIENCE = 60_000;

/** Starts the game, logs the player in, and leads back to the login screen when the account or server changes. */
export class Main {
  private send10202Time = 0;
  private time10202 = 0;
  private _connectTimes = 0;
  private resumeTime = 0;
  private readonly adapters = installAdapters();
  private readonly undos: (() => unknown)[] = [];
  /** Only a first login may be told that its role has just been made. */
  private loggingIn = false;
  private run = 0;

  constructor() {
    App.SendEvent.addEventListener(GameEvent.ACCOUNT_SWITCH, this.accountSwitch, this);
    App.SendEvent.addEventListener(GameEvent.SERVER_SWITCH, this.serverSwitch, this);
    App.SendEvent.addEventListener(GameEvent.CANOPENSDKLOING, this.canopensdk, this);
  }

  static getQueryString = getQueryString;

  /** Once for the process. */
  async onAddToStage(): Promise<void> {
    if (!CommonConfig.isWeb(CommonConfig.platform)) readQuery();
    GlobalData.restoreSettings();
    GlobalData.powerMode = 0;
    if (CommonConfig.isWeb(CommonConfig.platform)) GlobalData.PLAY_UI_Effect = false;
    this.undos.push(
      onPause(() => this.pause()),
      onResume(() => this.resume()),
    );
    resources.parallel = 4;
    resources.retries = 3;
    App.StageUtils.setMaxTouches(1);
    App.StageUtils.setFrameRate(GlobalData.isUseKtx ? 30 : 60);
    if (GlobalData.isUseKtx) GlobalData.PLAY_UI_Effect = false;
    this.undos.push(followWindow());
    const { SoundManager } = App;
    SoundManager.setBgVolume(GlobalData.bgSound);
    SoundManager.setBgOn(GlobalData.bgSound > 0);
    SoundManager.setEffectVolume(GlobalData.effSound);
    SoundManager.setEffectOn(GlobalData.effSound > 0);
    this.undos.push(reportCrashes());
    JSUtil.listen();
    ThinkAnalytiscUtil.initThinkingSDK();
    await startPlatform(() => this.runGame());
  }

  private pause(): void {
    if (GlobalData.showDebugInfo) App.DebugUtils.showLog('onPause');
    App.SendEvent.dispatchEventWith(GameEvent.GAME_PAUSE);
    ticker.pause();
    App.TimerManager.stop();
    GlobalData.isSleep = true;
    peerOf('ZhanYiUtils').pauseZhanYi?.();
  }

  private resume(): void {
    ticker.resume();
    ReconnectUtil.socketTime = 0;
    GlobalData.isSleep = false;
    App.TimerManager.restart();
    const BATTLE = 3;
    if (GlobalData.iconSelectedNum === BATTLE && !App.isBattle) {
      cancel(this.resumeTime);
      this.resumeTime = after(1000, () => peerOf('ZhanYiUtils').restartZhanYi?.());
    }
    if (GlobalData.isLogined && App.Socket.isConnecting()) {
      App.BufferLoading.hideLoading();
      App.GlobalTimer.watchSleep();
    } else if (GlobalData.isLogined) {
      ReconnectUtil.reconnect();
      if (!GlobalData.isGameOver) App.BufferLoading.showLoading();
    }
    const { currGuideId } = App.GuideUtils;
    if (CommonConfig.isWeb(CommonConfig.platform) && currGuideId > 0 && currGuideId < GlobalData.GUIDE_END)
      App.GuideUtils.showSkipBtn();
  }

  /** Builds the layers and loads what every screen needs. Runs again after each switch of the account. */
  async runGame(): Promise<void> {
    const run = (this.run += 1);
    const { StageUtils } = App;
    const stage = StageUtils.getStage();
    for (const layer of LayerManager.all) stage.addChild(layer);
    StageUtils.setLayerHeight(StageUtils.getMaxHeight());
    const root = `${CommonConfig.cdn_base_uri}resource/`;
    if (!resources.hasGroup('basedata'))
      await resources.loadManifest(`${root}default.res.json?v=${Math.random()}`, root);
    if (!theme.names.length) {
      let failure: unknown;
      theme.addEventListener('error', ({ data }) => (failure = data));
      await this.adapters.themes.getTheme(`${root}default.thm.json?v=${Math.random()}`);
      if (failure) throw failure;
    }
    await showSplash();
    // The boot page hides how those of the first login screen come.
    if (run > 1) await bringLoginArt();
    // Another switch has come meanwhile, and shows the login screen itself.
    if (run === this.run) this.showLogin();
  }

  private showLogin(): void {
    const { MessageCenter } = App;
    MessageCenter.addListener(HttpConst.GET_TOKEN, this.getToken, this);
    MessageCenter.addListener(`${HttpConst.GET_TOKEN}MSG_ERR`, this.tokenFailed, this);
    MessageCenter.addListener(EventConst.TOUCH_LOGIN, this.touchLoginOver, this);
    MessageCenter.addListener(EventConst.TOUCH_PASSWORD_LOGIN, this.touchPasswordLogin, this);
    App.ControllerManager.open('LoginController');
    loginShownOnPlatform();
  }

  /** One login request at a time, on every road. */
  private ask(send: () => void): void {
    const { GET_TOKEN } = HttpConst;
    if (!App.HttpPost.isPending(GET_TOKEN) && !App.HttpGet.isPending(GET_TOKEN)) send();
  }

  private post(path: string, fields: Record<string, unknown>): void {
    this.ask(() => App.HttpPost.send(HttpConst.GET_TOKEN, formOf(fields), GlobalData.GATE_WAY + path));
  }

  private touchLoginOver(): void {
    if (loginOnPlatform((fields) => this.post(GlobalData.LOGIN, fields))) return;
    const stored = GlobalData.getLocalItem('auth_token');
    if (stored && stored !== 'null' && stored !== 'undefined') this.post(GlobalData.AUTH, { auth_token: stored });
    else this.createGuest();
  }

  /** The key signs the request and never leaves the device. */
  private createGuest(): void {
    const ts = String(Date.now());
    const { GAME_VER } = GlobalData;
    const sig = md5(GAME_VER + ts + settings.apiSecretKey);
    const query = formOf({ client_ver: GAME_VER, ts, sig, format: 'json' });
    this.ask(() => App.HttpGet.send(HttpConst.GET_TOKEN, GlobalData.GATE_WAY + GlobalData.CREATE + query));
  }

  private touchPasswordLogin(user: string, pass: string): void {
    if (!user) this.createGuest();
    else this.post(GlobalData.LOGIN, { ty: 1, user, pass });
  }

  private tokenFailed(reply: { r?: number }): void {
    LoginUtil.isLoginBtnLock = false;
    const UNKNOWN_ACCOUNT = 100001;
    // The gateway has forgotten the stored guest, so the next tap makes a new one.
    if (reply.r === UNKNOWN_ACCOUNT) GlobalData.setLocalItem('auth_token', '');
  }

  private tell(key: number, ...args: unknown[]): void {
    App.ControllerManager.applyFunc('LoginController', key, ...args);
  }

  private getToken(reply: { d?: TokenReply } & TokenReply): void {
    const { MessageCenter, TimerManager } = App;
    TimerManager.remove(this.loginSetTimeHandler, this);
    this.tell(LoadingConst.SwitchLoadingUI);
    this.tell(LoadingConst.SetMessageText, LoadingLangUtil.connect_server);
    MessageCenter.removeListener(EventConst.TOUCH_PASSWORD_LOGIN, this.touchPasswordLogin, this);
    MessageCenter.removeListener(EventConst.TOUCH_LOGIN, this.touchLoginOver, this);
    App.ViewManager.close(ViewConst.PasswordLoginView);
    keepSession(reply.d ?? reply);
    JSUtil.adjustEvent(AppsFlyerEvent.get_token_ok);
    // The login screen may have stood here since yesterday.
    void this.reloadIfOutdated();
    if (townScript.isHere) this.connect();
    else void this.connectWithTown();
  }

  private async reloadIfOutdated(): Promise<void> {
    const { run } = this;
    if ((await isOutdated()) && run === this.run) reloadPage();
  }

  private async connectWithTown(): Promise<void> {
    const { run } = this;
    let patience = 0;
    const silence = new Promise<never>((_, fail) => {
      patience = after(TOWN_PATIENCE, () => fail(new Error('The town does not come')));
    });
    const failure: unknown = await Promise.race([townScript.fetch(), silence]).catch(
      (error: unknown) => error ?? 'unknown',
    );
    cancel(patience);
    if (run !== this.run) return; // the account was switched meanwhile
    if (failure) {
      reportFailure(failure);
      this.giveUp('noData');
    } else this.connect();
  }

  private connect(): void {
    const { MessageCenter, Socket } = App;
    this.send10202Time = this._connectTimes = 0;
    this.loggingIn = true;
    MessageCenter.addListener(99002, this.callback99001, this);
    MessageCenter.addListener(SocketConst.SOCKET_CLOSE, this.lineBroke, this);
    Socket.initServer(CommonConfig.host, CommonConfig.port, new ByteArrayByMsgpack(), CommonConfig.url);
    this.awaitLine();
    Socket.connect();
  }

  private awaitLine(): void {
    App.TimerManager.doTimer(5000, 0, this.timeHandler, this);
    App.MessageCenter.addListener(SocketConst.SOCKET_CONNECT, this.onSocketConnect, this);
  }

  /** What the role was to be told went with the line: it asks again on the next one. */
  private lineBroke(): void {
    if (App.TimerManager.isExists(this.timeHandler, this)) return; // it had not opened yet
    GlobalData.isLogined = false;
    this.send10202Time = 0;
    this.awaitLine();
    cancel(this.time10202);
    this.time10202 = after(1000, this.timeHandler, this);
  }

  /** No line within five seconds: another try, and after the third a way back. */
  private timeHandler(): void {
    this._connectTimes += 1;
    if (this._connectTimes <= 3) {
      App.Socket.reconnect();
      return;
    }
    // A node that leads nowhere mustn't keep the player out for good.
    Object.assign(GlobalData, { point_auto_id: 0, select_vpc: '' });
    this.giveUp('noLine');
  }

  /** One button that leads back to the login screen. */
  private giveUp(reason: 'noLine' | 'noLogin' | 'noData'): void {
    this.stopLogin();
    ReconnectUtil.dispose(); // it begins when the game comes back to a line that has just closed
    GlobalData.isLogined = false;
    App.Socket.close();
    App.BufferLoading.hideLoading();
    const { tips, sure } = LoadingLangUtil;
    const ask = (): void => {
      const restart = (): void => void restartWhenAnswered(ask);
      const text = loginWords(GlobalData.LANGUAGE)[reason];
      App.AlertManger.showWinForLogin(tips, text, false, sure, '', restart, null, null, false);
    };
    ask();
  }

  private stopLogin(): void {
    this.loggingIn = false;
    this._connectTimes = this.send10202Time = 0;
    cancel(this.time10202);
    App.TimerManager.remove(this.timeHandler, this);
    const { MessageCenter } = App;
    MessageCenter.removeListener(SocketConst.SOCKET_CLOSE, this.lineBroke, this);
    MessageCenter.removeListener(SocketConst.SOCKET_CONNECT, this.onSocketConnect, this);
    MessageCenter.removeListener(ProtocolType.USER_LOGIN_DOWN, this.callback10201, this);
    MessageCenter.removeListener(`${ProtocolType.USER_LOGIN_DOWN}MSG_ERR`, this.roleRefused, this);
    MessageCenter.removeListener(99002, this.callback99001, this);
  }

  private onSocketConnect(): void {
    JSUtil.adjustEvent(AppsFlyerEvent.socket_connect_ok);
    GlobalData.isLogined = true;
    App.TimerManager.remove(this.timeHandler, this);
    App.MessageCenter.removeListener(SocketConst.SOCKET_CONNECT, this.onSocketConnect, this);
    if (App.Socket.isConnecting()) this.reqGetRoles();
    else this.giveUp('noLine');
  }

  private reqGetRoles(): void {
    this.send10202Time += 1;
    const { MessageCenter } = App;
    MessageCenter.addListener(ProtocolType.USER_LOGIN_DOWN, this.callback10201, this);
    MessageCenter.addListener(`${ProtocolType.USER_LOGIN_DOWN}MSG_ERR`, this.roleRefused, this);
    MessageCenter.addListener(12230, this.back12230, this);
    const { channelLabel } = GlobalData;
    App.Socket.send({
      c: ProtocolType.USER_LOGIN_UP,
      login_token: CommonConfig.login_token,
      ...loginFields(),
      ...(channelLabel === undefined ? {} : { channelLabel }),
    });
    this.tell(LoadingConst.SetMessageText, LoadingLangUtil.login);
    cancel(this.time10202);
    this.time10202 = after(ROLE_PATIENCE, this.roleRefused, this);
  }

  /** The server has answered with a refusal, or not at all. */
  private roleRefused(): void {
    this.giveUp('noLogin');
  }

  private callback10201(reply: LoginReply, code = 0): void {
    if (code > 0) return;
    cancel(this.time10202);
    App.MessageCenter.removeListener(ProtocolType.USER_LOGIN_DOWN, this.callback10201, this);
    GlobalData.exRoadIsOpen = Boolean(reply.c2);
    GlobalData.heroRisingStarLimit = reply.d2 ?? 0;
    if (reply.a === STILL_LOGGED_IN) {
      if (this.send10202Time >= SENDS) this.roleRefused();
      else this.time10202 = after(2000, this.reqGetRoles, this);
      return;
    }
    if (reply.a === NO_ROLE) {
      // The server makes the role, and says so.
      this.time10202 = after(ROLE_PATIENCE, this.roleRefused, this);
      return;
    }
    this.stopLogin();
    GlobalData.canSendHeart = true;
    GlobalData.selfRoleVo.parse10202(reply);
    App.BufferLoading.hideLoading();
    JSUtil.adjustEvent(AppsFlyerEvent.login_ok_new);
    App.GlobalTimer.second60 = App.GlobalTimer.second10 = clock.now();
    App.GlobalTimer.init();
    App.Init();
    Preloading.start();
    App.FunctionData.init();
    Preloading.askForBelongings();
    App.Socket.send({ c: ProtocolType.HERO_SHOWDECOMPOSELIMIT_UP });
    if (GlobalData.DeviceToken) App.Socket.send({ c: ProtocolType.USER_SETDEVICETOKEN_UP, a: GlobalData.DeviceToken });
    JSUtil.resendPayments();
  }

  private callback99001(): void {
    if (!this.loggingIn) return;
    this.reqGetRoles();
    GlobalData.selfRoleVo.is_first_login = 1;
  }

  private back12230(push: { a?: number; b?: number }): void {
    GlobalData.oldPlayerPrize_Have_Receive = Number(push.a ?? 0);
    GlobalData.old_Player = Number(push.b ?? 0);
    App.MessageCenter.removeListener(12230, this.back12230, this);
  }

  private accountSwitch(): void {
    this.leave();
    this.runGame().catch((error: unknown) => reportFailure(error));
  }

  /** Ends the game for good, as a test does before the next one. */
  end(): void {
    this.leave();
    App.SendEvent.removeEventListener(GameEvent.ACCOUNT_SWITCH, this.accountSwitch, this);
    App.SendEvent.removeEventListener(GameEvent.SERVER_SWITCH, this.serverSwitch, this);
    App.SendEvent.removeEventListener(GameEvent.CANOPENSDKLOING, this.canopensdk, this);
    const { MessageCenter } = App;
    MessageCenter.removeListener(HttpConst.GET_TOKEN, this.getToken, this);
    MessageCenter.removeListener(`${HttpConst.GET_TOKEN}MSG_ERR`, this.tokenFailed, this);
    MessageCenter.removeListener(EventConst.TOUCH_LOGIN, this.touchLoginOver, this);
    MessageCenter.removeListener(EventConst.TOUCH_PASSWORD_LOGIN, this.touchPasswordLogin, this);
    for (const undo of this.undos) undo();
  }

  /** Everything of the old player ends, step by step, whatever fails in between. */
  private leave(): void {
    GlobalData.isGameOver = false;
    LoginUtil.isLoginBtnLock = false;
    const steps: (() => void)[] = [
      () => peerOf('BattleUtils').accountSwitch?.(),
      () => this.stopLogin(),
      () => App.HttpPost.drop(HttpConst.GET_TOKEN),
      () => App.HttpGet.drop(HttpConst.GET_TOKEN),
      () => App.GlobalTimer.dispose(),
      () => Preloading.dispose(),
      () => App.BufferLoading.hideLoading(),
      () => App.EasyLoading.endAll(),
      () => App.AlertManger.dispose(),
      () => App.Socket.close(),
      // Some screens lead back to a list when they end: not into another account.
      () => (GlobalData.isAchievementLeave = false),
      () => App.ControllerManager.disposeAll(),
      () => App.ViewManager.closeAll(),
      () => GlobalData.dispose(),
      // What screens still asked for when they closed must not reach another account.
      () => ReconnectUtil.dispose(),
      () => (GlobalData.selfRoleVo.is_first_login = 0),
      () => JSUtil.loginout(),
    ];
    for (const step of steps) attempt(step);
  }

  private serverSwitch(): void {
    this.accountSwitch();
    if (CommonConfig.platform === PlatformCons.QQ && GlobalData.quDao === QudaoCons.QQ2)
      peerOf('QQUtil').initServer?.();
  }

  private canopensdk(): void {
    App.TimerManager.doTimer(8000, 0, this.loginSetTimeHandler, this);
  }
  private loginSetTimeHandler(): void {
    App.TimerManager.remove(this.loginSetTimeHandler, this);
    JSUtil.submitNoToken();
  }
}
defineClass('Main', Main);
