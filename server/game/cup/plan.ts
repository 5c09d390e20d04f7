import { BasePvpOperationEffectList } from '#data/tables';
import { seeded } from '#server/fight/random';
import { MATCHES } from './calendar';
import type { Cup, Entrant } from './Cup';

/** One match. Who stands first attacks first; somebody alone has no rival. */
export interface Meeting {
  sides: readonly [Entrant, Entrant?];
  winner: Entrant;
  /** Of each fight, whether who attacked has won it. */
  fights: number[];
}

export interface Division {
  /** The points round's matches, then the knockout's, whose pairs stand in the order of the bracket. */
  matches: Meeting[][];
  points: Map<number, number>;
  met: Set<string>;
  /** The 32 of the knockout, from the top of the bracket to its bottom; empty before it. */
  bracket: Entrant[];
}

const [WON, LOST, MISSED] = [3, 1, 2];
export const FINALISTS = 32;
/** So a tenth more power wins nearly always. */
const SURE = 50;
/** Whoever is so near in points comes before somebody one has already met. */
const NEAR = 12;

const plans = new WeakMap<Cup, Map<number, Division>>();

/** As somebody fought in a match: with one team, and in the knockout with three. */
export const powerIn = ({ power, teams, powers }: Entrant, match: number): number =>
  powers?.[match - 1] ?? powers?.at(-1) ?? ((match > MATCHES && teams) || power);

/** What flowers and eggs do to somebody's power. */
export function helped(power: number, flowers: number, eggs: number): number {
  const [effect] = BasePvpOperationEffectList.getEffect(flowers - eggs) ?? [];
  const changes = effect ? Object.values(JSON.parse(effect) as Record<string, number>) : [0];
  return power * (1 + changes.reduce((sum, one) => sum + one, 0) / changes.length);
}

/** What others give somebody before a match: it grows up to the moment of the match. */
export function crowdFor(
  cup: Cup,
  round: number,
  id: number,
  part = 1,
): [stakes: number, flowers: number, eggs: number] {
  const random = seeded(id + 7919 * cup.number + 101 * round);
  const love = random();
  const most = [40 + 260 * love, 4 + 60 * love * random(), 40 * (1 - love) * random()];
  return most.map((count) => Math.floor(count * part)) as [number, number, number];
}

function giftedPower(cup: Cup, entrant: Entrant, match: number): number {
  const round = match - MATCHES;
  const [, flowers, eggs] = crowdFor(cup, round, entrant.id);
  const own = (kind: number): number =>
    cup.stakes.filter((stake) => stake.on === entrant.id && stake.round === round && stake.kind === kind).length;
  return helped(powerIn(entrant, match), flowers + own(2), eggs + own(3));
}

/** Whoever comes late has some points for each missed match. */
export const pointsOf = ({ points }: Division, { id, missed }: Entrant): number => points.get(id) ?? MISSED * missed;

/** The order of the points round. */
export const standing = (division: Division, entrants: readonly Entrant[]): Entrant[] =>
  entrants.toSorted(
    (one, other) => pointsOf(division, other) - pointsOf(division, one) || other.power - one.power || one.id - other.id,
  );

/** Everybody meets the next one in points who is still new to them. Of an odd number one rests, each in turn. */
function pairs(division: Division, entrants: readonly Entrant[]): [Entrant, Entrant?][] {
  const waiting = standing(division, entrants);
  const found: [Entrant, Entrant?][] = [];
  if (waiting.length % 2) {
    const at = waiting.findLastIndex(({ id }) => !division.met.has(meetingOf(id, id)));
    found.push(...waiting.splice(at, 1).map((one): [Entrant] => [one]));
  }
  for (let one = waiting.shift(); one; one = waiting.shift()) {
    const { id } = one;
    const fresh = waiting.slice(0, NEAR).findIndex((other) => !division.met.has(meetingOf(id, other.id)));
    const [other] = waiting.splice(Math.max(0, fresh), 1);
    found.push(other ? [one, other] : [one]);
  }
  return found;
}
const meetingOf = (one: number, other: number): string => `${Math.min(one, other)} ${Math.max(one, other)}`;

