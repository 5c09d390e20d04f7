import { messages, type Text, Texts } from '#content/texts/texts';
import { faultOf, type Row, type Value } from './archive';
import { columns, type TableName } from './columns';
import { effectTables } from './effects';
import { heroTables, skinTables } from './heroes';
import { itemTables } from './items';
import { addHeroSkills, positionTables, SkillRows } from './skills';
import { stageTables } from './stages';
import type { MakeTables, Tables } from './tables';
import { addHallSkills, addTalents } from './talents';
import { unlockTables } from './unlocks';

/** Who makes which rows; the file is named when one of them is wrong. */
const makers: Record<string, MakeTables> = {
  'effects.ts': effectTables,
  'heroes.ts': heroTables,
  'items.ts': itemTables,
  'skills.ts': positionTables,
  'stages.ts': stageTables,
  'unlocks.ts': unlockTables,
};

/** Skills come from several files, and skins borrow their looks. */
function skillTables(texts: Texts): Tables {
  const rows = new SkillRows(texts);
  addHeroSkills(rows, texts);
  addTalents(rows);
  addHallSkills(rows);
  return { BaseSkillList: rows.skills, BaseSkillEffectList: rows.effects, ...skinTables(rows.skills)(texts) };
}

/** Fills in what a row leaves out, and refuses what its table has no room for. */
function complete(table: TableName, row: Row, at: string): Row {
  const full: Row = {};
  for (const column of columns[table]) {
    const value: Value = row[column.name] ?? (column.type === 'STRING' ? '' : 0);
    const fault = faultOf(value, column);
    if (fault) throw new Error(`${at}: ${column.name} ${fault}`);
    full[column.name] = column.type === 'FLOAT' ? Math.fround(value as number) : value;
  }
  const stray = Object.keys(row).find((name) => !(name in full));
  if (stray) throw new Error(`${at}: ${table} has no column ${stray}`);
  return full;
}

/** A table's rows and the file that made them. */
export interface Table {
  file: string;
  rows: Row[];
}

function messageRows(texts: ReadonlyMap<number, Text>): Row[] {
  return [...texts].map(([id, text]) => ({
    message_id: id,
    ...Object.fromEntries(Object.entries(text).map(([language, words]) => [`message_${language}`, words])),
  }));
}

/** What an error calls a row: its file, table and first column. */
export const placeOf = (file: string, table: TableName, row: Row): string =>
  `content/tables/${file}, ${table} ${row[columns[table][0]?.name ?? ''] ?? '(no key)'}`;

/** Makes every table anew. */
export function makeTables(): Record<TableName, Table> {
  const texts = new Texts();
  const tables = Object.fromEntries(
    Object.keys(columns).map((name) => [name, { file: '', rows: [] as Row[] }]),
  ) as unknown as Record<TableName, Table>;
  const take = (file: string, made: Tables) => {
    for (const [name, rows] of Object.entries(made) as [TableName, Row[]][]) {
      const table = tables[name];
      table.file = file;
      for (const row of rows) table.rows.push(complete(name, row, placeOf(file, name, row)));
    }
  };
  for (const [file, make] of Object.entries(makers)) take(file, make(texts));
  take('skills.ts', skillTables(texts));
  take('../texts', { BaseMessagesList: messageRows(new Map([...messages(), ...texts.list])) });
  return tables;
}
