import { expect, it } from 'vitest';
import { ProtocolType as P } from '#net/ProtocolType';
import type { Start } from './RoleData';
import { play } from './testPlayer';
import { DAY } from '#server/days';

const six = (level: number) => [502, 503, 504, 507, 511, 520].map((role) => ({ role, level, tier: 3 }));
function enter(start: Start) {
  const { player, pass, ids } = play(start);
  const fight = (at: number, heroes = ids.slice(1, 7)) => {
    player.ask(P.HERO_EMBATTLE_UP, {
      ty: 7,
      urids: Array.from({ length: 6 }, (_, place) => heroes[place] ?? 0).join('_'),
    });
    return player.ask(P.SCENE_FIGHT_UP, { ty: 5, checkpoint_id: at });
  };
  const rival = (at: number) => player.ask(P.BRAVECOPY_SHOWCHECKPOINT_UP, { checkpoint_id: at });
  const health = (at: number): number => rival(at).i.reduce((sum: number, { a }: { a: number }) => sum + a, 0);
  return { player, pass, ids, fight, rival, health };
}

it('proposes only heroes who may come along', () => {
  const { player, ids } = enter({ level: 60, heroes: [{ role: 508, level: 20, tier: 1 }, ...six(60)] });
  const { pos, combat } = player.ask(P.HERO_SHOWEMBATTLE_UP, { ty: 7 });
  expect(pos).toEqual([0, ...ids.slice(1, 6)]);
  expect(player.ask(P.HERO_EMBATTLE_UP, { ty: 7, urids: pos.join('_') }).combat).toBe(combat);
});

it('keeps the wounds of both sides until the next trial', () => {
  const { player, pass, ids, fight, rival, health } = enter({
    level: 60,
    heroes: [{ role: 508, level: 48, tier: 3 }, ...six(60)],
  });
  const scout = ids[0] as number;
  const { a: power, i } = rival(1);
  expect([power > 2000, i.length, rival(2)]).toEqual([true, 6, 417250]);
  const whole = health(1);
  expect(fight(1, [scout]).won).toBe(0);
  expect(health(1)).toBeLessThan(whole);
  const wounds = rival(1).i.map(({ a, d }: Record<string, number>) => Number(a) / Number(d));
  const [, left] = player.ask(P.HERO_SHOWEMBATTLE_UP, { ty: 7 }).def_r_hp.find(([id]: number[]) => id === scout);
  expect(left).toBe(0);
  expect(fight(1, [scout])).toBe(23042);
  expect(player.ask(P.HERO_SHOWEMBATTLE_UP, { ty: 7 })).toMatchObject({ pos: [0, 0, 0, 0, 0, 0], combat: 0 });

  const { won, frs } = fight(1);
  const start = frs
    .filter(([, , place]: number[]) => Number(place) > 6)
    .map(([, , , hp, most]: number[]) => Number(hp) / Number(most));
  const standing = wounds.filter((left: number) => left > 0);
  expect([won, start]).toEqual([1, standing.map((left: number) => expect.closeTo(left, 2))]);
  for (const at of [2, 3]) expect([at, fight(at).won]).toEqual([at, 1]);
  expect([health(3), fight(3), fight(5)]).toEqual([0, 30001, 30001]);
  const chests = () =>
    player.ask(P.BRAVECOPY_SHOWBRAVECHEST_UP).c.map(({ a, b }: { a: number; b: number }) => a && b + 1);
  expect(chests().slice(0, 6)).toEqual([0, 0, 2, 0, 0, 1]);
  const open = () => player.ask(P.BRAVECOPY_GETBRAVECHEST_UP, { ty: 1, checkpoint_id: 0 });
  expect([open(), open(), chests()[2]]).toEqual([{}, 21710, 3]);

  pass(3 * DAY);
  expect(player.ask(P.BRAVECOPY_SHOW_UP)).toMatchObject({ e: 1, f: 0 });
  const { pos, def_r_hp } = player.ask(P.HERO_SHOWEMBATTLE_UP, { ty: 7 });
  expect([pos, def_r_hp.every(([, hp, most]: number[]) => hp === most)]).toEqual([ids.slice(0, 6), true]);
});

it('measures rivals by the best heroes, whoever stands in the campaign', () => {
  const { player, ids, rival } = enter({ level: 60, heroes: [...six(60), { role: 508, level: 1 }] });
  player.ask(P.HERO_EMBATTLE_UP, { ty: 1, urids: `${ids[6]}_0_0_0_0_0` });
  expect(rival(1).a).toBeGreaterThan(2000);
});

it('measures rivals by what the heroes could wear, whoever undresses them before', () => {
  const [dressed, bare] = [false, true].map((undress) => {
    const items = { 1: 9, 2: 26, 3: 43, 4: 60 };
    const { player, ids, rival } = enter({
      level: 60,
      heroes: six(60).map((hero) => ({ ...hero, items, artifact: 103 })),
    });
    if (undress) for (const urid of ids) player.ask(P.ITEM_UNEQUIP_UP, { urid });
    return rival(1).a;
  });
  expect(bare).toBe(dressed);
});

it('is closed to young players and young heroes', () => {
  expect(enter({ level: 20, heroes: six(60) }).rival(1)).toBe(30001);
  expect(enter({ level: 60, heroes: six(30) }).fight(1)).toBe(23042);
});

it('can be passed by six heroes when it opens, though nobody heals them', () => {
  const { fight } = enter({ level: 35, heroes: [319, ...six(60)] });
  for (let at = 1; at <= 15; at += 1) expect([at, fight(at).won]).toEqual([at, 1]);
});
