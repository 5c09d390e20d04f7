import type { Game } from '#server/game/Game';
import type { Player } from '#server/game/Player';

/**
 * Seasons follow from the day alone: `seasonOf(player, 'fortnight')` says which one it is and when it ends. What is due
 * after a season's end (prizes, points that fall) stands in a feature's `seasonEnds`; it is called once for each player and
 * season, in order, before anybody is answered on the new day, however long the computer was off. What would change the
 * places of others it gives back as a function, which runs when all of them have been called.
 */
export type SeasonKind = 'day' | 'trial' | 'week' | 'fortnight' | 'fourWeeks';

/** Their days, and the day on which the first one began: the long ones start on Mondays. */
const seasons: Record<SeasonKind, { days: number; first: number }> = {
  day: { days: 1, first: 0 },
  trial: { days: 3, first: 0 },
  week: { days: 7, first: 4 },
  fortnight: { days: 14, first: 4 },
  fourWeeks: { days: 28, first: 4 },
};

type SeasonEnd = (player: Player, season: number) => (() => void) | void;
export type SeasonEnds = Partial<Record<SeasonKind, SeasonEnd>>;

declare module '#server/game/RoleData' {
  interface RoleData {
    /** The day up to which all that seasons leave to do was done. */
    caughtUp?: number;
  }
}

/** The day on which a season began, by its number. */
export const firstDayOf = (kind: SeasonKind, season: number): number =>
  seasons[kind].first + season * seasons[kind].days;

export function seasonAt(kind: SeasonKind, day: number) {
  const { days, first } = seasons[kind];
  const number = Math.floor((day - first) / days);
  const firstDay = firstDayOf(kind, number);
  return { number, firstDay, lastDay: firstDay + days - 1, day: day - firstDay + 1 };
}

/** A season as the client hears of it: its number, the day it is in (from 1), and its seconds. */
export function seasonOf({ day: today, game: { clock } }: Player, kind: SeasonKind) {
  const { number, firstDay, lastDay, day } = seasonAt(kind, today);
  return { number, day, start: clock.startOf(firstDay), end: clock.startOf(lastDay + 1) };
}

const kinds = Object.keys(seasons) as SeasonKind[];

/** Earlier versions skipped days on the players' own data, not on a copy: day numbers that lie ahead count as today. */
function mendDays({ data, day: today }: Player): void {
  const records = [data.market, ...Object.values({ ...data.malls, ...data.wishPools })];
  for (const record of [data, ...records]) if (record && record.day > today) record.day = today;
  data.loginDay = Math.min(data.loginDay, today);
  data.hereOn &&= Math.min(data.hereOn, today);
  for (const card of Object.values(data.monthCards ?? {})) card.paid = Math.min(card.paid, today);
}

/** What fails for one player is done for all others. */
function attempt<Result>({ data }: Player, run: () => Result): Result | undefined {
  try {
    return run();
  } catch (error) {
    console.error(`The end of a season failed for role ${data.id}:`, error);
    return undefined;
  }
}

/** Does for everybody what seasons that are over have left, as soon as a day has begun. */
export function catchUpAll(game: Game, ends: readonly SeasonEnds[]): void {
  const players = game.store.names('roles/').flatMap((name) => game.player(Number(name.slice('roles/'.length))) ?? []);
  const today = game.clock.today(game.now() / 1000);
  const behind = players.map((player) => {
    const { data } = player;
    mendDays(player);
    const from = data.caughtUp ?? game.clock.dayAt(data.created);
    // Before anything else, so that nothing that fails is paid again and again.
    data.caughtUp = today;
    return { player, from };
  });
  const first = behind.reduce((least, { from }) => Math.min(least, from), today);
  for (const kind of kinds)
    for (let season = seasonAt(kind, first).number; season < seasonAt(kind, today).number; season += 1) {
      const changes = behind.flatMap(({ player, from }) =>
        (seasonAt(kind, from).number <= season ? ends : []).flatMap((end) => {
          const change = attempt(player, () => end[kind]?.(player, season));
          return change ? () => attempt(player, change) : [];
        }),
      );
      for (const change of changes) change();
    }
  for (const player of players) game.save(player);
}
