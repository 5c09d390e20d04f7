import type { MatchRecord, Pairing, Slot } from './replies';

/** A match that is over, from the side of whoever attacked first. */
export interface Detail {
  /** The reports of its fights. */
  reports: string[];
  /** Of each fight, whether who attacked has won it. */
  results: number[];
  /** All teams of the first attacker, and of the other one. */
  teams: readonly [readonly Slot[], readonly Slot[]];
  /** The fights that each has won. */
  score: [number, number];
}

const GAMES = 3;
/** The other one attacks in the second fight. */
const isTurned = (game: number): boolean => game === 1;

/** Whether the first attacker has won a fight; what isn't told counts as lost by whoever attacked. */
export const hasWon = (results: readonly number[], game: number): boolean =>
  (Number(results[game]) === 1) !== isTurned(game);

function detail(reports: string, results: number[] | undefined, teams: Detail['teams'], isWinner: boolean): Detail {
  const ids = String(reports ?? '')
    .split('_')
    .filter(Boolean);
  const all = Object.values(results ?? []).map(Number);
  const won = ids.length === GAMES ? [0, 1, 2].filter((game) => hasWon(all, game)).length : isWinner ? 2 : 0;
  return { reports: ids, results: all, teams, score: [won, Math.max(2, ids.length) - won] };
}

/** Of a pairing of the knockout. */
export function fromPairing({ win, fail, desc }: Pairing): Detail {
  const isUpper = Number(win.q) === 1 || !fail;
  const [first, other] = isUpper ? [win, fail] : [fail, win];
  return detail(first.l, desc, [Object.values(first.m ?? []), Object.values(other?.m ?? [])], isUpper);
}

/** Of somebody's records. */
export function fromRecord({ u_data, o_data, w, wt, r }: MatchRecord): Detail {
  const isOwner = Number(u_data.m) === 1;
  const [first, other] = isOwner ? [u_data, o_data] : [o_data, u_data];
  const teams = [first, other].map(({ h }) => Object.values(h?.pos ?? [])) as [Slot[], Slot[]];
  return detail(r, wt, teams, isOwner === (Number(w) === 1));
}
