import {
  type Stop,
  across,
  at,
  circle,
  ellipse,
  group,
  line,
  path,
  radial,
  random,
  rect,
  round,
  see,
  shade,
  veil,
} from '#content/art/lib/paint';

/** Outlines of scenery that stands near. */
export const bark = '#4B2A4E';
export const edge = (width = 2.6): string => line(bark, width);

export type Points = readonly (readonly [x: number, y: number])[];
/** Something that stands on the ground: what lies lower on the picture covers the rest. */
export type Thing = readonly [foot: number, svg: string];
export const stand = (things: readonly Thing[]): string =>
  [...things]
    .sort((one, two) => one[0] - two[0])
    .map((thing) => thing[1])
    .join('');

export function cloud(x: number, y: number, scale = 1, alpha = 1, below = '#DDEBFF'): string {
  const shape =
    path(
      'M-70 18Q-92 18-90 2Q-88-14-68-14Q-62-40-32-38Q-14-62 14-50Q36-60 50-36Q76-40 82-14Q100-12 96 6Q94 18 78 18Z',
      '#fff',
    ) + path('M-70 18Q-92 18-90 2Q-80 12-62 6Q-40 16-18 4Q4 16 28 2Q52 14 70 2Q86 6 96 2Q96 18 78 18Z', below);
  return group(at(x, y, shape, scale), alpha < 1 ? veil(alpha) : '');
}

export function sky(
  w: number,
  h: number,
  sunX: number,
  sunY: number,
  colours?: readonly Stop[],
  glow = '#FFF1BC',
): string {
  const rays = Array.from({ length: 9 }, (_, index) =>
    at(sunX, sunY, path('M0 0L-26-900H26Z', '#fff', see(0.09)), 1, index * 20 - 80),
  );
  return (
    rect(0, 0, w, h, 0, shade(colours ?? ['#3FA4EE', '#7FCBF8', '#C9ECFB', '#FFF1CC'])) +
    circle(
      sunX,
      sunY,
      330,
      radial([
        [0, glow, 0.95],
        [0.45, glow, 0.4],
        [1, glow, 0],
      ]),
    ) +
    rays.join('')
  );
}

export type MountainColours = readonly [light: string, dark: string, foot: string, snow?: string];
export function mountain(
  x: number,
  y: number,
  w: number,
  h: number,
  colours: MountainColours = ['#8FA8E0', '#7490D2', '#B9CBF2'],
): string {
  const [light, dark, foot, snow = '#fff'] = colours;
  const p = (dx: number, dy: number): string => `${round(w * dx)} ${round(-h * dy)}`;
  return at(
    x,
    y,
    path(
      `M${p(-0.5, 0)}L${p(-0.22, 0.5)}L${p(-0.12, 0.46)}L${p(0, 1)}L${p(0.16, 0.58)}L${p(0.25, 0.62)}L${p(0.5, 0)}Z`,
      shade([light, foot]),
    ) +
      path(
        `M${p(0, 1)}L${p(0.16, 0.58)}L${p(0.25, 0.62)}L${p(0.5, 0)}H${round(w * 0.1)}L${p(-0.03, 0.3)}L${p(0.04, 0.6)}Z`,
        shade([dark, foot]),
      ) +
      path(
        `M${p(0, 1)}L${p(-0.085, 0.64)}L${p(-0.04, 0.69)}L${p(-0.01, 0.6)}L${p(0.035, 0.7)}L${p(0.075, 0.62)}L${p(0.11, 0.71)}Z`,
        snow,
        see(0.92),
      ) +
      path(`M${p(0, 1)}L${p(0.035, 0.7)}L${p(0.075, 0.62)}L${p(0.11, 0.71)}Z`, '#7490D2', see(0.2)),
  );
}

/** Ground below a smooth ridge through the points, down to `bottom`. */
export function hill(points: Points, bottom: number, colours: readonly Stop[]): string {
  let d = '';
  points.forEach(([x, y], index) => {
    const before = points[index - 1];
    if (!before) d = `M${x} ${y}`;
    else {
      const middle = round((before[0] + x) / 2);
      d += `C${middle} ${before[1]} ${middle} ${y} ${x} ${y}`;
    }
  });
  return path(`${d}V${bottom}H${points[0]?.[0] ?? 0}Z`, shade(colours));
}
/** Points of a gentle ridge over a width. */
export function ridge(next: () => number, width: number, y: number, height: number, step: number): Points {
  const count = Math.ceil((width + 80) / step);
  return Array.from({ length: count + 1 }, (_, at): [number, number] => [
    -40 + at * step,
    Math.round(y - height * (at % 2 ? 0.55 + next() * 0.45 : next() * 0.4)),
  ]);
}

