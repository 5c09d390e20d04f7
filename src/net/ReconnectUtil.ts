import { App } from '#core/App';
import { CommonConfig } from '#core/CommonConfig';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import * as words from '#data/words';
import { after, cancel, clock } from '#engine/clock';
import { askForMissing } from '#engine/Picture';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { GameEvent } from '#data/GameEvent';
import type { LoginReply } from '#data/SelfRoleVo';
import { AppsFlyerEvent } from '#platform/AppsFlyerEvent';
import { JSUtil } from '#platform/JSUtil';
import { loginFields } from './loginFields';
import { lostClaims } from './lostClaims';
import { ProtocolType } from './ProtocolType';
import { questions } from './questions';
import { restartWhenAnswered } from './restart';
import { SocketConst } from './SocketConst';

const ATTEMPTS = 5;
const STILL_LOGGED_IN = 2;
const NO_ROLE = 0;
/** A line may open and stay silent, or be refused again and again. */
const PATIENCE = 40_000;
/** A line that lives answers the first heartbeat after a sleep within this long. */
const PROOF = 1200;
/** Behind the window that tells of the lost line, how long the next attempt waits, and later ones longer. */
const [SOON, RARELY] = [5000, 30_000];

const farewell = (): string => BaseMessagesList.getMessage(words.connectionLostTapOk21492);

/**
 * Brings a lost line back: five attempts behind the waiting wheel, then the role logs in again. Where no line comes a window
 * says so, and goes when there is one after all.
 */
export class ReconnectUtil {
  /** Rises every three seconds and falls with every frame received. */
  static socketTime = 0;
  private static _time = 0;
  private static _connectTimes = 0;
  private static again = 0;
  private static patience = 0;
  private static proof = 0;
  /** The next attempt, while the window of the lost line stands. */
  private static later = 0;

  /** The game wakes: a line that died in its sleep still calls itself open. Claims wait until it has answered. */
  static doubt(): void {
    App.Socket.isInDoubt = true;
    cancel(this.proof);
    this.proof = after(PROOF, this.reconnect, this, 0);
    App.MessageCenter.addListener(ProtocolType.USER_PING_DOWN, this.trust, this);
  }
  private static trust(): void {
    this.endDoubt();
    App.Socket.sendHeld();
  }
  private static endDoubt(): void {
    cancel(this.proof);
    App.MessageCenter.removeListener(ProtocolType.USER_PING_DOWN, this.trust, this);
    App.Socket.isInDoubt = false;
    App.EasyLoading.hideLoading(App.Socket);
  }

  static reconnect(moreAttempts = 0): void {
    // Whoever comes back to the window needn't wait for its next attempt.
    if (this.later) this.tryNow();
    if (GlobalData.isGameOver || GlobalData.isReconnecting) return;
    this.endDoubt();
    App.BufferLoading.showLoading();
    App.GuideUtils.showSkipBtn();
    this._time = 0;
    this.reconnectReset();
    this._connectTimes = -moreAttempts;
    GlobalData.canSendHeart = false;
    GlobalData.isReconnecting = true;
    App.TimerManager.doTimer(4000, 0, this.timeHandler, this);
    App.MessageCenter.addListener(SocketConst.SOCKET_CONNECT, this.onSocketConnect, this);
    this.patience ||= after(PATIENCE, this.reconnectFail, this);
    this.timeHandler();
  }

  private static timeHandler(): void {
    const now = clock.now();
    if (this._time && now - this._time < 500) return;
    this._time = now;
    this._connectTimes += 1;
    if (this._connectTimes <= ATTEMPTS) App.Socket.reconnect();
    else this.reconnectFail();
  }

