import type { RowOf, TableName } from '#content/tables/columns';
import { defineClass, definedClasses } from '#core/classes';

export type { TableName };
/** A row of a table, with the columns that the archive's tables have. */
export type Info<Table extends TableName> = RowOf<Table>;
export type ColumnOf<Table extends TableName> = keyof Info<Table> & string;
export type Key = number | string;

/**
 * Keys compare by their text, so 5 and "5" are one. A plain object, since callers walk it: whole numbers come first in
 * rising order, then the other keys as they were put in.
 */
export type Index<T> = Record<Key, T>;
export const newIndex = <T>(): Index<T> => Object.create(null) as Index<T>;

export function keyBy<T extends object>(rows: readonly T[], column: keyof T & string): Index<T> {
  const index = newIndex<T>();
  for (const row of rows) index[row[column] as Key] = row;
  return index;
}

export function groupBy<T extends object>(rows: readonly T[], column: keyof T & string): Index<T[]> {
  const index = newIndex<T[]>();
  for (const row of rows) (index[row[column] as Key] ??= []).push(row);
  return index;
}

/** Rows by the values of several columns, joined by "_". */
export function joinKeys<T extends object>(rows: readonly T[], columns: (keyof T & string)[]): Index<T> {
  const index = newIndex<T>();
  for (const row of rows) index[columns.map((column) => row[column]).join('_')] = row;
  return index;
}

/** The rows of a table have a class of their own, so that a tip can tell a prop from a fragment. */
function kindOf<Table extends TableName>(table: Table): new () => Info<Table> {
  const kind = class {};
  Object.defineProperty(kind, 'name', { value: table.replace('List', 'Info') });
  return kind as new () => Info<Table>;
}

/** The base of a table: its rows by their key column. A later row with the same key takes the place of an earlier one. */
export function keyed<Table extends TableName>(name: Table, key: ColumnOf<Table>) {
  return class {
    static readonly Info = kindOf(name);
    static list = newIndex<Info<Table>>();
    /** How many rows there are, doubled ones included. */
    static num = 0;

    /** Takes all rows, in their order. It may be called again, and starts anew each time. */
    static init(rows: Info<Table>[]): void {
      this.list = keyBy(rows, key);
      this.num = rows.length;
    }

    static getInfo(id: Key): Info<Table> | undefined {
      return this.list[id];
    }

    static GetInfo(id: Key): Info<Table> | undefined {
      return this.list[id];
    }
  };
}

/** The base of a table whose rows are looked up in groups: those with the same value in a column, in their order. */
export function grouped<Table extends TableName>(name: Table, column: ColumnOf<Table>) {
  return class {
    static readonly Info = kindOf(name);
    static list = newIndex<Info<Table>[]>();

    static init(rows: Info<Table>[]): void {
      this.list = groupBy(rows, column);
    }

    static getInfo(id: Key): Info<Table>[] | undefined {
      return this.list[id];
    }
  };
}

/** The base of a table whose rows are found by several columns: the keys in `list` are joined by "_". */
export function composed<Table extends TableName>(name: Table, columns: ColumnOf<Table>[]) {
  return class extends keyed(name, columns[0] as ColumnOf<Table>) {
    static override init(rows: Info<Table>[]): void {
      super.init(rows);
      this.list = joinKeys(rows, columns);
    }

    static override getInfo(...keys: Key[]): Info<Table> | undefined {
      return this.list[keys.join('_')];
    }
  };
}

interface AnyTable {
  readonly Info: new () => object;
  init(rows: object[]): void;
}

const isTable = (one: unknown): one is AnyTable & (new () => object) => typeof one === 'function' && 'init' in one;

/** Registers the tables of a file and their rows' classes under their names, by which the archive's reader finds them. */
export function defineTables(file: object): void {
  for (const [name, table] of Object.entries(file)) {
    if (!isTable(table)) continue;
    Object.defineProperty(table, 'name', { value: name });
    defineClass(name, table);
    defineClass(name.replace('List', 'Info'), table.Info);
  }
}

/** A table and the class of its rows, or nothing when either is unknown. */
export function findTable(name: string): AnyTable | undefined {
  const table = definedClasses().get(name);
  return isTable(table) ? table : undefined;
}

/** The values that a table and its bases keep. */
function valuesOf(table: object): Map<string, unknown> {
  const values = new Map<string, unknown>();
  for (let at = table; at !== Function.prototype; at = Object.getPrototypeOf(at) as object)
    for (const [name, { writable, value }] of Object.entries(Object.getOwnPropertyDescriptors(at)))
      if (writable && typeof value !== 'function' && !values.has(name)) values.set(name, value);
  return values;
}

/** Fills a table when the first of its values is asked for: most serve features that a player opens later, or never. */
export function fillLater(table: AnyTable, read: () => object[]): void {
  const values = valuesOf(table);
  const fill = (): void => {
    for (const [name, value] of values)
      Object.defineProperty(table, name, { value, writable: true, enumerable: true, configurable: true });
    table.init(read());
  };
  for (const name of values.keys())
    Object.defineProperty(table, name, {
      enumerable: true,
      configurable: true,
      get() {
        fill();
        return (table as unknown as Record<string, unknown>)[name];
      },
      set(value: unknown) {
        fill();
        (table as unknown as Record<string, unknown>)[name] = value;
      },
    });
}

/** Fills a table with plain rows: the game server and tests have them without the archive. */
export function fillTable<Table extends TableName>(name: Table, rows: Iterable<Partial<Info<Table>>>): void {
  const table = findTable(name);
  if (!table) throw new Error(`There is no table ${name}`);
  table.init(Array.from(rows, (row) => Object.assign(new table.Info(), row)));
}
