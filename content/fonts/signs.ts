import { readFileSync, readdirSync } from 'node:fs';
import { readTsv } from '#content/tables/tsv';
import { type Language, languages } from '#content/texts/texts';

/** What the game's own letters hold. Everything else comes with a language. */
const latin = /[\0-\u024f\u1e00-\u1eff\u2010-\u2044\u20ac]/u;

const han = /[\p{Script=Han}\u3000-\u303f\uff00-\uffef]/u;
/** What a language is written with: so its texts are found where they stand among others. */
const scripts: Partial<Record<Language, RegExp>> = {
  zh_CN: han,
  zh_TW: han,
  th: /\p{Script=Thai}/u,
  ko: /\p{Script=Hangul}/u,
  ja: /[\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}\u3000-\u303f\uff00-\uffef]/u,
};

/** Code with texts in several languages that players may read before the tables have come. */
const code = [
  'src/core/DateUtils.ts',
  'src/core/LoadingLangUtil.ts',
  'src/data/LangType.ts',
  'src/net/login/loginWords.ts',
  'src/net/login/maintenance.ts',
  'server/gateway/texts.ts',
  'server/shell/Shell.ts',
];

/** Browsers draw this vowel as a ring and a stroke, which a font has to have, too. */
const twoPart = /\u0e33/gu;

const sorted = (signs: Iterable<string>): string =>
  [...new Set([...signs].join('').replaceAll(twoPart, (sign) => sign + sign.normalize('NFKD')))]
    .filter((sign) => !latin.test(sign))
    .sort()
    .join('');

let cells: readonly { column: string; text: string }[] | undefined;
/** Every cell of the files that texts are written in. */
const allCells = (): readonly { column: string; text: string }[] =>
  (cells ??= ['texts', 'tables'].flatMap((folder) =>
    readdirSync(`content/${folder}`)
      .filter((name) => name.endsWith('.tsv'))
      .flatMap((name) => readTsv(`${folder}/${name}`))
      .flatMap((line) => Object.entries(line).map(([column, text]) => ({ column, text }))),
  ));

/** All signs that the game's texts in a language use, but for Latin ones. */
export function signsOf(language: Language): string {
  const own = allCells().flatMap(({ column, text }) => (column === language ? [...text] : []));
  const script = scripts[language];
  const others = [
    ...code.map((file) => readFileSync(file, 'utf8')),
    // A hero's row holds short names of its own, in English and Chinese.
    ...(language === 'zh_CN' ? allCells().flatMap(({ column, text }) => (column in scripts ? [] : [text])) : []),
  ].join('');
  return sorted([...own, ...[...new Set(others)].filter((sign) => script?.test(sign))]);
}

/**
 * What neighbours need besides: everybody sees their names, and a language's readers what they say. Only the server has
 * these texts, so their letters are loaded when somebody meets them.
 */
export function peopleSigns(language: Language): string {
  const names = readTsv('people/neighbours.tsv').filter((line) => line.language === language);
  const said = [...readTsv('people/lines.tsv'), ...readTsv('people/guilds.tsv')].flatMap((line) =>
    Object.entries(line).flatMap(([column, text]) => (column.endsWith(language) ? [...text] : [])),
  );
  const own = signsOf(language);
  return sorted([
    ...names.flatMap(({ nickname = '' }) => [...nickname]),
    ...said.filter((sign) => !own.includes(sign)),
  ]);
}

/** What stands behind prices in the store. */
const money = '元';

/** What everybody may see, whatever their language: the languages' names, prices, and signs that aren't letters. */
export function commonSigns(): string {
  const marks = languages.flatMap((language) => [...signsOf(language)]).filter((sign) => !/[\p{L}\p{M}]/u.test(sign));
  return sorted([...readFileSync('src/data/LangType.ts', 'utf8'), money, ...marks]);
}
