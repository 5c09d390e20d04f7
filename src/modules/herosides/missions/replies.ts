import type { RewardMap } from '#data/PrizeParser';

/** Who is away: the first entry of each is a hero's id. */
export interface Sent {
  b: (number | string)[][];
}

export interface MissionRecord {
  /** This mission's own id. */
  a: number;
  /** What is to be done: its row of the table. */
  b: number;
  /** What the heroes need besides stars. */
  c: number[];
  /** Missing while nobody is away for it. */
  d?: Sent | null;
  /** What it brings. */
  e: RewardMap | string;
  /** When it is done, in server seconds; 0 while nobody is away for it. */
  f: number;
  /** 1 when it stays as others are replaced. */
  g: number;
  /** Its stars, told only with new missions. */
  h?: number;
}

export interface MissionList {
  /** When new ones come, in server seconds. */
  a: number;
  b: MissionRecord[];
}

/** The ways to new missions. */
export const [COMMON, SENIOR, DIAMONDS] = [1, 2, 3] as const;
/** What the first two use up. */
export const scrolls = { [COMMON]: 11, [SENIOR]: 12 } as const;
export const DIAMONDS_EACH = 10;

export interface Renewed {
  /** In which way. */
  a: number;
  /** With a scroll the new mission comes first. */
  b: MissionRecord[];
  c: number[];
}

export interface Started {
  a: number;
  d: Sent;
  f: number;
}

export interface Locked {
  a: number;
  g: number;
}

/** How a mission ends: its time is up, or diamonds make it so. */
export const [COLLECT, AT_ONCE] = [1, 2] as const;
/** From this level on, all that is done can be collected at once, if it has no more than this many stars. */
export const COLLECTORS_VIP = 3;
export const COLLECTED_STARS = 5;
