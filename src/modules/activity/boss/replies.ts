/** A kind of event boss, and the one who stands now. */
export interface BossState {
  /** The kind, from 1 to 3. */
  a: number;
  /** His role; 0 when nobody is left. */
  b: number;
  /** The health that is left, in percent. */
  c: number;
  /** Critical hits that he has taken. */
  d: number;
  /** 1 when he was beaten and what he held is taken. */
  e: number;
  /** His level's row; one that stands in no table when all ten are beaten. */
  f: number;
  /** 1 while his chest waits. */
  g: number;
}

export interface BossesDetail {
  lst: BossState[];
}

/** The answer to blows and to an opened chest: how that kind stands now. */
export interface BossReply {
  aid: number;
  lst: BossState;
}
