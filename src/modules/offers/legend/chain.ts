import { ActType } from '#data/ActType';

/** Six packs that follow each other. */
export const legends = [
  ActType.chuanqi3062,
  ActType.chuanqi3063,
  ActType.chuanqi3064,
  ActType.chuanqi3065,
  ActType.chuanqi3066,
  ActType.chuanqi3067,
] as const;
/** After it the server may have another one. */
export const LAST_LEGEND = ActType.chuanqi3067;
export const isLegend = (event: number): boolean => (legends as readonly number[]).includes(event);
