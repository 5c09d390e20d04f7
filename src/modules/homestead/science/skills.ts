import { BaseMessagesList } from '#data/BaseMessagesList';
import { HomesteadType as Type } from '#data/HomesteadType';
import { messageWith } from '#data/messageWith';
import { BaseEffectList, BaseHomesteadStructureLevelList, BaseHomesteadStructureList } from '#data/tables';
import { readEffects } from '#data/tables/effects';
import * as words from '#data/words';
import { HomesteadData } from '#modules/homestead/api';

export const TOP_LEVEL = 40;
const DAY = 86_400;

/** All skills of the academy, in the order of their places. */
export const skills: readonly Type[] = Array.from({ length: 12 }, (_, at) => Type.SciDiamond + at);
export const placeOf = (skill: number): number => skill - Type.SciDiamond;

const text = (id = 0): string => BaseMessagesList.getMessage(id);
export const skillName = (skill: number): string => text(BaseHomesteadStructureList.getInfo(skill)?.structure_name);
export const skillTip = (skill: number): string => text(BaseHomesteadStructureList.getInfo(skill)?.structure_desc);
export const lockText = (skill: number): string =>
  messageWith(words.needsAcademyLv306101, BaseHomesteadStructureList.getInfo(skill)?.homestead_level ?? 0);

export interface Gain {
  label: string;
  now: string;
  next: string;
}

/** What farms or mines yield with a skill, as it is and with its next level. */
function harvestGain(skill: number, level: number): Gain {
  const rate = HomesteadData.growthOf(skill);
  const after =
    level < TOP_LEVEL
      ? HomesteadData.getStruct(skill, level + 1)
      : BaseHomesteadStructureLevelList.getInfo(skill)?.at(-1);
  const nextRate = after?.output_grow_rate ?? 0;
  const label = `${skillName(skill)}: `;
  if (skill === Type.SciDiamond) {
    const mine = HomesteadData.getStruct(Type.Diamond, HomesteadData.ZUANSHIKUANGLEVEL);
    const period = mine?.output_per_sec ?? 0;
    const aDay = period > 0 ? (HomesteadData.SUMZUANSHIKUANG * DAY) / period : 0;
    return { label, now: `${Math.floor((1 + rate) * aDay)}/d`, next: `${Math.floor((1 + nextRate) * aDay)}/d` };
  }
  const isGold = skill === Type.SciGold;
  const { SUMJINKUANG, SUMXIAOMAI, SUMJINGSHI } = HomesteadData;
  const anHour = 60 * (isGold ? SUMJINKUANG : skill === Type.SciFarm ? SUMXIAOMAI : SUMJINGSHI);
  const next = (isGold ? Math.round : Math.floor)(anHour * (1 + nextRate));
  return { label, now: `${Math.floor(anHour * (1 + rate))}/h`, next: nextRate ? `${next}/h` : '' };
}

/** What heroes get from a skill. A row with several effects is named by the first and counted by the last. */
function heroGain(skill: number, level: number): Gain {
  const effectsAt = (one: number) =>
    Object.entries(readEffects(HomesteadData.getStruct(skill, one)?.structure_effect)).sort(
      ([a], [b]) => Number(a) - Number(b),
    );
  const isSpeed = skill === Type.SciSpeed || skill === Type.SciPVPSpeed;
  const valueAt = (one: number): string => {
    const value = effectsAt(one).at(-1)?.[1];
    if (value === undefined) return '';
    return isSpeed ? `+${Math.round(value)}` : `+${(100 * value).toFixed(1)}%`;
  };
  const [first] = effectsAt(level);
  const name = first ? text(BaseEffectList.getInfo(first[0])?.effect_name) : skillName(skill);
  return { label: `${name}: `, now: valueAt(level), next: valueAt(level + 1) };
}

export const gainOf = (skill: number, level: number): Gain =>
  skill <= Type.SciSpar ? harvestGain(skill, level) : heroGain(skill, level);
