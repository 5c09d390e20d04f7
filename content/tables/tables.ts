import type { Texts } from '#content/texts/texts';
import type { Row } from './archive';
import type { TableName } from './columns';

/** Rows by table. What a row leaves out is 0 or an empty text. */
export type Tables = Partial<Record<TableName, Row[]>>;

/** Makes some of the tables and puts the names and descriptions of their rows into `texts`. */
export type MakeTables = (texts: Texts) => Tables;

/** Numbers from the first to the last. */
export const range = (first: number, last: number): number[] =>
  Array.from({ length: Math.max(0, last - first + 1) }, (_, i) => first + i);

/** Two digits that count, for amounts players see: 12345 becomes 12000. */
export function roundish(value: number): number {
  if (value < 100) return Math.max(1, Math.round(value));
  const step = 10 ** (Math.floor(Math.log10(value)) - 1);
  return Math.round(value / step) * step;
}
