/*
 * Draws one campaign area in layers: the sky, the land with its stages, two strips of the walk and
 * two strips that pass in front. Growing things are collected as pairs of a foot's y and a
 * drawing, and stand turns the whole list into SVG. Chance comes from seeds made of the area's
 * index, or from the theme's seed for the sky, so the same input gives the same picture. The
 * strips depend on this: each one draws its neighbour's growth again from the neighbour's seed, so
 * that a tree cut by the edge goes on in the next strip.
 */
import { GUANKA_POSITION } from '#data/campaignNodes';
import { emoji, ellipse, path, random, rect, round, see, shade } from '#content/art/lib/paint';
import type { Backdrop } from '#content/art/scenes/parts/backdrop';
import { distance } from '#content/art/scenes/parts/far/distance';
import { themes } from '#content/art/scenes/parts/far/themes';
import {
  bark,
  bush,
  cliff,
  flower,
  hill,
  patch,
  pine,
  type Points,
  river,
  road,
  rock,
  stand,
  type Thing,
  tree,
  tuft,
} from '#content/art/scenes/parts/land';
import type { Area } from './areas';

/**
 * stripWidth is both the width of a strip and the shift to its neighbour, so the two stay equal.
 */
const [mapWidth, mapBottom, stripWidth] = [1000, 760, 869];

/** Layouts whose stages lie on an area's road, with the most stages. */
const roadOf = (area: number): Points => GUANKA_POSITION[area < 4 ? area + 8 : area] ?? [];

/** A soft line through all stages. */
function through(points: Points): string {
  // Past either end the last point there is repeated, which gives the first and last piece their
  // missing neighbour. With no stages the line is just 'M0 0'.
  const at = (index: number): readonly [number, number] =>
    points[Math.min(points.length - 1, Math.max(0, index))] ?? [0, 0];
  let d = `M${at(0).join(' ')}`;
  for (let index = 0; index < points.length - 1; index += 1) {
    const [before, from, to, after] = [at(index - 1), at(index), at(index + 1), at(index + 2)];
    // The handles follow the line between the neighbours on both sides, so the curve has no kink
    // at a stage. With stages at 0 0, 60 0 and 120 60, the handles around the middle one are 40
    // -10 and 80 10, in line with it.
    const ahead = [from[0] + (to[0] - before[0]) / 6, from[1] + (to[1] - before[1]) / 6];
    const behind = [to[0] - (after[0] - from[0]) / 6, to[1] - (after[1] - from[1]) / 6];
    d += `C${[...ahead, ...behind, ...to].map((value) => round(value)).join(' ')}`;
  }
  return d;
}

/**
 * x and y are the foot: the shadow lies there and the picture is raised by 0.46 of its size. The
 * pair carries the foot's y, not that of the middle.
 */
const sign = ([name, size]: readonly [string, number], x: number, y: number, scale = 1): Thing => [
  y,
  ellipse(x, y, size * scale * 0.42, size * scale * 0.12, bark, see(0.25)) +
    emoji(name, x, y - size * scale * 0.46, size * scale, 2),
];

const pick = <T>(list: readonly T[], next: () => number): T => list[Math.floor(next() * list.length)] as T;
function trunk(area: Area, next: () => number, x: number, y: number, size: number): Thing {
  if (area.palms) return sign(pick(area.palms, next), x, y, size * 1.15);
  return next() < area.cold ? pine(x, y, size * 1.15, area.pines) : tree(x, y, size, pick(area.trees, next));
}
function growth(area: Area, next: () => number, x: number, y: number, size: number): Thing {
  // One draw decides: 20 in 100 are signs, 12 rocks, 16 bushes and the other 52 trees or what
  // replaces them.
  const kind = next();
  if (kind < 0.2) return sign(pick(area.signs, next), x, y, size * 1.1);
  if (kind < 0.32) return rock(x, y, size, area.rocks);
  return kind < 0.48 ? bush(x, y, size * 0.8, pick(area.trees, next)) : trunk(area, next, x, y, size);
}

/** The sky behind the map. */
export function back(area: Area): Backdrop {
  const theme = themes[area.theme];
  // The strip of land colour from 274 down covers the foot of the distance.
  const svg = distance(theme, random(theme.seed), 870, 262) + rect(0, 274, 870, 60, 0, area.land[0]);
  return { svg, box: [0, 0, 870, 330] };
}

