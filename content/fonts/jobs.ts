import { readFileSync } from 'node:fs';
import type { Job, Made } from '#content/job';
import { type Face, faces } from './faces';

const subsets = ['latin', 'latin-ext', 'vietnamese'];

interface Order {
  name: string;
  weights: number[];
  faces: Pick<Face, 'name' | 'family' | 'weights' | 'signs'>[];
}

export const jobs = async (): Promise<Job[]> => {
  const all = faces();
  const rules = all.map(({ name, family, weights, signs, isNarrow }) => ({
    ...{ name, family, weights },
    signs: isNarrow ? signs : '',
  }));
  return [
    { name: 'fonts', module: import.meta.url, data: { name: 'baloo-2', weights: [600, 700, 800], faces: rules } },
    ...all.map((face) => ({ name: `fonts ${face.name}`, module: new URL('cut.ts', import.meta.url).href, data: face })),
  ];
};

const rule = (family: string, weight: number | string, file: string, range?: string): string =>
  `@font-face{font-family:"${family}";font-weight:${weight};font-display:block;src:url(${file}) format("woff2")` +
  `${range ? `;unicode-range:${range}` : ''}}\n`;

/** Thai, Korean, Chinese and Japanese letters. */
const ASIA = 'U+e00-e7f,U+1100-11ff,U+2e80-ffef';

const rangeOf = (signs: string): string =>
  [...signs].map((sign) => `U+${(sign.codePointAt(0) ?? 0).toString(16)}`).join(',');

/** The game's letters, as the page's style sheet asks for them: each part only when a text needs it. */
export function make({ name, weights, faces: others }: Order): Made {
  const folder = `node_modules/@fontsource/${name}`;
  const files: Made['files'] = {};
  const ranges = JSON.parse(readFileSync(`${folder}/unicode.json`, 'utf8')) as Record<string, string>;
  let css = '';
  for (const weight of weights) {
    for (const subset of subsets) {
      const file = `${name}-${subset}-${weight}-normal.woff2`;
      files[`fonts/${file}`] = readFileSync(`${folder}/files/${file}`);
      css += rule('Baloo 2', weight, file, ranges[subset]);
    }
  }
  for (const { name: file, family, weights: range, signs } of others)
    for (const weight of range) {
      css += rule(family, weight, `${file}.woff2`, rangeOf(signs));
      // The same for those who read another language: signs that have no letters anywhere mustn't fetch it.
      if (!signs) css += rule(family.replace('Letters', 'Foreign'), weight, `${file}.woff2`, ASIA);
    }
  files['fonts/fonts.css'] = css;
  files['fonts/LICENSE'] = readFileSync(`${folder}/LICENSE`);
  return { files, resources: {} };
}
