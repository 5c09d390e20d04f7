import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ActType as A } from '#data/ActType';
import type { ActVo } from '#data/ActVo';
import { FunctionType as F } from '#data/FunctionType';
import * as words from '#data/words';
import type { IconButton } from '#modules/main/screen/IconButton';
import type { IconName } from './iconTable';
import { chargeEnd, packKind, packLabels, packPicture, skinOrHeroPack, triggeredPack } from './offers';

/** An icon that stands for an activity. */
export interface Timed {
  find(): ActVo | undefined;
  /** Below this player level it isn't shown. */
  level?: number;
  /** The function whose level it needs. */
  opensWith?: number;
  /** Below its level it stays as it is. */
  stays?: true;
  end?(act: ActVo): number;
  /** When its time is over it goes: at once, or when the activities are next looked at. Others stay without a time. */
  goes?: 'atOnce' | 'later' | ((act: ActVo) => boolean);
  /** Its time isn't shown. */
  silent?: true;
  /** Its red point is on while there is something to claim. */
  claims?: true;
  /** Its own picture and label. */
  draw?(button: IconButton, act: ActVo): void;
}

const runs = (id: number) => () => App.ActData.findActId(id);
const exists = (id: number) => () => App.ActData.findActId2(id);
const isClaimable = (act: ActVo | undefined): boolean => Number(act?.m_state) === 1;

/** Charging for the first time has become a gift for all that was charged. */
function drawFirstCharge(button: IconButton): void {
  const first = App.ActData.findActId2(A.FirstCharge);
  const isOpen = first !== undefined && !isClaimable(first);
  button.picture = isOpen ? 'main_firstpay' : 'main_qishi';
  button.msg = isOpen ? words.firstTopUp21523 : words.topUpGifts302427;
}

/** In the order in which they are looked at. */
export const timedIcons: Readonly<Partial<Record<IconName, Timed>>> = {
  day8Btn: {
    find: () => (GlobalData.isOver7Days && App.ActData.findActId(A.EightDay)) || App.ActData.findActId2(A.QishiSummon),
    end: (act) => (act.m_act_id === A.QishiSummon ? chargeEnd(act) : act.m_end_time),
    goes: (act) => act.m_act_id === A.QishiSummon && chargeEnd(act) === act.m_end_time,
    draw: (button) => {
      const charged = App.ActData.findActId2(A.QishiSummon);
      if (charged && App.ActData.findActId(A.EightDay)) button.icon = isClaimable(charged) ? GlobalData.dian : '';
    },
  },
  fesBtn: { find: exists(A.BigFestival), level: 20, claims: true },
  treasureBtn: { find: runs(A.TreasureDig), opensWith: F.TREASURE },
  newYearBtn: { find: exists(A.BlackFridayMisson), level: 20 },
  winterNounBtn: { find: exists(A.FridayActFestival), level: 20 },
  skinAndHeroBtn: {
    find: skinOrHeroPack,
    claims: true,
    draw: (button, act) => {
      button.picture = packPicture(act);
      button.msg = packLabels[packKind(act)];
    },
  },
  tenDaysLoginBtn: { find: exists(A.TenDaysLogin), silent: true, claims: true },
  heroRoadBtn: { find: runs(A.HeroRoad), goes: 'atOnce', silent: true, claims: true },
  openGiftBtn: {
    find: () => {
      const act = App.ActData.findActId(A.OpenServicePack);
      return act && Number(act.m_is_show) !== 1 ? act : undefined;
    },
    opensWith: F.OPENSERVICEPACK,
    claims: true,
  },
  oneYuanBtn: { find: runs(A.OneYuanBuy), goes: 'atOnce' },
  noviceBtn: {
    find: exists(A.FirstRecharge),
    level: 6,
    stays: true,
    end: chargeEnd,
    goes: 'later',
    draw: drawFirstCharge,
  },
  secondChargeBtn: {
    find: () => {
      const act = App.ActData.findActId(A.SecondCharge);
      return act && Number(act.m_state) !== -1 ? act : undefined;
    },
    goes: 'later',
  },
  addDeskTopBtn: {
    find: () => {
      const act = App.ActData.findActId(A.AddDesktop);
      return isClaimable(act) ? act : undefined;
    },
    end: () => Infinity,
  },
  vipMissionBtn: { find: runs(A.VipMission), end: (act) => act.m_index_end_time, goes: 'atOnce', claims: true },
  supportShopBtn: { find: runs(A.AirDropBoxOne), level: 20, goes: 'later', claims: true },
  chuanqiBtn: {
    // One that has ended may still stand before the one that runs.
    find: () => [1, 2, 3, 4, 5, 6].map((pack) => App.ActData.findActId(3061 + pack)).find(Boolean),
    goes: 'atOnce',
  },
  quickBtn: { find: triggeredPack, level: 10, stays: true, goes: 'atOnce' },
};
