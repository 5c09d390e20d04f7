import { seeded } from '#server/fight/random';
import { seasonAt } from '#server/game/calendar/seasons';
import { CAMPAIGN_LINEUP, combatOf } from '#server/game/features/lineups';
import type { Game } from '#server/game/Game';
import { guardStage } from '#server/game/world/growth';
import { idIn } from '#server/game/world/Neighbours';

/** Everybody begins with these. What somebody has above them halves when a season ends. */
export const FIRST_POINTS = 1000;
/** Twice the strength is worth this many points; this power is worth none. */
const [DOUBLE, WEAK] = [400, 2500];
/** From day to day they have some more or less. */
const WAVE = 30;
/** On a season's first day they have half of their points above the first ones, on the tenth all. */
const CLIMB = 9;

const within = (value: number, least: number, most: number): number =>
  Math.round(Math.min(most, Math.max(least, value)));

/**
 * What a fight adds to somebody's points: the more, the further ahead the other one is. Who beats only those far behind
 * hardly rises, so that nobody climbs past people who are too strong. Who begins when the others have long risen
 * catches up in large steps.
 */
export const swing = (won: boolean, lead: number): number =>
  won ? Math.max(2, Math.round(30 + lead / (lead < 0 ? 4 : 10))) : -within(15 - lead / 10, 5, 25);

export const halved = (points: number): number => points - Math.max(0, Math.ceil((points - FIRST_POINTS) / 2));

/** By stage. */
const powers = new Map<number, number>();
/** The power with which a neighbour defends an arena on a day, as good as: it is that of one of them at the same stage. */
export function guardPower({ neighbours }: Game, id: number, day: number): number {
  const person = neighbours.person(id);
  const stage = person ? guardStage(person, neighbours.stageOn(id, day)) : 0;
  const known = powers.get(stage);
  if (known) return known;
  const somebody = neighbours.asAt(idIn(1, 1), stage);
  const power = somebody ? combatOf(somebody, CAMPAIGN_LINEUP) : WEAK;
  powers.set(stage, power);
  return power;
}

/** The points that somebody of this power has on a day; `who` tells one from another. */
export function pointsOn(day: number, power: number, who: number): number {
  const worth = DOUBLE * Math.log2(power / WEAK) + WAVE * (2 * seeded(1000 * who + day)() - 1);
  const climbed = Math.min(1, (1 + (seasonAt('fortnight', day).day - 1) / CLIMB) / 2);
  return Math.max(0, Math.round(FIRST_POINTS + worth * (worth > 0 ? climbed : 1)));
}
