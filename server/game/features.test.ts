import { describe, expect, it } from 'vitest';
import {
  BaseChipList,
  BaseLineupChallengeChildList,
  BaseMonthActivityCorpseBossList,
  BaseRoleList,
} from '#data/tables';
import { ProtocolType as P } from '#net/ProtocolType';
import { combatantOf, statsOf } from './heroes';
import { meetFoes, play } from './testPlayer';

const starsOf = (role: number) => BaseRoleList.getInfo(role)?.role_quality;

it('turns the wish pool for coins, rare prizes once', () => {
  const { player } = play({ level: 60, vip: 2, rewards: { p: { 6: 400 } } });
  const pool = player.ask(P.WISH_SHOWWISH_UP, { type: 1 });
  expect([pool.g.length, new Set(pool.g.map((slot: { j: number }) => slot.j)).size, pool.f]).toEqual([8, 8, 400]);
  const draws = Array.from({ length: 40 }, () => player.ask(P.WISH_DRAWWISH_UP, { type: 1, draw_type: 2 }));
  expect([draws[0].a.length, draws[0].f, player.role.count('p', 8)]).toEqual([10, 392, 4000]);
  const emptied = draws.flatMap((one) => one.b);
  expect(new Set(emptied).size).toBe(emptied.length);
  expect(player.ask(P.WISH_DRAWWISH_UP, { type: 2, draw_type: 1 })).toBe(190184);
  expect(player.ask(P.WISH_REFRESHWISH_UP, { type: 1 }).c).toBe(0);
  expect(player.ask(P.WISH_REFRESHWISH_UP, { type: 1 }).c).toBe(0);
  expect([player.role.data.diamonds, player.ask(P.WISH_RECORDWISH_UP, { type: 1 }).b.length]).toEqual([50, 30]);
});

it('takes no coin for a wish that could win a hero for whom there is no room', () => {
  const { player } = play({ level: 14, heroes: [101], rewards: { p: { 6: 2 } } });
  const ask = () => player.ask(P.WISH_DRAWWISH_UP, { type: 1, draw_type: 1 });
  player.ask(P.WISH_SHOWWISH_UP, { type: 1 });
  player.role.data.wishPools![1]!.slots[0] = { goods: 1001, drawn: false };
  player.role.data.room = 1;
  expect([ask(), player.role.count('p', 6)]).toEqual([21623, 2]);
  player.role.data.room = 2;
  expect(ask()).toMatchObject({ e: 1, f: 1 });
});

