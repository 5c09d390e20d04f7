/** They make a whole hero. */
export const FRAGMENTS = 50;

/** The pack that is sold now comes first. */
export interface HeroPackDetail {
  /** Product, purchases left, and the chosen hero's fragment where there is a choice: 0 before it was made. */
  lst: { a: number; b: number; c?: number }[];
}

/** The choice was saved: this fragment. */
export interface ChoiceReply {
  ok: number;
  rid: number;
}
