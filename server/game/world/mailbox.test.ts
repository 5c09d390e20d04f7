import { expect, it } from 'vitest';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { FunctionType } from '#data/FunctionType';
import { ProtocolType as P } from '#net/ProtocolType';
import { befriend } from '#server/game/friends';
import { play, type TestPlayer } from '#server/game/testPlayer';
import { idIn } from './Neighbours';

const DAY = 86_400;
const list = (player: TestPlayer, type = 1) => player.ask(P.MAIL_SHOW_UP, { type, lang: 'en' });

it('gives what letters hold once, to somebody who was away too', () => {
  const { player, game, store, join } = play();
  player.leave();
  const gifts = { d: 50, p: { 5: 2 } };
  const text = [20043, '[a|b_c]', 3, { text: 20020 }] as const;
  for (const title of [190446, 190447, 190448])
    game.player(player.role.data.id)?.mail({ title, text, gifts, about: 27 });
  game.settle();
  expect(store.get(`roles/${player.role.data.id}`)?.mails).toHaveLength(3);

  const back = join(player.token).login();
  expect(back.ask(P.USER_LOGINAFTER_UP)).toEqual({});
  expect(back.last(P.PUSH_DOPUSHICON_DOWN)).toContainEqual({ a: FunctionType.EMAIL, b: 1 });
  const { a: mails, c } = list(back);
  expect([mails[0], c]).toMatchObject([
    { s: '<MSG_190448>', h: 0, i: 1, r: 0, t: 27, g: JSON.stringify(gifts) },
    [1, 0],
  ]);
  const id = String(mails[0].a);
  expect(back.ask(P.MAIL_DETAIL_UP, { id })).toMatchObject({
    f: '<MSG_20043|0_(a b c)|0_3|1_20020>',
    i: 1,
    j: 0,
    c: 0,
  });
  expect([list(back).a[0].h, back.ask(P.MAIL_DEL_UP, { id })]).toEqual([1, 30001]);

  const { diamonds } = back.role.data;
  const take = () => back.ask(P.MAIL_GETPRIZES_UP, { id });
  expect([take(), take()]).toEqual([{ a: mails[0].a }, 21710]);
  expect(back.role.data.diamonds).toBe(diamonds + 50);
  const takeAll = () => back.ask(P.MAIL_ONECLICK_UP);
  expect([takeAll(), takeAll()]).toEqual([{ ok: 1 }, 21710]);
  expect([back.role.data.diamonds, back.role.count('p', 5)]).toEqual([diamonds + 150, 6]);
  expect([back.ask(P.MAIL_ONEKEYDEL_UP, { type: 1 }), list(back).a]).toEqual([{ ok: 1 }, []]);
});

it('forgets letters after their time', () => {
  const { player, pass } = play();
  const { role } = player;
  role.mail({ title: 1, text: 1, gifts: { d: 1 }, days: 2 });
  role.mail({ title: 2, text: 1 });
  pass(2 * DAY);
  expect(list(player).a).toMatchObject([{ s: '<MSG_2>' }]);
  pass(28 * DAY);
  expect([list(player).a, role.data.mails]).toEqual([[], []]);
});

it('carries letters between players, and those of a guild to all who are in it', () => {
  const { player, join } = play();
  const other = join().login();
  other.ask(P.USER_LOGINAFTER_UP);
  const to = (other_ucid: number, desc = 'Hi <3 [you]') => player.ask(P.MAIL_SENDMAIL_UP, { sid: 1, desc, other_ucid });
  const [from, uid] = [player.role.data.id, other.role.data.id];
  expect([to(uid), to(idIn(1, 4)), to(from), to(7), to(uid, ' \u202e')]).toEqual([
    { ok: 1 },
    { ok: 1 },
    30001,
    30001,
    30001,
  ]);
  expect(other.last(P.PUSH_DOPUSHICON_DOWN)).toEqual([{ a: FunctionType.EMAIL, b: 1 }]);
  const [letter] = list(other, 2).a;
  expect(letter).toMatchObject({ b: 2, d: player.role.data.nickname, h: 0, i: 0 });
  // The client has just taken the red point away, since nothing from the game is unread.
  expect(list(other, 1).a).toEqual([]);
  expect(other.last(P.PUSH_DOPUSHICON_DOWN)).toEqual([{ a: FunctionType.EMAIL, b: 1 }]);
  expect(other.ask(P.MAIL_DETAIL_UP, { id: letter.a })).toMatchObject({ f: 'Hi <3 [you]', c: 9, l: 1, m: from });

  other.role.mail({ from: idIn(1, 4), text: { line: 1 } });
  const [{ a: id, d: name }] = list(other, 2).a;
  const words = ['en', 'ko'].map((lang) => other.ask(P.MAIL_DETAIL_UP, { id, lang }).f);
  expect([name, ...words]).toEqual(['Marmalade', 'Hi everyone! What did I miss?', expect.stringContaining('안녕')]);

  const toAll = () => player.ask(P.GUILD_SENDMAILGUILD_UP, { desc: 'Boss!' });
  for (const { role } of [player, other]) role.data.guild = 5;
  expect(toAll()).toBe(30001);
  player.role.data.guildPlace = 1;
  expect([toAll(), list(other, 2).a.length, list(player, 2).a]).toEqual([{ ok: 1 }, 3, []]);

  // What looks like a text of the game stays the player's own words.
  to(uid, '<MSG_417100>');
  const { f: forged } = other.ask(P.MAIL_DETAIL_UP, { id: list(other, 2).a[0].a });
  expect(BaseMessagesList.getMessageFormat(forged).trim()).toBe('<MSG_417100>');

  // Its lines are kept as far as they can be read.
  to(uid, `Hi\n\n\n\n${'a\n'.repeat(300)}`);
  const { f: long } = other.ask(P.MAIL_DETAIL_UP, { id: list(other, 2).a[0].a });
  expect([long.startsWith('Hi\n\na\n'), long.split('\n').length]).toEqual([true, 40]);

  // Letters of a blocked player don't arrive, and nothing tells them so.
  const before = list(other, 2).a.length;
  other.ask(P.CHAT_ADDBLACKLIST_UP, { a: from, b: 1 });
  expect([to(uid), list(other, 2).a.length]).toEqual([{ ok: 1 }, before]);
});

it('lets no stranger push out what others have written', () => {
  const { player, join } = play();
  const [friend, stranger] = [join().login(), join().login()];
  befriend(player.role, friend.role.data.id);
  const write = (from: TestPlayer, desc: string) =>
    from.ask(P.MAIL_SENDMAIL_UP, { desc, other_ucid: player.role.data.id });
  write(friend, 'See you at eight?');
  player.ask(P.MAIL_DETAIL_UP, { id: list(player, 2).a[0].a });
  for (let at = 0; at < 50; at += 1) write(stranger, `Buy ${at}`);
  const letters = player.role.data.mails?.map(({ text }) => text);
  expect(letters).toEqual(['Buy 49', 'Buy 48', 'Buy 47', 'Buy 46', 'Buy 45', 'See you at eight?']);
  // Of too many friends' letters those that were read go first.
  friend.role.data.today = {};
  for (let at = 0; at < 50; at += 1) write(friend, `Hi ${at}`);
  expect(player.role.data.mails?.map(({ text }) => text)).not.toContain('See you at eight?');
});
