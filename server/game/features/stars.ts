import { NEEDED_LEVEL, RESET_DIAMONDS, type StarMaterial, starMaterials } from '#data/starMaterials';
import { BaseRoleList, BaseRoleStepList } from '#data/tables';
import { readIds } from '#data/tables/heroes';
import type { StarUpReply, TalentReply } from '#modules/heroes/info/HeroInfoProxy';
import { ProtocolType } from '#net/ProtocolType';
import { refund, TIER_STONE } from '#server/game/costs';
import { type Feature, on } from '#server/game/feature';
import { id, oneOf, picks } from '#server/game/fields';
import { roleOf, starsOf } from '#server/game/heroes';
import type { Player } from '#server/game/Player';
import { need } from '#server/game/Refusal';
import { isSealed, SEALED_STARS } from '#server/game/roadStages';
import type { HeroData } from '#server/game/RoleData';
import { needFree } from './lineups';

const FIRST_TALENT_STARS = 11;
const LAST_TALENT_STARS = 14;

function fits(hero: HeroData, slot: StarMaterial, candidate: HeroData): boolean {
  const role = roleOf(candidate);
  if (slot.of === 'own') return role.role_id === BaseRoleList.GetBaseQuality5Hero(hero.role)?.role_id;
  return role.role_quality === slot.stars && (slot.of === 'any' || role.role_element === roleOf(hero).role_element);
}

function materials(player: Player, hero: HeroData, chosen: number[][]): HeroData[] {
  const recipe = starMaterials[starsOf(hero)];
  need(recipe && chosen.length === recipe.length, 'heroes');
  const heroes = chosen.map((slot) => slot.map((one) => player.hero(one)));
  const all = heroes.flat();
  need(new Set([hero, ...all]).size === all.length + 1);
  recipe.forEach((slot, at) => {
    need(heroes[at]?.length === slot.count, 'heroes');
    need(heroes[at]?.every((one) => fits(hero, slot, one)));
  });
  needFree(player, all);
  return all;
}

export const stars = {
  [ProtocolType.HERO_UPGRADESTAR_UP]: on({ urid: id, attr: picks }, ({ urid, attr }, { player }): StarUpReply => {
    const hero = player.hero(urid);
    const { next_role_id: next, role_quality: now } = roleOf(hero);
    need(next && hero.tier >= now);
    need(now < SEALED_STARS || !isSealed(player));
    need(hero.level >= NEEDED_LEVEL, 'level100');
    const used = materials(player, hero, attr);
    player.pay({ p: { [TIER_STONE]: BaseRoleStepList.getInfo(now)?.drug_r ?? 0 } }, 'stones');
    const pz = refund(used);
    player.removeHeroes(used);
    player.give(pz);
    Object.assign(hero, { role: next, tier: now + 1 });
    player.meet(next);
    player.touch(hero);
    player.did('starUp');
    return { urid, pz, star: now + 1 };
  }),

  [ProtocolType.HERO_TALENTSKILLACTIVATE_UP]: on(
    { urid: id, skill_quality: oneOf(11, 12, 13, 14), talent_skill_id: id },
    ({ urid, skill_quality: at, talent_skill_id: skill }, { player }): TalentReply => {
      const hero = player.hero(urid);
      const { role_quality, skill_talent_passive, skill_talent_stunt } = roleOf(hero);
      const tier = at - FIRST_TALENT_STARS;
      const choices =
        at === LAST_TALENT_STARS ? [skill_talent_stunt] : readIds(skill_talent_passive).slice(2 * tier, 2 * tier + 2);
      const talents = (hero.talents ??= []);
      // One of each tier, and no tier is left out.
      need(role_quality >= at && talents.length === tier && choices.includes(skill));
      talents.push(skill);
      player.did('talent');
      player.touch(hero);
      return { a: urid, d: skill, e: at };
    },
  ),

  [ProtocolType.HERO_TALENTSKILLRESET_UP]: on({ urid: id }, ({ urid }, { player }) => {
    const hero = player.hero(urid);
    need(hero.talents?.length);
    player.pay({ d: RESET_DIAMONDS });
    hero.talents = [];
    player.touch(hero);
  }),
} satisfies Feature;
