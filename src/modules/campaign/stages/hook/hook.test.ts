/*
 * Plays the idle battle and the flying coin on a clock that the tests move by hand. The tables are
 * loaded, while art is replaced by one clip without pictures. Loading answers at once, so after
 * `begin` the fighters already stand on the field and `advance` decides what happens next. Heroes
 * must be set with `own` before `begin`, because the hook reads them there. After a test the hook
 * is disposed and the spies are undone, since the manager and the bubble are shared by all of
 * them.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { LayerManager } from '#core/LayerManager';
import { EventConst } from '#data/EventConst';
import { GameEvent } from '#data/GameEvent';
import { HeroVo } from '#data/HeroVo';
import { BaseRoleList, BaseSceneItemsList } from '#data/tables';
import { advance } from '#engine/clock';
import type { Event } from '#engine/events';
import type { ClipData } from '#engine/MovieClip';
import { ZhanYiUtils } from '#modules/campaign/api';
import { loadTables } from '#server/game/tables';
import { gameStage } from '#tests/gameStage';
import { leftovers } from '#tests/leftovers';
import type { DropItem } from './DropItem';
import './DropItem';
import { ObjectPool } from '#core/ObjectPool';
import { ZhanYiHook } from './ZhanYiHook';

/**
 * Ten frames each: the attack runs from 21 to 30, so the event at 25 is in its fifth frame.
 */
const label = (name: string, first: number) => ({ name, first, last: first + 9 });
/** A figure without pictures, whose blow lands in the fifth frame. */
const clip: ClipData = {
  fps: 18,
  frames: Array.from({ length: 40 }, () => null),
  labels: [label('stand', 1), label('walk', 11), label('attack', 21), label('beattack', 31)],
  events: new Map([[25, '@attack']]),
  top: 100,
};
const { SendEvent, ZhanYiManager: field } = App;
let hook: ZhanYiHook;
/**
 * Where enemies fell, in the order of their falling.
 */
let fallen: [number, number][];
const onFall = ({ data }: Event<[number, number]>): void => void (data && fallen.push(data));

/** Roles who strike with the weapon in their hand, or throw something. */
const roles = (isMelee: boolean): number[] =>
  Object.values(BaseRoleList.getRoleList())
    .filter(({ role_id }) => {
      const blow = BaseRoleList.getSkills(role_id)['1'];
      // Roles with an opening effect are left out, so the blow comes from the figure's label.
      // Melee roles must have no missile, the others must have one.
      return blow && !blow.skill_eno_1 && isMelee === (blow.skill_dis_ty === 1) && isMelee === !blow.process_effect_no;
    })
    .map(({ role_id }) => role_id);

function own(...heroes: number[]): void {
  // The ids count up from 10, so three heroes are 10, 11 and 12.
  App.HeroData.indexArr = heroes.map((role_id, at) => Object.assign(new HeroVo(), { urid: 10 + at, role_id }));
  App.HeroData.memberList = Object.fromEntries(App.HeroData.indexArr.map((hero) => [hero.urid, hero]));
}
function begin(): void {
  hook = LayerManager.UI_Main.addChild(new ZhanYiHook());
  hook.updateMyHeros();
}
const places = (): number[] => field.heros.map(({ place }) => place);
const enemies = () => field.heros.filter(({ isLeft }) => !isLeft);

beforeEach(() => {
  loadTables();
  gameStage();
  // Calls back within the call itself, so nothing has to be awaited.
  vi.spyOn(App.ResourceUtils, 'loadResource').mockImplementation((_names, _keys, done) => void done?.());
  vi.spyOn(App.ResourceUtils, 'getMCDataByHeroNo').mockReturnValue(clip);
  // Two stages passed is below the limit for hints, so no bubble comes up.
  Object.assign(ZhanYiUtils, { showData: { hook_scene_id: 5 }, pass_scene_id: 2, hookTeamData: null });
  // Two fight; the third is there to move up.
  own(...roles(true).slice(0, 3));
  fallen = [];
  SendEvent.addEventListener(EventConst.ZHAN_DROP_GOLD, onFall);
});
afterEach(() => {
  // The coin's test makes no hook, and a second `dispose` returns at once.
  hook?.dispose();
  SendEvent.removeEventListener(EventConst.ZHAN_DROP_GOLD, onFall);
  vi.restoreAllMocks();
});

