import type { Step } from '#content/tables/skillScript';
import { BONUSES, type Bonus, type Control, CONTROLS, SHIELD, type Stats } from './effects';
import { sideOf } from './report';

/** What a passive skill does when something happens: "start", "attack", "skill", "hurt", "kill", "half", "death", "end". */
export interface Trigger {
  on: string;
  /** In percent. */
  chance: number;
  steps: readonly Step[];
}

/** What a role can do at its stars and tier. */
export interface Skills {
  attack: readonly Step[];
  active: readonly Step[];
  triggers: readonly Trigger[];
}

/** One hero or monster as it enters a fight. */
export interface Combatant {
  role: number;
  place: number;
  level: number;
  element: number;
  stats: Stats;
  skills: Skills;
  skin?: number;
  /** What its stats gain where both sides are players' heroes; monsters have none. */
  duel?: Partial<Stats>;
  /** The share of its health that an earlier fight has left; all when missing. */
  left?: number;
}

export interface State {
  /** The id under which the client shows it. */
  effect: number;
  /** Percent of a bonus, health of a shield, damage or healing a round. */
  value: number;
  /** The first round in which it no longer holds. */
  until: number;
  bad: boolean;
  by: Fighter;
  step: Step;
}

const START_ENERGY = 50;
export const FULL_ENERGY = 100;

export class Fighter {
  readonly side: 0 | 1;
  readonly lane: number;
  readonly inFront: boolean;
  readonly maximum: number;
  hp: number;
  energy = START_ENERGY;
  states: State[] = [];
  acted = false;
  /** Has fallen below half its health, or has fallen: each counts once. */
  halved = false;
  fallen = false;
  /** The round in which it stands up again, and with how much health. */
  returns: { round: number; hp: number } | null = null;
  dealt = 0;
  healed = 0;

  constructor(
    readonly from: Combatant,
    readonly stats: Stats,
  ) {
    this.side = sideOf(from.place);
    this.lane = (from.place - 1) % 3;
    this.inFront = (from.place - 1) % 6 < 3;
    this.maximum = stats.hp_max;
    this.hp = Math.max(1, Math.round(this.maximum * (from.left ?? 1)));
  }

  get place(): number {
    return this.from.place;
  }

  get dead(): boolean {
    return this.hp <= 0;
  }

  has(control: Control): boolean {
    return this.states.some((state) => state.effect === CONTROLS[control]);
  }

  /** The sum of the bonuses that hold now, as a fraction. */
  private change(bonus: Bonus): number {
    const [, effect] = BONUSES[bonus];
    return this.states.reduce((sum, state) => sum + (state.effect === effect ? state.value / 100 : 0), 0);
  }

  /** Attack, armor, speed: the stat grows by percent. */
  whole(bonus: 'atk' | 'arm' | 'spd'): number {
    return this.stats[BONUSES[bonus][0]] * Math.max(0.1, 1 + this.change(bonus));
  }

  /** Chances and the like: percent add up. */
  part(bonus: Exclude<Bonus, 'atk' | 'arm' | 'spd' | 'hp'>): number {
    return this.stats[BONUSES[bonus][0]] + this.change(bonus);
  }

  gainEnergy(value: number): void {
    this.energy = Math.max(0, Math.min(FULL_ENERGY, this.energy + value));
  }

  get shield(): number {
    return this.states.reduce((sum, state) => sum + (state.effect === SHIELD ? state.value : 0), 0);
  }

  /** Takes what the shields don't; the oldest shield breaks first. */
  lose(damage: number): void {
    let left = damage;
    for (const state of this.states) {
      if (state.effect !== SHIELD) continue;
      const held = Math.min(state.value, left);
      state.value -= held;
      left -= held;
    }
    this.states = this.states.filter((state) => state.effect !== SHIELD || state.value > 0);
    this.hp = Math.max(0, this.hp - left);
  }
}
