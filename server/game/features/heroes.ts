import { BaseFormula } from '#data/BaseFormula';
import { byWorth } from '#data/byWorth';
import { BaseArtifactList, BaseItemList, BaseRoleLevelList, BaseRoleStepList } from '#data/tables';
import type { ArtifactReply, EffectsReply } from '#modules/heroes/info/HeroInfoProxy';
import { ProtocolType } from '#net/ProtocolType';
import { ESSENCE, TIER_STONE } from '#server/game/costs';
import { type Feature, on } from '#server/game/feature';
import { id, list, oneOf, optional, text } from '#server/game/fields';
import { heroRecord, roleOf, starsOf } from '#server/game/heroes';
import { homeEffects } from '#server/game/homestead/science';
import type { Player } from '#server/game/Player';
import { need } from '#server/game/Refusal';
import type { HeroData } from '#server/game/RoleData';

/** Higher tiers come with the stars themselves. */
const LAST_STEP = 6;
const SLOTS = [1, 2, 3, 4];
const [WEAR, TAKE_OFF] = [1, 2] as const;

const levelCap = (hero: HeroData): number => BaseRoleStepList.GetLvMaxByQuality(hero.tier);

/** Raises a hero level by level, as far as it may go and can be paid. */
function raise(player: Player, hero: HeroData, target: number): void {
  const start = hero.level;
  while (hero.level < Math.min(target, levelCap(hero))) {
    const cost = BaseRoleLevelList.getInfo(hero.level);
    need(cost);
    const { gold_r: gold, spirit_r: essence } = cost;
    const isShort = player.data.gold < gold || player.count('p', ESSENCE) < essence;
    if (isShort && hero.level > start) break;
    player.pay({ g: gold, p: { [ESSENCE]: essence } });
    hero.level += 1;
  }
  need(hero.level > start);
  player.did('heroLevel', hero.level - start);
  player.data.highestLevel = Math.max(player.data.highestLevel ?? 1, hero.level);
}

function wear(player: Player, hero: HeroData, item: number): void {
  const slot = BaseItemList.getInfo(item)?.item_use_type;
  need(slot);
  player.pay({ i: { [item]: 1 } });
  const worn = hero.items[slot];
  if (worn) player.give({ i: { [worn]: 1 } });
  hero.items[slot] = item;
  player.touch(hero);
}

function wearArtifact(player: Player, hero: HeroData, artifact: number): void {
  player.pay({ s: { [artifact]: 1 } });
  if (hero.artifact) player.give({ s: { [hero.artifact]: 1 } });
  hero.artifact = artifact;
  player.touch(hero);
}

/** The best piece for a slot among what is worn and what the bag holds. */
function bestFor({ data }: Player, hero: HeroData, slot: number): number | undefined {
  const all = [hero.items[slot] ?? 0, ...Object.keys(data.bag.i).map(Number)];
  const found = all.flatMap((item) => BaseItemList.getInfo(item) ?? []).filter((row) => row.item_use_type === slot);
  const { role_profession } = roleOf(hero);
  const fits = (profession: number) => Number(profession === role_profession);
  found.sort(
    (a, b) =>
      b.item_quality - a.item_quality ||
      b.item_star - a.item_star ||
      fits(b.item_profession) - fits(a.item_profession) ||
      b.item_id - a.item_id,
  );
  return found[0]?.item_id;
}

const kindOf = (artifact: number): number => Math.floor(artifact / 100);
const expOf = (artifact: number): number => BaseArtifactList.getInfo(artifact)?.artifact_exp ?? 0;

/** What an artifact was fed too much comes back in smaller ones: of each kind no more than was given, the best first. */
function changeFor(fed: Record<number, number>, exp: number): Record<number, number> {
  const given: Record<number, number> = {};
  for (const [id, count] of Object.entries(fed)) {
    const kind = kindOf(Number(id));
    given[kind] = (given[kind] ?? 0) + expOf(Number(id)) * count;
  }
  const sizes = Object.values(BaseArtifactList.list).sort(
    (a, b) => kindOf(b.artifact_id) - kindOf(a.artifact_id) || b.artifact_exp - a.artifact_exp,
  );
  const change: Record<number, number> = {};
  let left = exp;
  for (const { artifact_id, artifact_exp } of sizes) {
    const kind = kindOf(artifact_id);
    const count = artifact_exp ? Math.floor(Math.min(left, given[kind] ?? 0) / artifact_exp) : 0;
    if (!count) continue;
    change[artifact_id] = count;
    left -= count * artifact_exp;
    given[kind] = (given[kind] ?? 0) - count * artifact_exp;
  }
  return change;
}

