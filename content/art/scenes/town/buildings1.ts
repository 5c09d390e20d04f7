import {
  across,
  at,
  circle,
  ellipse,
  emoji,
  fading,
  line,
  path,
  radial,
  rect,
  see,
  shade,
  star,
} from '#content/art/lib/paint';
import { type Piece, type Pieces, beat, bob, flicker, spin, swing, wave } from '#content/art/scenes/parts/figure';
import { bark, bush, edge } from '#content/art/scenes/parts/land';
import {
  banner,
  cone,
  door,
  footing,
  gable,
  gate,
  merlons,
  panes,
  roofs,
  sign,
  wall,
} from '#content/art/scenes/parts/masonry';
import { both, fire, flag, smoke, sparks } from '#content/art/scenes/parts/moving';

const icy = ['#E4FBFF', '#5FC4FF'];

const release: Pieces = [
  footing(170) +
    [
      [150, 0],
      [118, -13],
      [86, -26],
    ]
      .map(([w = 0, y = 0]) =>
        path(
          `M${-w / 2} ${y}v-13h${w}v13Q0 ${y + 9} ${-w / 2} ${y}Z`,
          across(['#F1ECFA', '#BDB2D2', '#8F83AC']),
          edge(2.8),
        ),
      )
      .join('') +
    both(62, (x) => wall(x, -6, 20, 74, 'violet', true) + path(`M${x - 15}-80h30l-5 10h-20Z`, '#FFE27A', edge(2.4))),
  fire(-62, -78, 34),
  fire(62, -78, 34, 0.4),
  { svg: circle(0, 0, 60, fading('#D6A6FF', 0.85)), y: -92, move: beat(0.1) },
  path('M-30-40H30L22-54H-22Z', shade(['#FFE27A', '#D98A20']), edge(2.8)),
  {
    svg:
      path(
        'M0-88Q30-58 24-30Q18-2 0 0Q-20-2-24-28Q-26-44-14-58Q-12-46-6-44Q-8-68 0-88Z',
        shade(['#F2C9FF', '#A850E8', '#6A23A6']),
        edge(3),
      ) + path('M2-54Q16-38 12-20Q8-6 0-6Q-12-8-11-24Q-8-30-4-30Q-4-44 2-54Z', '#FBE6FF'),
    y: -54,
    move: flicker(),
  },
  ...sparks([
    [-26, -92],
    [28, -104],
    [6, -132],
  ]),
];

const tower: Pieces = [
  footing(120, 14) +
    path('M-56 4L-46-16H46L56 4Q0 14-56 4Z', shade(['#D9D3E8', '#8E85AA']), edge(3)) +
    wall(0, -14, 78, 78, 'stone', true) +
    door(0, -13, 26, 40) +
    path('M-46-92H46L42-84H-42Z', '#F1EDF8', edge()) +
    wall(0, -92, 62, 74, 'stone', true) +
    panes(0, -112, 16, 26) +
    path('M-40-164H40L34-156H-34Z', '#F1EDF8', edge()) +
    wall(0, -166, 52, 56, 'stone', true) +
    panes(0, -180, 14, 22) +
    merlons(0, -216, 70, 14, 'stone', 5),
  ...flag(0, -296, 'red'),
  cone(0, -226, 66, 74) + wall(-50, -14, 26, 54, 'stone', true) + cone(-50, -66, 36, 38) + panes(-50, -34, 9, 14),
  { svg: banner(0, 0, 18, 34, 'red', 'crossed-swords'), x: 26, y: -84, move: wave(0.3, 3) },
  // Clouds go round it: it is the cloud tower.
  ...[0, 1, 2].map((index): Piece => ({
    svg: path('M-24 8Q-34 8-32-2Q-30-10-20-9Q-14-20 0-15Q14-20 20-8Q34-8 32 2Q32 8 24 8Z', '#fff', line('#C9D8F4', 2)),
    y: [-60, -138, -206][index] ?? 0,
    move: (part) => {
      const angle = (part + index / 3) * Math.PI * 2;
      return {
        x: Math.cos(angle) * (62 - index * 8),
        sx: 0.9 - index * 0.12,
        alpha: Math.min(1, Math.max(0, 0.55 + Math.sin(angle))),
      };
    },
  })),
];