  static reconnectReset(): void {
    GlobalData.isReconnecting = false;
    this._connectTimes = 0;
    cancel(this.again);
    App.TimerManager.remove(this.timeHandler, this);
    App.MessageCenter.removeListener(SocketConst.SOCKET_CONNECT, this.onSocketConnect, this);
    this.stopAsking();
  }
  private static stopAsking(): void {
    App.MessageCenter.removeListener(ProtocolType.USER_LOGIN_DOWN, this.callback10201, this);
    App.MessageCenter.removeListener(`${ProtocolType.USER_LOGIN_DOWN}MSG_ERR`, this.roleRefused, this);
  }
  private static endPatience(): void {
    cancel(this.patience);
    this.patience = 0;
  }

  /** A switch of the account or server: nothing of the old session may act in the next one. */
  static dispose(): void {
    this.reconnectReset();
    this.endPatience();
    this.endDoubt();
    this.stopTrying();
    questions.take();
    lostClaims.forget();
    this.socketTime = 0;
    GlobalData.canSendHeart = false;
  }

  private static onSocketConnect(): void {
    this.socketTime = 0;
    this.reconnectReset();
    this.reqGetRoles();
  }

  private static reqGetRoles(): void {
    App.MessageCenter.addListener(ProtocolType.USER_LOGIN_DOWN, this.callback10201, this);
    App.MessageCenter.addListener(`${ProtocolType.USER_LOGIN_DOWN}MSG_ERR`, this.roleRefused, this);
    App.Socket.send({ c: ProtocolType.USER_LOGIN_UP, login_token: CommonConfig.login_token, b: 1, ...loginFields() });
  }

  private static callback10201(reply: LoginReply, code = 0): void {
    if (reply.a === STILL_LOGGED_IN) {
      this.again = after(300, this.reqGetRoles, this);
      return;
    }
    if (code > 0 || reply.a === NO_ROLE) {
      this.roleRefused();
      return;
    }
    this.stopAsking();
    this.endPatience();
    if (this.later) {
      this.stopTrying();
      App.AlertManger.closeWin(farewell());
      GlobalData.isGameOver = false;
      App.GlobalTimer.init();
    }
    GlobalData.canSendHeart = true;
    // The notice of a first payment may have been lost with the line.
    GlobalData.selfRoleVo.czFlag ||= Number(reply.f1) > 0;
    const lost = questions.take();
    lostClaims.lookAfter();
    App.SendEvent.dispatchEventWith(GameEvent.RECONNECT_SUCCESS, false, reply.v);
    // Many windows have just asked by themselves.
    for (const question of lost) if (!questions.has(question)) App.Socket.send(question);
    App.Socket.sendHeld();
    askForMissing();
    App.BufferLoading.hideLoading();
    JSUtil.adjustEvent(AppsFlyerEvent.af_reconnection);
    JSUtil.resendPayments();
  }

  private static reconnectFail(): void {
    this.endGame(true);
  }
  /** The role that was playing is gone: only a new start leads on. */
  private static roleRefused(): void {
    this.stopTrying();
    this.endGame(false);
  }

  private static endGame(mayGoOn: boolean): void {
    this.reconnectReset();
    this.endPatience();
    if (GlobalData.isGameOver) return; // the server has ended the game meanwhile, and has said why
    GlobalData.isGameOver = true;
    App.BufferLoading.hideLoading();
    App.Socket.close();
    App.TimerManager.remove(App.GlobalTimer.run, App.GlobalTimer);
    const ask = (): void => {
      const restart = (): void => {
        this.reconnectReset();
        this.stopTrying();
        void restartWhenAnswered(ask);
      };
      App.AlertManger.showWin('', farewell(), false, restart, null, null, false);
      if (mayGoOn) this.tryLater(SOON);
    };
    ask();
  }

  private static tryLater(pause: number): void {
    cancel(this.later);
    this.later = after(pause, this.tryNow, this, Math.min(2 * pause, RARELY));
  }
  private static tryNow(pause = SOON): void {
    this.reconnectReset();
    App.MessageCenter.addListener(SocketConst.SOCKET_CONNECT, this.onSocketConnect, this);
    App.Socket.connect();
    this.tryLater(pause);
  }
  private static stopTrying(): void {
    cancel(this.later);
    this.later = 0;
  }
}
defineClass('ReconnectUtil', ReconnectUtil);
