import { beforeAll, expect, test } from 'vitest';
import { loadTables } from '#server/game/tables';
import { CheckArtifact, CheckGem, CheckShare, type Share, shareIn } from './shares';

beforeAll(loadTables);

const hero = '507_60_5_9000_100_90_80_70_0_0_0_0_0_0_0_0';
const gear = (items: string, gems: string, artifact = '0'): string =>
  `<share>${hero}_${items}_[]_${gems}_${artifact}</share>`;
/** What a tap would open. */
const told = (share: Share | null): unknown => {
  if (share?.kind === 'hero') return [share.hero.level, Object.keys(share.hero.items ?? {}).length, share.hero.gems];
  if (share?.kind === 'prize') return share.prize && [share.prize.type, share.prize.id];
  return share?.kind === 'fight' ? share.fight : share?.kind === 'guild' ? share.text : share;
};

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
  [
    'a fight',
    '<war>7|1|60|58|1|Ann|Bea</war>',
    { report: '7', type: 1, levels: ['60', '58'], names: ['Ann', 'Bea'], won: 1 },
  ],
  ['half a fight', '<war>7|1|60</war>', null],
  ['a guild', '<recruit>1000010003_<b>Tea</b>_6_Come "in"</recruit>', '[LV.6 bTea/b] Come in'],
  ['a guild without a number', '<recruit>x_Tea_6</recruit>', null],
  ['words', 'I <3 this', null],
])('reads %s', (_, text, expected) => {
  expect(told(shareIn(text))).toEqual(expected);
});

test('tells of one kind of tag at a time', () => {
  expect([CheckShare('<item>1</item>'), CheckGem('<item>1</item>'), CheckArtifact('<artifact>x</artifact>')]).toEqual([
    ['<item>1</item>', null, 0],
    null,
    ['x', null, 0],
  ]);
});