const arena: Pieces = [
  footing(210, 16) +
    path('M-104 0V-62Q0-92 104-62V0Q0 20-104 0Z', across(['#F7DDB0', '#EBC287', '#B98450']), edge(3.2)) +
    path('M-104-62Q0-92 104-62Q0-34-104-62Z', shade(['#8A5A3A', '#D9AE74']), edge(3)) +
    path('M-84-63Q0-82 84-63Q0-46-84-63Z', '#F6E2AE', edge(2)) +
    [-82, -50, 50, 82]
      .map((x) => {
        const foot = Math.abs(x) > 60 ? -12 : -5;
        return gate(x, foot, 20, 32, shade(['#5A3040', '#8F5A48']));
      })
      .join('') +
    path('M-104-44Q0-22 104-44', 'none', edge(3)) +
    path('M-104-48Q0-26 104-48', 'none', line('#FFF3D0', 4) + see(0.7)) +
    both(26, (x) => wall(x, 8, 18, 92, 'stone', true) + merlons(x, -84, 24, 12, 'stone', 3)) +
    gate(0, 8, 34, 59, shade(['#3B1E45', '#7A4460'])) +
    path('M-11 8V-36M-4 8V-48M4 8V-48M11 8V-36M-17-10H17M-17-28H17', 'none', line('#C9BFD8', 2.4)) +
    path('M-20-58H20V-78H-20Z', shade(['#E9523A', '#A92B2E']), edge()),
  { svg: emoji('crossed-swords', 0, 0, 54, 2.2), y: -86, move: beat(0.05, 2) },
  ...flag(-96, -58, 'red', 1.5),
  ...flag(96, -58, 'red', 1.5, 0.4),
];

const cave: Pieces = [
  // It floats: an isle with its underside.
  path(
    'M-112-2Q-92 34-56 40Q-44 70-14 66Q6 92 28 66Q62 64 70 38Q100 28 112-2Z',
    shade(['#B98A72', '#8A5A66', '#5B3B66']),
    edge(3),
  ) +
    path('M-74 12L-62 36L-46 20L-34 52L-16 18L4 66L20 20L44 46L58 16Z', '#fff', see(0.12)) +
    path(
      'M-118 0Q-110-18-70-16Q0-30 70-16Q112-18 118 0Q104 14 88 8Q70 20 52 8Q30 22 8 10Q-12 24-34 10Q-58 22-74 8Q-96 16-118 0Z',
      shade(['#C6EF78', '#7CC84A', '#4C9E42']),
      edge(3),
    ) +
    path(
      'M-96 2Q-104-50-64-72Q-58-116-12-118Q34-132 56-88Q98-70 96 2Q0 16-96 2Z',
      shade(['#A9A0C8', '#75699C', '#4D4272']),
      edge(3.2),
    ) +
    path('M-78-20Q-74-62-46-70Q-40-104-6-106L-22-74L-50-50Z', '#CFC8E6', see(0.6)) +
    path('M-44 4Q-50-58 0-64Q50-58 44 4Q0 12-44 4Z', shade(['#1E1030', '#3B1E45']), edge(3)) +
    path('M-36-34L-28-18L-20-44ZM-8-60L-2-38L8-60ZM20-46L28-20L36-34Z', '#E6E0F4', edge(1.8)),
  {
    svg: both(14, (x) => ellipse(x, 0, 8, 5.5, '#FFE24A') + ellipse(x + 1, 0, 2.2, 5, '#7A161D')),
    y: -22,
    move: (part) => ({ sx: 1, sy: (part * 2) % 1 > 0.9 ? 0.12 : 1, x: 3 * Math.sin(part * Math.PI * 2) }),
  },
  both(
    72,
    (x) =>
      path(`M${x - 12} 2V-34L${x}-44L${x + 12}-34V2Z`, shade(['#D79A5C', '#8A5028']), edge()) +
      circle(x - 4, -22, 2.6, '#FFE27A') +
      circle(x + 4, -22, 2.6, '#FFE27A') +
      path(`M${x - 5}-12h10`, 'none', edge(2.4)),
  ) +
    bush(-50, -108, 0.42)[1] +
    bush(60, -84, 0.4, 'teal')[1],
];

const tavern: Pieces = [
  footing(180),
  ...smoke(-46, -150),
  wall(-46, -120, 18, 28, 'rose') +
    wall(0, 0, 132, 56, 'wood') +
    path('M-74-54H74L70-62H-70Z', '#8A5028', edge()) +
    wall(0, -60, 122, 40, 'cream') +
    path('M-60-60V-100M-20-60L-60-98M60-60V-100M20-60L60-98M-20-60V-100M20-60V-100', 'none', line('#8A5028', 4)) +
    gable(0, -96, 156, 46, 'red') +
    panes(-40, -20, 18, 24) +
    panes(0, -68, 15, 20) +
    door(10, 0, 28, 40) +
    at(
      -92,
      4,
      path('M-16 0V-44M16 0V-44', 'none', line('#8A5028', 4.5)) +
        rect(-24, -52, 48, 32, 4, shade(['#E0A868', '#B5733C']), edge(2.8)) +
        rect(-18, -47, 14, 18, 1, '#FFF8E0') +
        rect(0, -46, 16, 12, 1, '#FFE49A') +
        rect(1, -32, 12, 7, 1, '#FFF8E0'),
    ),
  { svg: path('M0-12V0', 'none', edge(3)) + sign(0, 16, 17, 'beer-mug'), x: 48, y: -46, move: swing(7) },
];

