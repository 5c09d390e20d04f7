import { expect, it } from 'vitest';
import { FunctionType } from '#data/FunctionType';
import { HomesteadType as Type } from '#data/HomesteadType';
import type { Building, HarvestReply, HomesteadReply, Store } from '#modules/homestead/replies';
import { ProtocolType as P } from '#net/ProtocolType';
import { done } from '#server/game/deeds';
import { homesteadOf, storeOf, uidOf } from '#server/game/homestead/state';
import { play } from '#server/game/testPlayer';

const [FAILED, POOR, LIMIT] = [30_001, 21_032, 190_434];
const [HOUR, WHEAT, FOOD, CRYSTAL] = [3600, 3, 29, 30];

function begin(start: object = {}) {
  const things = { [FOOD]: 1_000_000, [CRYSTAL]: 1_000_000 };
  const world = play({ level: 40, rewards: { g: 100_000_000, d: 100, p: things }, ...start });
  const { player } = world;
  const show = (): HomesteadReply => player.ask(P.HOMESTEAD_SHOW_UP);
  const uid = (kind: number): string => uidOf(player.role, kind);
  return {
    ...world,
    show,
    uid,
    building: (kind: number): Building | undefined => show().lst.find(({ b }) => b === kind),
    stock: (kind: number): Store => show().lst.find(({ b }) => b === kind)?.s as Store,
    collect: (a: string): HarvestReply => player.ask(P.HOMESTEAD_GOT_UP, { a, b: 0 }),
    upgrade: (kind: number) => player.ask(P.HOMESTEAD_UPGRADE_UP, { a: uid(kind) }),
  };
}

it('fills its stores by the clock alone, up to what they hold, and gives each harvest once', () => {
  const { game, player, pass, show, uid, stock, collect } = begin();
  const { a, b, c } = stock(Type.Farm1);
  // The first day begins with a full store.
  expect([a, b, c]).toEqual([1440, 1440, 3]);
  pass(24 * HOUR);
  expect(stock(Type.Farm1).a).toBe(1440);
  expect(game.redPoints[FunctionType.FARM]?.(player.role)).toBe(true);

  // The client's lists may begin with the joint; a building named twice is emptied once.
  const farm = uid(Type.Farm1);
  expect(collect(`|${farm}|${farm}`)).toEqual({ d: [{ a: farm, c: WHEAT, d: 1440 }] });
  expect([collect(farm), collect('')]).toEqual([{ d: [] }, { d: [] }]);
  pass(HOUR);
  expect(stock(Type.Farm1).a).toBe(180);
  expect([show().res, done(player.role, 'harvest', 'today')]).toEqual([{ [WHEAT]: 1440 }, 1]);
  for (const other of ['7_2001', uid(Type.Gold), uid(Type.TreeGod), uid(Type.Factory)])
    expect(collect(other)).toBe(FAILED);
});

it('lets buildings grow as far as the tree, and opens new ones with it', () => {
  const { player, pass, building, stock, upgrade } = begin();
  pass(HOUR);
  const before = stock(Type.Farm1).a;
  const { gold } = player.role.data;
  expect(upgrade(Type.Farm1)).toMatchObject({ b: Type.Farm1, c: 2 });
  expect(player.role.data.gold).toBeLessThan(gold);
  // What lay there stays, and more comes in.
  expect(stock(Type.Farm1)).toMatchObject({ a: before, c: 4 });
  while (typeof upgrade(Type.Farm1) === 'object');
  expect(building(Type.Farm1)?.c).toBe(4);
  expect([building(Type.Gold), upgrade(Type.Gold)]).toEqual([undefined, FAILED]);

  upgrade(Type.TreeGod);
  expect([building(Type.Gold)?.c, stock(Type.Gold).a, building(Type.Science)?.c]).toEqual([1, 0, 1]);
  expect(building(Type.SciHp)).toBeUndefined();
  for (let level = 2; level <= 4; level += 1) upgrade(Type.Science);
  expect(building(Type.SciHp)?.c).toBe(1);
  // A skill never passes its academy.
  while (typeof upgrade(Type.SciHp) === 'object');
  expect(building(Type.SciHp)?.c).toBe(building(Type.Science)?.c);
});

it('sells ten packs of each kind a day', () => {
  const { player, pass } = begin();
  const buy = (ty: number, num: number) => player.ask(P.HOMESTEAD_BUY_UP, { ty, num });
  const before = player.role.count('p', FOOD);
  expect(buy(2, 7)).toMatchObject({ f: 10, g: 0, h: 7 });
  expect([player.role.count('p', FOOD) - before, buy(2, 4)]).toEqual([7 * 200, LIMIT]);
  expect([buy(1, 8), player.role.data.diamonds]).toEqual([POOR, 130]);
  pass(24 * HOUR);
  expect(buy(2, 10)).toMatchObject({ h: 10 });
});

it('knows every neighbour’s homestead', () => {
  const { game, player } = begin();
  const homes = game.neighbours.in(player.role.data.world).map((one) => ({ one, home: homesteadOf(one) }));
  const full = homes.filter(({ one }) => storeOf(one, Type.Farm1).a >= storeOf(one, Type.Farm1).b);
  expect(full.length).toBeGreaterThan(5);
  expect(full.length).toBeLessThan(homes.length);
  for (const { home } of homes) expect(Object.keys(home.levels).length).toBeGreaterThan(4);
});
