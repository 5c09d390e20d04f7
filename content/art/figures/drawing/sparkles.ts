import { sparkle } from './light';
import type { Piece } from './pieces';
import { light, oval } from './shapes';

type Lit = Piece & { alpha: number };

const stars = 9;
const spin = Math.PI * 2;

/** The light around a pet at its best: a ring on the ground, and stars that rise once in a pass (from 0 to 1). */
export function sparkles(colour: string, part: number): { behind: Lit[]; before: Lit[] } {
  const pale = light(colour, 0.75);
  const disc =
    oval(0, 0, 62, 62, colour, 'opacity=".35"') + oval(0, 0, 58, 58, 'none', `stroke="${pale}" stroke-width="5"`);
  const pulse = 1 + 0.08 * Math.sin(part * spin * 2);
  const star = (size: number, fill: string): string => sparkle(0, 0, size, fill);
  const lit = Array.from({ length: stars }, (_, index): Lit => {
    const up = (part + index / stars) % 1;
    const swell = 0.5 + 0.5 * Math.sin(up * Math.PI);
    const x = Math.cos(index * 2.4) * (60 + 6 * Math.sin(up * spin));
    const svg = index % 2 ? star(8, '#ffffff') : star(8, pale);
    return { svg, matrix: [swell, 0, 0, swell, x, -4 - up * 130], alpha: Math.sin(up * Math.PI) };
  });
  return {
    behind: [
      { svg: disc, matrix: [pulse, 0, 0, pulse * 0.27, 0, 0], alpha: 0.8 },
      ...lit.filter((_, index) => index % 3 === 0),
    ],
    before: lit.filter((_, index) => index % 3 !== 0),
  };
}
