import { canvas } from '#content/art/figures/drawing/measure';
import { figure } from '#content/art/figures/actor';
import { draw, trim } from '#content/art/lib/picture';

const spans = new Map<string, readonly [number, number]>();

/** How far somebody reaches to both sides of the feet: wings, weapons and tails. */
function spanOf(who: string): readonly [left: number, right: number] {
  let span = spans.get(who);
  if (!span) {
    const { x, width } = trim(draw(figure(who, 0, 0), canvas, 0.25));
    spans.set(who, (span = [canvas[0] + x * 4, canvas[0] + (x + width) * 4]));
  }
  return span;
}

export const widthOf = (who: string): number => spanOf(who)[1] - spanOf(who)[0];

/** Where somebody has to stand, as near to x as can be, so that a picture's edges cut nothing off. */
export function within(who: string, x: number, size: number, width: number, margin = 8): number {
  const ends = spanOf(who).map((end) => end * size);
  const [least, most] = [margin - Math.min(...ends), width - margin - Math.max(...ends)];
  return least > most ? (least + most) / 2 : Math.min(most, Math.max(least, x));
}
