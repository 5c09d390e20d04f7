import type { Drawing } from '#content/art/lib/atlas';
import { at, circle, emoji, ink, line, path, rect, see, shade, symbol } from '#content/art/lib/paint';
import { cell, cellBox, emptyCell, redPoint } from '#content/art/ui/lib/cells';
import { icon } from '#content/art/ui/lib/icon';
import { word } from '#content/art/ui/lib/letters';
import { classMark, medal } from '#content/art/ui/lib/marks';
import { qualities } from '#content/art/ui/lib/palette';
import { type Drawings, box, centred, coin, diamond, elementMark, gameStar, stuck } from '#content/art/ui/lib/shapes';
import { numberedStar, starRow } from '#content/art/ui/lib/stars';
import { marks } from './marks';
import { pictograms } from './pictograms';

const each = (from: number, to: number, name: (n: number) => string, draw: (n: number) => Drawing): Drawings =>
  Object.fromEntries(Array.from({ length: to - from + 1 }, (_, at) => [name(from + at), draw(from + at)]));

/** How well the line to the server works: bars that are lit, and their colour. */
function signal(level: number): Drawing {
  const colour = ['#F4543C', '#FFB22E', '#B9DC3C', '#6BCB35'][level - 1]!;
  const bars = [0, 1, 2, 3].map((index) => {
    const h = 7 + index * 5;
    return rect(3 + index * 8, 25 - h, 6.4, h, 2, index < level ? colour : '#6B5B84', line(ink, 2.4));
  });
  return box(36, 28, bars.join(''));
}

const gender = (sign: string, light: string, dark: string): Drawing =>
  centred(30, circle(0, 0, 14, ink) + circle(0, 0, 11.6, shade([light, dark])) + path(sign, 'none', line('#fff', 2.8)));

const badge = (text: string, top: string, bottom: string): Drawing =>
  box(
    52,
    28,
    path('M6 3H44Q50 3 49 9L46 20Q45 25 39 25H5Q1 25 2 20L4 8Q5 3 6 3Z', ink, line(ink, 4)) +
      path('M6 3H44Q50 3 49 9L46 20Q45 25 39 25H5Q1 25 2 20L4 8Q5 3 6 3Z', shade([top, bottom])) +
      at(25.5, 14, word(text, 16, { fill: ['#fff', '#FFF0B8'], outline: '#7A161D', thick: 1.6, face: 'round' })),
  );

/** The title strip over heroes of a quality; it can be as long as it likes. */
function strip(quality: number): Drawing {
  const [light, middle, dark] = qualities[quality]!;
  return box(
    80,
    46,
    rect(0, 0, 80, 46, 12, ink) +
      rect(3, 3, 74, 40, 9, shade([light, middle, dark])) +
      rect(6, 6, 68, 15, 6, '#fff', see(0.22)),
    [20, 20, 20, 20],
  );
}

const small = (size: number, drawing: string): Drawing => centred(size, drawing);
const thumb = (down: boolean, on: boolean): Drawing =>
  small(
    44,
    at(
      0,
      0,
      on
        ? stuck(emoji(down ? 'thumbs-down' : 'thumbs-up', 0, 0, 36))
        : stuck(symbol(down ? 'thumb-down' : 'thumb-up', 0, 0, 34, '#B5AEBC')),
    ),
  );

const bar = (light: string, middle: string, dark: string): Drawing =>
  box(
    40,
    16,
    rect(0, 0, 40, 16, 8, shade([middle, middle, dark])) + rect(5, 2, 30, 4.5, 2.2, light, see(0.9)),
    [9, 4, 9, 4],
  );

