import { mkdtempSync, readFileSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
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
  rmSync(folder, { recursive: true });
});

test('keeps what was set, and only that', () => {
  const store = new Store(file);
  expect([store.nextId(), store.nextId()]).toEqual([1001, 1002]);
  store.save();
  const again = new Store(file);
  expect(again.nextId()).toBe(1003);
  again.delete('lastId');
  again.save();
  expect(new Store(file).names()).toEqual([]);
});

test('a cut-off write never loses the last good state', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const store = new Store(file);
  store.set('lastId', 1);
  store.save();
  store.set('lastId', 2);
  store.save();

  // Cut off while the new file was being written: the old one still stands.
  writeFileSync(`${file}.new`, '{"lastId":');
  expect(new Store(file).get('lastId')).toBe(2);
  expect(error).not.toHaveBeenCalled();

  // The file itself is damaged: it is set aside, and the copy before it is used.
  const text = readFileSync(file, 'utf8');
  writeFileSync(file, text.slice(0, text.length / 2));
  expect(new Store(file).get('lastId')).toBe(1);
  expect(error).toHaveBeenCalled();
  expect(readdirSync(folder).some((name) => name.includes('.broken-'))).toBe(true);
});
