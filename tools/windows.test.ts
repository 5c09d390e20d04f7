import { existsSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import type { Manifest } from '#engine/formats';

const folder = mkdtempSync(join(tmpdir(), 'windows-'));
/** Where the files of a project in `C:\margin` really are: what it builds stays in a folder of its own. */
const real = (path: unknown): unknown =>
  typeof path === 'string'
    ? path
        .replaceAll('\\', '/')
        .replace(/^C:\/margin\/game/, folder)
        .replace(/^C:\/margin\//, '')
        .replace(/^C:/, '')
    : path;

beforeAll(() => {
  vi.spyOn(process, 'cwd').mockReturnValue('C:\\margin');
  vi.stubEnv('ART_CACHE', join(folder, 'cache'));
  vi.doMock('node:path', async (load) => (await load<typeof import('node:path')>()).win32);
  vi.doMock('node:fs', async (load) => {
    const fs = await load<Record<string, unknown>>();
    const there = (does: (...args: unknown[]) => unknown) =>
      function (...args: unknown[]): unknown {
        const found = does(
          real(args[0]),
          ...args.slice(1).map((one) => (String(one).startsWith('C:') ? real(one) : one)),
        );
        if (does === fs['readdirSync'])
          for (const one of found as { parentPath?: string }[])
            if (one.parentPath) one.parentPath = one.parentPath.replace(folder, 'C:\\margin\\game');
        return found;
      };
    const isCalled = (one: unknown): one is () => unknown => typeof one === 'function' && /^[a-z]/.test(one.name);
    return Object.fromEntries(Object.entries(fs).map(([name, one]) => [name, isCalled(one) ? there(one) : one]));
  });
});
afterAll(() => {
  for (const name of ['node:path', 'node:fs', '#content/jobs']) vi.doUnmock(name);
  vi.restoreAllMocks();
  vi.unstubAllEnvs();
  rmSync(folder, { recursive: true });
});

test('what Windows builds stays there, and is found by its addresses', async () => {
  writeFileSync(join(folder, 'make.mjs'), 'export const make = (made) => made;');
  const module = pathToFileURL(join(folder, 'make.mjs')).href;
  const sheet = { image: 'sheet.png', frames: {} };
  const made = {
    files: {
      'pictures/town/sheet.json': JSON.stringify(sheet),
      'pictures/town/sheet.png': 'picture',
      'fonts/fonts.css': 'url(letters.woff2)',
      'fonts/letters.woff2': 'letters',
    },
    resources: { sheet_json: { kind: 'atlas', url: 'pictures/town/sheet.json' } },
  };
  vi.doMock('#content/jobs', () => ({ allJobs: async () => [{ name: 'all', module, data: made }] }));
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const { buildContent } = await import('./content');
  const read = (file: string): string => readFileSync(join(folder, 'resource', file.replace(/\?.*/, '')), 'utf8');
  const entry = () => (JSON.parse(read('default.res.json')) as Manifest).resources['sheet_json'];

  await buildContent('all');
  expect(entry()?.url).toMatch(/^pictures\/town\/sheet.json\?/);
  expect(entry()?.sheet).toMatch(/^pictures\/town\/sheet.png\?/);
  await buildContent();
  expect(read(entry()?.url ?? '')).toBe(JSON.stringify(sheet) + 'picture');
  expect(read('fonts/fonts.css')).toMatch(/^url\(letters\.woff2\?[\w-]{7}\)$/);
  expect(
    ['fonts/letters.woff2', 'pictures/town/sheet.png'].map((file) => existsSync(join(folder, 'resource', file))),
  ).toEqual([true, false]);
});

test('Windows tells the features of the town from those behind it', async () => {
  const { codeOfFeatures } = await import('./featureScripts');
  const has = (name: string) =>
    [true, false].map((ofTown) => codeOfFeatures({ ofTown }).some((code) => code.includes(`defineClass('${name}'`)));
  expect([has('CityController'), has('BagController')]).toEqual([
    [true, false],
    [false, true],
  ]);
});
