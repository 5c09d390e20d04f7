import type { BattleReport } from '#modules/battle/replay/report';
import { LEFT_PET, SKILL } from '#server/fight/report';

/** Seconds of the replay at its first speed: figures strike for 12 frames and use their skill for 21, 18 a second. */
const [START, ROUND, ATTACK, ACTIVE, END] = [2.1, 0.7, 0.97, 1.65, 0.5];

/** How long a fight is to watch, about. */
export function secondsOf({ seq }: BattleReport): number {
  const actions = seq.flatMap(([, row]) => row);
  const skills = actions.filter(([kind]) => kind === SKILL).length;
  return START + ROUND * (seq.length - 1) + ACTIVE * skills + ATTACK * (actions.length - skills) + END;
}

/** Whether the player's pet has acted; nothing when they have brought none. */
export const petActs = ({ frs, seq }: BattleReport): boolean | undefined =>
  frs.some(([, , place]) => place === LEFT_PET)
    ? seq.some(([, actions]) => actions.some(([, place]) => place === LEFT_PET))
    : undefined;
