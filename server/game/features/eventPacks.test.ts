import { expect, it } from 'vitest';
import { ActType } from '#data/ActType';
import { ProtocolType as P } from '#net/ProtocolType';
import { DAY } from '#server/days';
import { play } from '#server/game/testPlayer';
import { mailsOf } from '#server/game/world/mailbox';

const { PrivilegeAct: PERKS, WeeklyBonus: WEEKLY } = ActType;
const WEEK = 7 * DAY;
/** Days 15 to 21 are a season's first week. */
const SEASON = 14 * DAY;

it('perks bring stamps for the event of each week that was paid for, by letter', () => {
  const { game, player, pass } = play({ level: 30 });
  const detail = () => player.ask(P.ACTIVITY_DETAIL_UP, { aid: PERKS });
  const buy = (days: number) => game.paid(player.ask(P.PAY_TRADE_UP, { a: detail().mall[days] }).c, '');
  // Accounts forget a token in the weeks that pass here.
  const { id } = player.role.data;
  const stamps = () => mailsOf(game.player(id)!).flatMap(({ gifts }) => Object.entries(gifts?.p ?? {}));
  pass(SEASON);
  expect(detail()).toMatchObject({ current_activity: { aid: ActType.HeroSummon }, card_time_limit: 0 });
  buy(7);
  expect([detail().card_time_limit, stamps()]).toEqual([7, [['404', 20]]]);
  // More days come after those that are left, and so do their letters.
  pass(DAY);
  buy(28);
  expect([detail().card_time_limit, stamps().length]).toEqual([34, 1]);
  const weeks = [1, 2, 3, 4, 5].map(() => {
    pass(WEEK);
    player.ask(P.ACTIVITY_SHOW_UP);
    return [detail().card_time_limit, stamps()[0]];
  });
  expect(weeks).toEqual([
    [27, ['405', 20]],
    [20, ['406', 20]],
    [13, ['403', 20]],
    [6, ['404', 20]],
    [0, ['404', 20]],
  ]);
});

it('each week has one free pack, which helps with its event, once', () => {
  const { player, pass } = play({ level: 30 });
  const packs = (): { a: number; b: number }[] => player.ask(P.ACTIVITY_DETAIL_UP, { aid: WEEKLY }).lst;
  const claim = (aiid: number) => player.ask(P.ACTIVITY_GOTPRIZES_UP, { aid: WEEKLY, aiid });
  const all = [10_031, 10_032, 10_033, 10_034];
  pass(SEASON);
  for (const stamp of [404, 405]) {
    const free = packs()[0]!.a;
    // One of them costs money, two are for other weeks: neither this way nor through the store are they free.
    const refused = all.filter((one) => one !== free).map((one) => typeof claim(one));
    expect([packs().length, refused]).toEqual([6, ['number', 'number', 'number']]);
    expect([claim(free).aid, typeof claim(free), player.role.count('p', stamp)]).toEqual([WEEKLY, 'number', 10]);
    expect(all.filter((one) => one !== free).map((a) => typeof player.ask(P.PAY_TRADE_UP, { a }))).toEqual([
      'number',
      'number',
      'object',
    ]);
    expect(packs()[0]).toEqual({ a: free, b: 0 });
    pass(WEEK);
  }
});

it('the growth fund stays two days after its last reward', () => {
  const { game, player, pass } = play({ level: 90 });
  const fund = () => player.ask(P.ACTIVITY_SHOW_UP).lst.find(({ a }: { a: number }) => a === ActType.LevelFund);
  pass(4 * DAY);
  const { lst, its } = player.ask(P.ACTIVITY_DETAIL_UP, { aid: ActType.LevelFund });
  game.paid(player.ask(P.PAY_TRADE_UP, { a: lst[0].a }).c, '');
  expect(fund().h.got_time).toBeUndefined();
  for (const { a } of its) player.ask(P.ACTIVITY_GOTPRIZES_UP, { aid: ActType.LevelFund, aiid: a });
  expect(fund().h.got_time).toBe(player.role.now);
  pass(2 * DAY + 1);
  expect(fund()).toBeUndefined();
});
