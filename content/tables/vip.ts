/*
 * Makes the table of VIP levels. A level is nowhere written down: it is the place in `levels`,
 * counted from 0, so the fourteen entries are VIP 0 to 13 and their order matters. `vipRow` joins
 * what an entry says with perks reckoned from the level.
 */
import type { Row } from './archive';
import { rewards } from './rewards';
import type { MakeTables } from './tables';

/** The store platform that all products and events of this game belong to; the player's record must name it. */
export const platform = 309;

/** A VIP level's row; `next` is all VIP EXP it takes to reach the next one. */
const levels: { next: number; tip: number; gift: string; daily: string }[] = [
  { next: 60, tip: 318013, gift: 'gold 10000, item 4', daily: '' },
  { next: 300, tip: 318008, gift: 'gold 30000, item 4 x2', daily: '' },
  { next: 1000, tip: 318003, gift: 'item 5, gold 50000', daily: 'diamonds 20' },
  { next: 2000, tip: 318002, gift: 'item 5, item 6 x2, gold 80000', daily: 'diamonds 30' },
  { next: 4000, tip: 318004, gift: 'item 5 x2, gold 100000', daily: 'diamonds 30, item 4' },
  { next: 7000, tip: 318006, gift: 'item 5 x2, item 17, gold 150000', daily: 'diamonds 40, item 4' },
  { next: 12000, tip: 318007, gift: 'item 5 x3, item 17, gold 200000', daily: 'diamonds 50, item 4' },
  { next: 20000, tip: 318004, gift: 'item 5 x3, item 7 x2, gold 300000', daily: 'diamonds 60, item 4 x2' },
  { next: 35000, tip: 318006, gift: 'item 5 x4, item 7 x3, gold 400000', daily: 'diamonds 70, item 4 x2' },
  { next: 60000, tip: 318007, gift: 'item 5 x5, item 17 x2, gold 500000', daily: 'diamonds 80, item 5' },
  { next: 100000, tip: 318006, gift: 'item 5 x6, item 17 x3, gold 700000', daily: 'diamonds 90, item 5' },
  { next: 150000, tip: 318004, gift: 'item 5 x8, item 17 x3, gold 1000000', daily: 'diamonds 100, item 5' },
  { next: 250000, tip: 318006, gift: 'item 5 x10, item 17 x4, gold 1500000', daily: 'diamonds 120, item 5' },
  { next: 250000, tip: 318007, gift: 'item 5 x15, item 17 x5, gold 2000000', daily: 'diamonds 150, item 5 x2' },
];

/** Perks grow with the level, or open at one. */
function vipRow({ next, tip, gift, daily }: (typeof levels)[number], vip: number): Row {
  // The client's flags are numbers: `from(3)` is 0 up to VIP 2 and 1 from VIP 3 on.
  const from = (level: number) => (vip >= level ? 1 : 0);
  // VIP 5 carries 50 more heroes, may buy 3 copies, as 2.5 is rounded up, and has 8 for
  // `fast_afk_number`. VIP 0 has no achievement; the others point to the ids 21 to 33 of the
  // achievement table. An empty `daily` stays an empty string and does not go through `rewards`.
  return {
    vip,
    vip_exp_r: next,
    vip_tips: tip,
    achievement_id: vip ? 20 + vip : 0,
    free_box_prizes: rewards(gift),
    daily_extra_prizes: daily && rewards(daily),
    is_unlock_summon: from(3),
    is_skip_tower: from(2),
    is_wish_ten: from(2),
    is_skip_fight: from(1),
    is_double_speed: from(1),
    role_carry_limit: 10 * vip,
    gold_extra_rate: vip / 16,
    hook_extra_rate: vip / 32,
    role_mission_limit: 5 + vip,
    copy_buy_limit: Math.ceil(vip / 2),
    fast_afk_number: 5 + Math.ceil(vip / 2),
    guild_sale: vip ? 1 : 0,
    ads_diamond: 10 + 2 * vip,
  };
}

/**
 * `map` hands over the index as the second argument, and that is the VIP level.
 */
export const vipTables: MakeTables = () => ({ BaseVipList: levels.map(vipRow) });
