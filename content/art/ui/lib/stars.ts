import { at, ink } from '#content/art/lib/paint';
import { word } from './letters';
import { gameStar } from './shapes';

/** The star of a hero beyond nine stars: one that carries its number. */
export const numberedStar = (stars: number, radius: number): string =>
  at(-radius * 1.25, radius * 0.2, gameStar(radius * 0.5, 'red')) +
  at(radius * 1.25, radius * 0.2, gameStar(radius * 0.5, 'red')) +
  gameStar(radius, 'violet') +
  at(
    0,
    radius * 0.1,
    word(`${stars}`, radius * 1.02, { fill: ['#FFFFFF', '#FFE9A0'], outline: ink, thick: radius * 0.13 }),
  );

/** The row of stars at the foot of a cell: up to five gold ones, up to four red ones, then a numbered one. */
export function starRow(stars: number): string {
  if (stars > 9) return at(54, 90, numberedStar(stars, 14));
  const count = stars > 5 ? stars - 5 : stars;
  return Array.from({ length: count }, (_, index) =>
    at(54 + (index - (count - 1) / 2) * 15.4, 93, gameStar(8.4, stars > 5 ? 'red' : 'gold')),
  ).join('');
}
