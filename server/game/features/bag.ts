import { FunctionType } from '#data/FunctionType';
import { type RewardMap, readReward } from '#data/PrizeParser';
import { BaseArtifactList, BaseItemList, BasePropList, BasePropOptionalList } from '#data/tables';
import { ProtocolType } from '#net/ProtocolType';
import { pickOne, type Random } from '#server/fight/random';
import { readPrice, sum, times } from '#server/game/costs';
import { type Feature, on } from '#server/game/feature';
import { amount, id, list, oneOf } from '#server/game/fields';
import { bagList } from '#server/game/records';
import type { Player } from '#server/game/Player';
import { need } from '#server/game/Refusal';
import { CAMPAIGN_LINEUP } from './lineups';

const [EQUIPMENT, PROP, , ARTIFACT] = [1, 2, 3, 4];
const GIFT_PACK = 2;
/** Chests whose type says how many of their things may be chosen. */
const CHOOSE: Record<number, number> = { 20: 1, 21: 2, 22: 3 };

/** Some packs hold one of several things, others always the same. */
function unpack(random: Random, content: string, count: number): RewardMap {
  const { one, ...all } = JSON.parse(content) as RewardMap & { one?: RewardMap[] };
  return one ? sum(Array.from({ length: count }, () => pickOne(random, one))) : times(all, count);
}

/** What a thing sells for, by the bag's tabs. */
function priceOf(tab: number, item: number): number | undefined {
  if (tab === EQUIPMENT) return BaseItemList.getInfo(item)?.item_price;
  if (tab === ARTIFACT) return BaseArtifactList.getInfo(item)?.artifact_price;
  const prop = tab === PROP ? BasePropList.getInfo(item) : undefined;
  return prop?.is_sell ? prop.sell_price : undefined;
}

/** What can be forged: its kind, how good it is, and from what. */
let forged: { kind: number; worth: number; price: RewardMap }[] | undefined;

const worthOf = (item = 0): number => {
  const row = BaseItemList.getInfo(item);
  return row ? row.item_quality * 100 + row.item_star : 0;
};

/** Something can be forged that is better than what somebody of the campaign's team wears. */
function canForge({ data }: Player): boolean {
  forged ??= Object.values(BaseItemList.list).flatMap((row) => {
    if (!row.is_compose) return [];
    return { kind: row.item_use_type, worth: worthOf(row.item_id), price: readPrice(row.compose_attr) };
  });
  const team = data.lineups[CAMPAIGN_LINEUP]?.heroes.flatMap((hero) => data.heroes[hero] ?? []) ?? [];
  return forged.some(
    ({ kind, worth, price: { g = 0, i = {} } }) =>
      data.gold >= g &&
      Object.entries(i).every(([item, count]) => (data.bag.i[Number(item)] ?? 0) >= Number(count)) &&
      team.some(({ items }) => worthOf(items[kind]) < worth),
  );
}

export const bag = {
  redPoints: { [FunctionType.WEAPON]: canForge },

  [ProtocolType.USER_BAG_UP]: (_, { player }) => bagList(player),

  [ProtocolType.USER_SELL_UP]: on(
    { ty: oneOf(EQUIPMENT, PROP, ARTIFACT), id, num: amount },
    ({ ty, id: item, num }, { player }) => {
      const price = priceOf(ty, item);
      need(price);
      const part = ty === EQUIPMENT ? 'i' : ty === PROP ? 'p' : 's';
      player.pay({ [part]: { [item]: num } });
      player.give({ g: price * num });
    },
  ),

  [ProtocolType.ITEM_COMPOSE_UP]: on({ tiid: id, tnum: amount }, ({ tiid, tnum }, { player }) => {
    const row = BaseItemList.getInfo(tiid);
    need(row?.is_compose);
    player.pay(times(readPrice(row.compose_attr), tnum));
    player.give({ i: { [tiid]: tnum } });
    player.did('forge', tnum);
    return { tiid, tnum };
  }),

  [ProtocolType.CARD_OPENGIFTPACK_UP]: on({ a: id, b: amount }, ({ a: pack, b: count }, { player, award }) => {
    const row = BasePropList.getInfo(pack);
    need(row?.prop_type_id === GIFT_PACK && row.prizes);
    player.pay({ p: { [pack]: count } });
    const reward = unpack(player.game.random, row.prizes, count);
    award(reward);
  }),

  [ProtocolType.CARD_GETOPTIONALGIFTPACKPRIZE_UP]: on({ gid: list(id) }, ({ gid }, { player, award }) => {
    const all = Object.values(BasePropOptionalList.list).flat();
    const goods = gid.map((one) => all.find((row) => row.goods_id === one));
    const pack = goods[0]?.prop_id ?? 0;
    need(new Set(gid).size === gid.length && goods.every((row) => row?.prop_id === pack));
    need(gid.length === CHOOSE[BasePropList.getInfo(pack)?.prop_type_id ?? 0]);
    player.pay({ p: { [pack]: 1 } });
    const reward: RewardMap = sum(goods.map((row) => readReward(row?.prize) ?? {}));
    award(reward);
  }),
} satisfies Feature;
