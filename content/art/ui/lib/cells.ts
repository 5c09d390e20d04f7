import type { Drawing } from '#content/art/lib/atlas';
import {
  at,
  clipTo,
  ellipse,
  finish,
  group,
  ink,
  line,
  path,
  radial,
  rect,
  see,
  shade,
  symbol,
} from '#content/art/lib/paint';
import { qualities, rainbow } from './palette';

export const redPoint = (w = 0): string =>
  rect(-13 - w, -12, 26 + 2 * w, 26, 13, ink) +
  rect(-11.2 - w, -11.2, 22.4 + 2 * w, 22.4, 11.2, '#fff') +
  rect(-9.4 - w, -9.4, 18.8 + 2 * w, 18.8, 9.4, shade(['#FF7A5C', '#F0331F', '#CC1A1A'])) +
  ellipse(-2.5 - w, -4.6, 4, 2.4, '#fff', `${see(0.55)} transform="rotate(-25 ${-2.5 - w} -4.6)"`);

/** Floor and frame of a cell of 108 px; from quality 6 a crest stands out above it, below lies a shadow. */
export function cell(quality: number): string {
  const [light, middle, dark, inner, outer] = qualities[quality]!;
  const seven = quality === 7;
  const rays = Array.from({ length: quality >= 5 ? 12 : 0 }, (_, ray) =>
    path('M54 54L48 -30H60Z', '#fff', `${see(0.14)} transform="rotate(${ray * 30} 54 54)"`),
  );
  const bands = path('M12 62L62 12H86L12 86Z', '#fff', see(0.16)) + path('M22 96L96 22V34L34 96Z', '#fff', see(0.1));
  const jewel = ['#FF9A1F', '#FFE27A', '#5FE0FF'][quality - 5] ?? '';
  const corners = [
    [11, 11],
    [97, 11],
    [97, 97],
    [11, 97],
  ].map(([x = 0, y = 0]) =>
    at(
      x,
      y,
      path('M0 -9.5L9.5 0L0 9.5L-9.5 0Z', shade(['#FFF6C0', '#F2A92A']), line(ink, 2.6)) +
        path('M0 -4.6L4.6 0L0 4.6L-4.6 0Z', jewel, line(ink, 1)),
    ),
  );
  return (
    rect(2, 5, 104, 106, 20, '#1C0F28', see(0.3)) +
    rect(0, 0, 108, 108, 20, ink) +
    rect(3, 3, 102, 102, 17, seven ? shade(rainbow, 1, 1) : shade([light, middle, dark])) +
    (seven
      ? rect(
          3,
          3,
          102,
          102,
          17,
          shade([
            [0, '#fff', 0.3],
            [0.3, '#fff', 0],
            [1, '#5A1C8A', 0.25],
          ]),
        )
      : '') +
    rect(10, 10, 88, 88, 12, seven ? '#5B2A9A' : dark) +
    rect(12, 12, 84, 84, 10, radial([inner, inner, outer], 0.5, 0.42, 0.72)) +
    group(bands + rays.join(''), `clip-path="${clipTo(rect(12, 12, 84, 84, 10, '#fff'))}"`) +
    (quality >= 5
      ? rect(
          7.4,
          7.4,
          93.2,
          93.2,
          14,
          'none',
          `stroke="${seven ? '#fff' : '#FFF6C4'}" stroke-width="${seven ? 1.4 : 2}" opacity="${seven ? 0.6 : 0.95}"`,
        ) + corners.join('')
      : '') +
    (quality >= 6
      ? at(
          54,
          3,
          path('M-17 2L-11 -6L0 -11L11 -6L17 2L0 9Z', shade(['#FFF3B0', '#F0A42A']), line(ink, 2.6)) +
            path('M0 -7L6.5 0L0 6L-6.5 0Z', seven ? '#5FE0FF' : '#FF4A38', line(ink, 1.4)),
        )
      : '')
  );
}
/** A cell counts as 108 x 108; what surrounds it stands out. */
export const cellBox = (svg: string): Drawing => ({
  svg: finish(svg),
  box: [-10, -12, 128, 130],
  body: [0, 0, 108, 108],
});
export const emptyCell = (sign = ''): string =>
  rect(0, 0, 108, 108, 20, ink) +
  rect(3, 3, 102, 102, 17, shade(['#B59A6A', '#D9C08E'])) +
  rect(10, 10, 88, 88, 12, '#8F7549') +
  rect(12, 13, 84, 83, 10, shade(['#C7AE7D', '#DCC79B'])) +
  (sign ? symbol(sign, 54, 54, 58, '#9C8152') : '');
