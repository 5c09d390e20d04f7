import type { HeroVo } from '#data/HeroVo';
import { type BaseRoleInfo, readIds } from '#data/tables/heroes';

/** The stars from which on the first talent is open; each tier needs one star more. */
export const FIRST_STARS = 11;
/** A talent for each star above these. */
const BASE_STARS = 10;
const SIDES = 2;
export const TIERS = 3;

export interface TalentState {
  /** The two choices of each tier. */
  choices: readonly (readonly [left: number, right: number])[];
  /** The one that follows them. */
  last: number;
  /** The tier whose turn it is, from 1 on; 4 is the last talent. */
  open: number;
  isActive(talent: number): boolean;
}

export function talentsOf(role: BaseRoleInfo, { talent_list }: HeroVo): TalentState {
  const ids = readIds(role.skill_talent_passive);
  const active = new Set(Object.values(talent_list ?? {}).map(Number));
  const isActive = (talent: number): boolean => talent > 0 && active.has(talent);
  const choices = Array.from({ length: TIERS }, (_, tier) => {
    const [left = 0, right = 0] = ids.slice(tier * SIDES, tier * SIDES + SIDES);
    return [left, right] as const;
  });
  const open = choices.findLastIndex((tier) => tier.some(isActive)) + 2;
  return { choices, last: Number(role.skill_talent_stunt) || 0, open, isActive };
}

/** Whether there are talents to take back. */
export const hasSpent = ({ quality_lv: stars, talent_num }: HeroVo): boolean =>
  stars >= FIRST_STARS && talent_num < stars - BASE_STARS;
