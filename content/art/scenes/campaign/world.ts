import { worldAreas } from '#modules/campaign/stages/world/worldAreas';
import {
  at,
  circle,
  ellipse,
  emoji,
  fading,
  line,
  path,
  random,
  rect,
  round,
  see,
  shade,
} from '#content/art/lib/paint';
import { type Backdrop, makeBackdrops } from '#content/art/scenes/parts/backdrop';
import { landmarks } from '#content/art/scenes/parts/far/landmarks';
import {
  bark,
  bush,
  cloud,
  edge,
  flower,
  patch,
  pine,
  rock,
  stand,
  type Thing,
  tree,
} from '#content/art/scenes/parts/land';
import type { Make } from '#content/job';
import { type Area, areas } from './areas';

const [width, height] = [800, 2401];

/** What stands on the areas, from the lowest to the highest. */
const marks: readonly (() => string)[] = [
  () => at(-170, -46, landmarks.castle(), 0.56),
  () => at(-210, -42, landmarks.pyramids(), 0.56),
  () =>
    ellipse(40, 8, 104, 34, '#FFF6D8') +
    ellipse(40, 6, 94, 28, shade(['#3FA8EC', '#8FE4F4'])) +
    at(
      -118,
      -24,
      path('M-16 0L-11-92H11L16 0Z', '#FFF6EA', edge()) +
        path('M-14-28L-13-48H13L14-28ZM-11.5-72L-11-92H11L11.500-72Z', '#F2705A') +
        rect(-12, -112, 24, 20, 3, '#FFE27A', edge(2.4)) +
        path('M-17-112L0-130L17-112Z', '#D8483C', edge(2.4)),
    ) +
    emoji('sailboat', 42, -14, 54, 2.2),
  () => at(-170, -40, landmarks.quarry(), 0.5),
  () =>
    [tree(-80, -34, 1.8, 'teal'), tree(70, -40, 2, 'green'), tree(0, -20, 1.7, 'teal')]
      .map((thing) => thing[1])
      .join(''),
  () => at(-190, -34, landmarks.peaks(), 0.56),
  () => at(-180, -34, landmarks.volcano(), 0.56),
  () => at(-226, -34, landmarks.darkCastle(), 0.54),
];

