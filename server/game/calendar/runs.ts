import { readTsv } from '#content/tables/tsv';
import { legends } from '#modules/offers/legend/chain';
import type { Player } from '#server/game/Player';

/**
 * `content/tables/calendar.tsv` says when each event runs and for whom. Days are counted from a player's first one, so that
 * everybody meets the same order: "4-12" from the 4th to the 12th day, "15-" for good, "month" for each 28 days. From day 15
 * on a season of eight weeks repeats: "3.4-7" is its third week from the 4th day. "+2" leaves two days more to claim.
 * "begun:7" runs for seven days from when `begin` was called for the player; "4-14:begun" stays after that until `finish`.
 * Who: "level 20", "vip 2", "season 1/4" for the first of each four seasons, "legend 2" for who has
 * bought the first legend pack in an earlier run; "paid" for whoever has had the first top-up's
 * hero, else "unpaid".
 */
export interface Run {
  /** Seconds: its begin and end, and until when its prizes can be claimed. */
  start: number;
  end: number;
  claimEnd: number;
  /** The numbers of its first and last day, by which deeds are counted and purchases limited. */
  firstDay: number;
  lastDay: number;
}

declare module '#server/game/RoleData' {
  interface RoleData {
    /** Events that something the player did has begun, and on which day. */
    begun?: Record<number, number>;
    /** The day on which the first top-up brought its hero. */
    firstTopUp?: number;
  }
}

type Days = readonly [first: number, last: number];
type When = (own: number, begun: number | undefined) => Days;

const SEASON_BEGINS = 15;
const [WEEK, SEASON, MONTH] = [7, 56, 28];
const LAST_DAY = 9999;

/** The number of the season that a player's day is in, from 1. */
const seasonOf = (own: number): number => Math.floor((own - SEASON_BEGINS) / SEASON) + 1;

/** The run that a day belongs to, or the nearest. */
function readDays(text: string, at: string): When {
  const [, first, last, stays] = /^(\d+)-(\d*)(:begun)?$/.exec(text) ?? [];
  if (first) return (_, begun) => [Number(first), Number((!(stays && begun) && last) || LAST_DAY)];
  const [, week, from, to] = /^([1-8])\.([1-7])-([1-7])$/.exec(text) ?? [];
  if (week)
    return (own) => {
      const start = SEASON_BEGINS + (Math.max(1, seasonOf(own)) - 1) * SEASON + (Number(week) - 1) * WEEK - 1;
      return [start + Number(from), start + Number(to)];
    };
  if (text === 'month')
    return (own) => {
      const start = own - ((own - 1) % MONTH);
      return [start, start + MONTH - 1];
    };
  const [, length] = /^begun:(\d+)$/.exec(text) ?? [];
  if (!length) throw new Error(`${at}: nobody knows the days "${text}"`);
  return (_, begun = Infinity) => [begun, begun + Number(length) - 1];
}

/** How many packs of the chain a player has bought in runs that began before this day of theirs. */
function legendsBefore(player: Player, own: number): number {
  const before = player.day - ownDay(player) + own;
  return legends.filter((event) => {
    const { day: begun = before, bought = {} } = player.data.packs?.[event] ?? {};
    return begun < before && Object.values(bought).some(Boolean);
  }).length;
}

type Who = (player: Player, first: number) => boolean;
const conditions: Record<string, (...numbers: number[]) => Who> = {
  level:
    (level = 0) =>
    ({ data }) =>
      data.level >= level,
  vip:
    (vip = 0) =>
    ({ data }) =>
      data.vip >= vip,
  paid:
    () =>
    ({ data }) =>
      data.firstTopUp !== undefined,
  unpaid:
    () =>
    ({ data }) =>
      data.firstTopUp === undefined,
  legend:
    (place = 1) =>
    (player, first) =>
      Math.min(legendsBefore(player, first), legends.length - 1) === place - 1,
  season:
    (turn = 1, turns = 1) =>
    (_, first) =>
      (seasonOf(first) - turn) % turns === 0,
};

function readWho(text: string, at: string): Who {
  const all = text.split(', ').flatMap((part) => {
    if (!part) return [];
    const [name = '', numbers = ''] = part.split(' ');
    const condition = conditions[name];
    if (!condition) throw new Error(`${at}: nobody knows who is "${part}"`);
    return condition(...numbers.split('/').filter(Boolean).map(Number));
  });
  return (player, first) => all.every((one) => one(player, first));
}

/** Each event's runs; the first one that fits holds. */
const entries = readTsv('tables/calendar.tsv').flatMap(({ events = '', days = '', who = '', at }) =>
  events.split(' ').flatMap((event) =>
    days.split(' ').map((part) => {
      const [when = '', claim = '0'] = part.split('+');
      return { event: Number(event), when: readDays(when, at), claim: Number(claim), who: readWho(who, at) };
    }),
  ),
);

/** A player's own day: 1 is the one on which they first came. */
export const ownDay = ({ data, day, game: { clock } }: Player): number =>
  Math.max(1, day - clock.dayAt(data.created) + 1);

/** A run between two of the player's own days. */
export function runBetween(player: Player, first: number, last = LAST_DAY, claim = 0): Run {
  const { clock } = player.game;
  const before = player.day - ownDay(player);
  return {
    start: clock.startOf(before + first),
    end: clock.startOf(before + last + 1),
    claimEnd: clock.startOf(before + last + claim + 1),
    firstDay: before + first,
    lastDay: before + last,
  };
}

/** All events of the calendar that run for a player today, or can still be claimed. */
export function runsOf(player: Player): Map<number, Run> {
  const own = ownDay(player);
  const runs = new Map<number, Run>();
  for (const { event, when, claim, who } of entries) {
    const begun = player.data.begun?.[event];
    const begunOn = begun === undefined ? undefined : begun - player.day + own;
    // With days left to claim, the run may belong to the season before.
    const found = [own, own - claim]
      .map((day) => when(day, begunOn))
      .find(([first, last]) => first <= own && own <= last + claim);
    if (found && !runs.has(event) && who(player, found[0])) runs.set(event, runBetween(player, ...found, claim));
  }
  return runs;
}

/** Events that begin for a player within this many days, and when. */
export function comingRuns(player: Player, days: number): Map<number, number> {
  const own = ownDay(player);
  const running = runsOf(player);
  const coming = new Map<number, number>();
  for (let day = own + 1; day <= own + days; day += 1)
    for (const { event, when, who } of entries)
      if (!running.has(event) && !coming.has(event) && when(day, undefined)[0] === day && who(player, day))
        coming.set(event, runBetween(player, day).start);
  return coming;
}

/** Begins an event that waits for something the player does: today, or on the day that is given. */
export function begin({ data, day }: Player, event: number, on = day): void {
  (data.begun ??= {})[event] = on;
}

export function finish({ data }: Player, event: number): void {
  delete data.begun?.[event];
}
