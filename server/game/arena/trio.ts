/*
 * Runs the arena contest in which a match is three fights, one for each team of a line-up. Matches
 * come about in two ways: a player starts one with trioFight, or catchUp calls defend for one in
 * which the player is challenged. Both play the pairs, take report ids, settle the points and then
 * keep the match on the contest's shelf; trioFight also books it for the rival through tell. The
 * other exported functions turn contest and standings into replies, and the two that call catchUp
 * do so before they read points or encounters.
 */
import type { TrioMatch, TrioRival, TrioStanding, TrioState } from '#modules/arena/replies';
import { ProtocolType } from '#net/ProtocolType';
import type { Team } from '#server/fight/fight';
import { seasonOf } from '#server/game/calendar/seasons';
import type { Call } from '#server/game/feature';
import { combatOf, teamOf } from '#server/game/features/lineups';
import type { Player } from '#server/game/Player';
import { need } from '#server/game/Refusal';
import { isNeighbour } from '#server/game/world/Neighbours';
import * as contests from './contest';
import { catchUp, needRival, pointsOf, settle } from './encounters';
import { dealCards, defenders, powerOf } from './fighters';
import { idsFor, keepMatch, type Match, playMatch, turned } from './match';
import { TICKET } from './solo';

const ATTACK = 9;
const DEFENCE = contests.rules.trio.defence;
const TEAMS = [0, 1, 2];
const PRICE = 3;
const LISTED = 100;
/** Reports of ten matches. */
const SHELF = 30;

/**
 * The rival stands on the right with the defence line-up, whichever line-up the player uses:
 * ATTACK in trioFight, DEFENCE when defend is called.
 */
const pairs = (player: Player, lineup: number, rival: Player): [Team, Team][] =>
  TEAMS.map((team) => [teamOf(player, lineup, team), defenders(rival, DEFENCE, team)]);

function defend(player: Player, contest: contests.Contest, rival: Player, at: number): void {
  const { game } = player;
  const match = playMatch(game, pairs(player, DEFENCE, rival), true);
  const ids = idsFor(game, match);
  // A match without reports leaves no trace: nothing is settled or kept.
  if (!ids.length) return;
  const points = pointsOf(player, 'trio', rival.data.id);
  const result = settle(player, contest, rival, { won: match.won, points, at, reports: ids });
  keepMatch(game, contest.reports, SHELF, { match, ids, result });
}

export function trioState(player: Player): TrioState {
  const contest = contests.contestOf(player, 'trio');
  // Has to run before the reply is built, since defend may settle matches that change the points
  // and rank below.
  catchUp(player, 'trio', defend);
  const { start: d, end: e } = seasonOf(player, 'fortnight');
  return {
    a: contest ? combatOf(player, DEFENCE) : 0,
    d,
    e,
    f: contest !== null,
    g: contest ? contests.rankIn(contests.standings(player, 'trio'), player) : 0,
    h: contest?.points ?? 0,
    j: player.count('p', TICKET),
    l: contests.weekReply(player, contest),
  };
}

export function trioRanks(player: Player): TrioStanding[] {
  const { game } = player;
  return contests
    .standings(player, 'trio')
    .slice(0, LISTED)
    .flatMap(({ id, points }, at) => {
      // The rank comes from the place in the standings, so somebody who can't be read leaves a
      // gap: without the second, the list goes 1, 3, 4.
      const one = game.read(id);
      if (!one) return [];
      const { nickname: f, avatar: g, level: h, world: i, gender: s } = one.data;
      return [{ a: at + 1, b: powerOf(game, one, DEFENCE), c: 0, d: id, e: points, f, g, h, i, s }];
    });
}

export function trioRivals(player: Player): TrioRival[] {
  contests.entered(player, 'trio');
  const { game } = player;
  const places = contests.standings(player, 'trio');
  return contests.offerRivals(player, 'trio', places).flatMap((place) => {
    const one = game.read(place.id);
    if (!one) return [];
    const { nickname: f, avatar: g, level: h, world: i } = one.data;
    // Found by identity, so offerRivals has to hand back the very objects of `places`; a copy
    // would give -1 + 1 = 0.
    const b = places.indexOf(place) + 1;
    return [{ a: 0, b, c: place.id, d: place.points, e: powerOf(game, one, DEFENCE), f, g, h, i }];
  });
}

/** The letters are those of the client's `DFRecordVO`. */
export function trioRecords({ player, push }: Call) {
  const contest = contests.entered(player, 'trio');
  catchUp(player, 'trio', defend);
  if (contest.attacked) {
    // Cleared once the player looks at the records, so the state is pushed here once after an
    // attack.
    contest.attacked = false;
    push(ProtocolType.ARENACHAMPION_SHOWARENACHAMPION_DOWN, trioState(player));
  }
  return contest.encounters.flatMap(({ uid, won, change, at, reports }) => {
    const one = player.game.read(uid);
    if (!one) return [];
    const { nickname: a, avatar: c, level: d } = one.data;
    return [{ a, b: uid, c, d, e: change, f: Number(won), g: at, h: reports.map((aa) => ({ aa })), i: 0 }];
  });
}

/** The other player sees the same match from the other side. */
function tell(rival: Player, { player, push }: Call, match: Match, points: number): void {
  // Neighbours and players without a contest get no result of their own.
  const theirs = isNeighbour(rival.data.id) ? null : contests.contestOf(rival, 'trio');
  if (!theirs) return;
  const { game, now: at } = player;
  const ids = idsFor(game, match);
  // There is no draw: whatever the attacker doesn't win counts as won by the rival.
  const result = settle(rival, theirs, player, { won: !match.won, points, at, reports: ids });
  theirs.attacked = true;
  keepMatch(game, theirs.reports, SHELF, { match: turned(match), ids, result });
  const role = rival.data.id;
  // Somebody who is away gets no push, but the flag set above stays until they open their records.
  if (game.sessionOf(role)) push(ProtocolType.ARENACHAMPION_SHOWARENACHAMPION_DOWN, trioState(rival), { role });
}

export function trioFight(call: Call, uid: number): TrioMatch {
  const { player } = call;
  const contest = contests.entered(player, 'trio');
  const { game } = player;
  needRival(player, contest, uid);
  need(player.count('p', TICKET) >= PRICE, 'tickets');
  const rival = game.player(uid);
  need(rival, 'rival');
  const match = playMatch(game, pairs(player, ATTACK, rival));
  const ids = idsFor(game, match);
  // Tickets are taken only after this, so a match that can't be fought costs nothing. After it the
  // price is due, won or lost.
  need(ids.length, 'heroes');
  player.pay({ p: { [TICKET]: PRICE } }, 'tickets');
  contests.countFight(player, contest);
  // Both scores are read before settle, so that tell can settle the rival's side with the points
  // the player had before the match.
  const [mine, points] = [contest.points, pointsOf(player, 'trio', uid)];
  const result = settle(player, contest, rival, { won: match.won, points, at: player.now, reports: ids });
  const more = match.won ? dealCards(player) : {};
  keepMatch(game, contest.reports, SHELF, { match, ids, result, more });
  tell(rival, call, match, mine);
  const u_rank = contests.rankIn(contests.standings(player, 'trio'), player);
  return { wrids: ids.join('_'), won_state: Number(match.won), u_rank };
}
