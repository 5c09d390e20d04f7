import { expect, it } from 'vitest';
import { guideStep } from './guideStep';
import { testGame } from './testPlayer';

it('leads players on from the last stage that they have won', () => {
  const stepAt = (stage: number, guide3Days = 0): number =>
    guideStep({ ...testGame({ start: { stage } }).join().login().role.data, guide3Days });
  expect([stepAt(1), stepAt(2), stepAt(60, 1021), stepAt(2, 1051)]).toEqual([0, 1021, 1161, 1051]);
});