/** The places of a bracket by strength: the best two meet in the final at the earliest. */
function seeds(size: number): number[] {
  let places = [1];
  while (places.length < size) {
    const sum = 2 * places.length + 1;
    places = places.flatMap((place) => [place, sum - place]);
  }
  return places;
}

function bracketOf(division: Division, entrants: readonly Entrant[]): Entrant[] {
  const best = standing(division, entrants);
  return seeds(FINALISTS).flatMap((seed) => best[seed - 1] ?? []);
}

/** The knockout's pairs of a round, as far as they are known. */
function knockoutPairs({ bracket, matches }: Division, round: number): [Entrant, Entrant?][] {
  const through = round === 1 ? bracket : (matches[MATCHES + round - 2] ?? []).map(({ winner }) => winner);
  return through.flatMap((one, at) => (at % 2 ? [] : [[one, through[at + 1]]]));
}

/** Who meets whom next. */
export function nextPairs(cup: Cup, number: number): [Entrant, Entrant?][] {
  const division = divisionOf(cup, number, 0);
  const { length: over } = division.matches;
  if (over >= MATCHES) return knockoutPairs(division, over - MATCHES + 1);
  return pairs(
    division,
    cup.entrants.filter((one) => one.division === number),
  );
}

function play(cup: Cup, match: number, [one, other]: readonly [Entrant, Entrant?]): Meeting {
  if (!other) return { sides: [one], winner: one, fights: [] };
  const isKnockout = match > MATCHES;
  const [ours, theirs] = [one, other].map((side) =>
    isKnockout ? giftedPower(cup, side, match) : powerIn(side, match),
  ) as [number, number];
  const random = seeded(cup.number * 977 + match * 131 + one.id + 3 * other.id);
  const chance = 1 / (1 + (Math.max(1, theirs) / Math.max(1, ours)) ** SURE);
  const won = [0, 0];
  const fights: number[] = [];
  // In the knockout two won fights decide. The first of both attacks in the first fight and the last.
  while (Math.max(...won) < (isKnockout ? 2 : 1)) {
    const isOurs = random() < chance;
    won[isOurs ? 0 : 1]! += 1;
    fights.push(Number(fights.length === 1 ? !isOurs : isOurs));
  }
  return { sides: [one, other], winner: won[0]! > won[1]! ? one : other, fights };
}

function playRound(cup: Cup, division: Division, all: readonly Entrant[]): void {
  const match = division.matches.length + 1;
  if (match > MATCHES) {
    division.matches.push(knockoutPairs(division, match - MATCHES).map((pair) => play(cup, match, pair)));
    return;
  }
  const here = all.filter(({ missed }) => missed < match);
  const meetings = pairs(division, here).map((pair) => play(cup, match, pair));
  for (const { sides, winner } of meetings) {
    for (const side of sides)
      if (side) division.points.set(side.id, pointsOf(division, side) + (side === winner ? WON : LOST));
    division.met.add(meetingOf(sides[0].id, (sides[1] ?? sides[0]).id));
  }
  division.matches.push(meetings);
  if (match === MATCHES) division.bracket = bracketOf(division, all);
}

/** A division as it is after this many matches: it only ever goes on, and the same cup always goes the same way. */
export function divisionOf(cup: Cup, number: number, matches: number): Division {
  const known = plans.get(cup) ?? new Map<number, Division>();
  plans.set(cup, known);
  const division = known.get(number) ?? { matches: [], points: new Map(), met: new Set(), bracket: [] };
  known.set(number, division);
  const entrants = cup.entrants.filter((one) => one.division === number);
  while (division.matches.length < matches) playRound(cup, division, entrants);
  return division;
}
