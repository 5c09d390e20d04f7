import { App } from '#core/App';
import { PrizeVo } from '#data/PrizeVo';
import { ResType } from '#data/enums';
import type { HeroVo } from '#data/HeroVo';
import { type StarMaterial, starMaterials } from '#data/starMaterials';
import { BaseRoleList } from '#data/tables';
import type { BaseRoleInfo } from '#data/tables';

/** What a slot takes. Element 0 is any, as are no role and no profession. */
export type SlotNeed = [element: number, stars: number, count: number, role?: number, profession?: number];

/** The chosen heroes of a slot, by place from 1 on; 0 for one who was taken out again. */
export type PickMap = Record<number, number>;
/** One map for each slot. `roleid`: whose kind was chosen, where only one may be. */
export type PickMaps = PickMap[] & { roleid?: number };

/** What the next star takes. Nothing when a hero that it needs doesn't exist. */
export function needsOf({ role_id, role_quality, role_element }: BaseRoleInfo): SlotNeed[] {
  const own = BaseRoleList.GetBaseQuality5Hero(role_id);
  const need = ({ of, stars, count }: StarMaterial): SlotNeed[] => {
    if (of !== 'own') return [[of === 'any' ? 0 : role_element, stars, count]];
    return own ? [[role_element, stars, count, own.role_id]] : [];
  };
  const materials = starMaterials[role_quality] ?? [];
  const needs = materials.flatMap(need);
  return needs.length === materials.length ? needs : [];
}

/** Any hero of some stars, for cells that name no one. */
const anyHero = (element: number, stars: number): PrizeVo =>
  Object.assign(new PrizeVo(), { type: ResType.Hero, quality: stars, star: stars, res_no: 'chip_1', element });

/** The hero that a slot shows. */
export function wantedBy([element, stars, , role = 0, profession = 0]: SlotNeed): PrizeVo {
  if (role <= 0) return Object.assign(anyHero(element, stars), profession > 0 && { profession });
  return new PrizeVo(ResType.Hero, role, 1);
}

export function fits({ role_id }: HeroVo, [element, stars, , role = 0, profession = 0]: SlotNeed): boolean {
  if (role > 0) return role_id === role;
  const row = BaseRoleList.getInfo(role_id);
  return (
    row?.role_quality === stars &&
    (!element || row.role_element === element) &&
    (profession <= 0 || row.role_profession === profession)
  );
}

/** Whether a hero is the player's, unlocked and not busy. Ask again just before a hero is spent. */
export function isFree(urid: number): boolean {
  const hero = App.HeroData.memberList[urid];
  return hero !== undefined && Number(hero.lock) !== 1 && !App.HeroData.getLockedType(urid);
}

/** An owned hero as a row of pickers, in the skin that he wears. */
export function entryOf({ role_id, level, urid, special_skin_id, skin_hide }: HeroVo): PrizeVo {
  const entry = new PrizeVo(ResType.Hero, role_id, 1);
  const skin = Math.max(0, Number(special_skin_id) || 0);
  const locked = App.HeroData.getLockedType(urid) > 0;
  return Object.assign(entry, { level, urid, special_skin_id: skin, skin_hide, locked });
}

/** The chosen heroes in the order of their places. */
export const pickedIn = (picks: PickMap | undefined, count: number): number[] =>
  Array.from({ length: count }, (_, at) => picks?.[at + 1] ?? 0).filter((urid) => urid > 0);
