import { App } from '#core/App';
import { HomesteadType as Type } from '#data/HomesteadType';
import { HomesteadData } from './HomesteadData';
import { groupOf } from './looks';

const [HOUR, DAY] = [60, 86_400];
/** The skills that let farms and mines yield more, by the thousands of their kinds. */
const helpers: Record<number, Type> = { 2: Type.SciFarm, 3: Type.SciSpar, 4: Type.SciGold, 5: Type.SciDiamond };

/** The share that science adds to what a building yields. */
export const growthFor = (kind: number): number =>
  Math.round(HomesteadData.growthOf(helpers[groupOf(kind)] ?? 0) * 1000) / 1000;

/** What a building yields: diamonds in a day, all else in an hour. */
export function yieldOf(kind: number, level: number): string {
  const row = HomesteadData.getStruct(kind, level);
  if (!row) return '';
  const growth = 1 + growthFor(kind);
  if (kind === Type.Diamond)
    return `${App.MathUtils.numberStr(whole(Math.floor(DAY / row.output_per_sec) * growth))}/d`;
  return `${whole(HOUR * row.output_num * growth)}/h`;
}

export const capacityOf = (kind: number, level: number): number =>
  whole((HomesteadData.getStruct(kind, level)?.output_num_limit ?? 0) * (1 + growthFor(kind)));

/** Whole numbers, though a share of a tenth isn't exact. */
const whole = (value: number): number => Math.floor(value + 1e-6);
