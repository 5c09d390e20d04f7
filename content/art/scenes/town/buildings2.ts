import { across, at, circle, emoji, fading, ink, line, path, radial, rect, see, shade } from '#content/art/lib/paint';
import { type Piece, type Pieces, beat, bob, shimmer, spin, swing, wave } from '#content/art/scenes/parts/figure';
import { bark, edge } from '#content/art/scenes/parts/land';
import {
  awning,
  banner,
  barrel,
  cone,
  dome,
  door,
  footing,
  gable,
  gate,
  merlons,
  panes,
  sign,
  wall,
} from '#content/art/scenes/parts/masonry';
import { both, fire, flag, smoke, sparks } from '#content/art/scenes/parts/moving';

const smithy: Pieces = [
  footing(180),
  ...smoke(56, -122),
  wall(14, 0, 120, 58, 'stone') +
    wall(56, -60, 24, 54, 'rose') +
    path('M42-112H70V-118H42Z', '#7A4A34', edge()) +
    gable(10, -54, 146, 46, 'violet') +
    door(52, 0, 24, 36) +
    gate(-18, 0, 40, 46, shade(['#4A2233', '#2E1426'])),
  { svg: circle(0, 0, 28, fading('#FFA03A', 0.95)), x: -18, y: -12, move: beat(0.16, 3) },
  fire(-18, -1, 30),
  sign(10, -78, 19, 'hammer-and-pick') +
    at(
      -66,
      2,
      path('M-8 0H8L5-8H-5Z', '#8A5028', edge(2.4)) +
        path('M-20-20H14Q20-20 22-16Q14-12 8-11L5-7H-7L-8-11Q-18-12-20-20Z', shade(['#C6CEE6', '#626D99']), edge()),
    ),
  {
    svg: at(
      0,
      -16,
      rect(-2.5, -4, 5, 24, 2, '#A0663F', edge(2)) +
        rect(-10, -12, 20, 11, 2, shade(['#DCE2F4', '#7F8DB5']), edge(2.2)),
    ),
    x: -50,
    y: -8,
    move: (part) => ({ turn: -62 + 50 * Math.max(0, Math.sin(part * Math.PI * 8)) ** 3 }),
  },
  ...sparks([[-66, -22]], '#FFD24A', 20),
];

const trial: Pieces = [
  footing(180),
  both(64, (x) => wall(x, 0, 42, 108, 'slate', true) + merlons(x, -106, 52, 14, 'slate', 3)),
  fire(-64, -110, 34),
  fire(64, -110, 34, 0.4),
  { svg: banner(0, 0, 24, 44, 'red', 'death-skull'), x: -64, y: -84, move: wave(0, 2) },
  { svg: banner(0, 0, 24, 44, 'red', 'death-skull'), x: 64, y: -84, move: wave(0.4, 2) },
  path('M-46 0V-62Q0-104 46-62V0H28V-46A28 28 0 0 0-28-46V0Z', shade(['#B9C2E0', '#6E79A6']), edge(3)) +
    gate(0, 0, 56, 74, radial(['#FFB84A', '#E2453A', '#5B1A3E'], 0.5, 0.8, 0.9)),
  { svg: circle(0, 0, 34, fading('#FFD24A', 0.7)), y: -18, move: shimmer(0.25, 2) },
  { svg: emoji('skull', 0, 0, 46, 2.2), y: -92, move: bob(3) },
];

const goods = [
  ['red-apple', 32],
  ['red-apple', 46],
  ['tangerine', 60],
  ['bread', 76],
  ['grapes', 92],
] as const;
const market: Pieces = [
  footing(190) +
    wall(-10, 0, 118, 62, 'cream') +
    gable(-10, -58, 142, 44, 'teal') +
    panes(-50, -24, 16, 22) +
    door(-12, 0, 26, 38) +
    path('M18 0V-50M98 0V-50', 'none', edge(4)) +
    path('M16-2V-22H100V-2Z', shade(['#D79A5C', '#9A5E32']), edge(2.8)) +
    goods.map(([name, x]) => emoji(name, x, -28, 20, 1.2)).join(''),
  {
    svg: awning(0, 0, 92, 22, 'red'),
    x: 58,
    y: -58,
    move: (part) => ({ sx: 1, sy: 1 + 0.07 * Math.sin(part * 12.57) }),
  },
  emoji('amphora', -84, -12, 28, 1.6) + barrel(-64, 2),
  { svg: sign(0, 0, 19, 'shopping-bags'), x: -10, y: -82, move: beat(0.05, 2) },
];

