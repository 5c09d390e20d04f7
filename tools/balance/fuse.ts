import { BaseRoleComposeList, BaseRoleList } from '#data/tables';
import { starMaterials } from '#data/starMaterials';
import { ProtocolType } from '#net/ProtocolType';
import { roleOf, starsOf } from '#server/game/heroes';
import type { HeroData } from '#server/game/RoleData';
import type { Gamer } from './Gamer';
import { guardArena, teamOf, worth } from './team';

/** The stars that each slot wants where the recipe names no hero, by the stars of what is made. */
const ANY: Record<number, number[]> = { 4: [0, 3, 3, 3], 5: [0, 0, 3, 4], 6: [0, 0, 5, 5] };

type Recipe = Record<number, [named: number, count?: number]>;

/** The heroes that go into each slot; the best one grows, the least ones are used up. */
function picks(me: Gamer, made: number, stars: number, recipe: Recipe): number[][] | null {
  const team = teamOf(me);
  const free = new Set(Object.values(me.data.heroes).filter(({ locked }) => !locked));
  const slots = [1, 2, 3, 4].map((slot) => {
    const [named, count] = recipe[slot] ?? [0];
    const fits = (hero: HeroData): boolean =>
      count === undefined
        ? roleOf(hero).role_element === BaseRoleList.getInfo(made)?.role_element &&
          starsOf(hero) === ANY[stars]?.[slot - 1]
        : hero.role === named;
    const found = [...free]
      .filter((hero) => fits(hero) && (slot === 1 || stars === 5 || !team.includes(hero)))
      .sort((one, other) => (slot === 1 ? worth(other) - worth(one) : worth(one) - worth(other)))
      .slice(0, count ?? named);
    for (const hero of found) free.delete(hero);
    return found.length === (count ?? named) ? found.map(({ id }) => id) : null;
  });
  return slots.every((slot) => slot !== null) ? slots : null;
}

/** Makes every hero of 4 to 6 stars for which there are enough others. */
export function fuse(me: Gamer): boolean {
  let fused = false;
  guardArena(me, teamOf(me).slice(-1));
  for (const stars of [6, 5, 4])
    for (const { role_id: rid, is_regular, compose_attr } of Object.values(BaseRoleComposeList.list)) {
      if (!is_regular || BaseRoleList.getInfo(rid)?.role_quality !== stars) continue;
      const recipe = JSON.parse(compose_attr) as Recipe;
      for (let attr = picks(me, rid, stars, recipe); attr; attr = picks(me, rid, stars, recipe)) {
        if (!me.does(ProtocolType.HERO_COMPOSE_UP, { rid, attr: JSON.stringify(attr) })) break;
        me.notes(`a hero fused to ${stars} stars`);
        fused = true;
      }
    }
  return fused;
}

/** Gives heroes of the team a star, from the seventh on, as long as others can be spared. */
export function addStars(me: Gamer): boolean {
  guardArena(me, teamOf(me).slice(-1));
  return (
    teamOf(me).filter((hero) => {
      const recipe = starMaterials[starsOf(hero)];
      if (!recipe) return false;
      const own = BaseRoleList.GetBaseQuality5Hero(hero.role)?.role_id;
      const team = teamOf(me);
      const free = Object.values(me.data.heroes)
        .filter((one) => !team.includes(one) && !one.locked)
        .sort((one, other) => worth(one) - worth(other));
      const attr = recipe.map(({ of, stars, count }) =>
        free
          .filter((one) =>
            of === 'own'
              ? one.role === own
              : starsOf(one) === stars && (of === 'any' || roleOf(one).role_element === roleOf(hero).role_element),
          )
          .slice(0, count)
          .map((one) => (free.splice(free.indexOf(one), 1), one.id)),
      );
      const isWhole = attr.every((slot, at) => slot.length === recipe[at]?.count);
      if (!isWhole || !me.does(ProtocolType.HERO_UPGRADESTAR_UP, { urid: hero.id, attr: JSON.stringify(attr) }))
        return false;
      me.notes(`a hero of ${starsOf(hero)} stars`);
      return true;
    }).length > 0
  );
}
