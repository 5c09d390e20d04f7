import { expect, it } from 'vitest';
import { effects } from '#core/effects';
import { plans as ofModes } from '#content/art/scenes/cave/clips';
import { plans } from './catalogue';

it('draws every effect that the screens play', () => {
  const named = Object.values(effects);
  expect(named.filter((name) => !(name in plans || name in ofModes))).toEqual([]);
});