export const heroes = {
  [ProtocolType.USER_GETROLES_UP]: (_, { player }) =>
    Object.values(player.data.heroes).map((hero) => heroRecord(player, hero)),

  /** One's own, or that of somebody else. */
  [ProtocolType.USER_GETROLE_UP]: on({ id, uid: optional(id, 0) }, ({ id: urid, uid }, { player }) => {
    const owner = uid ? player.game.player(uid) : player;
    need(owner);
    return heroRecord(owner, owner.hero(urid));
  }),

  [ProtocolType.HERO_BUYHCLIMIT_UP]: (_, { player }) => {
    player.pay({ d: BaseFormula.calcHeroBagNow(player.data.room) });
    player.data.room += BaseFormula.heroPlaces;
    return { ok: 1 };
  },

  [ProtocolType.HERO_UPGRADELEVEL_UP]: on({ urid: id, rlv: optional(id, 0) }, ({ urid, rlv }, { player }) => {
    const hero = player.hero(urid);
    // The client has raised and paid already, by its own counts: it hears the truth in any case.
    player.touch(hero);
    player.changed.add('main').add('bag');
    if (!rlv || rlv > hero.level) raise(player, hero, rlv || hero.level + 1);
  }),

  [ProtocolType.HERO_UPGRADESTEP_UP]: on({ urid: id }, ({ urid }, { player }) => {
    const hero = player.hero(urid);
    const cost = BaseRoleStepList.getInfo(hero.tier);
    need(cost && !roleOf(hero).is_puppet);
    need(hero.tier < Math.min(LAST_STEP, starsOf(hero)) && hero.level >= levelCap(hero));
    player.pay({ g: cost.gold_r, p: { [TIER_STONE]: cost.drug_r } }, 'stones');
    hero.tier += 1;
    player.touch(hero);
  }),

  [ProtocolType.HERO_LOCK_UP]: on({ urid: id, ck: oneOf(0, 1) }, ({ urid, ck }, { player }) => {
    const hero = player.hero(urid);
    hero.locked = ck === 1;
    player.touch(hero);
  }),

  [ProtocolType.ITEM_EQUIP_UP]: on(
    { urid: id, ty: oneOf(WEAR, TAKE_OFF), item_id: id },
    ({ urid, ty, item_id }, { player }) => {
      const hero = player.hero(urid);
      if (ty === WEAR) return wear(player, hero, item_id);
      const slot = SLOTS.find((one) => hero.items[one] === item_id);
      need(slot);
      delete hero.items[slot];
      player.give({ i: { [item_id]: 1 } });
      player.touch(hero);
    },
  ),

  [ProtocolType.ITEM_ONEKEYEQUIP_UP]: on({ urid: id }, ({ urid }, { player }) => {
    const hero = player.hero(urid);
    for (const slot of SLOTS) {
      const best = bestFor(player, hero, slot);
      if (best && best !== hero.items[slot]) wear(player, hero, best);
    }
    const artifacts = [hero.artifact ?? 0, ...Object.keys(player.data.bag.s).map(Number)];
    const [artifact] = artifacts.flatMap((one) => BaseArtifactList.getInfo(one) ?? []).sort(byWorth);
    if (artifact && artifact.artifact_id !== hero.artifact) wearArtifact(player, hero, artifact.artifact_id);
  }),

  [ProtocolType.ITEM_UNEQUIP_UP]: on({ urid: id }, ({ urid }, { player }) => player.strip(player.hero(urid))),

  [ProtocolType.ARTIFACT_EQUIP_UP]: on(
    { urid: id, ty: oneOf(WEAR, TAKE_OFF), artifact_id: id },
    ({ urid, ty, artifact_id }, { player }) => {
      const hero = player.hero(urid);
      if (ty === WEAR) return wearArtifact(player, hero, artifact_id);
      need(hero.artifact === artifact_id);
      delete hero.artifact;
      player.give({ s: { [artifact_id]: 1 } });
      player.touch(hero);
    },
  ),

  /** Other artifacts are fed to the worn one: "id_count:id_count". */
  [ProtocolType.ARTIFACT_UPGRADE_UP]: on(
    { urid: id, artifacts: list(list(id), ':') },
    ({ urid, artifacts }, { player }): ArtifactReply => {
      const hero = player.hero(urid);
      const worn = BaseArtifactList.getInfo(hero.artifact ?? 0);
      need(worn?.next_artifact_id);
      const fed: Record<number, number> = {};
      for (const [artifact = 0, count = 0] of artifacts) fed[artifact] = (fed[artifact] ?? 0) + count;
      const exp = Object.entries(fed).reduce((total, [artifact, count]) => total + expOf(Number(artifact)) * count, 0);
      need(exp >= worn.spend_artifact_exp, 'artifacts');
      player.pay({ s: fed });
      hero.artifact = worn.next_artifact_id;
      player.touch(hero);
      const change = changeFor(fed, exp - worn.spend_artifact_exp);
      const prizes = Object.keys(change).length ? { s: change } : {};
      player.give(prizes);
      return { artifact_id: hero.artifact, prizes };
    },
  ),

  /** What the homestead gives all heroes. */
  [ProtocolType.MAIN_USEREFFECTLIST_UP]: (_, { player }): EffectsReply => {
    const effects = homeEffects(player);
    return Object.keys(effects).length ? { he: JSON.stringify(effects) } : {};
  },

  [ProtocolType.USER_SETDEVICETOKEN_UP]: on({ a: optional(text, '') }, () => ({})),
} satisfies Feature;
