import { FunctionType } from '#data/FunctionType';
import { readReward } from '#data/PrizeParser';
import type { SoloRecord, SoloRival, SoloStanding, SoloState } from '#modules/arena/replies';
import { seeded } from '#server/fight/random';
import { type Asked, type Battle, keepReport, play } from '#server/game/battles';
import type { Call } from '#server/game/feature';
import { combatOf, teamOf } from '#server/game/features/lineups';
import type { Player } from '#server/game/Player';
import { need } from '#server/game/Refusal';
import { needOpen } from '#server/game/unlocks';
import { hoursOn, playsOn } from '#server/game/world/habits';
import { isNeighbour } from '#server/game/world/Neighbours';
import * as contests from './contest';
import { dealCards, defenders, facesOf, holds, powerOf } from './fighters';
import { swing } from './points';

const ATTACK = 3;
const DEFENCE = contests.rules.solo.defence;
/** So many fights a day are free; then each costs a ticket. */
const FREE = 2;
export const TICKET = 9;
const LISTED = 100;
/** So many neighbours attack on a day, a while after they have come. */
const [ATTACKS, AFTER] = [2, 900];
/** Whoever was away has lost no more often. */
const MOST_DEFEATS = 3;
const DAY_PRIZE = 419203;

const contestOf = (player: Player): contests.Contest | null => contests.contestOf(player, 'solo');

function entered(player: Player): contests.Contest {
  needOpen(player, FunctionType.ARENA);
  const contest = contestOf(player);
  need(contest, 'heroes');
  return contest;
}

export const fightsToday = ({ today }: Player): number => today.soloFights ?? 0;

/** Who has attacked on a day: some of those who stand near the player. */
function attackersOn(player: Player, day: number): { id: number; at: number }[] {
  const { neighbours } = player.game;
  const order = (id: number): number => seeded(7919 * day + id + player.data.id)();
  return contests
    .rivalsIn(contests.standings(player, 'solo', day), player)
    .flatMap(({ id }) => {
      const person = neighbours.person(id);
      const [from] = person && playsOn(person, day) ? hoursOn(neighbours, person, day) : [];
      return from ? [{ id, at: from[0] + AFTER }] : [];
    })
    .sort((one, other) => order(one.id) - order(other.id))
    .slice(0, ATTACKS);
}

/** A neighbour has attacked the player's defence. */
function defend(player: Player, contest: contests.Contest, id: number, at: number): void {
  const rival = player.game.player(id);
  if (!rival || !teamOf(player, DEFENCE).fighters.length) return;
  const points = contests.standings(player, 'solo').find((one) => one.id === id)?.points ?? contest.points;
  play(player, {
    lineup: DEFENCE,
    enemy: defenders(rival, DEFENCE),
    shelf: contest.reports,
    finish(outcome, report) {
      const won = holds(outcome);
      return { won: Number(won), battle_result: settle(player, contest, rival, { won, points, report, at }) };
    },
  });
}

/** What has happened while nobody looked. Of a long absence only the last day counts. */
export function catchUp(player: Player): void {
  const contest = contestOf(player);
  if (!contest) return;
  const { day, now, game } = player;
  const from = Math.max(contest.attackedAt, game.clock.startOf(day - 1));
  contest.attackedAt = now;
  const attacks = [day - 1, day]
    .flatMap((one) => attackersOn(player, one))
    .filter(({ at }) => at > from && at <= now)
    .sort((one, other) => one.at - other.at);
  for (const { id, at } of attacks.slice(0, MOST_DEFEATS)) defend(player, contest, id, at);
}

interface Fought {
  won: boolean;
  /** The other one's, before the fight. */
  points: number;
  report: string;
  at: number;
}

/** Changes the player's points, remembers the fight, and tells how it has ended for both. */
function settle(player: Player, contest: contests.Contest, rival: Player, { won, points, report, at }: Fought) {
  const lead = points - contest.points;
  const change = swing(won, lead);
  const u_score = contest.points;
  contest.points = Math.max(0, contest.points + change);
  const uid = rival.data.id;
  contests.remember(contest, { uid, won, change: Math.abs(change), at, reports: [report] });
  return {
    ...facesOf(player, rival),
    ...{ u_score, u_ch_score: Math.abs(change) },
    ...{ o_score: points, o_ch_score: Math.abs(swing(!won, -lead)) },
  };
}

