import { ellipse, fading, ink, line, path, rect, see, shade } from '#content/art/lib/paint';
import { type Drawings, box } from '#content/art/ui/lib/shapes';

const top = 'M-8 -8H640V58Q640 66 630 66H254Q240 66 232 76L226 84Q218 93 206 93H-8Z';
const chosen = (inset: number, height: number): string => {
  const [left, right, bend] = [inset, 134 - inset, inset + 26 - inset * 0.6];
  return `M${left} ${height}V${bend}Q${left} ${inset} ${bend} ${inset}H${134 - bend}Q${right} ${inset} ${right} ${bend}V${height}Z`;
};

/** The bars above and below the town. */
export const hud: Drawings = {
  bar_top: box(
    300,
    100,
    path(top, '#150A20', `${see(0.25)} transform="translate(0 4)"`) +
      path(top, ink, line(ink, 6)) +
      path(top, shade(['#6A4C98', '#40295F'])) +
      path('M-8 90H205Q216 90 223.5 82L230 74Q239 63.5 254 63.5H640', 'none', 'stroke="#F5BE45" stroke-width="3"'),
    [270, 40, 10, 40],
  ),
  bar_bottom: box(
    40,
    100,
    rect(
      -4,
      0,
      48,
      8,
      0,
      shade([
        [0, '#150A20', 0],
        [1, '#150A20', 0.4],
      ]),
    ) +
      rect(-4, 8, 48, 96, 0, ink) +
      rect(-4, 11, 48, 5, 0, shade(['#FFEFA4', '#E9A42E'])) +
      rect(-4, 16, 48, 3, 0, ink) +
      rect(-4, 19, 48, 90, 0, shade(['#6F4FA0', '#3D2659'])),
    [4, 24, 4, 8],
  ),
  bar_bottom_line: box(
    4,
    58,
    rect(0, 0, 2.6, 58, 1.3, '#2E1C47', see(0.7)) + rect(2.6, 0, 1.4, 58, 0.7, '#9C7BD0', see(0.5)),
  ),
  bar_bottom_on: box(
    134,
    120,
    path(chosen(0, 130), ink) +
      path(chosen(3.5, 130), shade(['#FFF0A8', '#F7BF3C', '#D98A20'])) +
      path(chosen(9, 130), shade(['#8FD6FF', '#4A93E4', '#2F62B8']), line(ink, 2.6)) +
      ellipse(67, 44, 46, 34, fading('#ffffff', 0.75)),
    [40, 60, 40, 20],
  ),
};