/** An island in the sky: land above, earth and roots of rock below. */
function isle(area: Area, index: number): string {
  const { x, y, w } = worldAreas[index]!;
  const [rx, ry] = [w / 2, w * 0.2];
  const next = random(index + 401);
  const roots = Array.from({ length: 9 }, (_, at_) => {
    const place = -rx * 0.86 + (at_ * rx * 1.72) / 8;
    const deep = 46 + Math.cos((place / rx) * 1.5) * (70 + next() * 50);
    return `L${round(place - 12)} ${round(34 + deep * 0.5)}L${round(place + 4)} ${round(20 + deep)}`;
  });
  const things: Thing[] = [];
  for (let tries = 0; tries < 90 && things.length < 15; tries += 1) {
    const angle = next() * Math.PI * 2;
    const far = 0.45 + next() * 0.44;
    const [px, py] = [Math.cos(angle) * rx * far, Math.sin(angle) * ry * far];
    // The middle is free for the player's mark and the area's name.
    if (py < -ry * 0.2 || (Math.abs(px) < 92 && py > -10)) continue;
    if (
      things.some(
        (thing) =>
          Math.abs(thing[0] - py) < 13 && Math.abs(Number(/translate\((-?[\d.]+)/.exec(thing[1])?.[1]) - px) < 34,
      )
    )
      continue;
    const kind = next();
    const [name, size] = (area.palms ?? area.signs)[Math.floor(next() * (area.palms ?? area.signs).length)] ?? [
      'rock',
      30,
    ];
    if (area.palms || kind > 0.82) things.push([py, at(px, py, emoji(name, 0, -size * 0.3, size * 0.66, 1.8))]);
    else if (kind < area.cold) things.push(pine(px, py, 0.62, area.pines));
    else if (kind < 0.66) things.push(tree(px, py, 0.56, area.trees[Math.floor(next() * area.trees.length)]));
    else things.push(kind < 0.74 ? rock(px, py, 0.6, area.rocks) : bush(px, py, 0.5, area.trees[0]));
  }
  const specks = Array.from({ length: 9 }, () =>
    flower((next() - 0.5) * rx * 1.3, next() * ry * 0.7, area.flowers[0] ?? '#fff', 0.8),
  ).join('');
  return at(
    x,
    y,
    path(`M${-rx} 0${roots.join('')}L${rx} 0Z`, shade([area.soil.earth[1], area.soil.earth[2], '#4A3A6A']), edge(4)) +
      ellipse(0, 22, rx, ry, shade(area.soil.earth), edge(4)) +
      ellipse(0, 0, rx, ry, shade(area.land), edge(4)) +
      ellipse(0, -3, rx - 5, ry - 4, 'none', line(area.soil.rim, 3) + see(0.8)) +
      patch(-rx * 0.2, -ry * 0.1, rx * 0.6, ry * 0.5, area.bright, 0.6) +
      marks[index]!() +
      ellipse(0, ry * 0.36, 84, 24, area.road[1], line(area.road[2], 3)) +
      specks +
      stand(things),
  );
}

function world(): string {
  const steps = worldAreas.slice(0, -1).map(({ x, y }, index) => {
    const next = worldAreas[index + 1]!;
    const bend = (x + next.x) / 2 + (index % 2 ? -150 : 150);
    return `M${x} ${y + 30}Q${bend} ${(y + next.y) / 2} ${next.x} ${next.y + 40}`;
  });
  const way = steps.join('');
  return (
    path(way, 'none', line(bark, 15) + see(0.55)) +
    path(way, 'none', `${line('#FFF3D0', 9)} stroke-dasharray="3 19"`) +
    [...areas.keys()]
      .reverse()
      .map((index) => isle(areas[index]!, index))
      .join('')
  );
}

function skies(): string {
  const next = random(77);
  const tall = 1720;
  let svg = rect(0, 0, 720, tall, 0, shade(['#2A1E6A', '#6A4AB8', '#D88AC0', '#FFD0A0', '#A8E0F8', '#6FC0F4']));
  for (let index = 0; index < 60; index += 1)
    svg += circle(next() * 720, next() * 480, 0.8 + next() * 1.8, '#fff', see(0.4 + next() * 0.6));
  svg += circle(360, 900, 420, fading('#FFF0C8', 0.8));
  for (let index = 0; index < 22; index += 1)
    svg += cloud(next() * 720, 420 + next() * 1280, 0.6 + next() * 0.9, 0.75, '#E4E8FB');
  return svg;
}

const shadeUnder = (x: number, y: number, size: number): string =>
  ellipse(x, y + 10 * size, 96 * size, 26 * size, fading('#7F93D6', 0.5));

/** Lies on the land of an area that isn't open yet; what stands highest there looks out. */
const veilOfCloud =
  ellipse(0, 26, 330, 110, fading('#ffffff', 0.8)) +
  (
    [
      [
        [-84, -34, 1.2],
        [88, -40, 1.25],
      ],
      [
        [-176, 20, 1.2],
        [174, 16, 1.25],
        [0, 8, 1.4],
      ],
      [
        [-92, 68, 1.2],
        [104, 72, 1.25],
      ],
    ] as const
  )
    // Each row throws its shade on the one before it.
    .map((row) => row.map(([x, y, size]) => cloud(x, y, size, 1, '#C6D3F6') + shadeUnder(x, y, size)).join(''))
    .join('');

/** Stands still before the lowest edge, thick where the way back lies. */
const bankOfCloud = (
  [
    [340, 166, 1],
    [480, 170, 1.1],
    [630, 166, 1.05],
    [770, 162, 1.1],
    [210, 132, 1],
    [70, 112, 1.3],
    [150, 128, 1.3],
  ] as const
)
  .map(([x, y, size]) => cloud(x, y, size, 1, '#D4DEF8'))
  .join('');

const parts: Record<string, () => Record<string, Backdrop>> = {
  'upper world': () => ({ worldmap_qian1_png: { svg: world(), box: [0, 0, width, 1200], scale: 1.5 } }),
  'lower world': () => ({ worldmap_qian2_png: { svg: world(), box: [0, 1200, width, height - 1200], scale: 1.5 } }),
  'sky of the world': () => ({
    guanka_worldMap_Bg_jpg: { svg: skies(), box: [0, 0, 720, 1720], scale: 1 },
    guanka_yun_png: { svg: veilOfCloud, box: [-430, -209.5, 860, 419] },
    worldmap_yun_qian_png: { svg: bankOfCloud, box: [0, 0, width, 140] },
  }),
};
export const worldParts = Object.keys(parts);
export const make: Make<string> = (name) => makeBackdrops(parts[name]?.() ?? {}, ['worldMapCore']);
