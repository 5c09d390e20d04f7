import { pumpkin } from '#content/art/figures/drawing/pumpkin';
import { at, circle, line, path } from '#content/art/lib/paint';
import { strikes } from './blows';
import type { Plan } from './clip';
import { piece, piecesFor } from './onslaughts';
import { clamp, halo, hump, many, out, outline, polar } from './pieces';

// Great blows that belong to a single hero.

const rock = 'M-34 8L-30-20L-12-35L14-34L32-18L36 8L20 30L-10 34L-28 24Z';
/** One of the golem's own stones, with moss on it. */
const boulder = piece(
  path(rock, '#b0967a', line(outline, 4)) +
    path('M-30-20L-12-35L14-34L6-16L-16-10Z', '#e2d0b4') +
    path('M36 8L20 30L-10 34L-28 24L4 16L18-6Z', '#7d6358') +
    path('M-16-10L-14 10M6-16L18-6', 'none', line('#5f4a4a', 3)) +
    path(
      'M-33-12L-30-22L-12-37L14-36L26-26Q20-16 14-24Q8-12 0-24Q-6-10-14-20Q-22-4-33-12Z',
      '#6fbf4a',
      line(outline, 3),
    ),
);
const dust = piece(
  circle(-14, 4, 20, '#d8b890') +
    circle(14, 6, 18, '#d8b890') +
    circle(0, -9, 21, '#f0dcb8') +
    circle(9, -2, 12, '#fff4dc'),
);
/** How large the stones are, how far behind the first they come, and how high they leap. */
const stones = [
  [1.35, 0, 10],
  [0.7, 0.07, 62],
  [1, 0.15, 26],
  [0.6, 0.2, 78],
  [1.2, 0.29, 8],
  [0.8, 0.38, 46],
] as const;

/** A mountainside comes down over the foe, and rolls on. */
export function landslide(): Plan {
  const { burst, ground, thrown } = piecesFor('earth');
  return {
    frames: 14,
    box: [-150, -150, 300, 300],
    sharp: 1.4,
    events: strikes(2),
    draw: (part) =>
      at(0, 8, ground, clamp((1 - part) * 2.4) * 1.2) +
      at(0, -40, burst, 0.9 * clamp(1 - part * 2.6)) +
      stones
        .map(([size, start, high]) => {
          // The first has just struck.
          const way = (part - start) * 1.9 + 0.42;
          if (way < 0 || way > 1.15) return '';
          const x = -170 + way * 310;
          const leap = way < 0.42 ? -190 * (1 - way / 0.42) : -high * hump((way - 0.42) / 0.6);
          return at(x, leap - 30 * size, boulder, size * clamp((1.15 - way) * 5), x * 2.2);
        })
        .join('') +
      many(5, (index) => {
        const now = (part - index * 0.08) / 0.5;
        const size = hump(now * 0.8 + 0.2);
        return now > 0 && now < 1
          ? at(index * 38 - 78, 6 - 26 * now, dust, size * (index % 2 ? 1.05 : 1.35), index * 50)
          : '';
      }) +
      thrown(part, 120, 7),
  };
}

const wings = (up: number): string =>
  `M-4 0Q-16 ${-20 * up}-38 ${-18 * up}Q-26 ${-6 * up}-20 6Q-10 2 0 8Q10 2 20 6Q26 ${-6 * up} 38 ${-18 * up}Q16 ${-20 * up} 4 0Z`;
const crows = [1, -0.7].map((up) =>
  piece(
    path(wings(up), '#4a3a68', line(outline, 3)) +
      path('M-6-4Q0-14 7-6L17-3L7 2Q4 12-1 18Q-8 8-6-4Z', '#6a5690', line(outline, 2.6)) +
      path('M8-6L19-3L8 0Z', '#ffc23a') +
      circle(3, -5, 1.8, '#fff'),
  ),
);
const straw = piece(
  path('M-15 3Q0-5 15-2', 'none', line(outline, 7)) + path('M-15 3Q0-5 15-2', 'none', line('#ffd870', 4)),
);

/** The scarecrow's head stands over the foe and laughs until all birds have gone. */
export function laugh(): Plan {
  const { ground } = piecesFor('earth');
  const glow = piece(halo(0, 0, 100, '#ffb52a', 0.9));
  const heads = (['open', 'happy'] as const).map((mood) =>
    piece(at(-4, 42, pumpkin('#ff8a3a', '#ffd23a', mood, 'smile'))),
  );
  return {
    frames: 15,
    box: [-150, -150, 300, 300],
    sharp: 1.4,
    events: strikes(2),
    draw(part, frame) {
      const left = clamp((1 - part) * 4);
      const shakes = frame % 4 > 1;
      return (
        at(0, 8, ground, left) +
        at(0, -50, glow, 1.2 * left) +
        many(6, (index) => {
          const [x, y] = polar(-170 + index * 32, 64 + 96 * out(part * 1.2));
          return at(x, y - 36, crows[(frame + index) % 4 < 2 ? 0 : 1]!, clamp((1 - part) * 3));
        }) +
        at(0, shakes ? -58 : -50, heads[shakes ? 1 : 0]!, left * (1.05 + 0.3 * clamp(1 - part * 5)), shakes ? -9 : 5) +
        many(9, (index) => {
          const [x, y] = polar(-175 + index * 21, 50 + 70 * out(part * 1.5));
          return at(x, y - 30 + 110 * part * part, straw, clamp((1 - part) * 2), index * 53 + part * 400);
        })
      );
    },
  };
}
