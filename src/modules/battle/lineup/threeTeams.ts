/** Places in a team. */
export const PLACES = 6;

const ids = (line: unknown): string[] =>
  Array.from({ length: 3 * PLACES }, (_, at) => `${(line as ArrayLike<string | number> | undefined)?.[at] || 0}`);

/** The heroes of one of three teams, as a line-up is saved. */
export const teamOf = (all: unknown, team: number): string =>
  ids(all)
    .slice(PLACES * (team - 1), PLACES * team)
    .join('_');

/** All three teams after one of them was changed. */
export function withTeam(all: unknown, team: number, heroes: string): string[] {
  const changed = ids(all);
  changed.splice(PLACES * (team - 1), PLACES, ...heroes.split('_'));
  return changed;
}
