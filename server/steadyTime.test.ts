import { expect, test } from 'vitest';
import { steadyTime } from './steadyTime';
import { Store } from './store';

const [MINUTE, DAY] = [60_000, 24 * 3600_000];
const noon = Date.UTC(2026, 4, 4, 12);

/** Tells the time after each step: this long the computer ran, and so far its clock was set on or back. */
function live() {
  const store = new Store();
  const real = { now: noon, set: 0 };
  const begin = () =>
    steadyTime(
      store,
      () => real.now + real.set,
      () => real.now,
    );
  let time = begin();
  /** By how many days the time differs from the right one, to a tenth. */
  const after = (passed: number, set = 0): number => {
    real.now += passed;
    real.set = set;
    return Math.round((10 * (time() - real.now)) / DAY) / 10;
  };
  const restart = () => void (time = begin());
  return { after, restart };
}

test('a clock that is wrong for a minute changes nothing', () => {
  const { after, restart } = live();
  expect([0, -4000 * DAY, 0, 35 * DAY, 0].map((set) => after(MINUTE, set))).toEqual([0, 0, 0, 0, 0]);
  // The computer was off for two days, and its battery is empty.
  restart();
  expect([after(2 * DAY, -4000 * DAY), after(MINUTE, -4000 * DAY), after(MINUTE)]).toEqual([-2, -2, 0]);
  // Ten days asleep, and ten days off, are just that.
  expect(after(10 * DAY)).toBe(0);
  restart();
  expect([after(10 * DAY), after(MINUTE, DAY / 2), after(MINUTE)]).toEqual([0, 0.5, 0]);
});

test('a clock that stays far ahead is right in the end, and going back from there loses nothing', () => {
  const { after, restart } = live();
  after(0);
  const ahead = Array.from({ length: 7 }, () => after(MINUTE, 35 * DAY));
  expect([ahead[0], ahead.at(-1)]).toEqual([0, 35]);
  expect(after(MINUTE)).toBe(35);
  // What grows while the computer is off has grown, and after a long while the date is right again.
  restart();
  expect([after(DAY), after(40 * DAY)]).toEqual([35, 0]);
});