export const patch = (x: number, y: number, rx: number, ry: number, colour: string, alpha: number): string =>
  ellipse(
    x,
    y,
    rx,
    ry,
    radial([
      [0, colour, alpha],
      [1, colour, 0],
    ]),
  );

type Three = readonly [light: string, middle: string, dark: string];
export const leaves = {
  green: ['#A6E04A', '#5FB83A', '#2F8A3C'],
  lime: ['#C3E85A', '#86C63A', '#4A9A34'],
  pink: ['#FFB3D0', '#F58AB4', '#CF5F96'],
  gold: ['#FFD36A', '#F5A63A', '#CF7427'],
  teal: ['#7FE0C0', '#35A58A', '#1B6E68'],
  violet: ['#C9A0F0', '#8A5CC8', '#553090'],
  ash: ['#A88AA0', '#745068', '#4A3048'],
  frost: ['#FFFFFF', '#CFE6FA', '#8FB4E0'],
} satisfies Record<string, Three>;
export type Leaves = keyof typeof leaves;

export function tree(x: number, y: number, scale = 1, kind: Leaves = 'green'): Thing {
  const [light, middle, dark] = leaves[kind];
  const svg =
    ellipse(0, 0, 26, 7, '#1E4D2E', see(0.28)) +
    path('M-6 0Q-3-14-5-30H6Q4-12 8 0Z', across(['#A0663F', '#7A4A34']), edge(2.4)) +
    path(
      'M-28-30Q-44-44-30-60Q-32-80-12-82Q0-98 16-84Q36-82 33-60Q44-44 28-30Q14-22 0-27Q-14-22-28-30Z',
      shade([middle, dark]),
      edge(),
    ) +
    path('M-28-52Q-30-74-10-77Q2-90 14-79Q22-76 20-66Q10-70 4-62Q-6-70-14-60Q-22-62-28-52Z', light, see(0.85)) +
    circle(12, -46, 3.4, light, see(0.6)) +
    circle(-8, -42, 2.6, light, see(0.6));
  return [y, at(x, y, svg, scale)];
}

export const needles = {
  green: ['#5DB98A', '#2F8C6B', '#1F6A58'],
  far: ['#7FC7B0', '#58A997', '#3F8F84'],
  snow: ['#F4FAFF', '#7FB4C8', '#3F7F98'],
  night: ['#5A58A8', '#3A3880', '#26245C'],
  ash: ['#7A5068', '#523248', '#381C34'],
} satisfies Record<string, Three>;

export function pine(x: number, y: number, scale = 1, kind: keyof typeof needles = 'green', outline = true): Thing {
  const [light, middle, dark] = needles[kind];
  const tiers = [
    [0, 30, 30],
    [-18, 25, 28],
    [-36, 18, 26],
  ] as const;
  const svg = tiers
    .map(([foot, half, high], index) =>
      path(
        `M${-half} ${foot - 8}Q0 ${foot - 1} ${half} ${foot - 8}L0 ${foot - 8 - high}Z`,
        shade([index === 2 ? light : middle, index === 2 ? middle : dark]),
        outline ? edge(2.2) : '',
      ),
    )
    .join('');
  return [y, at(x, y, rect(-4, -10, 8, 12, 1, '#7A4A34', outline ? edge(2) : '') + svg, scale)];
}

export function bush(x: number, y: number, scale = 1, kind: Leaves = 'green'): Thing {
  const [light, middle, dark] = leaves[kind];
  const svg =
    path('M-36 0Q-46-16-28-22Q-22-38-6-32Q8-44 20-30Q38-30 34-12Q42-4 34 0Z', shade([middle, dark]), edge(2.4)) +
    path('M-28-16Q-20-32-6-27Q6-38 17-26Q8-26 4-20Q-6-26-12-17Q-20-20-28-16Z', light, see(0.85));
  return [y, at(x, y, svg, scale)];
}

