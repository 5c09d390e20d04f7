import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { settings } from '#core/settings';
import * as kit from './sdk';
import type { LoginAnswer, Order, Sdk } from './sdk';

/** The publisher's own SDK, which the page around the game provides. */
const tarnel = (): Sdk | undefined => kit.outside('TarnelSdk');
const version = (): object => ({ gameVersion: GlobalData.GAME_VER });

export class OppoUtil {
  static Init(): void {
    tarnel()?.init?.(kit.noted('init'));
  }
  static login(askName?: () => void): Promise<LoginAnswer> {
    return kit.loginBySdk(tarnel(), askName);
  }
  static pay(order: Order): void {
    tarnel()?.pay?.({ ...kit.payRecord(order), ...kit.noted('pay', true) });
  }
  static report(kind: string, oldName = ''): void {
    tarnel()?.report?.({ ...kit.roleRecord(kind, oldName), ...kit.noted('report') });
  }
  static getNotchHeight(): number | undefined {
    return (kit.outside('qg')?.getSystemInfoSync?.() as { notchHeight?: number } | undefined)?.notchHeight;
  }
  static setEnableDebug(enableDebug: boolean): void {
    kit.outside('qg')?.setEnableDebug?.({ enableDebug });
  }
}

export class UCUtil {
  static login(): Promise<LoginAnswer> {
    return kit.plainLogin(tarnel(), version());
  }
  static pay(order: Order): void {
    tarnel()?.pay?.({ ...kit.payRecord(order), ...kit.noted('pay') });
  }
  static report(kind: string, oldName = ''): void {
    tarnel()?.report?.({ ...kit.roleRecord(kind, oldName), ...kit.noted('report') });
  }
  static setEnableDebug(enableDebug: boolean): void {
    kit.outside('uc')?.setEnableDebug?.({ enableDebug });
  }
}

export class WXWebUtil {
  /** Reports and shares go to the one that the page had when the game's scripts were loaded. */
  static TarnelSdk = tarnel();

  static login(): Promise<LoginAnswer> {
    return kit.plainLogin(tarnel(), version());
  }
  static pay(order: Order): void {
    UCUtil.pay(order);
  }
  static report(kind: string, oldName = ''): void {
    this.TarnelSdk?.report?.({ ...kit.roleRecord(kind, oldName), ...kit.noted('report') });
  }
  static share(code: string, _done?: () => void): void {
    const card = { title: 'Dorvan', desc: kit.SHARE_TEXT, imgurl: kit.sharePicture(), ext: `key=${code}` };
    this.TarnelSdk?.share?.({ ...card, ...kit.noted('share') });
  }
}

const timed = new Set(['createRole', 'enterServer', 'levelUp']);

export class WebUtil {
  /** As it stands in the page's address, not decoded: the gateway checks its signature. */
  static getQueryString(name: string): string | null {
    const search = globalThis.location?.search ?? '';
    return new RegExp(`[?&]${name}=([^&]*)`, 'i').exec(search)?.[1] ?? null;
  }
  static getLoginConfig(): (string | null)[] {
    if (!globalThis.location) return [];
    return ['login_account', 'session_id', 'cm', 'sign', 'time'].map((name) => this.getQueryString(name));
  }
  static pay({ a, c, d, g }: Order): void {
    tarnel()?.pay?.({
      game_id: settings.partners.web?.game ?? '',
      cpOrderId: c,
      userId: App.loginCount,
      gameServerId: g,
      totalFee: d,
      coinName: '钻石',
      ratio: '8',
      productId: a,
    });
  }
  static report(kind: string): void {
    const { sid, server_name, ucid, nickname, level } = GlobalData.selfRoleVo;
    tarnel()?.roleinfo?.({
      roleType: kind,
      areaId: sid,
      area: server_name,
      roleId: ucid,
      roleName: nickname,
      level,
      roleCreateTime: timed.has(kind) ? App.getServerTime() : null,
      ...kit.noted('roleinfo'),
    });
  }
}
defineClass('OppoUtil', OppoUtil);
defineClass('UCUtil', UCUtil);
defineClass('WXWebUtil', WXWebUtil);
defineClass('WebUtil', WebUtil);
