import { App } from '#core/App';
import { CommonConfig } from '#core/CommonConfig';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { toast } from '#core/toast';
import { settings } from '#core/settings';
import { PlatformCons, StorageCons } from '#data/enums';
import { after } from '#engine/clock';
import * as kit from './sdk';
import type { LoginAnswer, Order, Sdk } from './sdk';
import { WXUtil } from './SdkAdapter';

type Partner = Record<string, (record?: object) => Promise<unknown>> & {
  platforms: { qq: unknown };
  getUId(): string;
  getOpenId(): string;
};

/** Both SDKs are modules of the mini game's package. */
const load = <T>(name: string): T | undefined => kit.outside<(name: string) => T>('require')?.(name);
const own = (): Sdk | undefined => load('sdk-1.0.1');
export const partner = (): Partner | undefined => load('zu_mini_sdk.min');
const wx = (): Sdk | undefined => kit.outside('wx');
const quietly = (work: Promise<unknown> | undefined, failed = (): void => {}): void => void work?.catch(failed);

function role(): object {
  const { sid, server_name, ucid, level, nickname } = GlobalData.selfRoleVo;
  return { zoneId: String(sid), zoneName: server_name, roleId: ucid, roleLevel: level, roleName: nickname };
}

/** The platform with two publishers: one channel uses its own SDK, the other that of a partner. */
export class QQUtil {
  static zuInit(): void {
    const sdk = partner();
    const { game, key } = settings.partners.qq ?? { game: '', key: '' };
    quietly(sdk?.init?.({ game, platform: sdk.platforms.qq, signKey: key, sandbox: false }));
  }
  static login({ gameVersion }: { gameVersion: string }): Promise<LoginAnswer> {
    return kit.plainLogin(own(), { game_version: gameVersion });
  }
  static async zuLogin(): Promise<void> {
    const sdk = partner();
    await sdk?.login?.();
    sdk?.getUId();
  }
  static getOpenId(): string | undefined {
    return partner()?.getOpenId();
  }
  static getSceneId(): unknown {
    return (wx()?.getLaunchOptionsSync?.() as { scene?: unknown } | undefined)?.scene;
  }

  static QQPay(order: Order): void {
    const { roleLevel, ...record } = kit.payRecord(order) as { roleLevel: number };
    own()?.pay?.({ ...record, roleLevel, vipLevel: GlobalData.selfRoleVo.vip, ...kit.noted('pay') });
  }
  static ZUQQPay({ a, b, c, d }: Order): void {
    const { sid, ucid, nickname } = GlobalData.selfRoleVo;
    const record = {
      goodsId: a,
      goodsNum: 1,
      goodsName: b,
      goodsDesc: b,
      payExt: c,
      // In whole hundredths: prices such as 1.1 aren't exact.
      amount: Math.round(d * 100),
      zoneId: String(sid),
      roleId: ucid,
      roleName: nickname,
      ip: '0.0.0.0',
    };
    quietly(partner()?.pay?.(record), () => toast('暂时无法支付'));
  }

  static logReport(kind: string): void {
    const { sid, uid, ucid, nickname, level, vip } = GlobalData.selfRoleVo;
    own()?.report?.({
      logType: kind,
      loginAccount: App.loginCount,
      gameVersion: GlobalData.GAME_VER,
      gameServerId: sid,
      roleId: uid,
      roleName: nickname,
      roleLevel: level,
      vipLevel: vip,
      cpOpenId: ucid,
    });
  }
  static createRole(): void {
    quietly(partner()?.createRole?.(role()));
  }
  static initServer(): void {
    quietly(partner()?.initServer?.(role()));
  }
  static levelUp(): void {
    quietly(partner()?.levelUp?.(role()));
  }

  /** A check that failed answers with nothing, which callers take for a refusal. */
  static checkContent(content: string): Promise<{ code: number } | undefined> {
    return new Promise((success) => void own()?.checkContent?.({ content, success, fail: () => success(undefined) }));
  }

  static shareAppMessage(code: string, done?: () => void): void {
    const success = (): void => {
      toast('分享成功');
      if (done) after(3000, done);
    };
    const card = { title: kit.SHARE_TEXT, imageUrl: kit.sharePicture(), query: `key=${code}` };
    wx()?.shareAppMessage?.({ ...card, success, fail: () => toast('分享失败') });
  }
  static showShareMenu(): void {
    kit.outside('qq')?.hideShareMenu?.({ hideShareItems: ['qq', 'qzone', 'wechatFriends', 'wechatMoment'] });
  }
  static subscribeAppMsg(): void {
    wx()?.subscribeAppMsg?.({ subscribe: true, ...kit.noted('subscribeAppMsg') });
  }
  /** Puts the game on the device's desktop. */
  static saveToDesktop(done: () => void, failed: () => void): void {
    const success = ({ errMsg }: { errMsg?: string }): void => {
      if (errMsg === 'saveAppToDesktop:ok') done();
    };
    // Its completion says nothing new.
    wx()?.saveAppToDesktop?.({ success, fail: failed, complete: () => {} });
  }
  static setClipboardData(data: string): void {
    wx()?.setClipboardData?.({ data, success: () => toast('复制成功'), fail: () => toast('复制失败') });
  }
  static isIOS(): void {
    GlobalData.isQQIOS = (wx()?.getSystemInfoSync?.() as { platform?: string } | undefined)?.platform === 'ios';
  }
  static setKeepScreenOn = (): void => WXUtil.setKeepScreenOn();
  static showWXModel = (...args: Parameters<typeof WXUtil.showWXModel>): void => WXUtil.showWXModel(...args);

  static setStorge(key: string, data: unknown): void {
    if (!App.DebugUtils.isDebug) wx()?.setStorage?.({ key, data });
  }
  static getStorge(key: string, done?: (found: boolean, data?: unknown) => void, owner?: unknown): void {
    if (CommonConfig.platform !== PlatformCons.QQ || App.DebugUtils.isDebug) return;
    const success = ({ data }: { data: unknown }): void => {
      if (key === StorageCons.EFFECT_ON) App.SoundManager.effectOn = Boolean(data);
      else if (key === StorageCons.GAME_MAP_ID) done?.call(owner, true, data);
    };
    wx()?.getStorage?.({ key, success, fail: () => done?.call(owner, false) });
  }
}
defineClass('QQUtil', QQUtil);
