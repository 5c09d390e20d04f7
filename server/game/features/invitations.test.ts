import { expect, it } from 'vitest';
import { ProtocolType as P } from '#net/ProtocolType';
import { testGame } from '#server/game/testPlayer';

it('pays both for an invitation, each reward once for each guest', () => {
  const { join } = testGame();
  const [host, guest, late] = [join().login(), join().login(), join().login()];
  const { a: code } = host.ask(P.SHAREINVITE_SHOWMYINVITE_UP);
  const accept = (player: typeof host, invite_code: string) =>
    player.ask(P.SHAREINVITE_ACCEPTINVITE_UP, { invite_code });
  expect([accept(host, code), accept(guest, 'zzzz'), accept(guest, '<b>')]).toEqual([418204, 418215, 418215]);
  expect([accept(guest, code), accept(guest, code)]).toEqual([{ invite_code: code }, 30001]);
  expect(accept(host, guest.ask(P.SHAREINVITE_SHOWMYINVITE_UP).a)).toBe(418215);
  late.role.data.level = 26;
  expect(accept(late, code)).toBe(30001);

  const claim = (player: typeof host, item_id: number) => player.ask(P.SHAREINVITE_GOTPRIZES_UP, { item_id });
  expect([claim(host, 1000), claim(guest, 7000)]).toEqual([21710, 21710]);
  guest.role.data.level = 10;
  expect(guest.ask(P.SHAREINVITE_SHOWBEINVITEPRIZES_UP)).toMatchObject({
    b: [{ a: 7000, b: 1 }, { b: 0 }, { b: 0 }],
    c: { invite_code: code },
  });
  const { diamonds } = host.role.data;
  expect([claim(host, 1000).b[0], claim(host, 1000)]).toEqual([{ a: 1000, b: 0, c: 1 }, 21710]);
  expect(host.role.data.diamonds).toBe(diamonds + 50);
  expect([claim(guest, 7000).b[0], claim(guest, 7000), claim(late, 7000)]).toEqual([{ a: 7000, b: 2 }, 21710, 21710]);
});

it('counts nobody as the guest of their own role in another world', () => {
  const { join, accounts } = testGame();
  const host = join().login();
  const { a: invite_code } = host.ask(P.SHAREINVITE_SHOWMYINVITE_UP);
  const { account } = accounts.login(host.token)!;
  accounts.choose(account, 2);
  const guest = join(accounts.loginToken(account)).login();
  expect(guest.ask(P.SHAREINVITE_ACCEPTINVITE_UP, { invite_code })).toBe(418204);
});
