import type { Key } from '#data/tables/table';

/** Who a letter is from. */
export const [SYSTEM, PERSONAL] = [1, 2] as const;
/** The sub-kind of letters that can be answered. */
export const ANSWERABLE = 9;
/** The state of gifts that were taken. */
export const TAKEN = 3;

interface Letter {
  b: typeof SYSTEM | typeof PERSONAL;
  /** Who sent it. */
  d: string;
  /** What is enclosed, as a reward map. */
  g: string;
  /** 1 when something is. */
  i: number;
  /** When it was sent, in seconds. */
  k: number;
}

/** A letter in the box. */
export interface MailEntry extends Letter {
  a: Key;
  /** 1 when it was read. */
  h: number;
  r: number;
  /** The title. */
  s: string;
  /** What it is about, which chooses its picture. */
  t: number;
}

/** Something is enclosed and wasn't taken yet. */
export const hasGifts = ({ i, r }: MailEntry): boolean => !!i && r !== TAKEN;

export interface MailList {
  a?: MailEntry[];
  b: number;
  /** 1 for each kind with unread letters. */
  c?: number[];
}

/** An open letter. */
export interface MailDetail extends Letter {
  /** `ANSWERABLE`, or 0. */
  c: number;
  /** The title. */
  e: string;
  /** The text. */
  f: string;
  /** 1 when the gifts were taken. */
  j: number;
  /** The sender's world and id. */
  l: number;
  m: Key;
}

/** Of one letter: its gifts were taken, or it is gone. */
export interface MailDone {
  a?: Key;
  id?: Key;
}

/** Either says that it was sent. */
export interface SentReply {
  a?: number;
  ok?: number;
}
export const isSent = ({ a, ok }: SentReply): boolean => a === 1 || ok === 1;
