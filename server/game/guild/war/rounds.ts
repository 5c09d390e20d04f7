import { seeded } from '#server/fight/random';
import type { Game } from '#server/game/Game';
import { limits } from './fighting';
import { type Entrant, entrantOf, LEAGUE_ROUNDS, type Match, startOfRound, type War } from './War';

/** Points of a guild for a round, besides one for each attack won. */
const [WON, DRAWN] = [30, 15];
const MINUTES = 24 * 60;
/** The bracket: the league's places, match by match. The best two meet in the final at the earliest. */
const SEEDS = [1, 16, 8, 9, 5, 12, 4, 13, 3, 14, 6, 11, 7, 10, 2, 15];

/** The league's order. */
export const byPoints = ({ entrants }: War): Entrant[] =>
  entrants.toSorted((one, other) => other.points - one.points || one.id - other.id);

/** Everybody meets everybody else: one stays in place, the others go round. */
function leaguePairs({ entrants }: War, round: number): number[][] {
  const ids = entrants.map(({ id }) => id);
  if (ids.length % 2) ids.push(0);
  const last = ids.pop() ?? 0;
  const circle = ids.length;
  const at = (place: number): number => ids[(place + circle) % circle] ?? 0;
  const pairs = Array.from({ length: (circle - 1) / 2 }, (_, i) => [at(round + i + 1), at(round - i - 1)]);
  return [[at(round), last], ...pairs];
}

function playoffPairs(war: War, round: number): number[][] {
  const order = byPoints(war);
  const before = war.rounds[round - 2]?.map(({ winner }) => winner ?? 0) ?? [];
  const guilds = round === LEAGUE_ROUNDS + 1 ? SEEDS.map((seed) => order[seed - 1]?.id ?? 0) : before;
  return Array.from({ length: guilds.length / 2 }, (_, i) => guilds.slice(2 * i, 2 * i + 2));
}

/** When each neighbour attacks: five times a day if they are as diligent as can be, in the hours when they play. */
function timesOf(game: Game, fighters: readonly number[], start: number, end: number): Match['due'] {
  return fighters.flatMap((by) => {
    const person = game.neighbours.person(by);
    const [from = 0, to = 0] = person?.hours.at(-1) ?? [];
    const random = seeded(by + start);
    const count = Math.floor(limits.attacks * (person?.diligence ?? 0) + random());
    return Array.from({ length: count }, () => {
      const minute = Math.min(MINUTES - 1, from + random() * (to - from));
      return { by, at: Math.floor(start + ((end - start) * minute) / MINUTES) };
    });
  });
}

/** Begins the next round with those who are signed up now. */
export function begin(game: Game, war: War): void {
  const round = war.rounds.length + 1;
  const [start, end] = [startOfRound(game, war.season, round), startOfRound(game, war.season, round + 1)];
  const pairs = round <= LEAGUE_ROUNDS ? leaguePairs(war, round) : playoffPairs(war, round);
  war.rounds.push(
    pairs.map((pair) => {
      const guilds = pair.filter((id) => entrantOf(war, id)?.fighters.length);
      const teams = guilds.map((id) => [...(entrantOf(war, id)?.fighters ?? [])]);
      const due = guilds.length < 2 ? [] : timesOf(game, teams.flat(), start, end);
      due.sort((one, other) => one.at - other.at);
      return { guilds, teams, wins: guilds.map(() => 0), attacks: [], due };
    }),
  );
  // Of rounds that nobody can ask for any more only the result stays.
  for (const match of war.rounds[round - 3] ?? []) Object.assign(match, { attacks: [], teams: [] });
}

/** The round is over. Who has won as many attacks as the other one goes on by the better season. */
export function settle(war: War, matches: readonly Match[]): void {
  const isLeague = war.rounds.length <= LEAGUE_ROUNDS;
  const order = byPoints(war).map(({ id }) => id);
  for (const match of matches) {
    const [one = 0, other] = match.guilds;
    const [ours = 0, theirs = 0] = match.wins;
    const isDrawn = other !== undefined && ours === theirs;
    if (other === undefined || ours > theirs) match.winner = one;
    else if (ours < theirs) match.winner = other;
    else match.winner = order.indexOf(one) < order.indexOf(other) ? one : other;
    if (!isLeague) continue;
    for (const id of match.guilds) {
      const guild = entrantOf(war, id);
      if (guild) guild.points += isDrawn ? DRAWN : id === match.winner ? WON : 0;
    }
  }
}
