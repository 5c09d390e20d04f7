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
import { activityTables } from './activities';
import { arenaTables, crossTables } from './arenas';
import { eventBossTables, friendBossTables, monthBossTables } from './bosses';
import { goodsTables } from './goods';
import { guideTables } from './guides';
import { addSeniorTechs, guildBossTables, guildTables, techTables } from './guild';
import { homesteadTables } from './homestead';
import { campTables, canyonTables, caveTables, digTables, trialTables } from './modes';
import { addPetSkills, petTables } from './pets';
import { shopTables } from './shops';
import { taskTables } from './tasks';
import { vipTables } from './vip';
import { unlockTables } from './unlocks';

/** Who makes which rows; the file is named when one of them is wrong. */
const makers: readonly (readonly [file: string, make: MakeTables])[] = [
  ['effects.ts', effectTables],
  ['heroes.ts', heroTables],
  ['items.ts', itemTables],
  ['skills.ts', positionTables],
  ['stages.ts', stageTables],
  ['activities.ts', activityTables],
  ['arenas.ts', arenaTables],
  ['arenas.ts', crossTables],
  ['goods.ts', goodsTables],
  ['guides.ts', guideTables],
  ['guild.ts', guildBossTables],
  ['guild.ts', guildTables],
  ['guild.ts', techTables],
  ['homestead.ts', homesteadTables],
  ['modes.ts', campTables],
  ['modes.ts', trialTables],
  ['modes.ts', caveTables],
  ['modes.ts', digTables],
  ['modes.ts', canyonTables],
  ['bosses.ts', monthBossTables],
  ['bosses.ts', eventBossTables],
  ['bosses.ts', friendBossTables],
  ['pets.ts', petTables],
  ['shops.ts', shopTables],
  ['tasks.ts', taskTables],
  ['vip.ts', vipTables],
  ['unlocks.ts', unlockTables],
];

/** Skills come from several files, and skins borrow their looks. */
function skillTables(texts: Texts): Tables {
  const rows = new SkillRows(texts);
  addHeroSkills(rows, texts);
  addTalents(rows);
  addHallSkills(rows);
  addSeniorTechs(rows, texts);
  addPetSkills(rows, texts);
  return { BaseSkillList: rows.skills, BaseSkillEffectList: rows.effects, ...skinTables(rows.skills)(texts) };
}

const bits = new Int32Array(1);
const float = new Float32Array(bits.buffer);
/**
 * The single-precision number for a fraction: never below it, since heroes' attributes are rounded down after each
 * bonus and 8 % on 100 must come to 108.
 */
function single(value: number): number {
  float[0] = value;
  const nearest = float[0];
  if (Math.abs(nearest) >= Math.abs(value)) return nearest;
  bits[0] = (bits[0] ?? 0) + 1;
  return float[0];
}

/** Fills in what a row leaves out, and refuses what its table has no room for. */
function complete(table: TableName, row: Row, at: string): Row {
  const full: Row = {};
  for (const column of columns[table]) {
    const value: Value = row[column.name] ?? (column.type === 'STRING' ? '' : 0);
    const fault = faultOf(value, column);
    if (fault) throw new Error(`${at}: ${column.name} ${fault}`);
    full[column.name] = column.type === 'FLOAT' ? single(value as number) : value;
  }
  const stray = Object.keys(row).find((name) => !(name in full));
  if (stray) throw new Error(`${at}: ${table} has no column ${stray}`);
  return full;
}

function messageRows(texts: ReadonlyMap<number, Text>): Row[] {
  return [...texts].map(([id, text]) => ({
    message_id: id,
    ...Object.fromEntries(Object.entries(text).map(([language, words]) => [`message_${language}`, words])),
  }));
}

const madeIn = new WeakMap<Row, string>();

const place = (file: string, table: TableName, row: Row): string =>
  `content/tables/${file}, ${table} ${row[columns[table][0]?.name ?? ''] ?? '(no key)'}`;

/** What an error calls a row: its file, table and first column. */
export const placeOf = (table: TableName, row: Row): string => place(madeIn.get(row) ?? '', table, row);

/** Makes every table anew. */
export function makeTables(): Record<TableName, Row[]> {
  const texts = new Texts();
  const tables = Object.fromEntries(Object.keys(columns).map((name) => [name, []])) as unknown as Record<
    TableName,
    Row[]
  >;
  const take = (file: string, made: Tables) => {
    for (const [name, rows] of Object.entries(made) as [TableName, Row[]][]) {
      for (const row of rows) {
        const full = complete(name, row, place(file, name, row));
        madeIn.set(full, file);
        tables[name].push(full);
      }
    }
  };
  const faults: string[] = [];
  for (const [file, make] of [...makers, ['skills.ts', skillTables] as const])
    try {
      take(file, make(texts));
    } catch (error) {
      const { name, message } = error as Error;
      if (name !== 'Error') throw error;
      faults.push(message.startsWith('content/') ? message : `content/tables/${file}: ${message}`);
    }
  if (faults.length) throw new Error(faults.join('\n'));
  take('../texts', { BaseMessagesList: messageRows(new Map([...messages(), ...texts.list])) });
  return tables;
}
