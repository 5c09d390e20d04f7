import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import type { Opening } from '#core/peers';
import { ActType } from '#data/ActType';
import { FunctionType } from '#data/FunctionType';
import { isMiniGameReview } from '#data/giftOffers';
import { BaseGuildWarCfgsList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import { BootCampUtil } from '#modules/battle/api';
import { JSUtil } from '#platform/JSUtil';
import type { MainIconView } from './MainIconView';
import { say } from '#ui/alerts/say';

const F = FunctionType;

/** The groups that the icons stand in. Each closes up around those that are shown. */
export type IconGroup =
  | 'giftGroup'
  | 'tabGroupGiftSideLeft'
  | 'tabGroupGiftLeft'
  | 'tabGroupBottom'
  | 'tabGroupLeft'
  | 'tabGroupLeftTop'
  | 'tabGroupRight';

export interface Icon {
  /** Its group, and its place among the others there. */
  in: [group: IconGroup, place: number];
  /** Shown from the start; the others come by rules of their own. */
  always?: true;
  picture?: string;
  msg?: number;
  /** The function whose news its red point tells. */
  news?: number;
  /** Has its red point when the town is built. */
  fresh?: true;
  /** Also answers during the tutorial. */
  inGuide?: true;
  /** The function whose level it needs. */
  level?: number;
  /** Milliseconds before it can be tapped again. */
  guard?: number;
  /** A tap puts its red point out, and the news of this function. */
  seen?: number | true;
  opens?: Opening | (() => Opening);
  /** Before it opens, or in place of it. */
  tap?: (view: MainIconView) => void;
}

/** The windows of the activities, by their index. */
const window = (...arg: unknown[]) => ['WonderfulActController', arg] as const;

/** The level that a guild needs for the war. */
export const guildWarLevel = (): number => Number(BaseGuildWarCfgsList.getInfo(1)?.guild_lv_min ?? 0);

const VIDEO_VIP = 3;

function enterGuildWar(): void {
  const { guild_id, guild_level } = GlobalData.selfRoleVo;
  if (!guild_id) say(words.joinAGuildFirst190283);
  else if (guild_level < guildWarLevel()) say(words.opensAtGuildLv21384, guildWarLevel());
  else App.ControllerManager.open('GuildBattleController');
}

/** The view stays when its controller does, so it is only shown again. */
function enterChat(): void {
  if (App.ControllerManager.getController('ChatController')) App.ViewManager.open(ViewConst.ChatMainView);
  else App.ControllerManager.open('ChatController');
}

function watchVideo(): void {
  if (GlobalData.selfRoleVo.vip > VIDEO_VIP) App.ActData.req15001();
  else App.ControllerManager.open('AdsController');
}

const forgetGift = (): void => void (GlobalData.isTriggerGift = 0);

/** Every icon of the town. */
const table = {
  // Activities and offers, at the top
  monthBtn: {
    in: ['giftGroup', 0],
    picture: 'main_monthBtn',
    news: F.MonthAct,
    level: F.MonthAct,
    guard: 1000,
    seen: F.MonthAct,
    opens: window(6),
  },
  wonderBtn: {
    in: ['giftGroup', 1],
    always: true,
    picture: 'main_jingcaiBtn',
    msg: words.events20045,
    news: F.WONDERACTIVITY,
    inGuide: true,
    guard: 1000,
    seen: F.WONDERACTIVITY,
    opens: window(0),
  },
  timeBtn: {
    in: ['giftGroup', 2],
    picture: 'main_xainshiBtn',
    msg: words.limited20044,
    news: F.ACTIVITY,
    guard: 1000,
    seen: F.ACTIVITY,
    opens: window(1),
  },
  fesBtn: {
    in: ['giftGroup', 4],
    picture: 'base_yinhuaicon',
    msg: words.festival302420,
    guard: 1000,
    opens: ['FestivalController'],
  },
  treasureBtn: {
    in: ['giftGroup', 5],
    picture: 'main_treasureBtn',
    msg: words.treasureDig312217,
    opens: ['TreasureController'],
  },
  oneYuanBtn: { in: ['giftGroup', 5], picture: 'main_oneYuanBtb', fresh: true, opens: window(17) },
  newYearBtn: {
    in: ['giftGroup', 6],
    picture: 'new_year_icon',
    msg: words.newYearFair302574,
    guard: 1000,
    opens: window(7),
  },
  winterNounBtn: {
    in: ['giftGroup', 7],
    picture: 'main_winterNounBtn',
    msg: words.winterFair302581,
    fresh: true,
    opens: ['WinterNounController'],
  },
  openGiftBtn: { in: ['giftGroup', 8], picture: 'main_colorfulShop', msg: words.giftShop302513, opens: window(15) },
  noviceBtn: { in: ['giftGroup', 9], fresh: true, guard: 1000, seen: F.FIRSTCHARGE, opens: window(3) },
  secondChargeBtn: {
    in: ['giftGroup', 10],
    picture: 'main_sanriBtn',
    msg: words.heroPack302323,
    fresh: true,
    seen: true,
    tap: () => JSUtil.adjustEvent_gift('gfbbz_click'),
    opens: window(4),
  },
  supportShopBtn: {
    in: ['giftGroup', 12],
    picture: 'main_supportShopBtn',
    msg: words.supportStore302697,
    tap: forgetGift,
    opens: ['VandrelSupportStoreMainViewController'],
  },
  chuanqiBtn: { in: ['giftGroup', 20], picture: 'main_chuanqiBtn', opens: ['ChuanQiController'] },

  // Offers at the side
  yuekaBtn: {
    in: ['tabGroupGiftSideLeft', 0],
    picture: 'main_yuekaBtn',
    msg: words.monthlyCard312229,
    opens: window(0, ActType.BigMonthCard),
  },
  skinAndHeroBtn: { in: ['tabGroupGiftSideLeft', 0], guard: 1000, opens: window(16, true) },
  vipMissionBtn: {
    in: ['tabGroupGiftSideLeft', 1],
    picture: 'main_vipmission',
    msg: words.vipTasks302521,
    inGuide: true,
    opens: ['VipController', { viptime: 2 }],
  },
  vipTimeBtn: {
    in: ['tabGroupGiftSideLeft', 2],
    picture: 'main_tequan',
    msg: words.vipPack23309,
    inGuide: true,
    seen: true,
    opens: ['VipController', { viptime: 1 }],
  },
  quickBtn: {
    in: ['tabGroupGiftSideLeft', 3],
    picture: 'main_xianshi',
    msg: words.specialOffer302279,
    fresh: true,
    seen: true,
    tap: forgetGift,
    opens: window(11),
  },
  addDeskTopBtn: {
    in: ['tabGroupGiftSideLeft', 4],
    picture: 'main_addDesktopBtn',
    fresh: true,
    opens: window(18),
  },
  day8Btn: {
    in: ['tabGroupGiftLeft', 0],
    picture: 'main_qishi',
    msg: words.dayGifts23071,
    inGuide: true,
    guard: 1000,
    seen: F.EIGHTDAY,
    opens: window(5),
  },
  advanceBtn: {
    in: ['tabGroupGiftLeft', 1],
    picture: 'main_advancedroad',
    msg: words.growthRoad23241,
    fresh: true,
    inGuide: true,
    guard: 1000,
    seen: true,
    opens: ['AdvancedRoadController', [1, true]],
  },

  // Features above the tabs
  crossServerBtn: {
    in: ['tabGroupBottom', 0],
    inGuide: true,
    guard: 1000,
    opens: ['CrossServerPVPController'],
  },
  heroRoadBtn: { in: ['tabGroupBottom', 3], picture: 'main_heroroad', msg: words.heroRoad302743, opens: window(19) },
  guildBattleBtn: {
    in: ['tabGroupBottom', 4],
    picture: 'level_f102',
    msg: words.guildWar21442,
    fresh: true,
    inGuide: true,
    seen: true,
    tap: enterGuildWar,
  },
  bootCampBtn: {
    in: ['tabGroupBottom', 5],
    picture: 'main_bootCampIcon',
    msg: words.bootCamp302620,
    level: F.BOOTCAMP,
    tap: (view) => view.bootCamp.opened(),
    opens: () => ['BootCampController', [BootCampUtil.tabIndex, 0]],
  },
  tenDaysLoginBtn: {
    in: ['tabGroupBottom', 6],
    picture: 'main_10dayBtn',
    msg: words.dayGifts302465,
    guard: 1000,
    seen: true,
    tap: (view) => view.bootCamp.found(),
    opens: ['TenDaysLoginController'],
  },
  strongerBtn: {
    in: ['tabGroupBottom', 7],
    always: true,
    picture: 'level_f20',
    msg: words.getStronger20304,
    inGuide: true,
    opens: ['StrongerController'],
  },

  // The player's standing, and their tasks
  currVipBtn: {
    in: ['tabGroupRight', 0],
    always: true,
    news: F.VIP,
    tap: (view) => view.seeVip(),
    opens: ['VipController', { showType: 2, isHideCity: 1 }],
  },
  payBtn: {
    in: ['tabGroupRight', 1],
    always: true,
    picture: 'main_zuanshiBtn',
    msg: words.topUp20341,
    tap: (view) => view.seeVip(),
    opens: () => (isMiniGameReview() ? ['MarketController', 1] : ['VipController', { isHideCity: 1 }]),
  },
  taskBtn: {
    in: ['tabGroupLeftTop', 0],
    always: true,
    picture: 'main_renwuBtn',
    msg: words.tasks20048,
    news: F.DAILYMISSION,
    inGuide: true,
    level: F.DAILYMISSION,
    guard: 1000,
    tap: (view) => view.shake('taskBtn', false),
    opens: ['MissionController', 0],
  },
  achBtn: {
    in: ['tabGroupLeftTop', 1],
    always: true,
    picture: 'main_chengjiuBtn',
    msg: words.achievements20047,
    news: F.ACHIEVEMENT,
    guard: 1000,
    tap: () => void (GlobalData.leaveAchievementIndex = 1),
    opens: ['AchievementController'],
  },
  dupBtn: {
    in: ['tabGroupLeftTop', 2],
    always: true,
    picture: 'main_fubenBtn',
    msg: words.dungeons190221,
    news: F.EVENTRAID,
    inGuide: true,
    level: F.EVENTRAID,
    guard: 1000,
    opens: ['ActiveCopyController'],
  },

  // Other people
  adsBtn: { in: ['tabGroupLeft', 0], picture: 'main_ad', msg: words.videoGift190511, guard: 1000, tap: watchVideo },
  qqcashRedBtn: {
    in: ['tabGroupLeft', 1],
    picture: 'act_203',
    inGuide: true,
    opens: () => ['CashRedpacketController', GlobalData.cashEndTime],
  },
  wxpublicBtn: { in: ['tabGroupLeft', 2], picture: 'level_f112', inGuide: true, opens: ['wxPublicController'] },
  wxshareBtn: {
    in: ['tabGroupLeft', 3],
    picture: 'main_news',
    msg: words.share190307,
    inGuide: true,
    opens: ['InvitationController'],
  },
  shareBtn: {
    in: ['tabGroupLeft', 4],
    picture: 'act_120',
    msg: words.community306550,
    inGuide: true,
    opens: ['BaseTipController', ViewConst.JoinGroupView],
  },
  friendBtn: {
    in: ['tabGroupLeft', 5],
    always: true,
    picture: 'main_friends',
    msg: words.friends306015,
    news: F.FRIEND,
    inGuide: true,
    seen: F.FRIEND,
    opens: ['FriendController'],
  },
  emailBtn: {
    in: ['tabGroupLeft', 6],
    always: true,
    picture: 'main_mail',
    msg: words.mail306023,
    news: F.EMAIL,
    inGuide: true,
    opens: ['EmailController'],
  },
  chatBtn: {
    in: ['tabGroupLeft', 7],
    always: true,
    picture: 'main_chat',
    msg: words.chat190007,
    news: F.CHAT,
    inGuide: true,
    seen: F.CHAT,
    tap: enterChat,
  },
} satisfies Record<string, Icon>;

export type IconName = keyof typeof table;
export const icons: Readonly<Record<IconName, Icon>> = table;
export const iconNames = Object.keys(table) as IconName[];
