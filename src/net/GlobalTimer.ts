import { App } from '#core/App';
import { BaseClass } from '#core/BaseClass';
import { defineClass, peerOf } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { GameEvent } from '#data/GameEvent';
import { clock } from '#engine/clock';
import { AppsFlyerEvent } from '#platform/AppsFlyerEvent';
import { JSUtil } from '#platform/JSUtil';
import { ThinkingEvent } from '#platform/ThinkingEvent';
import { ProtocolType } from './ProtocolType';
import { ReconnectUtil } from './ReconnectUtil';

/** How many attempts fit into the silence that needn't be waited for when a line says that it has closed. */
const INSTEAD_OF_SILENCE = 3;

/** Milliseconds between two of its seconds after which the game, or the device, must have slept. */
const ASLEEP = 5000;

/** Seconds. Clocks are never quite the same. */
const LATE = 2;

/** The game's clock of whole seconds: heartbeat, time online, silence on the line, art that nobody uses. */
export class GlobalTimer extends BaseClass {
  second60 = 0;
  second10 = 0;
  private minute2 = 0;
  private ranAt = 0;
  private pingSend = 0;
  private pingTimeArr: number[] = [];

  init(): void {
    App.MessageCenter.addListener(ProtocolType.USER_PING_DOWN, this.pingDown, this);
    App.TimerManager.doTimer(1000, 0, this.run, this);
    this.pingSend = 0;
    this.pingTimeArr = [];
    this.ranAt = Date.now();
    this.minute2 = this.second60 = this.second10 = clock.now();
  }

  dispose(): void {
    App.TimerManager.remove(this.run, this);
    App.MessageCenter.removeListener(ProtocolType.USER_PING_DOWN, this.pingDown, this);
  }

  run(): void {
    if (GlobalData.isGameOver) return;
    GlobalData.online_time += 1;
    const minutes = GlobalData.online_time / 60;
    if ([15, 30, 60].includes(minutes)) {
      const name = AppsFlyerEvent[`online_time_${minutes as 15 | 30 | 60}`];
      JSUtil.adjustEvent5603(name);
      JSUtil.adjustEvent20038(name);
    }
    if (!GlobalData.isSleep && !App.Socket.isConnecting()) ReconnectUtil.reconnect(INSTEAD_OF_SILENCE);
    this.watchSleep();
    this.watchDay();
    const now = clock.now();
    if (now - this.second60 >= 60_000) {
      this.reqOnline();
      this.second60 = now;
      peerOf('CityUtil').checkCityBuildingHours?.();
    }
    if (now - this.second10 >= 3000) {
      if (!GlobalData.isReconnecting && GlobalData.canSendHeart) this.reqHeartbeat();
      this.second10 = now;
      ReconnectUtil.socketTime += 1;
      if (ReconnectUtil.socketTime > 3) {
        ReconnectUtil.socketTime = 0;
        if (!GlobalData.isSleep) ReconnectUtil.reconnect();
      }
      App.RESDestroyMgr.destroy();
    }
    if (now - this.minute2 >= 120_000) {
      this.minute2 = now;
      this.sendPingTime();
    }
  }

  /** On waking, and each second: a computer whose lid is closed tells nobody. */
  watchSleep(): void {
    const slept = Date.now() - this.ranAt;
    this.ranAt += slept;
    if (slept < ASLEEP || !GlobalData.canSendHeart) return;
    this.reqHeartbeat();
    ReconnectUtil.doubt();
  }

  /** With its list of events the server tells when its next day begins: then other events run. */
  private watchDay(): void {
    const { ActData } = App;
    if (!ActData.mRefreshTime || App.getServerTime() < ActData.mRefreshTime + LATE) return;
    ActData.mRefreshTime = 0;
    App.SendEvent.dispatchEventWith(GameEvent.NEW_DAY);
  }

  private reqHeartbeat(): void {
    this.pingSend = clock.now();
    App.Socket.send({ c: ProtocolType.USER_PING_UP, client_time: Math.round(this.pingSend) });
  }
  private reqOnline(): void {
    App.Socket.send({ c: ProtocolType.USER_TIMER_UP });
  }
  private pingDown(): void {
    this.pingTimeArr.push(clock.now() - this.pingSend);
  }

  private sendPingTime(): void {
    const { length } = this.pingTimeArr;
    if (!length) return;
    const { sid, ucid, vip, level } = GlobalData.selfRoleVo;
    const mean = this.pingTimeArr.reduce((sum, ms) => sum + ms, 0) / length;
    const report = { ty: GlobalData.quDao, sid, ucid, vip, level, ping_value: String(Math.round(mean)) };
    JSUtil.thinking_track(ThinkingEvent.ping, JSON.stringify(report));
    this.pingTimeArr = [];
  }
}
defineClass('GlobalTimer', GlobalTimer);
