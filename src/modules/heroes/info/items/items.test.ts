import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { App } from '#core/App';
import type { HeroVo } from '#data/HeroVo';
import { BaseArtifactList, BaseItemList } from '#data/tables';
import { onFailure } from '#engine/events';
import { loadTables } from '#server/game/tables';
import { gameStage } from '#tests/gameStage';
import { Materials } from './Materials';
import { EquipmentCell } from './EquipmentCell';
import { formatAttribute } from './attributes';

beforeAll(loadTables);
/** There is no art here. */
afterAll(onFailure(() => {}));
beforeEach(() => void gameStage());

/** Equipment of one place, the better the further. */
const swords = (): number[] =>
  BaseItemList.getInfosByType(1)
    .filter((row) => !row.item_profession)
    .sort((a, b) => a.item_quality - b.item_quality || a.item_star - b.item_star)
    .map((row) => row.item_id);
const hold = (i: number[], s: number[] = []): void =>
  App.BagData.back10208({ i: i.map((id) => [id, 1]), p: [], c: [], s: s.map((id) => [id, 1]) });

const top = (): number => Object.values(BaseArtifactList.list).find((row) => !row.next_artifact_id)!.artifact_id;
const wear = (id: number): object => ({ vo: { 1: BaseItemList.getInfo(id) } });

test.each([
  ['nothing fits', [], { vo: {} }, ['typeImg']],
  ['something fits', [0], { vo: {} }, ['typeImg', 'addImg']],
  ['no hero', [0], { vo: null }, ['typeImg']],
  ['the bag holds a better one', [2], () => wear(swords()[1]!), ['dianImg']],
  ['the bag holds the same and worse', [0, 1], () => wear(swords()[1]!), []],
  ['a gem from level 40 on', [], { useType: 5, gems: [], heroLevel: 40, vo: {} }, ['effect']],
  ['a gem before', [], { useType: 5, gems: [], heroLevel: 39, vo: {} }, ['suo']],
  ['a gem is worn', [], { useType: 5, gems: { gem_id: 1, suits_id: 11 }, vo: {} }, []],
  ['artifacts are there', [], { useType: 6, urid: 7, vo: {} }, ['typeImg', 'addImg']],
  ["somebody else's artifact place", [], { useType: 6, urid: 0, vo: {} }, ['typeImg']],
  ['the best artifact', [], () => ({ useType: 6, urid: 7, artifact: top(), vo: {} }), []],
  ['a weak artifact', [], { useType: 6, urid: 7, artifact: 101, vo: {} }, ['dianImg']],
])('a place of a hero: %s', (_, held, inputs, marks) => {
  const artifact = Object.values(BaseArtifactList.list).sort((a, b) => b.artifact_id - a.artifact_id)[0]!.artifact_id;
  hold(
    held.map((at) => swords()[at]!),
    [inputs instanceof Function && marks.length === 0 ? 101 : artifact],
  );
  const cell = new EquipmentCell();
  const { vo, ...more } = (inputs instanceof Function ? inputs() : inputs) as { vo: HeroVo['items'] };
  Object.assign(cell, more);
  cell.vo = vo;
  const all = ['typeImg', 'addImg', 'dianImg', 'effect', 'suo'] as const;
  expect(all.filter((part) => cell[part].visible)).toEqual(marks);
  cell.dispose();
});

test('eight kinds can be fed, and a freed place is used again', () => {
  const materials = new Materials();
  for (let id = 1; id <= 9; id += 1) materials.put(id, id);
  expect(String(materials)).toBe('1_1:2_2:3_3:4_4:5_5:6_6:7_7:8_8');
  materials.put(3, 0);
  materials.put(9, 2);
  materials.put(4, 1);
  expect(String(materials)).toBe('1_1:2_2:9_2:4_1:5_5:6_6:7_7:8_8');
  materials.keepWithin((id) => (id > 5 ? 1 : 0));
  expect(String(materials)).toBe('9_1:6_1:7_1:8_1');
});

test('shares are rounded half up', () => {
  expect([0.1234, 0.125].map((crit) => [formatAttribute('crit', crit, 1), formatAttribute('crit', crit)])).toEqual([
    ['12.3%', '12%'],
    ['12.5%', '13%'],
  ]);
  expect([formatAttribute('attack', 120), formatAttribute('hit'), formatAttribute('speed')]).toEqual([
    '120',
    '0%',
    '0',
  ]);
});