/** The land with the road on which the stages stand. */
export function middle(area: Area, index: number): Backdrop {
  const next = random(index + 61);
  const ridge: Points = [
    [-20, 226],
    [160, 208],
    [340, 228],
    [520, 206],
    [700, 226],
    [860, 208],
    [1020, 224],
  ];
  let svg = hill(ridge, mapBottom, area.land);
  for (let spot = 0; spot < 12; spot += 1) {
    svg += patch(
      next() * mapWidth,
      290 + next() * 400,
      120 + next() * 160,
      40 + next() * 40,
      spot % 2 ? area.bright : area.dim,
      spot % 2 ? 0.5 : 0.28,
    );
  }
  const stages = roadOf(index);
  // The rivers come before the road, so the road crosses over them. Their heights are repeated in
  // the test for wet below; move both together.
  if (area.water)
    svg += river('M1030 250C940 262 880 300 800 296S620 268 520 286S300 312 200 282S60 268-30 286', 20, area.water);
  if (area.water) svg += river('M-30 640C120 624 260 664 420 644S720 618 860 650S980 662 1030 640', 26, area.water);
  svg += road(through(stages), 26, area.road);

  const things: Thing[] = [];
  const spots: [number, number][] = [];
  // Stops at 46 places or after 900 tries, so a crowded map ends with fewer things instead of
  // looping on.
  for (let tries = 0; tries < 900 && spots.length < 46; tries += 1) {
    const [x, y] = [next() * mapWidth, 244 + next() * 480];
    // Trees are high: they must not hide a stage behind them.
    const hides = stages.some(([sx, sy]) => Math.abs(sx - x) < 62 && y > sy - 34 && y < sy + 96);
    // Measures to the stages alone. The factor flattens the free zone to 56 sideways and 40 up and
    // down.
    const onRoad = stages.some(([sx, sy]) => Math.hypot(sx - x, (sy - y) * 1.4) < 56);
    const wet = area.water && ((y > 262 && y < 318) || (y > 606 && y < 680));
    // Things also keep 62 apart sideways but about 34 in depth, as the land is seen at a slant.
    if (hides || onRoad || wet || spots.some(([px, py]) => Math.hypot(px - x, (py - y) * 1.8) < 62)) continue;
    spots.push([x, y]);
    // Nearer things are larger: 0.9 at y 600, 1 at y 690.
    things.push(growth(area, next, x, y, 0.5 + (y - 240) / 900));
  }
  for (let tries = 0; tries < 150; tries += 1) {
    const [x, y] = [next() * mapWidth, 240 + next() * 500];
    if (stages.some(([sx, sy]) => Math.hypot(sx - x, (sy - y) * 1.6) < 50)) continue;
    things.push([
      y,
      tries % 4
        ? tuft(x, y, area.tufts[tries % 2] ?? '', 0.7 + next() * 0.5)
        : flower(x, y, area.flowers[tries % area.flowers.length] ?? '', 0.9),
    ]);
  }
  return { svg: svg + stand(things), box: [0, 190, mapWidth, mapBottom - 190] };
}

/** The other strip goes on at both ends of one: what grows there reaches over. */
const ends = [0, -stripWidth, stripWidth] as const;
/** Drawn a little further than a strip reaches, so that no edge shows where two meet. */
const OVER = 30;
const isSeen = (x: number): boolean => x > -110 && x < stripWidth + 110;

/** The trees behind the walk, and what grows before it. */
function growthAlong(area: Area, next: () => number, shift: number): Record<'behind' | 'before', Thing[]> {
  const [behind, before]: [Thing[], Thing[]] = [[], []];
  for (let x = 40; x < stripWidth - 30; x += 66 + next() * 34) {
    const one = trunk(area, next, x + shift, 138 + next() * 8, 0.98 + next() * 0.26);
    // Checked after the tree is made, because the draws must be spent either way. Skipping unseen
    // trees sooner would shift the later ones, and the halves at a seam would no longer match.
    if (isSeen(x + shift)) behind.push(one);
  }
  for (let tries = 0; tries < 46; tries += 1) {
    const [x, y] = [36 + next() * (stripWidth - 72) + shift, 404 + next() * 180];
    const one: Thing =
      tries < 9
        ? growth(area, next, x, Math.max(470, y), 0.9)
        : [
            y,
            tries % 3
              ? tuft(x, y, area.tufts[tries % 2] ?? '', 1 + next() * 0.5)
              : flower(x, y, area.flowers[tries % area.flowers.length] ?? '', 1.2),
          ];
    if (isSeen(x)) before.push(one);
  }
  return { behind, before };
}

