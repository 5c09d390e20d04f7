import type { Reward } from '#data/PrizeParser';
import { BaseMissionList } from '#data/tables';
import { COLLECTED_STARS, type MissionList, type MissionRecord, type Sent } from './replies';

/** A mission on the board. The last row may be a place that is still closed: then all but `is_locked` is missing. */
export interface MissionRow {
  umid: number | null;
  mission_id: number | null;
  /** 1 when it stays as others are replaced. Of a closed place, the VIP level that opens it. */
  is_locked: number;
  random_r: number[];
  u_roles?: Sent | null;
  prizes: Reward;
  finish_time: number;
  star: number;
}

export interface Board {
  /** When new missions come, in server seconds. */
  mission_reset_time: number;
  missions: MissionRow[];
}

/** From here on nothing opens another place. */
const LAST_VIP = 13;

export const rowOf = ({ a, b, c, d, e, f, g, h }: MissionRecord): MissionRow => ({
  umid: a,
  mission_id: b,
  is_locked: Number(g) || 0,
  random_r: Object.values(c ?? []),
  ...(d && { u_roles: d }),
  prizes: e,
  finish_time: Number(f) || 0,
  star: Number(h) || BaseMissionList.getInfo(b)?.star || 0,
});

export const isMission = ({ mission_id }: MissionRow): boolean => mission_id !== null;
/** Nobody is away for it, and it may be replaced. */
export const isOpen = (row: MissionRow): boolean => isMission(row) && !row.u_roles && !row.is_locked;
export const isDone = ({ finish_time }: MissionRow, now: number): boolean => finish_time > 0 && finish_time <= now;

/** The VIP level that opens the next place; 0 when all are open. */
const nextPlaceAt = (vip: number): number => (vip >= LAST_VIP ? 0 : vip + ([1, 3, 5].includes(vip) ? 2 : 1));

const closedPlace = (vip: number): MissionRow => ({
  ...{ umid: null, mission_id: null, is_locked: vip, random_r: [], prizes: null, finish_time: 0, star: 0 },
});

/** What can be begun comes first, then what can be collected, then those who are still away. */
export function boardOf({ a, b }: MissionList, vip: number, now: number): Board {
  const rows = Object.values(b ?? {})
    .filter((record) => BaseMissionList.getInfo(record.b))
    .map(rowOf);
  const placeOf = (row: MissionRow): number => {
    if (!row.u_roles) return row.is_locked ? 2 : 1;
    if (!isDone(row, now)) return 5;
    return row.star <= COLLECTED_STARS ? 3 : 4;
  };
  const groups = [1, 2, 3, 4, 5].map((place) =>
    rows
      .filter((row) => placeOf(row) === place)
      .sort((one, other) => (place === 3 || place === 4 ? one.star - other.star : other.star - one.star)),
  );
  const next = nextPlaceAt(vip);
  return { mission_reset_time: Number(a) || 0, missions: [...groups.flat(), ...(next ? [closedPlace(next)] : [])] };
}

export const ALL = -1;
/** The first button of the stars stands for this many. */
export const FIRST_STARS = 3;
export const [FINISHED, UNFINISHED] = [0, 1];

/** What is left of the board after the filters: buttons by their places. */
export function filtered(rows: MissionRow[], stars: number, state: number, now: number): MissionRow[] {
  if (stars === ALL && state === ALL) return rows;
  return rows.filter(
    (row) =>
      (stars === ALL || (isMission(row) && row.star === stars + FIRST_STARS)) &&
      (state === ALL || (isMission(row) && isDone(row, now) === (state === FINISHED))),
  );
}