const stable: Pieces = [
  footing(190) +
    wall(0, 0, 124, 58, 'rose') +
    path('M-74-56L-52-96L0-122L52-96L74-56L62-54L44-88L0-108L-44-88L-62-54Z', shade(['#FFF8E8', '#E6D8C4']), edge(3)) +
    path('M-60-56L-43-88L0-108L43-88L60-56Z', shade(['#F2705A', '#C63F36']), edge(2.8)) +
    path('M-26 0V-46H26V0Z', shade(['#E9523A', '#A92B2E']), edge(3)) +
    path('M-26-46L26 0M26-46L-26 0M0-46V0', 'none', line('#FFF1DC', 4)) +
    at(
      84,
      2,
      ellipse(0, -14, 22, 18, shade(['#FBE08C', '#D99A3A']), edge()) +
        ellipse(0, -14, 12, 9, 'none', line('#A8702C', 2)),
    ),
  { svg: sign(0, 0, 17, 'paw-prints'), y: -78, move: beat(0.05, 2) },
  [-98, -82, -66].map((x) => rect(x - 3, -28, 7, 30, 2, '#FFF1DC', edge(2.2))).join('') +
    path('M-104-20h42M-104-10h42', 'none', line('#FFF1DC', 4)),
  { svg: emoji('egg', 0, -12, 26, 1.8), x: -84, y: 6, move: swing(9) },
];

const summon: Pieces = [
  footing(190, 16) +
    path('M-98 4L-84-12H84L98 4Q0 18-98 4Z', shade(['#E9E2F6', '#A99BC8']), edge(3)) +
    path('M-78-12L-68-24H68L78-12Z', shade(['#F7F2FF', '#C1B4DC']), edge(3)),
  { svg: circle(0, 0, 100, fading('#C9A6FF', 0.8)), y: -84, move: beat(0.07) },
  gate(0, -24, 92, 114, radial(['#FFFFFF', '#BFF4FF', '#6FA8FF', '#8A4FE0', '#5A2AA8'], 0.5, 0.56, 0.62)),
  ...[0, 1].map((index): Piece => ({
    svg: [0, 120, 240]
      .map((turn) =>
        at(
          0,
          0,
          path('M4 0C22-2 32-18 26-36C38-20 36 8 12 14Z', index ? '#D8B8FF' : '#fff', see(index ? 0.6 : 0.85)),
          1,
          turn,
        ),
      )
      .join(''),
    y: -84,
    scale: index ? 1.12 : 0.86,
    move: spin(index ? 1 : 2),
  })),
  { svg: circle(0, 0, 18, fading('#fff')), y: -84, move: beat(0.2, 3) },
  path(
    'M-68-24V-92A68 68 0 0 1 68-92V-24H46V-92A46 46 0 0 0-46-92V-24Z',
    shade(['#F6F0FF', '#C4B5E4', '#8F7EB8'], 0.7, 1),
    edge(3.2),
  ) +
    [-60, -30, 0, 30, 60]
      .map((turn) => at(0, -92, path('M-4-64L0-70L4-64L4-52H-4Z', '#8C52D6', edge(1.8)), 1, turn))
      .join('') +
    both(57, (x) =>
      [-40, -70]
        .map((y) => path(`M${x - 5} ${y}L${x} ${y - 8}L${x + 5} ${y}L${x} ${y + 8}Z`, '#7DE6FF', edge(1.8)))
        .join(''),
    ) +
    both(84, (x) => wall(x, -8, 24, 66, 'violet', true) + cone(x, -72, 36, 42, 'violet') + panes(x, -38, 9, 15, icy)),
  {
    svg:
      circle(0, 0, 40, fading('#9FE8FF', 0.8)) +
      path('M0-26L15-4L0 20L-15-4Z', shade(['#E0FBFF', '#58C8FF', '#2E7BE8']), edge(3)) +
      path('M0-26L-5-4L0 20L-15-4Z', '#fff', see(0.6)),
    y: -178,
    move: bob(6),
  },
  ...sparks([
    [-40, -40],
    [36, -60],
    [-14, -120],
    [20, -30],
  ]),
];

