import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { type BaseRoleInfo, BaseRoleList } from '#data/tables';
import type { Summoned } from '#modules/summon/tavern/HeroSummonProxy';

/** Whom the player wants to release as soon as they come, by the kind of summon. */
function isLesser(ty: number): ((role: BaseRoleInfo) => boolean) | null {
  const { is_auto_decompose, is_auto_decompogn, is_auto_ptdecompogn, is_auto_axdecompogn } = GlobalData;
  if (ty === 6 || ty === 7) {
    if (is_auto_decompogn) return ({ role_quality, role_element }) => role_quality === 3 && role_element <= 4;
    if (is_auto_decompose) return ({ role_quality }) => role_quality === 3;
  }
  if (ty === 10 && is_auto_ptdecompogn) return ({ role_quality }) => role_quality < 3;
  if (ty === 9 && is_auto_axdecompogn) return ({ role_quality }) => role_quality <= 3;
  return null;
}

/** The unique ids of those among the summoned whom the player's settings release; never one who is needed elsewhere. */
export function lesserHeroes({ ty, roles }: Summoned): (number | string)[] {
  const isReleased = isLesser(Number(ty));
  if (!isReleased) return [];
  return roles.flatMap(({ rid, urid }) => {
    const role = BaseRoleList.getInfo(rid);
    return role && urid && isReleased(role) && !App.HeroData.getLockedType(urid) ? [urid] : [];
  });
}

/** Whether the player skips the show of this kind of summon. */
export function isShowSkipped(ty: number): boolean {
  const { is_skip_Action, is_skip_ActiPT, is_skip_ActiAX } = GlobalData;
  const setting = { 6: is_skip_Action, 7: is_skip_Action, 9: is_skip_ActiAX, 10: is_skip_ActiPT }[ty];
  return Boolean(setting);
}
