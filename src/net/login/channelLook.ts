import { CommonConfig } from '#core/CommonConfig';
import { GlobalData } from '#core/GlobalData';
import { settings } from '#core/settings';
import { PlatformCons } from '#data/enums';
import { LangType, isOverseas } from '#data/LangType';
import type { Button } from '#engine/Button';
import { Picture } from '#engine/Picture';
import { resources } from '#engine/resources';
import { QudaoCons } from '#platform/QudaoCons';
import type { LoginArt } from './LoginArt';
import type { LoginView } from './LoginView';

// Each store and platform has its own background, title and buttons on the login screen.

const { YYB, QQ, TARNEL_H5, TARNEL_GOSK, QUDAO_TARNEL_IOS_KO2 } = QudaoCons;
export const isKorean = (channel: number): boolean =>
  channel === QudaoCons.TARNEL_OVERSEAS_CARN_4 || channel === QudaoCons.TARNEL_OVERSEAS_CARN_5;
const isFirstOverseas = (channel: number): boolean =>
  channel === QudaoCons.TARNEL_OVERSEAS_CARN || channel === QudaoCons.TARNEL_OVERSEAS_CARN_2;

function background(channel: number): string {
  const own = `login_${channel}_jpg`;
  if (QudaoCons.isIosQudao(channel) && resources.has(own)) return own;
  if (isKorean(channel)) return 'login_21001_jpg';
  return (channel === TARNEL_H5 && settings.webBackground) || 'login_bigbg_jpg';
}

/** Stands back at the left edge, so that nobody repairs by accident. */
function repairAside({ xiufuBtn }: { xiufuBtn: Button }): void {
  Object.assign(xiufuBtn, { left: 12, right: undefined, alpha: 0.5 });
}

function title(view: LoginView, art: LoginArt): void {
  const { platform } = CommonConfig;
  const { titleImg, roleC } = view;
  titleImg.visible = !GlobalData.isChangeLogin;
  if (GlobalData.isChangeLogin) return;
  const { WEI_XIN, WEIXIN_WEB, MIX, WEB } = PlatformCons;
  const ofPlatform = [WEI_XIN, WEIXIN_WEB, MIX, WEB].includes(platform as never);
  const ofPortal = platform === PlatformCons.QQ && GlobalData.quDao === QQ;
  titleImg.source = ofPlatform || ofPortal ? 'login_logo_wx_png' : 'login_logo_png';
  art.fudong();
  if (platform !== PlatformCons.QQ || ofPortal) return;
  const partner = Object.assign(new Picture(), { source: 'login_ad_zuqq_png', centerX: 0, y: 730 });
  roleC.addChildAt(partner, Math.min(20, roleC.children.length));
}

/** One store has two logins of its own in place of the start. */
function showChannel({ bgImg, loginTxt, rectBg, login_qq, login_wx }: LoginView): void {
  bgImg.source = background(GlobalData.quDao);
  const isStore = GlobalData.quDao === YYB;
  loginTxt.visible = rectBg.visible = !isStore;
  login_qq.visible = login_wx.visible = isStore;
}

function showIosButtons({ accountBtn, xiufuBtn, changeBtn, serverBtn, noticeBtn }: LoginView): void {
  accountBtn.visible = changeBtn.visible = false;
  xiufuBtn.visible = true;
  serverBtn.right = 86;
  noticeBtn.right = 12;
}

export function dressForChannel(view: LoginView, art: LoginArt): void {
  const { quDao, isIos } = GlobalData;
  const { accountBtn, xiufuBtn, changeBtn, titleImg, btnGroup } = view;
  const isTest = QudaoCons.isTest(quDao);
  const isWeb = CommonConfig.isWeb(CommonConfig.platform);
  showChannel(view);
  title(view, art);

  accountBtn.visible = isTest;
  xiufuBtn.visible = changeBtn.visible = !isTest && !isWeb;
  if (isWeb) {
    btnGroup.y = 60;
    titleImg.visible = true;
  }
  view.desTxt1.visible = view.desTxt2.visible = !isOverseas(quDao);
  if (QudaoCons.isHaiwaiAndroid(quDao)) repairAside(view);
  if (isFirstOverseas(quDao)) art.fudong();
  if (isIos) {
    repairAside(view);
    titleImg.visible = false;
    if (QudaoCons.isIosQudao(quDao)) showIosButtons(view);
    if (QudaoCons.isHaiwaiIOSKo(quDao) && quDao !== QUDAO_TARNEL_IOS_KO2) art.fudong2();
  }
  if (!GlobalData.isPad) return;
  view.roleC.scaleX = view.roleC.scaleY = 0.8;
  Object.assign(view.bgImg, { scaleY: 0.8, centerY: 60 });
  // The castle below stays in sight.
  Object.assign(titleImg, { top: 12, width: 253, height: 190 });
}

/** What only the native shell knows has come: the channel, and with it the language. */
export function redressForShell(view: LoginView, art: LoginArt): void {
  const { quDao, LANGUAGE, isIos } = GlobalData;
  const { accountBtn, xiufuBtn, changeBtn, titleImg, desTxt1, desTxt2 } = view;
  showChannel(view);
  if (isIos && QudaoCons.isIosQudao(quDao)) showIosButtons(view);
  if (QudaoCons.isAndroidQudao(quDao)) {
    accountBtn.visible = false;
    xiufuBtn.visible = true;
    changeBtn.visible = QudaoCons.isHaiwaiAndroid(quDao);
    if (changeBtn.visible) repairAside(view);
    else Object.assign(xiufuBtn, { left: undefined, right: 12, alpha: 1 });
    if (isFirstOverseas(quDao)) art.fudong();
  }
  if (isFirstOverseas(quDao)) {
    titleImg.source = `${LangType.getLangLogo('login_logo2', LANGUAGE)}_png`;
    titleImg.visible = true;
  }
  desTxt1.visible = desTxt2.visible = !isOverseas(quDao);
  if (quDao !== TARNEL_GOSK) return;
  // An empty line parts the two blocks.
  const [first = '', second = ''] = (settings.publication[quDao] ?? '').split('\n\n');
  desTxt1.text = first;
  desTxt2.text = second;
}
