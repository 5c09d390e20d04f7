import { drawStanding } from '#content/art/figures/drawing/figure';
import { allFigures } from '#content/art/figures/figures';
import { across, at, circle, ellipse, emoji, fading, line, path, see, shade } from '#content/art/lib/paint';
import type { Figure, Piece, Pose } from '#content/art/scenes/parts/figure';
import { edge, pine, tree } from '#content/art/scenes/parts/land';
import { cone, door, footing, gable, merlons, panes, wall } from '#content/art/scenes/parts/masonry';
import { both, sparks } from '#content/art/scenes/parts/moving';

/** Seconds; the music turns at 10 and 31. */
const long = 43;
const fps = 20;

/** From 0 to 1 between two moments. */
const between = (now: number, from: number, to: number): number => Math.min(1, Math.max(0, (now - from) / (to - from)));
const soft = (part: number): number => part * part * (3 - 2 * part);
const timed =
  (make: (now: number) => Pose) =>
  (part: number): Pose =>
    make(part * long);
/** Overshoots when it stands up out of the page. */
const stand = (now: number, from: number): number => {
  const part = between(now, from, from + 1);
  return part <= 0 ? 0.01 : part < 0.7 ? 1.12 * soft(part / 0.7) : 1.12 - 0.12 * soft((part - 0.7) / 0.3);
};

const hero = (name: string): string => {
  const look = allFigures()[name];
  return look ? drawStanding(look) : '';
};

const page = (side: number): string =>
  at(
    0,
    0,
    path('M0-150Q90-196 290-168V158Q90 130 0 178Z', shade(['#FFFAEC', '#FBEFD3', '#E6CF9C'], 0.4, 1), edge(4)) +
      path('M0-150Q24-164 54-170V146Q22 156 0 178Z', across(['#B98F5A', '#FBEFD3']), see(0.45)) +
      Array.from({ length: 5 }, (_, row) =>
        path(`M70 ${66 + row * 18}Q170 ${50 + row * 18} 262 ${62 + row * 18}`, 'none', line('#D9BE8A', 4)),
      ).join(''),
    side,
    0,
    1,
  );
const book =
  path(
    'M-306-158Q-100-196 0-140Q100-196 306-158V176Q100 150 0 198Q-100 150-306 176Z',
    shade(['#E9523A', '#8E1C22']),
    edge(5),
  ) +
  page(-1) +
  page(1);

const castle =
  wall(0, 0, 130, 46) +
  merlons(0, -44, 136, 12, 'cream', 6) +
  both(46, (x) => wall(x, -34, 34, 56, 'white', true) + cone(x, -88, 46, 56) + panes(x, -54, 11, 18)) +
  wall(0, -40, 46, 84, 'white', true) +
  cone(0, -122, 60, 74, 'violet') +
  panes(0, -74, 13, 22) +
  door(0, 0, 28, 38);
const wood = [tree(-54, 0, 0.9), pine(-14, 4, 0.9), tree(24, 2, 0.8, 'pink'), pine(58, 4, 0.8)]
  .map((thing) => thing[1])
  .join('');
const town =
  circle(0, -50, 210, fading('#FFE9A0', 0.95)) +
  ellipse(0, 8, 230, 46, shade(['#B2E564', '#62B844']), edge(4)) +
  at(0, 0, castle, 0.9) +
  at(-128, 12, footing(90, 9) + wall(0, 0, 70, 40) + gable(0, -38, 88, 32, 'red') + door(0, 0, 18, 26)) +
  at(130, 14, footing(90, 9) + wall(0, 0, 70, 40) + gable(0, -38, 88, 32, 'teal') + door(0, 0, 18, 26)) +
  [tree(-190, 10, 0.6), tree(192, 12, 0.62, 'pink'), tree(-74, 30, 0.46, 'lime')].map((thing) => thing[1]).join('');

const spill =
  path(
    'M0-96Q60-130 110-92Q190-110 214-50Q274-30 244 24Q262 84 190 92Q150 130 92 106Q30 142-28 108Q-100 136-140 92Q-218 98-222 40Q-276 4-226-38Q-214-104-132-90Q-70-130 0-96Z',
    shade(['#4A2A8A', '#1E1040']),
    edge(5),
  ) + path('M-120-52Q-60-84 0-66M40-70Q90-78 128-52', 'none', line('#9A7AE8', 9) + see(0.7));
const drop = path('M0-26Q20 2 16 14Q10 28 0 28Q-12 28-17 14Q-20 2 0-26Z', shade(['#6A42C0', '#24104A']), edge(4));

const onPage = [
  { svg: castle, x: -140, y: 10, from: 2 },
  { svg: wood, x: 140, y: 6, from: 2.8 },
];
const heroes = ['m520', 'm433', 'm319', 'm512'];

