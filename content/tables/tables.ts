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

/**
 * A fraction with four decimals. The client shows it as a percentage and cuts what is past the second decimal, so a
 * number that lies a hair below its decimal form takes the next one up: 0.172 must not become 17.19 %.
 */
export function fraction(value: number): number {
  const rounded = Math.round(value * 10000) / 10000;
  return Math.floor(rounded * 10000) < Math.round(rounded * 10000) ? rounded * (1 + Number.EPSILON) : rounded;
}
