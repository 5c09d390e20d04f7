/*
 * Turns each entry of grounds into one battle backdrop, built as a string of SVG. make looks the
 * ground up and hands it to scene, which merges the colours and then paints from back to front:
 * distance, land, floor, growth, borders, near corners, light, air and a dark lower edge. Later
 * pieces cover earlier ones, so the order of the additions is the order of depth. One seeded
 * random source runs through the whole picture, so an added or dropped draw moves whatever is
 * drawn after it.
 */
import {
  at,
  circle,
  dark,
  define,
  ellipse,
  group,
  line,
  mix,
  path,
  random,
  rect,
  see,
  shade,
} from '#content/art/lib/paint';
import type { Make } from '#content/job';
import { makeBackdrops } from '#content/art/scenes/parts/backdrop';
import { distance } from '#content/art/scenes/parts/far/distance';
import { props } from '#content/art/scenes/parts/far/props';
import { type Theme, themes } from '#content/art/scenes/parts/far/themes';
import { type Floor, floors, height, horizon, width } from './floors';
import { type Ground, type Hour, grounds } from './grounds';
import { outlined, stand } from './sides';

/** Where nothing grows between the fighters. */
const bare = new Set<Floor>(['tiles', 'planks', 'carpet', 'disc', 'ring', 'ice', 'embers']);

/** Grass and things, larger towards the player; the middle stays free for the fight. */
function growth(theme: Theme, floor: Floor, next: () => number): string {
  const deep = height - horizon;
  const grown: [y: number, svg: string][] = [];
  // Two draws: the first picks the side, the second a place within 70 of that edge.
  const aside = (): number => (next() > 0.5 ? next() * 70 : width - next() * 70);
  const anywhere = (): number => (bare.has(floor) ? aside() : next() * width);
  for (let index = 0; index < 40; index += 1) {
    // One tuft falls in each fortieth of the depth, so none of it stays empty: index 10 with a
    // draw of 0.5 gives 0.2625. As part stays below 1, y ends 14 above the lower edge.
    const part = (index + next()) / 40;
    const y = horizon + 36 + part * (deep - 50);
    grown.push([y, at(anywhere(), y, props.tuft(theme.grass), 0.45 + part * 0.85)]);
  }
  for (let index = 0; index < 20; index += 1) {
    const part = (index + next()) / 20;
    const y = horizon + 46 + part * (deep - 60);
    // The theme needs at least one thing: with an empty list the fallback is undefined too, and
    // taking it apart throws.
    const [prop, colour] = theme.things[Math.floor(next() * theme.things.length)] ?? theme.things[0]!;
    const small = prop === 'flower';
    // At part 0.5 the base is 0.64, which makes a flower 0.74, a lamp 0.64 and other things about
    // 0.4.
    const size = (0.34 + part * 0.6) * (small ? 1.15 : prop === 'lamp' ? 1 : 0.62);
    const x = small ? anywhere() : aside();
    const shadow = small || prop === 'puddle' ? '' : ellipse(x, y, 36 * size, 8 * size, theme.ground[2], see(0.55));
    grown.push([y, shadow + at(x, y, props[prop](colour), size)]);
  }
  return inOrder(grown);
}

/**
 * Smaller y is further away and goes first, so nearer things cover it. The sort is stable, so
 * equal rows keep the order in which they were pushed.
 */
const inOrder = (grown: [y: number, svg: string][]): string =>
  grown
    .sort((one, two) => one[0] - two[0])
    .map((one) => one[1])
    .join('');

/** How far from the edge they stand, and how far down: most lie between the rows of fighters. */
const posts = [
  [156, 34, 0.5],
  [84, 66, 0.62],
  [22, 128, 0.78],
  [4, 262, 0.92],
  [0, 420, 1.04],
  [-4, 596, 1.16],
  [14, 760, 1.3],
] as const;

/** Everything partly in one colour, as through a haze. */
function hazed(colour: string, part: number): string {
  // Each channel keeps 1 - part of itself and gains part of the colour's. For '#946468' at 0.34,
  // red is 148 / 255 * 0.34, so 0.197 is added to about 0.66 of the old red. The colour must be
  // written with six digits, as the pairs are cut out by position.
  const rows = [1, 3, 5].map((from, row) => {
    const value = (Number.parseInt(colour.slice(from, from + 2), 16) / 255) * part;
    return `${[0, 1, 2].map((column) => (column === row ? 1 - part : 0)).join(' ')} 0 ${value.toFixed(3)}`;
  });
  const matrix = `<feColorMatrix values="${rows.join(' ')} 0 0 0 1 0"/>`;
  return define((id) => `<filter id="${id}" color-interpolation-filters="sRGB">${matrix}</filter>`);
}

