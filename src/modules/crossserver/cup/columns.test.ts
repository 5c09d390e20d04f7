import { expect, test } from 'vitest';
import { columnFor } from './columns';

const [POINTS, KNOCKOUT] = [false, true];

/** What is there, by its letter; a small "e" is the closed way to the match, "?" one that stays as it was. */
function buttons(division: number, state: Parameters<typeof columnFor>[1]): string {
  const { enter, canEnter, watch, knockout, bracket, ranking, records, standing } = columnFor(division, state);
  const way = enter ? (canEnter === undefined ? '?' : canEnter ? 'E' : 'e') : '';
  const others = [watch && 'W', knockout && 'K', bracket && 'B', ranking && 'P', records && 'R'];
  return `${way}${others.filter(Boolean).join('')} ${standing}`;
}

// The stage, the player's division and state, and the stage's state; then the first and the second division's buttons.
test.each([
  [POINTS, 1, 1, 1, '?P entered', 'eP absent'],
  [POINTS, 1, 1, 2, 'EPR entered', 'eP absent'],
  [POINTS, 1, 1, 3, 'eP over', 'eP absent'],
  [POINTS, 2, 1, 2, 'eP absent', 'EPR entered'],
  [POINTS, 0, 3, 2, 'eP absent', 'eP absent'],
  [KNOCKOUT, 0, 3, 2, 'WB absent', 'WB absent'],
  [KNOCKOUT, undefined, 3, 3, 'WB absent', 'WB absent'],
  [KNOCKOUT, 1, 1, 1, '?KB entered', 'WB absent'],
  [KNOCKOUT, 1, 1, 2, 'EKBR entered', 'WB absent'],
  [KNOCKOUT, 2, 2, 2, 'WB absent', 'WBR out'],
  [KNOCKOUT, 2, 2, 3, 'WB absent', 'eKB over'],
  [KNOCKOUT, 1, 3, 2, '?KB entered', 'WB absent'],
])(
  'offers what fits the stage: knockout %s, division %s, player %s, state %s',
  (c_isKnockout, s_joinType, s_playerState, s_state, first, second) => {
    const state = { c_isKnockout, s_joinType, s_playerState, s_state };
    expect([buttons(1, state), buttons(2, state)]).toEqual([first, second]);
  },
);
