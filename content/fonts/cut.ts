import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import subset from 'subset-font';
import type { Made } from '#content/job';
import type { Face } from './faces';
import { joinFonts } from './join';

const { parse } = createRequire(import.meta.url)('opentype.js') as typeof import('opentype.js');

function isIn(range: string, sign: string): boolean {
  const code = sign.codePointAt(0) ?? 0;
  return range.split(',').some((part) => {
    const [from = 0, to = from] = part
      .replace('U+', '')
      .split('-')
      .map((end) => parseInt(end, 16));
    return code >= from && code <= to;
  });
}

/** The files of a package that hold some signs, with those signs. */
function slicesOf(folder: string, signs: string): { file: string; signs: string }[] {
  const ranges = JSON.parse(readFileSync(`${folder}/unicode.json`, 'utf8')) as Record<string, string>;
  const name = folder.slice(folder.lastIndexOf('/') + 1);
  return Object.entries(ranges)
    .map(([slice, range]) => ({
      file: `${folder}/files/${name}-${slice.replace(/[[\]]/g, '')}-wght-normal.woff2`,
      signs: [...signs].filter((sign) => isIn(range, sign)).join(''),
    }))
    .filter((slice) => slice.signs);
}

async function join(folder: string, weight: number, wanted: string): Promise<Buffer> {
  const fonts = slicesOf(folder, wanted).map(async ({ file, signs }) => {
    const font = await subset(readFileSync(file), signs, { targetFormat: 'truetype', variationAxes: { wght: weight } });
    const known = parse(new Uint8Array(font).buffer);
    const glyphs = [...signs].map((sign) => [sign.codePointAt(0) ?? 0, known.charToGlyphIndex(sign)] as const);
    return { font, glyphs: new Map(glyphs.filter(([, glyph]) => glyph)) };
  });
  return joinFonts(await Promise.all(fonts));
}

/** One file of letters for the web. */
export async function make({ name, source, signs }: Face): Promise<Made> {
  const font = 'file' in source ? readFileSync(source.file) : await join(source.folder, source.weight, signs);
  return {
    files: { [`fonts/${name}.woff2`]: await subset(font, signs, { targetFormat: 'woff2' }) },
    resources: {},
  };
}
