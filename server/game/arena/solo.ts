import { FunctionType } from '#data/FunctionType';
import { readReward } from '#data/PrizeParser';
import * as words from '#data/words';
import type { SoloRecord, SoloRival, SoloStanding, SoloState } from '#modules/arena/replies';
import { ProtocolType } from '#net/ProtocolType';
import { type Asked, type Battle, keepReport, play } from '#server/game/battles';
import type { Call } from '#server/game/feature';
import { combatOf, teamOf } from '#server/game/features/lineups';
import type { Player } from '#server/game/Player';
import { need } from '#server/game/Refusal';
import { needOpen } from '#server/game/unlocks';
import { isNeighbour } from '#server/game/world/Neighbours';
import * as contests from './contest';
import { catchUp, needRival, pointsOf, settle } from './encounters';
import { dealCards, defenders, holds, powerOf } from './fighters';

const ATTACK = 3;
const DEFENCE = contests.rules.solo.defence;
/** How many fights a day are free; then each costs a ticket. */
const FREE = 2;
export const TICKET = 9;
const LISTED = 100;
const DAY_PRIZE = words.youEndedTheDay419203;

export const fightsToday = ({ today }: Player): number => today.soloFights ?? 0;

/** A neighbour has attacked the player's defence. */
function defend(player: Player, contest: contests.Contest, rival: Player, at: number): void {
  if (!teamOf(player, DEFENCE).fighters.length) return;
  const points = pointsOf(player, 'solo', rival.data.id);
  play(player, {
    lineup: DEFENCE,
    enemy: defenders(rival, DEFENCE),
    shelf: contest.reports,
    finish(outcome, report) {
      const won = holds(outcome);
      return {
        won: Number(won),
        battle_result: settle(player, contest, rival, { won, points, at, reports: [report] }),
      };
    },
  });
}

export function soloBattle({ uid }: Asked, { player, game, push }: Call): Battle {
  const contest = contests.entered(player, 'solo');
  needRival(player, contest, uid);
  const price = fightsToday(player) < FREE ? {} : { p: { [TICKET]: 1 } };
  need(!price.p || player.count('p', TICKET) > 0, 'tickets');
  const rival = game.player(uid);
  need(rival, 'rival');
  const points = pointsOf(player, 'solo', uid);
  return {
    lineup: ATTACK,
    enemy: defenders(rival, DEFENCE),
    shelf: contest.reports,
    finish({ won, report: fought }, report) {
      player.pay(price, 'tickets');
      player.countToday('soloFights', Infinity);
      contests.countFight(player, contest);
      const at = player.now;
      const battle_result = settle(player, contest, rival, { won, points, at, reports: [report] });
      const theirs = isNeighbour(uid) ? null : contests.contestOf(rival, 'solo');
      if (theirs) {
        // The other one sees the same fight from the other side.
        const wrid = String(game.store.nextId());
        const mine = battle_result.u_score ?? 0;
        const result = settle(rival, theirs, player, { won: !won, points: mine, at, reports: [wrid] });
        theirs.attacked = true;
        keepReport(game, theirs.reports, { ...fought, wrid, won: Number(!won), battle_result: result });
        if (game.sessionOf(uid)) push(ProtocolType.ARENACRYSTAL_SHOWARENACRYSTAL_DOWN, soloState(rival), { role: uid });
      }
      const u_rank = contests.rankIn(contests.standings(player, 'solo'), player);
      return { battle_result, u_rank, o_uid: uid, ...(won && dealCards(player)) };
    },
  };
}

export function soloState(player: Player): SoloState | Pick<SoloState, 'embattle_state'> {
  needOpen(player, FunctionType.ARENA);
  const contest = contests.contestOf(player, 'solo');
  if (!contest) return { embattle_state: 0 };
  catchUp(player, 'solo', defend);
  const { game } = player;
  const places = contests.standings(player, 'solo');
  const e = contests.rankIn(places, player);
  contest.best = Math.min(contest.best || e, e);
  return {
    embattle_state: 1,
    b: player.count('p', TICKET),
    d: contest.points,
    e,
    g: combatOf(player, DEFENCE),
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
  contests.entered(player, 'solo');
  const { game } = player;
  const places = contests.standings(player, 'solo');
  return contests.offerRivals(player, 'solo', places).flatMap((place) => {
    const one = game.read(place.id);
    if (!one) return [];
    const { nickname: b, avatar: e, level: g, world: i } = one.data;
    const a = places.indexOf(place) + 1;
    return [{ a, b, c: 0, d: place.id, e, f: place.points, g, h: powerOf(game, one, DEFENCE), i }];
  });
}

export function soloRecords({ player, push }: Call): SoloRecord[] {
  const contest = contests.entered(player, 'solo');
  catchUp(player, 'solo', defend);
  if (contest.attacked) {
    contest.attacked = false;
    // The page behind the list shows the points that are left.
    push(ProtocolType.ARENACRYSTAL_SHOWARENACRYSTAL_DOWN, soloState(player));
  }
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