test('the first two of the line-up fight, else the first two whom the player has; a stage sends up to two monsters', () => {
  const { indexArr } = App.HeroData;
  // 0 and the unknown 99 are skipped, 12 and 10 are taken, and 11 comes too late.
  ZhanYiUtils.hookTeamData = { ty: 1, pos: [0, 99, 12, 0, 10, 11] };
  begin();
  expect(hook.lefts.map(({ roleId }) => roleId)).toEqual([indexArr[2]?.role_id, indexArr[0]?.role_id]);
  ZhanYiUtils.hookTeamData = { ty: 1, pos: [0, 0, 0, 0, 0, 0] };
  hook.updateMyHeros();
  expect(hook.lefts.map(({ roleId }) => roleId)).toEqual([indexArr[0]?.role_id, indexArr[1]?.role_id]);
  // The new heroes join behind the old enemies, but then the new wave replaces those, so the
  // heroes are first again.
  expect(places()).toEqual([1, 2, 7, 8]);

  // `getDiRen` reads nothing but `role_id` from a row.
  const rows = [1, 2, 3, 4, 5].map((role_id) => ({ role_id }) as never);
  const rowsOf = vi.spyOn(BaseSceneItemsList, 'getMapInfos').mockReturnValue(rows);
  // A set of two shows that no monster was drawn twice.
  expect(new Set(field.getDiRen(5).map(({ roleId }) => roleId)).size).toBe(2);
  rowsOf.mockReturnValue(rows.slice(0, 1));
  expect(field.getDiRen(5)).toEqual([{ roleId: 1, skinId: 0 }]);
  own();
  hook.updateMyHeros();
  expect(hook.lefts).toEqual([]);
});

test('a hero who was released walks on no more, and any other change of heroes leaves the battle alone', () => {
  ZhanYiUtils.hookTeamData = { ty: 1, pos: [10, 11, 12, 0, 0, 0] };
  begin();
  const [first, second] = hook.lefts;
  const tell = (): void => void SendEvent.dispatchEventWith(GameEvent.HERO_DATA_UPDATE);
  // Nothing has changed, so the same two fighters must stay.
  tell();
  expect(hook.lefts).toEqual([first, second]);
  const [, stays, next] = App.HeroData.indexArr;
  // Hero 10 still stands in the line-up but is owned no more, so 11 and 12 are chosen.
  delete App.HeroData.memberList[10];
  tell();
  expect(hook.lefts.map(({ roleId }) => roleId)).toEqual([stays?.role_id, next?.role_id]);
});

test('the first wave stands there, falls to as many blows as it takes, and the next one walks in for three seconds', () => {
  // Gives all fighters two hit points, so the number of blows needed is known.
  vi.spyOn(App.MathUtils, 'random').mockReturnValue(2);
  begin();
  expect(enemies().map(({ x }) => x)).toEqual([400, 560]);
  const heroes = [...hook.lefts];
  // Two heroes strike once in four seconds: the first enemy falls in the first round, the second one in the next.
  advance(3000);
  // Place 7 has fallen and is off the list; 8 is still there.
  expect([fallen.length, places()]).toEqual([1, [1, 2, 8]]);
  advance(3000);
  expect(fallen.length).toBe(2);
  // The beat that finds nobody left calls the next wave.
  advance(1000);
  const walking = enemies();
  expect(walking.map(({ curAction }) => curAction)).toEqual(['walk', 'walk']);
  // The heroes walk on the spot: the action is the walk, yet x stays at home.
  expect(heroes.map(({ curAction, x, originalX }) => [curAction, x === originalX])).toEqual([
    ['walk', true],
    ['walk', true],
  ]);
  advance(3000);
  expect(walking.map(({ x }) => x)).toEqual([400, 560]);
  // However long it goes on, no hero falls.
  advance(60_000);
  expect(hook.lefts.map(({ isDead, parent }) => [isDead, parent])).toEqual(heroes.map(() => [false, field.roleLayer]));
});

test('nothing of its last life reaches a fighter who comes from the pool again', () => {
  // One hero who throws, so that a blow is under way for some time.
  own(...roles(false).slice(0, 1));
  begin();
  // A copy, because clearing the field replaces the list.
  const old = [...field.heros];
  const hits = old.map(({ hp }) => hp);
  // The missile is in the air, and somebody walks.
  advance(300);
  hook.pauseBattle();
  // Place 7, the first enemy. His arrival would fail the test if it were still told after he went
  // back to the pool.
  old[1]?.walkHome(500, () => expect.fail('It has another life by now'));
  // No hit has landed so far; the missile is still to come.
  expect(old.map(({ hp }) => hp)).toEqual(hits);
  field.clearAllHero();
  // The three places are filled in another order, so old fighters may return on the other side.
  const young = [7, 8, 1].map((place) => field.createHero({ roleId: roles(true)[0]!, skinId: 0 }, place));
  for (const one of young) field.roleLayer?.addChild(one);
  // Makes sure that these really are the same objects; otherwise the test would show nothing.
  expect(new Set(young)).toEqual(new Set(old));
  const state = () => young.map(({ hp, x, y, curAction }) => [hp, x, y, curAction]);
  const before = state();
  // Long enough for the walk of 500 to be over, had it gone on.
  advance(1000);
  expect(state()).toEqual(before);
});

