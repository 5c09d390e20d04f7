import { expect, it } from 'vitest';
import { readTsv } from '#content/tables/tsv';
import { ActType } from '#data/ActType';
import {
  BaseAchievementList,
  BaseActivityMissionList,
  BaseActivityTaskList,
  BaseDailyMissionList,
  BaseRoleList,
} from '#data/tables';
import { HomesteadType } from '#data/HomesteadType';
import { readIds } from '#data/tables/heroes';
import { ProtocolType as P } from '#net/ProtocolType';
import { DAY } from '#server/days';
import { itemsOf } from './claims';
import { done } from './deeds';
import { befriend } from './friends';
import { goals, progress } from './goals';
import { uidOf } from './homestead/state';
import { loadTables } from './tables';
import { offerRival, play } from './testPlayer';

it('counts every goal of the tables, apart from those that count by rules of their own', () => {
  loadTables();
  const OFFERS = 13;
  const asked: Record<keyof typeof goals, number[]> = {
    daily: Object.values(BaseDailyMissionList.list).map((row) => row.mission_id),
    achievements: Object.values(BaseAchievementList.list).map(({ ach_id: id, next_ach_id: next }) =>
      id > 100 && id < 200 && !next ? id : Math.floor(id / 100),
    ),
    camp: Object.values(BaseActivityMissionList.list).flatMap(({ mission_type: type }) =>
      type === OFFERS ? [] : type,
    ),
    // Those of kind 203 ask for what an event counts.
    heroRoad: Object.values(BaseActivityTaskList.list).flatMap(({ p_id }) => (p_id === 203 ? [] : p_id)),
    growthRoad: [1, 2, 3, 4],
    newYear: itemsOf(ActType.BlackFridayMisson).map((row) => row.act_item_order),
    dig: itemsOf(ActType.TreasureMission).map((row) => row.act_item_order),
    events: readTsv('tables/events.tsv')
      .map(({ activity }) => Number(activity))
      .filter((event) => event !== ActType.BlackFridayMisson && event !== ActType.TreasureMission),
  };
  const uncounted = Object.entries(asked).map(([kind, ids]) => {
    const known = goals[kind as keyof typeof goals] as Record<number, unknown>;
    return [kind, ...new Set(ids.filter((id) => !known[id]))].join(' ');
  });
  expect(uncounted).toEqual([
    'daily',
    'achievements',
    'camp',
    'heroRoad',
    'growthRoad',
    'newYear',
    'dig',
    'events 120 9008',
  ]);
});

