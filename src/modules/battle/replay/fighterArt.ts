import { GlobalData } from '#core/GlobalData';
import { App } from '#core/App';
import { BaseChariotDataList, BaseRoleList, BaseRoleSkinList } from '#data/tables';
import { resources } from '#engine/resources';
import { QudaoCons } from '#platform/QudaoCons';

// The names of the art that fighters need.

/** A skin of this type brings effects of its own. */
export const SPECIAL_SKIN = 3;
/** These have a halo, drawn as "Halo_" and the skin. */
export const HALO_SKINS: ReadonlySet<number> = new Set([1050701, 50701, 55501, 59401, 1050801, 2050701]);
/** How long beams are drawn, from the hand on. */
export const BEAM = 594;
const ACTIVE_SKILL = '2';

/** Builds for some platforms bring effects of half the size along. */
export const isSmallEffect = (name: string): boolean =>
  QudaoCons.isNeedScaleRes(GlobalData.quDao) && resources.has(`${name}_small_png`);

function put(list: string[], name: string | undefined, isEffect: boolean): void {
  if (!name) return;
  const picture = `${name}${isEffect && isSmallEffect(name) ? '_small_png' : '_png'}`;
  for (const key of [picture, `${name}_json`]) if (!list.includes(key)) list.push(key);
}

/** The figure alone. */
export function getHeroResById1(role: number, list: string[], skinId = 0): void {
  const skin = skinId > 0 ? BaseRoleSkinList.getInfo(skinId) : undefined;
  put(list, skin?.skin_no || BaseRoleList.getInfo(role)?.role_no, false);
}

/** The figure with what its blows show. */
export function getHeroResById(role: number, list: string[], noSkill = false, skinId = 0): void {
  getHeroResById1(role, list, skinId);
  const skin = skinId > 0 ? BaseRoleSkinList.getInfo(skinId) : undefined;
  for (const [slot, skill] of Object.entries(BaseRoleList.getSkills(role))) {
    if (noSkill && slot === ACTIVE_SKILL) continue;
    const names =
      skin?.type === SPECIAL_SKIN
        ? [
            skin.skill_hangup_eno_1,
            skin.skill_hangup_eno_2,
            skin.skill_hit_eno_1,
            skin.skill_hit_eno_2,
            skin.skill_process_eno_1,
            skin.skill_process_eno_2,
          ]
        : [skill.skill_eno_1, skill.skill_eno_2, skill.process_effect_no];
    for (const name of names) put(list, name, true);
  }
}

export function getPetResById(pet: number, list: string[]): void {
  const info = BaseChariotDataList.getInfo(pet);
  put(list, info?.skill_eno_1, true);
  put(list, info?.skill_eno_2, true);
}

function readList(text: string | undefined): unknown[] {
  try {
    const list: unknown = text ? JSON.parse(text) : [];
    return Array.isArray(list) ? list : [];
  } catch {
    return [];
  }
}

/** The forms of a pet, and the step at which it takes the second. */
function formsOf(pet: number): { forms: string[]; second: number } | null {
  const info = BaseChariotDataList.getInfo(pet);
  if (!info) return null;
  return { forms: readList(info.kenel_no).map(String), second: Number(readList(info.chariot_kenel_list)[2]) };
}

/** The player's own pet as it is, or will be this many steps later. */
function formAt(pet: number, more: number): string {
  const known = formsOf(pet);
  if (!known) return '';
  const step = App.PetData.currData?.[pet]?.c;
  const isSecond = step !== undefined && Number(step) + more >= known.second;
  return (isSecond ? known.forms[2] : known.forms[1]) ?? '';
}

export const getPetRes = (pet: number): string => formAt(pet, 0);
export const getPetResNext = (pet: number): string => (App.PetData.currData ? formAt(pet, 1) : '');
export const getPetMaxRes = (pet: number): string => formsOf(pet)?.forms.at(-1) ?? '';
