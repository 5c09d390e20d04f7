import type { InvitationPeopleVO } from './InvitationPeopleVO';

/** Codes are for new players. */
export const LAST_LEVEL = 25;
/** These rewards ask for heroes with this many stars, the others for a level. */
export const wantedStars: Readonly<Record<number, number>> = { 4000: 6, 5000: 9, 6000: 10 };

export type Guest = Pick<InvitationPeopleVO, 'level' | 'nickname' | 'txid' | 'uid' | 'combat' | 'sid'>;

/** Who has invited the player, and by which code. */
export interface Inviter {
  level: number;
  nickname: string;
  txid: number;
  combat: number;
  sid: number;
  invite_code: string;
}

export interface MineReply {
  /** The own code. */
  a: string;
  b: Guest[];
  /** Set when somebody has invited the player. */
  d?: number;
}

/** How far a reward is. Some are paid several times: `b` says whether one waits, `c` how many were taken. */
export interface PrizeState {
  a: number;
  /** Of rewards that are paid once: 0 not yet earned, 1 waiting, 2 taken. */
  b?: number;
  c?: number;
}

export interface PrizesReply {
  b: PrizeState[];
  c?: Inviter;
}
