import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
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

  writeFileSync(file, JSON.stringify({ closed: true, client: { gateWay: 'https://gate.example' } }));
  const second = readSettings(file);
  expect(second).toMatchObject({ closed: true, client: { gateWay: 'https://gate.example', isTest: true } });
  expect(readSettings(file)).toEqual(second);

  writeFileSync(file, '{ "calendar": { "daysAhead": 20 } }');
  expect(readSettings(file).calendar).toEqual({ daysAhead: 20, dayLength: 86_400, events: [] });
  writeFileSync(file, '{ "calendar": { "dayLength": 0 } }');
  expect(() => readSettings(file)).toThrow(file);

  writeFileSync(file, '{ "closed": tru');
  expect(() => readSettings(file)).toThrow(file);
  expect(readFileSync(file, 'utf8')).toBe('{ "closed": tru');
});
