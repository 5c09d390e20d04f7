import { curve } from '#content/tables/curves';
import { FunctionType } from '#data/FunctionType';
import type { RewardMap } from '#data/PrizeParser';
import { BaseSceneList } from '#data/tables';
import { below, type Random } from '#server/fight/random';
import { ESSENCE, readPrice, TIER_STONE } from './costs';
import type { Player } from './Player';
import { isOpen } from './unlocks';

/** What the idling heroes have found and the player has not yet taken; parts of things are kept. */
export interface Loot {
  gold?: number;
  exp?: number;
  essence?: number;
  stones?: number;
  equipment?: number;
  treats?: number;
  whistles?: number;
}

export interface Campaign {
  /** The last stage won. */
  passed: number;
  /** Where the heroes idle, and since when. */
  hook: number;
  start: number;
  /** When the loot was last taken. */
  since: number;
  /** Up to when `loot` is counted. */
  counted: number;
  loot: Loot;
}

declare module '#server/game/RoleData' {
  interface RoleData {
    campaign: Campaign;
  }
}

const HOUR = 3600;
const LONGEST_IDLE = 8 * HOUR;
const PIECE = 5;
const EQUIPMENT_EVERY = 2 * HOUR;
/** What pets eat and learn by, as soon as there are pets. */
const [TREAT, WHISTLE] = [19, 20];
const TREAT_EVERY = 2 * HOUR;
const WHISTLE_EVERY = 8 * HOUR;
/** Equipment has 17 pieces a slot; each slot begins with one of these ids. */
const SLOTS = [1, 18, 35, 52];
const LAST_PIECE = 17;

/** What the heroes find in this many seconds where they idle. */
function earned(player: Player, seconds: number): Required<Loot> {
  const stage = player.data.campaign.hook;
  const bonus = player.vip?.hook_extra_rate ?? 0;
  const hasPets = Number(isOpen(player, FunctionType.CHARIOT));
  const row = BaseSceneList.getInfo(stage);
  const { g = 0, e = 0, p } = readPrice(row?.h_prizes);
  const essence = p?.[ESSENCE] ?? 0;
  const pieces = seconds / PIECE;
  return {
    gold: g * pieces * (1 + bonus),
    exp: e * pieces * (1 + bonus),
    essence: essence * pieces * (1 + bonus),
    stones: ((curve('stage')[stage - 1]?.idle_stones ?? 0) * seconds) / HOUR,
    equipment: seconds / EQUIPMENT_EVERY,
    treats: (hasPets * seconds) / TREAT_EVERY,
    whistles: (hasPets * seconds) / WHISTLE_EVERY,
  };
}

/** Counts the loot up to now, eight hours at most. */
export function settle(player: Player): Loot {
  const { campaign } = player.data;
  const until = Math.min(player.now, campaign.since + LONGEST_IDLE);
  const gain = earned(player, Math.max(0, until - campaign.counted));
  for (const [kind, value] of Object.entries(gain) as [keyof Loot, number][])
    campaign.loot[kind] = (campaign.loot[kind] ?? 0) + value;
  campaign.counted = Math.max(campaign.counted, until);
  return campaign.loot;
}

/** Whole things only, with equipment that fits the stage; what is left over stays in the loot. */
function pick(loot: Loot, stage: number, random: Random): RewardMap {
  const take = (kind: keyof Loot): number => {
    const whole = Math.floor(loot[kind] ?? 0);
    loot[kind] = (loot[kind] ?? 0) - whole;
    return whole;
  };
  const props = {
    [ESSENCE]: take('essence'),
    [TIER_STONE]: take('stones'),
    [TREAT]: take('treats'),
    [WHISTLE]: take('whistles'),
  };
  const worn = Math.round(0.62 * Math.sqrt(stage) - 0.2);
  const items: Record<number, number> = {};
  for (let one = take('equipment'); one > 0; one -= 1) {
    const piece = Math.max(1, Math.min(LAST_PIECE, worn - below(random, 3)));
    const item = (SLOTS[below(random, SLOTS.length)] ?? 1) + piece - 1;
    items[item] = (items[item] ?? 0) + 1;
  }
  return {
    g: take('gold'),
    e: take('exp'),
    p: Object.fromEntries(Object.entries(props).filter(([, count]) => count)),
    i: items,
  };
}

/** Gives the player what has been found. */
export function collect(player: Player): RewardMap {
  const { campaign } = player.data;
  const reward = pick(settle(player), campaign.hook, player.game.random);
  player.give(reward);
  campaign.since = campaign.counted = player.now;
  return reward;
}

/** As if the heroes had idled this long, all at once. */
export function hasten(player: Player, seconds: number): RewardMap {
  const { hook } = player.data.campaign;
  const reward = pick(earned(player, seconds), hook, player.game.random);
  player.give(reward);
  return reward;
}