const pieces: Piece[] = [
  {
    svg: circle(0, 0, 330, fading('#FFE9C0', 0.8)),
    move: timed((now) => ({
      sx: 1 + 0.04 * Math.sin(now * 1.6),
      alpha: Math.min(between(now, 0, 2), 1 - between(now, 10, 14)),
    })),
  },
  {
    svg: circle(0, 0, 330, fading('#7A4AE0', 0.8)),
    move: timed((now) => ({ sx: 1.04, alpha: Math.min(between(now, 11, 15), 1 - between(now, 30, 32)) })),
  },
  {
    svg: book,
    move: timed((now) => ({
      sx: 0.2 + 0.8 * soft(between(now, 0, 1.6)),
      y: 20 + 420 * soft(between(now, 30, 32.6)),
      alpha: Math.min(between(now, 0, 0.8), 1 - between(now, 30.6, 32.4)),
    })),
  },
  ...onPage.map(({ svg, x, y, from }): Piece => ({
    svg,
    x,
    y,
    move: timed((now) => ({
      sx: 1,
      sy: stand(now, from),
      alpha: Math.min(between(now, from, from + 0.2), 1 - 0.55 * between(now, 16, 20), 1 - between(now, 30, 31)),
    })),
  })),
  // The ink runs over the pages.
  {
    svg: spill,
    y: 30,
    move: timed((now) => ({
      sx: 0.05 + 1.05 * soft(between(now, 13.4, 24)),
      sy: 0.05 + 0.95 * soft(between(now, 13.4, 24)),
      alpha: now < 13.4 ? 0 : 1 - between(now, 30, 31.4),
    })),
  },
  ...heroes.map((name, index): Piece => ({
    svg: hero(name),
    x: -190 + index * 126,
    y: 126 + (index % 2) * 22,
    move: timed((now) => {
      const from = 4 + index * 0.7;
      const lost = between(now, 19 + index, 21 + index);
      return {
        y: -16 * Math.abs(Math.sin(now * 3 + index)) * (1 - between(now, 13, 14)),
        sx: 0.9 * stand(now, from) * (1 - 0.12 * lost),
        alpha: now < from ? 0 : Math.min(1 - 0.62 * lost, 1 - between(now, 30, 31)),
      };
    }),
  })),
  ...heroes.map((_, index): Piece => ({
    svg: emoji('red-question-mark', 0, 0, 44, 3),
    x: -184 + index * 126,
    y: -52 + (index % 2) * 22,
    move: timed((now) => ({
      y: -6 * Math.sin(now * 2.4 + index),
      sx: 0.01 + between(now, 20.4 + index, 21 + index),
      alpha: now < 20.4 + index ? 0 : 1 - between(now, 29.6, 30.4),
    })),
  })),
  // King Blot falls into the book.
  ...[0, 1, 2].map((index): Piece => ({
    svg: drop,
    x: [-60, 44, 4][index] ?? 0,
    y: -620,
    move: timed((now) => {
      const fall = between(now, 10.4 + index * 0.5, 11.6 + index * 0.5);
      return { y: 640 * fall * fall, sx: 0.7, alpha: fall > 0 && fall < 1 ? 1 : 0 };
    }),
  })),
  {
    svg: hero('m20507'),
    y: 60,
    move: timed((now) => {
      const fall = between(now, 12.2, 13.4);
      const land = Math.max(0, 1 - Math.abs(now - 13.6) * 3);
      return {
        y: -700 * (1 - fall * fall) - 10 * Math.abs(Math.sin(now * 2)) * between(now, 14, 15),
        sx: 1.5 + 0.3 * land,
        sy: 1.5 - 0.4 * land,
        alpha: fall > 0 ? 1 - between(now, 30, 31) : 0,
      };
    }),
  },
  // The dry town at the edge of the page.
  {
    svg: town,
    y: 60,
    move: timed((now) => ({ sx: 0.7 + 0.5 * soft(between(now, 31, 42.5)), alpha: between(now, 31, 32.6) })),
  },
  ...['m518', 'm526', 'm10501'].map((name, index): Piece => ({
    svg: hero(name),
    x: [-150, 150, 0][index] ?? 0,
    y: [170, 174, 214][index] ?? 0,
    move: timed((now) => ({
      y: -14 * Math.abs(Math.sin(now * 3.4 + index)),
      sx: 1.05 * stand(now, 36.5 + index * 0.6),
      alpha: now < 36.5 + index * 0.6 ? 0 : 1,
    })),
  })),
  ...sparks(
    [
      [-200, -140],
      [190, -170],
      [60, -240],
      [-90, -230],
    ],
    '#FFF3A0',
    40,
  ).map((piece): Piece => ({
    ...piece,
    scale: 2,
    move: timed((now) => {
      const beat = (now * 0.7 + (piece.x ?? 0)) % 1;
      return {
        y: -50 * beat,
        sx: 0.2 + Math.sin(beat * Math.PI),
        alpha: now > 32 ? Math.abs(Math.sin(beat * Math.PI)) : 0,
      };
    }),
  })),
];

/** When each line of the tale comes, by the number of its text. */
const lines = [
  [0.8, '400001'],
  [9.4, 'hide'],
  [13.6, '400002'],
  [26, 'hide'],
  [32, '400003'],
  [42, 'hide'],
] as const;

/** The opening tale. The client shows it 1.25 times as large. */
export const story: Figure = {
  fps,
  scale: 1.25,
  foot: [0, 0, 0.8],
  box: [-345, -345, 690, 690],
  bounds: [-256, -440, 512, 880],
  animations: {
    story: {
      length: long * fps,
      step: 4,
      pieces,
      events: lines.map(([second, text]) => [Math.round(second * fps), text]),
    },
  },
};
