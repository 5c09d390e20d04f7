import { expect, it } from 'vitest';
import { ProtocolType as P } from '#net/ProtocolType';
import type { FriendsReply, PersonRecord } from '#modules/social/friend/replies';
import { isNeighbour } from '#server/game/world/Neighbours';
import { type TestPlayer, testGame } from '#server/game/testPlayer';

const DAY = 86_400;
const HEARTS = 13;
const [ACCEPT, REFUSE, PART, TAKE, GIVE] = [1, 2, 3, 4, 5];

const idOf = (player: TestPlayer): number => player.role.data.id;
const friends = (player: TestPlayer): PersonRecord[] => (player.ask(P.FRIEND_SHOW_UP) as FriendsReply).c ?? [];
const act = (player: TestPlayer, ty: number, fuid: number): unknown =>
  player.ask(P.FRIEND_OPERATION_UP, { ty, fuid: String(fuid) });

/** Two players who are friends. */
function pair() {
  const game = testGame({
    start: { level: 60, stage: 60, heroes: [502, 504, 507].map((role) => ({ role, level: 100, tier: 5 })) },
  });
  const [one, other] = [game.join().login(), game.join().login()];
  one.ask(P.FRIEND_APPLY_UP, { fuid: idOf(other) });
  act(other, ACCEPT, idOf(one));
  for (const { role } of [one, other]) for (const kind of [11, 12]) role.data.lineups[kind] = role.data.lineups[1]!;
  return { ...game, one, other };
}

it('makes friends of two players, who grow closer by hearts that are taken once', () => {
  const { one, other, pass } = pair();
  expect([friends(one), friends(other)]).toMatchObject([[{ a: idOf(other), u: 0, v: 0 }], [{ a: idOf(one), u: 0 }]]);
  // Only whoever has asked doesn't know it yet.
  expect(one.role.data.mails).toMatchObject([{ text: [418242, other.role.data.nickname] }]);
  expect([other.role.data.mails, one.ask(P.USER_INFO_UP, { uid: idOf(other) }).isFriend]).toEqual([undefined, true]);
  expect(one.ask(P.FRIEND_APPLY_UP, { fuid: idOf(other) })).toBe(418202);
  expect(act(other, TAKE, idOf(one))).toBe(21710);
  expect([act(one, GIVE, idOf(other)), act(one, GIVE, idOf(other))]).toEqual([{ a: idOf(other), b: GIVE }, 418205]);
  // It also waits until the next day.
  pass(DAY);
  expect(friends(other)).toMatchObject([{ u: 1, x: 0 }]);
  expect([act(other, TAKE, idOf(one)), act(other, TAKE, idOf(one))]).toEqual([expect.any(Object), 21710]);
  expect(other.role.count('p', HEARTS)).toBe(1);

  for (const player of [one, other]) expect(player.ask(P.FRIEND_ONEKEYCLAIMSEND_UP)).toEqual({ ok: 1 });
  expect([friends(one), friends(other)]).toMatchObject([[{ x: 1, u: 1, v: 1 }], [{ x: 1, u: 2, v: 1 }]]);
  act(one, PART, idOf(other));
  expect(other.last(P.FRIEND_SHOW_DOWN).c).toBeUndefined();
  expect([friends(one), friends(other), act(other, GIVE, idOf(one))]).toEqual([[], [], 30001]);
});

it('gives nobody a second heart for parting and making friends again', () => {
  const { one, other } = pair();
  act(one, GIVE, idOf(other));
  act(other, TAKE, idOf(one));
  act(other, PART, idOf(one));
  one.ask(P.FRIEND_APPLY_UP, { fuid: idOf(other) });
  act(other, ACCEPT, idOf(one));
  expect(friends(other)).toMatchObject([{ a: idOf(one), u: 2 }]);
  expect([act(one, GIVE, idOf(other)), act(other, TAKE, idOf(one))]).toEqual([418205, 21710]);
});

it('refuses friends who are full, unknown, blocked or oneself', () => {
  const { join } = testGame();
  const [one, other] = [join().login(), join().login()];
  const apply = (ucid: unknown) => one.ask(P.FRIEND_APPLYFRIEND_UP, { ucid });
  expect([apply(idOf(one)), apply(99_999), apply(Number.NaN)]).toEqual([418204, 418203, 30001]);
  other.ask(P.CHAT_ADDBLACKLIST_UP, { a: idOf(one), b: 1 });
  apply(idOf(other));
  expect([other.ask(P.FRIEND_SHOWAPPLY_UP), other.ask(P.CHAT_BLACKLISTS_UP)]).toMatchObject([[], [{ a: idOf(one) }]]);
  other.ask(P.CHAT_REMOVEBLACKLIST_UP, { a: String(idOf(one)) });
  expect(other.ask(P.CHAT_BLACKLISTS_UP)).toEqual([]);
  apply(idOf(other));
  const bond = { since: 0, closeness: 0 };
  one.role.data.friends!.bonds = Object.fromEntries(Array.from({ length: 30 }, (_, at) => [at + 5_000_000, bond]));
  expect([apply(idOf(other)), act(other, ACCEPT, idOf(one))]).toEqual([418200, 418201]);
  expect([act(other, REFUSE, idOf(one)), other.ask(P.FRIEND_SHOWAPPLY_UP)]).toEqual([expect.any(Object), []]);
});

