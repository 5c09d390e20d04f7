import { at, circle, dark, ellipse, fading, light, line, path, round, see, starPath } from '#content/art/lib/paint';

export const elements = {
  wind: '#4fd08a',
  water: '#3fa9ff',
  fire: '#ff6a2a',
  earth: '#c98a3a',
  light: '#ffd23a',
  dark: '#9a5aff',
} as const;
export type Element = keyof typeof elements;
/** The hot middle of flames and blasts. */
export const cores: Record<Element, string> = {
  wind: '#d8ffb0',
  water: '#b8f0ff',
  fire: '#ffcf5a',
  earth: '#ffe0a0',
  light: '#fff3a0',
  dark: '#f0c8ff',
};
export const outline = '#2a1838';

export const full = Math.PI * 2;
export const clamp = (value: number, low = 0, high = 1): number => Math.min(high, Math.max(low, value));
/** Fast first, then slower. */
export const out = (part: number): number => 1 - (1 - clamp(part)) ** 2;
/** Up and down again over a part of the clip. */
export const hump = (part: number): number => Math.sin(Math.PI * clamp(part));
/** Where one of several equal things is on its way round. */
export const turnOf = (part: number, index: number, count: number, rounds = 1): number =>
  (part * rounds + index / count) % 1;
export const polar = (angle: number, r: number, squash = 1): [number, number] => [
  Math.cos((angle * Math.PI) / 180) * r,
  Math.sin((angle * Math.PI) / 180) * r * squash,
];
export const many = (count: number, make: (index: number) => string): string =>
  Array.from({ length: count }, (_, index) => make(index)).join('');

/** A four-pointed sparkle. */
export const spark = (x: number, y: number, r: number, colour = '#fff'): string => {
  if (r < 0.4) return '';
  const waist = r * 0.16;
  return at(
    x,
    y,
    path(
      `M0 ${round(-r)}Q${round(waist)} ${round(-waist)} ${round(r)} 0Q${round(waist)} ${round(waist)} 0 ${round(r)}Q${round(-waist)} ${round(waist)} ${round(-r)} 0Q${round(-waist)} ${round(-waist)} 0 ${round(-r)}Z`,
      colour,
    ),
  );
};
export const halo = (x: number, y: number, r: number, colour: string, alpha = 0.8, squash = 1): string =>
  r > 0.5 && alpha > 0.01 ? ellipse(x, y, r, r * squash, fading(colour, round(alpha, 2))) : '';
export const hoop = (x: number, y: number, r: number, colour: string, width: number, alpha = 1, squash = 1): string =>
  r > 0.5 && width > 0.2 && alpha > 0.01 ? ellipse(x, y, r, r * squash, 'none', line(colour, width) + see(alpha)) : '';
export const jag = (points: number, outer: number, inner: number, colour: string, turn = -90): string =>
  outer > 1 ? path(starPath(points, outer, inner, turn), colour) : '';
/** A thin wedge of light from one radius to another. */
export const ray = (angle: number, from: number, to: number, half: number, colour: string, alpha = 1): string => {
  if (alpha < 0.02 || to - from < 1) return '';
  const [[x1, y1], [x2, y2], [x3, y3]] = [polar(angle - half, from), polar(angle, to), polar(angle + half, from)];
  return path(`M${round(x1)} ${round(y1)}L${round(x2)} ${round(y2)}L${round(x3)} ${round(y3)}Z`, colour, see(alpha));
};
/** Wider the farther it reaches, and fading. */
const beamOf = (angle: number, long: number, colour: string, alpha: number): string => {
  const [[x1, y1], [x2, y2]] = [polar(angle - 7.5, long), polar(angle + 7.5, long)];
  return path(`M0 0L${round(x1)} ${round(y1)}L${round(x2)} ${round(y2)}Z`, `url(#beam${colour.slice(1)})`, see(alpha));
};
/** Broad beams that fade outwards, for what turns behind a prize. */
export const beams = (count: number, r: number, colour: string, turn: number, alpha = 0.5): string =>
  `<radialGradient id="beam${colour.slice(1)}" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="${round(r)}"><stop offset=".1" stop-color="${colour}"/><stop offset="1" stop-color="${colour}" stop-opacity="0"/></radialGradient>` +
  many(count, (index) => {
    const angle = turn + (index * 360) / count;
    return beamOf(angle, r, colour, alpha * (index % 2 ? 0.55 : 1));
  });
export const confetti = ['#ff6b6b', '#ffb23e', '#fff06a', '#63e08a', '#52c8ff', '#c98aff'];

/** A small piece of each element, about 10 px. */
export const bits: Record<Element, (colour: string) => string> = {
  fire: (c) =>
    path('M0-12Q10-2 8 6Q5 12 0 12Q-8 12-8 4Q-7-2-3-4Q-2 0 0-1Q3-5 0-12Z', c) +
    path('M0 0Q5 5 3 9Q0 12-3 9Q-4 5 0 0Z', '#ffe45a'),
  water: (c) =>
    path('M0-12Q9 0 8 5Q6 12 0 12Q-7 12-8 5Q-8 0 0-12Z', c) + path('M-4 3Q-4 8 0 9', 'none', line('#fff', 2.4)),
  wind: (c) => path('M-11 8Q-12-8 11-11Q12 8-4 9L-10 13Z', c) + path('M-8 9Q0 0 7-7', 'none', line(light(c, 0.6), 2)),
  earth: (c) =>
    path('M-10 2L-5-9L6-8L11 2L5 10L-6 9Z', c) +
    path('M-5-9L6-8L3-1L-6-1Z', light(c, 0.5)) +
    path('M-6 9L5 10L11 2L2 2Z', dark(c, 0.3)),
  light: (c) => spark(0, 0, 13, c) + spark(0, 0, 7, '#fff'),
  dark: (c) => path('M3-12Q-11-9-10 2Q-8 13 6 11Q-3 7-3 0Q-3-8 3-12Z', c) + circle(4, 0, 2.4, light(c, 0.6)),
};

/** A light that runs along a rounded frame, twice at once. */
export function running(
  w: number,
  h: number,
  r: number,
  part: number,
  colours: readonly [glow: string, light: string],
  width = 5,
): string {
  const length = 2 * (w + h) - 8 * r + full * r;
  const frame = (stroke: number, colour: string, alpha: number, dash = 0): string =>
    `<rect x="${-w / 2}" y="${-h / 2}" width="${w}" height="${h}" rx="${r}" fill="none" ${line(colour, stroke)}${see(alpha)}${
      dash
        ? `stroke-dasharray="${round(dash)} ${round(length / 2 - dash)}" stroke-dashoffset="${round((-part * length) / 2)}"`
        : ''
    }/>`;
  const beat = 0.5 + 0.5 * Math.sin(part * full);
  const [glow, bright] = colours;
  const run = length * 0.16;
  return (
    frame(width * 2.6, glow, 0.14 + 0.1 * beat) +
    frame(width * 1.1, glow, 0.5) +
    frame(width * 2, glow, 0.55, run) +
    frame(width * 1.3, bright, 0.9, run * 0.75) +
    frame(width * 0.7, '#ffffff', 1, run * 0.45)
  );
}
