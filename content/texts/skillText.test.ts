/*
 * Checks the path from a skill's script through `parseScript` and `raise` to the English sentence
 * of `skillText`.
 */
import { expect, test } from 'vitest';
import { parseScript, raise } from '#content/tables/skillScript';
import { skillText } from './skillText';

test.each([
  [
    'front hit 130; them arm-20 r2',
    'Deals 130% of attack to the front row. Each foe hit loses 20% Armor for 2 rounds.',
  ],
  ['foe hit 85x3', 'Deals 85% of attack to the foe ahead, 3 times.'],
  ['hurt 25%: foe hit 40', '25% chance when hit: deals 40% of attack to the attacker.'],
  ['half: self energy+50', 'Once, below half health, gives 50 energy to this hero.'],
  ['atk+12 spd+8', 'Attack +12%, Speed +8%'],
])('"%s" is told in words', (script, words) => {
  // Only English is compared; the other languages are written by the same call.
  expect(skillText(parseScript(script)).en).toBe(words);
});

// Misspelt stats, actions and targets must fail, and the message must quote the script.
test.each(['atk+12 sped+8', 'foe hti 100', 'foe arms-20 r2', 'foe hit 100, 20'])('"%s" is refused', (script) => {
  expect(() => parseScript(script)).toThrow(script);
});

test('a raised skill strikes harder, but not longer; one that grows leaves room for its numbers', () => {
  const script = parseScript('foes2 silence r1 40%; team atk+10 r2; self energy+20');
  // Attack rises from 10 to 13, while rounds, chance and the energy of 20 stay.
  expect(raise(script).steps.map(({ value, rounds, chance }) => [value, rounds, chance])).toEqual([
    [0, 1, 40],
    [13, 2, 100],
    [20, 0, 100],
  ]);
  // The number in a gap is the step's place; for silence it stands for the chance.
  expect(skillText(script, true).en).toMatch(/^{rep1}% chance to silence .* gain {rep2}% Attack .* {rep3} energy/);
});
