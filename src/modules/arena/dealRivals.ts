import { App } from '#core/App';

interface Strength {
  score: number;
  combat: number;
}
type Pile = 'a' | 'b';

/** One of the first five, the outer two half as often as the others. */
const anyOfFive = (): number => App.MathUtils.random(0, 4);
const take = <T>(from: T[], at: number): T => from.splice(at, 1)[0] as T;
/** At random while there are more than five, else the first. */
const draw = <T>(from: T[]): T => take(from, from.length > 5 ? anyOfFive() : 0);

/** The most points first; of equals the weaker one. */
export const byPoints = (a: Strength, b: Strength): number => b.score - a.score || a.combat - b.combat;

/**
 * Mixes rivals so that each page of three has stronger and weaker ones. `order` says which pile each of three draws goes
 * to; at most fifteen are dealt.
 */
export function dealRivals<T extends Strength>(rivals: readonly T[], order: readonly Pile[]): T[] {
  const left = [...rivals].sort(byPoints);
  if (left.length <= 3) return left;
  const piles: Record<Pile, T[]> = { a: [], b: [] };
  for (let round = 0; round < 5; round++) for (const pile of order) if (left.length) piles[pile].push(draw(left));
  const dealt: T[] = [];
  const { a, b } = piles;
  for (let round = 0; round < 5; round++) {
    for (let one = 0; one < 2; one++) if (a.length) dealt.push(draw(a));
    if (b.length) dealt.push(take(b, b.length >= 5 ? anyOfFive() : b.length - 1));
  }
  return dealt;
}
