import type { Game } from '#server/game/Game';

/** Somebody who takes part, as of the cup's beginning. */
export interface Entrant {
  id: number;
  power: number;
  /** That of a neighbour's three teams, which fight in the knockout. */
  teams?: number;
  /** 1 are the weaker half, 2 the Masters. */
  division: number;
  /** Matches that were over before they came. */
  missed: number;
  /** The power that a player had in each match, which the line-up decides. */
  powers?: number[];
}

/** What a player has staked on somebody in the knockout. */
export interface Stake {
  by: number;
  on: number;
  round: number;
  /** 1 prediction, 2 flower, 3 egg. */
  kind: number;
  /** Diamonds. */
  cost: number;
  /** Its match is over, and what it has won was paid. */
  isSettled?: boolean;
}

/**
 * All that is kept of a cup. Who has won which match follows from it (see `plan.ts`), and all that anybody is told of it is
 * read from there.
 */
export interface Cup {
  number: number;
  entrants: Entrant[];
  stakes: Stake[];
  /** What players have done to the boss. */
  damage: Record<number, number>;
}

declare module '#server/store' {
  interface Sections {
    [cup: `cups/${number}`]: Cup;
  }
}

export const keep = ({ store }: Game, cup: Cup): void => store.set(`cups/${cup.number}`, cup);
