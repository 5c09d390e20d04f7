import type {
  ActionRow,
  BattleReport,
  EffectRow,
  FighterRow,
  ReportRound,
  StatRow,
  StatusRow,
  TargetRow,
} from '#modules/battle/replay/report';
import { HEAL } from './effects';
import { ATTACK, SKILL, sideOf } from './report';

export interface Change {
  damage?: number;
  heal?: number;
  energy?: number;
  critical?: boolean;
  dodged?: boolean;
  effects?: EffectRow[];
  /** Effects that end, as the optional last element of a target's row. */
  ended?: number[];
}

interface One {
  role: number;
  place: number;
  level: number;
  hp: number;
  maximum: number;
  energy: number;
  skin: number;
  dealt: number;
  healed: number;
}

const rowOf = ({ role, level, place, hp, maximum, energy, skin }: One): FighterRow => [
  ...([role, level, place] as const),
  ...([hp, maximum, energy, 0, skin] as const),
];

/** Writes a report by hand, row by row, and keeps everyone's health and energy right. */
export class ReportBuilder {
  private readonly all = new Map<number, One>();
  private readonly start: FighterRow[] = [];
  private readonly rounds: ReportRound[] = [];

  add(place: number, role: number, { level = 30, hp = 1000, energy = 50, skin = 0 } = {}): this {
    const one = { role, place, level, hp, maximum: hp, energy, skin, dealt: 0, healed: 0 };
    this.all.set(place, one);
    this.start.push(rowOf(one));
    return this;
  }

  round(): this {
    this.rounds.push([[], [], [], []]);
    return this;
  }

  /** A row at the start of the round; phase 1 comes after the revivals. */
  before(place: number, change: Change, phase: 0 | 1 = 0): this {
    this.now[0].push(this.status(place, change, phase));
    return this;
  }

  after(place: number, change: Change): this {
    this.now[3].push(this.status(place, change, 0));
    return this;
  }

  attack(place: number, ...targets: [place: number, change: Change][]): this {
    return this.act(ATTACK, place, targets);
  }

  skill(place: number, ...targets: [place: number, change: Change][]): this {
    return this.act(SKILL, place, targets);
  }

  relive(place: number, hp: number): this {
    this.at(place).hp = hp;
    this.now[2].push([0, 0, place, hp]);
    return this;
  }

  build(more: Partial<BattleReport> = {}): BattleReport {
    const fallen = (side: number) =>
      [...this.all.values()].every(({ place, hp }) => sideOf(place) !== side || place > 12 || hp <= 0);
    const totals = (side: number) =>
      [...this.all.values()]
        .filter(({ place }) => sideOf(place) === side)
        .map(({ role, place, dealt, healed, level }) => [role, place, dealt, healed, level]) as StatRow[];
    return {
      scene_id: 30001,
      won: fallen(1) ? 1 : 0,
      wrid: '1',
      frs: this.start,
      seq: this.rounds,
      szd: [totals(0), totals(1)],
      prizes: null,
      ...more,
    };
  }

  private get now(): ReportRound {
    const round = this.rounds.at(-1);
    if (!round) throw new Error('Begin a round first');
    return round;
  }

  private at(place: number): One {
    const one = this.all.get(place);
    if (!one) throw new Error(`Nobody stands at place ${place}`);
    return one;
  }

  private change(place: number, { damage = 0, heal = 0, energy = 0, effects = [] }: Change): [One, EffectRow[]] {
    const one = this.at(place);
    one.hp = Math.min(one.maximum, one.hp - damage + heal);
    one.energy = Math.max(0, one.energy + energy);
    return [one, heal ? [[HEAL, heal, 0], ...effects] : effects];
  }

  private status(place: number, change: Change, phase: 0 | 1): StatusRow {
    const [{ hp, energy }, effects] = this.change(place, change);
    return [place, change.damage ?? 0, hp, energy, effects, phase];
  }

  private act(kind: ActionRow[0], place: number, targets: [number, Change][]): this {
    const actor = this.at(place);
    actor.energy = kind === SKILL ? 0 : actor.energy + 50;
    const rows = targets.map(([at, change]): TargetRow => {
      const [{ hp, energy }, effects] = this.change(at, change);
      actor.dealt += change.damage ?? 0;
      actor.healed += change.heal ?? 0;
      const { damage = 0, critical = false, dodged = false, ended } = change;
      const row: TargetRow = [at, 0, damage, hp, energy, Number(critical), Number(dodged), effects, 0];
      if (ended) row[9] = ended;
      return row;
    });
    this.now[1].push([kind, place, actor.hp, actor.energy, rows, [0, 0, 0], 0]);
    return this;
  }
}
