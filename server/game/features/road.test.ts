import { expect, it } from 'vitest';
import { BaseHeroPreheatList, BaseRoleList } from '#data/tables';
import type { RankingReply, RoadState } from '#modules/campaign/road/replies';
import { ProtocolType as P } from '#net/ProtocolType';
import { isSealed, isWalked } from '#server/game/roadStages';
import { play } from '#server/game/testPlayer';

const DAY = 86_400;

function begin(level = 70) {
  const all = play({
    level,
    stage: 289,
    heroes: [511, 507, 502, 526, 553, 433].map((role) => ({ role, level: 100, tier: 5 })),
  });
  const { player } = all;
  const heroes = Object.keys(player.role.data.heroes).slice(-6);
  player.ask(P.HERO_EMBATTLE_UP, { ty: 6, urids: heroes.join('_') });
  let floor = 0;
  return {
    ...all,
    show: (): RoadState => player.ask(P.HEROPREHEAT_HEROPREHEATSHOW_UP),
    /** Wins a fight of the easy kind. */
    win: () => expect(player.ask(P.SCENE_FIGHT_UP, { ty: 4, fsid: 20_000 + (floor += 1) }).won).toBe(1),
    claim: (a: number) => player.ask(P.HEROPREHEAT_GOTPRIZE_UP, { a, b: 0 }),
  };
}

it('counts won fights by the strength of each hero, and opens a stage a day', () => {
  const { player, pass, show, win, claim } = begin();
  expect(show().lst.map(({ c }) => c)).toEqual([1, 0, 0, 0, 0, 0, 0]);
  expect(player.ask(P.HEROPREHEAT_USERHERORECORD_UP, { a: 1 })).toEqual({});
  expect(claim(1)).toBe(21710);
  win();
  const [first] = show().lst;
  const { lst: shares } = player.ask(P.HEROPREHEAT_USERHERORECORD_UP, { a: 1 });
  expect(shares.reduce((sum: number, { d }: { d: number }) => sum + d, 0)).toBe(first?.b);
  while (show().lst[0]?.c === 1) win();
  win(); // leads nowhere before the next day
  const { lst, cts } = show();
  expect([lst[1]?.c, lst[1]?.e, cts]).toEqual([0, player.role.tomorrow, player.role.now]);
  const { diamonds } = player.role.data;
  expect([claim(2), claim(1), claim(1)]).toEqual([21710, { a: 1 }, 21710]);
  expect(player.role.data.diamonds).toBeGreaterThan(diamonds);
  pass(DAY);
  expect(
    show()
      .lst.map(({ c, d }) => [c, d])
      .slice(0, 3),
  ).toEqual([
    [2, 1],
    [1, 0],
    [0, 0],
  ]);
  // A bar that isn't full gets as much time again.
  const end = show().lst[1]?.e ?? 0;
  pass(4 * DAY);
  expect(show().lst[1]).toMatchObject({ c: 1, e: end + 3 * DAY });
});

it('ranks whoever is on the road, and ends with a limit that falls', () => {
  const { player, pass, show, claim } = begin();
  const { role } = player;
  const grown = Object.values(BaseRoleList.list).find((row) => row.role_quality === 10 && row.next_role_id);
  const hero = role.addHero(grown!.role_id, { level: 200, tier: 10 });
  const rise = () => player.ask(P.HERO_UPGRADESTAR_UP, { urid: hero.id, attr: '[]' });
  const [sealed, heroesMissing] = [30001, 23042];
  expect([isWalked(role), isSealed(role), rise()]).toEqual([false, true, sealed]);
  // By then some neighbours have come so far, too.
  pass(20 * DAY);
  for (let stage = 1; stage <= 7; stage += 1) {
    show();
    const own = role.data.road!.at(-1)!;
    own.points = BaseHeroPreheatList.getInfo(stage)!.job_achieve_integral;
    pass(DAY / 2);
    own.ended = role.now;
    const { c: ranked = [] }: RankingReply = player.ask(P.HEROPREHEAT_SHOWUSERRANK_UP, { a: stage });
    expect(ranked.length).toBeGreaterThan(5);
    expect(ranked.some(({ a }) => a === role.data.id)).toBe(true);
    expect(claim(stage)).toEqual({ a: stage });
    pass(DAY);
  }
  expect([isWalked(role), isSealed(role), rise()]).toEqual([true, false, heroesMissing]);
});

it('is walked in the Beast Cave, too', () => {
  const { player, show } = begin();
  const heroes = Object.keys(player.role.data.heroes).slice(-5);
  player.ask(P.HERO_EMBATTLE_UP, { ty: 17, urids: heroes.join('_') });
  player.ask(P.DUNGEON_SHOWDUNGEONMAP_UP);
  const foes = { point_id: 1, operation: 5, checkpoint_id: 1 };
  expect(player.ask(P.DUNGEON_TRIGGEREVENTDUNGEON_UP, foes).g).toBe(1);
  expect(show().lst[0]?.b).toBeGreaterThan(0);
});

it('waits for the level that opens it', () => {
  const { player, show, win } = begin(69);
  win();
  expect([show().lst.map(({ c }) => c), player.role.data.road]).toEqual([[0, 0, 0, 0, 0, 0, 0], []]);
});
