export const [LIKED, DISLIKED] = [1, 2] as const;
export type Vote = typeof LIKED | typeof DISLIKED;

/** What somebody thinks of a hero, a stage or a floor. */
export interface CommentEntry {
  /** Many like it. */
  a: boolean;
  /** Who wrote it. */
  b: string;
  /** How many like it, and how many don't. */
  c: number;
  d: number;
  e: string;
  /** The player's own vote; 0 for none. */
  f: Vote | 0;
  g: number;
  /** The language that it is in. */
  h: string;
  /** The player's own. */
  i: boolean;
  /** What it is about, one of `CommentType`: set by the window. */
  type?: number;
}

interface Comments {
  total_num: number;
  /** 1 when the player may write. */
  is_comment: number;
  list?: CommentEntry[];
}
export interface HeroComments extends Comments {
  role_id: number;
}
export interface SceneComments extends Comments {
  map_id: number;
}