/** A strip of the walk below the map; two of them repeat for ever. The heroes' feet are at 187 to 315. */
export function strip(area: Area, index: number, second: boolean): Backdrop {
  const seed = (other: boolean): number => index * 2 + (other ? 1 : 0) + 101;
  // The unshifted growth uses this strip's seed, the two shifted ones the other strip's. A tree at
  // 840 there appears here at -29, so both strips draw it.
  const grown = ends.map((shift) => growthAlong(area, random(seed(shift ? !second : second)), shift));
  const next = random(seed(second) + 100);
  const [light, mid, dark] = area.land;
  // The sway is 0 at both ends of the strip, so any two strips meet at the same height.
  const level = (y: number, sway: number): Points => [
    [-OVER, y],
    ...[0, 1, 2, 3, 4, 5, 6].map(
      (step) => [(step * stripWidth) / 6, y + (step % 6 === 0 ? 0 : step % 2 ? sway : -sway)] as const,
    ),
    [stripWidth + OVER, y],
  ];
  const band = (y: number, height: number, colours: Parameters<typeof shade>[0]): string =>
    rect(-OVER, y, stripWidth + 2 * OVER, height, 0, shade(colours));
  let svg =
    hill(level(54, 14), 400, [mid, dark]) +
    stand(grown.flatMap(({ behind }) => behind)) +
    band(130, 14, [
      [0, dark, 0],
      [1, dark, 0.6],
    ]);
  // The walk itself.
  const [pale, plain, rim] = area.road;
  svg += band(140, 240, [
    [0, rim],
    [0.08, plain],
    [0.5, pale],
    [1, plain],
  ]);
  // Points are 19.75 apart, 44 steps to a strip. The number is even, so x 0 and x 869 both fall on
  // a low point and the fringe runs on across the seam.
  const teeth = Array.from({ length: 47 }, (_, at) => {
    const x = ((at - 1) * stripWidth) / 44;
    return `L${round(x)} ${at % 2 ? 149 : 139}`;
  }).join('');
  svg +=
    path(`M${-OVER} 132V139${teeth}V132Z`, area.soil.grass[1]) +
    path(`M${-OVER} 134H${stripWidth + OVER}`, 'none', `stroke="${area.soil.grass[0]}" stroke-width="5"`);
  // Centres stay 40 from the ends and no spot reaches further than 30, so none is cut at a seam.
  for (let spot = 0; spot < 26; spot += 1)
    svg += ellipse(
      40 + next() * (stripWidth - 80),
      170 + next() * 150,
      10 + next() * 20,
      3 + next() * 3,
      area.road[2],
      see(0.3),
    );
  // The near land, down to the tabs.
  const near = level(350, 6);
  svg += hill(
    near.map(([x, y]) => [x, y + 14]),
    600,
    [light, mid, dark],
  );
  svg += patch(430, 460, 300, 80, area.bright, 0.5) + cliff(near, 22, index + (second ? 31 : 7), area.soil);
  return { svg: svg + stand(grown.flatMap(({ before }) => before)), box: [0, 0, stripWidth, 600] };
}

/** What passes by right before the eye. */
export function nearStrip(area: Area, index: number, second: boolean): Backdrop {
  const things = ends.flatMap((shift) => {
    // The same exchange of seeds as in strip: the unshifted list has this strip's own, the shifted
    // ones the other's.
    const next = random(index * 2 + (second === (shift === 0) ? 1 : 0) + 301);
    const list: Thing[] = [];
    for (let x = 60 + shift; x < stripWidth - 50 + shift; x += 120 + next() * 130) {
      const one =
        next() < 0.3 ? rock(x, 104, 1.6, area.rocks) : bush(x, 106, 1.4 + next() * 0.5, pick(area.trees, next));
      // The flower shares its plant's check, so the two are kept or dropped together.
      if (isSeen(x)) list.push(one, [110, flower(x + 70, 104, area.flowers[0] ?? '', 1.9)]);
    }
    return list;
  });
  return { svg: stand(things), box: [0, 0, stripWidth, 110] };
}
