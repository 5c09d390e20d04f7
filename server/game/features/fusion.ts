import { type FusionSlot, fusionSlots } from '#modules/summon/fusion/fusionRecipes';
import { BaseChipList, BaseChipRateList, BaseRoleSkinList } from '#data/tables';
import type { ComposedSkins } from '#modules/bag/bag/BagProxy';
import type { ComposedHeroes } from '#modules/heroes/info/HeroInfoProxy';
import { ProtocolType } from '#net/ProtocolType';
import { pickWeighted } from '#server/fight/random';
import { addCard } from '#server/game/cards';
import { refund } from '#server/game/costs';
import { type Feature, on } from '#server/game/feature';
import { amount, id, picks } from '#server/game/fields';
import { heroRecord, roleOf } from '#server/game/heroes';
import type { Player } from '#server/game/Player';
import { need } from '#server/game/Refusal';
import type { HeroData } from '#server/game/RoleData';
import { needFree } from './lineups';

const [HERO, ARTIFACT, SKIN] = [1, 2, 3];

function fits(hero: HeroData, [element, stars, , named]: FusionSlot): boolean {
  const { role_id, role_quality, role_element } = roleOf(hero);
  return named ? role_id === named : role_quality === stars && role_element === element;
}

/** The heroes of each slot, the one that grows first. */
function chosen(player: Player, target: number, attr: number[][]): HeroData[] {
  const slots = fusionSlots(target);
  need(slots.length && attr.length === slots.length, 'heroes');
  const heroes = attr.map((slot) => slot.map((one) => player.hero(one)));
  slots.forEach((slot, at) => {
    need(heroes[at]?.length === slot[2], 'heroes');
    need(heroes[at]?.every((hero) => fits(hero, slot)));
  });
  const all = heroes.flat();
  need(new Set(all).size === all.length);
  needFree(player, all);
  return all;
}

/** Whoever has grown keeps the places of the one he was, also on a mission. */
function takePlaces({ data }: Player, former: HeroData, made: HeroData): void {
  for (const lineup of Object.values(data.lineups))
    lineup.heroes = lineup.heroes.map((hero) => (hero === former.id ? made.id : hero));
  for (const { away } of data.missions?.board ?? [])
    if (away) away.heroes = away.heroes.map((hero) => (hero === former.id ? made.id : hero));
}

/** Takes the fragments for this many things, and picks what they become. */
function combine(player: Player, chip: number, count: number, type: number): number[] {
  const row = BaseChipList.getInfo(chip);
  const targets = BaseChipRateList.GetTargetList(chip) ?? [];
  need(row?.chip_ty === type && row.collect_num > 0 && targets.length > 0);
  if (type === HERO) need(player.freeRoom >= count, 'room');
  player.pay({ c: { [chip]: row.collect_num * count } });
  const weighted = targets.map(({ target_id, rate }) => [target_id, rate] as const);
  return Array.from({ length: count }, () => pickWeighted(player.game.random, weighted));
}

const counted = (ids: readonly number[]): Record<number, number> => {
  const counts: Record<number, number> = {};
  for (const one of ids) counts[one] = (counts[one] ?? 0) + 1;
  return counts;
};

const chips = { cid: id, num: amount };

export const fusion = {
  [ProtocolType.HERO_COMPOSE_UP]: on({ rid: id, attr: picks }, ({ rid, attr }, { player }) => {
    const [first, ...others] = chosen(player, rid, attr);
    need(first);
    const pz = refund(others);
    const { level, tier, gem, rolled, items, artifact } = first;
    // Whoever stands in a line-up would fight without them.
    first.items = {};
    delete first.artifact;
    player.give(pz);
    const kept = { ...(gem && { gem }), ...(rolled && { rolled }), ...(artifact && { artifact }) };
    const made = player.addHero(rid, { level, tier, items, ...kept });
    takePlaces(player, first, made);
    player.removeHeroes([first, ...others]);
    player.did('fuse');
    return { pz, ur: heroRecord(player, made) };
  }),

  [ProtocolType.HERO_CHIPCOMPOSE_UP]: on(chips, ({ cid, num }, { player, show }): ComposedHeroes => {
    const made = combine(player, cid, num, HERO).map((role) => player.addHero(role));
    show({ r: counted(made.map(({ role }) => role)) });
    return made.map((hero) => ({ rid: hero.role, urid: hero.id }));
  }),

  [ProtocolType.ARTIFACT_CHIPCOMPOSE_UP]: on(chips, ({ cid, num }, { player, award }) => {
    const reward = { s: counted(combine(player, cid, num, ARTIFACT)) };
    award(reward);
  }),

  [ProtocolType.SKIN_SKINCHIPCOMPOSE_UP]: on(chips, ({ cid, num }, { player }): ComposedSkins => {
    const made = Object.entries(counted(combine(player, cid, num, SKIN)));
    for (const [skin, count] of made) addCard(player, Number(skin), count);
    return made.flatMap(([skin, count]) =>
      BaseRoleSkinList.getInfo(skin) ? [{ skin_id: Number(skin), num: count }] : [],
    );
  }),
} satisfies Feature;
