import { App } from '#core/App';
import { CommonConfig } from '#core/CommonConfig';
import { GlobalData } from '#core/GlobalData';
import { settings } from '#core/settings';
import { HttpConst } from '#data/HttpConst';
import { ViewConst } from '#data/ViewConst';
import { PlatformCons } from '#data/enums';
import { type PlatformAdapter, addPlatform } from '#platform/platforms';
import { QudaoCons } from '#platform/QudaoCons';
import { addRealName } from '#platform/realName';
import { QQUtil, partner } from './QQUtil';
import { type LoginAnswer, outside } from './sdk';
import { QGUtil, VivoUtil, WXUtil, remember } from './SdkAdapter';
import { OppoUtil, UCUtil, WXWebUtil, WebUtil } from './webSdk';

type Send = Parameters<PlatformAdapter['login']>[0];

interface Version {
  version: string;
  cdn: string;
  gate_way: string;
  banshu_cdn: string;
  banshu_gate_way: string;
}

/** Where this version finds its art and its gateway; one that is still under review has its own. */
async function discover(gateWay: string, channel: number, reviewSocket: string): Promise<void> {
  const owner = {};
  const reply = await new Promise<{ d?: Version } | null>((done) => {
    const hear = (found: { d?: Version } | null): void => {
      App.MessageCenter.removeListener(HttpConst.GATE_WAY_H5, hear, owner);
      done(found);
    };
    App.MessageCenter.addListener(HttpConst.GATE_WAY_H5, hear, owner);
    App.HttpGet.send(HttpConst.GATE_WAY_H5, `${settings.gateWays[gateWay] ?? ''}${channel}`);
  });
  // The boot page tells the player and offers another try.
  if (!reply?.d) throw new Error("The platform's gateway does not answer");
  const { version, cdn, gate_way, banshu_cdn, banshu_gate_way } = reply.d;
  const isReviewed = Number(version.split('.')[2]) <= GlobalData.SMALL_ROUTINE_VER;
  GlobalData.isWXBanshu = isReviewed ? 1 : 0;
  CommonConfig.cdn_base_uri = isReviewed ? banshu_cdn : cdn;
  GlobalData.GATE_WAY = isReviewed ? banshu_gate_way : gate_way;
  if (isReviewed) CommonConfig.url = settings.reviewSockets[reviewSocket] ?? '';
}

interface SystemInfo {
  windowWidth: number;
  windowHeight: number;
  statusBarHeight: number;
}

/** The window that the platform gives the game, and the invitation that it was opened with. */
function readWindow(): void {
  const wx = outside('wx');
  const info = wx?.getSystemInfoSync?.() as SystemInfo | undefined;
  const launch = wx?.getLaunchOptionsSync?.() as { query?: Record<string, string> } | undefined;
  App.realStageW = info?.windowWidth;
  App.realStageH = info?.windowHeight;
  App.statusBarHeight = info?.statusBarHeight;
  GlobalData.topOffset = info?.statusBarHeight ?? 0;
  App.inviteCode = launch?.query;
}
const storedTop = (): void => void (GlobalData.topOffset = Number(GlobalData.getLocalItem('topOffset')) || 68);
const askName = (): void => void App.ViewManager.open(ViewConst.VerifyNameView);

/** Sends the platform's login on to the gateway. A login that failed may simply be started again. */
const pass = (login: Promise<LoginAnswer>, ty: number, send: Send, then?: () => void): void =>
  void login.then(
    (answer) => {
      send({ ty, ...remember(answer) });
      then?.();
    },
    () => {},
  );

addPlatform(PlatformCons.WEI_XIN, {
  async start(run) {
    GlobalData.quDao = QudaoCons.WEI_XIN;
    WXUtil.isIOS();
    WXUtil.setKeepScreenOn();
    await discover(GlobalData.INTERNAL_LAN ? 'TEST_WX' : 'WX', QudaoCons.WEI_XIN, 'WSS');
    GlobalData.isDebug = false;
    readWindow();
    WXUtil.Init();
    await run();
  },
  login(send) {
    pass(WXUtil.login(askName), QudaoCons.WEI_XIN, send, () => WXUtil.isShowPay());
    return true;
  },
  loginShown() {
    WXUtil.setShare();
    const button = WXUtil.createUserInfoBtn();
    WXUtil.afterUserAuth(button);
    const wx = outside('wx') as unknown as { getStorageSync?(key: string): object } | undefined;
    const known = wx?.getStorageSync?.('userInfo');
    if (known) {
      App.userInfo = known;
      button?.hide();
    } else button?.show();
  },
  report: (kind) => WXUtil.report(kind),
});

