import { unzipSync } from 'fflate';
import { expect, test } from 'vitest';
import { ActiveCopyUtil } from '#modules/campaign/dungeons/ActiveCopyUtil';
import { encodeTable, packTables, type Row } from './archive';
import { makeTables } from './all';
import type { Column } from './columns';
import { powerOf } from './monsters';
import { faultsOf } from './references';

const columns: Column[] = [
  { name: 'id', type: 'SHORT' },
  { name: 'price', type: 'INT' },
  { name: 'rate', type: 'FLOAT' },
  { name: 'name', type: 'STRING' },
];

test('a table is written big-endian: columns, their types, the number of rows, the values', () => {
  const rows: Row[] = [
    { id: -2, price: 70000, rate: 0.5, name: '英é' },
    { id: 1, price: -1, rate: -2, name: '' },
  ];
  const text = (words: string) => [0, Buffer.byteLength(words), ...Buffer.from(words)];
  const expected = [
    [0, 4, ...text('id'), ...text('SHORT'), ...text('price'), ...text('INT')],
    [...text('rate'), ...text('FLOAT'), ...text('name'), ...text('STRING'), 0, 2],
    [0xff, 0xfe, 0, 1, 0x11, 0x70, 0x3f, 0, 0, 0, ...text('英é')],
    [0, 1, 0xff, 0xff, 0xff, 0xff, 0xc0, 0, 0, 0, 0, 0],
  ];
  const bytes = encodeTable(columns, rows);
  expect([...bytes]).toEqual(expected.flat());
  expect(unzipSync(packTables({ BaseList: bytes }))).toEqual({ 'BaseList.data': bytes });
});

test.each([
  [{ id: 40000, price: 0, rate: 0, name: '' }, 'id'],
  [{ id: 1, price: 1.5, rate: 0, name: '' }, 'price'],
  [{ id: 1, price: 0, rate: Number.NaN, name: '' }, 'rate'],
  [{ id: 1, price: 0, rate: 0, name: 'é'.repeat(40000) }, 'name'],
  [{ id: 1, price: 0, rate: 0 }, 'name'],
])('a value that its column cannot hold is refused: case %#', (row, column) => {
  expect(() => encodeTable(columns, [row as Row])).toThrow(column);
});

test('the tables fit together, and a broken reference is told with file and row', () => {
  const tables = makeTables();
  expect(faultsOf(tables)).toEqual([]);

  const spoil = (
    table: 'BaseRoleList' | 'BaseSceneItemsList' | 'BaseSceneList' | 'BasePropList',
    column: string,
    value: string | number,
  ) => {
    const [row] = tables[table];
    if (row) row[column] = value;
  };
  spoil('BaseRoleList', 'skill', '[50210,77]');
  spoil('BaseSceneItemsList', 'role_id', 78);
  spoil('BaseSceneList', 'prizes', '{"g":1,"p":{"79":1}}');
  spoil('BasePropList', 'prop_name', 80);
  const places = [
    'heroes.ts, BaseRoleList 502',
    'stages.ts, BaseSceneItemsList 10',
    'stages.ts, BaseSceneList 1',
    'items.ts, BasePropList 1',
  ];
  const faults = faultsOf(tables);
  expect(faults).toHaveLength(4);
  for (const [i, place] of places.entries()) {
    expect(faults.some((fault) => fault.includes(`content/tables/${place}:`) && fault.includes(` ${77 + i},`))).toBe(
      true,
    );
  }
});

test('the power that is advised for a dungeon is enough for its monsters', () => {
  const { BaseSceneList, BaseSceneItemsList } = makeTables();
  const dungeons = BaseSceneList.filter(({ scene_type: type }) => [2, 3, 4].includes(Number(type)));
  expect(dungeons).toHaveLength(27);
  for (const { scene_id: scene, scene_order: order } of dungeons) {
    const power = powerOf(BaseSceneItemsList.filter(({ scene_id }) => scene_id === scene));
    const advised = ActiveCopyUtil.COMBAT_ARR[Number(order) - 1] ?? 0;
    expect(power, `scene ${scene}`).toBeLessThanOrEqual(advised);
    expect(power, `scene ${scene}`).toBeGreaterThan(0.9 * advised);
  }
});
