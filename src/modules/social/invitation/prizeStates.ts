import { GuardedJSON } from '#data/GuardedJSON';
import { BaseShareInviteItemList } from '#data/tables';
import type { PrizeState } from './replies';

const [COUNTED, ONCE] = [1, 2];
/** In the order in which rewards are listed. */
export const [WAITING, AHEAD, TAKEN] = [0, 1, 2] as const;

export const tierOf = (id: number) => BaseShareInviteItemList.getInfo(id);

/** How often a reward is paid; 0 for those that are paid once. */
export function timesOf(id: number): number {
  const tier = tierOf(id);
  if (tier?.prize_type !== COUNTED || !tier.item_params) return 0;
  return Number(GuardedJSON.parse<{ got_times?: number }>(tier, tier.item_params)?.got_times) || 0;
}

/** Null for what isn't listed. */
export function standOf({ a, b = 0, c = 0 }: PrizeState): typeof WAITING | typeof AHEAD | typeof TAKEN | null {
  const kind = tierOf(a)?.prize_type;
  if (kind === COUNTED) return c && c >= timesOf(a) ? TAKEN : b > 0 ? WAITING : AHEAD;
  return kind === ONCE ? (([AHEAD, WAITING, TAKEN] as const)[b] ?? null) : null;
}

/** What can be claimed comes first, what was taken last. */
export const inOrder = (states: readonly PrizeState[]): PrizeState[] =>
  [WAITING, AHEAD, TAKEN].flatMap((stand) => Object.values(states).filter((state) => standOf(state) === stand));
