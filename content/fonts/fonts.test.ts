import { createRequire } from 'node:module';
import subset from 'subset-font';
import { beforeAll, expect, test } from 'vitest';
import { readTsv } from '#content/tables/tsv';
import { languages } from '#content/texts/texts';
import { makeJobs } from '#tools/content';
import { jobs } from './jobs';

const { parse } = createRequire(import.meta.url)('opentype.js') as typeof import('opentype.js');
/** What the content build makes of them, by their names. */
const made = new Map<string, Buffer>();

beforeAll(async () => {
  for (const { files } of await makeJobs(await jobs()))
    for (const [address, file] of Object.entries(files)) made.set(address.replace('fonts/', ''), Buffer.from(file));
}, 600_000); // on a busy machine where nothing has been built yet

const texts = ['messages', 'hero-texts', 'item-texts', 'phrases', 'skill-words'].flatMap((name) =>
  readTsv(`texts/${name}.tsv`),
);

/** Those of some signs that a font has. */
async function known(name: string, signs: string): Promise<string[]> {
  const font = await subset(made.get(name) as Buffer, signs, { targetFormat: 'truetype' });
  try {
    const letters = parse(new Uint8Array(font).buffer);
    return [...signs].filter((sign) => letters.charToGlyphIndex(sign));
  } catch {
    // It has none of them, and an empty font can't be read.
    return [];
  }
}

test.each(languages)('the game has every letter of its texts in %s', async (language) => {
  // Browsers take Thai vowels apart before they draw them.
  const shown = (text = ''): string => (language === 'th' ? text + text.normalize('NFKD') : text);
  const signs = [...new Set(texts.flatMap((line) => [...shown(line[language])]))].filter((sign) => sign > ' ').join('');
  const files = [...made.keys()].filter((name) => name.endsWith('.woff2'));
  const own = files.filter((name) => /^(baloo|common)/.test(name) || name.startsWith(language));
  // Each weight has to have them.
  for (const weight of ['600', '800']) {
    const fonts = own.filter((name) => name.includes(weight) || !/\d00/.test(name));
    const found = new Set((await Promise.all(fonts.map((name) => known(name, signs)))).flat());
    expect([...signs].filter((sign) => !found.has(sign))).toEqual([]);
  }
  const size = own
    .filter((name) => name.startsWith(language))
    .reduce((sum, name) => sum + (made.get(name)?.length ?? 0), 0);
  expect(size).toBeLessThan(900_000);
});

test('neighbours have every letter of their names, and of what they say', async () => {
  const cells = (name: string, column: (language: string) => string, language: string) =>
    readTsv(`people/${name}.tsv`).flatMap((line) => [...(line[column(language)] ?? '')]);
  const missing = languages.map(async (language) => {
    const names = readTsv('people/neighbours.tsv').filter((line) => line.language === language);
    const said = [...cells('lines', (one) => one, language), ...cells('guilds', (one) => `notice_${one}`, language)];
    const signs = [...new Set([...names.flatMap(({ nickname = '' }) => [...nickname]), ...said])].filter(
      (one) => one > ' ',
    );
    const files = [...made.keys()].filter(
      (name) => /^(baloo|common|people).*woff2/.test(name) || name.startsWith(language),
    );
    const found = new Set((await Promise.all(files.map((name) => known(name, signs.join(''))))).flat());
    return signs.filter((sign) => !found.has(sign)).join('');
  });
  expect(await Promise.all(missing)).toEqual(languages.map(() => ''));
});

test('no file of a family hides another, as one with other weights would', () => {
  const weights = new Map<string, Set<string>>();
  const css = String(made.get('fonts.css'));
  for (const [, family, weight, file] of css.matchAll(/family:"(.+?)";font-weight:(.+?);.*?url\((.+?)\)/g))
    weights.set(`${family} ${weight}`, (weights.get(`${family} ${weight}`) ?? new Set()).add(file ?? ''));
  expect(weights.get('Letters zh_CN 600')).toEqual(new Set(['zh_CN-600.woff2', 'zh_CN-stops.woff2']));
  expect(weights.get('Letters zh_CN 700 800')).toEqual(new Set(['zh_CN-800.woff2', 'zh_CN-stops.woff2']));
  expect([...weights.keys()].filter((key) => key.startsWith('Letters zh_CN'))).toHaveLength(2);
});
