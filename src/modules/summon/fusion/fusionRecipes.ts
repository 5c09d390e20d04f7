import { GuardedJSON } from '#data/GuardedJSON';
import { BaseRoleComposeList, BaseRoleList } from '#data/tables/heroes';

/** What a slot takes: this many heroes of an element and some stars, or only a certain one. */
export type FusionSlot = [element: number, stars: number, count: number, role?: number];

const SLOTS = [1, 2, 3, 4] as const;
/** The stars of the heroes that a slot takes when it names none, by the stars of what is made. */
const anyOf: Readonly<Record<number, readonly number[]>> = { 4: [0, 3, 3, 3], 5: [0, 0, 3, 4], 6: [0, 0, 5, 5] };

/** The four slots of a hero who can be made by fusion; none for all others. */
export function fusionSlots(target: number): FusionSlot[] {
  const row = BaseRoleComposeList.getInfo(target);
  const role = BaseRoleList.getInfo(target);
  const stars = anyOf[role?.role_quality ?? 0];
  if (row?.is_regular !== 1 || !role || !stars) return [];
  const recipe = GuardedJSON.parse<Record<number, number[]>>(BaseRoleComposeList, row.compose_attr);
  const slots = SLOTS.flatMap((slot): FusionSlot[] => {
    const [first = 0, second] = recipe?.[slot] ?? [];
    const any = stars[slot - 1] ?? 0;
    if (any) return first > 0 ? [[role.role_element, any, first]] : [];
    const named = BaseRoleList.getInfo(first);
    return named && second ? [[named.role_element, named.role_quality, second, first]] : [];
  });
  return slots.length === SLOTS.length ? slots : [];
}
