import { BloodTypeCons, BuffCons } from '#data/enums';
import type { EffectRow, ReliveRow, StatusRow, TargetRow } from './report';

// What a row of the report does to a fighter. Nothing is drawn here, and nothing decided: the server has done that.

export interface Fighter {
  hp: number;
  energy: number;
}

/** What is to be shown, in this order. */
export type Step =
  | { do: 'number'; kind: number; value: number; low: boolean }
  | { do: 'heal' }
  | { do: 'cleanse' }
  | { do: 'add'; effect: number; value: number; rounds: number }
  | { do: 'remove'; effect: number }
  | { do: 'bars' }
  | { do: 'struck' }
  | { do: 'die' };

/** Who strikes: it decides how the number looks, and whether the target flinches. */
export interface Blow {
  isPet: boolean;
  isFoe: boolean;
  /** The striker's element beats the target's. */
  counters: boolean;
}

const { ADD, BAOJI, KEZHI, PUTONG, SHANBI } = BloodTypeCons;
const number = (kind: number, value: number, low = false): Step => ({ do: 'number', kind, value, low });

function setValues(fighter: Fighter, hp: number, energy: number): void {
  fighter.hp = Math.max(0, Number(hp) || 0);
  fighter.energy = Number(energy) || 0;
}

/** Rows of states leave out what has no length, rows of blows don't; only a hero's blow shines when it heals or cleanses. */
function effectSteps(rows: readonly EffectRow[] | undefined, from: 'state' | 'hero' | 'pet'): Step[] {
  return (rows ?? []).flatMap((row): Step[] => {
    const [effect, value, rounds] = row;
    if (effect === BuffCons.ADD_HP)
      return [...(from === 'state' ? [] : [{ do: 'heal' } as const]), number(ADD, value, true)];
    if (effect === BuffCons.REDUCE_HP) return [number(PUTONG, value, true)];
    if (effect === BuffCons.REMOVE_BUFF) return [{ do: 'remove', effect: value }];
    if (effect === BuffCons.JING_HUA && from === 'hero') return [{ do: 'cleanse' }];
    if (from === 'state' && row.length < 3) return [];
    return [{ do: 'add', effect, value, rounds: rounds ?? 0 }];
  });
}

/** At the start or at the end of a round. */
export function applyStatus(fighter: Fighter, [, damage, hp, energy, effects]: StatusRow): Step[] {
  setValues(fighter, hp, energy);
  return [
    ...(damage > 0 ? [number(PUTONG, damage)] : []),
    ...effectSteps(effects, 'state'),
    { do: 'bars' },
    ...(fighter.hp ? [] : [{ do: 'die' } as const]),
  ];
}

export function applyTarget(fighter: Fighter, row: TargetRow, { isPet, isFoe, counters }: Blow): Step[] {
  const [, , damage, hp, energy, critical, dodged, effects, , ended] = row;
  setValues(fighter, hp, energy);
  const steps = effectSteps(effects, isPet ? 'pet' : 'hero');
  if (!isPet) for (const effect of ended ?? []) steps.push({ do: 'remove', effect });
  steps.push({ do: 'bars' });
  if (damage > 0) steps.push(number(counters && !isPet ? KEZHI : critical ? BAOJI : PUTONG, damage));
  else if (dodged === 1) steps.push(number(SHANBI, 0));
  if (isPet ? damage > 0 : isFoe) steps.push({ do: 'struck' });
  if (!fighter.hp) steps.push({ do: 'die' });
  return steps;
}

export function applyRelive(fighter: Fighter, [, , , hp]: ReliveRow): void {
  fighter.hp = Math.max(0, Number(hp) || 0);
}