/** What the game's code names itself: the parts of cells, and small signs that all screens share. */
export const base: Drawings = {
  ...each(
    1,
    7,
    (n) => `base-cellNormal${n}`,
    (n) => cellBox(cell(n)),
  ),
  base_kuang: cellBox(emptyCell()),
  base_role_kuang: cellBox(cell(3)),
  main_jlkuang: cellBox(cell(5)),
  ...each(
    0,
    14,
    (n) => `base-S${n}`,
    (n) => cellBox(starRow(n)),
  ),
  ...each(
    0,
    14,
    (n) => `base-H${n}`,
    (n) => cellBox(starRow(n)),
  ),
  'base-xing': marks.star_gold!,
  'base-xingh': marks.star_red!,
  ...each(
    10,
    14,
    (n) => `base-xing${n}`,
    (n) => box(80, 44, at(40, 21, numberedStar(n, 18))),
  ),
  base_star2: centred(42, at(0, 1.4, gameStar(15))),

  ...each(
    1,
    6,
    (n) => `base-zy${n}`,
    (n) => centred(34, elementMark(n)),
  ),
  'base-zy7': centred(
    34,
    circle(0, 0, 17, ink) +
      circle(0, 0, 14.6, shade(['#FFF0A8', '#D8932A'])) +
      circle(0, 0, 12.4, shade(['#FF7AC8', '#52C8FF'], 1, 1)) +
      at(0, 0, path(pictograms.help!, 'none', line('#fff', 3.4)), 0.8),
  ),
  ...each(
    1,
    6,
    (n) => `base-zhengying${n}`,
    (n) => marks[`element_${n}`]!,
  ),
  ...each(
    1,
    5,
    (n) => `base-zhiye${n}`,
    (n) => centred(30, classMark(n)),
  ),
  ...each(
    1,
    5,
    (n) => `base-zhiyes${n}`,
    (n) => marks[`class_${n}`]!,
  ),
  'base-chip': centred(36, stuck(emoji('puzzle-piece', 0, -1, 30), 1.6, 2)),
  'base-chipskin': centred(36, icon('G:jigsaw-piece rose', 30)),
  ...each(
    1,
    3,
    (n) => `base-rank${n}`,
    (n) => centred(60, medal(n)),
  ),

  base_icon1: centred(40, at(0, 0, coin(), 1.18)),
  base_icon2: centred(40, at(0, -0.6, diamond(), 1.12)),
  base_icon2_gray: centred(40, at(0, -0.6, diamond(true), 1.12)),
  base_icon3: centred(40, icon('test-tube', 33)),
  base_yaoshi: centred(84, icon('old-key', 68)),
  base_dian1: { ...centred(30, redPoint()), body: [-13, -13, 26, 26] },
  base_new1: badge('NEW', '#FF9A5C', '#E0302A'),
  base_new2: badge('NEW', '#FF9A5C', '#E0302A'),
  ...each(1, 4, (n) => `base_set_xh${n}`, signal),
  base_female: gender('M0 1A4.6 4.6 0 1 0 -.01 1M0 1V8M-3.4 5H3.4', '#FF9CC8', '#D9478E'),
  base_male: gender('M-1.6 6.4A4.6 4.6 0 1 0 -1.61 6.4M1.8 -1.4L6.4 -6.4M2.2 -6.6H6.6V-2.2', '#8CCBFF', '#2F7FD8'),
  base_btn_up: centred(28, path(pictograms.up!, 'none', line('#FFF6D8', 3.4))),
  base_btn_down: centred(28, path(pictograms.down!, 'none', line('#FFF6D8', 3.4))),

  base_herobg10: strip(7),
  base_herobg6: strip(6),
  base_herobg5: strip(5),
  base_herobg4: strip(4),
  'base-barGreen': bar('#D2F77E', '#6BCB35', '#3E9A2B'),
  'base-barYellow': bar('#FFF0A0', '#FFC22E', '#EE901A'),
  'base-zhanliS': centred(52, icon('crossed-swords', 44, 2)),
  teamArenaFlag: centred(52, icon('triangular-flag', 44, 2)),
  hourglass2: centred(52, icon('hourglass-not-done', 44, 2)),
  base_zan1: thumb(false, false),
  base_zan2: thumb(false, true),
  base_cai1: thumb(true, false),
  base_cai2: thumb(true, true),
};
