import { groupBy, keyed, newIndex } from './table';
import type { Index, Info, Key } from './table';

export type BaseSkillInfo = Info<'BaseSkillList'>;

/** A screen shows a skill with its own level and state: on a copy, since all share the table's row. */
export const copySkill = <T extends object, Own extends { skill_level?: number; skill_is_active?: number }>(
  skill: T,
  own: Own,
): T & Own => Object.assign(Object.create(Object.getPrototypeOf(skill) as object) as T, skill, own);

export const BaseSkillList = keyed('BaseSkillList', 'skill_id');

/** What skills do. */
export class BaseSkillEffectList extends keyed('BaseSkillEffectList', 'skill_effect_id') {
  static skill_list: Index<Info<'BaseSkillEffectList'>[]> = newIndex();

  static override init(rows: Info<'BaseSkillEffectList'>[]): void {
    super.init(rows);
    this.skill_list = groupBy(rows, 'skill_id');
  }

  static GetSkillEffects(skill: Key): Info<'BaseSkillEffectList'>[] | undefined {
    return this.skill_list[skill];
  }
}

type Position = Info<'BaseSkillPositionList'>;

/** Where on a hero or skin a skill's effect starts. */
export class BaseSkillPositionList extends keyed('BaseSkillPositionList', 'auto_id') {
  static max_auto_id = 0;

  static override init(rows: Position[]): void {
    super.init(rows);
    this.max_auto_id = rows.at(-1)?.auto_id ?? 0;
  }

  static findInfo(role: Key, effect: Key): Position | null {
    const found = Object.values(this.list).find(
      (row) => row.role_id === Number(role) && String(row.effect_id) === String(effect),
    );
    return found ?? null;
  }

  /** Moves a place, until the game is started anew. */
  static saveFindInfo(role: number, effect: string, x: number, y: number): void {
    let row = this.findInfo(role, effect);
    if (!row) {
      this.max_auto_id += 1;
      row = Object.assign(new this.Info(), { auto_id: this.max_auto_id, role_id: role, effect_id: effect });
      this.list[this.max_auto_id] = row;
    }
    row.position_x = x;
    row.position_y = y;
  }
}
