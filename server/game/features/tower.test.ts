import { expect, it } from 'vitest';
import type { Passed, RankPrize, Replay } from '#modules/campaign/tower/replies';
import type { RankRow } from '#modules/crossserver/ranks/replies';
import { ProtocolType as P } from '#net/ProtocolType';
import { play } from '#server/game/testPlayer';
import { BEFORE_FIRST_FLOOR } from './tower';

const scene = (floor: number): number => BEFORE_FIRST_FLOOR + floor;

it('shows how neighbours came past each floor', () => {
  const { player, game, join } = play({ level: 30 });
  const watch = (wrid: string) => player.ask(P.SCENE_FIGHT_UP, { ty: 99, record_ty: 1, wrid });
  const highest = Math.max(...game.neighbours.in(1).map(({ data }) => data.tower?.passed ?? 0));
  for (const floor of [1, 12, 33, highest]) {
    const { b: replays }: { b: Replay[] } = player.ask(P.TOWER_SCENESHOW_UP, { scene_id: scene(floor) });
    expect(replays.length, `floor ${floor}`).toBeGreaterThan(0);
    for (const { e } of replays) expect(watch(e)).toMatchObject({ won: 1, scene_id: scene(floor), wrid: e });
    expect(watch(replays[0]!.e)).toEqual(watch(replays[0]!.e));
    const { list }: { list: Passed[] } = player.ask(P.TOWER_GETPASSEDRANK_UP, { scene_id: scene(floor) });
    expect(list.map(({ g }) => g)).toEqual(list.map((_, at) => at + 1));
    expect(list.every(({ f }, at) => f <= player.role.now && f >= (list[at - 1]?.f ?? 0))).toBe(true);
  }
  expect(player.ask(P.TOWER_SCENESHOW_UP, { scene_id: scene(highest + 1) }).b).toEqual([]);
  const [best] = game.neighbours.in(1);
  for (const wrid of [`tower.${highest + 1}.${best!.data.id}`, 'tower.5.7', 'tower', 'tower.x.y', 'toString.1'])
    expect(watch(wrid)).toBe(30_001);

  // A player's fight can be watched, too, while the server keeps it.
  const strong = join().login();
  strong.role.give({ r: { 502: 6 } });
  for (const hero of Object.values(strong.role.data.heroes)) Object.assign(hero, { level: 60, tier: 4 });
  strong.role.data.level = 30;
  strong.ask(P.HERO_EMBATTLE_UP, { ty: 6, urids: Object.keys(strong.role.data.heroes).slice(0, 6).join('_') });
  const { won, wrid } = strong.ask(P.SCENE_FIGHT_UP, { ty: 4, fsid: scene(1) });
  expect([won, player.ask(P.TOWER_SCENESHOW_UP, { scene_id: scene(1) }).b[0].e]).toEqual([1, wrid]);
});

it('ranks the player among the neighbours', () => {
  const { player } = play({ level: 60, stage: 107 });
  player.role.data.tower = { passed: 81, keys: 1, keysAt: 0, prizes: [], rankPrizes: [] };
  for (const [type, mine] of [
    [1, '7-17'],
    [2, 81],
  ]) {
    const { ra, rb }: { ra: RankRow[]; rb: RankRow } = player.ask(P.RANK_SHOWRANK_UP, { type });
    expect([ra.length > 50, ra[Number(rb.e) - 1], rb.f]).toEqual([true, rb, mine]);
    // Somebody is a little better, somebody a little worse.
    expect(Number(rb.e)).toBeGreaterThan(1);
    expect(ra.length).toBeGreaterThan(Number(rb.e));
  }
  expect(player.ask(P.RANK_SHOWRANK_UP, { type: 99 })).toEqual({ ra: [] });
  const prizes: RankPrize[] = player.ask(P.TOWER_PRIZESSHOW_UP, { type: 1 });
  expect(prizes.map(({ b, l }) => [b, l !== undefined]).slice(0, 2)).toEqual([
    [1, true],
    [0, true],
  ]);
});
