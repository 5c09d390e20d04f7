/*
 * Looks up pets, their levels, skills and tasks. Level and skill rows are found by several values
 * at once, through a second index that `byState` builds beside the usual `list`. The task table
 * instead groups its rows on request and remembers each group.
 */
import { joinKeys, keyed, newIndex } from './table';
import type { ColumnOf, Index, Info, Key, TableName } from './table';

/** Pets are called chariots in the tables and messages. */
export class BaseChariotDataList extends keyed('BaseChariotDataList', 'chariot_id') {
  static GetAllCar(): Index<Info<'BaseChariotDataList'>> {
    return this.list;
  }
}

/** The base of tables whose rows are found by the state that a pet is in: the values of some columns. */
function byState<Table extends TableName>(name: Table, key: ColumnOf<Table>, columns: ColumnOf<Table>[]) {
  return class extends keyed(name, key) {
    static states: Index<Info<Table>> = newIndex();

    static override init(rows: Info<Table>[]): void {
      super.init(rows);
      // `list` stays keyed by the single column, and `getMaxLevel` walks it.
      this.states = joinKeys(rows, columns);
    }

    static override getInfo(...keys: Key[]): Info<Table> | undefined {
      // Keys must come in the order of `columns`: pet 3, level 10, quality 2 reads "3_10_2".
      return this.states[keys.join('_')];
    }
  };
}

export class BaseChariotLevelList extends byState('BaseChariotLevelList', 'auto_id', [
  'chariot_id',
  'level',
  'chariot_quality',
]) {
  static getMaxLevel(pet: Key, quality: Key): number {
    const rows = Object.values(this.list).filter(
      (row) => row.chariot_id === Number(pet) && row.chariot_quality === Number(quality),
    );
    // The 1 is the answer when no row matches.
    return Math.max(1, ...rows.map((row) => row.level));
  }
}
export const BaseChariotActiveSkillList = byState('BaseChariotActiveSkillList', 'auto_id', [
  'chariot_id',
  'level',
  'skill_quality',
]);
export const BaseChariotPassiveSkillList = byState('BaseChariotPassiveSkillList', 'auto_id', [
  'chariot_id',
  'level',
  'place',
]);

export class BaseChariotMissionList extends keyed('BaseChariotMissionList', 'ch_mi_id') {
  /** Each pet's tasks, made when first asked for. */
  static taskList: Record<Key, Info<'BaseChariotMissionList'>[]> = {};

  static override init(rows: Info<'BaseChariotMissionList'>[]): void {
    super.init(rows);
    // Without this, a second `init` would leave groups of the old rows.
    this.taskList = {};
  }

  static GetInfoByChariotid(pet: Key): Info<'BaseChariotMissionList'>[] {
    // Callers share the remembered array, so sorting it in place changes it for all.
    return (this.taskList[pet] ??= Object.values(this.list).filter((row) => row.chariot_id === Number(pet)));
  }
}
