import { at, circle, ellipse, emoji, ink, line, path, rect, see, shade } from '#content/art/lib/paint';
import { cell, cellBox, emptyCell, redPoint } from '#content/art/ui/lib/cells';
import { classMark } from '#content/art/ui/lib/marks';
import { elements, goldRim } from '#content/art/ui/lib/palette';
import {
  type Drawings,
  type StarKind,
  centred,
  coin,
  diamond,
  elementMark,
  gameStar,
  signed,
  stuck,
} from '#content/art/ui/lib/shapes';

const plus =
  circle(0, 0, 13, ink) +
  circle(0, 0, 10.8, shade(['#9BE552', '#3F9F2B'])) +
  ellipse(0, -4, 6, 3, '#fff', see(0.4)) +
  path('M-5.4 0H5.4M0 -5.4V5.4', 'none', line('#fff', 3.6));

const check =
  path('M-17 1L-5 13L18 -13', 'none', line(ink, 16)) +
  path('M-17 1L-5 13L18 -13', 'none', line('#7BE03C', 9)) +
  path('M-16 0L-5 11L17 -13', 'none', line('#D8FF9A', 2.6));

const chevron = (k: number): string => signed(`M${k * -10} -24L${k * 12} 0L${k * -10} 24`, '#FFE27A', 10, ink, 9);
const upArrow = (colours: readonly string[]): string =>
  path('M0 -13L13 1H6V13H-6V1H-13Z', ink, line(ink, 6)) +
  path('M0 -13L13 1H6V13H-6V1H-13Z', shade(colours), line(colours[1]!, 1.4));

const locked = stuck(at(0, 0, emoji('locked', 0, 0, 46)), 1.6, 2.4);

export const marks: Drawings = {
  dot: { svg: centred(1, redPoint()).svg, box: [-14, -14, 28, 30] },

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
  ...Object.fromEntries([1, 2, 3, 4, 5].map((id) => [`class_${id}`, centred(46, at(0, 0, classMark(id), 1.56))])),

  ...Object.fromEntries([1, 2, 3, 4, 5, 6, 7].map((quality) => [`cell_${quality}`, cellBox(cell(quality))])),
  cell_empty: cellBox(emptyCell()),
  cell_shade: cellBox(rect(3, 3, 102, 102, 17, '#241533', see(0.5))),
  cell_ring: cellBox(
    rect(-5, -5, 118, 118, 24, 'none', `stroke="${ink}" stroke-width="8"`) +
      rect(-5, -5, 118, 118, 24, 'none', 'stroke="#FFF06A" stroke-width="4.5"'),
  ),

  mark_check: centred(64, check),
  mark_lock: centred(60, locked),
  mark_fragment: centred(44, stuck(emoji('puzzle-piece', 0, 0, 36), 1.6, 2)),
  mark_plus: centred(30, plus),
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
};
