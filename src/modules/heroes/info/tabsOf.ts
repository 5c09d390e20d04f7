import { GlobalData } from '#core/GlobalData';
import type { HeroVo } from '#data/HeroVo';
import { BaseRoleList, BaseRoleStepList } from '#data/tables';
import type { BaseRoleInfo } from '#data/tables/heroes';

export const Tab = { Level: 0, Equip: 1, Star: 2, Talent: 3, Skin: 4 } as const;

/** As many marks has a tier. */
const MARKS = 6;
const [STARS, TALENTS, HIGHEST] = [6, 10, 14];

/** What the screen shows of a hero besides the stats. */
export interface HeroState {
  level: number;
  /** The highest level that is shown. */
  cap: number;
  /** Marks of the tier, and how many are lit. */
  marks: number;
  step: number;
  /** Whether each tab is there. */
  tabs: readonly boolean[];
  /** Whether the tier can rise now. */
  rises: boolean;
  /** Where the hero goes on once it can't rise here. */
  next: 'compose' | 'awaken' | 'break' | 'unseal' | null;
  isTop: boolean;
}

const marksOf = (role: BaseRoleInfo): number => Math.min(MARKS, role.role_quality);

/** A hero that isn't owned is shown as it is at its best. */
export function unownedState(role: BaseRoleInfo): HeroState {
  const cap = BaseRoleStepList.GetLvMaxByQuality(role.role_quality);
  const marks = marksOf(role);
  const tabs = [true, false, false, false, false];
  return { level: cap, cap, marks, step: marks, tabs, rises: false, next: null, isTop: false };
}

export function ownedState(role: BaseRoleInfo, hero: HeroVo, canCompose: boolean): HeroState {
  const { role_quality: quality, next_role_id: next, is_puppet } = role;
  const isPuppet = is_puppet === 1;
  const isLimited = GlobalData.heroRisingStarLimit === 1;
  const { level, quality_lv: tier } = hero;
  const cap = BaseRoleStepList.GetLvMaxByQuality(quality > tier && tier >= STARS ? quality : tier);
  const marks = marksOf(role);
  const step = isPuppet ? 0 : tier;

  const first = BaseRoleList.getInfo(role.b_role_id)?.role_quality ?? 0;
  const star = step >= STARS && step < TALENTS && next > 0;
  const talent = step >= TALENTS && !isLimited && (next > 0 || quality >= HIGHEST);
  const skin = quality >= 5 && first > 4 && !isPuppet;

  const isFull = level >= cap;
  const where = (): HeroState['next'] => {
    if (!isFull || next <= 0 || isPuppet) return null;
    if (step >= TALENTS) return isLimited ? 'unseal' : 'break';
    if (step >= STARS) return 'awaken';
    return canCompose && level === 100 && marks === 5 && step === marks ? 'compose' : null;
  };
  return {
    level,
    cap,
    marks,
    step,
    tabs: [true, true, star, talent, skin],
    rises: isFull && marks > step && !isPuppet,
    next: where(),
    isTop: isFull && (isPuppet || step >= HIGHEST),
  };
}
