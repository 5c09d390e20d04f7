import { END_EFFECT, SHIELD } from './effects';
import type { Fighter } from './fighter';
import type { EffectRow, StatusRow, TargetRow } from '#modules/battle/replay/report';

interface Row {
  fighter: Fighter;
  damage: number;
  critical: boolean;
  dodged: boolean;
  hp: number;
  energy: number;
  effects: EffectRow[];
}

/** Writes down what happens to whom, in order, with everyone's health and energy at that moment. */
export class Rows {
  private readonly rows: Row[] = [];

  private add(fighter: Fighter): Row {
    const { hp, energy } = fighter;
    const row = { fighter, damage: 0, critical: false, dodged: false, hp, energy, effects: [] };
    this.rows.push(row);
    return row;
  }

  /** Brings the fighter's last row up to date, or begins one. */
  private last(fighter: Fighter): Row {
    const row = this.rows.findLast((one) => one.fighter === fighter) ?? this.add(fighter);
    row.hp = fighter.hp;
    row.energy = fighter.energy;
    return row;
  }

  /** Every hit has a row of its own, because each shows a number. */
  hit(fighter: Fighter, damage: number, critical = false): void {
    Object.assign(this.add(fighter), { damage, critical });
  }

  dodged(fighter: Fighter): void {
    this.add(fighter).dodged = true;
  }

  /** Its energy or health has changed without a number to show. */
  changed(fighter: Fighter): void {
    this.last(fighter);
  }

  effect(fighter: Fighter, code: number, value = 0, rounds = 0): void {
    this.last(fighter).effects.push([code, Math.round(value), rounds]);
  }

  /** A shield shows what is left of it. */
  shield(fighter: Fighter): void {
    if (fighter.shield > 0) this.effect(fighter, SHIELD, fighter.shield, 0);
    else this.effect(fighter, END_EFFECT, SHIELD);
  }

  asTargets(): TargetRow[] {
    return this.rows.map(({ fighter, damage, hp, energy, critical, dodged, effects }) => [
      fighter.place,
      0,
      damage,
      hp,
      energy,
      Number(critical),
      Number(dodged),
      effects,
      0,
    ]);
  }

  asStatus(phase: 0 | 1 = 0): StatusRow[] {
    return this.rows.map(({ fighter, damage, hp, energy, effects }) => [
      fighter.place,
      damage,
      hp,
      energy,
      effects,
      phase,
    ]);
  }
}