export function soloBattle({ uid }: Asked, { player, game }: Call): Battle {
  const contest = entered(player);
  contests.needRival(player, contest, uid);
  const price = fightsToday(player) < FREE ? {} : { p: { [TICKET]: 1 } };
  need(player.count('p', TICKET) >= (price.p?.[TICKET] ?? 0), 'tickets');
  const rival = game.player(uid);
  need(rival, 'rival');
  const places = contests.standings(player, 'solo');
  const points = places.find(({ id }) => id === uid)?.points ?? contest.points;
  return {
    lineup: ATTACK,
    enemy: defenders(rival, DEFENCE),
    shelf: contest.reports,
    finish({ won, report: fought }, report) {
      player.pay(price, 'tickets');
      player.countToday('soloFights', Infinity);
      contests.countFight(player, contest);
      const battle_result = settle(player, contest, rival, { won, points, report, at: player.now });
      const theirs = isNeighbour(uid) ? null : contestOf(rival);
      if (theirs) {
        // The other one sees the same fight from his side.
        const wrid = String(game.store.nextId());
        const result = settle(rival, theirs, player, {
          ...{ won: !won, points: battle_result.u_score, report: wrid, at: player.now },
        });
        keepReport(game, theirs.reports, { ...fought, wrid, won: Number(!won), battle_result: result });
      }
      const u_rank = contests.rankIn(contests.standings(player, 'solo'), player);
      return { battle_result, u_rank, o_uid: uid, ...(won && { prize_list: dealCards(player) }) };
    },
  };
}

export function soloReply(player: Player): SoloState | Pick<SoloState, 'embattle_state'> {
  needOpen(player, FunctionType.ARENA);
  const contest = contestOf(player);
  if (!contest) return { embattle_state: 0 };
  catchUp(player);
  const { game } = player;
  contest.power = combatOf(player, DEFENCE);
  const places = contests.standings(player, 'solo');
  const e = contests.rankIn(places, player);
  contest.best = Math.min(contest.best || e, e);
  return {
    embattle_state: 1,
    b: player.count('p', TICKET),
    d: contest.points,
    e,
    g: contest.power,
    k: places.slice(0, LISTED).flatMap(({ id, points }, at): SoloStanding[] => {
      const one = game.read(id);
      if (!one) return [];
      const { nickname: a, avatar, level: g, gender: s } = one.data;
      return [{ a, b: points, c: at + 1, d: powerOf(game, one, DEFENCE), e: avatar, f: 0, g, h: id, s }];
    }),
    l: contests.weekReply(player, contest),
  };
}

export function soloRivals(player: Player): SoloRival[] {
  const contest = entered(player);
  const { game } = player;
  const places = contests.standings(player, 'solo');
  const rivals = contests.rivalsIn(places, player);
  contest.rivals = rivals.map(({ id }) => id);
  return rivals.flatMap((place) => {
    const one = game.read(place.id);
    if (!one) return [];
    const { nickname: b, avatar: e, level: g, world: i } = one.data;
    const a = places.indexOf(place) + 1;
    return [{ a, b, c: 0, d: place.id, e, f: place.points, g, h: powerOf(game, one, DEFENCE), i }];
  });
}

export function soloRecords(player: Player): SoloRecord[] {
  const contest = entered(player);
  catchUp(player);
  return contest.encounters.flatMap(({ uid, won, change, at, reports }) => {
    const one = player.game.read(uid);
    if (!one) return [];
    const { nickname: a, level: f, avatar: h } = one.data;
    return [{ a, b: uid, c: reports[0] ?? '', d: Number(won), e: at, f, g: change, h }];
  });
}

/** Pays for the place at the end of a day on which somebody was here. */
export function endDay(player: Player, day: number): void {
  const { data } = player;
  if (!data.arenas?.solo || (data.hereOn ?? data.loginDay) !== day) return;
  const rank = contests.rankIn(contests.standings(player, 'solo', day), player);
  const gifts = readReward(contests.bandOf(rank)?.arena_prize_1);
  if (gifts) player.mail({ ...contests.LETTER, text: [DAY_PRIZE, rank], gifts });
}