describe('the wishing tree', () => {
  it('brings fragments of its element, enough for a hero each; those of a 5-star one once the bar is full', () => {
    const { player } = play({ level: 26, rewards: { p: { 17: 101 } } });
    const wish = (ty: number) => JSON.parse(player.ask(P.MYSTICAL_SUMMON_UP, { re: 2, ty }).pz);
    const all = Array.from({ length: 10 }, () => wish(1));
    expect(all.flatMap(Object.keys)).toEqual(all.map(() => 'c'));
    const heroes = all.flatMap(({ c }) => Object.entries(c).map(([id, count]) => [Number(id), Number(count)] as const));
    expect(heroes.every(([id]) => BaseRoleList.getInfo(id)?.role_element === 2)).toBe(true);
    expect(heroes.every(([id, count]) => count % (BaseChipList.getInfo(id)?.collect_num ?? NaN) === 0)).toBe(true);
    expect(player.ask(P.MYSTICAL_SHOW_UP).b[1]).toEqual({ a: 2, b: 100, c: 100 });
    const [[best, count] = []] = Object.entries(wish(0).c);
    expect([starsOf(Number(best)), count, player.role.count('c', Number(best)) >= 50]).toEqual([5, 50, true]);
    expect(player.ask(P.MYSTICAL_SHOW_UP).b[1].b).toBe(0);
    expect(player.ask(P.MYSTICAL_RECORD_UP)[0]).toEqual({ a: Number(best), b: player.role.data.nickname });
  });

  it('swaps a hero when the player likes the result', () => {
    const { player, ids } = play({
      level: 26,
      heroes: [{ role: 502, level: 9 }, 10501, 503],
      rewards: { p: { 18: 300 } },
    });
    const [urid, light, other] = ids;
    expect(player.ask(P.MYSTICAL_COVERT_UP, { urid: light })).toBe(30001);
    player.ask(P.MYSTICAL_COVERT_UP, { urid });
    // What was paid for isn't lost to a second swap.
    expect([player.ask(P.MYSTICAL_COVERT_UP, { urid: other }), player.role.count('p', 18)]).toEqual([30001, 200]);
    player.ask(P.MYSTICAL_CANCEL_UP, { urid });
    expect([player.ask(P.MYSTICAL_SHOWCONVERT_UP), player.ask(P.MYSTICAL_SAVE_UP, { urid })]).toEqual([{}, 30001]);
    const { b: role } = player.ask(P.MYSTICAL_COVERT_UP, { urid: String(urid) });
    expect(player.ask(P.MYSTICAL_SHOWCONVERT_UP)).toEqual({ a: urid, b: role });
    expect(player.ask(P.MYSTICAL_SAVE_UP, { urid })).toEqual({ urid, rid: role });
    expect(player.last(P.USER_GETROLE_DOWN)).toMatchObject({ b: role, c: 9 });
    expect(role).not.toBe(502);
  });

  it('forgets a swap when its hero has gained a star meanwhile', () => {
    const { player, ids: [urid] } = play({ level: 26, heroes: [502], rewards: { p: { 18: 100 } } }); // oxfmt-ignore
    player.ask(P.MYSTICAL_COVERT_UP, { urid });
    player.role.hero(Number(urid)).role = 602;
    expect([player.ask(P.MYSTICAL_SHOWCONVERT_UP), player.ask(P.MYSTICAL_SAVE_UP, { urid })]).toEqual([{}, 30001]);
  });

  it('gives back what went into a 10-star hero, or changes its line', () => {
    const guides = Array.from({ length: 5 }, () => 503);
    const { player, ids } = play({
      level: 26,
      heroes: [{ role: 1002, level: 100, tier: 10 }, ...guides],
      rewards: { p: { 28: 10 } },
    });
    const [urid, ...others] = ids;
    const changed = player.ask(P.MYSTICAL_TENSTARCONVERT_UP, { a: urid, b: others.join('_') });
    expect([changed.ur, Object.keys(player.role.data.heroes).length]).toEqual([{ a: urid, b: 1003 }, 1]);
    const preview = player.ask(P.HERO_GOBACK_UP, { pv: 1, urid });
    expect(JSON.parse(preview.pz)).toMatchObject({ r: { 503: 4 }, c: { 10: 2300 } });
    expect(player.ask(P.HERO_GOBACK_UP, { pv: 2, urid }).pz).toBe(preview.pz);
    expect(Object.values(player.role.data.heroes).map(({ role }) => role)).toEqual([503, 503, 503, 503]);
  });
});

it('lights cards in the hall, and raises what it gives to heroes', () => {
  const { player, ids: [urid] } = play({ level: 28, heroes: [602], rewards: { p: { 37: 100, 40: 100 } } }); // oxfmt-ignore
  const { lst, po_sta } = player.ask(P.HEROBASE_HEROBASESHOW_UP);
  expect([lst[0], lst[5].d, JSON.parse(po_sta.b)]).toEqual([{ a: 1, d: 1, e: [] }, 1, { 502: [6] }]);
  const light = (b_role_id = 502, base_profession = 1) =>
    player.ask(P.HEROBASE_GOTLIGHTINGPRIZES_UP, { type: 1, b_role_id, base_profession });
  expect([light(502, 2), light(-502), light(602), light(502, 99), light(), light()]).toEqual([
    ...[21710, 21710, 21710, 21710],
    { type: 1, b_role_id: 502 },
    21710,
  ]);
  const claim = () => player.ask(P.HEROBASE_GOTLIGHTINGPRIZES_UP, { type: 2 });
  expect([claim(), claim()]).toEqual([{ type: 2, open_x_log: 1 }, 21710]);
  expect(player.role.count('p', 37)).toBe(140);

  const before = player.ask(P.USER_GETROLE_UP, { id: urid }).p;
  const raise = (base_id: number, operation_type = 1) =>
    player.ask(P.HEROBASE_HEROOPERATIONOLOGY_UP, { base_id, operation_type });
  expect([raise(1), raise(99, 2), raise(99).c, raise(99), raise(1).c]).toEqual([30001, 30001, 1, 30001, 1]);
  expect(player.ask(P.USER_GETROLE_UP, { id: urid }).p).toBe(Math.floor(before * (1 + 0.003 + 0.012)));
  const reset = (base_id: number) => player.ask(P.HEROBASE_HEROOLOGYRESET_UP, { base_id });
  expect([reset(1)[0], player.role.count('p', 40)]).toEqual([{ a: 0, b: 1, d: 0, e: 1, s: 1 }, 160]);
  expect([reset(1), reset(99), player.role.count('p', 40)]).toEqual([30001, 30001, 160]);

  // Lessons help in fights, each from its level on.
  const hero = player.role.hero(urid!);
  const guard = (level: number) => {
    player.role.data.hall!.levels[1] = level;
    return combatantOf(player.role, hero, 1).stats.reduce_damage - statsOf(player.role, hero).reduce_damage;
  };
  expect([guard(14), guard(15)]).toEqual([0, expect.closeTo(0.03)]);
  const young = play({ level: 1, heroes: [602] }).player;
  expect(young.ask(P.HEROBASE_GOTLIGHTINGPRIZES_UP, { type: 2 })).toBe(30001);
});

