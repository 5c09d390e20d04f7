import type { Game } from '#server/game/Game';
import { firstDayOf, seasonAt } from '#server/game/calendar/seasons';

/**
 * Each fortnight has two cups of seven days: two for the boss that all worlds fight, two for the points round, two for the
 * knockout, and one to talk of it. The first cup is the small one.
 */
export const DAYS = 7;
const [BOSS, POINTS, KNOCKOUT] = [0, 2, 4];
/** The first match of a day in the points round, and how many there are at full hours. */
const [FIRST_HOUR, A_DAY] = [8, 15];
export const MATCHES = 2 * A_DAY;
const rounds = [
  [0, 12],
  [0, 16],
  [0, 20],
  [1, 14],
  [1, 20],
] as const;
export const ROUNDS = rounds.length;

export const cupNow = (game: Game): number => cupOn(game.clock.today(game.now() / 1000));
export function cupOn(day: number): number {
  const { number, day: at } = seasonAt('fortnight', day);
  return 2 * number + (at > DAYS ? 1 : 0);
}
export const isBig = (cup: number): boolean => cup % 2 !== 0;
export const firstDay = (cup: number): number => firstDayOf('fortnight', Math.floor(cup / 2)) + (isBig(cup) ? DAYS : 0);

/** An hour of a cup's day, in seconds; hours are as short as the days. */
function at({ clock }: Game, cup: number, day: number, hour = 0): number {
  const today = firstDay(cup) + day;
  const start = clock.startOf(today);
  return Math.floor(start + ((clock.startOf(today + 1) - start) * hour) / 24);
}

/** When a match is fought: those of the points round count from 1 to 30, the knockout's rounds follow. */
export function matchAt(game: Game, cup: number, match: number): number {
  if (match <= MATCHES) {
    const before = match - 1;
    return at(game, cup, POINTS + Math.floor(before / A_DAY), FIRST_HOUR + (before % A_DAY));
  }
  const [day, hour] = rounds[match - MATCHES - 1] ?? [2, 0];
  return at(game, cup, KNOCKOUT + day, hour);
}

/** How many matches of a cup have been fought until now. */
export function matchesUntil(game: Game, cup: number, now = game.now() / 1000): number {
  let match = 0;
  while (match < MATCHES + ROUNDS && matchAt(game, cup, match + 1) <= now) match += 1;
  return match;
}

/** The days of a cup, in seconds. */
export const spans = (game: Game, cup: number) => ({
  boss: at(game, cup, BOSS),
  points: at(game, cup, POINTS),
  knockout: at(game, cup, KNOCKOUT),
  end: at(game, cup, DAYS),
});

/** What runs now: its name, 1 before it, 2 meanwhile and 3 after it, and until when. */
export interface Phase {
  kind: 'boss' | 'points' | 'knockout' | 'over';
  state: 1 | 2 | 3;
  until: number;
}
export function phaseOf(game: Game, cup: number): Phase {
  const now = game.now() / 1000;
  const { points, knockout, end } = spans(game, cup);
  if (now < points) return { kind: 'boss', state: 2, until: points };
  if (now < knockout) {
    const [first, last] = [matchAt(game, cup, 1), matchAt(game, cup, MATCHES)];
    if (now < first) return { kind: 'points', state: 1, until: first };
    return now < last ? { kind: 'points', state: 2, until: last } : { kind: 'points', state: 3, until: knockout };
  }
  const next = matchesUntil(game, cup) + 1;
  return next > MATCHES + ROUNDS
    ? { kind: 'over', state: 3, until: end }
    : { kind: 'knockout', state: 2, until: matchAt(game, cup, next) };
}