test('a pause holds the fight, also when a wave arrives meanwhile; it leaves nothing behind', () => {
  begin();
  // Spies on the prototype, so the attacks of all fighters are counted together.
  const acts = vi.spyOn(Object.getPrototypeOf(hook.lefts[0]), 'attack');
  advance(950);
  hook.pauseBattle();
  advance(5000);
  const count = acts.mock.calls.length;
  hook.resetBattle();
  hook.resetBattle();
  // The first restart acts at once; the second comes less than 200 ms later, so its action is left
  // out.
  expect(acts.mock.calls.length).toBe(count + 1);

  // On its way when the player leaves
  for (const one of enemies()) one.dispose();
  // `dispose` alone leaves them on the list, and `isBattleOver` would still find them.
  field.heros = field.heros.filter(({ isLeft }) => isLeft);
  // Covers one beat, which finds no enemy and calls the next wave.
  advance(1100);
  expect(enemies()[0]?.curAction).toBe('walk');
  hook.pauseBattle();
  acts.mockClear();
  // The walk takes three seconds, so the wave arrives during the pause, but no beat starts.
  advance(5000);
  expect(acts).not.toHaveBeenCalled();
  hook.resetBattle();
  expect(acts).toHaveBeenCalledTimes(1);
  hook.dispose();
  expect(leftovers(begin, () => hook.dispose())).toEqual({});
});

// Both limits are shut out: 3 and 30 give no hints, 4 and 29 do. Nine hints are one more than
// there are texts.
test.each([
  [3, 0],
  [4, 9],
  [29, 9],
  [30, 0],
])('with stage %i passed the heroes give %i hints in turn', (passed, count) => {
  ZhanYiUtils.pass_scene_id = passed;
  begin();
  const texts: string[] = [];
  const bubble = App.HeroTipsCompnent;
  // Bound before the spy takes its place, so the real bubble still shows.
  const show = bubble.showTips.bind(bubble);
  // The bubble outlives a single test, so its turn is set back to the first text.
  Object.assign(bubble, { next: 0 });
  vi.spyOn(bubble, 'showTips').mockImplementation((hero) => {
    // Read before `show` moves it on to the next text.
    texts.push(`${(bubble as unknown as { next: number }).next}`);
    show(hero);
  });
  // The condition moves the clock itself, one second a turn, until the expected number of hints
  // has come.
  while (texts.length < 9 && advance(1000) === undefined && texts.length < count) continue;
  expect(texts).toEqual(['0', '1', '2', '3', '4', '5', '6', '7', '0'].slice(0, count));
});

test('a coin flies from the first point to the last and comes back to the pool once', () => {
  const coin = ObjectPool.pop<DropItem>('DropItem').init('base_icon1');
  LayerManager.UI_Tips.addChild(coin);
  const landed = vi.fn<() => void>();
  const at = (x: number, y: number) => ({ x, y });
  coin.startMove(at(0, 0), at(0, 100), at(100, 100), at(200, 100), at(200, 0), 1000, landed);
  advance(500);
  // Halfway the five points weigh 1, 4, 6, 4 and 1 sixteenths: x is (600 + 800 + 200) / 16 = 100
  // and y is (400 + 600 + 400) / 16 = 87.5, rounded to 88.
  expect([Math.round(coin.x), Math.round(coin.y)]).toEqual([100, 88]);
  advance(600);
  // 1100 ms have passed, more than the flight takes: the coin is at its last point, half faded and
  // off the layer.
  expect([coin.x, coin.alpha, coin.parent]).toEqual([200, 0.5, null]);
  expect(landed).toHaveBeenCalledTimes(1);
  // The second `pop` must give another coin; had the first been pushed twice, it would come out
  // again.
  expect([ObjectPool.pop('DropItem') === coin, ObjectPool.pop('DropItem') === coin]).toEqual([true, false]);
});
