// What the server tells of line-ups.

/** A stored line-up, as it was asked for or has just been saved. */
export interface LineupReply {
  /** The kind under which it is kept. */
  ty: number;
  /** Its combat power. */
  combat: number;
  /** Heroes by place, 0 where nobody stands; 18 for three teams. */
  pos: ArrayLike<number | string>;
  /** The pet of each team, 0 for none. */
  chariot_ids: ArrayLike<number>;
  /** In the hero trial, what the last fights have left of each hero. */
  def_r_hp?: [hero: number, hp: number, most: number][];
}

/** A line-up to draw: three teams are handed over without their kind and power. */
export type ShownLineup = Pick<LineupReply, 'pos'> & Partial<LineupReply>;

/** Who stands in a place, where the server tells no more: role and level. */
export interface LineupPlace {
  a?: number;
  b?: number;
}

/** Another player's three teams. */
export interface ThreeTeamsReply {
  /** The pet of each team. */
  a: number[];
  /** Who it is: id, name, portrait, guild, combat power, and gender. */
  c: number;
  d: string;
  f: number;
  h: string;
  i: number;
  s: number;
  /** The heroes, team after team. */
  j: Record<number, LineupPlace | null>;
}

/** A guard of the hero trial. */
export interface Guard {
  /** What he has left of his health. */
  a: number;
  /** His level. */
  b: number;
  /** His place, from 1 to 6. */
  c: number;
  /** His full health. */
  d: number;
  /** His role. */
  e: number;
}

/** A gate of the hero trial. */
export interface Gate {
  /** Its number. */
  c: number;
  /** Its guards' combat power. */
  a: number;
  /** Whose team guards it: name, level and portrait. */
  d?: string;
  e?: number;
  g?: number;
  /** Their pet. */
  h?: number;
  i?: Record<number, Guard | null>;
}
