import { BaseMessagesList } from '#data/BaseMessagesList';
import {
  BaseGuildOlogyCostList,
  BaseGuildOlogySecondList,
  BaseGuildOlogySecondSkillList,
  BaseGuildOlogySkillList,
  BaseSkillEffectList,
} from '#data/tables';
import { readEffects } from '#data/tables/effects';
import type { SeniorTechs, TechsOfClass } from './replies';

type TechRow = ReturnType<typeof BaseGuildOlogySkillList.getInfo>;
type SeniorRow = ReturnType<typeof BaseGuildOlogySecondList.getInfo>;

/** What stands at a place of the first or the senior page. */
export interface TechSlot {
  mPro: number;
  /** The tech; on the senior page the skill that was reached, 0 for none. */
  mSkillID: number;
  mPlaceID: number;
  mLevel: number;
  /** 1 when it can be studied. */
  mState: number;
  mSqlInfo: NonNullable<TechRow | SeniorRow> | undefined;
  /** What the next level costs. */
  mGoldCoinNum: [gold: number, coins: number];
  isSenoir: boolean;
}

/** One thing that a tech raises: what it gives now, and with the next level. */
export interface Gain {
  name: string;
  now: string;
  next: string;
}
export interface Total {
  name: string;
  value: string;
}

/** Speed counts in points, with a text for each class. */
const POINTS = ['361046', '361052', '361058', '361064', '361071'];

const share = (value: number): string => `${(100 * value).toFixed(1)}%`;

export function techSlot(techs: TechsOfClass | undefined, profession: number, tech: number): TechSlot {
  const { b: level, c: state } = techs?.c?.[tech - 1] ?? { b: 0, c: tech === 1 ? 1 : 0 };
  return {
    mPro: profession,
    mSkillID: tech,
    mPlaceID: tech,
    mLevel: level,
    mState: state,
    mSqlInfo: BaseGuildOlogySkillList.getInfo(profession, tech),
    mGoldCoinNum: BaseGuildOlogyCostList.getNum(tech, level),
    isSenoir: false,
  };
}

export function seniorSlot(seniors: SeniorTechs | undefined, profession: number, place: number): TechSlot {
  const skill = Object.values(seniors?.lst ?? {}).find(({ a }) => a === place)?.b ?? 0;
  return {
    mPro: profession,
    mSkillID: skill,
    mPlaceID: place,
    mLevel: BaseGuildOlogySecondSkillList.getLevel(profession, place, skill),
    mState: 1,
    mSqlInfo: BaseGuildOlogySecondList.getInfo(profession, place),
    mGoldCoinNum: BaseGuildOlogySecondSkillList.getNum(profession, place, skill),
    isSenoir: true,
  };
}

/** The strength of a senior skill: the last number of its effect. */
function strengthOf(skill: number): number {
  const text = BaseSkillEffectList.GetSkillEffects(skill)?.[0]?.effect_args;
  return Number(Object.values(readEffects(text)).at(-1)) || 0;
}

const tidy = (each: number, level: number): string =>
  each < 1 ? `${Number((100 * each * level).toFixed(1))}%` : String(each * level);

const perLevel = ({ mPro, mSkillID }: TechSlot): [message: string, each: number][] =>
  Object.entries(readEffects(BaseGuildOlogySkillList.getInfo(mPro, mSkillID)?.g_skill_desc));

export function gainsOf(slot: TechSlot): Gain[] {
  const { mPro, mSkillID, mPlaceID, mLevel, isSenoir } = slot;
  if (!isSenoir)
    return perLevel(slot)
      .slice(0, 2)
      .map(([message, each]) => ({
        name: BaseMessagesList.getMessage(Number(message)),
        now: tidy(each, mLevel),
        next: tidy(each, mLevel + 1),
      }));
  const [, next] = BaseGuildOlogySecondSkillList.getSkillId(mPro, mPlaceID, mSkillID);
  const text = BaseGuildOlogySecondList.getInfo(mPro, mPlaceID)?.def_skill_desc ?? 0;
  return [{ name: BaseMessagesList.getMessage(text), now: share(strengthOf(mSkillID)), next: share(strengthOf(next)) }];
}

/** What all techs of a page give together. */
export function totalsOf(slots: readonly TechSlot[]): Total[] {
  if (slots[0]?.isSenoir)
    return slots.map((slot) => {
      const [gain] = gainsOf(slot);
      return { name: gain?.name ?? '', value: gain?.now ?? '' };
    });
  const sums = new Map<string, number>();
  for (const slot of slots)
    for (const [message, each] of perLevel(slot)) sums.set(message, (sums.get(message) ?? 0) + each * slot.mLevel);
  return [...sums].map(([message, value]) => ({
    name: BaseMessagesList.getMessage(Number(message)),
    value: POINTS.includes(message) ? String(value) : share(value),
  }));
}
