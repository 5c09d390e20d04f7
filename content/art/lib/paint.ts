import { createRequire } from 'node:module';
import { redrawnIcon } from '#content/art/redrawn';

/** A colour, or its place from 0 to 1, the colour and how much it covers. */
export type Stop = string | readonly [offset: number, colour: string, alpha?: number];

type Icons = Record<string, { body: string }>;
const load = createRequire(import.meta.url);
const read = (set: string): Icons => (load(`@iconify-json/${set}/icons.json`) as { icons: Icons }).icons;
let emojis: Icons | undefined;
let symbols: Icons | undefined;

export const ink = '#3B2147';

const kept = new Map<string, string>();
const bodies = new Map<string, string>();

/** Keeps a gradient, filter or clip once, and gives the reference to it. */
export function define(make: (id: string) => string): string {
  const text = make('#');
  let id = kept.get(text);
  if (!id) {
    kept.set(text, (id = `d${kept.size}`));
    bodies.set(id, make(id));
  }
  return `url(#${id})`;
}

/** Puts the definitions in front that a drawing refers to. */
export function finish(svg: string): string {
  const needed = new Set<string>();
  const add = (text: string): void => {
    for (const [, id] of text.matchAll(/url\(#(d\d+)\)/g)) {
      if (!id || needed.has(id)) continue;
      needed.add(id);
      add(bodies.get(id) ?? '');
    }
  };
  add(svg);
  return `<defs>${Array.from(needed, (id) => bodies.get(id)).join('')}</defs>${svg}`;
}

const stopsOf = (stops: readonly Stop[]): string =>
  stops
    .map((stop, at) => (typeof stop === 'string' ? ([at / (stops.length - 1), stop] as const) : stop))
    .map(([offset, colour, alpha]) => `<stop offset="${offset}" stop-color="${colour}" stop-opacity="${alpha ?? 1}"/>`)
    .join('');

/** A gradient over the shape's own box: from above to below unless told otherwise. */
export const shade = (stops: readonly Stop[], x2 = 0, y2 = 1): string =>
  define((id) => `<linearGradient id="${id}" x2="${x2}" y2="${y2}">${stopsOf(stops)}</linearGradient>`);
export const across = (stops: readonly Stop[]): string => shade(stops, 1, 0);
export const radial = (stops: readonly Stop[], cx = 0.5, cy = 0.5, r = 0.5): string =>
  define((id) => `<radialGradient id="${id}" cx="${cx}" cy="${cy}" r="${r}">${stopsOf(stops)}</radialGradient>`);
/** From a colour to nothing. */
export const fading = (colour: string, alpha = 1): string =>
  radial([
    [0, colour, alpha],
    [0.55, colour, alpha * 0.42],
    [1, colour, 0],
  ]);
export const clipTo = (shape: string): string => define((id) => `<clipPath id="${id}">${shape}</clipPath>`);

export const round = (value: number, digits = 1): number => +value.toFixed(digits);
export const path = (d: string, fill = 'none', more = ''): string => `<path d="${d}" fill="${fill}" ${more}/>`;
export const rect = (x: number, y: number, w: number, h: number, r: number, fill: string, more = ''): string =>
  `<rect x="${round(x)}" y="${round(y)}" width="${round(w)}" height="${round(h)}" rx="${r}" fill="${fill}" ${more}/>`;
export const ellipse = (x: number, y: number, rx: number, ry: number, fill: string, more = ''): string =>
  `<ellipse cx="${round(x)}" cy="${round(y)}" rx="${round(Math.max(0, rx))}" ry="${round(Math.max(0, ry))}" fill="${fill}" ${more}/>`;
export const circle = (x: number, y: number, r: number, fill: string, more = ''): string =>
  ellipse(x, y, r, r, fill, more);
export const group = (inner: string, more = ''): string => `<g ${more}>${inner}</g>`;
/** Moved, turned by degrees and scaled. */
export const at = (x: number, y: number, inner: string, scale = 1, turn = 0, scaleY = scale): string =>
  `<g transform="translate(${round(x)} ${round(y)}) rotate(${round(turn)}) scale(${round(scale, 3)} ${round(scaleY, 3)})">${inner}</g>`;
export const line = (colour: string, width: number): string =>
  `stroke="${colour}" stroke-width="${round(width)}" stroke-linejoin="round" stroke-linecap="round" `;
const part = (alpha: number): number => round(Math.max(0, Math.min(1, alpha)), 2);
/** Lets a shape show through. */
export const see = (alpha: number): string => ` fill-opacity="${part(alpha)}" stroke-opacity="${part(alpha)}" `;
/** Lets a whole group show through; slower, and only for what lies inside the picture. */
export const veil = (alpha: number): string => ` opacity="${part(alpha)}" `;

const pick = (icons: Icons, name: string): string => {
  const icon = icons[name];
  if (!icon) throw new Error(`There is no picture ${name}`);
  return icon.body;
};
/** The same shapes in one colour, over their picture. */
const tinted = (body: string, colour: string, alpha: number): string =>
  body +
  body
    .replaceAll(/ (fill|stroke)-opacity="[^"]*"/g, '')
    .replaceAll(/fill="(?!none)[^"]*"/g, `fill="${colour}" ${see(alpha)}`);

/**
 * Light from the upper left, for pictures of 32 x 32: their edge there is brighter, the one opposite darker. It is made of
 * layers, since filters and veils fail on whatever lies outside a picture.
 */
function lit(body: string): string {
  const layer = (inner: string, size: number, shift: number): string =>
    at(16 - 16 * size + shift, 16 - 16 * size + shift, inner, size);
  return tinted(body, '#3a1a5c', 0.3) + layer(tinted(body, '#fff8dc', 0.6), 0.97, -0.4) + layer(body, 0.94, 0);
}

/** A picture of the emoji set around its middle; if a width is given, with an outline and the light that all things have. */
export function emoji(name: string, x: number, y: number, size: number, outline = 0, turn = 0): string {
  const scale = size / 32;
  const body = redrawnIcon(name) ?? pick((emojis ??= read('fluent-emoji-flat')), name);
  if (!outline) return at(x, y, `<g transform="translate(-16 -16)">${body}</g>`, scale, turn);
  const width = round(outline / scale, 2);
  const drawn = group(body, line(ink, width * 2)) + lit(body);
  return at(x, y, `<g transform="translate(-16 -16)">${drawn}</g>`, scale, turn);
}
/** A one-colour symbol around its middle. */
export const symbol = (name: string, x: number, y: number, size: number, fill = '#fff'): string =>
  at(
    x,
    y,
    `<g transform="translate(-256 -256)">${pick((symbols ??= read('game-icons')), name).replaceAll('currentColor', fill)}</g>`,
    size / 512,
  );

export function starPath(points: number, outer: number, inner: number, turn = -90): string {
  const corner = (index: number): string => {
    const angle = ((turn + (index * 180) / points) * Math.PI) / 180;
    const r = index % 2 ? inner : outer;
    return `${round(r * Math.cos(angle))} ${round(r * Math.sin(angle))}`;
  };
  return `M${Array.from({ length: points * 2 }, (_, index) => corner(index)).join('L')}Z`;
}
/** The golden star of the game. */
export const star = (x: number, y: number, r: number): string =>
  at(
    x,
    y,
    path(starPath(5, r, r * 0.52), ink, line(ink, r * 0.34)) +
      path(starPath(5, r, r * 0.52), shade(['#FFF3A0', '#FFC21F', '#E07C10']), line('#FFC21F', r * 0.1)) +
      at(-r * 0.02, -r * 0.1, path(starPath(5, r * 0.5, r * 0.26), '#fff', see(0.45))),
  );

const parse = (colour: string): number[] => [1, 3, 5].map((from) => Number.parseInt(colour.slice(from, from + 2), 16));
export function mix(one: string, two: string, part: number): string {
  const other = parse(two);
  const blended = parse(one).map((value, at) => Math.round(value + ((other[at] ?? 0) - value) * part));
  return `#${blended.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
}
/** Shadows lean to violet, lights to cream. */
export const dark = (colour: string, part = 0.28): string => mix(colour, '#3a1a5c', part);
export const light = (colour: string, part = 0.35): string => mix(colour, '#fff6d8', part);

/** Random numbers from 0 to 1 that are the same at every build. */
export function random(seed: number): () => number {
  let state = seed * 7919 + 13;
  return () => {
    state = Math.imul(state ^ (state >>> 15), 0x2c1b3c6d);
    state ^= state >>> 12;
    state = Math.imul(state, 0x297a2d39);
    state ^= state >>> 15;
    return (state >>> 0) / 2 ** 32;
  };
}
