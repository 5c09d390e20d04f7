import { at, circle, dark, ellipse, group, light, line, mix, path, round, see } from '#content/art/lib/paint';
import type { Theme } from '#content/art/scenes/parts/far/themes';

export const [width, height, horizon] = [640, 1400, 470];
/** Where both sides meet: the middle of the field. */
const [middleX, middleY] = [320, horizon + 350];

/** The ground on which they fight, from the horizon to the player. */
const way = `M268 ${horizon + 11}Q330 ${horizon + 60} 236 ${horizon + 140}Q60 ${horizon + 290} 70 ${horizon + 470}Q84 ${horizon + 720} 150 ${height}H500Q590 ${horizon + 720} 580 ${horizon + 470}Q570 ${horizon + 290} 420 ${horizon + 140}Q350 ${horizon + 60} 352 ${horizon + 12}Z`;

/** Rows that lie farther apart towards the player: from 0 at the horizon to 1 below the picture. */
const rows = (count: number): number[] => Array.from({ length: count }, (_, row) => ((row + 1) / count) ** 1.35);
const yOf = (part: number): number => horizon + 12 + part * (height - horizon);
/** How far from the middle the straight edge of a floor is there. */
const edge = (part: number, wide: number): number => wide * (0.42 + 0.58 * part);

/** Straight to the horizon, `wide` to each side at the lower edge. */
const lane = (wide: number, from = 0): string =>
  `M${middleX - edge(from, wide)} ${yOf(from)}H${middleX + edge(from, wide)}L${middleX + wide} ${height + 12}H${middleX - wide}Z`;

const soft = (colour: string, size: number, alpha = 0.5): string => line(colour, size) + see(alpha);

/** A stone of a floor: a polygon that nearly fills its box. */
function slab(next: () => number, x: number, y: number, w: number, h: number, fill = 0.86): string {
  const corners = [
    [-0.5, -0.2],
    [-0.28, -0.5],
    [0.26, -0.5],
    [0.5, -0.16],
    [0.46, 0.3],
    [0.18, 0.5],
    [-0.3, 0.48],
    [-0.5, 0.24],
  ] as const;
  const points = corners.map(([dx, dy]) => {
    const far = fill + next() * 0.12;
    return `${round(x + dx * w * far)} ${round(y + dy * h * far)}`;
  });
  return `M${points.join('L')}Z`;
}

function slabs({ path: tone, ground }: Theme, next: () => number, gap: string, alpha = 1, fill = 0.86): string {
  let svg = path(way, gap, see(alpha));
  rows(12).forEach((part, row) => {
    const [wide, high] = [70 + 66 * part, 28 + 52 * part];
    const y = yOf(part) - high * 0.6;
    const reach = Math.min(270, 60 + part * 620);
    for (let x = middleX - reach + (row % 2 ? wide / 2 : 0); x < middleX + reach; x += wide) {
      const shape = slab(next, x, y, wide, high, fill);
      const colour = mix(tone, ground[1], 0.2 + next() * 0.35);
      svg += path(shape, dark(colour, 0.24)) + at(0, -4, path(shape, colour));
    }
  });
  return svg;
}

const ringAt = (r: number, fill: string, more = ''): string => ellipse(middleX, middleY, r, r * 0.86, fill, more);

const rays = (count: number, from: number, to: number, shape: (turn: number) => string): string =>
  Array.from({ length: count }, (_, index) => {
    const turn = (index * 2 * Math.PI) / count;
    const [x, y] = [Math.cos(turn), Math.sin(turn) * 0.86];
    return path(
      `M${round(middleX + x * from)} ${round(middleY + y * from)}L${round(middleX + x * to)} ${round(middleY + y * to)}`,
      'none',
      shape(turn),
    );
  }).join('');