it('hears of each deed that a goal asks for', () => {
  const fodder = [{ role: 461, level: 30 }, 445, 367, 368, 445, 504];
  const things = { 4: 20, 5: 10, 6: 9, 7: 9, 17: 10, 31: 4, 115: 1 };
  const { player, ids, game, join } = play({
    level: 100,
    vip: 5,
    heroes: [{ role: 502, level: 100, tier: 5 }, ...fodder],
    rewards: { g: 9_000_000, d: 5000, p: things, i: { 1: 9 } },
  });
  const { role } = player;
  const rival = join().login();
  // The youngest hero stands alone.
  rival.role.data.lineups[1] = {
    heroes: [Number(Object.keys(rival.role.data.heroes).at(-1)), 0, 0, 0, 0, 0],
    pets: [0],
  };
  const [hero = 0, a, b, c, d, e, spare] = ids;
  for (const kind of [3, 4, 5, 6, 7, 17, 21]) role.data.lineups[kind] = { heroes: [hero, 0, 0, 0, 0, 0], pets: [0] };
  const grown = Object.values(BaseRoleList.list).find((row) => row.role_quality === 11);
  const { id: master } = role.addHero(grown?.role_id ?? 0, { level: 100, tier: 11 });
  const [talent] = readIds(grown?.skill_talent_passive ?? '');
  role.data.missions = { day: role.day, dealt: 99, board: [{ id: 1, what: 301, asks: [] }] };
  role.data.camps = { 4: { cleared: 0, won: 2, foes: 0.1 } };
  const requests: [request: number, fields: object][] = [
    [P.HERO_SUMMONROLE_UP, { ty: 10 }],
    [P.HERO_SUMMONROLE_UP, { ty: 6 }],
    [P.MYSTICAL_SUMMON_UP, { re: 1, ty: 1 }],
    [P.WISH_DRAWWISH_UP, { type: 1, draw_type: 1 }],
    [P.WISH_DRAWWISH_UP, { type: 2, draw_type: 1 }],
    [P.HERO_COMPOSE_UP, { rid: 561, attr: JSON.stringify([[a], [b], [c, d], [e]]) }],
    [P.HERO_DECOMPOSEROLE_UP, { pv: 2, urids: String(spare) }],
    [P.ITEM_COMPOSE_UP, { tiid: 2, tnum: 3 }],
    [P.MARKET_SHOWMARKET_UP, {}],
    [P.MARKET_BUYPRODUCT_UP, { place_id: 1, market_pid: 1 }],
    [P.MAIN_MALLBUY_UP, { type: 3, goods_id: 3001, num: 1 }],
    [P.MAIN_RECEIVEGOLD_UP, { type: 1 }],
    [P.SCENE_FIGHT_UP, { ty: 1, fsid: 1 }],
    [P.SCENE_FIGHT_UP, { ty: 2, fsid: 10_201, act_copy_ty: 1 }],
    [P.SCENE_FIGHT_UP, { ty: 3, uid: rival.role.data.id }],
    [P.SCENE_FIGHT_UP, { ty: 4, fsid: 20_001 }],
    [P.SCENE_FIGHT_UP, { ty: 5, checkpoint_id: 1 }],
    [P.MISSION_START_UP, { umid: 1, urids: `${hero}_${master}` }],
    [P.FRIEND_OPERATION_UP, { ty: 5, fuid: rival.role.data.id }],
    [P.USER_SETNAME_UP, { name: 'Marigold' }],
    [P.USER_SETGENDER_UP, { a: 1 }],
    [P.DAILYMISSION_DAILYMISSIONGET_UP, { mission_id: 2 }],
    [P.ACTIVITY_LOTTERY_UP, { a: 1, aid: ActType.CanyonExplore }],
    [P.ACTIVITYBOSS_ACTNEWBOSSATTACK_UP, { type: 1, crit_time: 0, acttack_time: 4 }],
    [P.HOMESTEAD_GOT_UP, { a: uidOf(role, HomesteadType.Farm1), b: 0 }],
    [P.HERO_TALENTSKILLACTIVATE_UP, { urid: master, skill_quality: 11, talent_skill_id: talent }],
    [P.DUNGEON_SHOWDUNGEONMAP_UP, {}],
    [P.DUNGEON_TRIGGEREVENTDUNGEON_UP, { point_id: 1, operation: 5, checkpoint_id: 1 }],
    [P.SCENE_FIGHT_UP, { ty: 11, lineup_type: 4, check_id: 1, check_child_id: 3 }],
  ];
  game.switches.events = [ActType.CanyonExplore, ActType.FridayActNewBoss];
  befriend(role, rival.role.data.id);
  offerRival(role, rival.role.data.id);
  const account = game.accounts.login(player.token)?.account;
  if (account) account.name = 'marigold';
  const refused = requests.flatMap(([request, fields]) => {
    const reply = player.ask(request, fields);
    return typeof reply === 'number' ? [[request, reply]] : [];
  });
  expect(refused).toEqual([]);
  game.paid(player.ask(P.PAY_TRADE_UP, { a: 3 }).c, '');
  expect(role.data.deeds?.ever).toMatchInlineSnapshot(`
    {
      "advancedSummon": 10,
      "arenaFight": 1,
      "arenaWin": 1,
      "campFight": 1,
      "campStage": 1,
      "campWin": 1,
      "campaignFight": 1,
      "campaignWin": 1,
      "canyonStep": 13,
      "cavePoint": 1,
      "dailyTask": 1,
      "dispatch": 1,
      "dungeonFight": 1,
      "dungeonWin": 1,
      "eventBoss": 1,
      "forge": 3,
      "fuse": 1,
      "goldenTouch": 1,
      "harvest": 1,
      "heart": 1,
      "login": 1,
      "market": 1,
      "purchase": 1,
      "register": 1,
      "release": 1,
      "rename": 1,
      "shop": 1,
      "spend": 100,
      "summon": 20,
      "superWish": 1,
      "talent": 1,
      "topUp": 600,
      "topUpDollars": 99,
      "topUpWon": 120000,
      "towerFight": 1,
      "towerWin": 1,
      "treeSummon": 10,
      "trialFight": 1,
      "trialWin": 1,
      "wish": 1,
    }
  `);
  const all = Object.values(goals)
    .flatMap((kind) => Object.values(kind))
    .filter((goal) => goal !== null);
  // Techs need a guild, and have a test of their own.
  expect([...new Set(all)].filter((goal) => !progress(role, goal, 'ever'))).toEqual(['guildTech']);
});

it('knows what was done today, in this week, and while an event ran', () => {
  // It is Monday evening.
  const { player, pass } = play();
  const { role } = player;
  const monday = role.day;
  role.did('wish', 3);
  pass(DAY);
  role.did('wish', 4);
  const counts = () => [done(role, 'wish', 'today'), done(role, 'wish', 'week'), done(role, 'wish', 'ever')];
  expect(counts()).toEqual([4, 7, 7]);
  pass(6 * DAY);
  expect(counts()).toEqual([0, 0, 7]);
  role.did('wish');
  const during = (firstDay: number, lastDay: number) => done(role, 'wish', { firstDay, lastDay });
  expect([during(monday, monday), during(monday + 1, monday + 7), during(monday + 8, monday + 9)]).toEqual([3, 5, 0]);
  pass(60 * DAY);
  role.did('wish');
  expect([Object.keys(role.data.deeds?.days ?? {}).length, done(role, 'wish', 'ever')]).toEqual([1, 9]);
  // Whoever stays over midnight has come on the new day, too.
  for (let time = 0; time < 2; time += 1) player.ask(P.USER_BAG_UP);
  expect(done(role, 'login', 'today')).toBe(1);
});
