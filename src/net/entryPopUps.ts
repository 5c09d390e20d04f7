import { App } from '#core/App';
import { classOf, definedClasses, peerOf } from '#core/classes';
import { CommonConfig } from '#core/CommonConfig';
import { GlobalData } from '#core/GlobalData';
import type { FeatureName } from '#core/peers';
import { ActType } from '#data/ActType';
import { whenCalm } from '#data/calm';
import { PlatformCons } from '#data/enums';
import { ViewConst } from '#data/ViewConst';
import { after } from '#engine/clock';
import { QudaoCons } from '#platform/QudaoCons';

const WORLD_BOSS = 2;
const MATCHES = [3, 4, 6, 7];
/** The screens of the arena's contests, for three line-ups and for teams; all others are between worlds. */
const ARENA: Record<number, keyof typeof ViewConst> = { 10: 'DFRandView', 11: 'ArenaZDView' };

type Outcome = 'end' | 'next';
type Step = () => Outcome;
type Window = [feature: FeatureName, arg: unknown];

const key = (suffix: string): string => `${GlobalData.selfRoleVo.uid}${suffix}`;
const flag = (suffix: string): string => GlobalData.getLocalItem(key(suffix)) ?? '';
const mark = (suffix: string, value = 'true'): void => GlobalData.setLocalItem(key(suffix), value);
const open = (name: FeatureName, arg: unknown): void => App.ControllerManager.open<string>(name, arg);
/** What can't be shown yet must not count as shown: once it can, the player is still to see it. */
const isBuilt = (name: FeatureName, arg?: unknown): boolean => App.ControllerManager.canOpen<string>(name, arg);
const OFFERS = 'WonderfulActController';
/** Activity windows by their index, with the activity to show. */
const openWindow = (...arg: number[]): void => open(OFFERS, arg);

const isRunning = (id: number): boolean => {
  const act = App.ActData.findActId(id);
  return Boolean(act && Number(act.m_end_time) > App.getServerTime());
};

/** Shown once while an activity runs; the next time it runs it is shown again. */
const once =
  (act: number, suffix: string, level: number, [name, arg]: Window, [seen, unseen] = ['true', 'false']): Step =>
  () => {
    if (!isRunning(act)) {
      mark(suffix, unseen);
      return 'next';
    }
    if (GlobalData.selfRoleVo.level < level || flag(suffix) === seen || !isBuilt(name, arg)) return 'next';
    open(name, arg);
    mark(suffix, seen);
    return 'end';
  };

const heroNews = (view: number): Window => ['NewHeroController', view];

/** Players who have come back see some offers once; all others once a day while they hold. */
const offered = (suffix: string, act: number): boolean => {
  if (!isBuilt(OFFERS, [0, act])) return false;
  const returning = flag('_is_alter_old_Player') === 'true';
  return returning ? flag(suffix) !== 'true' : GlobalData.selfRoleVo.is_first_login_today === 1;
};
const offer = (suffix: string, act: number): Outcome => {
  openWindow(0, act);
  if (flag('_is_alter_old_Player') === 'true') mark(suffix);
  return 'end';
};

function isContestBuilt(id: number): boolean {
  const screen = ARENA[id];
  return screen ? isBuilt('ArenaControl') && definedClasses().has(screen) : isBuilt('CrossServerPVPController');
}

/** A contest has opened. */
function contest(id: number, open: boolean): Outcome {
  const suffix = `crossAlert${id}`;
  if (!open) {
    mark(suffix, 'false');
    return 'next';
  }
  if (flag(suffix) === 'true') return 'next';
  if (!isContestBuilt(id)) return 'next';
  const PvpOpenAlertVo = classOf('PvpOpenAlertVo');
  if (!PvpOpenAlertVo) return 'next';
  App.ControllerManager.open('BaseTipController', Object.assign(new PvpOpenAlertVo(), { s_type_id: id }));
  mark(suffix);
  return 'end';
}
const isBetween = (from: unknown, to: unknown): boolean => {
  const now = App.getServerTime();
  return now > Number(from) && now < Number(to);
};