const first = <T>(list: Record<string, T>): T => Object.values(list)[0] as T;

it('has a fight for every kind that can be asked for', () => {
  const { player } = play({ level: 70, heroes: [502, 504, 507] });
  const line = player.role.data.lineups[1];
  for (let kind = 2; kind <= 26; kind += 1) if (line) player.role.data.lineups[kind] = line;
  const [camp] = BaseLineupChallengeChildList.getInfosByLineup_type(4) ?? [];
  const foes = meetFoes(player.role);
  player.role.give({ p: { 22: 1, 29: 1000 } });
  const kinds: [ty: number, fields: object, extra?: string][] = [
    [3, { uid: foes.rival }, 'battle_result'],
    [6, { boss_check_id: foes.chapter }, 'hurt'],
    [7, { uid: String(foes.friend) }],
    [8, { boss_id: foes.boss }, 'ty8'],
    [9, { guid: 1, uid: foes.friend }, 'ty9'],
    [11, { ...camp }],
    [12, { boss_id: foes.monster }, 'ty12'],
    [13, { wild_apid: foes.wild }],
    [14, { boss_check_id: first(BaseMonthActivityCorpseBossList.list).boss_check_id }, 'ty10'],
    [15, { boss_id: player.ask(P.PVPARENACROSS_SHOWPVPARENA_UP).c.b }, 'tatal_hurt'],
  ];
  for (const [ty, fields, extra = 'wrid'] of kinds) {
    const report = player.ask(P.SCENE_FIGHT_UP, { ty, ...fields });
    expect([ty, report.seq?.length > 0, extra in Object(report)]).toEqual([ty, true, true]);
  }
  expect(player.ask(P.SCENE_FIGHT_UP, { ty: 55 })).toBe(30001);
});

it('welcomes a player who comes back with one gift', () => {
  const { player, pass } = play();
  const claim = () => player.ask(P.MAIN_GETBACKGIFTPRIZE_UP);
  expect([player.last(P.MAIN_BACKGIFTSTATE_DOWN), claim()]).toEqual([{ a: 0, b: 0 }, expect.any(Number)]);
  pass(15 * 86_400);
  player.login();
  expect(player.last(P.MAIN_BACKGIFTSTATE_DOWN)).toEqual({ a: 0, b: 1 });
  const { diamonds } = player.role.data;
  expect([claim(), claim()]).toEqual([{ a: 1 }, expect.any(Number)]);
  expect(player.role.data.diamonds).toBe(diamonds + JSON.parse(player.ask(P.MAIN_BACKGIFT_UP)).d);
});

it.each([
  [30001, 7],
  [190026, 'abc'],
  [190026, '\u200b\u2800\u3164'], // nothing to be seen
  [190026, 'Mari\ngold'],
  [190026, '\u202eMargin'], // turns round whatever stands behind it
  [190026, '<MSG_417100>'], // would be read as a text of the game
  [418240, 'mossy pebble'], // a neighbour's
  [{ ok: 1 }, ' <b>万亿</b>'], // shown as it is
])('answers %j to the name %j', (answer, name) => {
  expect(play().player.ask(P.USER_SETNAME_UP, { name })).toEqual(answer);
});

it('has a gift for each day on which the player comes', () => {
  const { player, pass } = play();
  const take = (sign_day: number) => player.ask(P.ACTIVITY_GOTPRIZES_UP, { aid: 101, sign_day });
  expect(player.ask(P.ACTIVITY_DETAIL_UP, { aid: 101 })).toMatchObject({ sign_got_days: 0, sign_login_days: 1 });
  expect([take(2), take(1).sign_got_days, take(2)]).toEqual([21710, 1, 21710]);
  expect(player.ask(P.ACTIVITY_GOTPRIZES_UP, { aid: 202, aiid: 1 })).toBe(21710);
  pass(24 * 3600);
  expect(take(2)).toMatchObject({ sign_got_days: 2, sign_login_days: 2 });
  // Whoever never leaves is here on each of the days, and coming back on the same one adds none.
  pass(24 * 3600);
  expect(take(3)).toMatchObject({ sign_got_days: 3, sign_login_days: 3 });
  player.login();
  expect(take(4)).toBe(21710);
  Object.assign(player.role.data, { checkIns: 29, loginDays: 41 });
  expect([take(30).sign_login_days, take(31).sign_got_days]).toEqual([11, 31]);
});
