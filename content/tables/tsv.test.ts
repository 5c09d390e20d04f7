/*
 * Checks that `linesOf` reads a good line with its place, and gathers several faults into one
 * error.
 */
import { expect, test } from 'vitest';
import { linesOf } from './tsv';

test('all that is wrong with a file is told at once, with its lines', () => {
  const head = 'id\ten\tzh_CN\tzh_TW\tth\tvi\tko\tja\tuse';
  // Fills the id and the seven languages, but leaves `use` out unless it is given.
  const text = (id: number, ...more: string[]) => [id, ...'abcdefg', ...more].join('\t');
  const [line] = linesOf(`${head}\n${text(1)}\n`, 'x.tsv');
  expect(line).toMatchObject({ id: '1', en: 'a', ja: 'g', use: '', at: 'x.tsv:2' });

  const spoilt = [head, text(1), text(2, 'use', 'stray'), text(1), '3\ta\tb\tc\t\te\tf\t'].join('\n');
  expect(() => linesOf(spoilt, 'x.tsv')).toThrow(
    [
      'x.tsv:3: 10 columns, the first line has 9',
      'x.tsv:4: the id 1 is taken, see x.tsv:2',
      'x.tsv:5: 3 has no text in th, ja',
    ].join('\n'),
  );
});
