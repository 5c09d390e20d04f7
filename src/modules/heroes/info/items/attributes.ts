import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import type { HeroVo } from '#data/HeroVo';
import * as words from '#data/words';

/** The attributes in the order in which they are shown, with the messages of their names. */
const names = {
  attack: words.attack20171,
  armor: words.armor20173,
  hp_max: words.health20172,
  speed: words.speed20174,
  skill_damage: words.skillDamage20175,
  hit: words.accuracy20176,
  dodge: words.dodge20177,
  crit: words.crit20178,
  crit_damage: words.critDamage20179,
  sunder_armor: words.armorBreak20180,
  immune_state: words.controlResist20181,
  reduce_damage: words.damageReduction20182,
  cc_damage: words.controlDamage21620,
} as const;
export type Attribute = keyof typeof names;
export type Attributes = Pick<HeroVo, Attribute>;
const order = Object.keys(names) as Attribute[];

/** The attributes of heroes by their names. */
export class HeroPropertyType {
  static getTypeByIndex(index: number): Attribute | undefined {
    return order[index];
  }
}
for (const name of order) Object.defineProperty(HeroPropertyType, name, { value: name, enumerable: true });
defineClass('HeroPropertyType', HeroPropertyType);

export const attributeOrder: readonly Attribute[] = order;
export const messageOf = (attribute: Attribute): number => names[attribute];

/** Four are whole numbers, the others shares. */
const isShare = (attribute: Attribute): boolean => order.indexOf(attribute) > 3;

export function formatAttribute(attribute: Attribute, value = 0, digits = 0): string {
  return isShare(attribute) ? `${GlobalData.math_round(100 * value, digits)}%` : String(value);
}