const steps: readonly Step[] = [
  () => {
    if (GlobalData.oldPlayerPrize_Have_Receive || GlobalData.old_Player !== 1) return 'next';
    open('BaseTipController', ViewConst.OldPlayerAwardView);
    mark('_is_alter_old_Player');
    return 'end';
  },
  once(ActType.HeroSummon, 'newHeroIsShow', 21, heroNews(ViewConst.NewHeroAdvView), ['1', '0']),
  once(ActType.FridayActCrystal, 'crystalCallIsShow', 20, heroNews(ViewConst.CrystalCallAlertView)),
  once(ActType.FridayActNewBoss, 'SnowChallengeIsShow', 20, heroNews(ViewConst.SnowChallengeAlertView)),
  once(ActType.TreasureDig, 'SeaTreasureIsShow', 20, heroNews(ViewConst.SeaTreasureAlertView)),
  ...[1, 2, 3, 4, 5, 6].map((pack) => once(3061 + pack, `isLegendPack${pack}`, 0, ['ChuanQiController', null])),
  () => {
    const { BMonthCardRestDay, SMonthCardRestDay } = GlobalData.selfRoleVo;
    const ends = BMonthCardRestDay === 1 || SMonthCardRestDay === 1;
    return ends && offered('_is_alter_monthCard', ActType.BigMonthCard)
      ? offer('_is_alter_monthCard', ActType.BigMonthCard)
      : 'next';
  },
  () => {
    const { level, vip, created_time_day: days, is_buy_fund } = GlobalData.selfRoleVo;
    const fits = (vip === 1 && days >= 4 && days <= 9) || (vip === 0 && level >= 50 && level <= 60);
    const due = level >= 10 && is_buy_fund !== 1 && fits && offered('_is_alter_Fund', ActType.LevelFund);
    return due ? offer('_is_alter_Fund', ActType.LevelFund) : 'next';
  },
  () => {
    const { created_time_day: days, countCz } = GlobalData.selfRoleVo;
    if (days === 2 && flag('_is_alter_Tovric') !== 'true') {
      mark('_is_alter_Tovric');
      return 'end';
    }
    if (days !== 3) return 'next';
    const isOffered = isRunning(ActType.FirstRecharge) && isBuilt(OFFERS, [3]);
    if (countCz < 98 && flag('_is_alter_sc') !== 'true' && isOffered) {
      openWindow(3);
      mark('_is_alter_sc');
      return 'end';
    }
    if (flag('_is_alter_sc') !== 'true' || flag('_is_alter_Tovric') === 'true') return 'next';
    mark('_is_alter_Tovric');
    return 'end';
  },
  () => {
    if (GlobalData.selfRoleVo.level < 10) return 'next';
    const gifts = App.ActData.triggerActVo as ArrayLike<unknown> | undefined;
    if (!gifts?.length) {
      mark('isAlterTrigger', 'false');
      return 'next';
    }
    if (flag('isAlterTrigger') === 'true' || !isBuilt(OFFERS, [11])) return 'next';
    GlobalData.isTriggerGift = 1;
    openWindow(11);
    mark('isAlterTrigger');
    return 'end';
  },
  () => {
    const { bossData, matchId } = App.CrossData;
    if (!bossData) return 'next';
    const state = bossData.c;
    return contest(matchId, matchId === WORLD_BOSS && state?.f === 2 && Number(state.e) > App.getServerTime());
  },
  () => {
    const { matchData, matchId } = App.CrossData;
    if (!matchData) return 'next';
    const isOpen = matchData.s_state === 2 && Number(matchData.s_time) > App.getServerTime();
    if (isOpen && MATCHES.includes(matchId)) return contest(matchId, true);
    for (const id of MATCHES) mark(`crossAlert${id}`, 'false');
    return 'next';
  },
  () => {
    const reply = GlobalData.DFArenaCacheData as { d: number; e: number } | undefined;
    return reply ? contest(10, isBetween(reply.d, reply.e)) : 'next';
  },
  () => {
    const reply = GlobalData.ZDArenaCacheData as { i: number; c: number } | undefined;
    return reply ? contest(11, isBetween(reply.i, reply.c)) : 'next';
  },
];

/** At most one window greets the player: the first that is due. */
export function chooseEntryPopUp(): void {
  steps.some((step) => step() === 'end');
}

/** Once a login, as soon as the player is free to look at it. */
export function greet(): void {
  after(1000, () => peerOf('MainUIUtil').redEnvelopStatus?.());
  if (App.GuideUtils.currGuideId < GlobalData.GUIDE_END) return;
  const { cashEndTime, quDao, selfRoleVo } = GlobalData;
  const isYoung = selfRoleVo.created_time_day <= 7;
  if (CommonConfig.platform === PlatformCons.QQ && quDao === QudaoCons.QQ2 && isYoung && cashEndTime > 0)
    whenCalm(() => open('CashRedpacketController', cashEndTime));
  whenCalm(chooseEntryPopUp);
}
