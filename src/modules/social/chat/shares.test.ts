import { beforeAll, expect, test } from 'vitest';
import { loadTables } from '#server/game/tables';
import { CheckArtifact, CheckBattlefieldReport, CheckEquip, CheckGem, CheckRecruit, CheckShare } from './shares';

beforeAll(loadTables);

const hero = '507_60_5_9000_100_90_80_70_0_0_0_0_0_0_0_0';
const gear = (items: string, gems: string, artifact = '0'): string =>
  `<share>${hero}_${items}_[]_${gems}_${artifact}</share>`;
/** What a tap would open. */
function told(text: string): unknown {
  const [, hero] = CheckShare(text);
  if (hero) return [hero.level, Object.keys(hero.items ?? {}).length, hero.gems];
  const thing = CheckArtifact(text) ?? CheckGem(text) ?? CheckEquip(text);
  if (thing) return thing[1] && [thing[1].type, thing[1].id];
  const [words, guild] = CheckRecruit(text);
  return CheckBattlefieldReport(text) ?? (guild && words);
}

test.each([
  [
    'a hero with a gem, whose keys hold the joint',
    gear('{"1":1}', '[{"gem_id":1,"suits_id":2}]'),
    [60, 1, { gem_id: 1, suits_id: 2 }],
  ],
  ['a hero with an item that there is not', gear('{"1":987654}', '[{"gem_id":1,"suits_id":2}]'), [60, 0, []]],
  ['a hero with broken gear', gear('{"1":', 'null'), [60, 0, []]],
  ['a hero without gear', `<share>${hero}</share>`, [60, 0, []]],
  ['a role that there is not', '<share>__proto___1_1_1_1_1_1_1</share>', null],
  ['an item', '<item>1</item>', [1, 1]],
  ['a gem without its suit', '<gem>1</gem>', null],
  ['an id that is no number', '<artifact>constructor</artifact>', null],
  ['a fight', '<war>7|1|60|58|1|Ann|Bea</war>', ['7', '1', '60', '58', '1', 'Ann', 'Bea']],
  ['half a fight', '<war>7|1|60</war>', null],
  ['a guild', '<recruit>1000010003_<b>Tea</b>_6_Come "in"</recruit>', '[LV.6 bTea/b] Come in'],
  ['a guild without a number', '<recruit>x_Tea_6</recruit>', null],
  ['words', 'I <3 this', null],
])('reads %s', (_, text, expected) => {
  expect(told(text)).toEqual(expected);
});

test('tells of one kind of tag at a time', () => {
  expect([CheckShare('<item>1</item>'), CheckGem('<item>1</item>'), CheckArtifact('<artifact>x</artifact>')]).toEqual([
    ['<item>1</item>', null, 0],
    null,
    ['x', null, 0],
  ]);
});
