/*
 * Tries Store on real files, each test in a temporary folder of its own. Values go in through
 * `saved` or a Store that the test makes; some tests then cut, edit or delete the file by hand,
 * and another Store on the same path shows what a restart would find. Complaints are counted on a
 * spied `console.error`, and that count runs on through a test.
 */
import { mkdtempSync, readFileSync, readdirSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Store } from './store';

let folder: string;
let file: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'store-'));
  file = join(folder, 'players.json');
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
  rmSync(folder, { recursive: true });
});

test('keeps what was set, and only that', () => {
  const store = new Store(file);
  expect([store.nextId(), store.nextId()]).toEqual([1001, 1002]);
  store.save();
  const again = new Store(file);
  expect(again.nextId()).toBe(1003);
  // A deleted name is saved as null, and the constructor leaves nulls out, so the next Store has
  // no names.
  again.delete('lastId');
  again.save();
  expect(new Store(file).names()).toEqual([]);
});

/**
 * Saves after each value, so that each is a save of its own; a single save at the end would hold
 * just the last value.
 */
const saved = (...values: number[]): Store => {
  const store = new Store(file);
  for (const value of values) {
    store.set('lastId', value);
    store.save();
  }
  return store;
};
const change = (edit: (text: string) => string, name = file): void =>
  writeFileSync(name, edit(readFileSync(name, 'utf8')));
const lastId = (): number | undefined => new Store(file).get('lastId');

test('a save costs what has changed, and a long file is written anew', () => {
  const store = new Store(file);
  store.set('accounts/1', { id: 1, name: 'x'.repeat(600_000), tokens: 1, world: 1, roles: {} });
  store.save();
  const { size } = statSync(file);
  store.set('lastId', 5);
  store.save();
  expect(statSync(file).size - size).toBeLessThan(50);
  for (let time = 0; time < 5; time += 1) {
    store.set('accounts/1', { id: 1, name: `${time}`.repeat(600_000), tokens: 1, world: 1, roles: {} });
    store.save();
  }
  // With the first save, these five would come to 3,600,000 characters of names if all stayed in
  // the file.
  expect(statSync(file).size).toBeLessThan(2_500_000);
  const again = new Store(file);
  expect([again.get('lastId'), again.get('accounts/1')?.name?.[0]]).toEqual([5, '4']);
});

test('reads the files of earlier versions', () => {
  const account = { id: 7, tokens: 1, world: 1, roles: {} };
  writeFileSync(file, `{\n"lastId":9,\n"accounts":${JSON.stringify({ 7: account })}\n}\n`);
  const store = new Store(file);
  expect([store.get('lastId'), store.get('accounts/7')]).toEqual([9, account]);
  store.nextId();
  store.save();
  expect([lastId(), new Store(file).names()]).toEqual([10, ['lastId', 'accounts/7']]);
});

test('a damaged file costs as little as possible, and never everything', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  saved(1, 2, 3);
  // The power went while the last save was written.
  change((text) => text.slice(0, -3));
  expect([lastId(), error.mock.calls]).toEqual([2, []]);
  saved(4);
  expect(lastId()).toBe(4);

  // One save in the middle, then the beginning: the copy stands in for it.
  saved(5, 6);
  // Changes the first `5}` alone, so the save of 6 behind it stays whole.
  change((text) => text.replace('5}', '5'));
  expect([lastId(), error.mock.calls.length]).toEqual([6, 1]);
  saved(7);
  change((text) => text.replace('{', ''));
  expect([lastId(), error.mock.calls.length]).toEqual([7, 3]);

  // With both gone nothing is begun anew over them.
  change(() => 'x', `${file}.last`);
  expect(() => new Store(file)).toThrow('no copy that can be read');
  expect(readFileSync(file, 'utf8')).toContain('7}');
  expect(readdirSync(folder).filter((name) => name.includes('.broken-')).length).toBeGreaterThan(0);
});

test('a file that was cut off at the end of a line is damaged, too, and its copy has more', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  saved(1, 2, 3);
  // Called for the opening alone: the copy has what stood at the last start, and here that must be
  // 3.
  lastId();
  change((text) => text.slice(0, text.indexOf('\n') + 1));
  expect([lastId(), error.mock.calls.length]).toEqual([3, 1]);
});

test('a file that is lost comes back as it was at the last start', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  saved(1, 2, 3);
  saved(4);
  rmSync(file);
  const store = new Store(file);
  // 3 and not 4, because the copy dates from the start of the second Store, before it saved 4.
  expect([store.get('lastId'), error.mock.calls.length]).toEqual([3, 1]);
  store.nextId();
  store.save();
  expect([lastId(), error.mock.calls.length]).toEqual([4, 1]);
});

test('says once that the disk refuses, and goes on trying by itself', () => {
  vi.useFakeTimers();
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  // A plain file stands where the folder should be, so each save fails until it is removed.
  file = join(folder, 'full', 'players.json');
  writeFileSync(join(folder, 'full'), 'in the way');
  const store = new Store(file);
  store.set('lastId', 1);
  expect(store.isStuck).toBe(false);
  vi.advanceTimersByTime(500);
  expect(store.isStuck).toBe(true);
  // The first attempt came at 300 ms and the next follow every 3000, so six more fail here, from
  // 3300 to 18,300. `isStuck` keeps them quiet.
  vi.advanceTimersByTime(20_000);
  expect([error.mock.calls.length, store.isStuck, store.save()]).toEqual([1, true, false]);
  rmSync(join(folder, 'full'));
  // The `save` above failed at 20,500 ms and set the timer anew, so the attempt at 23,500 falls
  // within this wait and logs the second line.
  vi.advanceTimersByTime(5000);
  expect([lastId(), store.isStuck, error.mock.calls.length]).toEqual([1, false, 2]);
});
