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
  expect(readdirSync(folder).sort()).toEqual(['new.1', 'used']);
});
