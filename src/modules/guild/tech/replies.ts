// What the server says of the techs. The letters are its own, and the server's answers have the same types.

export const RESET_DIAMONDS = 200;

export interface TechsOfClass {
  a: number;
  /** How often they were reset: only the first time is free. */
  b: number;
  /** Each with its level; `c` is 1 when it can be studied. */
  c: { a: number; b: number; c: 0 | 1 }[];
}

/** What was studied on the senior page of a class: places and the skills that they have reached. */
export interface SeniorTechs {
  a: number;
  /** There is a way to the page. */
  b: boolean;
  lst: { a: number; b: number }[];
}

/** A tech of a class has a new level. */
export interface StudiedReply {
  a: number;
  b: number;
  c: number;
}
