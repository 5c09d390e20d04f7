import { readReward } from '#data/PrizeParser';
import * as words from '#data/words';
import type { TeamMatch } from '#modules/arena/replies';
import type { FightResult, TeamFighter } from '#modules/battle/replay/report';
import { firstDayOf } from '#server/game/calendar/seasons';
import { defenceOf, teamOf as heroesOf } from '#server/game/features/lineups';
import type { Player } from '#server/game/Player';
import { need } from '#server/game/Refusal';
import { refilled } from '#server/game/refill';
import { bandOf, LETTER, rivalsIn, weekOf } from './contest';
import { attacksOn } from './encounters';
import { dealCards, defenders } from './fighters';
import { idsFor, keepMatch, type Match, playMatch, turned } from './match';
import { halved, swing } from './points';
import * as teams from './teams';

/** Reports of ten matches. */
const SHELF = 30;
const REMEMBERED = 10;
const STAMINA_EVERY = 2 * 3600;
const SEASON = words.theSeasonIsOver419204;
const NAME = words.teamArena306035;

/** The points that a player has for fights in a team. */
export function staminaOf(player: Player) {
  const place = teams.placeOf(player);
  const pace = { now: player.now, most: teams.STAMINA, every: STAMINA_EVERY };
  [place.stamina, place.staminaAt] = refilled(place.stamina, place.staminaAt, pace);
  return { left: place.stamina, next: place.staminaAt + STAMINA_EVERY - player.now };
}

/** All teams of the season, the first one first. */
export function standings(player: Player, day = player.day): teams.Squad[] {
  const season = teams.seasonNow({ day });
  const signedUp = teams.founded(player.game).filter((team) => team.season === season);
  return [...signedUp, ...teams.invented(player, day)].sort(
    (one, other) => other.points - one.points || other.id - one.id,
  );
}

export const rankOf = (places: readonly teams.Squad[], { id }: teams.Squad): number =>
  places.findIndex((one) => one.id === id) + 1;

/** Each member fights the one in the same place. */
function fight(player: Player, ours: readonly number[], theirs: readonly number[], isDefence = false): Match {
  const { game } = player;
  const nobody = { fighters: [] };
  const pairs = ours.map((id, at) => {
    const [one, other] = [game.player(id), game.player(theirs[at] ?? 0)];
    return [
      one ? heroesOf(one, defenceOf(one.data, teams.LINEUP)) : nobody,
      other ? defenders(other, teams.LINEUP) : nobody,
    ] as const;
  });
  return playMatch(game, pairs, isDefence);
}

interface Fought {
  match: Match;
  ids: string[];
  at: number;
  /** Those of both sides, in the order in which they have fought. */
  ours: readonly number[];
  theirs: readonly number[];
}

/** Changes a team's points, and remembers the match. The report tells who has fought in each place. */
function settle(player: Player, team: teams.Team, rival: teams.Squad, { match, ids, at, ours, theirs }: Fought): void {
  const { game } = player;
  const [before, change] = [team.points, swing(match.won, rival.points - team.points)];
  team.points = Math.max(0, before + change);
  const encounter = { uid: rival.id, won: match.won, change: Math.abs(change), at, reports: ids };
  team.encounters = [encounter, ...team.encounters].slice(0, REMEMBERED);
  const facesOf = (members: readonly number[]): TeamFighter[] =>
    members.flatMap((id) => {
      const one = game.read(id)?.data;
      return one ? [{ name: one.nickname, txid: one.avatar, level: one.level }] : [];
    });
  const result: FightResult = {
    ...{ u_score: before, u_ch_score: Math.abs(change), u_team_name: team.name, u_team_list: facesOf(ours) },
    ...{ o_score: rival.points, o_ch_score: Math.abs(swing(!match.won, before - rival.points)) },
    ...{ o_team_name: rival.name, o_team_list: facesOf(theirs) },
  };
  const [left, right] = [result.u_team_list, result.o_team_list] as [TeamFighter[], TeamFighter[]];
  for (const [place, report] of match.reports.entries())
    Object.assign(report, { u_att: left[place], o_def: right[place] });
  keepMatch(game, team.reports, SHELF, { match, ids, result });
  teams.save(game, team);
}

