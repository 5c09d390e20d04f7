/*
 * Draws what stands at the edges of a battlefield, as SVG strings measured from the middle of the
 * thing's foot, with negative y going up. The drawings here are joined with the shared props into
 * one table. outlined takes a drawing from it and adds a rim and, where one is set, a glow; stand
 * calls outlined, lays a shadow under the result and puts it in place. A flip of -1 mirrors the
 * thing but leaves its height and its shadow as they are.
 */
import { at, circle, dark, ellipse, fading, group, light, line, mix, path, rect, see } from '#content/art/lib/paint';
import { type Prop, props } from '#content/art/scenes/parts/far/props';

/**
 * An awning of six stripes side by side, in turn the given colour and cream. For a half of 66 they
 * start at -66, -44, -22, 0, 22 and 44, each 22 wide.
 */
const stripes = (c: string, top: number, low: number, half: number): string =>
  [0, 1, 2, 3, 4, 5]
    .map((index) => {
      const x = -half + (index * half) / 3;
      const w = half / 3;
      // The upper edge is drawn in to 0.72 of the lower one, which makes the awning slope; the
      // curve at the end hangs a scallop from each stripe.
      return path(`M${x * 0.72} ${top}h${w * 0.72}L${x + w} ${low}q${-w / 2} 14 ${-w} 0Z`, index % 2 ? '#fff4dc' : c);
    })
    .join('');

