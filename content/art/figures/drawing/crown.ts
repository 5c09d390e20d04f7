import { disc, gold, outlined } from './shapes';

/** Stands on 0,0. */
export const crown = (jewel: string, metal = gold): string =>
  outlined('M-16,6L-22,-16L-9,-7L0,-22L9,-7L22,-16L16,6Q0,11 -16,6Z', metal, 2.8) + disc(0, 0, 3.4, jewel, 0);
