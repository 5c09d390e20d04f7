import { App } from '#core/App';
import { CommonConfig } from '#core/CommonConfig';
import { GlobalData } from '#core/GlobalData';
import { Log } from '#core/Log';
import { after } from '#engine/clock';

/** A platform's SDK or runtime: each operation takes one record, in which it finds what to call afterwards. */
// oxlint-disable-next-line typescript/no-explicit-any -- every platform answers in its own way
export type Sdk = Record<string, (request?: object) => any>;

/** What a platform puts beside the game, if it does. */
export const outside = <T = Sdk>(name: string): T | undefined => (globalThis as Record<string, unknown>)[name] as T;

/** The answer to a login. Its ids are never logged. */
export interface LoginAnswer {
  data: {
    device_code: string;
    open_id: string;
    session_id: string;
    _verify_name?: { need: number; delay: number };
  };
}

/** The reply to an order, as the game's server sends it. */
export interface Order {
  a: number;
  b: string;
  c: string;
  d: number;
  g?: number;
}

/** Callbacks that only write down how it went. */
export const noted = (name: string, complete = false): object => ({
  success: () => Log.trace(`sdk.${name}.success`),
  fail: () => Log.trace(`sdk.${name}.fail`),
  ...(complete ? { complete: () => Log.trace(`sdk.${name}.complete`) } : {}),
});

export const payRecord = ({ a, b, c, d }: Order): object => {
  const { sid, server_name, ucid, nickname, level } = GlobalData.selfRoleVo;
  return {
    gameServerId: sid,
    gameServerName: server_name,
    totalFee: d,
    cpOrderId: c,
    loginAccount: App.loginCount,
    roleId: ucid,
    roleName: nickname,
    roleLevel: level,
    productId: a,
    productName: b,
    gameVersion: GlobalData.GAME_VER,
  };
};

export const roleRecord = (kind: string, oldName = ''): object => {
  const { sid, server_name, ucid, uid, nickname, level, vip, diamond, gender } = GlobalData.selfRoleVo;
  const now = App.getServerTime();
  return {
    logType: kind,
    gameServerId: sid,
    gameServerName: server_name,
    loginAccount: App.loginCount,
    roleId: ucid,
    roleName: nickname,
    roleLevel: level,
    vipLevel: vip,
    gameVersion: GlobalData.GAME_VER,
    cpOpenId: uid,
    balance: diamond,
    gender,
    partyName: '无',
    profession: '无',
    roleCreateTime: kind === 'roleCreate' ? now : null,
    levelTime: kind === 'roleUplevel' ? now : null,
    oldName: (kind === 'changeName' && oldName) || '无',
  };
};

export const SHARE_TEXT = '给你分享个有趣的游戏，快来玩吧';
export const sharePicture = (): string => `${CommonConfig.cdn_base_uri}resource/ui_bg/smallshare/shareImg.jpg`;

/** True when the platform first wants to know who plays; the form opens now or after the minutes that it grants. */
function mustVerify({ data }: LoginAnswer, askName?: () => void): boolean {
  const { need, delay } = data._verify_name ?? { need: 0, delay: 0 };
  if (need !== 1) return false;
  if (askName && delay > 0) after(delay * 60_000, askName);
  else askName?.();
  return true;
}

/** Answered only when the player may go on to the gateway; `known` hears of every login, also of who is asked first. */
export const loginBySdk = (sdk: Sdk | undefined, askName?: () => void, known?: () => void): Promise<LoginAnswer> =>
  new Promise((done) => {
    sdk?.login?.({
      gameVersion: GlobalData.GAME_VER,
      success: (answer: LoginAnswer) => {
        if (!mustVerify(answer, askName)) done(answer);
        known?.();
      },
      fail: () => Log.trace('sdk.login.fail'),
    });
  });

/** The same without a look at names; a refusal is told. */
export const plainLogin = (sdk: Sdk | undefined, fields: object): Promise<LoginAnswer> =>
  new Promise((success, fail) => void sdk?.login?.({ ...fields, success, fail }));
