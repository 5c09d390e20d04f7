/*
 * Searches the Korean texts of four files for two habits of wording and lists the offenders by id
 * or key.
 */
import { expect, test } from 'vitest';
import { readTsv } from '#content/tables/tsv';

const texts = ['messages', 'phrases', 'item-texts', 'hero-texts'].flatMap((file) =>
  readTsv(`texts/${file}.tsv`).map((line) => `${line.id ?? line.key}: ${line.ko}`),
);
const those = (what: RegExp): string[] => texts.filter((text) => what.test(text));

test('no Korean text guesses the last sound of what is put in, or speaks more stiffly than the others', () => {
  // Such particles depend on whether the word before ends in a consonant, which a placeholder
  // cannot tell.
  expect(those(/\}[”"]?\(?(은|는|이|가|을|를|과|와|으|으로|로)(?=[\s.,!?<()]|$)/)).toEqual([]);
  expect(those(/(?<!답)니다(?=[\s.,!?<]|$)/)).toEqual([]);
});
