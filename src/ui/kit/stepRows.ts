/** What a tier or a star raises, with its sign. All columns that compare a hero's values follow this order. */
export const stepRows = [
  [20096, 'grow_level'],
  [21291, 'attr_power'],
  [20171, 'attr_attack'],
  [20002, 'attr_armor'],
  [20172, 'attr_health'],
  [20174, 'attr_speed'],
] as const;
