/** What a bonus is in the tables of effects, and in the reports of fights. */
export const bonusIds = {
  atk: 106,
  hp: 126,
  arm: 146,
  spd: 156,
  sdmg: 161,
  hit: 166,
  dodge: 171,
  crit: 176,
  critd: 181,
  sunder: 186,
  immune: 191,
  guard: 196,
} as const;
/** States that keep a fighter from what it would do. */
export const controlIds = { silence: 216, stun: 221, freeze: 222, stone: 223, tangle: 225, disarm: 506 } as const;
/** States that hurt or heal at the end of each round. */
export const lastingIds = { burn: 511, poison: 512, bleed: 513, regen: 514 } as const;
export const deedIds = {
  hit: 999998,
  heal: 999999,
  revive: 999999,
  energy: 999995,
  cleanse: 231,
  shield: 500,
  ...controlIds,
  ...lastingIds,
} as const;

/** One thing that a skill does. */
export interface Step {
  /** Whom it meets: "foe", "front", "back", "foes", "them" (those just hit), "self", "team" … */
  to: string;
  /** An attribute with a change, or "hit", "heal", "energy", "stun" … */
  what: string;
  /** The attribute's change or the blow's strength, in percent of the attack; energy in points. */
  value: number;
  /** Whether `what` is an attribute that changes by `value`. */
  stat: boolean;
  times: number;
  rounds: number;
  chance: number;
}

/** A skill as the tables write it in one cell, such as "front hit 130; them arm-20 r2" or "half: self heal 180". */
export interface Script {
  /** What sets it off: "start", "attack", "skill", "hurt", "kill", "half", "death", "end"; nothing for a skill used in turn. */
  on: string;
  onChance: number;
  /** Bonuses that last the whole fight. */
  lasting: boolean;
  steps: Step[];
}

const stepForm =
  /^(?<to>\w+) (?<what>[a-z]+)((?<sign>[+-])(?<change>\d+))?( (?<value>\d+)(x(?<times>\d+))?)?( r(?<rounds>\d+))?( (?<chance>\d+)%)?$/;

export function parseScript(text = ''): Script {
  const lasting = /^(?:(\w+) )?((?:(?!energy)[a-z]+\+\d+ ?)+)$/.exec(text);
  if (lasting) {
    const [, to = 'self', bonuses = ''] = lasting;
    const steps = bonuses.split(' ').map((bonus) => {
      const [what = '', value] = bonus.split('+');
      if (!(what in bonusIds)) throw new Error(`unknown "${what}" in "${text}"`);
      return { to, what, value: Number(value), stat: true, times: 1, rounds: 0, chance: 100 };
    });
    return { on: '', onChance: 100, lasting: true, steps };
  }
  const [, on = '', onChance = '100', rest = ''] = /^(?:(\w+)(?: (\d+)%)?: )?(.*)$/.exec(text) ?? [];
  const steps = rest.split('; ').map((step): Step => {
    const part = stepForm.exec(step)?.groups;
    if (!part) throw new Error(`cannot read "${step}" in "${text}"`);
    const { to = '', what = '', sign, change, value, times = '1', rounds = '0', chance = '100' } = part;
    const stat = !!sign && what !== 'energy';
    if (!(what in (stat ? bonusIds : deedIds))) throw new Error(`unknown "${what}" in "${text}"`);
    return {
      to,
      what,
      value: Number(value ?? change ?? 0) * (sign === '-' ? -1 : 1),
      stat,
      times: Number(times),
      rounds: Number(rounds),
      chance: Number(chance),
    };
  });
  return { on, onChance: Number(onChance), lasting: false, steps };
}

/** A skill after its hero's star-up: blows, healing and bonuses grow by a quarter, chances and rounds stay. */
export function raise(script: Script): Script {
  const grows = ({ stat, what }: Step) => stat || !['energy', 'revive', 'cleanse'].includes(what);
  const steps = script.steps.map((step) => (grows(step) ? { ...step, value: Math.round(step.value * 1.25) } : step));
  return { ...script, steps };
}

/** The effect that a step has, and its strength as the tables hold it: bonuses as fractions, the rest in percent. */
export function effectOf({ stat, what, value }: Step): { id: number; value: number } {
  const ids: Record<string, number> = stat ? bonusIds : deedIds;
  return { id: ids[what] ?? 0, value: stat ? value / 100 : value };
}

/** Whether a step's chance, not its strength, is what its description tells. */
export const tellsChance = ({ stat, what }: Step): boolean => !stat && what in controlIds;
