/*
 * Opens the players of one folder again and again under different calendars. Each start reports
 * the `lastId` it finds and saves one more, so the numbers tell which file it had.
 */
import { existsSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test, vi } from 'vitest';
import { DAY } from './days';
import { openPlayers } from './trial';

test('another calendar is tried on a copy, anew after each change, and leaves the players alone', () => {
  const folder = mkdtempSync(join(tmpdir(), 'trial-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  onTestFinished(() => log.mockRestore());
  /** What a start with so many days ahead finds; then it counts one up. */
  const start = (daysAhead = 0) => {
    const store = openPlayers(folder, { calendar: { daysAhead, dayLength: DAY, events: [] } });
    const found = store.get('lastId');
    store.nextId();
    store.save();
    return found;
  };
  // The usual file reaches 1002. Seven days ahead counts on from there in a copy, to 1004; nine
  // begins at 1002 again.
  expect([start(), start(), start(7), start(7), start(9), log.mock.calls.length]).toEqual([
    ...[undefined, 1001, 1002, 1003, 1002, 3],
  ]);
  // The usual start saves 1003, which the new copy then begins with.
  expect([start(), existsSync(join(folder, 'trial')), start(9)]).toEqual([1002, false, 1003]);
});
