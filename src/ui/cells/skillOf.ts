/**
 * A row of the skill table with a level or state of its own. The table's row stays as it is: all screens share it.
 */
export const skillOf = <T extends object>(
  row: T,
  own: { skill_level?: number; skill_is_active?: number },
): T & { skill_level?: number; skill_is_active?: number } =>
  Object.assign(Object.create(Object.getPrototypeOf(row) as object) as T, row, own);
