// What the server tells without being asked.

/** An hour of offers for VIP players, which began then. */
export interface VipTimePush {
  time: number;
}
/** How many videos may still be watched today; `t` is 1 when one has just been paid for. */
export interface VideosPush {
  a: number;
  t: number;
}
/** 1: a fight with three teams is due this season; 2: one's team isn't signed up; 0: neither. */
export interface ArenaPush {
  state: number;
}
/** The advanced road: it is open when `a` and `b` are both 1; `c` is 1 while there is something to do. */
export interface AdvancedPush {
  a: number;
  b: number;
  c: number;
}
/** A season of a feature: when it ends, and 1 while there is something to do. */
export interface PeriodPush {
  a: number;
  b: number;
  c: number;
}
/** Why the server ends the session. */
export interface GoodbyePush {
  status: 1 | 2 | 3;
}
/** Something was bought for money: the product, its event, our order and the store's. */
export interface PaidPush {
  a: number;
  b: number;
  c: string;
  f: string;
}
