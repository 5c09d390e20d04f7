import type { Run } from './calendar/runs';
import { seasonAt } from './calendar/seasons';
import type { Player } from './Player';

/**
 * What players do, counted for whatever asks for it. An answer says `player.did('summon', 10)`; tasks, achievements, events
 * and red points read `done(player, 'summon', 'today')`. Which deed a goal of the tables asks for stands in `goals.ts`.
 */
export type Deed =
  | `${Mode}Fight`
  | `${Mode}Win`
  | 'advancedSummon'
  | 'campStage' // the last of its fights was won
  | 'canyonStep'
  | 'cavePoint' // passed in the Beast Cave
  | 'dailyTask' // claimed
  | 'dispatch' // heroes sent on a mission
  | 'eventBoss' // beaten
  | 'forge'
  | 'fuse'
  | 'goldenTouch'
  | 'guildTech' // a level of one
  | 'harvest' // stores emptied at the homestead
  | 'heart' // given to a friend
  | 'heroLevel'
  | 'idleLoot'
  | 'login' // once on each day on which somebody plays
  | 'market'
  | 'purchase' // for money
  | 'quickIdle'
  | 'register' // once, a guest's account
  | 'release'
  | 'rename'
  | 'shop'
  | 'spend' // diamonds
  | 'starUp'
  | 'summon' // of all kinds
  | 'superWish'
  | 'talent'
  | 'topUp' // hundredths of yuan
  | 'topUpDollars' // the same in other money
  | 'topUpWon'
  | 'treeSummon'
  | 'wish';

const names = {
  1: 'campaign',
  2: 'dungeon',
  3: 'arena',
  4: 'tower',
  5: 'trial',
  6: 'guildBoss',
  7: 'duel',
  8: 'friendBoss',
  9: 'guildWar',
  11: 'camp',
  12: 'friendMonster',
  13: 'wilds',
  14: 'monthBoss',
  15: 'worldBoss',
} as const;
type Mode = (typeof names)[keyof typeof names];
/** The kinds of fights, by the numbers that requests have for them. */
export const modes: Record<number, Mode> = names;

type Counts = Partial<Record<Deed, number>>;

declare module '#server/game/RoleData' {
  interface RoleData {
    /** In all, and on each of the last days. */
    deeds?: { ever: Counts; days: Record<number, Counts> };
  }
}

/** A month, the longest event that counts deeds, and another in which what was ordered in it may still be paid. */
const KEPT_DAYS = 56;

export function count({ data, day, looksBack }: Player, deed: Deed, by: number): void {
  const { ever, days } = (data.deeds ??= { ever: {}, days: {} });
  if (!days[day]) {
    days[day] = {};
    if (!looksBack)
      for (const old of Object.keys(days).map(Number)) if (old > day || old <= day - KEPT_DAYS) delete days[old];
  }
  for (const counts of [ever, days[day]]) counts[deed] = (counts[deed] ?? 0) + by;
}

/** Today, in this week, ever, or while an event runs: `eventsOf(player).get(2002)`. */
export type Span = 'today' | 'week' | 'ever' | Pick<Run, 'firstDay' | 'lastDay'>;

export function done({ data: { deeds }, day: today }: Player, deed: Deed, span: Span): number {
  if (!deeds) return 0;
  if (span === 'ever') return deeds.ever[deed] ?? 0;
  const { firstDay, lastDay } =
    span === 'today' ? { firstDay: today, lastDay: today } : span === 'week' ? seasonAt('week', today) : span;
  return Object.entries(deeds.days).reduce(
    (sum, [day, counts]) => (Number(day) >= firstDay && Number(day) <= lastDay ? sum + (counts[deed] ?? 0) : sum),
    0,
  );
}
