import { at, ellipse, light, see } from '#content/art/lib/paint';
import { arrow, strikes } from './blows';
import type { Plan } from './clip';
import { bursts, lumps, missiles } from './forms';
import { type Element, bits, clamp, cores, elements, halo, hump, many, out, outline, polar } from './pieces';
import { type Course, layers, ring } from './strokes';

// The great blows of those who don't call them out of the ground. Each is at its height as it begins, since the gesture
// came before. They are put together of pieces that only move, turn and change their size: a few pictures do for all.

export const piece = (inner: string): string => `<g data-piece="">${inner}</g>`;

/** What they share, about the middle of each piece. */
export function piecesFor(element: Element): {
  burst: string;
  glow: string;
  ground: string;
  thrown: (part: number, far: number, count?: number) => string;
  wave: (part: number) => string;
} {
  const colour = elements[element];
  const pieces = [colour, cores[element]].map((tone) => piece(bits[element](tone)));
  // Ever thinner as it runs outwards.
  const rings = [9, 4].map((fat) => piece(at(0, 0, layers(element, { ...ring(84), fat: () => fat }, 0), 1, 0, 0.3)));
  return {
    burst: piece(bursts[element](88, light(colour, 0.15)) + bursts[element](50, '#fff')),
    glow: piece(halo(0, 0, 100, colour, 0.85)),
    ground: piece(ellipse(0, 0, 96, 25, colour, see(0.45))),
    thrown: (part, far, count = 9) =>
      many(count, (index) => {
        const [x, y] = polar(-172 + index * (164 / (count - 1)), far * (0.35 + 0.65 * out(part * 1.4)));
        const size = (1 - part) * (index % 2 ? 1.3 : 0.9);
        return size > 0.08 ? at(x, y + 70 * part * part, pieces[index % 2]!, size, index * 47 + part * 300) : '';
      }),
    wave: (part) => {
      return part < 0.92 ? at(0, 6, rings[part < 0.4 ? 0 : 1]!, 0.4 + 0.9 * out(part * 1.4)) : '';
    },
  };
}

/** What strikers throw: one great piece from above, and the ground shakes. */
export function fall(element: Element): Plan {
  const { burst, glow, ground, thrown, wave } = piecesFor(element);
  const missile = piece(at(0, 0, missiles[element](0), 1.4, 90));
  const course: Course = {
    place: (along, off) => [off, 110 - along * 226],
    long: 226,
    grain: 12,
    fat: (along) => 24 * (1 - along) ** 0.8 + 0.01,
  };
  const trail = piece(layers(element, course, 0));
  return {
    frames: 12,
    box: [-150, -150, 300, 300],
    sharp: 1.4,
    events: strikes(2),
    draw(part) {
      const left = 1 - part;
      const thin = clamp(1.1 - part * 2.4);
      return (
        at(0, 8, ground, clamp(left * 1.6)) +
        at(0, -30, glow, 1.1 * clamp(left * 1.3)) +
        wave(part) +
        (thin > 0.1 ? at(0, -116, trail, thin, 0, 1) : '') +
        (part < 0.1 ? at(0, -40, missile) : at(0, -34, burst, 1.25 * left ** 0.8, part * 40)) +
        thrown(part, 116)
      );
    },
  };
}

/** Where arrows strike, and when. */
const marks = [
  [2, -26, 0],
  [-44, 2, 0.1],
  [40, -6, 0.2],
  [-18, -52, 0.3],
  [22, 10, 0.4],
  [-6, -12, 0.5],
] as const;
/** What archers send: arrows that rain down one after another. */
export function rain(element: Element): Plan {
  const { burst, ground, thrown } = piecesFor(element);
  const missile = piece(arrow(element).draw(0, 0));
  return {
    frames: 14,
    box: [-150, -150, 300, 300],
    sharp: 1.4,
    events: strikes(2),
    draw: (part) =>
      at(0, 8, ground, hump(part * 0.85 + 0.15)) +
      marks
        .map(([x, y, start]) => {
          const now = part - start + 0.08;
          if (now < 0 || now > 0.48) return '';
          // They come from behind the archer, from high above.
          const way = clamp(1 - now / 0.1);
          const struck = clamp((now - 0.06) / 0.42);
          return (
            (struck ? at(x, y, burst, 0.5 * hump(0.35 + struck * 0.6), x + struck * 40) : '') +
            (struck < 0.4 ? at(x - way * 70 - 10, y - way * 150 - 22, missile, 1.2, 65) : '')
          );
        })
        .join('') +
      thrown(part, 84, 7),
  };
}

/** How the ways of the blades lean, and when each of them starts. */
const ways = [
  [-28, 0],
  [34, 0.14],
  [90, 0.28],
] as const;
/** What assassins do: blades that whirl around the body. */
export function whirl(element: Element): Plan {
  const { burst, glow, thrown } = piecesFor(element);
  const course: Course = {
    place: (along, off) => polar(along * 200, 112 + off),
    long: 420,
    grain: 14,
    fat: (along) => 17 * Math.sin(Math.PI * along ** 1.6) ** 0.7,
  };
  const blade = piece(layers(element, course, 0));
  return {
    frames: 13,
    box: [-150, -150, 300, 300],
    sharp: 1.4,
    events: strikes(2),
    draw: (part) =>
      at(0, 0, glow, 0.9 * hump(part * 0.85 + 0.15)) +
      ways
        .map(([lean, start]) => {
          const now = (part - start + 0.1) / 0.62;
          if (now <= 0 || now >= 1) return '';
          // In the end they close in.
          const size = clamp(0.75 + now) * clamp((1 - now) * 3);
          return size > 0.1 ? at(0, 0, at(0, 0, blade, 1, 130 + now * 420), size, lean, size * 0.38) : '';
        })
        .join('') +
      (part > 0.25 ? at(0, 0, burst, 0.85 * hump((part - 0.25) / 0.75), part * 90) : '') +
      (part > 0.25 ? thrown((part - 0.25) / 0.75, 96, 8) : ''),
  };
}

/** Where the pieces of a wall stand, those behind first. */
const places = [270, 230, 310, 190, 350, 150, 30, 110, 70];
/** What guards do: a wall rises around the foe, closes and bursts. */
export function wall(element: Element): Plan {
  const { burst, glow, ground, thrown, wave } = piecesFor(element);
  const lump = lumps[element];
  const stone = piece(at(0, 0, lump(36, outline) + lump(32, elements[element]) + lump(18, cores[element]), 1, 0, 1.6));
  return {
    frames: 14,
    box: [-150, -150, 300, 300],
    sharp: 1.4,
    events: strikes(4),
    draw(part) {
      const shut = out(part * 2.2 + 0.1);
      const opened = clamp((part - 0.34) / 0.66);
      const left = 1 - opened;
      return (
        at(0, 8, ground, clamp(left * 1.5)) +
        at(0, -40, glow, (0.6 + 0.5 * shut) * clamp(left * 1.3)) +
        (opened
          ? wave(opened) + at(0, -46, burst, 1.15 * left ** 0.7, opened * 40) + thrown(opened, 124, 11)
          : places
              .map((angle, index) => {
                const [x, y] = polar(angle, 104 - 54 * shut, 0.3);
                const size = 0.55 + 0.45 * shut;
                return at(x, y - 48 * size, stone, size, 0, size * (index % 2 ? 1.15 : 1));
              })
              .join(''))
      );
    },
  };
}
