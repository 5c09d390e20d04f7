import { readFileSync } from 'node:fs';
import type { Job, Made } from '#content/job';

const subsets = ['latin', 'latin-ext', 'vietnamese'];

export const jobs: Job[] = [
  { name: 'fonts', module: import.meta.url, data: { name: 'baloo-2', weights: [600, 700, 800] } },
];

/** The game's letters, as the page's style sheet asks for them: each part only when a text needs it. */
export function make({ name, weights }: { name: string; weights: number[] }): Made {
  const folder = `node_modules/@fontsource/${name}`;
  const files: Made['files'] = {};
  const ranges = JSON.parse(readFileSync(`${folder}/unicode.json`, 'utf8')) as Record<string, string>;
  let css = '';
  for (const weight of weights) {
    for (const subset of subsets) {
      const file = `${name}-${subset}-${weight}-normal.woff2`;
      files[`fonts/${file}`] = readFileSync(`${folder}/files/${file}`);
      css += `@font-face{font-family:"Baloo 2";font-weight:${weight};font-display:block;src:url(${file}) format("woff2");unicode-range:${ranges[subset]}}\n`;
    }
  }
  files['fonts/fonts.css'] = css;
  files['fonts/LICENSE'] = readFileSync(`${folder}/LICENSE`);
  return { files, resources: {} };
}
