import { GuardedJSON } from '#data/GuardedJSON';

/** What the monsters of a party have left, by their places. Texts that can't be read tell of nobody. */
export function readHealth(text: string | undefined): Map<number, { most: number; left: number }> {
  const rows: unknown = text ? GuardedJSON.parse(readHealth, text) : null;
  return new Map(
    (Array.isArray(rows) ? rows : []).flatMap((row: unknown) =>
      Array.isArray(row) ? [[Number(row[1]), { most: Number(row[2]) || 1, left: Number(row[3]) || 0 }]] : [],
    ),
  );
}
