import { expect, it } from 'vitest';
import { ActType } from '#data/ActType';
import { ProtocolType as P } from '#net/ProtocolType';
import { DAY } from '#server/days';
import { BIG_CARD } from '#server/game/monthCards';
import { play } from '#server/game/testPlayer';

it('gives what was paid for already to whoever taps again, and asks for no second payment', () => {
  const { game, player } = play({ level: 30 });
  game.switches.events = [ActType.OneYuanBuy];
  const [pack, diamonds] = [35_031, 5];
  // One store has requests of its own.
  for (const [a, request] of [
    [pack, P.PAY_TRADE_UP],
    [diamonds, P.PAY_TRADE_UP],
    [diamonds, P.PAY_MYAPPTRADE_UP],
  ] as const) {
    const { c: order } = player.ask(P.PAY_TRADE_UP, { a });
    const had = player.role.data.diamonds;
    expect([game.paid(order, 'store', true), player.role.data.diamonds]).toEqual([true, had]);
    expect([player.ask(request, { a }), player.role.data.diamonds > had]).toEqual([{}, true]);
    expect(game.paid(order, 'store')).toBe(false);
  }
  // The pack is sold once, diamonds always.
  expect(player.ask(P.PAY_TRADE_UP, { a: pack })).toEqual(expect.any(Number));
  expect(player.ask(P.PAY_TRADE_UP, { a: diamonds })).toMatchObject({ a: diamonds });
  // A free pack is claimed: with an order open for it, too, it would come twice.
  game.switches.events = [ActType.MonthlyBonus];
  expect(player.ask(P.PAY_APPLETRADE_UP, { a: 10_021 })).toEqual(expect.any(Number));
});

it('tells the client on one day only that the growth fund is still to be bought, and always what was paid', () => {
  const { game, player, pass } = play({ level: 50 });
  const login = () => player.ask(P.USER_LOGIN_UP, { login_token: player.token });
  const days = Array.from({ length: 14 }, () => {
    const { ilf } = login();
    pass(DAY);
    return ilf;
  });
  expect(days.flatMap((isBought, at) => (isBought ? [] : at + 1))).toEqual([9]);
  game.paid(player.ask(P.PAY_TRADE_UP, { a: 5 }).c, '');
  expect(login().a3).toBe(68);
});

it('offers the big monthly card again three days before it ends, and once it has', () => {
  const { game, player, pass } = play({ level: 30 });
  game.paid(player.ask(P.PAY_TRADE_UP, { a: BIG_CARD }).c, '');
  const titles = Array.from({ length: 32 }, () => {
    pass(DAY);
    return (player.ask(P.MAIL_SHOW_UP, { type: 1 }).a as { s: string }[]).filter(({ s }) => /19044[67]/.test(s)).length;
  });
  expect([1, 2].map((count) => titles.indexOf(count) + 1)).toEqual([27, 30]);
  expect(titles.at(-1)).toBe(2);
});
