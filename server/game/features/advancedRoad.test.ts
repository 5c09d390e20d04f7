import { expect, it } from 'vitest';
import { ProtocolType as P } from '#net/ProtocolType';
import { DAY } from '#server/days';
import { play } from '#server/game/testPlayer';

const ROAD = 121;
const NOTHING = 21710;

it('sells one hero, and pays for each mission, all four and his higher form once', () => {
  const { player, pass } = play({ level: 40 });
  const { role } = player;
  const listed = () => player.ask(P.ACTIVITY_SHOW_UP).lst.find(({ a }: { a: number }) => a === ROAD);
  const buy = (type: number) => player.ask(P.ADVANCEDROAD_BUYHERO_UP, { type });
  const claim = (ty: unknown) => player.ask(P.ADVANCEDROAD_GETPRIZE_UP, { ty });
  role.data.diamonds = 1500;
  expect([listed(), typeof buy(2)]).toEqual([undefined, 'number']);
  pass(10 * DAY);
  expect(listed().h).toEqual({ a: 1, b: 0, c: 0 });
  expect([buy(4), buy(-1), buy(0.5), claim(1)].filter((reply) => typeof reply === 'object')).toEqual([]);
  expect([buy(2), typeof buy(1), role.data.diamonds]).toEqual([{}, 'number', 300]);
  expect(Object.values(role.data.heroes).filter(({ role: id }) => id === 504)).toHaveLength(1);
  expect(player.ask(P.ADVANCEDROAD_SHOWMISSON_UP)).toMatchObject({ a: 2, c: 1 });

  // Only what is done from now on counts.
  role.did('dungeonFight', 20);
  player.ask(P.ADVANCEDROAD_ACCEPTMISSION_UP);
  expect([claim(1), claim(5), claim(6)]).toEqual([NOTHING, NOTHING, NOTHING]);
  for (const deed of ['dungeonFight', 'wish', 'treeSummon', 'summon'] as const) role.did(deed, 50);
  player.ask(P.ADVANCEDROAD_ACCEPTMISSION_UP);
  expect(player.ask(P.ADVANCEDROAD_SHOWMISSON_UP)).toMatchObject({ c: 2, e: 2, f: 2, g: 1, h: 1, k: 20, l: 30 });
  expect([claim(3), claim(4), claim(2).f, claim(2)]).toEqual([NOTHING, NOTHING, 3, NOTHING]);
  pass(DAY);
  expect([claim(4).h, claim(3)]).toEqual([3, NOTHING]);
  // It stays after the days on which it is sold.
  pass(5 * DAY);
  expect(listed().h.b).toBe(1);
  expect([claim(3).o, claim(5), claim(1).i, claim(5).c, claim(6)]).toEqual([3, NOTHING, 2, 3, NOTHING]);
  role.data.avatars.push(604);
  expect([claim(6).b, claim(6), listed()]).toEqual([1, NOTHING, undefined]);
  expect(player.ask(P.ADVANCEDROAD_BUYHERO_UP, { type: 1 })).toEqual(expect.any(Number));
});

it('is begun with the hero whom the boot camp has sold', () => {
  const { player, pass } = play({ level: 40 });
  pass(10 * DAY);
  player.role.data.diamonds = 1200;
  player.ask(P.ACTIVITY_DIAMONDBUY_UP, { aid: 302, aiid: 21_311 });
  expect(player.ask(P.ADVANCEDROAD_SHOWMISSON_UP)).toMatchObject({ a: 1, c: 1 });
});
