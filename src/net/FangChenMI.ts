import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { LayerManager } from '#core/LayerManager';
import { settings } from '#core/settings';
import { GameEvent } from '#data/GameEvent';
import { HttpConst } from '#data/HttpConst';
import { ViewConst } from '#data/ViewConst';
import { after, cancel } from '#engine/clock';
import { md5 } from '#engine/md5';
import { FangView } from './FangView';
import { formOf } from './http';

interface Verdict {
  is_open: number;
  is_real_name: number;
  is_adult: number;
  surplus_duration?: number;
}

const STEP = 5;
const REPORT = 180;
const AGAIN = 60_000;
const PAST_WORLDS = 9000;

/** Tells the publisher's service how long the player plays, and does what it decides about minors. */
export class FangChenMI {
  isCanOpen1 = true;
  isCanOpen2 = true;
  /** Seconds of play that the service hasn't accepted yet. */
  timegap = 0;
  private reported = 0;
  private again = 0;

  constructor() {
    App.ViewManager.register(ViewConst.FangView, new FangView(null as never, LayerManager.UI_Top));
  }

  initEvent(): void {
    App.MessageCenter.addListener(HttpConst.GET_VERIFIED, this.getVerified, this);
  }

  loopSend(login_account: string, session_id: string, seconds = 0): void {
    cancel(this.again);
    this.reported = seconds;
    const { games, key, address } = settings.playTime;
    const { quDao, selfRoleVo } = GlobalData;
    const game_id = (selfRoleVo.sid > PAST_WORLDS ? undefined : games[quDao]) ?? games.default ?? '';
    const fields = { login_account, session_id, game_id, time: App.getServerTime() };
    // Signed as plain text, sent encoded.
    const plain = Object.entries({ ...fields, key }).map(([name, value]) => `${name}=${value}`);
    const query = formOf({ ...fields, sign: md5(plain.join('&')), online_duration: seconds });
    App.HttpGet2.send(HttpConst.GET_VERIFIED, `${address}/app-api/aline-duration-cp?${query}`);
  }

  /** Tells the service once in the name of the test account. */
  test(): void {
    GlobalData.login_account = settings.playTime.testAccount;
    GlobalData.session_id = settings.playTime.testSession;
    this.report();
  }

  private readonly report = (): void =>
    this.loopSend(GlobalData.login_account, GlobalData.session_id, Math.floor(this.timegap));
  private readonly check = (): void => this.loopSend(GlobalData.login_account, GlobalData.session_id);
  private readonly checkAndClose = (): void => {
    this.check();
    App.ViewManager.close(ViewConst.FangView);
  };

  private count(): void {
    this.timegap += STEP;
    if (this.timegap < REPORT) return;
    App.TimerManager.remove(this.count, this);
    this.report();
  }

  /** Without an accepted answer the seconds stay, and are told again. */
  private getVerified(reply: { code?: number; data?: Verdict } | null): void {
    const verdict = reply?.code === 0 ? reply.data : undefined;
    if (!verdict) {
      cancel(this.again);
      this.again = after(AGAIN, this.report);
      return;
    }
    this.timegap = Math.max(0, this.timegap - this.reported);
    this.reported = 0;
    const { is_open, is_real_name, is_adult, surplus_duration: left } = verdict;
    App.TimerManager.remove(this.count, this);
    if (is_open === 1) App.TimerManager.doTimer(STEP * 1000, 0, this.count, this);
    GlobalData.is_real_name = is_real_name;
    const isOver = is_open === 1 && left !== undefined && left !== null && left <= 0;
    const { SendEvent, ViewManager } = App;
    if (is_real_name === 0) {
      if (this.isCanOpen1) {
        this.isCanOpen1 = false;
        FangView.openGate(1);
      }
      SendEvent.addEventListener(GameEvent.FANG_DATA_UPDATE3, this.checkAndClose);
      if (!isOver) return;
      SendEvent.dispatchEventWith(GameEvent.FANG_DATA_UPDATE2);
      if (this.isCanOpen2) SendEvent.addEventListener(GameEvent.FANG_DATA_UPDATE, this.check);
      this.stop(3);
      return;
    }
    ViewManager.close(ViewConst.FangView);
    SendEvent.removeEventListener(GameEvent.FANG_DATA_UPDATE, this.check);
    if (is_real_name === 1 && is_adult === 0 && isOver) this.stop(2);
  }

  private stop(mode: 2 | 3): void {
    if (!this.isCanOpen2) return;
    this.isCanOpen2 = false;
    FangView.openGate(mode);
    App.TimerManager.remove(this.count, this);
  }

  dispose(): void {
    this.timegap = this.reported = 0;
    this.isCanOpen1 = this.isCanOpen2 = true;
    cancel(this.again);
    App.TimerManager.remove(this.count, this);
    App.MessageCenter.removeListener(HttpConst.GET_VERIFIED, this.getVerified, this);
    App.SendEvent.removeEventListener(GameEvent.FANG_DATA_UPDATE, this.check);
    App.SendEvent.removeEventListener(GameEvent.FANG_DATA_UPDATE3, this.checkAndClose);
  }
}
defineClass('FangChenMI', FangChenMI);
