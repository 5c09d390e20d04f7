/** What a stage is: not open yet, open, or finished. */
export const [CLOSED, OPEN, FINISHED] = [0, 1, 2] as const;

export interface StageState {
  /** Its number, from 1 to 7. */
  a: number;
  /** The points in its bar. */
  b: number;
  c: 0 | 1 | 2;
  /** 1 when its reward was claimed. */
  d: number;
  /** When this state ends or has ended, in server seconds. */
  e: number;
  /** The player's points. */
  f: number;
}

export interface RoadState {
  lst: StageState[];
  /** From when on the first finished stage can be claimed, in server seconds. */
  cts: number;
}

/** Somebody's place in a stage's ranking. */
export interface Ranked {
  a: number;
  b: number;
  c: string;
  d: number;
  e: number;
  f: number;
  /** Their world. */
  g: number;
  /** 0 for none, 1 for male, 2 for female. */
  h: number;
}

export interface RankingReply {
  c?: Ranked[];
  d?: number;
}

/** What a hero has done for a stage. */
export interface HeroShare {
  c: number;
  d: number;
  e: number;
}

export interface SharesReply {
  /** Missing where nobody has done anything. */
  lst?: HeroShare[];
}
