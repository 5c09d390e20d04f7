import { mkdtempSync, readdirSync, rmSync, utimesSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { ArtCache } from './artCache';

test('damaged work is made again, and only what nobody has used for long is dropped', () => {
  const folder = mkdtempSync(join(tmpdir(), 'art-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const cache = new ArtCache(folder);
  const made = { files: { 'a.txt': 'a' }, resources: {} };
  const age = (name: string, days: number) => {
    const then = new Date(Date.now() - days * 86_400_000);
    utimesSync(join(folder, name), then, then);
  };
  for (const key of ['used', 'unused', 'damaged']) cache.write(key, made);
  writeFileSync(join(folder, 'damaged'), 'ha');
  expect([cache.read('damaged'), cache.has('damaged')]).toEqual([null, false]);
  // Another build writes the first of these right now; the second was cut off.
  for (const name of ['new.1', 'new.2']) writeFileSync(join(folder, name), 'half');
  age('new.2', 2);
  for (const key of ['used', 'unused']) age(key, 40);
  expect(cache.read('used')).toEqual(made);
  cache.dropOld();
  // Work that came out the same stands under both keys, and neither needs the other.
  for (let time = 0; time < 2; time += 1) cache.also('used', 'again');
  expect(cache.markOf('again')).toBe(cache.markOf('used'));
  cache.write('used', { ...made, resources: {}, files: {} });
  expect(cache.read('again')).toEqual(made);
  expect(readdirSync(folder).sort()).toEqual(['again', 'new.1', 'used']);
});
