import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { BattleTypeCons as Battle, BloodTypeCons as Kind, BuffCons } from '#data/enums';
import { advance } from '#engine/clock';
import { Box } from '#engine/Node';
import { resources } from '#engine/resources';
import { loadTables } from '#server/game/tables';
import { BattleUtils } from './BattleUtils';
import { BuffBook } from './BuffBook';
import type { StatusRow, TargetRow } from './report';
import { type Blow, type Step, applyStatus, applyTarget } from './rules';
import { skipAtRound, skipAtStart } from './skipRules';

beforeAll(loadTables);
beforeEach(() => void Object.assign(BattleUtils, { isReport: false }));

/** What is shown, in short: a number as its kind and value, with a comma when it starts lower. */
const brief = (steps: Step[]): string =>
  steps
    .map((step) => {
      if (step.do === 'number') return `${step.kind}${step.low ? ',' : ':'}${step.value}`;
      if (step.do === 'add') return `+${step.effect}/${step.value}/${step.rounds}`;
      return step.do === 'remove' ? `-${step.effect}` : step.do;
    })
    .join(' ');

const foe: Blow = { isPet: false, isFoe: true, counters: false };
const { ADD, BAOJI, KEZHI, PUTONG, SHANBI } = Kind;
const [HEAL, HURT, END, CLEANSE, RESISTED] = [999_999, 999_998, 999_991, 231, 999_992];

test.each<[TargetRow, Blow, string, number]>([
  [[7, 0, 300, 700, 60, 0, 0, []], foe, `bars ${PUTONG}:300 struck`, 700],
  [[7, 0, 300, 700, 60, 1, 0, []], foe, `bars ${BAOJI}:300 struck`, 700],
  [[7, 0, 300, 700, 60, 1, 0, []], { ...foe, counters: true }, `bars ${KEZHI}:300 struck`, 700],
  [[7, 0, 300, -679, 60, 0, 0, []], foe, `bars ${PUTONG}:300 struck die`, 0],
  [[7, 0, 0, 700, 60, 0, 1, []], foe, `bars ${SHANBI}:0 struck`, 700],
  [[7, 0, 0, 700, 60, 0, 0, [[HEAL, 90]]], { ...foe, isFoe: false }, `heal ${ADD},90 bars`, 700],
  [
    [
      7,
      0,
      0,
      9,
      0,
      0,
      0,
      [
        [HURT, 5, 0],
        [END, 221, 0],
        [CLEANSE, 0, 0],
        [517, 3],
        [RESISTED, 0, 0],
      ],
    ],
    foe,
    `${PUTONG},5 -221 cleanse +517/3/0 +${RESISTED}/0/0 bars struck`,
    9,
  ],
  [[7, 0, 0, 9, 0, 0, 0, [[221, 0, 2]], 0, [500, 106]], foe, '+221/0/2 -500 -106 bars struck', 9],
  // A pet makes no difference between elements, cleanses by an effect like others, and only its blows are felt.
  [
    [7, 0, 50, 9, 0, 1, 0, [[CLEANSE, 0, 1]], 0, [500]],
    { isPet: true, isFoe: true, counters: true },
    `+${CLEANSE}/0/1 bars ${BAOJI}:50 struck`,
    9,
  ],
  [[7, 0, 0, 9, 0, 0, 1, []], { isPet: true, isFoe: true, counters: false }, `bars ${SHANBI}:0`, 9],
])('a blow %j', (row, blow, shown, hp) => {
  const fighter = { hp: 1000, energy: 50 };
  expect([brief(applyTarget(fighter, row, blow)), fighter]).toEqual([shown, { hp, energy: row[4] }]);
});

test.each<[StatusRow, string]>([
  [[7, 60, 0, 30, []], `${PUTONG}:60 bars die`],
  [
    [
      7,
      0,
      500,
      30,
      [
        [HURT, 120],
        [517, 30],
        [HEAL, 5],
        [END, 221],
      ],
    ],
    `${PUTONG},120 ${ADD},5 -221 bars`,
  ],
  [
    [
      7,
      0,
      500,
      30,
      [
        [517, 30, 1],
        [CLEANSE, 0, 1],
      ],
    ],
    `+517/30/1 +${CLEANSE}/0/1 bars`,
  ],
])('a state %j', (row, shown) => {
  expect(brief(applyStatus({ hp: 9, energy: 9 }, row))).toBe(shown);
});

test('effects end with the beginning of their round; shields and some others last', () => {
  const book = new BuffBook();
  const due = (round: number): number[] => book.due(round).map(({ effect }) => effect);
  expect(book.add(8, 221, 0, 2, 3)).toBe(true);
  for (const [effect, value] of [
    [BuffCons.HUDUN, 300],
    [BuffCons.BUFF_969, 0],
    [BuffCons.BUFF_956, 4],
  ] as const)
    book.add(8, effect, value, 1, 3);
  book.add(9, 221, 0, 0, 3);
  expect([due(3), due(4), due(5), due(7)]).toEqual([[221], [221], [221, 221], [221, BuffCons.BUFF_956, 221]]);
  // Again: it lasts longer from now on, but a shield is only stronger.
  for (const effect of [221, BuffCons.HUDUN, BuffCons.BUFF_969]) expect(book.add(8, effect, 9, 3, 5)).toBe(false);
  expect([due(7), due(8)]).toEqual([
    [BuffCons.BUFF_956, 221],
    [221, BuffCons.BUFF_969, BuffCons.BUFF_956, 221],
  ]);
  expect([book.remove(8, 221), book.remove(8, 221)]).toEqual([true, false]);
});

