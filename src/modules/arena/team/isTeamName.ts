import { App } from '#core/App';

const [SHORTEST, LONGEST] = [4, 16];

/** Whether a team's name is neither too short nor too long. */
export function isTeamName(name: string): boolean {
  const length = App.StringUtils.getByteLen(name);
  return length >= SHORTEST && length <= LONGEST;
}
