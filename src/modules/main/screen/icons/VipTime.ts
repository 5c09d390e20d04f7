import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import type { VipTimePush } from '#modules/main/screen/pushes';
import type { MainIconView } from './MainIconView';

const HOUR = 3600;
/** Above this VIP level the offer is shown. */
const SHOWN_VIP = 5;

/** An hour of offers for VIP players. It is counted here, and stands still while nobody plays. */
export class VipTime {
  private left = 0;

  constructor(private readonly view: MainIconView) {}

  private get key(): string {
    return `${GlobalData.selfRoleVo.uid}viptime`;
  }

  /** The hour that was left off, or one that the server has opened meanwhile. */
  begin(): void {
    const stored = Number(GlobalData.getLocalItem(this.key)) || 0;
    const opened = GlobalData.vip_active_time;
    this.left = stored || (opened > 0 ? Math.max(0, opened + HOUR - App.getServerTime()) : 0);
    this.show();
  }

  /** The server opens a new hour. */
  renew(push: VipTimePush | null): void {
    if (!(Number(push?.time) > 0)) return;
    GlobalData.setLocalItem(this.key, HOUR);
    App.ActData.isVipTimeAlert = true;
    this.begin();
  }

  tick(): void {
    if (this.left <= 0) return;
    this.left = Math.max(0, this.left - 1);
    GlobalData.setLocalItem(this.key, this.left);
    this.show();
  }

  private show(): void {
    if (this.left <= 0 || GlobalData.selfRoleVo.vip <= SHOWN_VIP) {
      this.view.remove('vipTimeBtn');
      return;
    }
    this.view.place('vipTimeBtn');
    this.view.vipTimeBtn.showTime(App.DateUtils.getFormatBySecond(this.left, 1));
  }
}