const pool: Pieces = [
  footing(170, 16) +
    path('M-84-8A84 24 0 0 0 84-8V-22H-84Z', across(['#F4EFFC', '#D0C6E4', '#9B8FBA']), edge(3)) +
    ellipse(0, -24, 84, 24, shade(['#FFFFFF', '#D9CFEC']), edge(3)) +
    ellipse(0, -24, 68, 17, shade(['#2E9BE8', '#8FE6FF']), edge(2.4)),
  {
    svg: ellipse(-24, -4, 18, 3, '#fff', see(0.7)) + ellipse(30, 6, 14, 2.4, '#fff', see(0.6)),
    y: -24,
    move: beat(0.14, 2),
  },
  emoji('coin', -40, -20, 12) +
    emoji('coin', 22, -16, 12) +
    path('M-10-20L-7-66H7L10-20Q0-16-10-20Z', across(['#FFFFFF', '#B9ADD4']), edge(2.8)) +
    path('M-36-68Q0-46 36-68Q34-48 0-46Q-34-48-36-68Z', shade(['#F7F2FF', '#B9ADD4']), edge(2.8)) +
    ellipse(0, -68, 36, 8, shade(['#49B6F5', '#B8F1FF']), edge(2.4)),
  ...[0, 1].map((index): Piece => ({
    svg: path(
      index ? 'M-30 0Q-46 4-48 38M30 0Q46 4 48 38' : 'M-14 2Q-26 16-24 46M14 2Q26 16 24 46',
      'none',
      `${line('#D9F7FF', 5)} stroke-dasharray="15 5"`,
    ),
    y: -66,
    move: (part) => ({
      sx: 1,
      sy: 1 + 0.06 * Math.sin(part * 40 + index * 2),
      alpha: 0.75 + 0.25 * Math.sin(part * 12.57 * 2 + index * 3),
    }),
  })),
  { svg: circle(0, 0, 44, fading('#FFF3A0', 0.8)), y: -98, move: beat(0.15) },
  { svg: star(0, 0, 23), y: -98, move: (part) => ({ ...bob(4)(part), turn: 8 * Math.sin(part * 6.283) }) },
  ...sparks([
    [52, -84],
    [-54, -76],
    [-20, -112],
  ]),
];

const lanterns = [
  [-56, -74, 'red'],
  [-20, -64, 'gold'],
  [24, -66, 'blue'],
  [60, -76, 'violet'],
] as const;
const wishing: Pieces = [
  footing(170, 16) +
    path('M-18 2Q-8-34-16-70H18Q8-34 20 2Q0 10-18 2Z', across(['#A0663F', '#6E3F28']), edge(3)) +
    path('M-16-56Q-40-60-48-78M16-56Q40-60 48-78', 'none', line(bark, 10)) +
    path('M-16-56Q-40-60-48-78M16-56Q40-60 48-78', 'none', line('#8A5238', 6)),
  {
    svg:
      path(
        'M-84-4Q-108-32-78-54Q-80-88-44-88Q-20-116 14-100Q52-108 62-76Q98-70 90-38Q108-10 74 4Q40 22 0 10Q-44 24-84-4Z',
        shade(['#FFC4DC', '#F58AB4', '#C9568F']),
        edge(3.2),
      ) +
      path('M-76-32Q-70-70-36-74Q-14-96 14-86Q36-88 44-70Q20-72 10-54Q-16-66-32-42Q-58-50-76-32Z', '#FFE6F0', see(0.8)),
    y: -80,
    move: (part) => ({ sx: 1 + 0.012 * Math.sin(part * 6.283), sy: 1, lean: 1.2 * Math.sin(part * 6.283) }),
  },
  ...lanterns.map(([x, y, kind], index): Piece => ({
    svg:
      circle(0, 24, 24, fading('#FFE98A', 0.6)) +
      path('M0 0V16', 'none', edge(2)) +
      rect(-7, 14, 14, 20, 5, shade([roofs[kind][0], roofs[kind][1]]), edge(2.2)) +
      path('M0 34v8', 'none', line('#F2A92A', 2.4)),
    x,
    y,
    move: swing(9, index * 0.3),
  })),
  ...[0, 1, 2, 3].map((index): Piece => ({
    svg: path('M0-5Q6-4 5 2Q1 5-4 2Q-4-3 0-5Z', '#FF9CC4', line('#C9568F', 1)),
    x: [-60, -10, 44, 76][index] ?? 0,
    y: -70,
    move: (part) => {
      const now = (part * 2 + index * 0.31) % 1;
      return {
        y: now * 76,
        x: 14 * Math.sin(now * 7 + index),
        turn: now * 360,
        alpha: Math.min(1, (1 - now) * 4, now * 6),
      };
    },
  })),
];

/** By building id. */
export const firstBuildings = {
  1: release,
  2: tower,
  3: arena,
  4: cave,
  5: tavern,
  6: stable,
  7: summon,
  8: pool,
  9: wishing,
} satisfies Record<number, Pieces>;