addPlatform(PlatformCons.QQ, {
  async start(run) {
    if (GlobalData.quDao !== QudaoCons.QQ) GlobalData.quDao = QudaoCons.QQ2;
    QQUtil.isIOS();
    QQUtil.setKeepScreenOn();
    const isTest = GlobalData.INTERNAL_LAN;
    await discover(isTest ? 'TEST_QQ' : 'ZUQQ', isTest ? QudaoCons.QQ : QudaoCons.QQ2, 'QQWSS');
    GlobalData.isDebug = false;
    readWindow();
    QQUtil.zuInit();
    await run();
  },
  login(send) {
    if (GlobalData.quDao === QudaoCons.QQ) {
      pass(QQUtil.login({ gameVersion: GlobalData.GAME_VER }), QudaoCons.QQ, send);
      return true;
    }
    const scene_id = QQUtil.getSceneId();
    const sdk = partner();
    void sdk?.login?.().then(
      () => {
        const login_account = (App.loginCount = sdk.getUId());
        send({ ty: QudaoCons.QQ2, login_account, openid: sdk.getOpenId(), scene_id });
      },
      () => {},
    );
    return true;
  },
  loginShown() {
    QQUtil.subscribeAppMsg();
    QQUtil.showShareMenu();
  },
});

addPlatform(PlatformCons.WEIXIN_WEB, {
  async start(run) {
    GlobalData.quDao = QudaoCons.WEI_XIN;
    await discover(GlobalData.INTERNAL_LAN ? 'TEST_WX' : 'WX', QudaoCons.WEI_XIN, 'WSS');
    GlobalData.isDebug = false;
    await run();
  },
  login(send) {
    const { deviceId: device_id, loginCount: login_account, SessionId: session_id } = App;
    // The page hasn't said yet who plays: the next tap tries again.
    if (session_id) send({ ty: QudaoCons.WEI_XIN, device_id, login_account, session_id });
    else this.loginShown?.();
    return true;
  },
  loginShown() {
    WXWebUtil.login().then(
      ({ data }) => {
        App.deviceId = data.device_code;
        App.loginCount = data.open_id;
        App.SessionId = data.session_id;
      },
      () => {},
    );
  },
  report: (kind) => WXWebUtil.report(kind),
});

interface QuickGame {
  begin?(): void;
  prepare(): void;
  login(): Promise<LoginAnswer>;
  report(kind: string): void;
}
const uc: QuickGame = { prepare() {}, login: () => UCUtil.login(), report: (kind) => UCUtil.report(kind) };
const oppo: QuickGame = { prepare() {}, login: () => OppoUtil.login(), report: (kind) => OppoUtil.report(kind) };

const quickGames: Record<number, QuickGame> = {
  [QudaoCons.H5_XIAOMI]: {
    begin() {
      QGUtil.isIOS();
      QGUtil.setKeepScreenOn();
    },
    prepare() {
      readWindow();
      storedTop();
      QGUtil.Init();
    },
    login: () => QGUtil.login(askName),
    report: (kind) => QGUtil.report(kind),
  },
  [QudaoCons.H5_UC]: { ...uc, begin: () => UCUtil.setEnableDebug(false), prepare: storedTop },
  [QudaoCons.H5_HUAWEI]: uc,
  [QudaoCons.H5_OPPO]: {
    ...oppo,
    begin: () => OppoUtil.setEnableDebug(false),
    prepare() {
      OppoUtil.Init();
      GlobalData.topOffset = OppoUtil.getNotchHeight() ?? 0;
    },
  },
  [QudaoCons.H5_VIVO]: {
    begin: () => VivoUtil.setKeepScreenOn(),
    prepare() {
      VivoUtil.Init();
      const notch = OppoUtil.getNotchHeight();
      if (notch) GlobalData.topOffset = notch / 2;
    },
    login: () => VivoUtil.login(),
    report: (kind) => VivoUtil.report(kind),
  },
  [QudaoCons.H5_MEIZU]: {
    ...oppo,
    prepare() {
      OppoUtil.Init();
      if (outside('qg')?.getSystemInfoSync?.()) GlobalData.topOffset = 48;
    },
  },
};

addPlatform(PlatformCons.MIX, {
  async start(run) {
    if (!quickGames[GlobalData.quDao]) GlobalData.quDao = QudaoCons.H5_UC;
    const game = quickGames[GlobalData.quDao];
    game?.begin?.();
    await discover('MIX', GlobalData.quDao, 'MIX');
    GlobalData.isDebug = false;
    game?.prepare();
    await run();
  },
  login(send) {
    const { quDao } = GlobalData;
    const game = quickGames[quDao];
    if (game) pass(game.login(), quDao, send);
    return game !== undefined;
  },
  report: (kind) => quickGames[GlobalData.quDao]?.report(kind),
});

addPlatform(PlatformCons.WEB, {
  async start(run) {
    GlobalData.quDao = QudaoCons.TARNEL_H5;
    GlobalData.isChangeLogin = true;
    await discover('WEB', QudaoCons.TARNEL_H5, 'WEB');
    GlobalData.isDebug = false;
    await run();
  },
  login(send) {
    const [login_account, session_id, cm, sign, time] = WebUtil.getLoginConfig();
    App.loginCount = login_account ?? '';
    send({ ty: QudaoCons.TARNEL_H5, login_account, cm, time, sign, session_id });
    return true;
  },
  loginShown: () => void outside('TarnelSdk')?.enterGame?.(),
});

addRealName(PlatformCons.WEI_XIN, (...args) => WXUtil.verifyName(...args));
addRealName(PlatformCons.MIX, (...args) => {
  const adapter = GlobalData.quDao === QudaoCons.H5_VIVO ? VivoUtil : QGUtil;
  adapter.verifyName(...args);
});
