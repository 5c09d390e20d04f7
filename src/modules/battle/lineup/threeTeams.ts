import type { ShownLineup } from './replies';

/** Three teams, one of which is shown. */
export interface ShownTeams extends ShownLineup {
  /** From 1 on. */
  num?: number;
}

/** Places in a team. */
export const PLACES = 6;

type Ids = ShownLineup['pos'];

const ids = (line: Ids | undefined): string[] => Array.from({ length: 3 * PLACES }, (_, at) => `${line?.[at] || 0}`);

/** The heroes of one of three teams, as a line-up is saved. */
export const teamOf = (all: Ids | undefined, team: number): string =>
  ids(all)
    .slice(PLACES * (team - 1), PLACES * team)
    .join('_');

/** All three teams after one of them was changed. */
export function withTeam(all: Ids | undefined, team: number, heroes: string): string[] {
  const changed = ids(all);
  changed.splice(PLACES * (team - 1), PLACES, ...heroes.split('_'));
  return changed;
}