test.each<[level: number, vip: number, battle: number, isReport: boolean, start: string, rounds: string]>([
  [59, 0, Battle.ARENA, false, 'hidden', 'hidden hidden'],
  [30, 1, Battle.ARENA, false, 'hidden', 'shown shown'],
  [45, 0, Battle.ACTIVE_COPY, false, 'hidden', 'hidden hidden'],
  [60, 0, Battle.ACTIVE_COPY, false, 'shown', 'enter enter'],
  [45, 1, Battle.UNION_COPY, false, 'shown', 'enter enter'],
  [30, 0, Battle.UNION_COPY, false, 'hidden', 'hidden enter'],
  [10, 0, Battle.FIGHT_REPORT, true, 'shown', 'same enter'],
  [59, 0, Battle.CUSTOMS_PASS, false, 'hidden', 'hidden hidden'],
  [60, 0, Battle.CUSTOMS_PASS, false, 'hidden', 'hidden enter'],
])('skipping at level %i with VIP %i in battle %i', (level, vip, battle, isReport, start, rounds) => {
  const { isDebug } = GlobalData;
  GlobalData.isDebug = false;
  Object.assign(GlobalData.selfRoleVo, { level, vip });
  BattleUtils.isReport = isReport;
  expect(skipAtStart(battle)).toBe(start);
  expect(`${skipAtRound(battle, 2)} ${skipAtRound(battle, 5)}`).toBe(rounds);
  GlobalData.isDebug = isDebug;
});

test('speeds open by level or VIP', () => {
  const locked = (speed: number, level: number, vip: number): boolean => {
    Object.assign(GlobalData.selfRoleVo, { level, vip });
    return BattleUtils.speedCheck(speed);
  };
  expect([locked(2, 24, 0), locked(2, 24, 1), locked(2, 25, 0)]).toEqual([true, false, false]);
  expect([locked(3, 44, 1), locked(3, 44, 2), locked(1, 1, 0)]).toEqual([true, false, false]);
});

test('the art of a fight is listed once, a skin in place of its hero', () => {
  const list: string[] = [];
  for (const skin of [0, 0, 99_999]) BattleUtils.getHeroResById(502, list, false, skin);
  expect(list.slice(0, 2)).toEqual(['m502_png', 'm502_json']);
  expect(new Set(list).size).toBe(list.length);
  const idle: string[] = [];
  BattleUtils.getHeroResById(502, idle, true);
  expect(idle.length).toBeLessThan(list.length);
  expect([BattleUtils.getPetRes(99_999), BattleUtils.getPetRes(1), BattleUtils.getPetMaxRes(1)]).toEqual([
    '',
    'pet101',
    'pet102',
  ]);
});

test('a platform with small effects takes the usual ones where its build has none', () => {
  const pictures = (): string[] => {
    const list: string[] = [];
    BattleUtils.getHeroResById(502, list);
    return list.filter((key) => key.endsWith('_png'));
  };
  const [figure, first = '', ...others] = pictures();
  const small = first.replace('_png', '_small_png');
  vi.spyOn(resources, 'has').mockImplementation((name) => name === small);
  GlobalData.quDao = 101;
  expect(pictures()).toEqual([figure, small, ...others]);
  GlobalData.quDao = 1;
  vi.restoreAllMocks();
});

test('a screen that closes frees its figures, but none that another still shows', () => {
  const freed = vi.spyOn(resources, 'destroy').mockReturnValue(true);
  for (const name of ['m502', 'm507']) BattleUtils.addShowRes(name);
  App.RESDestroyMgr.add('m507_png');
  BattleUtils.showResDestroy();
  BattleUtils.showResDestroy();
  App.RESDestroyMgr.remove('m507_png');
  expect(freed.mock.calls).toEqual([['m502_png']]);
  freed.mockRestore();
});

test('the screen jolts less and less, and comes to rest where it was', () => {
  const layer = Object.assign(new Box(), { y: -132 });
  const seen = new Set<number>();
  let ends = 0;
  App.ShakeScreenManager.init(layer);
  App.ShakeScreenManager.shakeScreen(10, 0.3, () => (ends += 1));
  for (let frame = 0; frame < 40; frame += 1) {
    advance(17, 17);
    seen.add(Math.round((layer.y + 132) * 10) / 10);
  }
  expect([[...seen], ends, layer.y]).toEqual([[0, -10, -3, -0.9], 1, -132]);
});
