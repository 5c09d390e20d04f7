/*
 * Reads the phrases once, when the module loads, and hands them out by key with their gaps filled
 * in all languages.
 */
import { readTsv } from '#content/tables/tsv';
import { allLanguages, fill, type Text } from './texts';

const phrases = new Map(
  readTsv('texts/phrases.tsv').map((line) => [line.key, allLanguages((language) => line[language] ?? '')]),
);

/** A text of `phrases.tsv` with numbers or other texts put in place of its "{names}". */
export function phrase(key: string, values: Record<string, number | string | Text> = {}): Text {
  const text = phrases.get(key);
  if (!text) throw new Error(`content/texts/phrases.tsv has no ${key}`);
  return allLanguages((language) => {
    // A value that is itself a text is put in by its part for the same language.
    const words = fill(
      text[language],
      Object.fromEntries(
        Object.entries(values).map(([name, value]) => [name, typeof value === 'object' ? value[language] : value]),
      ),
    );
    // "{rep1}" and its like may stay; other gaps left open are an error.
    const hole = /\{(?!rep\d)\w+\}/.exec(words)?.[0];
    if (hole) throw new Error(`content/texts/phrases.tsv: ${key} wants ${hole}`);
    return words;
  });
}
