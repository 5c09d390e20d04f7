import { App } from '#core/App';
import type { HeroVo } from '#data/HeroVo';
import type { PrizeVo } from '#data/PrizeVo';
import { BaseRoleList } from '#data/tables';
import { entryOf as heroEntry } from '#modules/heroes/api';

/** Heroes with more stars are never let go here. */
const MOST_STARS = 5;

/** A hero as cells and lists show it. */
export const entryOf = (hero: HeroVo): PrizeVo => Object.assign(heroEntry(hero), { isGet: true });

/** The heroes who may be let go, the least first; with `stars`, only those who have as many. */
export function lesserEntries(stars = 0): PrizeVo[] {
  return Object.values(App.HeroData.memberList)
    .filter(({ role_id }) => {
      const quality = BaseRoleList.getInfo(role_id)?.role_quality ?? Infinity;
      return stars ? quality === stars : quality <= MOST_STARS;
    })
    .map(entryOf)
    .sort((one, other) => one.quality - other.quality || one.id - other.id);
}
