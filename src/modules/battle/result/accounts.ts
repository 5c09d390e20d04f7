import type { StatRow } from '#modules/battle/api';

export type { StatRow };

export interface Account {
  /** The role, or the pet. */
  id: number;
  /** 1 to 12 heroes and monsters, 13 and 14 pets. */
  place: number;
  /** Damage dealt. */
  out: number;
  /** Healing done. */
  zhi: number;
  level: number;
  /** 1 ours, 2 theirs. */
  type: 1 | 2;
  /** The scale of the bars, the same for all. */
  maxOut: number;
  maxZhi: number;
  isMvp: boolean;
}

type Figure = 'out' | 'zhi';

/** The first row with a side's largest figure. */
const best = (rows: readonly Account[], figure: Figure): { row?: Account; most: number } =>
  rows.reduce<{ row?: Account; most: number }>(
    (top, row) => (row[figure] > top.most ? { row, most: row[figure] } : top),
    { row: rows[0], most: 0 },
  );

/** Both sides' rows, with the levels of the fighters and the one best fighter of the battle. */
export function accountsOf(
  sides: readonly (readonly StatRow[])[],
  fighters: readonly (readonly number[])[],
): [ours: Account[], theirs: Account[]] {
  const levels = new Map(fighters.map((row) => [row[2], row[1]]));
  const read = (rows: readonly StatRow[] = [], type: 1 | 2): Account[] =>
    rows.map(([id, place, out, zhi, level]) => ({
      id,
      place,
      out,
      zhi,
      level: levels.get(place) ?? level,
      type,
      maxOut: 0,
      maxZhi: 0,
      isMvp: false,
    }));
  const [ours, theirs] = [read(sides[0], 1), read(sides[1], 2)];
  const damage = [best(ours, 'out'), best(theirs, 'out')] as const;
  const healing = [best(ours, 'zhi'), best(theirs, 'zhi')] as const;
  const maxOut = Math.max(damage[0].most, damage[1].most);
  const maxZhi = Math.max(healing[0].most, healing[1].most);
  // By damage a tie is ours, by healing it is theirs.
  const mvp =
    maxOut >= maxZhi
      ? damage[0].most === maxOut
        ? damage[0].row
        : damage[1].row
      : healing[1].most === maxZhi
        ? healing[1].row
        : healing[0].row;
  for (const row of [...ours, ...theirs]) Object.assign(row, { maxOut, maxZhi, isMvp: row === mvp });
  return [ours, theirs];
}