const fusion: Pieces = [
  footing(180) +
    wall(0, 0, 96, 74, 'cream', true) +
    path('M-56-72H56L50-82H-50Z', '#FFF3D6', edge()) +
    dome(0, -80, 92, 58, 'teal') +
    door(0, 0, 26, 40) +
    both(32, (x) => panes(x, -24, 13, 22, ['#DDF9D8', '#6BCB6B'])),
  {
    svg:
      path('M-8 8L36-18L44-6L4 20Z', shade(['#FFE27A', '#D98A20']), edge(2.8)) +
      path('M38-22L48-28L58-12L46-6Z', '#9FE8FF', edge()),
    x: 18,
    y: -126,
    move: swing(7),
  },
  at(
    -74,
    0,
    path('M-9-44H9V-34Q26-26 22-8Q20 2 0 2Q-20 2-22-8Q-26-26-9-34Z', shade(['#EFFFFA', '#B7F0E0']), edge(2.8)) +
      path('M-21-16Q0-22 21-16Q23 0 0 0Q-23 0-21-16Z', shade(['#8AF0A0', '#2FB36B'])) +
      rect(-12, -50, 24, 8, 3, '#B5733C', edge(2.4)),
  ),
  ...[0, 1, 2].map((index): Piece => ({
    svg: circle(0, 0, 4, '#DFFFE6', line('#2FB36B', 1.4)),
    x: -80 + index * 6,
    y: -6,
    move: (part) => {
      const now = (part * 2 + index / 3) % 1;
      return { y: -now * 62, x: 4 * Math.sin(now * 9), alpha: Math.min(1, now * 5, (1 - now) * 3), sx: 0.6 + now };
    },
  })),
  sign(0, -60, 14, 'dna'),
];

const homestead: Pieces = [
  footing(200),
  ...smoke(-66, -92, 3, 44),
  wall(-66, -70, 14, 22, 'rose') +
    wall(-44, 0, 84, 46, 'cream') +
    gable(-44, -42, 108, 40, 'straw') +
    panes(-66, -14, 14, 19) +
    door(-36, 0, 24, 34) +
    path('M28 0L36-92H68L76 0Z', across(['#FFFDF2', '#EEDDBD', '#C4A580']), edge(3)) +
    cone(52, -88, 50, 40, 'red') +
    door(52, 0, 18, 28),
  {
    svg:
      [20, 110, 200, 290]
        .map((turn) =>
          at(
            0,
            0,
            path('M0 0V-58', 'none', edge(5)) +
              path('M0 0V-58', 'none', line('#B5733C', 2)) +
              path('M2-12H18V-58H2Z', shade(['#FFFFFF', '#E9DCC4']), edge(2.4)) +
              path('M2-26H18M2-42H18', 'none', edge(1.6)),
            1,
            turn,
          ),
        )
        .join('') + circle(0, 0, 6, '#FFD24A', edge()),
    x: 52,
    y: -94,
    move: (part) => ({ turn: 90 * part }),
  },
  emoji('sheaf-of-rice', -98, -12, 32, 1.6) + emoji('carrot', -2, 0, 20, 1.4) + emoji('melon', 94, -6, 24, 1.6),
];

const camps: Pieces = [
  path('M-64 2Q-50 40-14 44Q4 70 22 44Q52 38 64 2Z', shade(['#8E9AD0', '#56659E', '#343F78']), edge(3)) +
    path('M-74 4L-54-22H54L74 4Q0 18-74 4Z', shade(['#C6D0F4', '#6E7DB8']), edge(3)) +
    both(34, (x) => path(`M${x - 8}-20L${x * 0.8 - 5}-58h10L${x + 8}-20Z`, across(['#E6E2F0', '#8E85AA']), edge())) +
    circle(0, -104, 66, ink) +
    circle(0, -104, 62.5, shade(['#FFF0A8', '#F2A92A', '#A86418'], 1, 1)) +
    circle(0, -104, 51, ink) +
    circle(0, -104, 48, radial(['#8FE6FF', '#3F6BE0', '#2A1B6E'], 0.5, 0.45, 0.62)),
  { svg: emoji('ringed-planet', 0, 0, 60), y: -104, move: swing(8) },
  {
    svg: [0, 60, 120, 180, 240, 300]
      .map((turn, at_) =>
        at(
          0,
          0,
          circle(0, -57, 6, ['#7CE0A0', '#7DC8FF', '#FF9A5A', '#D9A45A', '#FFE27A', '#B98CFF'][at_] ?? '', edge(2)),
          1,
          turn,
        ),
      )
      .join(''),
    y: -104,
    move: spin(),
  },
  ...sparks([
    [-24, -124],
    [26, -84],
    [18, -130],
  ]),
];