/** All players of a team have to read of an attack. */
function noteAttack({ game }: Player, team: teams.Squad): void {
  for (const id of teams.playersIn(team)) {
    const member = game.player(id);
    if (member) teams.placeOf(member).attacked = true;
  }
}

/** Other teams have attacked while nobody looked. */
export function catchUp(player: Player, team: teams.Team): void {
  if (!teams.isSignedUp(player, team)) return;
  const near = (day: number) => rivalsIn(standings(player, day), team.id);
  for (const { id, at } of attacksOn(player, team, near, team.id)) {
    const rival = standings(player).find((one) => one.id === id);
    if (!rival) continue;
    const match = fight(player, team.members, rival.members, true);
    const ids = idsFor(player.game, match);
    if (!ids.length) continue;
    settle(player, team, rival, { match, ids, at, ours: team.members, theirs: rival.members });
    noteAttack(player, team);
  }
  teams.save(player.game, team);
}

/** The members in an order that was asked for. */
export function ordered({ members }: teams.Squad, uids: readonly number[]): number[] {
  need(uids.length === members.length && members.every((one) => uids.includes(one)));
  return [...uids];
}

export function attack(player: Player, uids: readonly number[], target: number): TeamMatch {
  const { game, now: at, data } = player;
  const team = teams.teamOf(player);
  need(team && teams.isSignedUp(player, team) && (team.captain === data.id || team.membersFight));
  const ours = ordered(team, uids);
  const lost = team.encounters.some(({ uid, won }) => uid === target && !won);
  const rival = standings(player).find(({ id }) => id === target);
  need(rival && target !== team.id && (team.rivals.includes(target) || lost), 'rival');
  need(staminaOf(player).left > 0, 'stamina');
  const match = fight(player, ours, rival.members);
  const ids = idsFor(game, match);
  need(ids.length, 'heroes');
  const place = teams.placeOf(player);
  place.stamina -= 1;
  weekOf(player, place).fights += 1;
  team.fought = team.season;
  const last = match.reports.at(-1);
  const mine = team.points;
  if (match.won && last) Object.assign(last, dealCards(player));
  settle(player, team, rival, { match, ids, at, ours, theirs: rival.members });
  // A team of other players sees the same match from its side.
  const theirs = game.store.get(`arenaTeams/${target}`);
  if (theirs) {
    const seen = turned(match);
    const fought = { match: seen, ids: idsFor(game, seen), at, ours: rival.members, theirs: ours };
    settle(player, theirs, { ...team, points: mine }, fought);
    noteAttack(player, theirs);
  }
  return { a: ids.join('_'), b: Number(match.won), u_rank: rankOf(standings(player), team) };
}

/** Pays each member of a team that has fought, and lets go whoever wanted to leave. */
export function endSeason(player: Player, season: number): (() => void) | undefined {
  const { game, data } = player;
  const id = data.teamArena?.team;
  const team = id ? game.store.get(`arenaTeams/${id}`) : undefined;
  if (!team) return undefined;
  const isFirst = team.ended?.season !== season;
  if (isFirst) team.ended = { season, rank: rankOf(standings(player, firstDayOf('fortnight', season + 1) - 1), team) };
  const rank = team.ended?.rank ?? 0;
  return () => {
    if (isFirst) teams.save(game, Object.assign(team, { points: halved(team.points), rivals: [] }));
    const gifts = readReward(bandOf(rank)?.arena_cross_team_prize);
    if (team.fought === season && gifts) player.mail({ ...LETTER, text: [SEASON, { text: NAME }, rank], gifts });
    if (data.teamArena?.leaves) teams.part(game, team, data.id);
  };
}