/** Both sides are alike, but not quite. */
function border({ sides }: Ground, theme: Theme): string {
  const [, , tone] = theme.ground;
  const built = posts.flatMap(([x, y, size], row) => {
    const place = (side: number): [number, string] => {
      // The right side is one entry ahead: with three things, row 0 has number 0 on the left and 1
      // on the right. With one entry both sides match; an empty list throws.
      const [thing, colour] = sides[(row + (side > 0 ? 0 : 1)) % sides.length]!;
      const from = side > 0 ? x : width - x;
      // The right one is drawn 12 lower but sorted by the row's own y. Rows are at least 32 apart,
      // so this never puts it in the wrong order.
      return [horizon + y, stand(thing, colour, tone, from, horizon + y + (side > 0 ? 0 : 12), size, side)];
    };
    return [place(1), place(-1)];
  });
  // Paler than the fighters who stand before it.
  return group(inOrder(built), `filter="${hazed(theme.ground[0], 0.34)}"`);
}

const lights: Record<Hour, readonly [colours: readonly [string, string, string], mode: string, alpha: number] | null> =
  {
    day: null,
    evening: [['#6a5ad0', '#ffa878', '#c49ae8'], 'multiply', 0.62],
    dawn: [['#7a5ac0', '#ffb48a', '#5a6ab0'], 'screen', 0.42],
  };

/** The same place at another time of the day. */
function lightOf(hour: Hour, next: () => number): string {
  const light = lights[hour];
  // By day no number is drawn here, so the air dots fall elsewhere than at dawn or in the evening.
  if (!light) return '';
  const [[sky, low, ground], mode, alpha] = light;
  const stops = [
    [0, sky],
    [0.33, low],
    [0.5, ground],
    [1, ground],
  ] as const;
  const stars = Array.from({ length: 34 }, () =>
    circle(next() * width, next() * 250, 0.9 + next() * 1.6, '#ffffff', see(0.35 + next() * 0.5)),
  );
  return (
    group(rect(0, 0, width, height, 0, shade([...stops])), `style="mix-blend-mode:${mode}" opacity="${alpha}"`) +
    (hour === 'evening' ? stars.join('') : '')
  );
}

/** What differs from the area's map where people fight: those in dark clothes would sink into bare lava rock. */
const underFoot: Partial<Record<Ground['area'], Partial<Theme>>> = {
  scene_7: { ground: ['#946468', '#80565e', '#573646'], path: '#a4746e' },
};

export function scene(ground: Ground): string {
  // Later spreads win, and a list such as ground is replaced whole, not colour by colour.
  const theme: Theme = { ...themes[ground.area], ...underFoot[ground.area], ...ground.changes };
  const next = random(theme.seed);
  const tones = theme.ground;
  let svg = distance(theme, next, width, horizon);
  svg += path(
    `M0 ${horizon + 16}Q160 ${horizon + 2} 320 ${horizon + 14}T640 ${horizon + 10}V${height}H0Z`,
    shade([
      [0, tones[0]],
      [0.45, tones[1]],
      [1, tones[2]],
    ]),
  );
  for (let index = 0; index < 20; index += 1) {
    // The power pulls the draws towards 1, so more patches lie near the player: 0.5 becomes 0.57.
    const part = next() ** 0.8;
    const size = 0.35 + part * 0.9;
    svg += ellipse(
      next() * width,
      horizon + 40 + part * (height - horizon - 60),
      (70 + next() * 70) * size,
      (10 + next() * 8) * size,
      next() > 0.5 ? tones[0] : tones[2],
      see(0.3),
    );
  }
  svg += floors[ground.floor](theme, next) + growth(theme, ground.floor, next) + border(ground, theme);

  const [corner, cornerColour] = theme.corner;
  const near = outlined(corner, cornerColour, tones[2]);
  // The negative scale mirrors the right corner, so its height is given apart as a positive one.
  svg += at(24, height + 20, near, 2.1) + at(width - 18, height + 30, near, -2.3, 0, 2.3);
  const blade = dark(theme.grass, 0.22);
  // The outlined copy lies under the plain one, which leaves just a rim to be seen.
  const tuft = group(props.tuft(blade), line(mix('#2a1838', blade, 0.3), 4)) + props.tuft(blade);
  // On high there are only clouds.
  for (let index = 0; corner !== 'plume' && index < 16; index += 1)
    svg += at(index * 42 + next() * 20, height + 4, tuft, 1.8 + next() * 0.8);
  svg += lightOf(ground.hour ?? 'day', next);
  // Comes after the light, so these dots keep their own colours at any hour. Without theme.air the
  // loop ends at once.
  for (let index = 0; theme.air && index < 64; index += 1) {
    svg += circle(
      next() * width,
      next() * height,
      1.3 + next() * 3,
      theme.air[index % theme.air.length] ?? '#fff',
      see(0.5 + next() * 0.5),
    );
  }
  return (
    svg +
    rect(
      0,
      0,
      width,
      height,
      0,
      shade([
        [0, '#1a1040', 0],
        [0.8, '#1a1040', 0],
        [1, '#1a1040', 0.28],
      ]),
    )
  );
}

export const battles = Object.keys(grounds);

export const make: Make<string> = (name) => {
  const ground = grounds[name]!;
  return makeBackdrops({
    [`${name}_jpg`]: { svg: scene(ground), box: [0, 0, width, height], also: ground.also ?? [] },
  });
};
