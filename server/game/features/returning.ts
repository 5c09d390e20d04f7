import type { RewardMap } from '#data/PrizeParser';
import { ProtocolType } from '#net/ProtocolType';
import type { Feature } from '#server/game/feature';
import type { Player } from '#server/game/Player';
import { need } from '#server/game/Refusal';

declare module '#server/game/RoleData' {
  interface RoleData {
    /** Of a player who has come back: whether the gift was taken. */
    backGift?: boolean;
  }
}

/** After this many days a player counts as one who comes back. */
const AWAY = 14;
const GIFT: RewardMap = { d: 500, g: 200_000, p: { 1: 10, 2: 50, 3: 5 }, c: { 20: 50 } };

/** At login, before its day is noted. */
export function noticeReturn({ data, day }: Player): void {
  const { loginDay, hereOn = loginDay } = data;
  if (hereOn && day - hereOn >= AWAY) data.backGift = false;
}

export const returnState = ({ data: { backGift } }: Player) => ({
  a: backGift ? 1 : 0,
  b: backGift === undefined ? 0 : 1,
});

/** The welcome for players who have been away. */
export const returning = {
  [ProtocolType.MAIN_BACKGIFT_UP]: () => JSON.stringify(GIFT),

  [ProtocolType.MAIN_GETBACKGIFTPRIZE_UP]: (_, { player, award }) => {
    need(player.data.backGift === false, 'nothing');
    player.data.backGift = true;
    award(GIFT);
    return { a: 1 };
  },
} satisfies Feature;
