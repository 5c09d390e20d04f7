/** On these days of playing the balance can be withdrawn. */
export const payDays = [1, 3, 7];

/** A red packet. Money is counted in hundredths of a yuan. */
export interface Packet {
  /** The day of playing that opens it. */
  days: number;
  aiid: number;
  /** 0 not yet, 1 to be opened, 2 opened; -1 when others have taken all that was in it. */
  state: number;
  amount: number;
}
export interface PacketsDetail {
  aid: number;
  lst: Packet[];
  login_days: number;
  /** What can be withdrawn, what was, and what there is for everybody. */
  cash_left: number;
  cash_out: number;
  total: number;
}
export interface OpenedPacket {
  aid: number;
  aiid: number;
  amount: number;
}