const hall: Pieces = [
  footing(200, 12),
  ...flag(-70, -138, 'violet'),
  ...flag(70, -138, 'violet', 1, 0.4),
  both(
    70,
    (x) =>
      wall(x, 0, 34, 92, 'white', true) + cone(x, -90, 46, 52, 'gold') + panes(x, -50, 12, 20, ['#D7F4FF', '#63B8F5']),
  ) +
    wall(0, 0, 116, 74, 'white') +
    [-44, -22, 22, 44].map((x) => rect(x - 5, -66, 10, 66, 2, across(['#FFFFFF', '#C3C6E2']), edge(2))).join('') +
    door(0, 0, 28, 46) +
    dome(0, -106, 50, 36, 'gold') +
    path('M-68-72L0-112L68-72Z', shade(['#FFF0B4', '#E9AE3E']), edge(3)) +
    path('M-48-77L0-104L48-77Z', '#FFF9E0', edge(1.8)),
  { svg: emoji('crown', 0, 0, 22, 1.2), y: -86, move: beat(0.08, 2) },
  ...sparks(
    [
      [-30, -136],
      [28, -128],
      [0, -156],
    ],
    '#FFF3A0',
  ),
];

/** The camp on the expedition road grows as the road is cleared. */
const tent = (x: number, size: number, colours: readonly [string, string]): string =>
  at(
    x,
    0,
    path('M-70 0L0-92L70 0Z', shade(colours), edge(3.2)) +
      path('M-36 0L0-92L-14 0Z', '#FFF1DC', see(0.8)) +
      path('M0-92L44 0H70Z', '#7A2A2E', see(0.25)) +
      path('M-22 0L0-62L22 0Z', shade(['#5A3040', '#2E1426']), edge(2.8)) +
      path('M-22 0L0-62L-10 0Z', '#FFD9A0', edge(2.4)),
    size,
  );
const signpost = at(
  92,
  2,
  path('M0 0V-70', 'none', line(bark, 7)) +
    path('M0 0V-70', 'none', line('#B5733C', 4)) +
    path('M-22-64H18L28-55L18-46H-22Z', shade(['#E0A868', '#B5733C']), edge()) +
    path('M22-42H-14L-24-33L-14-24H22Z', shade(['#E0A868', '#B5733C']), edge()),
);
const logs =
  path('M-98 2L-70-5M-98-5L-70 2', 'none', line(bark, 7)) +
  path('M-98 2L-70-5M-98-5L-70 2', 'none', line('#A0663F', 4));
const campFire = [fire(-84, 0, 32), logs];
export const road: Record<string, Pieces> = {
  animation: [
    footing(180, 14),
    ...flag(0, -90, 'blue', 1.1),
    tent(0, 1, ['#F7A85A', '#D9683A']),
    signpost,
    ...campFire,
  ],
  animation1: [
    footing(190, 15) + tent(44, 0.76, ['#7CC8F0', '#3A7FC0']),
    ...flag(-6, -90, 'blue', 1.1),
    tent(-6, 1, ['#F7A85A', '#D9683A']),
    signpost,
    emoji('wrapped-gift', 40, -12, 26, 1.6),
    ...campFire,
  ],
  animation2: [
    footing(200, 16),
    ...flag(52, -70, 'red', 1, 0.4),
    tent(52, 0.8, ['#7CC8F0', '#3A7FC0']) + tent(-52, 0.8, ['#A8E070', '#4FA03C']),
    ...flag(0, -90, 'gold', 1.3),
    tent(0, 1.02, ['#FFD25A', '#E9862A']),
    signpost,
    {
      svg: emoji('trophy', 0, -14, 34, 2),
      x: 36,
      y: 6,
      move: (part) => ({ y: -6 * Math.abs(Math.sin(part * 12.57)) }),
    },
    ...campFire,
    ...sparks(
      [
        [30, -30],
        [52, -24],
      ],
      '#FFF3A0',
    ),
  ],
};

/** By building id. */
export const otherBuildings = {
  10: smithy,
  11: trial,
  12: market,
  13: fusion,
  14: homestead,
  15: camps,
  16: hall,
} satisfies Record<number, Pieces>;
