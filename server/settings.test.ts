/*
 * Checks that readSettings fills in what a file lacks, writes it down so that the next read
 * agrees, and refuses bad files by name.
 */
import { linkSync, mkdtempSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { readSettings } from './settings';

let folder: string;
beforeEach(() => (folder = mkdtempSync(join(tmpdir(), 'settings-'))));
afterEach(() => rmSync(folder, { recursive: true }));

test('keys are made once, and what the owner wrote stays', () => {
  const file = join(folder, 'new', 'settings.json');
  const first = readSettings(file);
  expect(readSettings(file)).toEqual(first);
  expect(readSettings(join(folder, 'other.json')).tokenKey).not.toBe(first.tokenKey);

  // No tokenKey is in this text, so a new one is made; the second read must find it in the file.
  writeFileSync(file, JSON.stringify({ closed: true, client: { gateWay: 'https://gate.example' } }));
  const second = readSettings(file);
  expect(second).toMatchObject({ closed: true, client: { gateWay: 'https://gate.example', isTest: true } });
  expect(readSettings(file)).toEqual(second);

  // A disk that is full leaves the old text whole.
  const edited = '{ "calendar": { "daysAhead": 20 } }';
  writeFileSync(file, edited);
  // A second name for the same file on disk. Renaming a new file into place leaves this one with
  // the old text; writing in place would change both.
  linkSync(file, join(folder, 'old.json'));
  expect(readSettings(file).calendar).toEqual({ daysAhead: 20, dayLength: 86_400, events: [] });
  expect([readFileSync(join(folder, 'old.json'), 'utf8'), readdirSync(join(folder, 'new'))]).toEqual([
    ...[edited, ['settings.json']],
  ]);
  // Nobody but the owner may read the keys.
  expect(statSync(file).mode & 0o77).toBe(0);
  writeFileSync(file, '{ "calendar": { "dayLength": 0 } }');
  expect(() => readSettings(file)).toThrow(file);

  // Unreadable text must stay as it is, not give way to fresh defaults.
  writeFileSync(file, '{ "closed": tru');
  expect(() => readSettings(file)).toThrow(file);
  expect(readFileSync(file, 'utf8')).toBe('{ "closed": tru');
});