export function rock(x: number, y: number, scale = 1, colours: Three = ['#F1EEF6', '#D9D3E2', '#9B91AE']): Thing {
  const svg =
    path('M-20 0L-22-10L-10-20L6-18L18-9L20 0Z', shade([colours[1], colours[2]]), edge(2.4)) +
    path('M-10-20L6-18L2-8L-12-7Z', colours[0]);
  return [y, at(x, y, svg, scale)];
}

export function flower(x: number, y: number, colour: string, scale = 1): string {
  const petals = [0, 72, 144, 216, 288].map((turn) => at(0, -10, circle(0, -3.6, 2.7, colour), 1, turn)).join('');
  return at(x, y, path('M0 0V-8', 'none', line('#2E8640', 2)) + petals + circle(0, -10, 2, '#FFE27A'), scale);
}
export const tuft = (x: number, y: number, colour: string, scale = 1): string =>
  at(x, y, path('M-7 0Q-7-6-10-9Q-4-7-3-1Q-2-9 0-13Q2-8 3-1Q5-7 10-9Q7-5 7 0Z', colour), scale);

export type Road = readonly [d: string, width: number];
export const sandy: Three = ['#FBE9BE', '#F2D9A0', '#C99B62'];
/** Roads that run into each other. */
export const roads = (list: readonly Road[], [light, middle, rim]: Three = sandy): string =>
  list.map(([d, width]) => path(d, 'none', line(rim, width + 7))).join('') +
  list.map(([d, width]) => path(d, 'none', line(middle, width))).join('') +
  list
    .map(([d, width]) => at(-width * 0.1, -width * 0.06, path(d, 'none', line(light, width * 0.45) + see(0.8))))
    .join('');
export const road = (d: string, width: number, tones?: Three): string => roads([[d, width]], tones);

export const waters = {
  blue: ['#7FD4FA', '#3FA8EC', '#D8C48C', '#5FA84A'],
  ice: ['#E4F6FF', '#A4D8F8', '#FFFFFF', '#B8D0EC'],
  lava: ['#FFE27A', '#FF8A2A', '#8A2A2A', '#4A1C30'],
  ink: ['#B08AF0', '#5A2AA8', '#2A1650', '#241A50'],
} as const;
export function river(d: string, width: number, kind: keyof typeof waters = 'blue'): string {
  const [light, middle, shore, outer] = waters[kind];
  const glints = (dash: string, dy: number, w: number): string =>
    at(0, dy, path(d, 'none', `${line('#fff', w)} stroke-dasharray="${dash}" ${see(0.85)}`));
  return (
    path(d, 'none', line(outer, width + 12)) +
    path(d, 'none', line(shore, width + 6)) +
    path(d, 'none', line(middle, width)) +
    at(0, -width * 0.14, path(d, 'none', line(light, width * 0.5))) +
    glints('16 46', 0, 2.4) +
    glints('8 60', width * 0.24, 2)
  );
}

export interface Soil {
  grass: readonly [string, string];
  rim: string;
  earth: readonly [string, string, string];
  stones: readonly [string, string];
}
export const meadowSoil: Soil = {
  grass: ['#A6E25A', '#6FBE42'],
  rim: '#D2F58C',
  earth: ['#D9A66A', '#A87046', '#7E5236'],
  stones: ['#E9C08A', '#8A5A3A'],
};

/** The front face of a terrace: earth with stones, and ragged grass that hangs over it. */
export function cliff(points: Points, height: number, seed: number, soil = meadowSoil): string {
  const next = random(seed);
  const along: [number, number][] = [];
  points.forEach(([x, y], index) => {
    const after = points[index + 1];
    if (!after) return void along.push([x, y]);
    const count = Math.max(1, Math.round(Math.abs(after[0] - x) / 14));
    for (let k = 0; k < count; k += 1) {
      const part = k / count;
      along.push([x + (after[0] - x) * part, y + (after[1] - y) * part * part * (3 - 2 * part)]);
    }
  });
  const trace = (list: readonly (readonly [number, number])[], dy: number): string =>
    list.map(([x, y]) => `${round(x)} ${round(y + dy)}`).join('L');
  const back = [...along].reverse();
  const stones = along
    .filter(() => next() > 0.35)
    .map(([x, y]) =>
      rect(
        x + next() * 6,
        y + height * (0.42 + next() * 0.3),
        8 + next() * 9,
        4 + next() * 3,
        2.4,
        soil.stones[next() > 0.5 ? 0 : 1],
        see(0.75),
      ),
    );
  const fringe = back.slice(1).map(([x, y], index) => {
    const [fromX, fromY] = back[index] as [number, number];
    return `L${round(fromX)} ${round(fromY + 3)}Q${round((x + fromX) / 2)} ${round((y + fromY) / 2 + 11 + next() * 9)} ${round(x)} ${round(y + 3)}`;
  });
  return (
    path(`M${trace(along, 0)}L${trace(back, height)}Z`, shade(soil.earth)) +
    stones.join('') +
    path(`M${trace(back, height)}`, 'none', line('#2A3A46', 7) + see(0.3)) +
    path(`M${trace(along, -5)}${fringe.join('')}Z`, shade(soil.grass)) +
    path(`M${trace(along, -5)}`, 'none', line(soil.rim, 2.6) + see(0.9))
  );
}

