/*
 * Checks that on tablets fitBarn keeps at least the full design height and that, once scaled, it
 * fills the screen exactly.
 */
import { afterEach, expect, test } from 'vitest';
import { GlobalData } from '#core/GlobalData';
import { Group } from '#engine/Group';
import { Picture } from '#engine/Picture';
import { fitBarn } from './fitBarn';

// The flag is global and would leak into later tests.
afterEach(() => void (GlobalData.isPad = false));

test.each([853, 900, 1100])('a tablet %i high shows the barn from the name to the buttons', (height) => {
  GlobalData.isPad = true;
  const contentC = new Group();
  fitBarn({ contentC, leftImg: new Picture(), rightImg: new Picture(), skin: { height } });
  expect(contentC.height).toBeGreaterThanOrEqual(1136);
  expect(contentC.height * contentC.scaleY).toBeCloseTo(height);
});