/** What borders a battlefield, standing at 0, 0 and 100 to 150 high, in one colour with its own lights and shadows. */
const own = {
  // The rails come first so that the posts cover them. As in most drawings here, the right part is
  // painted again in a darker shade, so the light seems to come from the left.
  fence: (c: string) =>
    path('M-62-52H62V-42H-62ZM-62-28H62V-18H-62Z', dark(c, 0.12)) +
    [-48, 0, 48]
      .map(
        (x) =>
          path(`M${x - 8} 0V-62L${x}-72L${x + 8}-62V0Z`, c) + path(`M${x + 2} 0V-70L${x + 8}-62V0Z`, dark(c, 0.22)),
      )
      .join(''),
  column: (c: string) =>
    path('M-26 0V-12H26V0ZM-18-12V-118H18V-12ZM-26-118V-134H26V-118Z', c) +
    path('M4-12V-118H18V-12ZM4 0V-12H26V0ZM4-118V-134H26V-118Z', dark(c, 0.18)) +
    path('M-9-20V-110M3-20V-110', 'none', line(dark(c, 0.28), 3)),
  // Has the foot and width of the column, so the two look like the same building; the lighter
  // block beside it is the piece that fell.
  stump: (c: string) =>
    path('M-26 0V-12H26V0ZM-18-12V-66L-8-56L0-74L10-60L18-68V-12Z', c) +
    path('M4-12V-66L10-60L18-68V-12ZM4 0V-12H26V0Z', dark(c, 0.18)) +
    path('M34 0L30-18L46-26L58-10L54 0Z', light(c, 0.1)),
  // The colour reaches just the awning; wood and fruit keep theirs. The awning is last because it
  // hides the tops of the poles. The fruit colours are looked up by index, so a fifth fruit needs
  // a fifth colour.
  stall: (c: string) =>
    path('M-54 0V-90H-46V0ZM46 0V-90H54V0Z', '#8a5a3a') +
    path('M-56 0V-38H56V0Z', '#b97f4a') +
    path('M-56-38H56V-30H-56Z', '#d79c62') +
    [-36, -12, 12, 36]
      .map((x, index) => circle(x, -45, 9, ['#ff8a4a', '#ffd23a', '#8ad05a', '#ff8a4a'][index]!))
      .join('') +
    stripes(c, -122, -84, 66),
  // The shaded half ends at x 2, where the notch in the cloth has its tip, so fold and notch line
  // up.
  banner: (c: string) =>
    path('M-4 0V-150H4V0ZM-30-144H34V-137H-30Z', '#8a6242') +
    path('M-24-138H28V-56L2-74L-24-56Z', c) +
    path('M2-138H28V-56L2-74Z', dark(c, 0.18)) +
    path('M2-122L8-108L22-106L12-96L15-82L2-89L-11-82L-8-96L-18-106L-4-108Z', '#ffd65a'),
  icicle: (c: string) =>
    path('M-52 0L-46-56L-32-40L-20-112L-2-58L10-138L28-52L40-74L54 0Z', c) +
    path('M10-138L28-52L40-74L54 0H8Z', dark(c, 0.16)) +
    path('M-20-112L-10-84L-22-20L-30-44ZM10-138L14-92L2-30L0-60Z', light(c, 0.7)),
  cart: (c: string) =>
    path('M-50-26H50L58-74H-58Z', c) +
    path('M10-26H50L58-74H10Z', dark(c, 0.2)) +
    path('M-60-74H60V-65H-60Z', '#7a7890') +
    path('M-48-74L-36-96L-18-88L-4-108L16-92L34-98L48-74Z', '#f2b84a') +
    path('M-36-96L-18-88L-24-76H-44ZM-4-108L16-92L4-78L-10-84Z', '#ffe28a') +
    circle(-30, -14, 14, '#5a5870') +
    circle(30, -14, 14, '#5a5870') +
    circle(-30, -14, 5, '#b9bcd2') +
    circle(30, -14, 5, '#b9bcd2'),
  crates: (c: string) =>
    rect(-50, -52, 52, 52, 4, c) +
    rect(6, -44, 44, 44, 4, dark(c, 0.1)) +
    rect(-28, -96, 46, 44, 4, light(c, 0.14)) +
    path('M-42-44L-6-8M-6-44L-42-8M14-36L42-8M42-36L14-8M-20-88L10-60', 'none', line(dark(c, 0.34), 5)),
  // Cap and shade share the curve on the right, so a change to one outline has to be made in the
  // other as well.
  toadstool: (c: string) =>
    path('M-15 0Q-9-40-14-74H14Q9-40 17 0Z', '#f1e4d2') +
    path('M2 0Q8-40 2-74H14Q9-40 17 0Z', '#d3bfc4') +
    path('M-62-66Q-58-132 0-134Q58-132 62-66Q0-44-62-66Z', c) +
    path('M12-57Q30-100 14-133Q58-128 62-66Q40-58 12-57Z', dark(c, 0.18)) +
    ellipse(-28, -98, 12, 10, '#fff6e0') +
    ellipse(6, -112, 8, 7, '#fff6e0') +
    ellipse(32, -84, 10, 8, '#fff6e0'),
  tomb: (c: string) =>
    path('M-50 0V-10H50V0Z', dark(c, 0.2)) +
    path('M-34-10V-72Q-34-106 0-106Q34-106 34-72V-10Z', c) +
    path('M6-10V-105Q34-102 34-72V-10Z', dark(c, 0.18)) +
    path('M-5-86H5V-74H17V-64H5V-36H-5V-64H-17V-74H-5Z', dark(c, 0.4)),
  idol: (c: string) =>
    path('M-34 0L-30-104Q0-128 30-104L34 0Z', c) +
    path('M8 0V-118Q22-114 30-104L34 0Z', dark(c, 0.18)) +
    path('M-20-82H-4V-70H-20ZM6-82H22V-70H6ZM-16-38H18V-26H-16Z', dark(c, 0.46)) +
    path('M-6-66H8L12-48H-10Z', light(c, 0.24)) +
    path('M-32-100Q0-124 32-100L30-90Q0-110-30-90Z', '#6fb45a'),
  // The three numbers are the lower edges of the three openings, on which the books stand. Seven
  // books, 13 apart and 11 wide, end at 44, inside the opening's 48.
  books: (c: string) =>
    path('M-56 0V-138H56V0Z', c) +
    path('M-48-130H48V-94H-48ZM-48-86H48V-50H-48ZM-48-42H48V-8H-48Z', dark(c, 0.42)) +
    [-94, -50, -8]
      .flatMap((y, shelf) =>
        [0, 1, 2, 3, 4, 5, 6].map((book) => {
          // Gives 22 to 32, which fits under the lowest opening's 34. Book 3 on shelf 1 has 26 %
          // 11 = 4, so it is 26 high. No chance is involved: the shelf looks the same each time.
          const high = 22 + ((book * 7 + shelf * 5) % 11);
          const colour = ['#e85a5a', '#4fa8e8', '#ffd05a', '#8a5ad0', '#5ac08a'][(book * 2 + shelf) % 5]!;
          return rect(-45 + book * 13, y - high, 11, high, 1.5, colour);
        }),
      )
      .join(''),
  // The gold is painted over the lid and the front band over the gold, so the coins seem to lie
  // inside.
  coffer: (c: string) =>
    path('M-48 0V-40H48V0Z', c) +
    path('M-48-44Q-48-78-26-78H26Q48-78 48-44Z', light(c, 0.12)) +
    path('M-44-44Q-30-62-14-54Q0-68 16-54Q34-62 44-44Z', '#ffd23a') +
    path('M-48-40H48V-30H-48ZM-9-42H9V-18H-9Z', '#f7c85a') +
    circle(0, -29, 4, '#7a4a2a') +
    ellipse(-60, -4, 13, 7, '#ffc83a') +
    ellipse(62, -5, 15, 8, '#ffd95a'),
  torch: (c: string) =>
    path('M-5 0V-84H5V0ZM-16-84H16L11-68H-11Z', c) +
    path('M-14-84Q-20-104-4-116Q-4-108 2-106Q0-124 10-134Q8-118 17-108Q22-94 14-84Z', '#ff8a2a') +
    path('M-7-84Q-9-96 1-103Q9-94 7-84Z', '#ffe27a'),
} satisfies Record<string, (colour: string) => string>;

/**
 * A drawing from here wins over a shared prop of the same name.
 */
const things = { ...props, ...own };
export type Side = keyof typeof own | Prop;

const glows: Partial<Record<Side, string>> = { torch: '#ffb04a', lamp: '#ffc95a', mushroom: '#c8ffe8' };

/** It has an outline, as all that stands near; a quieter one than the fighters'. */
export function outlined(side: Side, colour: string, ground: string): string {
  const glow = glows[side];
  // Lights have no edge.
  if (side === 'lamp' || side === 'mushroom') return things[side](colour);
  // Drawn twice: below with a line of 6, above without it. The upper copy covers the inner half of
  // the line, so a rim of 3 stays outside and no seams show between the parts.
  const inner = things[side](colour);
  return (
    (glow ? circle(0, -104, 80, fading(glow, 0.6)) : '') + group(inner, line(mix('#2a1838', ground, 0.25), 6)) + inner
  );
}

/** A thing on its shadow. */
export const stand = (
  side: Side,
  colour: string,
  ground: string,
  x: number,
  y: number,
  size: number,
  flip = 1,
): string =>
  ellipse(x, y, 58 * size, 11 * size, dark(ground, 0.3), see(0.5)) +
  at(x, y, outlined(side, colour, ground), size * flip, 0, size);
