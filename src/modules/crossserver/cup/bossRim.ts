import { people } from '#core/parts';
import type { Place } from '#engine/skin';
import { group, image } from '#engine/parts';

/** The rim of the world boss's ground, and small heroes behind it who face the boss. */
export const bossRim = (place: Place) =>
  group('', { centerX: 0, width: 864, height: 140, ...place }, [
    people('', { x: 432, y: -80 }, [
      ['m518', -272, 96, 0.6],
      ['m557', -214, 118, 0.64],
      ['m520', -146, 126, 0.68],
      ['m526', 272, 96, -0.6],
      ['m10507', 214, 120, -0.6],
      ['m461', 146, 126, -0.68],
    ]),
    image('', { source: 'worldbossBottom_png' }),
  ]);
