import type { PrizeVo } from '#data/PrizeVo';
import { ActType } from '#data/ActType';
import { GuardedJSON } from '#data/GuardedJSON';
import { BaseActivityList, BaseRoleList } from '#data/tables';
import { heroAtBest } from '#modules/heroes/api';

/** How many wishes each element has, from the first to the sixth. All lists of wishes follow this order. */
const places = [4, 4, 4, 4, 2, 2];
export const elements = places.map((_, at) => at + 1);
export const placesOf = (element: number): number => places[element - 1] ?? 0;

/** Role ids by element, one for each place; 0 for an empty one. */
export type Wishes = Record<number, number[]>;

/** What can't be wished for any more leaves its place empty. */
const known = (role: unknown): number => (BaseRoleList.getInfo(Number(role)) ? Number(role) : 0);

const fill = (roleAt: (element: number, place: number) => unknown): Wishes =>
  Object.fromEntries(
    elements.map((element) => [
      element,
      Array.from({ length: placesOf(element) }, (_, place) => known(roleAt(element, place))),
    ]),
  );

/** From the server's one list. */
export function readWishes(saved: readonly unknown[]): Wishes {
  const starts = places.map((_, at) => places.slice(0, at).reduce((sum, count) => sum + count, 0));
  return fill((element, place) => saved[(starts[element - 1] ?? 0) + place]);
}

export const writeWishes = (wishes: Wishes): string => elements.flatMap((element) => wishes[element] ?? []).join('|');

/** The strongest of each element, for a player who has never wished. */
export const proposeWishes = (heroes: Record<number, PrizeVo[]>): Wishes =>
  fill((element, place) => heroes[element]?.[place]?.id);

/** Whom one can wish for: all who are born with five stars, by element, the strongest first. */
export function wishableHeroes(): Record<number, PrizeVo[]> {
  const heroes: Record<number, PrizeVo[]> = Object.fromEntries(elements.map((element) => [element, []]));
  for (const role of Object.values(BaseRoleList.sortList))
    if (role.role_quality === 5 && BaseRoleList.getInfo(role.b_role_id)?.role_quality === 5)
      heroes[role.role_element]?.push(heroAtBest(role));
  for (const list of Object.values(heroes)) list.sort((a, b) => b.combat - a.combat || b.id - a.id);
  return heroes;
}

/** The hero of the season's summoning; 0 without one. */
export function featuredHero(): number {
  const activity = BaseActivityList.GetInfo(ActType.HeroSummon);
  const featured = activity && GuardedJSON.parse<{ rid?: number }>(activity, activity.act_params || '{}');
  return Number(featured?.rid) || 0;
}
