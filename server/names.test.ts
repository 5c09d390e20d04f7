/*
 * Checks which names areAlike takes for the same and which it keeps apart.
 */
import { expect, it } from 'vitest';
import { areAlike } from './names';

it('takes names for the same when nobody could tell them apart', () => {
  for (const name of ['OWLS', 'O w l s', 'Ow\u200bls', 'Ow\u00adls', 'Owls\u3164', 'Owls\u2800', '\uff2fwls'])
    expect([name, areAlike(name, 'Owls')]).toEqual([name, true]);
  // Decomposed, é is "e" and U+0301, just what the other name leaves without its zero-width space.
  expect(areAlike('Jose\u200b\u0301', 'Jos\u00e9')).toBe(true);
  for (const [one, other] of [
    ['Jose', 'José'],
    ['ที่', 'ที'],
    ['नमस्ते', 'नमसत'],
    ['👩‍🚀', '👩'],
  ] as const)
    expect([one, areAlike(one, other)]).toEqual([one, false]);
});
