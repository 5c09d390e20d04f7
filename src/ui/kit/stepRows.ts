import * as words from '#data/words';
/** What a tier or a star raises, with its sign. All columns that compare a hero's values follow this order. */
export const stepRows = [
  [words.level20096, 'grow_level'],
  [words.power21291, 'attr_power'],
  [words.attack20171, 'attr_attack'],
  [words.armor20002, 'attr_armor'],
  [words.health20172, 'attr_health'],
  [words.speed20174, 'attr_speed'],
] as const;
