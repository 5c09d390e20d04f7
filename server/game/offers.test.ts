import { expect, it } from 'vitest';
import { ProtocolType as P } from '#net/ProtocolType';
import { DAY } from '#server/days';
import { play } from './testPlayer';

const [CLOSED, ENOUGH, NO_ROOM] = [30001, 190434, 21623];

it('sells packs only while their event runs, and no more than each run allows', () => {
  const { game, player, pass } = play();
  const { switches } = game;
  // The pack of 2021 may be bought three times.
  const order = () => player.ask(P.PAY_TRADE_UP, { a: 20_211 });
  expect([order(), player.ask(P.PAY_MYAPPTRADE_UP, { a: 20_211 })]).toEqual([CLOSED, CLOSED]);
  switches.events = [2021];
  const orders = [order().c, order().c];
  expect(orders[0]).toBe(orders[1]);
  expect(orders.map((one) => game.paid(one, ''))).toEqual([true, false]);
  expect([1, 2].map(() => game.paid(order().c, ''))).toEqual([true, true]);
  expect(order()).toBe(ENOUGH);
  // What was ordered in time is delivered later too.
  switches.events = [1005];
  const late = player.ask(P.PAY_TRADE_UP, { a: 10051 }).c;
  switches.events = [];
  pass(DAY);
  const { diamonds } = player.role.data;
  expect(game.paid(late, '')).toBe(true);
  expect(player.role.data.diamonds).toBeGreaterThan(diamonds);
});

it('sells the packs of a day from that day on', () => {
  const { game, player, pass } = play();
  game.switches.events = [301, 304];
  // The second group of the gift shop, and the deals of the days 4 and 5.
  const sold = () => [301_021, 304_041, 304_051].map((a) => typeof player.ask(P.PAY_TRADE_UP, { a }) === 'object');
  expect(sold()).toEqual([false, false, false]);
  pass(3 * DAY);
  expect(sold()).toEqual([true, true, false]);
  pass(DAY);
  expect(sold()).toEqual([true, true, true]);
});

it('opens shops to those who can be there, and counts what they buy', () => {
  const { player, pass } = play({ level: 36, rewards: { d: 10_000, p: { 8: 1000, 21: 1000 } } });
  const buy = (type: number, goods_id: number, num = 1) =>
    player.ask(P.MAIN_MALLBUY_UP, { type, goods_id, place_id: 1, num });
  // The cave's merchant, and the one for the great.
  expect([buy(8, 8001), buy(10, 10_001), buy(5, 2001)]).toEqual([CLOSED, CLOSED, CLOSED]);
  expect([buy(2, 2002, 6), buy(2, 2002, 5).ok, buy(2, 2002)]).toEqual([ENOUGH, 1, ENOUGH]);
  expect(player.ask(P.MAIN_MALLSHOW_UP, { type: 2 }).g[1]).toMatchObject({ a: 2002, b: 0, e: 5 });
  pass(DAY);
  expect(buy(2, 2002).ok).toBe(1);
});

it('brings new goods to those who have bought some: once a day for nothing, then for a price', () => {
  const { player, pass } = play({ level: 36, rewards: { d: 30, p: { 8: 1000 } } });
  const ask = (number: number) => player.ask(number, { type: 2 });
  const buy = () => player.ask(P.MAIN_MALLBUY_UP, { type: 2, goods_id: 2001, num: 1 }).ok;
  const offers = { show: () => ask(P.MAIN_MALLSHOW_UP), renew: () => ask(P.MAIN_MALLREFRSH_UP) };
  expect([offers.show(), offers.renew()]).toEqual([expect.objectContaining({ c: 0, d: 0 }), CLOSED]);
  expect([buy(), offers.show()]).toEqual([1, expect.objectContaining({ c: 1, d: 1 })]);
  expect([offers.renew().g[0].b, player.role.data.diamonds]).toEqual([1, 130]);
  expect([buy(), offers.show()]).toEqual([1, expect.objectContaining({ c: 1, d: 0 })]);
  expect([offers.renew().g[0].b, player.role.data.diamonds]).toEqual([1, 110]);
  pass(DAY);
  expect([offers.renew(), player.role.data.diamonds]).toEqual([CLOSED, 110]);
});

it('sells no hero to a player without room for him, and takes no money', () => {
  const { player } = play({ level: 100, rewards: { p: { 3: 300 } } });
  const buy = () => player.ask(P.MAIN_MALLBUY_UP, { type: 4, goods_id: 4001, place_id: 1, num: 1 });
  const { data } = player.role;
  const { room } = data;
  data.room = -100;
  expect([buy(), data.bag.p[3]]).toEqual([NO_ROOM, 300]);
  data.room = room;
  expect([buy().ok, data.bag.p[3]]).toEqual([1, undefined]);
});
