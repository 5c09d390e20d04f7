import type { BattleReport, FighterRow, StatRow } from '#modules/battle/replay/report';
import { Battle, type PetFighter } from './battle';
import { type Bonus, NO_STATS, type Stats } from './effects';
import { type Combatant, Fighter, type Skills } from './fighter';
import { seeded } from './random';
import { LEFT_PET, RIGHT_PET } from './report';
import { LAST_ROUND, raised, withAura, withBonuses } from './rules';

/** The pet that a team brings along. */
export interface Pet {
  role: number;
  level: number;
  /** Energy for each act of its heroes. */
  gain: number;
  skills: Skills;
  /** In percent, for all its heroes. */
  bonuses: readonly (readonly [Bonus, number])[];
}

export interface Team {
  fighters: readonly Combatant[];
  pet?: Pet | null;
  /** After this many rounds the others have lost, if it isn't the usual number. */
  rounds?: number;
}

export interface Setup {
  left: Team;
  right: Team;
  seed: number;
  scene?: number;
  /** How much more the monsters of the right side do and stand; 1 between players. */
  ink?: number;
}

export interface Outcome {
  report: BattleReport;
  won: boolean;
  /** All damage that the left side did. */
  hurt: number;
  /** What everyone has left, by place. */
  health: Map<number, number>;
}

/** The monsters of the stories are inked: stronger than their simple skills would make them. */
export const INK = 1.2;
const ANY_SCENE = 30001;

function enter(
  { fighters, pet }: Team,
  petPlace: number,
  isDuel: boolean,
): { heroes: Fighter[]; pet: PetFighter | null } {
  const own = isDuel ? fighters.map((one) => ({ ...one, stats: raised(one.stats, one.duel) })) : fighters;
  const stats = withAura(own).map((one) => (pet ? withBonuses(one, pet.bonuses) : one));
  const heroes = fighters.map((from, at) => new Fighter(from, stats[at] as Stats));
  if (!pet || !heroes.length) return { heroes, pet: null };
  const attack = Math.floor(heroes.reduce((sum, hero) => sum + hero.stats.attack, 0) / heroes.length);
  const { role, level, skills, gain } = pet;
  const force = { ...NO_STATS, hp_max: 1, attack };
  const fighter = new Fighter({ role, level, place: petPlace, element: 0, stats: force, skills }, force);
  fighter.energy = 0;
  return { heroes, pet: { fighter, gain } };
}

const fighterRow = ({ from, hp, maximum, energy, place }: Fighter): FighterRow => [
  ...([from.role, from.level, place] as const),
  ...([hp, maximum, energy, 0, from.skin ?? 0] as const),
];

/** Plays a fight to its end; the same setup gives the same report. */
export function fight({ left, right, seed, scene = ANY_SCENE, ink = 1 }: Setup): Outcome {
  const isDuel = [left, right].every(({ fighters }) => fighters.every(({ duel }) => duel));
  const sides = [enter(left, LEFT_PET, isDuel), enter(right, RIGHT_PET, isDuel)];
  const heroes = sides.flatMap((side) => side.heroes);
  const pets = sides.flatMap(({ pet }) => pet ?? []);
  const everyone = [...heroes, ...pets.map(({ fighter }) => fighter)];
  const frs = everyone.map(fighterRow);
  const battle = new Battle(heroes, pets, seeded(seed), ink, right.rounds ?? LAST_ROUND);
  const won = battle.play();
  const totals = (side: number) =>
    everyone
      .filter((fighter) => fighter.side === side)
      .map(({ from, place, dealt, healed }): StatRow => [from.role, place, dealt, healed, from.level]);
  return {
    won,
    hurt: totals(0).reduce((sum, [, , damage]) => sum + damage, 0),
    health: new Map(heroes.map((fighter) => [fighter.place, fighter.hp])),
    report: {
      scene_id: scene,
      won: won ? 1 : 0,
      wrid: '0',
      frs,
      seq: battle.rounds,
      szd: [totals(0), totals(1)],
      prizes: null,
    },
  };
}
