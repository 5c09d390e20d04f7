import { FunctionType } from '#data/FunctionType';
import { readReward } from '#data/PrizeParser';
import { BaseOnlineGiftList, BaseSceneList } from '#data/tables';
import { ProtocolType } from '#net/ProtocolType';
import { type Feature, on } from '#server/game/feature';
import { oneOf } from '#server/game/fields';
import { countOnline } from '#server/game/online';
import type { Player } from '#server/game/Player';
import { need } from '#server/game/Refusal';

const HOUR = 3600;
const PIECE = 5;

/** Golden Touch: the gold of two idle hours, more for diamonds. */
const touches = [
  { price: 0, times: 1, limit: 2 },
  { price: 20, times: 2, limit: 1 },
  { price: 50, times: 5, limit: 1 },
];
const FREE_TOUCHES = touches[0]?.limit ?? 0;

function goldOf(player: Player, touch: number): number {
  const perPiece = readReward(BaseSceneList.getInfo(player.data.campaign.hook)?.h_prizes)?.g ?? 0;
  const rate = 1 + (player.vip?.gold_extra_rate ?? 0);
  return Math.round(((perPiece * 2 * HOUR) / PIECE) * (touches[touch]?.times ?? 1) * rate);
}

const used = (player: Player, touch: number): number => player.today[`goldTouch${touch}`] ?? 0;

const goldFree = (player: Player): boolean => used(player, 0) < FREE_TOUCHES;

function goldState(player: Player) {
  const closed = (touch: number) => (used(player, touch) < (touches[touch]?.limit ?? 0) ? 0 : 1);
  return {
    a: 1,
    b: player.tomorrow,
    c: { b: goldOf(player, 0), cc: closed(0) },
    d: { b: goldOf(player, 1), dd: closed(1) },
    e: { b: goldOf(player, 2), ee: closed(2) },
    f: FREE_TOUCHES - used(player, 0),
  };
}

const onlineState = (player: Player) => {
  const { taken, seconds } = countOnline(player);
  return { a: taken, b: seconds };
};

export const presents: Feature = {
  redPoints: { [FunctionType.GOLDPOINTING]: goldFree },

  [ProtocolType.MAIN_SHOWGOLDPOINTING_UP]: (_, { player }) => goldState(player),

  [ProtocolType.MAIN_RECEIVEGOLD_UP]: on({ type: oneOf(0, 1, 2) }, ({ type }, { player, show }) => {
    const touch = touches[type];
    need(touch && used(player, type) < touch.limit, 'attempts');
    player.pay({ d: touch.price });
    player.countToday(`goldTouch${type}`, touch.limit);
    player.did('goldenTouch');
    const reward = { g: goldOf(player, type) };
    player.give(reward);
    show(reward);
    return goldState(player);
  }),

  [ProtocolType.MAIN_SHOWGIFT_UP]: (_, { player }) => onlineState(player),

  [ProtocolType.MAIN_RECEIVEGIFT_UP]: (_, { player, show }) => {
    const online = countOnline(player);
    const gift = BaseOnlineGiftList.getInfo(online.taken + 1);
    need(gift && online.seconds >= gift.gift_time, 'nothing');
    online.taken += 1;
    const reward = readReward(gift.gift_prize) ?? {};
    player.give(reward);
    show(reward);
    return { ...onlineState(player), lst: [gift.gift_id] };
  },
};
