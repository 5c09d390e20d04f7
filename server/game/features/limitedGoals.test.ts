import { expect, it } from 'vitest';
import { ActType as A } from '#data/ActType';
import { BaseRoleList } from '#data/tables';
import { ProtocolType as P } from '#net/ProtocolType';
import type { Item } from '#modules/activity/api';
import { DAY } from '#server/days';
import { play } from '#server/game/testPlayer';
import { mailsOf } from '#server/game/world/mailbox';

const WEEK = 7 * DAY;

/** A player on the first day of one of the season's weeks. */
function inWeek(week: number, start = {}) {
  const game = play({ level: 40, stage: 60, ...start });
  game.pass(14 * DAY + (week - 1) * WEEK);
  // Accounts forget a token in the weeks that pass here.
  const role = game.game.player(game.player.role.data.id)!;
  const detail = (aid: number) => game.player.ask(P.ACTIVITY_DETAIL_UP, { aid });
  const progress = (aid: number) => detail(aid).lst.map(({ b, c }: Item) => [b, c].join(' '));
  return { ...game, role, detail, progress, letters: () => mailsOf(role).length };
}

it('rewards each goal once, and begins those of the Wishing Tree anew, as often as is said', () => {
  const { role, progress, detail, letters } = inWeek(3);
  const before = letters();
  role.did('treeSummon', 4);
  expect([progress(A.FridayActCrystal), letters() - before]).toEqual([['2 4', '2 4', '0 4', '0 4', '0 4'], 2]);
  // Ten at once go over the end of the round.
  role.did('treeSummon', 30);
  expect([progress(A.FridayActCrystal), letters() - before]).toEqual([['2 4', '2 4', '0 4', '0 4', '0 4'], 7]);
  role.did('treeSummon', 100);
  expect([detail(A.FridayActCrystal).rd, letters() - before]).toEqual([2, 10]);
});

it('counts heroes of the wanted stars and elements, and welcomes those that are named, once', () => {
  const { role, progress, pass, letters } = inWeek(3);
  pass(3 * DAY);
  const before = letters();
  const wind = Object.values(BaseRoleList.list).find((one) => one.role_quality === 3 && one.role_element === 1)!;
  for (let time = 0; time < 3; time += 1) role.addHero(wind.role_id);
  expect([progress(A.FridayActHeroTalent), letters() - before]).toEqual([['2 3', '0 0', '0 0', '0 0', '0 0'], 1]);
  const welcome = inWeek(1);
  welcome.pass(3 * DAY);
  const first = welcome.letters();
  for (const hero of [421, 421, 445]) welcome.role.addHero(hero);
  expect([welcome.letters() - first, welcome.progress(A.FridayActSummonGift)[0]]).toEqual([1, '2 2']);
});

it('has guests in the release shop while they are announced, and sells each once', () => {
  const SHOP = 4;
  const { player, role, pass } = inWeek(3, { rewards: { p: { 3: 9000 } } });
  const guests = () =>
    player
      .ask(P.MAIN_MALLSHOW_UP, { type: SHOP })
      .g.map(({ a }: Item) => a)
      .filter((goods: number) => goods > 4100);
  const buy = (goods_id: number, num = 1) => typeof player.ask(P.MAIN_MALLBUY_UP, { type: SHOP, goods_id, num });
  expect([guests().length, buy(4101, 2), buy(4101), buy(4101)]).toEqual([6, 'number', 'object', 'number']);
  expect(Object.values(role.data.heroes).some((hero) => hero.role === 10_502)).toBe(true);
  pass(3 * DAY);
  expect([guests(), buy(4102)]).toEqual([[], 'number']);
});

it('announces what begins within a week, the next first', () => {
  const { detail, role } = inWeek(1);
  const { lst } = detail(A.NextNotice) as { lst: Item[] };
  const known = [A.FridayActSummonGift, A.CanyonExplore, A.GiftBox] as number[];
  const days = lst
    .filter(({ a }) => known.includes(a))
    .map(({ a, b }) => `${a} ${Math.round((Number(b) - role.tomorrow) / DAY) + 1}`);
  expect(days).toEqual(['2009 3', '2017 7', '2014 7']);
  expect(lst.map(({ c }) => c)).toEqual(lst.map((_, at) => at + 1));
});
