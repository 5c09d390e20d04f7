import { buildingSites } from '#modules/main/city/buildingPlaces';
import { across, ellipse, emoji, path, random, see, shade } from '#content/art/lib/paint';
import type { Backdrop } from '#content/art/scenes/parts/backdrop';
import {
  type Points,
  type Road,
  type Thing,
  bridge,
  bush,
  cliff,
  cloud,
  edge,
  flower,
  hill,
  lantern,
  leaves,
  mountain,
  patch,
  pine,
  plaza,
  ridge,
  river,
  road,
  roads,
  rock,
  sky,
  stairs,
  stand,
  tree,
  tuft,
} from '#content/art/scenes/parts/land';

const bottom = 1400;

/** Sky and mountains; stays at its height while the town scrolls up and down. */
export function heaven(): Backdrop {
  const next = random(5);
  const width = 1480;
  let svg = sky(width, 700, 760, 400);
  const peaks = [
    [90, 350, 210],
    [330, 300, 160],
    [560, 380, 250],
    [840, 300, 170],
    [1060, 400, 270],
    [1300, 320, 190],
    [1480, 300, 220],
  ] as const;
  for (const [x, w, h] of peaks)
    svg += mountain(x, 440, w, h * 1.2, h < 200 ? ['#A3B8EA', '#8CA5E0', '#CAD8F7'] : undefined);
  const clouds = [
    [150, 150, 0.95],
    [420, 110, 0.6],
    [690, 170, 0.8],
    [980, 120, 0.95],
    [1260, 180, 0.7],
    [1430, 110, 0.6],
  ] as const;
  for (const [x, y, size] of clouds) svg += cloud(x, y, size, 0.9);
  svg += hill(ridge(next, width, 420, 60, 150), 700, ['#A9D8D4', '#7FC6AE']);
  return { svg, box: [0, 0, width, 660], scale: 1.35 };
}

/** Where the Hero Hall stands, in the layer of the far hills. */
const [HALL] = buildingSites[16];
/** Around the Hero Hall. */
export function farHills(): Backdrop {
  const next = random(8);
  const width = 1700;
  const line: Points = [
    [-20, 430],
    [140, 402],
    [340, 428],
    [540, 404],
    [720, 436],
    [913, 424],
    [1110, 436],
    [1290, 392],
    [1450, 424],
    [1600, 398],
    [1740, 430],
  ];
  let svg = hill(line, 700, ['#9FD3C8', '#7CC8A4', '#6FBFA0']);
  for (let index = 0; index < 78; index += 1) {
    const x = index * 22 + next() * 12;
    const near = line.reduce((best, point) => (Math.abs(point[0] - x) < Math.abs(best[0] - x) ? point : best));
    if (Math.abs(x - HALL) > 100) svg += pine(x, near[1] + 20 + next() * 16, 0.42 + next() * 0.24, 'far', false)[1];
  }
  svg += hill(
    line.map(([x, y]) => [x, y + 36]),
    700,
    ['#A5DC74', '#8BD05E', '#6DBB58'],
  );
  svg +=
    patch(HALL, 560, 230, 50, '#E6FA9A', 0.7) +
    road(`M${HALL} 575C${HALL - 10} 600 ${HALL + 20} 630 ${HALL + 6} 680`, 26);
  return { svg, box: [0, 330, width, 330], scale: 1.2 };
}

/** Below the Beast Cave. */
export function middleHills(): Backdrop {
  const next = random(13);
  const width = 1812;
  // A valley lets the Hero Hall be seen.
  const line: Points = [
    [-40, 520],
    [130, 506],
    [300, 540],
    [480, 520],
    [640, 552],
    [780, 622],
    [960, 634],
    [1130, 626],
    [1270, 556],
    [1440, 510],
    [1620, 538],
    [1860, 512],
  ];
  const things: Thing[] = [];
  let svg = hill(line, 900, ['#B7E66A', '#92D654', '#79C645']);
  svg += river('M-30 572C160 560 300 590 520 580S800 650 980 652S1240 600 1400 572S1650 590 1850 566', 20);
  for (let index = 0; index < 52; index += 1) {
    const x = next() * width;
    if (Math.abs(x - 965) < 170) continue;
    const y = yAt(line, x) + 8 + next() * 14;
    const size = 0.46 + next() * 0.24;
    things.push(next() > 0.5 ? tree(x, y, size, next() > 0.75 ? 'lime' : 'green') : pine(x, y, size));
  }
  svg += stand(things) + patch(410, 580, 150, 24, '#3C7A36', 0.4);
  return { svg, box: [0, 484, width, 330], scale: 1.13 };
}

