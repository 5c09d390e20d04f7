import { readReward, type RewardMap } from '#data/PrizeParser';
import { BaseNewCorpseBossList, type Info } from '#data/tables';
import { sum, times } from './costs';

export type Level = Info<'BaseNewCorpseBossList'>;

/** How far somebody has come with one kind of event bosses. */
export interface Climb {
  /** Chests that were opened: the boss who stands now comes after them. */
  opened: number;
  /** What he has suffered, in thousandths of his health. */
  hurt: number;
  /** Critical hits among it. */
  crits: number;
}

/** As a client tells of them; it throws the dice for critical hits itself. */
export interface Blows {
  taps: number;
  crits: number;
}

const HEALTH = 1000;
export const beginning = (): Climb => ({ opened: 0, hurt: 0, crits: 0 });

export const levelsOf = (kind: number): Level[] => BaseNewCorpseBossList.GetInfosByType(kind);
/** The level of the boss who stands now; none after the last chest. */
export const levelOf = (kind: number, { opened }: Climb): Level | undefined => levelsOf(kind)[opened];
export const healthOf = ({ hurt }: Climb): number => Math.max(0, HEALTH - hurt) / 10;
export const hasChest = (kind: number, climb: Climb): boolean => !!levelOf(kind, climb) && healthOf(climb) === 0;

export const costOf = (level: Level, taps = 1): RewardMap => times(readReward(level.cost_prop) ?? {}, taps);
export const chestOf = (level: Level): RewardMap =>
  sum([level.kill_prize, level.appoint_check_prize].map((prizes) => readReward(prizes) ?? {}));

const damage = ({ hurt, crit_hurt }: Level, { taps, crits }: Blows): number =>
  (taps - crits) * hurt + crits * crit_hurt;

/** Those blows that count: as many as can be paid, no more lucky ones than he suffers, and none after he has fallen. */
export function counted(level: Level, climb: Climb, told: Blows, affordable: number): Blows {
  let taps = Math.min(told.taps, affordable, Math.ceil(HEALTH / level.hurt));
  let crits = Math.max(0, Math.min(told.crits, taps, level.crit_limit - climb.crits));
  const left = HEALTH - climb.hurt;
  // The last blow may be more than he needs, whichever it was.
  while (taps > 0 && damage(level, { taps, crits }) - (crits ? level.crit_hurt : level.hurt) >= left) {
    taps -= 1;
    crits = Math.min(crits, taps);
  }
  return { taps, crits };
}

/** Gives the part of his health that they take, in thousandths. */
export function strike(level: Level, climb: Climb, blows: Blows): number {
  const taken = Math.min(HEALTH - climb.hurt, damage(level, blows));
  climb.hurt += taken;
  climb.crits += blows.crits;
  return taken;
}

/** After it the next boss comes. */
export const openChest = ({ opened }: Climb): Climb => ({ ...beginning(), opened: opened + 1 });
