import { at, ellipse, see } from '#content/art/lib/paint';
import { drawStanding, filmed, moves } from './drawing/figure';
import { lookOf } from './figures';

/** The frame at which a motion is easily recognised. */
const moments = { walk: 4, attack: 3, skill: 11 };

function draw(who: string): string {
  const [name = '', motion, frame] = who.split('/');
  const look = lookOf(name);
  if (!motion) return drawStanding(look);
  if (!(motion in moments)) throw new Error(`${who}: there is no motion named ${motion}`);
  const { rest, motions } = moves(look);
  const kind = motion as keyof typeof moments;
  return filmed(look, motions[kind], rest)(Number(frame ?? moments[kind]));
}

/**
 * Somebody of the cast with the feet at a point; a negative size looks to the left. `m520` stands, `m520/skill` is caught
 * in the middle of a motion, `m520/skill/6` at that frame of it.
 */
export const figure = (who: string, x: number, foot: number, size = 1): string =>
  at(x, foot, draw(who), size, 0, Math.abs(size));

/** The same over a shadow. */
export function actor(who: string, x: number, foot: number, size = 1): string {
  const high = Math.abs(size);
  return ellipse(x, foot, 48 * high, 10 * high, '#1C0F28', see(0.34)) + figure(who, x, foot, size);
}
