/** A step of an achievement. */
export interface AchievementRecord {
  /** Its kind, which says where its button leads. */
  aa: number;
  bb: number;
  /** How far the player is. */
  cc: number;
  /** The step after it. */
  dd: number;
  /** 1 when it was claimed. */
  ee: number;
  /** Its tab. */
  ff: number;
}

/** How far a tab is. */
export interface TabTotal {
  ty: number;
  /** 1 when something can be claimed. */
  st: number;
  /** How many steps were reached, and how many there are. */
  ar: number;
  al: number;
}

/** 0 while the player has chosen no name, and no gender. */
interface Chosen {
  sd: number;
  se: number;
}

export interface AchievementList extends Chosen {
  ty: number;
  sa: AchievementRecord[];
  sc: TabTotal[];
}

export interface AchievementClaimed extends Chosen {
  /** The tab's rows. */
  a: AchievementRecord[];
  e: TabTotal[];
}

export const TABS = [1, 2, 3, 4, 5];
