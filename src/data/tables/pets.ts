import { defineTables, joinKeys, keyed, newIndex } from './table';
import type { Index, Info, Key } from './table';

/** Pets are called chariots in the tables and messages. */
export class BaseChariotDataList extends keyed('BaseChariotDataList', 'chariot_id') {
  static GetAllCar(): Index<Info<'BaseChariotDataList'>> {
    return this.list;
  }
}

/** By pet, level and quality. */
export class BaseChariotLevelList extends keyed('BaseChariotLevelList', 'auto_id') {
  private static byState: Index<Info<'BaseChariotLevelList'>> = newIndex();

  static override init(rows: Info<'BaseChariotLevelList'>[]): void {
    super.init(rows);
    this.byState = joinKeys(rows, ['chariot_id', 'level', 'chariot_quality']);
  }

  static override getInfo(...keys: Key[]): Info<'BaseChariotLevelList'> | undefined {
    return this.byState[keys.join('_')];
  }

  static getMaxLevel(pet: Key, quality: Key): number {
    const rows = Object.values(this.list).filter(
      (row) => row.chariot_id === Number(pet) && row.chariot_quality === Number(quality),
    );
    return Math.max(1, ...rows.map((row) => row.level));
  }
}

/** By pet, level and the skill's quality. */
export class BaseChariotActiveSkillList extends keyed('BaseChariotActiveSkillList', 'auto_id') {
  private static byState: Index<Info<'BaseChariotActiveSkillList'>> = newIndex();

  static override init(rows: Info<'BaseChariotActiveSkillList'>[]): void {
    super.init(rows);
    this.byState = joinKeys(rows, ['chariot_id', 'level', 'skill_quality']);
  }

  static override getInfo(...keys: Key[]): Info<'BaseChariotActiveSkillList'> | undefined {
    return this.byState[keys.join('_')];
  }
}

/** By pet, level and place. */
export class BaseChariotPassiveSkillList extends keyed('BaseChariotPassiveSkillList', 'auto_id') {
  private static byState: Index<Info<'BaseChariotPassiveSkillList'>> = newIndex();

  static override init(rows: Info<'BaseChariotPassiveSkillList'>[]): void {
    super.init(rows);
    this.byState = joinKeys(rows, ['chariot_id', 'level', 'place']);
  }

  static override getInfo(...keys: Key[]): Info<'BaseChariotPassiveSkillList'> | undefined {
    return this.byState[keys.join('_')];
  }
}

export class BaseChariotMissionList extends keyed('BaseChariotMissionList', 'ch_mi_id') {
  /** Each pet's tasks, made when first asked for. */
  static taskList: Record<Key, Info<'BaseChariotMissionList'>[]> = {};

  static override init(rows: Info<'BaseChariotMissionList'>[]): void {
    super.init(rows);
    this.taskList = {};
  }

  static GetInfoByChariotid(pet: Key): Info<'BaseChariotMissionList'>[] {
    return (this.taskList[pet] ??= Object.values(this.list).filter((row) => row.chariot_id === Number(pet)));
  }
}

defineTables({
  BaseChariotDataList,
  BaseChariotLevelList,
  BaseChariotActiveSkillList,
  BaseChariotPassiveSkillList,
  BaseChariotMissionList,
});
