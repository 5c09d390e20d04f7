import { BaseMessagesList } from '#data/BaseMessagesList';
import * as words from '#data/words';
import { keyed } from './table';
import type { Key } from './table';

/** The effects that raise a hero's figures: the message of their name, and whether values are fractions. */
const shownEffects: Record<Key, [name: number, percent: boolean]> = {
  101: [words.attack20171, false],
  106: [words.attack20171, true],
  111: [words.health20172, true],
  121: [words.health20172, false],
  126: [words.health20172, true],
  141: [words.armor20173, false],
  146: [words.armor20173, true],
  151: [words.speed20174, false],
  156: [words.speed20174, true],
  161: [words.skillDamage20175, true],
  166: [words.accuracy20176, true],
  171: [words.dodge20177, true],
  176: [words.crit20178, true],
  181: [words.critDamage20179, true],
  186: [words.armorBreak20180, true],
  191: [words.controlResist20181, true],
  196: [words.damageReduction20182, true],
  108: [words.controlDamage21620, true],
  330: [words.shield21672, false],
  236: [words.energy20262, false],
};

export type Effects = Record<Key, number>;

const known = new Map<string, Effects>();

/** An effect map as tables write it, read once; empty when there is none or it can't be read. Not to be changed. */
export function readEffects(text: string | undefined): Effects {
  if (!text) return {};
  let effects = known.get(text);
  if (!effects) {
    try {
      effects = (JSON.parse(text) as Effects | null) ?? {};
    } catch {
      effects = {};
    }
    known.set(text, effects);
  }
  return effects;
}

/** A fraction as percent, cut after two decimals. */
export const percentOf = (value: number): number => Math.floor(Number((value * 10_000).toFixed(4))) / 100;

/** Attribute effects, and the texts that tips make of them. */
export class BaseEffectList extends keyed('BaseEffectList', 'effect_id') {
  static effectNameConfig = shownEffects;

  static GetEffectName(id: Key): string {
    const message = shownEffects[id]?.[0] ?? this.getInfo(id)?.effect_name;
    return message ? BaseMessagesList.getMessage(message) : 'none';
  }

  static EffectIsPercent(id: Key): boolean {
    return shownEffects[id]?.[1] ?? false;
  }

  /** A line for each effect, such as "Attack +5%". */
  static GetEffectDesc(text: string): string[] {
    return Object.entries(readEffects(text)).map(([id, value]) => {
      const flat = this.getInfo(id)?.effect_data_type_2 === 1;
      return `${this.GetEffectName(id)} +${flat ? value : `${percentOf(value)}%`}`;
    });
  }
}

const line = (id: Key, value: number, percent: boolean): string =>
  `+${percent ? `${percentOf(value)}%` : value} ${BaseEffectList.GetEffectName(id)}`;

/** A line such as "+5% Attack". */
export const effectLine = (id: Key, value: number): string => line(id, value, BaseEffectList.EffectIsPercent(id));

/** Lines for gem suits and dungeon buffs, each with its line break: there a value's size tells fractions apart. */
export const sizedEffectLines = (text: string | undefined, times = 1): string =>
  Object.entries(readEffects(text))
    .map(([id, value]) => `${line(id, value * times, value * times < 10)}\n`)
    .join('');
