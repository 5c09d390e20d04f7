import { expect, it } from 'vitest';
import { ActType } from '#data/ActType';
import { BaseNewCorpseBossList } from '#data/tables';
import type { BossReply, BossesDetail } from '#modules/activity/boss/replies';
import { ProtocolType as P } from '#net/ProtocolType';
import { DAY } from '#server/days';
import { play } from '#server/game/testPlayer';

const FIRECRACKER = 31;
/** The event's first day is the player's 36th. */
const TO_EVENT = 35 * DAY;

function hunter(firecrackers: number) {
  const all = play({ level: 40, rewards: { p: { [FIRECRACKER]: firecrackers } } });
  const { player } = all;
  const { role } = player;
  all.pass(TO_EVENT);
  return {
    ...all,
    role,
    held: () => role.count('p', FIRECRACKER),
    strike: (acttack_time: unknown, crit_time: unknown = 0, type: unknown = 1): BossReply | number =>
      player.ask(P.ACTIVITYBOSS_ACTNEWBOSSATTACK_UP, { type, acttack_time, crit_time }),
    open: (boss_check_id: number, type = 1, p_ty = 2): BossReply | number =>
      player.ask(P.ACTIVITYBOSS_ACTNEWBOSSGOT_UP, { type, p_ty, boss_check_id }),
  };
}

it('takes a firecracker for each blow that the boss needs, and no more lucky ones than he suffers', () => {
  const { strike, open, held, role } = hunter(30);
  // A quarter of his health each; the lucky one takes twice as much.
  expect(strike(1)).toEqual({ aid: 2018, lst: { a: 1, b: 209, c: 75, d: 0, e: 0, f: 101, g: 0 } });
  expect(open(101)).toBeTypeOf('number');
  expect([strike(500, 500), held()]).toMatchObject([{ lst: { c: 0, d: 1, g: 1 } }, 26]);
  // He has fallen. His chest is there once, and the next boss comes after it.
  const scrolls = role.count('p', 4);
  expect([strike(1), open(102), open(101, 2), open(101, 1, 1)].every((reply) => typeof reply === 'number')).toBe(true);
  expect(open(101)).toMatchObject({ lst: { b: 109, c: 100, d: 0, f: 102, g: 0 } });
  expect([open(101), role.count('p', 4) > scrolls, held()]).toMatchObject([expect.any(Number), true, 26]);
  for (const nonsense of [0, -1, 0.5, 1e9, 'all', null]) strike(nonsense);
  for (const nonsense of [-5, 0.5, 'some']) strike(1, nonsense);
  for (const kind of [0, 4, 1.5]) strike(1, 0, kind);
  // Lucky ones below none count as none.
  expect(held()).toBe(25);
  // Only what is held can be thrown.
  expect([strike(100, 0, 3), strike(100, 0, 2), held()]).toMatchObject([{ lst: { g: 1 } }, { lst: { g: 1 } }, 17]);
});

it('ends with the tenth chest, and pays places and forgotten chests when the event is over', () => {
  const { strike, open, player, role, pass, game } = hunter(400);
  for (const { boss_check_id, crit_limit } of BaseNewCorpseBossList.GetInfosByType(2)) {
    strike(100, crit_limit, 2);
    expect(open(boss_check_id, 2)).toMatchObject({ lst: { c: 0 + Number(boss_check_id < 210) * 100 } });
  }
  const detail = (): BossesDetail => player.ask(P.ACTIVITY_DETAIL_UP, { aid: ActType.FridayActNewBoss });
  expect(detail().lst[1]).toEqual({ a: 2, b: 0, c: 0, d: 0, e: 1, f: 211, g: 0 });
  expect(strike(1, 0, 2)).toBeTypeOf('number');
  strike(100, 0, 3);

  const ranking = player.ask(P.RANK_SHOWRANK_UP, { type: 4 });
  expect([ranking.rb.e, ranking.rb.f, ranking.ra.length > 20]).toEqual([1, 5600, true]);
  expect(player.ask(P.RANK_SHOWRANK_UP, { type: 8 }).ra.length).toBeGreaterThan(2);

  const [guild] = game.guilds.in(role.data.world);
  game.guilds.enter(guild!, role.data.id);
  const letters = () => (role.data.mails ?? []).filter(({ title }) => title === 302362);
  pass(7 * DAY);
  player.exchange(P.USER_LOGINAFTER_UP);
  expect(letters().map(({ text, gifts }) => [text, gifts])).toEqual([
    [[424701, 1], { p: { 14: 1500 } }],
    [[424700, 1], { d: 300, p: { 5: 3 } }],
    [424702, { g: 40_000, c: { 10: 2 } }],
  ]);
  pass(DAY);
  expect([letters().length, strike(1)]).toEqual([3, expect.any(Number)]);
});
