import { fighter } from '#modules/arena/api';
import type { Places } from './replies';

/** A line-up as the strip shows it; places without a hero stay empty. */
export const heroesOf = (places: Places | undefined) =>
  Object.values(places ?? []).map((hero) => fighter(hero?.b, hero?.c));
