import { expect, it } from 'vitest';
import type { BossDetail, BossList, BossTreasure } from '#modules/guild/boss/replies';
import { ProtocolType as P } from '#net/ProtocolType';
import { bossesOf, healthOf } from '#server/game/guild/boss';
import { testGame, type TestPlayer } from '#server/game/testPlayer';
import { idIn, isNeighbour } from '#server/game/world/Neighbours';

const DAY = 24 * 3600;
const heroes = [502, 504, 507].map((role) => ({ role, level: 100, tier: 5 }));
const start = { level: 40, heroes, rewards: { d: 1000 } };

const list = (player: TestPlayer): BossList => player.ask(P.GUILD_GUILDBOSSLIST_UP);
const detail = (player: TestPlayer, check_id: number): BossDetail =>
  player.ask(P.GUILD_GUILDBOSSDETAILRANK_UP, { check_id });
const treasure = (player: TestPlayer, check_id: number): BossTreasure =>
  player.ask(P.GUILD_GUILDBOSSWISHSHOW_UP, { check_id });
const fight = (player: TestPlayer, boss_check_id: number) =>
  player.ask(P.GUILD_GUILDBOSSFIGHT_UP, { ty: 6, boss_check_id });

/** Two players in one guild of neighbours. */
function two() {
  const game = testGame({ start });
  const players = [game.join().login(), game.join().login()] as const;
  for (const { role } of players) if (role.data.lineups[1]) role.data.lineups[8] = role.data.lineups[1];
  const guild_id = idIn(players[0].role.data.world, 1);
  for (const player of players) player.ask(P.GUILD_APPLYJOIN_UP, { guild_id });
  return { ...game, players };
}

it('lets a guild fight its bosses together, for four blows a day each', () => {
  const { players, pass } = two();
  const [ann, bob] = players;
  const { a: chapter, b } = list(ann);
  expect(b).toBe(0);
  const before = detail(ann, chapter);
  bob.frames.length = 0;
  const { hurt, prizes } = fight(ann, chapter);
  expect([hurt > 0, prizes.p[14]]).toEqual([true, 30 + 3 * chapter]);
  const after = detail(ann, chapter);
  expect([before.f - after.f, after.g.find(({ re }) => re === ann.role.data.id)?.rb, after.c]).toEqual([hurt, hurt, 1]);
  // The friend sees it at once, and still has all challenges.
  expect(bob.last(P.GUILD_GUILDBOSSDETAILRANK_DOWN)).toEqual({ ...after, c: 0, d: 0 });
  expect(bob.last(P.GUILD_GUILDBOSSLIST_DOWN).d).toEqual({ 8: after.f });
  const { diamonds } = ann.role.data;
  const spent = [2, 3, 4].map(() => {
    fight(ann, list(ann).a);
    return diamonds - ann.role.data.diamonds;
  });
  expect([spent, fight(ann, list(ann).a)]).toEqual([[0, 40, 120], 190_345]);
  expect(fight(bob, 40)).toBe(421_406);
  pass(DAY);
  expect(list(ann).b).toBe(0);
});

it('counts all that a player does to a boss who heals himself', () => {
  const { players, game } = two();
  const guild = game.guilds.of(players[0].role);
  if (!guild) throw new Error('They are in no guild');
  Object.assign(bossesOf(guild), { chapter: 40, hp: healthOf(40) });
  const { won, hurt } = fight(players[0], 40);
  expect([won, hurt > 1000, healthOf(40) - detail(players[0], 40).f]).toEqual([0, true, hurt]);
});

it('opens a treasure when a boss falls, one chest for each who was there', () => {
  const { players, pass } = two();
  const [ann, bob] = players;
  const { a: first } = list(ann);
  fight(ann, first);
  // The neighbours go on.
  pass(4 * DAY);
  const { a: chapter, c } = list(ann);
  const chestsOf = (player: TestPlayer) => Object.fromEntries(list(player).c.map(({ wa, wb }) => [wa, wb]));
  expect([chapter > first + 2, c.length]).toEqual([true, chapter - 1]);
  // Ann has no part in what fell before she came.
  expect([chestsOf(ann)[first - 1], chestsOf(ann)[first]]).toEqual([1, 0]);
  const letters = ann.role.data.mails?.filter(({ text }) => Array.isArray(text) && text[0] === 421_400);
  expect(letters?.map(({ text }) => (Array.isArray(text) ? text[1] : 0))).toEqual([first]);
  const { b: open } = treasure(ann, first);
  expect([open.length > 3, new Set(open.map(({ wc }) => wc)).size]).toEqual([true, open.length]);
  const free = Array.from({ length: 35 }, (_, at) => at + 1).filter((place) => !open.some(({ wb }) => wb === place));
  const take = (player: TestPlayer, wish_place = free[0], check_id = first) =>
    player.ask(P.GUILD_GETBOSSWISHPRIZE_UP, { check_id, wish_place });
  expect([take(ann, open[0]?.wb), take(ann, 36), take(ann, 1, chapter), take(ann, free[0], first - 1)]).toEqual([
    421_402, 30_001, 421_408, 421_401,
  ]);
  bob.frames.length = 0;
  expect(take(ann).b[0].na).toBe(1);
  expect(bob.last(P.GUILD_GUILDBOSSWISHSHOW_DOWN).b).toHaveLength(open.length + 1);
  expect([take(ann, free[1]), chestsOf(ann)[first], take(bob)]).toEqual([21_710, 1, 421_402]);
  expect(treasure(ann, first).b.find(({ wa }) => wa)).toMatchObject({ wb: free[0], wd: ann.role.data.nickname });
});

it('brings six chapters back on Monday, and knows what a guild did before anybody looked', () => {
  const { players, pass, game } = two();
  const [ann, bob] = players;
  pass(6 * DAY);
  // Monday, 11 May is a day ahead.
  const { a: reached } = list(ann);
  expect(reached).toBeGreaterThan(10);
  expect(detail(ann, 1).g.every(({ re }) => isNeighbour(re))).toBe(true);
  pass(DAY);
  const { a: risen, c } = list(bob);
  expect([risen < reached, risen >= reached - 6, c.length]).toEqual([true, true, risen - 1]);
  const own = game.guilds.of(bob.role);
  expect(own?.data.boss?.treasures[risen]).toBeUndefined();
});
