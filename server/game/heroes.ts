import { heroStats } from '#data/heroStats';
import type { HeroRecord } from '#data/HeroVo';
import { petBonus, type PetRecord } from '#data/PetData';
import { BaseItemList, BaseRoleList } from '#data/tables';
import type { Combatant } from '#server/fight/fighter';
import { elementOf, skillsOf } from '#server/fight/roster';
import { withBonuses } from '#server/fight/rules';
import { seniorLessons, techBonuses } from './guild/techs';
import { hallBonuses, learned } from './hall';
import { schooled } from './homestead/science';
import type { Player } from './Player';
import type { HeroData } from './RoleData';

declare module '#server/game/RoleData' {
  interface RoleData {
    pets?: Record<number, PetRecord>;
  }
}

export const roleOf = ({ role }: HeroData) => {
  const info = BaseRoleList.getInfo(role);
  if (!info) throw new Error(`Role ${role} stands in no table`);
  return info;
};

export const starsOf = (hero: HeroData): number => roleOf(hero).role_quality;

type HeroStats = Readonly<NonNullable<ReturnType<typeof heroStats>>>;
/** Rankings and arenas ask for the power of a hundred teams at once, and most haven't changed. */
const known = new WeakMap<HeroData, { from: string; stats: HeroStats }>();

/** Stats and combat power, computed as the client does. */
export function statsOf(player: Player, hero: HeroData): HeroStats {
  const { pets, guild, studies, hall } = player.data;
  const from = JSON.stringify([hero, pets, guild ? studies : 0, hall?.levels]);
  const last = known.get(hero);
  if (last?.from === from) return last.stats;
  const stats = computeStats(player, hero);
  known.set(hero, { from, stats });
  return stats;
}

function computeStats(player: Player, hero: HeroData): HeroStats {
  const { data } = player;
  const { role_profession: profession } = roleOf(hero);
  const items = Object.values(hero.items).flatMap((id) => BaseItemList.getInfo(id) ?? []);
  const stats = heroStats(hero.role, hero.tier, hero.level, {
    items: Object.fromEntries(items.map((item) => [item.item_use_type, item])),
    gemSuit: hero.gem?.suits_id,
    artifact: hero.artifact,
    skin: hero.card,
    talents: hero.talents,
    pets: petBonus(data.pets),
    bonuses: [techBonuses(player, profession), ...hallBonuses(player, profession)],
  });
  if (!stats) throw new Error(`Role ${hero.role} stands in no table`);
  return stats;
}

/** A hero as the client reads it. */
export function heroRecord(player: Player, hero: HeroData): HeroRecord {
  const stats = statsOf(player, hero);
  const { talents = [] } = hero;
  return {
    a: hero.id,
    b: hero.role,
    c: hero.level,
    d: hero.tier,
    e: hero.locked ? 1 : 0,
    f: stats.combat,
    g: stats.cc_damage,
    h: hero.skin ?? 0,
    ha: hero.card ?? 0,
    hb: hero.cardHidden ? 1 : 0,
    i: Object.values(hero.items),
    j: hero.gem ?? [],
    k: hero.artifact ?? 0,
    l: Math.max(0, starsOf(hero) - 10 - talents.length),
    m: talents,
    o: stats.attack,
    p: stats.hp_max,
    q: stats.armor,
    r: stats.speed,
    s: stats.skill_damage,
    t: stats.hit,
    u: stats.dodge,
    v: stats.crit,
    w: stats.crit_damage,
    x: stats.sunder_armor,
    y: stats.immune_state,
    z: stats.reduce_damage,
  };
}

/** What the heroes of a profession have learned for fights. */
const lessonsOf = (player: Player, profession: number) => [
  ...learned(player, profession),
  ...seniorLessons(player, profession),
];

/** A hero on its way into a fight. */
export const combatantOf = (player: Player, hero: HeroData, place: number): Combatant => ({
  role: hero.role,
  place,
  level: hero.level,
  element: elementOf(hero.role),
  ...schooled(player, withBonuses(statsOf(player, hero), lessonsOf(player, roleOf(hero).role_profession))),
  skills: skillsOf(hero.role, hero.tier),
  skin: hero.cardHidden ? (hero.skin ?? 0) : (hero.card ?? hero.skin ?? 0),
});
