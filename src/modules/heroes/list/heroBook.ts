import { App } from '#core/App';
import { PrizeVo } from '#data/PrizeVo';
import { ResType } from '#data/enums';
import { BaseAvatarList, BaseRoleList, BaseRoleStepList } from '#data/tables';
import type { BaseRoleInfo } from '#data/tables';
import type { Key } from '#data/tables/table';

const STEP = 10;

/** A hero as strong as he can be made at his stars. */
export function heroAtBest({ role_id, role_quality }: BaseRoleInfo): PrizeVo {
  const entry = new PrizeVo(ResType.Hero, role_id, 1);
  entry.level = BaseRoleStepList.GetLvMaxByQuality(role_quality);
  entry.combat = App.HeroData.getHeroBaseInfo(role_id, STEP, entry.level).combat;
  return entry;
}

/** The heroes whom a player has ever had, by their role: each has left an avatar. */
export type MetHeroes = Record<Key, 1>;
export function metHeroes(avatars: ArrayLike<{ a: Key }>): MetHeroes {
  const roles = Object.values(avatars).map(({ a }) => Number(BaseAvatarList.getInfo(a)?.role_id));
  return Object.fromEntries(roles.filter((role) => role > 0).map((role) => [role, 1]));
}

/** All heroes of an element at their best, the strongest first. Those whom the player ever had are marked. */
export function heroBook(element: number, met: MetHeroes | undefined): PrizeVo[] {
  const entries = Object.values(BaseRoleList.getRoleList())
    .filter((role) => role.role_element === element && App.HeroData.isSummoned(role))
    .map(heroAtBest);
  for (const entry of entries) entry.isGet = Boolean(met?.[entry.id]);
  return entries.sort((a, b) => b.quality - a.quality || b.combat - a.combat || b.id - a.id);
}

/** The sections by the stars in their names: the last one holds all lower heroes. */
export const sections = [10, 6, 5, 4] as const;
export const sectionOf = (quality: number): number => sections.find((stars) => quality >= stars) ?? 4;
