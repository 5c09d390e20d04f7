import type { Plan, Seat } from './replies';

/** Nobody knows yet who will stand there. */
export const TO_COME = 1;
/** A player, nobody, or somebody to come. */
export type Place = Seat | null | typeof TO_COME;

/** The levels of the bracket: this many places each. */
export const LEVELS = [32, 16, 8, 4, 2, 1] as const;
export const roundOf = (size: number): number => Math.max(1, LEVELS.indexOf(size as 32) + 1);

export interface Level {
  size: number;
  places: Place[];
  /** By place: who has won, and who is out. */
  won: boolean[];
  out: boolean[];
}

const FINAL = 5;
/** How many rounds are over. The cup itself is, when no round is on its way any more. */
export function decidedRounds(shown: number | undefined, schedule: number | undefined): number {
  if (!shown) return FINAL;
  return shown < FINAL || schedule ? shown - 1 : FINAL;
}

const isHere = (place: Place | undefined): place is Seat => typeof place === 'object' && Boolean(place?.a);

/** Of two who meet, the one with the smaller key goes on; of equal ones, the lower. */
function isUpperThrough(upper: Place, lower: Place): boolean {
  if (!isHere(upper) || !isHere(lower)) return isHere(upper);
  return Number(upper.e) < Number(lower.e);
}

/** All places of the bracket, from the pairs of its first round and the number of rounds that are over. */
export function levelsOf(plan: Plan, decided: number): Level[] {
  let places: Place[] = Object.values(plan).flatMap(({ a, b }) => [a, b]);
  return LEVELS.map((size, round) => {
    const level: Level = { size, places, won: places.map(() => false), out: places.map(() => false) };
    const isDecided = round < decided;
    places = Array.from({ length: size / 2 }, (_, fight) => {
      if (!isDecided) return TO_COME;
      const at = 2 * fight;
      const [upper = null, lower = null] = level.places.slice(at, at + 2);
      const winner = isUpperThrough(upper, lower) ? at : at + 1;
      const isFought = isHere(upper) && isHere(lower);
      level.won[winner] = isHere(upper) || isHere(lower);
      if (isFought) level.out[winner === at ? at + 1 : at] = true;
      return level.places[winner] ?? null;
    });
    return level;
  });
}

/** The pairing of a round in which these two meet, or one of them alone. */
export function findPairing<T extends { win?: { p: number }; fail?: { p: number } }>(
  pairings: readonly T[],
  [one, other]: readonly [Place, Place],
): T | undefined {
  const ids = [one, other].map((place) => (isHere(place) ? Number(place.a) : 0)).filter(Boolean);
  if (!ids.length) return undefined;
  return pairings.find(({ win, fail }) => {
    const sides = [win, fail].flatMap((side) => (side ? [Number(side.p)] : []));
    return sides.length === ids.length && ids.every((id) => sides.includes(id));
  });
}