it('forgets what was asked before when somebody is blocked, whoever has asked', () => {
  const { join, pass } = testGame({ start: { level: 12, stage: 12 } });
  const [one, other] = [join().login(), join().login()];
  const block = (a: number) => one.ask(P.CHAT_ADDBLACKLIST_UP, { a });
  one.ask(P.FRIEND_APPLY_UP, { fuid: idOf(other) });
  block(idOf(other));
  expect([other.ask(P.FRIEND_SHOWAPPLY_UP), act(other, ACCEPT, idOf(one))]).toEqual([[], 30001]);
  // A neighbour who was asked doesn't say yes later.
  const [{ a: neighbour }] = one.ask(P.FRIEND_RECOMMEND_UP, { p: 1 }).d;
  one.ask(P.FRIEND_APPLY_UP, { fuid: neighbour });
  block(neighbour);
  pass(7 * DAY);
  expect([friends(one), friends(other)]).toEqual([[], []]);
});

it('lets neighbours ask, answer and give hearts, and nobody twice', () => {
  const { join, pass } = testGame({ start: { level: 12, stage: 12 } });
  const player = join().login();
  expect(player.ask(P.FRIEND_SHOWAPPLY_UP)).toEqual([]);
  const [{ a: asked }] = player.ask(P.FRIEND_RECOMMEND_UP, { p: 1 }).d;
  player.ask(P.FRIEND_APPLY_UP, { fuid: asked });
  const visitors: number[] = [];
  for (let day = 0; day < 12; day += 1) {
    pass(DAY);
    for (const { a } of player.ask(P.FRIEND_SHOWAPPLY_UP)) {
      visitors.push(a);
      act(player, visitors.length % 4 ? ACCEPT : REFUSE, a);
    }
  }
  expect([visitors.length >= 5, visitors.length <= 8, new Set(visitors).size]).toEqual([true, true, visitors.length]);
  const list = friends(player);
  expect(list.map(({ a }) => a)).toContain(asked);
  expect([list.every(({ a }) => isNeighbour(Number(a))), list.some(({ u }) => u === 1)]).toEqual([true, true]);
  expect(player.role.data.mails).toContainEqual(expect.objectContaining({ text: [418242, expect.any(String)] }));
  const letters = player.role.data.mails?.filter(({ from }) => from) ?? [];
  expect([letters.length >= 3, letters.length <= 5]).toEqual([true, true]);
});

it('has friends beat a boss together, and thanks the one who found him', () => {
  const { one, other } = pair();
  const found = one.ask(P.FRIEND_SEARCH_UP);
  expect([found.a > 0, one.ask(P.FRIEND_SEARCH_UP)]).toEqual([true, 190345]);
  const boss = other.ask(P.FRIEND_SHOWFRIENDBOSS_UP, { uid: idOf(one) });
  expect([boss.c, friends(other)[0]?.w]).toEqual([found.c, found.a]);
  const strike = (player: TestPlayer) => player.ask(P.SCENE_FIGHT_UP, { ty: 8, boss_id: found.a });
  const first = strike(one).ty8;
  expect(first).toMatchObject({ power: 9, score: Math.ceil(first.hurt / 1000) });
  expect(one.ask(P.FRIEND_SHOWSEARCH_UP).c).toBe(found.c - first.hurt);
  one.role.data.friendBosses!.boss!.hp = 500;
  const report = strike(other);
  // Whoever looks at the boss sees that he is gone.
  expect(one.last(P.FRIEND_SHOWSEARCH_DOWN)).toMatchObject({ a: 0 });
  expect([report.prizes, one.role.data.mails]).toMatchObject([{ p: { [HEARTS]: 3 } }, [{ gifts: report.prizes }, {}]]);
  expect([strike(other), one.ask(P.FRIEND_SHOWSEARCH_UP).a]).toEqual([421406, 0]);
  const ranks = one.ask(P.RANK_SHOWRANK_UP, { type: 3 });
  expect(ranks.rb.f).toBe(first.score);
});

it('fights nobody but friends in duels, a few times a day, and nobody themselves', () => {
  const { one, other, join, pass } = pair();
  const duel = (uid: number) => one.ask(P.SCENE_FIGHT_UP, { ty: 7, uid });
  expect([duel(idOf(one)), duel(idOf(join().login()))]).toEqual([418204, 30001]);
  for (let at = 0; at < 10; at += 1) expect(duel(idOf(other)).seq.length).toBeGreaterThan(0);
  expect(duel(idOf(other))).toBe(190345);
  pass(DAY);
  expect(duel(idOf(other)).won).toBeDefined();
});

it('pays the week by rank, and stamina comes back', () => {
  const { one, pass } = pair();
  const { a: boss_id } = one.ask(P.FRIEND_SEARCH_UP);
  one.role.data.friendBosses!.boss!.hp = 1e9;
  for (let at = 0; at < 10; at += 1) one.ask(P.SCENE_FIGHT_UP, { ty: 8, boss_id });
  expect(one.ask(P.SCENE_FIGHT_UP, { ty: 8, boss_id })).toBe(200161);
  pass(2 * 3600);
  expect(one.ask(P.FRIEND_SHOW_UP).a).toBe(1);
  one.role.data.friendBosses!.score!.points = 1e9;
  pass(7 * DAY);
  one.login();
  expect(one.role.data.mails).toContainEqual(
    expect.objectContaining({ text: [418207, 1], gifts: expect.objectContaining({ d: 200 }) }),
  );
});
