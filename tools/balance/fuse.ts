import { BaseRoleComposeList, BaseRoleList } from '#data/tables';
import { starMaterials } from '#data/starMaterials';
import { ProtocolType } from '#net/ProtocolType';
import { roleOf, starsOf } from '#server/game/heroes';
import type { HeroData } from '#server/game/RoleData';
import type { Gamer } from './Gamer';
import { guardArena, teamOf, worth } from './team';

/** The stars that each slot wants where the recipe names no hero, by the stars of what is made. */
const ANY: Record<number, number[]> = { 4: [0, 3, 3, 3], 5: [0, 0, 3, 4], 6: [0, 0, 5, 5] };
/** Of each element this many heroes of 3 stars stay for those of 5. */
const KEPT = 2;

type Slots = Record<number, [named: number, count?: number]>;
interface Recipe {
  made: number;
  stars: number;
  slots: Slots;
}

/** All recipes, and how many of them name a hero. */
function readRecipes() {
  const recipes = Object.values(BaseRoleComposeList.list).flatMap(
    ({ role_id: made, is_regular, compose_attr }): Recipe[] => {
      const stars = BaseRoleList.getInfo(made)?.role_quality ?? 0;
      return is_regular ? [{ made, stars, slots: JSON.parse(compose_attr) as Slots }] : [];
    },
  );
  const wanted = new Map<number, number>();
  for (const { slots } of recipes)
    for (const [named, count] of Object.values(slots)) if (count) wanted.set(named, (wanted.get(named) ?? 0) + 1);
  return { recipes, wanted };
}
let known: ReturnType<typeof readRecipes> | undefined;
/** Once the tables are there. */
const book = () => (known ??= readRecipes());

const elementOf = (role: number): number => BaseRoleList.getInfo(role)?.role_element ?? 0;
const lineOf = (hero: HeroData): number => roleOf(hero).b_role_id;

/** The least heroes first, of equal ones those whom no recipe names and who aren't like one of the team. */
function leastFirst(me: Gamer): (one: HeroData, other: HeroData) => number {
  const { wanted } = book();
  const lines = new Set(teamOf(me).map(lineOf));
  const use = (hero: HeroData): number =>
    worth(hero) + 5 * Number(lines.has(lineOf(hero))) + 5 * Number(wanted.has(hero.role));
  return (one, other) => use(one) - use(other);
}

/** The heroes that go into each slot; the best one grows, the least ones are used up. */
function picks(me: Gamer, { made, stars, slots }: Recipe): number[][] | null {
  const team = teamOf(me);
  const order = leastFirst(me);
  const free = new Set(Object.values(me.data.heroes).filter(({ locked }) => !locked));
  const chosen = [1, 2, 3, 4].map((slot) => {
    const [named, count] = slots[slot] ?? [0];
    const fits = (hero: HeroData): boolean =>
      count === undefined
        ? roleOf(hero).role_element === elementOf(made) && starsOf(hero) === ANY[stars]?.[slot - 1]
        : hero.role === named;
    const found = [...free]
      .filter((hero) => fits(hero) && (slot === 1 || stars === 5 || !team.includes(hero)))
      .sort((one, other) => (slot === 1 ? worth(other) - worth(one) : order(one, other)))
      .slice(0, count ?? named);
    for (const hero of found) free.delete(hero);
    return found.length === (count ?? named) ? found.map(({ id }) => id) : null;
  });
  return chosen.every((slot) => slot !== null) ? chosen : null;
}

/** Makes the hero of some stars who is missed most: first those of the team grow, then whoever goes into others. */
function fuseOne(me: Gamer, stars: number): boolean {
  const { recipes, wanted } = book();
  const team = teamOf(me);
  const heroes = Object.values(me.data.heroes);
  const grows = ({ slots }: Recipe): boolean => team.some(({ role }) => role === slots[1]?.[0]);
  const spare = (of: number, made: number): number =>
    heroes.filter(
      (hero) => starsOf(hero) === of && !team.includes(hero) && roleOf(hero).role_element === elementOf(made),
    ).length;
  // From the eighth star on each further one takes somebody of six.
  const takers = (made: number): number =>
    team.filter((hero) => starsOf(hero) > 6 && roleOf(hero).role_element === elementOf(made)).length;
  const isWorthIt = (recipe: Recipe): boolean =>
    grows(recipe) ||
    stars === 5 ||
    (stars === 6
      ? spare(6, recipe.made) < takers(recipe.made)
      : wanted.has(recipe.made) && spare(3, recipe.made) >= 4 + KEPT);
  // Whom the next star of somebody in the team takes by name.
  const partners = recipes.filter((one) => one.stars === stars + 1 && grows(one)).map(({ slots }) => slots[2]?.[0]);
  const isMissed = ({ made }: Recipe): boolean =>
    partners.includes(made) && !heroes.some((hero) => hero.role === made && !team.includes(hero));
  const need = (recipe: Recipe): number =>
    10 * Number(grows(recipe) || isMissed(recipe)) +
    (wanted.get(recipe.made) ?? 0) / (1 + heroes.filter(({ role }) => role === recipe.made).length);
  return recipes
    .filter((recipe) => recipe.stars === stars && isWorthIt(recipe))
    .sort((one, other) => need(other) - need(one))
    .some((recipe) => {
      const attr = picks(me, recipe);
      return attr && me.does(ProtocolType.HERO_COMPOSE_UP, { rid: recipe.made, attr: JSON.stringify(attr) });
    });
}

/** Makes heroes of 4 to 6 stars as long as there are enough others. */
export function fuse(me: Gamer): boolean {
  let fused = false;
  guardArena(me, teamOf(me).slice(-1));
  for (const stars of [6, 5, 4])
    while (fuseOne(me, stars)) {
      me.notes(`a hero fused to ${stars} stars`);
      fused = true;
    }
  return fused;
}

/** The stars from which on others of as many go into each further one. */
const HIGH = 9;

/** Who waits for the next star: the team, and once all of it is high up whoever can go into it. */
function rising(me: Gamer): HeroData[] {
  const team = teamOf(me);
  if (team.some((hero) => starsOf(hero) < HIGH)) return team;
  const others = Object.values(me.data.heroes).filter((hero) => !team.includes(hero) && starsOf(hero) < HIGH);
  return [...team, ...others.sort((one, other) => worth(other) - worth(one)).slice(0, 1)];
}

/** Gives heroes a star, from the seventh on, as long as others can be spared. */
export function addStars(me: Gamer): boolean {
  guardArena(me, teamOf(me).slice(-1));
  return (
    rising(me).filter((hero) => {
      const recipe = starMaterials[starsOf(hero)];
      if (!recipe) return false;
      const own = BaseRoleList.GetBaseQuality5Hero(hero.role)?.role_id;
      const team = teamOf(me);
      const free = Object.values(me.data.heroes)
        .filter((one) => one !== hero && !team.includes(one) && !one.locked)
        .sort(leastFirst(me));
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
