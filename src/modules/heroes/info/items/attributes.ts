import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import type { HeroVo } from '#data/HeroVo';

/** The attributes in the order in which they are shown, with the messages of their names. */
const names = {
  attack: 20171,
  armor: 20173,
  hp_max: 20172,
  speed: 20174,
  skill_damage: 20175,
  hit: 20176,
  dodge: 20177,
  crit: 20178,
  crit_damage: 20179,
  sunder_armor: 20180,
  immune_state: 20181,
  reduce_damage: 20182,
  cc_damage: 21620,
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
