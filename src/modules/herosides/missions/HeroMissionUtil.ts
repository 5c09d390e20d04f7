import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import type { HeroVo } from '#data/HeroVo';
import { BaseRoleList } from '#data/tables';
import type { BaseRoleInfo } from '#data/tables/heroes';
import { HeroListVO } from '#modules/battle/api';
import type { Board } from './board';

/** A hero of the player's as he is chosen for a mission. */
export function entryOf({ urid, role_id, level, combat, special_skin_id, skin_hide }: HeroVo): HeroListVO {
  const quality = BaseRoleList.getInfo(role_id)?.role_quality ?? 0;
  return Object.assign(new HeroListVO(), {
    uid: String(urid),
    heroId: role_id,
    isInTeam: false,
    ...{ level, quality, combat, type: 1, special_skin_id, skin_hide },
  });
}

/** Who is away on missions, and who could go. */
export class HeroMissionUtil {
  /** What the board shows; it outlives the board. */
  static showData: Board | null = null;

  static getHerosInTeam(): (number | string)[] {
    return (this.showData?.missions ?? []).flatMap(({ u_roles }) =>
      Object.values(u_roles?.b ?? {}).flatMap(([hero]) => hero ?? []),
    );
  }

  static isInTeam(id: number | string): boolean {
    return this.getHerosInTeam().some((hero) => String(hero) === String(id));
  }

  static getHeroByStar(minQuality: number, excluded?: readonly HeroListVO[] | null): HeroListVO[] {
    return this.find(minQuality, excluded, () => true);
  }
  static getHeroByStarAndProfession(
    minQuality: number,
    profession: number,
    excluded?: readonly HeroListVO[] | null,
  ): HeroListVO[] {
    return this.find(minQuality, excluded, (role) => role.role_profession === profession);
  }
  static getHeroByStarAndElement(
    minQuality: number,
    element: number,
    excluded?: readonly HeroListVO[] | null,
  ): HeroListVO[] {
    return this.find(minQuality, excluded, (role) => role.role_element === element);
  }

  /** Those with the fewest stars first, so that the best ones stay at home. */
  private static find(
    minQuality: number,
    excluded: readonly HeroListVO[] | null | undefined,
    fits: (role: BaseRoleInfo) => boolean,
  ): HeroListVO[] {
    const taken = new Set([...this.getHerosInTeam().map(String), ...(excluded ?? []).map(({ uid }) => uid)]);
    return App.HeroData.indexArr
      .map(entryOf)
      .filter(({ uid, heroId, quality }) => {
        const role = BaseRoleList.getInfo(heroId);
        return role && !taken.has(uid) && quality >= minQuality && fits(role);
      })
      .sort((one, other) => one.quality - other.quality);
  }
}
defineClass('HeroMissionUtil', HeroMissionUtil);
GlobalData.onDispose(() => (HeroMissionUtil.showData = null));
