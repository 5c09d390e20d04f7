import { App } from '#core/App';
import type { HeroVo } from '#data/HeroVo';
import { PrizeVo } from '#data/PrizeVo';
import { ResType } from '#data/enums';
import { BaseRoleList } from '#data/tables';

/** Heroes with more stars are never let go here. */
const MOST_STARS = 5;

/** A hero as cells and lists show it. */
export function entryOf({ urid, role_id, level, special_skin_id, skin_hide }: HeroVo): PrizeVo {
  const entry = new PrizeVo();
  entry.setData(ResType.Hero, role_id, 1);
  const special = Number(special_skin_id);
  return Object.assign(entry, { urid, level, skin_hide, special_skin_id: special > 0 ? special : 0, isGet: true });
}

/** The heroes who may be let go, the least first; with `stars`, only those who have as many. */
export function lesserEntries(stars = 0): PrizeVo[] {
  return Object.values(App.HeroData.memberList)
    .filter(({ role_id }) => {
      const quality = BaseRoleList.getInfo(role_id)?.role_quality ?? Infinity;
      return stars ? quality === stars : quality <= MOST_STARS;
    })
    .map((hero) => Object.assign(entryOf(hero), { locked: App.HeroData.getLockedType(hero.urid) > 0 }))
    .sort((one, other) => one.quality - other.quality || one.id - other.id);
}
