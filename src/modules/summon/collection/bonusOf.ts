import { PrizeParser, readReward } from '#data/PrizeParser';
import type { PrizeVo } from '#data/PrizeVo';
import { BaseEffectList, BaseHeroOlogyList } from '#data/tables';
import { percentOf, readEffects } from '#data/tables/effects';

export interface Bonus {
  /** What it does, each with its value as markup. */
  effects: { name: string; value: string }[];
  /** What the next step costs; nothing at the last level. */
  cost?: PrizeVo;
  /** Its skills, and the levels that open them. */
  skills: { id: number; opensAt: number }[];
}

const inColor = (color: string, text: string): string => `<font color=${color}>${text}</font>`;
const [WHITE, GREEN] = ['#FFFFFF', '#00FF00'];

function valueOf(effect: string, now: number, next: number, isActive: boolean): string {
  const isPercent = BaseEffectList.EffectIsPercent(effect);
  const sign = isPercent ? '%' : '';
  const show = (value: number): string => `${isPercent ? percentOf(value) : value}${sign}`;
  const gain = isActive ? Number((next - now).toFixed(6)) : now;
  return inColor(WHITE, show(isActive ? now : 0)) + (gain > 0 ? inColor(GREEN, ` (+${show(gain)})`) : '');
}

function skillsOf(text: string): Bonus['skills'] {
  const skills = readEffects(text) as unknown as Record<string, readonly number[]>;
  return Object.entries(skills).flatMap(([id, places]) =>
    Number(id) > 0 ? [{ id: Number(id), opensAt: Number(places[1]) || 0 }] : [],
  );
}

/** What a building's bonus does at a level, what the next one adds, and what that costs. */
export function bonusOf(building: number, level: number): Bonus {
  const shown = Math.max(1, level);
  const row = BaseHeroOlogyList.getBaseInfo(building, shown);
  const next = BaseHeroOlogyList.getBaseInfo(building, shown + 1);
  const now = readEffects(row?.attr_gain);
  const then = readEffects(next?.attr_gain);
  const price = next && (level > 0 ? next : row)?.cost_res;
  return {
    effects: Object.entries(now).map(([effect, value]) => ({
      name: BaseEffectList.GetEffectName(effect),
      value: valueOf(effect, value, then[effect] ?? value, level > 0),
    })),
    cost: price ? PrizeParser.parse(readReward(price))[0] : undefined,
    skills: skillsOf(row?.ology_skills ?? ''),
  };
}
