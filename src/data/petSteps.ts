import type { PetRecord } from './PetData';
import { BaseChariotActiveSkillList, BaseChariotLevelList, BaseChariotPassiveSkillList } from './tables/pets';

/** Where a pet's own level ends, and its active skill's until that skill goes up a tier. */
export const TOP_LEVEL = 120;
export const ACTIVE_TOP = 150;
export const PASSIVE_TOP = 30;
/** The places of the passive skills. */
export const PLACES = [1, 2, 3] as const;

/** What the tables ask for the next level or tier. */
export interface StepCost {
  cost_prop_id: number;
  cost_prop_num: number;
  cost_gold: number;
}

type Pet = PetRecord | null | undefined;

/** A pet's stats as it is now, with what its next level or tier costs. Who isn't owned yet begins at level 1. */
export const levelRowOf = (id: number, pet: Pet) => BaseChariotLevelList.getInfo(id, pet?.b ?? 1, pet?.c ?? 1);

/** Each tier opens one passive skill; a closed one is shown at level 1. */
export const isPlaceOpen = (pet: Pet, place: number): boolean => Number(pet?.c ?? 1) > place;

/** The active skill as it is now, with what its next level costs. */
export const activeRowOf = (id: number, pet: Pet) =>
  BaseChariotActiveSkillList.getInfo(id, Math.min(ACTIVE_TOP, pet?.e ?? 1), pet?.g ?? 1);

export function passiveRowOf(id: number, pet: Pet, place: number) {
  const level = isPlaceOpen(pet, place) ? Object.values(pet?.d ?? []).find(({ a1 }) => Number(a1) === place)?.b1 : 1;
  return BaseChariotPassiveSkillList.getInfo(id, level ?? 1, place);
}

/** Whether the active skill has a next level, whatever the pet's own one. */
export const canActiveGrow = (pet: Pet): boolean => (pet?.e ?? 1) < ((pet?.g ?? 1) > 1 ? ACTIVE_TOP : TOP_LEVEL);
/** Before its tier the active skill can't outgrow the pet. */
export const isAheadOfPet = (pet: Pet): boolean => (pet?.g ?? 1) < 2 && (pet?.e ?? 1) >= (pet?.b ?? 1);
/** Whether the active skill may take its next step now: a level or, at the end of its levels, the tier. */
export const isActiveReady = (pet: Pet): boolean =>
  canActiveGrow(pet) ? !isAheadOfPet(pet) : (pet?.g ?? 1) < 2 && (pet?.b ?? 1) >= TOP_LEVEL;
