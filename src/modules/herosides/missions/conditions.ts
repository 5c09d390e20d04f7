import { BaseMissionList, BaseMissionRandomList, BaseRoleList } from '#data/tables';
import type { HeroListVO } from '#modules/battle/api';
import type { MissionRow } from './board';
import { HeroMissionUtil } from './HeroMissionUtil';

/** What somebody in the team has to be: of some stars, an element or a profession. */
export interface Condition {
  kind: 'stars' | 'element' | 'profession';
  value: number;
}

const ELEMENT = 1;

/** The stars come first. */
export function conditionsOf({ mission_id, random_r }: MissionRow): Condition[] {
  const stars = BaseMissionList.getInfo(mission_id ?? 0)?.star_r ?? 0;
  const others = random_r.flatMap((id): Condition[] => {
    const row = BaseMissionRandomList.getInfo(id);
    return row ? [{ kind: row.type === ELEMENT ? 'element' : 'profession', value: row.type_id }] : [];
  });
  return [...(stars > 0 ? [{ kind: 'stars', value: stars } as const] : []), ...others];
}

export function meets({ heroId }: HeroListVO, { kind, value }: Condition): boolean {
  const role = BaseRoleList.getInfo(heroId);
  if (!role) return false;
  if (kind === 'stars') return role.role_quality >= value;
  return value === (kind === 'element' ? role.role_element : role.role_profession);
}

/** Who could go for it; the one with the fewest stars first. */
export function candidates({ kind, value }: Condition, taken: readonly HeroListVO[]): HeroListVO[] {
  if (kind === 'stars') return HeroMissionUtil.getHeroByStar(value, taken);
  if (kind === 'element') return HeroMissionUtil.getHeroByStarAndElement(1, value, taken);
  return HeroMissionUtil.getHeroByStarAndProfession(1, value, taken);
}
