import { BaseElementLightNewList } from '#data/tables';

/** The tiers for heroes of one element; the table's rows behind them say what a single hero adds. */
const TIERS = 6;

/** The tiers that the counted elements reach, once for each group of their size. */
export function auraTiers(counts: Record<number, number>): number[] {
  const groups = Object.values(counts);
  return Array.from({ length: TIERS }, (_, at) => BaseElementLightNewList.getInfo(at + 1)).flatMap((row) =>
    row ? groups.filter((count) => count === row.element_num).map(() => row.egid) : [],
  );
}
