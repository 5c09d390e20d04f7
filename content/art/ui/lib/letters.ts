import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { Font } from 'opentype.js';
import { line, path, round, shade } from '#content/art/lib/paint';

const load = createRequire(import.meta.url);
const { parse } = load('opentype.js') as typeof import('opentype.js');
const open = (file: string): Font => {
  const bytes = readFileSync(load.resolve(`@fontsource/${file}`));
  return parse(bytes.buffer.slice(bytes.byteOffset, bytes.byteOffset + bytes.length));
};
const files = {
  round: 'baloo-2/files/baloo-2-latin-800-normal.woff',
  heavy: 'titan-one/files/titan-one-latin-400-normal.woff',
};
export type Face = keyof typeof files;
const fonts = new Map<Face, Font>();

/** Outlines of a text whose baseline starts at the origin, and how far it reaches. */
export function outline(text: string, size: number, face: Face = 'heavy'): { d: string; width: number } {
  let font = fonts.get(face);
  if (!font) fonts.set(face, (font = open(files[face])));
  let width = 0;
  let d = '';
  for (const letter of text) {
    const glyph = font.charToGlyph(letter);
    // The font package's own text form of a path can hold NaN.
    for (const command of glyph.getPath(width, 0, size).commands) {
      const { x1, y1, x2, y2, x, y } = command as Partial<Record<'x1' | 'y1' | 'x2' | 'y2' | 'x' | 'y', number>>;
      const numbers = [x1, y1, x2, y2, x, y].filter((value) => value !== undefined);
      d += command.type + numbers.map((value) => round(value, 2)).join(' ');
    }
    width += ((glyph.advanceWidth ?? 0) * size) / font.unitsPerEm;
  }
  return { d, width };
}

export interface Ink {
  /** From the top of the letters to their foot. */
  fill: readonly string[];
  outline: string;
  /** How far the outline stands out. */
  thick?: number;
  /** A second line around the outline. */
  rim?: string;
  slant?: number;
  face?: Face;
}

/** A word around the origin. */
export function word(
  text: string,
  size: number,
  { fill, outline: colour, thick = size * 0.12, rim, slant = 0, face }: Ink,
): string {
  const { d, width } = outline(text, size, face);
  const shape =
    (rim ? path(d, 'none', `${line(rim, 2 * thick + 5)} transform="translate(0 1)"`) : '') +
    path(d, 'none', `${line(colour, 2 * thick)} transform="translate(0 ${round(size * 0.05)})"`) +
    path(d, 'none', line(colour, 2 * thick)) +
    path(d, shade(fill));
  return `<g transform="translate(${round(-width / 2)} ${round(size * 0.35)}) skewX(${-slant})">${shape}</g>`;
}
