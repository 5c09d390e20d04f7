import { expect, it } from 'vitest';
import { ActType } from '#data/ActType';
import { BaseRoleList } from '#data/tables';
import { ProtocolType as P } from '#net/ProtocolType';
import { DAY } from '#server/days';
import { play } from '#server/game/testPlayer';

const PASS = ActType.MonthActPermit;
const TICKET = 22;

it("the month's bosses keep their wounds, and each fight takes a ticket", () => {
  const { player, pass, ids } = play({ level: 40, stage: 60, heroes: [502, 508, 520, 526, 532, 553] });
  const look = (type = 1) => player.ask(P.ACTIVITYBOSS_SHOWBOSSMONTHDETAILS_UP, { type });
  const fight = (boss_check_id: number) => player.ask(P.SCENE_FIGHT_UP, { ty: 14, boss_check_id });
  const sweep = (boss_check_id: number, prop_num: unknown) =>
    player.ask(P.ACTIVITYBOSS_ACTBOSSMONTHSWEEP_UP, { boss_check_id, prop_num });
  const { a, b, c, d } = look();
  expect([a, b === c, d, typeof fight(101), typeof sweep(101, 1)]).toEqual([0, true, 101, 'number', 'number']);

  player.role.give({ p: { [TICKET]: 300 } });
  player.ask(P.HERO_EMBATTLE_UP, { ty: 16, urids: ids.slice(-6).join('_') });
  const { heroes } = player.role.data;
  const { ty10, prizes } = fight(101);
  expect([ty10.hurt > 0, prizes.g > 0, look().a, look().c]).toEqual([true, true, 299, Math.max(0, b - ty10.hurt)]);
  // Neither a boss who isn't there yet nor tickets that one hasn't.
  for (const [boss, count] of [
    [110, 1],
    [look().d, 300],
    [look().d, -1],
    [look().d, 1.5],
    [999, 1],
  ] as const)
    expect(typeof sweep(boss, count)).not.toBe('object');
  expect(look().a).toBe(299);

  // With heroes beyond compare all ten fall; what isn't needed is left, and nobody comes before the next month.
  const best = Object.values(BaseRoleList.list).sort((one, other) => other.role_quality - one.role_quality);
  Object.values(heroes).forEach((hero, at) => Object.assign(hero, { role: best[at]?.role_id, level: 300, tier: 6 }));
  const won = sweep(look().d, 299).e;
  const rest = look();
  expect([won.p[25], rest.c, rest.d, rest.a > 0, typeof sweep(110, 1)]).toEqual([165, 0, 110, true, 'number']);
  pass(28 * DAY);
  player.ask(P.ACTIVITY_SHOW_UP);
  expect(look()).toMatchObject({ c: b, d: 101 });
});

it('the pass gives each reward once, and its own only to who has bought it', () => {
  const { game, player } = play({ level: 40, stage: 60 });
  const detail = () => player.ask(P.ACTIVITY_DETAIL_UP, { aid: PASS });
  const claim = (aiid: number) => typeof player.ask(P.ACTIVITY_GOTPRIZES_UP, { aid: PASS, aiid });
  const [first, second] = detail().b_list;
  const [paid] = first.s_list;
  expect([first, second, detail()]).toMatchObject([{ complete: 1 }, { complete: 0 }, { s: 0, cst: 160, ct: 1 }]);
  const all = [second.act_item_id, paid.act_item_id, first.act_item_id, first.act_item_id];
  expect(all.map(claim)).toEqual(['number', 'number', 'object', 'number']);

  player.role.did('arenaWin', 16);
  expect(detail()).toMatchObject({ s: 160, cst: 320, ct: 2, senior_award_active: 0 });
  const { mall_id, complete, total } = player.ask(P.ACTIVITY_BUYDETAIL_UP, { aid: PASS });
  expect([complete, total.p]).toEqual([
    { p: { 5: 1 }, d: 80 },
    { 5: 3, 17: 2, 25: 20 },
  ]);
  game.paid(player.ask(P.PAY_TRADE_UP, { a: mall_id }).c, '');
  expect([detail().senior_award_active, claim(paid.act_item_id), claim(paid.act_item_id)]).toEqual([
    1,
    'object',
    'number',
  ]);
});