const flowers = ['#FFFFFF', '#FF8FB8', '#FFD24A', '#B58CFF'];
/** Roads lead past all buildings; stairs where they cross a terrace's edge. */
const ways: readonly Road[] = [
  ['M612 656C660 690 700 690 742 706', 24],
  ['M1396 706C1420 680 1450 664 1490 652C1570 690 1640 690 1710 674', 26],
  ['M150 866C240 900 320 896 382 858C470 900 540 900 612 862C740 930 900 930 1049 916', 32],
  ['M742 716C734 780 730 850 700 900', 26],
  ['M838 768C850 850 940 890 1049 912', 30],
  ['M1246 764C1250 850 1150 890 1049 912', 30],
  ['M1396 716C1386 780 1390 840 1420 892', 26],
  ['M1049 916C1200 930 1380 920 1500 870C1590 900 1660 910 1742 894', 32],
  ['M430 890C400 960 340 1000 270 1050', 26],
  ['M1049 925C1045 980 1050 1080 1056 1190', 38],
  ['M262 1050C420 1110 640 1110 841 1048C920 1090 990 1096 1052 1092C1120 1096 1190 1090 1246 1048', 32],
  ['M1246 1050C1380 1110 1480 1100 1600 1076', 26],
  ['M1056 1190C1052 1230 1060 1300 1050 1410', 40],
];
const edges: readonly {
  line: Points;
  height: number;
  steps: readonly (readonly [x: number, y: number, w: number])[];
}[] = [
  {
    height: 22,
    line: [
      [-20, 722],
      [180, 712],
      [420, 726],
      [640, 712],
      [860, 694],
      [1049, 700],
      [1240, 692],
      [1400, 706],
      [1560, 724],
      [1740, 732],
      [1940, 720],
    ],
    steps: [
      [742, 694, 42],
      [1396, 696, 42],
    ],
  },
  {
    height: 24,
    line: [
      [-20, 962],
      [170, 978],
      [420, 962],
      [640, 976],
      [850, 958],
      [1044, 972],
      [1260, 956],
      [1500, 972],
      [1720, 958],
      [1940, 974],
    ],
    steps: [
      [404, 952, 42],
      [1042, 960, 56],
    ],
  },
  {
    height: 26,
    line: [
      [-20, 1178],
      [240, 1192],
      [520, 1176],
      [800, 1190],
      [1056, 1180],
      [1320, 1194],
      [1600, 1176],
      [1940, 1190],
    ],
    steps: [[1056, 1166, 58]],
  },
];
/** Nothing grows where people walk or houses stand. */
const { 4: _cave, 16: _hall, ...front } = buildingSites;
const buildings: Points = Object.values(front);
const trace = ways.flatMap(([d, width]) => {
  const numbers = (d.match(/-?\d+/g) ?? []).map(Number);
  const points: [number, number, number][] = [];
  for (let from = 0; from + 7 < numbers.length; from += 6) {
    const [x0 = 0, y0 = 0, x1 = 0, y1 = 0, x2 = 0, y2 = 0, x3 = 0, y3 = 0] = numbers.slice(from, from + 8);
    for (let t = 0; t <= 1; t += 0.06) {
      const [a, b, c, e] = [(1 - t) ** 3, 3 * t * (1 - t) ** 2, 3 * t * t * (1 - t), t ** 3];
      points.push([a * x0 + b * x1 + c * x2 + e * x3, a * y0 + b * y1 + c * y2 + e * y3, width / 2 + 10]);
    }
  }
  return points;
});
const yAt = (line: Points, x: number): number => {
  const after = line.findIndex((point) => point[0] >= x);
  const [one, two] = [line[Math.max(0, after - 1)] ?? [0, 0], line[after] ?? [1, 0]];
  return one[1] + ((two[1] - one[1]) * (x - one[0])) / Math.max(1, two[0] - one[0]);
};
function free(x: number, y: number, room = 0): boolean {
  if (
    Math.hypot((x - 540) / 130, (y - 1046) / (62 + room * 2)) < 1 ||
    Math.hypot((x - 1690) / 130, (y - 1064) / (66 + room * 2)) < 1
  )
    return false;
  if (trace.some(([px, py, r]) => Math.abs(px - x) < r + 8 + room && Math.abs(py - y) < r * 0.8 + room)) return false;
  if (buildings.some(([px, py]) => Math.abs(px - x) < 104 + room && y > py - 26 - room && y < py + 44 + room * 4))
    return false;
  return !edges.some(({ line, height }) => Math.abs(yAt(line, x) + height / 2 - y) < height + 8);
}

