/*
 * Gives a guest's lettered fields readable names; serverId is left out when f is missing or 0.
 */
import type { Candidate } from './GuestItem';
import type { Guest } from './replies';

export const candidate = ({ a, b, c, d, e, f, tg, th }: Guest): Candidate => ({
  playerlevel: a,
  playerNickName: b,
  playerUID: c,
  txid: d,
  teamComat: e,
  TeamInfo: tg,
  petID: th,
  ...(f ? { serverId: f } : {}),
});
