import { expect, test } from 'vitest';
import { decidedRounds, findPairing, levelsOf, type Place, TO_COME } from './bracket';
import { CS_CrossInfoVo } from './CS_CrossInfoVo';
import type { Seat } from './replies';

const seat = (a: number, e: number): Seat => ({ a, b: '', d: 0, s: 0, e });
const ids = (places: readonly Place[]) => places.map((place) => (place === TO_COME ? '?' : place?.a || 0));
/** Sixteen pairs that begin with these. */
const plan = (...first: [Seat, Seat][]) => {
  const rest = Array.from({ length: 16 - first.length }, (_, at) => [seat(100 + 2 * at, 1), seat(101 + 2 * at, 2)]);
  return [...first, ...rest].map(([a, b]) => ({ a: a as Seat, b: b as Seat }));
};

test.each([
  [4, 1, 6, 1],
  [4, 1, 2, 5],
  [4, 1, 1, 5],
  [4, 1, 7, 1],
  [4, 7, 4, 3],
  [5, 1, undefined, 5],
  [4, 1, undefined, undefined],
] as const)('match %s on day %s with schedule %s shows round %s', (a, b, f, round) => {
  const state = new CS_CrossInfoVo();
  state.setData({ a, b, f });
  expect(state.c_show_schedule).toBe(round);
});

test.each([
  [1, 6, 0],
  [3, 4, 2],
  [5, 2, 4],
  [5, undefined, 5],
  [undefined, undefined, 5],
])('in round %s with schedule %s, %s rounds are over', (round, schedule, over) =>
  expect(decidedRounds(round, schedule)).toBe(over),
);

test('players go through by their keys, the lower one of equals, and whoever is alone', () => {
  const levels = levelsOf(plan([seat(1, 3), seat(2, 3)], [seat(0, 0), seat(4, 9)], [seat(0, 0), seat(0, 0)]), 2);
  const [first, second, third, fourth] = levels;
  expect(ids(second!.places).slice(0, 4)).toEqual([2, 4, 0, 100]);
  expect(first!.won.slice(0, 6)).toEqual([false, true, false, true, false, false]);
  expect(first!.out.slice(0, 6)).toEqual([true, false, false, false, false, false]);
  expect(ids(third!.places).slice(0, 2)).toEqual([2, 100]);
  expect(ids(fourth!.places)).toEqual(['?', '?', '?', '?']);
  const champion = levelsOf(plan([seat(1, 0), seat(2, 3)]), 5).at(-1);
  expect(ids(champion!.places)).toEqual([1]);
});

test('a fight is found by both players, or by one who has no rival', () => {
  const rows = [{ win: { p: 1 }, fail: { p: 2 } }, { win: { p: 3 } }];
  const find = (one: number, other: number) => rows.indexOf(findPairing(rows, [seat(one, 0), seat(other, 0)])!);
  expect([find(2, 1), find(3, 0), find(1, 0), find(0, 0), find(1, 3)]).toEqual([0, 1, -1, -1, -1]);
});