/** The town's own ground, cut into two halves. */
export function ground(): Record<string, Backdrop> {
  const next = random(21);
  const top: Points = [
    [-20, 566],
    [140, 540],
    [330, 572],
    [560, 594],
    [720, 640],
    [880, 664],
    [1049, 668],
    [1220, 662],
    [1350, 612],
    [1480, 560],
    [1660, 566],
    [1800, 580],
    [1940, 560],
  ];
  let svg = hill(top, bottom, ['#B2E564', '#8FD450', '#79C645']);
  svg +=
    patch(500, 620, 300, 60, '#E6FA9A', 0.6) +
    patch(1480, 540, 260, 40, '#E6FA9A', 0.6) +
    patch(60, 690, 200, 60, '#4FA03C', 0.35);
  svg += roads(ways.slice(0, 2));
  const fields = [
    ['#A6E05A', '#8AD24E', '#74C244'],
    ['#9ADB54', '#84CE4A', '#6CBD42'],
    ['#93D750', '#74C244', '#4F9E3A'],
  ];
  edges.forEach(({ line, height, steps }, index) => {
    svg += hill(
      line.map(([x, y]) => [x, y + height - 8]),
      bottom,
      fields[index] ?? [],
    );
    for (let spot = 0; spot < 6; spot += 1) {
      const [x, y] = [next() * 1920, yAt(line, 900) + 60 + next() * 130];
      svg += patch(x, y, 160 + next() * 160, 40 + next() * 40, next() > 0.45 ? '#E6FA9A' : '#4FA03C', 0.34);
    }
    if (index === 0) svg += roads(ways.slice(2, 9));
    if (index === 1) svg += roads(ways.slice(9, 12)) + pond(540, 1046) + field(1690, 1064);
    if (index === 2) svg += roads(ways.slice(12));
    svg += cliff(line, height, index + 4) + steps.map(([x, y, w]) => stairs(x, y, w, height + 8, 5)).join('');
  });
  svg += plaza(1049, 916, 168, 48);
  for (const [x, y] of buildings) svg += patch(x, y + 4, 150, 34, '#FFF3C0', 0.35);

  const things: Thing[] = [
    lantern(930, 968),
    lantern(1168, 968),
    lantern(1010, 1160),
    lantern(1102, 1160),
    lantern(716, 940),
    lantern(1372, 944),
    lantern(640, 1130),
    lantern(1420, 1124),
  ];
  for (let tries = 0; tries < 900; tries += 1) {
    const x = next() * 1920;
    const y = yAt(top, x) + 20 + next() ** 1.1 * (bottom - 600);
    const size = 0.5 + ((y - 500) / 900) * 0.5;
    const crowded = things.some(
      (thing) => Math.abs(thing[0] - y) < 24 && Math.abs(Number(/translate\((-?[\d.]+)/.exec(thing[1])?.[1]) - x) < 58,
    );
    if (crowded || !free(x, y, 16)) continue;
    const kind = next();
    if (things.length > 118) break;
    if (kind < 0.34) things.push(tree(x, y, size, pickLeaves(next())));
    else if (kind < 0.52) things.push(pine(x, y, size * 1.1));
    else if (kind < 0.78) things.push(bush(x, y, size * 0.8, next() > 0.6 ? 'teal' : 'green'));
    else things.push(rock(x, y, size * 0.9));
  }
  for (let tries = 0; tries < 520; tries += 1) {
    const x = next() * 1920;
    const y = yAt(top, x) + 16 + next() * (bottom - 600);
    if (!free(x, y)) continue;
    things.push([
      y,
      tries % 3
        ? tuft(x, y, next() > 0.5 ? '#5FB038' : '#D2F58C', 0.7 + next() * 0.5)
        : flower(x, y, flowers[tries % 4] ?? '#fff', 0.95),
    ]);
  }
  for (let x = 20; x < 1920; x += 88 + next() * 60)
    if (Math.abs(x - 1050) > 90) things.push(bush(x, 1392, 1.3 + next() * 0.5, next() > 0.6 ? 'teal' : 'green'));
  svg += stand(things);
  return {
    city_1_png: { svg, box: [0, 484, 960, bottom - 484] },
    city_2_png: { svg, box: [960, 484, 960, bottom - 484] },
  };
}

const pickLeaves = (part: number): keyof typeof leaves =>
  part > 0.9 ? 'pink' : part > 0.8 ? 'gold' : part > 0.55 ? 'lime' : 'green';

/** A duck pond with a little pier. */
const pond = (x: number, y: number): string =>
  ellipse(x, y, 104, 40, '#D8C48C') +
  ellipse(x, y - 2, 98, 35, shade(['#4FB4F0', '#8FE0FF'])) +
  ellipse(x - 20, y - 12, 34, 4, '#fff', see(0.5)) +
  ellipse(x + 34, y + 12, 24, 3, '#fff', see(0.5)) +
  emoji('duck', x + 24, y - 8, 26, 1.6) +
  emoji('lotus', x - 46, y + 10, 22, 1.2) +
  bridge(x + 62, y + 34, 26, 34);
/** Rows of vegetables. */
const field = (x: number, y: number): string =>
  path(
    `M${x - 96} ${y + 34}L${x - 76} ${y - 36}H${x + 84}L${x + 104} ${y + 34}Z`,
    across(['#B07A4A', '#8F5E38']),
    edge(2.4),
  ) +
  [-22, -2, 20]
    .map((dy, row) =>
      [0, 1, 2, 3, 4]
        .map((at_) =>
          emoji(
            ['leafy-green', 'carrot', 'ear-of-corn'][row] ?? 'carrot',
            x - 62 + at_ * 33 + dy * 0.2,
            y + dy - 4,
            24,
            1.2,
          ),
        )
        .join(''),
    )
    .join('');

/** The single cloud that drifts over the town. */
export const drifting: Backdrop = {
  svg: cloud(110, 70, 1.1, 0.92),
  box: [0, 0, 230, 110],
};