/** What lies under the fighters: quiet, so that they stand out. */
export const floors = {
  /** A trodden way with ruts. */
  road: ({ path: tone, ground }: Theme, next: () => number) =>
    path(way, tone, see(0.5)) +
    path(
      `M292 ${horizon + 30}Q300 ${horizon + 100} 214 ${horizon + 250}T236 ${height}M340 ${horizon + 30}Q350 ${horizon + 110} 420 ${horizon + 260}T420 ${height}`,
      'none',
      soft(ground[2], 16, 0.3),
    ) +
    Array.from({ length: 26 }, () =>
      ellipse(130 + next() * 390, horizon + 160 + next() * 760, 4 + next() * 7, 3 + next() * 3, ground[2], see(0.4)),
    ).join(''),

  /** Square stones of a yard. */
  tiles({ path: tone, ground }: Theme, next: () => number): string {
    const wide = 470;
    const columns = 8;
    let svg = path(lane(wide), mix(tone, ground[1], 0.25));
    const lines = [0, ...rows(13)];
    lines.slice(0, -1).forEach((from, row) => {
      const to = lines[row + 1]!;
      for (let column = 0; column < columns; column += 1) {
        const corner = (part: number, place: number): string =>
          `${round(middleX + edge(part, wide) * ((2 * place) / columns - 1))} ${round(yOf(part))}`;
        const box = `M${corner(from, column)}L${corner(from, column + 1)}L${corner(to, column + 1)}L${corner(to, column)}Z`;
        const tint = (row + column) % 2 ? light(tone, 0.18) : ground[1];
        svg += path(box, tint, see(0.28 + next() * 0.2) + line(mix(ground[2], tone, 0.2), 2));
      }
    });
    return svg;
  },

  /** A landing stage over the water. */
  planks({ path: tone, ground }: Theme, next: () => number): string {
    const wide = 330;
    const wood = mix('#c08a52', tone, 0.35);
    let svg = '';
    for (let index = 0; index < 26; index += 1) {
      const y = yOf(next());
      svg += ellipse(next() * width, y, 30 + next() * 40, 3, '#ffffff', see(0.32));
    }
    svg += at(0, 16, path(lane(wide), dark(ground[2], 0.4), see(0.5))) + path(lane(wide), wood);
    const lines = [0, ...rows(22)];
    lines.slice(0, -1).forEach((from, row) => {
      const to = lines[row + 1]!;
      const [a, b] = [edge(from, wide) + next() * 8, edge(to, wide) + next() * 8];
      const board = `M${round(middleX - a)} ${round(yOf(from))}H${round(middleX + a)}L${round(middleX + b)} ${round(yOf(to))}H${round(middleX - b)}Z`;
      svg += path(board, next() > 0.5 ? light(wood, 0.2) : dark(wood, 0.08), line(dark(wood, 0.34), 2.4));
      for (const side of [-0.88, 0.88])
        svg += circle(middleX + side * b, yOf((from + to) / 2), 2 + 2 * to, dark(wood, 0.5));
    });
    return svg;
  },

  /** Two rails on their sleepers, in gravel. */
  rails({ path: tone, ground }: Theme, next: () => number): string {
    let svg = path(way, tone, see(0.45));
    for (let index = 0; index < 70; index += 1) {
      const part = next();
      const x = middleX + (next() - 0.5) * 2 * edge(part, 170);
      svg += ellipse(x, yOf(part), 5 + 8 * part, 4 + 4 * part, index % 2 ? ground[2] : light(tone, 0.3), see(0.55));
    }
    for (const part of rows(20)) {
      const half = edge(part, 132);
      const high = 7 + 11 * part;
      svg += path(
        `M${round(middleX - half)} ${round(yOf(part))}H${round(middleX + half)}V${round(yOf(part) + high)}H${round(middleX - half)}Z`,
        mix('#7a4f34', ground[2], 0.4),
        see(0.9),
      );
    }
    for (const side of [-1, 1]) {
      const rail = `M${middleX + side * edge(0, 92)} ${yOf(0)}L${middleX + side * 92} ${height + 12}`;
      svg += path(rail, 'none', line(mix('#4c4668', ground[2], 0.3), 11)) + path(rail, 'none', line('#b9bcd2', 5));
    }
    return svg;
  },

  /** Sand that the wind has drawn. */
  ripples: ({ path: tone, ground }: Theme, next: () => number) =>
    path(way, tone, see(0.35)) +
    rows(24)
      .map((part) => {
        const [y, swing] = [yOf(part), 5 + 13 * part];
        const start = -40 + next() * 60;
        const wave = Array.from({ length: 6 }, (_, index) => `q45 ${index % 2 ? swing : -swing} 110 0`).join('');
        const d = `M${round(start)} ${round(y)}${wave}`;
        return (
          path(d, 'none', soft(ground[2], 4 + 4 * part, 0.42)) +
          at(0, -4, path(d, 'none', soft(tone, 3 + 2 * part, 0.6)))
        );
      })
      .join(''),

  /** A frozen lake between banks of snow. */
  ice(_: Theme, next: () => number): string {
    const lake = `M40 ${horizon + 190}Q130 ${horizon + 70} 330 ${horizon + 84}T610 ${horizon + 200}Q668 ${horizon + 470} 590 ${horizon + 690}Q420 ${horizon + 830} 250 ${horizon + 800}Q60 ${horizon + 770} 30 ${horizon + 560}Q-10 ${horizon + 330} 40 ${horizon + 190}Z`;
    let svg = at(0, -10, path(lake, '#ffffff')) + path(lake, '#a9d8f6') + at(0, 14, path(lake, '#c4e8fc', see(0.75)));
    for (let index = 0; index < 13; index += 1) {
      const [x, y, long] = [90 + next() * 400, horizon + 170 + next() * 560, 50 + next() * 110];
      svg += path(
        `M${round(x)} ${round(y)}l${round(long)} ${round(-long * 0.34)}`,
        'none',
        soft('#ffffff', 5 + next() * 9, 0.6),
      );
    }
    for (let index = 0; index < 7; index += 1) {
      let [x, y] = [110 + next() * 380, horizon + 180 + next() * 520];
      let d = `M${round(x)} ${round(y)}`;
      for (let bend = 0; bend < 4; bend += 1)
        d += `L${round((x += 16 + next() * 34))} ${round((y += (next() - 0.5) * 52))}`;
      svg += path(d, 'none', soft('#6fa8d8', 3, 0.65));
    }
    return svg;
  },

  /** Flat stones in the green. */
  stones: (theme: Theme, next: () => number) => slabs(theme, next, theme.ground[2], 0.45),
  /** The same over glowing depths. */
  embers: (theme: Theme, next: () => number) => slabs(theme, next, '#a23c36', 1, 0.94),

  /** A ring of sand with a painted rim. */
  ring: ({ path: tone, ground }: Theme) =>
    ringAt(316, ground[2], see(0.55)) +
    ringAt(304, '#fff3d8') +
    ringAt(288, '#d9583f') +
    ringAt(270, '#fff3d8') +
    ringAt(260, mix(tone, ground[0], 0.4)) +
    ringAt(92, 'none', soft('#fff3d8', 8, 0.8)) +
    path(
      `M${middleX} ${middleY - 222}V${middleY - 80}M${middleX} ${middleY + 80}V${middleY + 222}`,
      'none',
      soft('#fff3d8', 8, 0.8),
    ),

  /** Signs of magic that glow in the ground. */
  runes: ({ path: tone, air: [glow = '#ffe9a0'] = [] }: Theme) =>
    path(way, tone, see(0.4)) +
    ringAt(300, glow, see(0.14)) +
    ringAt(292, 'none', soft(glow, 7, 0.8)) +
    ringAt(262, 'none', soft(glow, 3, 0.8)) +
    rays(24, 266, 288, () => soft(glow, 5, 0.75)) +
    [0, 1]
      .map((half) => {
        const points = [0, 1, 2].map((corner) => {
          const turn = ((corner * 120 + half * 60 + 30) * Math.PI) / 180;
          return `${round(middleX + Math.cos(turn) * 260)} ${round(middleY + Math.sin(turn) * 224)}`;
        });
        return path(`M${points.join('L')}Z`, 'none', soft(glow, 4, 0.6));
      })
      .join('') +
    ringAt(120, 'none', soft(glow, 4, 0.7)),

  /** A hall: a carpet on smooth stone. */
  carpet({ path: tone, ground }: Theme, next: () => number): string {
    return (
      floors.tiles({ path: tone, ground } as Theme, next) +
      path(lane(236), '#f7c85a') +
      path(lane(222), '#a23a58') +
      path(lane(196), 'none', soft('#f7c85a', 4, 0.8)) +
      rows(7)
        .map((part) =>
          at(
            middleX,
            yOf(part) - 60 * part,
            path('M0-30L44 0L0 30L-44 0Z', 'none', soft('#f7c85a', 5, 0.5)) +
              path('M0-13L19 0L0 13L-19 0Z', '#f7c85a', see(0.4)),
            0.6 + part * 0.8,
          ),
        )
        .join('')
    );
  },

  /** A disc of white stone that floats among the clouds. */
  disc: ({ ground }: Theme) =>
    at(0, 26, ringAt(330, mix(ground[2], '#5a4aa0', 0.4), see(0.6))) +
    ringAt(326, '#e9b44c') +
    ringAt(314, '#ffffff') +
    ringAt(300, mix(ground[0], '#ffffff', 0.3)) +
    ringAt(214, 'none', soft('#e9b44c', 5, 0.7)) +
    rays(12, 216, 298, () => soft(ground[2], 4, 0.55)) +
    group(
      rays(8, 20, 190, (turn) => soft(Math.round((turn * 4) / Math.PI) % 2 ? ground[2] : '#e9b44c', 12, 0.35)),
      'stroke-linecap="round"',
    ),
} satisfies Record<string, (theme: Theme, next: () => number) => string>;
export type Floor = keyof typeof floors;
