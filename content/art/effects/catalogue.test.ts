import { readFileSync, readdirSync } from 'node:fs';
import { expect, it } from 'vitest';
import { plans as ofModes } from '#content/art/scenes/cave/clips';
import { plans } from './catalogue';

it('draws every effect that the screens play', () => {
  const files = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter((file) =>
    /(?<!preview)\.ts$/.test(file),
  );
  const named = files.flatMap((file) => readFileSync(`src/${file}`, 'utf8').match(/(?<=')ui_\d+(?=')/g) ?? []);
  expect(named.filter((name) => !(name in plans || name in ofModes))).toEqual([]);
});
