import { expect, test } from 'vitest';
import type { Part, Skin } from '#engine/skin';
import { HeroGameNode1Skin, HeroGameNode3Skin } from './PuzzleLevelSkins';
import { type Level, Trial } from './trial';

const all = (parts: readonly Part[]): Part[] => parts.flatMap((part) => [part, ...all(part.parts ?? [])]);
const levelOf = (skin: Skin): Level => Object.fromEntries(all(skin.parts).map(({ id, props }) => [id, props])) as Level;

/** What has met after these pins were pulled. */
function play(trial: Trial, pins: readonly number[]): Set<string> {
  trial.run(180);
  trial.met = [];
  for (const pin of pins) {
    trial.pull(pin);
    trial.run(260);
  }
  return new Set(trial.met.map((pair) => pair.join('-')));
}
const balls = { gold1: 'gold', water1: 'water', fire1: 'fire' } as const;
const first = () => new Trial(levelOf(HeroGameNode1Skin), ['box_shu', 'box_shu1', 'gaotai'], balls);
const third = () =>
  new Trial(
    levelOf(HeroGameNode3Skin),
    ['box0', 'box1', 'box_shu', 'box_shu1', 'gaotai', 'gaotai0'],
    { ...balls, fire2: 'fire' },
    { water1: 14, fire1: 10, fire2: 10 },
  );

test('the levels can be won, and lost', () => {
  expect(play(first(), [1, 3, 2])).toEqual(new Set(['water-fire', 'gold-stone']));
  expect(play(first(), [4])).toContain('fire-role');
  expect(play(first(), [2])).toContain('gold-fire');
  expect(play(third(), [2, 3, 1])).toEqual(new Set(['water-fire', 'gold-stone']));
  expect(play(third(), [5])).toContain('fire-role');
});
