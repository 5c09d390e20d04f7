import { expect, it } from 'vitest';
import { ProtocolType as P } from '#net/ProtocolType';
import type { DayRow } from '#modules/tasks/tenDays/replies';
import { DAY } from '#server/days';
import { play } from '#server/game/testPlayer';

const aid = 202;

it('has a gift for each of the first ten days, in their order, each once', () => {
  const { player, pass } = play();
  const rows = (): DayRow[] => player.ask(P.ACTIVITY_DETAIL_UP, { aid }).lst;
  const take = (day: number) => player.ask(P.ACTIVITY_GOTPRIZES_UP, { aid, aiid: rows()[day - 1]?.a });
  const news = () => {
    player.exchange(P.USER_LOGINAFTER_UP);
    return player.last(P.PUSH_DOPUSHACTSTATE_DOWN)?.[0];
  };
  const waits = () => news().a;
  const isListed = () => player.ask(P.ACTIVITY_SHOW_UP).lst.some(({ a }: { a: number }) => a === aid);
  const heroes = () => Object.values(player.role.data.heroes).map(({ role }) => role);

  for (let day = 1; day <= 7; day += 1) {
    expect(news().hero).toBe(day === 2 || day === 4);
    expect([waits(), take(day + 1), take(day).aid, take(day), waits()]).toEqual([1, 21710, aid, 21710, 0]);
    pass(DAY);
  }
  // Whoever stays away for some days finds their gifts, the earliest first.
  pass(5 * DAY);
  expect(rows().map(({ f }) => f)).toEqual([2, 2, 2, 2, 2, 2, 2, 1, 1, 1]);
  expect([take(9), take(8).aid, take(9).aid, isListed(), take(10).aid, isListed()]).toEqual([
    21710,
    aid,
    aid,
    true,
    aid,
    false,
  ]);
  expect([take(10), waits()]).toEqual([21710, 0]);
  expect(heroes()).toEqual(expect.arrayContaining([557, 511, 520]));
});
