import {
  at,
  circle,
  clipTo,
  ellipse,
  emoji,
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
import { elements, goldRim, qualities, rainbow } from '#content/art/ui/lib/palette';
import {
  type Drawings,
  type StarKind,
  box,
  centred,
  coin,
  diamond,
  elementMark,
  gameStar,
  signed,
  stuck,
} from '#content/art/ui/lib/shapes';

const redPoint = (w = 0): string =>
  rect(-13 - w, -12, 26 + 2 * w, 26, 13, ink) +
  rect(-11.2 - w, -11.2, 22.4 + 2 * w, 22.4, 11.2, '#fff') +
  rect(-9.4 - w, -9.4, 18.8 + 2 * w, 18.8, 9.4, shade(['#FF7A5C', '#F0331F', '#CC1A1A'])) +
  ellipse(-2.5 - w, -4.6, 4, 2.4, '#fff', `${see(0.55)} transform="rotate(-25 ${-2.5 - w} -4.6)"`);

/** Floor and frame of a cell of 108 px; from quality 6 a crest stands out above it, below lies a shadow. */
function cell(quality: number): string {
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
const cellBox = (svg: string) => ({ ...box(108, 108, svg), box: [-10, -10, 128, 128] as const });
const emptyCell = (sign = ''): string =>
  rect(0, 0, 108, 108, 20, ink) +
  rect(3, 3, 102, 102, 17, shade(['#B59A6A', '#D9C08E'])) +
  rect(10, 10, 88, 88, 12, '#8F7549') +
  rect(12, 13, 84, 83, 10, shade(['#C7AE7D', '#DCC79B'])) +
  (sign ? symbol(sign, 54, 54, 58, '#9C8152') : '');

const classMark = (sign: string): string =>
  rect(-14, -14, 28, 28, 9, ink) +
  rect(-11.6, -11.6, 23.2, 23.2, 7, shade(['#6E7FA8', '#3B4670'])) +
  symbol(sign, 0, 0, 19, '#FFF4D0');

const plus = (colours: readonly string[], sign = 'M-5.4 0H5.4M0 -5.4V5.4'): string =>
  circle(0, 0, 13, ink) +
  circle(0, 0, 10.8, shade(colours)) +
  ellipse(0, -4, 6, 3, '#fff', see(0.4)) +
  path(sign, 'none', line('#fff', 3.6));

const check =
  path('M-17 1L-5 13L18 -13', 'none', line(ink, 16)) +
  path('M-17 1L-5 13L18 -13', 'none', line('#7BE03C', 9)) +
  path('M-16 0L-5 11L17 -13', 'none', line('#D8FF9A', 2.6));

const chevron = (k: number): string => signed(`M${k * -10} -24L${k * 12} 0L${k * -10} 24`, '#FFE27A', 10, ink, 9);
const upArrow = (colours: readonly string[]): string =>
  path('M0 -13L13 1H6V13H-6V1H-13Z', ink, line(ink, 6)) +
  path('M0 -13L13 1H6V13H-6V1H-13Z', shade(colours), line(colours[1]!, 1.4));

const spinner = Array.from({ length: 8 }, (_, index) => {
  const [angle, k] = [(index * Math.PI) / 4, index / 7];
  const [x, y] = [26 * Math.cos(angle), 26 * Math.sin(angle)];
  return (
    circle(x, y, 26 * (0.12 + 0.13 * k), ink, see(0.25 + 0.75 * k)) +
    circle(x, y, 26 * (0.07 + 0.12 * k), k > 0.6 ? '#FFD24A' : '#C9A6FF', see(0.35 + 0.65 * k))
  );
}).join('');

const locked = stuck(at(0, 0, emoji('locked', 0, 0, 46)), 1.6, 2.4);

export const marks: Drawings = {
  white: box(8, 8, rect(-1, -1, 10, 10, 0, '#fff'), 2),
  dim: box(8, 8, rect(-1, -1, 10, 10, 0, '#160C26', see(0.68)), 2),
  glow: centred(
    160,
    circle(
      0,
      0,
      80,
      radial([
        [0, '#FFF3A0', 0.95],
        [0.5, '#FFF3A0', 0.42],
        [1, '#FFF3A0', 0],
      ]),
    ),
  ),
  shadow: centred(
    120,
    ellipse(
      0,
      0,
      60,
      15,
      radial([
        [0, '#150A20', 0.5],
        [0.7, '#150A20', 0.36],
        [1, '#150A20', 0],
      ]),
    ),
    30,
  ),
  fade_top: box(
    8,
    64,
    rect(
      -1,
      0,
      10,
      64,
      0,
      shade([
        [0, '#150A20', 0.62],
        [1, '#150A20', 0],
      ]),
    ),
    [2, 0, 2, 0],
  ),
  fade_bottom: box(
    8,
    64,
    rect(
      -1,
      0,
      10,
      64,
      0,
      shade([
        [0, '#150A20', 0],
        [1, '#150A20', 0.62],
      ]),
    ),
    [2, 0, 2, 0],
  ),
  line: box(40, 4, rect(0, 0.5, 40, 3, 1.5, '#DCC495'), [4, 1, 4, 1]),
  line_dark: box(
    40,
    4,
    rect(0, 0, 40, 2.4, 1, '#2E1C47', see(0.7)) + rect(0, 2.4, 40, 1.6, 0.8, '#9C7BD0', see(0.5)),
    [4, 1, 4, 1],
  ),

  dot: { svg: centred(1, redPoint()).svg, box: [-14, -14, 28, 30] },
  dot_wide: { svg: centred(1, redPoint(6)).svg, box: [-20, -14, 40, 30], grid: [18, 14, 18, 14] },

  coin: centred(64, at(0, 0, coin(), 1.9)),
  diamond: centred(64, at(0, -1, diamond(), 1.8)),

  ...Object.fromEntries(
    (['gold', 'red', 'violet', 'off'] as StarKind[]).flatMap((kind) => [
      [`star_${kind}`, centred(40, at(0, 1.4, gameStar(15, kind)))],
      [`star_${kind}_s`, centred(20, at(0, 0.6, gameStar(7.4, kind)))],
    ]),
  ),

  ...Object.fromEntries(
    Object.keys(elements).map((id) => [`element_${id}`, centred(50, at(0, 0, elementMark(Number(id)), 1.44))]),
  ),
  ...Object.fromEntries(
    ['crossed-swords', 'bow-arrow', 'daggers', 'wizard-staff', 'healing'].map((sign, index) => [
      `class_${index + 1}`,
      centred(46, at(0, 0, classMark(sign), 1.56)),
    ]),
  ),

  ...Object.fromEntries([1, 2, 3, 4, 5, 6, 7].map((quality) => [`cell_${quality}`, cellBox(cell(quality))])),
  cell_empty: cellBox(emptyCell()),
  cell_shade: cellBox(rect(3, 3, 102, 102, 17, '#241533', see(0.5))),
  cell_fade: cellBox(
    path(
      'M12 66H96V86Q96 96 86 96H22Q12 96 12 86Z',
      shade([
        [0, '#1C0F28', 0],
        [1, '#1C0F28', 0.55],
      ]),
    ),
  ),
  cell_ring: cellBox(
    rect(-5, -5, 118, 118, 24, 'none', `stroke="${ink}" stroke-width="8"`) +
      rect(-5, -5, 118, 118, 24, 'none', 'stroke="#FFF06A" stroke-width="4.5"'),
  ),

  mark_check: centred(64, check),
  mark_cross: centred(64, signed('M-13 -13L13 13M13 -13L-13 13', '#F4543C', 9, ink, 7)),
  mark_lock: centred(60, locked),
  mark_fragment: centred(44, stuck(emoji('puzzle-piece', 0, 0, 36), 1.6, 2)),
  mark_plus: centred(30, plus(['#9BE552', '#3F9F2B'])),
  mark_minus: centred(30, plus(['#6CC4FA', '#2A82DE'], 'M-5.4 0H5.4')),
  mark_up: centred(40, upArrow(['#D2F77E', '#6BCB35', '#3E9A2B'])),
  mark_down: centred(40, at(0, 0, upArrow(['#C42B2B', '#F4543C', '#FFB79B']), 1, 180)),
  arrow_left: centred(72, at(0, 0, chevron(-1))),
  arrow_right: centred(72, at(0, 0, chevron(1))),
  arrow_to: centred(
    44,
    path('M-14 -5H2V-13L15 0L2 13V5H-14Z', ink, line(ink, 6)) +
      path('M-14 -5H2V-13L15 0L2 13V5H-14Z', shade(['#FFE88F', '#F59A1B'])),
  ),
  step_on: centred(
    34,
    path('M0 -13L12 0L0 13L-12 0Z', shade(['#E6C2FF', '#A458EA', '#6A2BB0']), line(ink, 2.6)) +
      path('M0 -8L6 -1H-6Z', '#fff', see(0.6)),
  ),
  step_off: centred(34, path('M0 -13L12 0L0 13L-12 0Z', shade(['#CDB994', '#E4D2AC']), line('#A58F6B', 2.6))),
  page_on: centred(18, circle(0, 0, 7.5, ink) + circle(0, 0, 5.4, '#FFD24A')),
  page_off: centred(18, circle(0, 0, 6.5, ink) + circle(0, 0, 4.4, '#8A66BE')),

  avatar_ring: centred(
    92,
    circle(0, 0, 41.5, 'none', `stroke="${ink}" stroke-width="9"`) +
      circle(0, 0, 41.2, 'none', `stroke="${shade(goldRim)}" stroke-width="4.6"`),
  ),

  spinner: centred(72, spinner),
  spinner_star: centred(28, at(0, 0.6, gameStar(10))),
};
