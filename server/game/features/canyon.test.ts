import { expect, it } from 'vitest';
import { ActType } from '#data/ActType';
import { BaseNewDgFlopPoolList } from '#data/tables';
import type { RankReply } from '#modules/crossserver/ranks/replies';
import { ProtocolType as P } from '#net/ProtocolType';
import { DAY } from '#server/days';
import { play } from '#server/game/testPlayer';

const [MAP, COIN, PIECE, KEY] = [115, 116, 120, 38];
const BOARD = ActType.CanyonExplore;

it('the canyon takes maps while it is open, pays each trek once, and ranks what was found in this run', () => {
  const { player, pass } = play({ level: 30, rewards: { p: { [MAP]: 19, [PIECE]: 9 } } });
  const draw = (a: number) => player.ask(P.ACTIVITY_LOTTERY_UP, { a, aid: BOARD });
  const claim = () => player.ask(P.ACTIVITY_GOTPRIZES_UP, { aid: BOARD });
  const ranks = (): RankReply => player.ask(P.RANK_SHOWRANK_UP, { type: 9 });
  expect(typeof draw(1)).toBe('number');
  // The second week of a season.
  pass(21 * DAY);
  expect(typeof player.ask(P.ACTIVITYBOSS_SHOWSCRATCHDIALDRAW_UP)).toBe('number');
  expect([draw(2).a.length, typeof draw(1), claim().pz.a.length, typeof claim(), typeof draw(2)]).toEqual([
    10,
    'number',
    10,
    'number',
    'number',
  ]);
  pass(2 * DAY);
  expect(ranks().rb?.f).toBeGreaterThan(50);
  expect(ranks().ra?.length).toBeGreaterThan(10);
  // What was drawn in time can be claimed afterwards, and coins are still taken.
  draw(1);
  pass(5 * DAY);
  expect([typeof draw(1), claim().pz.a.length]).toEqual(['number', 1]);
  const held = player.role.count('p', COIN);
  player.role.give({ p: { [COIN]: 100 } });
  const [ware] = player
    .ask(P.ACTIVITYBOSS_SCRATCHHAPPYCHANGE_UP, { aid: BOARD })
    .lst.filter(({ r }: { r: { spends: { p: Record<number, number> } } }) => r.spends.p[COIN] === 100);
  player.ask(P.ACTIVITY_PROPBUY_UP, { aid: BOARD, aiid: ware.a, ain: 1 });
  expect(player.role.count('p', COIN)).toBe(held);
  pass(23 * DAY);
  expect([ranks().rb, draw(1).m]).toEqual([null, 1]);
});

it('a dig gives nothing that was not dug for', () => {
  const { game, player } = play({ level: 30, rewards: { d: 10_000, p: { [KEY]: 36 } } });
  game.switches.events = [ActType.TreasureDig];
  const refused = (request: number, fields: object) => typeof player.ask(request, fields) === 'number';
  const dig = (place: number, checkpoint = 1) => player.ask(P.NEWDGFLOP_USERFLOP_UP, { place, checkpoint });
  const choose = (gid: number) => refused(P.NEWDGFLOP_SETGRANDPRIZE_UP, { gid, checkpoint: 1 });
  const goDown = () => refused(P.NEWDGFLOP_SHOW_UP, { operation_type: 1 });
  // Nobody digs without a grand prize, none of a deeper layer can be had, and keys aren't for sale.
  expect([typeof dig(1), choose(7), choose(1), goDown()]).toEqual(['number', true, false, true]);
  const keys = player.ask(P.MAIN_MALLSHOW_UP, { type: 3 }).g.map(({ a }: { a: number }) => a);
  for (const goods_id of keys) player.ask(P.MAIN_MALLBUY_UP, { type: 3, goods_id, num: 1 });
  expect(player.role.count('p', KEY)).toBe(36);
  expect([0, 37, 1.5, -1].map((place) => typeof dig(place))).toEqual(Array(4).fill('number'));
  const found = Array.from({ length: 36 }, (_, at) => dig(at + 1)).map(({ c, d }) => (d ? 'grand' : c));
  const finds = BaseNewDgFlopPoolList.getInfo(1)!.map(({ goods_id }) => goods_id);
  expect(new Set(found)).toEqual(new Set([...finds, 'grand']));
  expect([typeof dig(1), choose(2), goDown(), goDown()]).toEqual(['number', true, false, true]);
});