export function stairs(x: number, y: number, w: number, h: number, steps = 4): string {
  const [left, right, each] = [x - w / 2, x + w / 2, (h + 4) / steps];
  const treads = Array.from(
    { length: steps },
    (_, at) =>
      rect(left, y + at * each - 1, w, each + 1, 0, '#A08FB8') +
      rect(left, y + at * each - 1, w, each * 0.58, 0, '#F0E9DC'),
  );
  return (
    path(
      `M${left - 7} ${y + h + 4}V${y - 3}h7v${h + 7}ZM${right + 7} ${y + h + 4}V${y - 3}h-7v${h + 7}Z`,
      '#B9ADD4',
      edge(2.2),
    ) +
    treads.join('') +
    path(`M${left} ${y - 2}V${y + h + 4}M${right} ${y - 2}V${y + h + 4}`, 'none', edge(2))
  );
}

export function plaza(x: number, y: number, rx: number, ry: number): string {
  const rings = [0.78, 0.52].map((part) => ellipse(x, y, rx * part, ry * part, 'none', line('#CFA573', 2.4)));
  const seams = Array.from({ length: 16 }, (_, index) => {
    const [cos, sin] = [Math.cos((index * Math.PI) / 8), Math.sin((index * Math.PI) / 8)];
    const point = (part: number): string => `${round(x + rx * part * cos)} ${round(y + ry * part * sin)}`;
    return path(`M${point(0.52)}L${point(0.99)}`, 'none', line('#CFA573', 2.2));
  });
  return (
    ellipse(x, y + 6, rx, ry, '#A87F58') +
    ellipse(x, y, rx, ry, shade(['#FBE9C4', '#EBCB96'])) +
    rings.join('') +
    seams.join('') +
    ellipse(x - rx * 0.2, y - ry * 0.2, rx * 0.6, ry * 0.5, '#fff', see(0.18))
  );
}

export function bridge(x: number, y: number, w: number, h: number): string {
  const planks = Array.from({ length: Math.round(h / 7) - 1 }, (_, at) =>
    path(`M${x - w / 2 + 1} ${round(y - h / 2 + (at + 1) * 7)}H${x + w / 2 - 1}`, 'none', line('#7A4322', 1.8)),
  );
  const rails = [-1, 1].map((side) => {
    const post = x + (side * w) / 2;
    return (
      rect(post - 4, y - h / 2 - 8, 8, h + 10, 3, across(['#C98A4C', '#8A5028']), edge(2.4)) +
      circle(post, y - h / 2 - 8, 5.4, '#F2C27E', edge(2.2)) +
      circle(post, y + h / 2 + 1, 5.4, '#F2C27E', edge(2.2))
    );
  });
  return (
    rect(x - w / 2, y - h / 2 + 5, w, h, 3, '#1E4D2E', see(0.3)) +
    rect(x - w / 2, y - h / 2, w, h, 3, shade(['#E0A868', '#B5733C']), edge()) +
    planks.join('') +
    rails.join('')
  );
}

export const lantern = (x: number, y: number): Thing => [
  y,
  at(
    x,
    y,
    ellipse(0, 1, 12, 4, '#1E4D2E', see(0.3)) +
      path('M0 0V-46', 'none', line(bark, 5)) +
      circle(
        0,
        -54,
        24,
        radial([
          [0, '#FFF3A0', 0.7],
          [1, '#FFF3A0', 0],
        ]),
      ) +
      path('M-8-46L-10-62H10L8-46Z', shade(['#FFF6B8', '#FFC445']), edge(2.4)) +
      path('M-13-62L0-72L13-62Z', '#5A3F82', edge(2.4)),
  ),
];
