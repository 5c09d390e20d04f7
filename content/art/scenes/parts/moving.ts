import { at, circle, emoji, path, see, shade } from '#content/art/lib/paint';
import { type Piece, type Pieces, flicker, rise, wave } from './figure';
import { edge } from './land';
import { type Roof, roofs } from './masonry';

/** The pole stands still, the cloth waves. */
export const flag = (x: number, y: number, kind: Roof, size = 1, phase = 0): Pieces => [
  at(x, y, path('M0 0V-32', 'none', edge(3.2)), size),
  {
    svg: path('M0-31q14-7 27 0q-5 8 0 16q-13-7-27 0Z', shade([roofs[kind][0], roofs[kind][1]]), edge(2.3)),
    x: x + 1,
    y,
    scale: size,
    move: wave(phase),
  },
];
export const fire = (x: number, y: number, size: number, phase = 0): Piece => ({
  svg: at(0, -14, emoji('fire', 0, 0, 32, 1.6)),
  x,
  y,
  scale: size / 32,
  move: flicker(phase),
});
export const smoke = (x: number, y: number, count = 3, high = 58): Piece[] =>
  Array.from({ length: count }, (_, index) => ({
    svg: circle(0, 0, 11, '#fff', see(0.85)),
    x,
    y,
    move: rise(high, index / count, 9, 0.9),
  }));
export const sparks = (places: readonly (readonly [number, number])[], colour = '#fff', high = 16): Piece[] =>
  places.map(([x, y], index) => ({
    svg: path('M0-9Q1.6-1.6 9 0Q1.6 1.6 0 9Q-1.6 1.6-9 0Q-1.6-1.6 0-9Z', colour),
    x,
    y,
    move: (part) => {
      const now = (part * 2 + index * 0.37) % 1;
      return { y: -high * now, sx: 0.2 + Math.sin(now * Math.PI), alpha: Math.sin(now * Math.PI) };
    },
  }));

/** The same left and right of the middle. */
export const both = (x: number, make: (x: number) => string): string => make(-x) + make(x);
