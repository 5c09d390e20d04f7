import { expect, it } from 'vitest';
import { ActType } from '#data/ActType';
import { ProtocolType as P } from '#net/ProtocolType';
import { itemsOf } from '#server/game/claims';
import { play } from '#server/game/testPlayer';

const { Shelter, AirDropBox, ChangeProp2221 } = ActType;

it('gives fragments for heroes who fit a notice, once, and what had been spent on them', () => {
  const four = [487, 421, 487];
  const three = [319, 362, 319, { role: 319, level: 20 }];
  const { player, ids, game } = play({ level: 40, heroes: [502, ...four, ...three], rewards: { p: { 2: 150 } } });
  game.switches.events = [Shelter];
  const { role } = player;
  const [best = 0, a = 0, b = 0, c = 0, d = 0, e = 0, , g = 0] = ids;
  const [owl] = itemsOf(Shelter);
  const hand = (sub_hero: unknown, aiid: unknown = owl!.act_item_id): unknown => {
    const reply = player.ask(P.ACTIVITY_EXCHANGEPRIZES_UP, { aid: Shelter, aiid, sub_hero });
    return typeof reply === 'object' ? reply : 'refused';
  };
  const whole = `0_${a}|0_${b}|1_${d}|1_${e}|1_${g}`;
  role.data.heroes[g]!.locked = true;
  const before = JSON.stringify(role.data.heroes);
  const refused = [
    `0_${a}|0_${a}|1_${d}|1_${e}|1_${g}`, // one of them twice
    `0_${a}|0_${b}|0_${c}|1_${d}|1_${e}|1_${g}`, // one too many
    `0_${a}|0_${best}|1_${d}|1_${e}|1_${g}`, // one of five stars
    `0_${a}|0_${b}|1_${d}|1_${e}|1_999999`,
    `0_${a}|0_${b}`,
    `${whole}|7_${c}`,
    `0_-1`,
    '',
    7,
  ].map((text) => hand(text));
  expect([...new Set([...refused, hand(whole)])]).toEqual(['refused']);
  expect([JSON.stringify(role.data.heroes), role.count('p', 2)]).toEqual([before, 150]);

  role.data.heroes[g]!.locked = false;
  expect(hand(whole)).toMatchObject({
    c: { c: { 507: 50 } },
    d: { g: expect.any(Number), p: { 1: expect.any(Number) } },
  });
  expect([hand(whole), role.count('c', 507), role.count('p', 2), g in role.data.heroes, c in role.data.heroes]).toEqual(
    ['refused', 50, 50, false, true],
  );
  expect(player.ask(P.ACTIVITY_DETAIL_UP, { aid: Shelter }).lst[0]).toEqual({ a: owl!.act_item_id, b: 2 });
});

it('sells boxes once each, and those for money only for money', () => {
  const { player, game } = play({ level: 40, rewards: { g: 1_000_000 } });
  game.switches.events = [AirDropBox];
  const { data } = player.role;
  const detail = () =>
    player.ask(P.ACTIVITY_DETAIL_UP, { aid: AirDropBox }).lst as { a: number; c: number; d: number }[];
  const [gold, small, large, paid] = detail();
  const buy = (box: { a: number }) => player.ask(P.ACTIVITY_EXCHANGEPRIZES_UP, { aid: AirDropBox, aiid: box.a });
  data.diamonds = 450;
  expect([buy(gold!), buy(gold!), buy(small!), buy(large!), buy(paid!)].map((reply) => typeof reply)).toEqual([
    'object',
    'number',
    'object',
    'number',
    'number',
  ]);
  expect(data.diamonds).toBe(250);
  game.paid(player.ask(P.PAY_TRADE_UP, { a: paid!.d }).c, '');
  expect(detail().map(({ c }) => c)).toEqual([1, 1, 0, 1, 0]);
});

it('opens stamp chests up to their limits', () => {
  const { player, game } = play({ level: 40, rewards: { p: { 403: 105 } } });
  game.switches.events = [ChangeProp2221];
  const chest = itemsOf(ChangeProp2221)[4]!.act_item_id;
  const open = (ain: unknown) =>
    typeof player.ask(P.ACTIVITY_PROPBUY_UP, { aid: ChangeProp2221, aiid: chest, ain }) === 'object';
  expect([open(-1), open(0.5), open(3), open(1), open(1), open(1)]).toEqual([false, false, false, true, true, false]);
  expect(player.ask(P.ACTIVITY_DETAIL_UP, { aid: ChangeProp2221 }).lst.at(-1)).toEqual({
    a: chest,
    b: 2,
    c: 2,
    d: 5,
    e: 2,
  });
  expect([player.role.count('p', 403), player.role.count('p', 31)]).toEqual([5, 40]);
});
