import type { Game } from '#server/game/Game';
import { firstDayOf, seasonAt } from '#server/game/calendar/seasons';

/** A guild that takes part. What is shown of it stays when the guild is no more. */
export interface Entrant {
  id: number;
  world: number;
  name: string;
  flag: number;
  language: string;
  /** Who fights for it from the next round on. */
  fighters: number[];
  points: number;
}

/** One attack; both are fighters of the match. */
export interface Attack {
  by: number;
  on: number;
  won: boolean;
  /** Of a player's attack, the report that is kept. All others are fought again for those who want to see them. */
  report?: string;
}

/** Two guilds in a round; a guild alone rests. */
export interface Match {
  guilds: number[];
  /** Who fights in this round, guild by guild. */
  teams: number[][];
  /** The attacks that each guild has won. */
  wins: number[];
  /** Only of this round and the last one. */
  attacks: Attack[];
  /** When neighbours will attack, in order. */
  due: { by: number; at: number }[];
  /** The guild that has won, as soon as the round is over. */
  winner?: number;
}

/** A season: all that anybody is told of it is read from here. */
export interface War {
  season: number;
  entrants: Entrant[];
  /** The rounds that have begun: the league's, then the playoffs', whose matches stand in the order of the bracket. */
  rounds: Match[][];
  /** The points of all who have fought. */
  points: Record<number, number>;
  isOver?: boolean;
}

declare module '#server/store' {
  interface Sections {
    /** This season and the last one. */
    [season: `guildWars/${number}`]: War;
  }
}

/** The season's first days are for signing up; then each day has a round. */
const SIGN_UP_DAYS = 2;
export const [LEAGUE_ROUNDS, ROUNDS] = [22, 26];
/** Guilds that come late may do so until this round. */
export const LAST_SIGN_UP = 21;

export const seasonNow = (game: Game): number => seasonAt('fourWeeks', game.clock.today(game.now() / 1000)).number;

/** When a round begins, counted from 1; the round after the last one is the season's end. */
export const startOfRound = ({ clock }: Game, season: number, round: number): number =>
  clock.startOf(firstDayOf('fourWeeks', season) + SIGN_UP_DAYS + round - 1);

export const entrantOf = (war: War, guild: number): Entrant | undefined => war.entrants.find(({ id }) => id === guild);

export const matchOf = (war: War, round: number, guild: number): Match | undefined =>
  war.rounds[round - 1]?.find(({ guilds }) => guilds.includes(guild));

/** Where a fighter stands in a match: the guild's place in it, or -1. */
export const sideOf = ({ teams }: Match, fighter: number): number => teams.findIndex((team) => team.includes(fighter));

/** Whoever has gone to another guild since doesn't fight for either in this round. */
export const isFighter = ({ guilds, teams }: Match, guild: number, who: number): boolean =>
  !!teams[guilds.indexOf(guild)]?.includes(who);

export const attacksBy = ({ attacks }: Match, fighter: number): Attack[] => attacks.filter(({ by }) => by === fighter);
export const attacksOn = ({ attacks }: Match, fighter: number): Attack[] => attacks.filter(({ on }) => on === fighter);

/** How often a fighter has attacked in this round; null when there is nobody to attack. */
export function attacksMade(game: Game, guild: number, fighter: number): number | null {
  const war = game.store.get(`guildWars/${seasonNow(game)}`);
  const round = war?.rounds.length ?? 0;
  const match = war && matchOf(war, round, guild);
  if (!match || match.guilds.length < 2 || !isFighter(match, guild, fighter)) return null;
  // A round that nobody has looked at yet has begun since.
  return startOfRound(game, war.season, round + 1) * 1000 > game.now() ? attacksBy(match, fighter).length : 0;
}
