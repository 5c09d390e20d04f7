import type { Fighter, Rival, Side, Slot, StakeRecord } from './replies';

/** A player as cards show them, whichever reply tells of them. */
export interface CardPlayer {
  /** Nothing where their records and heroes can't be asked for. */
  uid?: number;
  /** The id that others see. */
  publicId: number;
  avatar: number;
  level: number;
  name: string;
  gender: number;
  world: number;
  guild: string;
  power: number;
  heroes: readonly Slot[];
  pet: number;
  /** Points of the points round. */
  points?: number;
  stakes?: StakeRecord | null;
}

const PLACES = 6;

/** The first pet of a JSON list; what can't be read has none. */
function petIn(text: string | undefined, otherwise = 0): number {
  if (!text) return otherwise;
  try {
    const pets: unknown = JSON.parse(text);
    return Array.isArray(pets) ? Number(pets.find(Number)) || 0 : otherwise;
  } catch {
    return otherwise;
  }
}
const stakesIn = (stakes: StakeRecord | []): StakeRecord | null => (Array.isArray(stakes) ? null : stakes);

/** Somebody in the knockout. */
export const fromSide = (side: Side): CardPlayer => ({
  ...{ uid: side.a, publicId: side.p, avatar: side.d, level: side.b, name: side.c, gender: Number(side.s) },
  ...{ world: side.g, guild: side.n, power: side.h, heroes: Object.values(side.m ?? []).slice(0, PLACES) },
  ...{ pet: petIn(side.o), stakes: stakesIn(side.sk) },
});

/** Somebody in a match that is over. */
export const fromFighter = (side: Fighter): CardPlayer => ({
  ...{ publicId: side.c, avatar: side.a, level: side.b, name: side.d, gender: Number(side.s), world: side.k },
  ...{ guild: side.e, power: Number(side.h?.combat) || 0, heroes: Object.values(side.h?.pos ?? []).slice(0, PLACES) },
  ...{ pet: petIn(side.i2, Number(side.i) || 0), points: side.g, stakes: stakesIn(side.sk) },
});

/** Somebody in the match that comes next. */
export const fromRival = (side: Rival): CardPlayer => ({
  ...{ uid: side.l, publicId: side.c, avatar: side.a, level: side.b, name: side.d, gender: 0, world: side.k },
  ...{ guild: side.e, power: side.j, heroes: Object.values(side.h ?? []).slice(0, PLACES), pet: Number(side.i) || 0 },
});
