import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import type { OpenedWith } from '#core/peers';
import { ArenaGuideUtil } from '#data/lessons';
import { ViewConst } from '#data/ViewConst';
import { ProtocolType as P } from '#net/ProtocolType';
import { feature } from '#ui/previewData';
import type { ArenaHGView } from './ArenaHGView';
import type { HGRewardsView } from './HGRewardsView';
import './index';
import type {
  Rivals,
  SoloRecord,
  SoloRewards,
  SoloRival,
  SoloState,
  TeamState,
  TrioState,
  WeekRecord,
} from './replies';

const DAY = 86_400;
const now = (): number => App.getServerTime();

export const players = [
  ['Count Crumpet', 10_509, 1, 128_420, 2318],
  ['Princess Marzipan', 10_412, 2, 121_908, 2264],
  ['Barnaby', 512, 1, 117_231, 2190],
  ['Tilda', 518, 2, 109_844, 2102],
  ['Mira', 319, 2, 96_410, 2041],
  ['Bartleby of the Long Corridor', 557, 0, 98_120, 1987],
  ['Otto', 444, 1, 91_330, 1902],
  ['Juniper', 526, 2, 88_015, 1875],
] as const;

const week = (): WeekRecord => ({ a: now() + 4 * DAY + 39_765, b: 12, c: [1] });
const solo = (): SoloState => ({
  embattle_state: 1,
  b: 12,
  d: 2041,
  e: 5,
  g: 96_410,
  l: week(),
  k: players.map(([a, e, s, d, b], at) => ({ a, b, c: at + 1, d, e, f: 0, g: 70 - at, h: 100 + at, s })),
});
const rivals = (): Rivals<SoloRival> => ({
  a: [5, 1, 6].map((at) => {
    const [b, e, , h, f] = players[at]!;
    return { a: at + 1, b, c: 0, d: 100 + at, e, f, g: 70 - at, h, i: 1 };
  }),
  b: 4,
});
const records = (): SoloRecord[] =>
  [
    [5, 12 / 1440, -18],
    [1, 2 / 24, 32],
    [6, 5 / 24, 27],
    [0, 1.2, -9],
    [7, 1.4, 31],
    [2, 2, -21],
    [3, 3, 30],
  ].map(([player, days, score], at) => {
    const [a, h] = players[player!]!;
    const e = now() - Math.round(days! * DAY);
    return { a, b: 100 + at, c: at, d: score! > 0 ? 1 : 0, e, f: 71 - player!, g: Math.abs(score!), h };
  });
const rewards = (): SoloRewards => ({
  histroy_rank_max: 3,
  prize_end_time: now() + 30_156,
  season_end_time: now() + 6 * DAY + 15_156,
  prize_auto_id: 4,
});
export const trio = (): TrioState => ({
  a: 211_900,
  d: now() - DAY,
  e: now() + 6 * DAY + 15_156,
  f: 1,
  g: 128,
  h: 1388,
  j: 12,
  l: week(),
});
export const team = (): Partial<TeamState> => ({ i: now() - DAY, c: now() + 13 * DAY + 79_510, h: 1, week: week() });

const replies: Record<number, unknown> = {
  [P.ARENACRYSTAL_SHOWARENASTATE_UP]: () => [{ start_time: now() - DAY, end_time: now() + 6 * DAY + 15_156 }],
  [P.ARENACRYSTAL_SHOWARENACRYSTAL_UP]: solo,
  [P.ARENACRYSTAL_EXTRACTCHALLENGERARENA_UP]: rivals,
  [P.ARENACRYSTAL_SHOWARENARECORD_UP]: records,
  [P.ARENACRYSTAL_SHOWARENAPRIZES_UP]: rewards,
  [P.ARENACHAMPION_SHOWARENACHAMPION_UP]: trio,
  [P.ARENATEAM_SHOWARENATEAM_UP]: team,
};
/** Goes on once the screen stands. */
export function whenShown(key: number, next: () => void): void {
  const screen = App.ViewManager.getView<ArenaHGView>(key);
  if (screen?.isShow() && (!screen.rankList || screen.rankList.collection)) next();
  else if (App.ControllerManager.getController('ArenaControl')) setTimeout(() => whenShown(key, next), 100);
}
/** The arena as a server with a few answers shows it, and whatever is opened on it. */
export const arena = (
  arg?: OpenedWith<'ArenaControl'>[0],
  { level = 64, next, more }: { level?: number; next?: () => void; more?: Record<number, unknown> } = {},
) =>
  feature('ArenaControl', {
    arg,
    player: { level },
    replies: { ...replies, ...more },
    before: () => void (GlobalData.ziyouArenaCacheData = GlobalData.DFArenaCacheData = undefined),
    after: () => next && whenShown(arg ? ViewConst.ArenaHGView : ViewConst.ArenaMainView, next),
    scenery: 'scene_arena_jpg',
  });
const open = (key: number, arg?: unknown) => ({ next: () => void App.ViewManager.open(key, arg) });

export const previews = {
  ArenaMain: arena(),
  ArenaMainLocked: arena(undefined, { level: 20 }),
  ArenaHG: arena('ArenaHGView'),
  ArenaRivals: arena('ArenaHGView', open(ViewConst.ChallengerView)),
  ArenaRecords: arena('ArenaHGView', { next: () => App.Socket.send({ c: P.ARENACRYSTAL_SHOWARENARECORD_UP }) }),
  ArenaNoRecords: arena('ArenaHGView', open(ViewConst.HGRecordsView, [])),
  ArenaWeek: arena('ArenaHGView', open(ViewConst.HGRewardsView)),
  ArenaDay: arena('ArenaHGView', {
    next: () => {
      App.ViewManager.open(ViewConst.HGRewardsView);
      setTimeout(() => App.ViewManager.getView<HGRewardsView>(ViewConst.HGRewardsView)?.choose(1), 300);
    },
  }),
  ArenaGuide: arena('ArenaHGView', {
    next: () => {
      App.GuideUtils.currGuideId = ArenaGuideUtil.GUIDE1;
      App.ViewManager.open(ViewConst.ArenaGuideView);
    },
  }),
};
