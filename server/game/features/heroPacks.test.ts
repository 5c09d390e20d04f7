import { expect, it } from 'vitest';
import { ActType as A } from '#data/ActType';
import { ProtocolType as P } from '#net/ProtocolType';
import { DAY } from '#server/days';
import { play } from '#server/game/testPlayer';

const refused = expect.any(Number);

it('gives the hero that was ordered, once, and only one of those on offer', () => {
  const { game, player } = play({ level: 40 });
  const [event, other] = [A.CustomChoosePack1, A.CustomChoosePack2];
  game.switches.events = [event];
  const [{ a: product }] = player.ask(P.ACTIVITY_DETAIL_UP, { aid: event }).lst;
  const choose = (role_id: unknown, aid: unknown = event, mall_id: unknown = product) =>
    player.ask(P.ACTIVITY_SELECTGIFTGOODS_UP, { aid, mall_id, role_id });
  for (const wrong of [0, -507, 507.5, 1e9, 10509, undefined]) expect(choose(wrong)).toEqual(refused);
  expect([choose(507, other), choose(507, A.SkinGift), choose(507, event, 40_031)]).toEqual([
    refused,
    refused,
    refused,
  ]);
  expect([choose(507), choose('553')]).toEqual([
    { ok: 1, rid: 507 },
    { ok: 1, rid: 553 },
  ]);
  expect(player.ask(P.ACTIVITY_DETAIL_UP, { aid: event }).lst).toEqual([{ a: product, b: 1, c: 553 }]);
  const held = () => [507, 553].map((hero) => player.role.count('c', hero));
  const before = held();
  const order = player.ask(P.PAY_TRADE_UP, { a: product });
  // What is chosen later would take an order of its own.
  expect(choose(507).ok).toBe(1);
  game.paid(order.c, '');
  game.paid(order.c, '');
  expect(held()).toEqual([before[0], before[1]! + 50]);
  expect([choose(507), player.ask(P.PAY_TRADE_UP, { a: product })]).toEqual([refused, refused]);
});

it('sells clothes one after the other, as their card, and then takes them off the list', () => {
  const { game, player, pass } = play({ level: 40, vip: 2 });
  // Accounts forget a token in the weeks that pass here.
  const { role } = player;
  // The fourth day of a season's fourth week.
  pass((14 + 21 + 3) * DAY);
  const event = A.SkinGift;
  const listed = () => player.ask(P.ACTIVITY_SHOW_UP).lst.find(({ a }: { a: number }) => a === event);
  const skins = [0, 1].map(() => {
    const [{ a }] = player.ask(P.ACTIVITY_DETAIL_UP, { aid: event }).lst;
    game.paid(player.ask(P.PAY_TRADE_UP, { a }).c, '');
    return a - 10_000_000;
  });
  expect(player.ask(P.SKIN_USERRMBSKINLIST_UP)).toEqual(skins.map((skin_id) => ({ skin_id, num: 1 })));
  expect([new Set(skins).size, role.count('c', skins[0]!), listed()]).toEqual([2, 0, undefined]);
});

it('packs that were looked at yesterday stand behind the others today', () => {
  const { player, pass } = play({ level: 40, vip: 4 });
  pass((14 + 49) * DAY);
  const known = () => player.ask(P.ACTIVITY_SHOW_UP).lst.find(({ a }: { a: number }) => a === A.SixFourEightBonus1).k;
  player.ask(P.ACTIVITY_DETAIL_UP, { aid: A.SixFourEightBonus1 });
  const today = known();
  pass(DAY);
  expect([today, known()]).toEqual([0, 1]);
});
