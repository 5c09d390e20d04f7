import type { FightResult } from '#modules/battle/replay/report';
import { seeded } from '#server/fight/random';
import type { Game } from '#server/game/Game';
import type { Player } from '#server/game/Player';
import { need } from '#server/game/Refusal';
import { hoursOn, playsOn } from '#server/game/world/habits';
import { type Arena, type Contest, contestOf, rivalsIn, standings } from './contest';
import { facesOf } from './fighters';
import { swing } from './points';

/** One fight, or a match of several, as somebody remembers it. */
export interface Encounter {
  /** The other one. */
  uid: number;
  won: boolean;
  /** By how much the own points have changed. */
  change: number;
  at: number;
  /** The ids of the reports. */
  reports: string[];
}

const REMEMBERED = 10;
/** How many neighbours attack on a day, a while after they have come. */
const [ATTACKS, AFTER] = [2, 900];
/** Whoever was away has been attacked no more often. */
const MOST_ATTACKS = 3;

/** Whom the player may fight: who was offered, and who has beaten them. */
export function needRival({ data }: Player, { rivals, encounters }: Contest, uid: number): void {
  need(uid !== data.id, 'oneself');
  need(rivals.includes(uid) || encounters.some((one) => one.uid === uid && !one.won), 'rival');
}

/** The points that somebody has now. */
export const pointsOf = (player: Player, arena: Arena, uid: number): number =>
  standings(player, arena).find(({ id }) => id === uid)?.points ?? 0;

/** Changes the player's points, remembers the fight, and tells how it has ended. `points` are what the other one had. */
export function settle(
  player: Player,
  contest: Contest,
  rival: Player,
  { points, ...fought }: Omit<Encounter, 'uid' | 'change'> & { points: number },
): FightResult {
  const before = contest.points;
  const change = swing(fought.won, points - before);
  contest.points = Math.max(0, before + change);
  const encounter = { ...fought, uid: rival.data.id, change: Math.abs(change) };
  contest.encounters = [encounter, ...contest.encounters].slice(0, REMEMBERED);
  return {
    ...facesOf(player, rival),
    ...{ u_score: before, u_ch_score: Math.abs(change) },
    ...{ o_score: points, o_ch_score: Math.abs(swing(!fought.won, before - points)) },
  };
}

/** Who has attacked somebody on a day: a few of those who stand near. */
function attackersOn({ neighbours }: Game, near: readonly { id: number }[], day: number, whom: number) {
  const order = (id: number): number => seeded(7919 * day + id + whom)();
  return near
    .flatMap(({ id }) => {
      const person = neighbours.person(id);
      const [hours] = person && playsOn(person, day) ? hoursOn(neighbours, person, day) : [];
      return hours ? [{ id, at: hours[0] + AFTER }] : [];
    })
    .sort((one, other) => order(one.id) - order(other.id))
    .slice(0, ATTACKS);
}

/** The attacks that have happened since this was asked last. */
export function attacksOn(
  { day, now, game }: Player,
  defender: { attackedAt: number },
  near: (day: number) => readonly { id: number }[],
  whom: number,
): { id: number; at: number }[] {
  const from = Math.max(defender.attackedAt, game.clock.startOf(day - 1));
  if (from >= now) return [];
  defender.attackedAt = now;
  return [day - 1, day]
    .flatMap((one) => attackersOn(game, near(one), one, whom))
    .filter(({ at }) => at > from && at <= now)
    .sort((one, other) => one.at - other.at)
    .slice(0, MOST_ATTACKS);
}

/** Has neighbours attack who were here while nobody looked. Of a long absence only the last day counts. */
export function catchUp(
  player: Player,
  arena: Arena,
  defend: (player: Player, contest: Contest, rival: Player, at: number) => void,
): void {
  const contest = contestOf(player, arena);
  if (!contest) return;
  const near = (day: number) => rivalsIn(standings(player, arena, day), player.data.id);
  for (const { id, at } of attacksOn(player, contest, near, player.data.id)) {
    const rival = player.game.player(id);
    if (!rival) continue;
    defend(player, contest, rival, at);
    contest.attacked = true;
  }
}
