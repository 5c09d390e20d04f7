import { afterAll, afterEach, beforeAll, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { BattleTypeCons as Battle, LineupTypeCons as Lineup } from '#data/enums';
import { BaseLineupChallengeChildList, BaseMonthActivityCorpseBossList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import { ProtocolType } from '#net/ProtocolType';
import { type BattleReport, BattleUtils } from '#modules/battle/api';
import '#modules/campaign/tower/towerFight';
import { meetFoes } from '#server/game/testPlayer';
import { startGame } from '#tests/driver/game';
import { tapOn } from '#tests/stage';
import type { BattleLineupView2 } from './BattleLineupView2';
import type { LineupArg } from './fightRequests';
import type { HeroHeadItem } from './HeroHeadItem';

let game: Awaited<ReturnType<typeof startGame>>;
const reports: BattleReport[] = [];
const view = (): BattleLineupView2 => game.find('BattleLineupView2') as BattleLineupView2;
const saved = async (kind: number) =>
  (await game.server.game()).player(GlobalData.selfRoleVo.uid)!.data.lineups[kind]?.heroes;
const first = <T>(list: Record<string, T>): T => Object.values(list)[0] as T;

beforeAll(async () => {
  const heroes = [502, 503, 504, 507].map((role) => ({ role, level: 100 }));
  game = await startGame({
    start: { level: 90, stage: 8, heroes, rewards: { p: { 22: 5, 29: 1000 } } },
  });
  await game.login();
  App.GuideUtils.currGuideId = 100;
  await game.until(() => App.HeroData.indexArr.length >= heroes.length);
  foes = meetFoes((await game.server.game()).player(GlobalData.selfRoleVo.uid)!);
  App.MessageCenter.addListener('RECEIVE_BATTLE_RESULT', (report: BattleReport) => void reports.push(report));
});
afterEach(() => App.ControllerManager.close('BattleLineupController2'));
afterAll(() => game.end());

/** Opens the editor, and has one hero alone in the team. */
async function choose(arg: LineupArg): Promise<string> {
  App.ControllerManager.open('BattleLineupController2', arg);
  // A line-up that was never saved comes empty.
  await game.until(() => view()?.heroArr_l.length && !App.BufferLoading.parent);
  await game.pass(500);
  view().stage!.layoutAll();
  for (const row of view().heroList.shownRows) if ((row as HeroHeadItem).vo?.isInTeam) tapOn(row);
  tapOn(view().heroList.shownRows[0]!);
  const [isAnybody, line] = view().getHeroStr();
  expect(isAnybody).toBe(true);
  return line;
}

let foes = { friend: 0, rival: 0, boss: 0, monster: 0, chapter: 0, worldBoss: 0, wild: 0 };
const boss = (kind: 'boss' | 'monster') => () => ({ boss_id: foes[kind], scene_id: 4, hp: 1, maxHp: 1 });
/** The heroes are of the wind. */
const camp = () => BaseLineupChallengeChildList.getInfosByLineup_type(4)?.[0];
test.each<[name: string, type: number, lineupType: number, data: () => unknown]>([
  ['campaign', Battle.CUSTOMS_PASS, Lineup.CUSTOM_PASS, () => GlobalData.selfRoleVo.hook_scene_id],
  ['dungeon', Battle.ACTIVE_COPY, Lineup.ACTIVE_COPY, () => ({ scene_id: 10_201, scene_type: 2 })],
  ['arena', Battle.ARENA, Lineup.ARENA_ATTACK, () => ({ isRobot: 0, uid: foes.rival })],
  ['tower', Battle.MO_SHI_TOWER, Lineup.MO_SHI_TOWER, () => ({ scene_id: 20_001 })],
  ['trial', Battle.BRAVE_COPY, Lineup.BRAVE_COPY, () => ({ pointData: { c: 1, i: [] } })],
  ['guild boss', Battle.UNION_COPY, Lineup.UNION_COPY, () => ({ boss_check_id: foes.chapter, scene_id: 4 })],
  ['duel', Battle.VS_FRIEND, Lineup.VS_FRIEND, () => ({ uid: foes.friend })],
  ['friend boss', Battle.VS_FRIEND_BOSS, Lineup.VS_FRIEND_BOSS, boss('boss')],
  ['guild war', Battle.GUILDBATTLE, Lineup.GUILDBATTLE_ATK, () => ({ guid: 1, uid: foes.friend, vo: {} })],
  ['space camp', Battle.SPACE_CAMP, Lineup.DI, () => ({ ...camp(), restrain_lineup_type: 1 })],
  ['small monster', Battle.FRIEND_SMALL_MONSTER, Lineup.VS_FRIEND_BOSS, boss('monster')],
  ['wild monster', Battle.HOMESTEAD_MONSTER, Lineup.HOMESTEAD_MONSTER, () => ({ wild_apid: foes.wild, scene_id: 4 })],
  [
    'monthly boss',
    Battle.MONTH_BOSS,
    Lineup.ACTBOSS,
    () => ({ boss_check_id: first(BaseMonthActivityCorpseBossList.list).boss_check_id, scene_id: 4 }),
  ],
  ['world boss', Battle.WORLD_BOSS, Lineup.WORLD_BOSS, () => ({ boss_id: foes.worldBoss })],
])('%s: the server fights with what was chosen', async (_name, type, lineupType, data) => {
  reports.length = 0;
  const line = await choose({ type, lineupType, data: data() });
  game.tap('BattleLineupView2.saveBtn');
  await game.until(() => reports.length);
  expect((await saved(lineupType))?.join('_')).toBe(line);
  expect(reports[0]?.frs.filter(([, , place]) => place <= 6)).toHaveLength(1);
  // No feature is open that shows the fight: nothing may stay over the screen.
  expect([game.views().includes('BattleLineupView2'), BattleUtils.battleLoading]).toEqual([false, null]);
});

test('a line-up that is refused can be changed and saved again', async () => {
  reports.length = 0;
  const server = await game.server.game();
  server.switches.behave(ProtocolType.HERO_EMBATTLE_UP, { refuse: 5, times: 1 });
  await choose({ type: Battle.VS_FRIEND, lineupType: Lineup.VS_FRIEND, data: { uid: foes.friend } });
  game.tap('BattleLineupView2.saveBtn');
  expect(view().visible).toBe(false);
  await game.until(() => view().visible);
  expect([BattleUtils.battleLoading, reports]).toEqual([null, []]);
  game.tap('BattleLineupView2.saveBtn');
  await game.until(() => reports.length);
});

test.each([
  ['arena', Battle.ARENA, Lineup.AREAN_DEFEND],
  ['team arena', Battle.ARENA_ZUDUI, Lineup.ARENA_TEAM_DEFEND],
  ['guild war', Battle.GUILDBATTLE, Lineup.GUILDBATTLE_DEF],
  ['points stage', Battle.CROSS_SERVER_MATCH, Lineup.CROSS_SERVER_PVP_SCORES],
])('%s: a defence is kept', async (_name, type, lineupType) => {
  const line = await choose({ type, lineupType });
  game.tap('BattleLineupView2.saveBtn0');
  await game.until(() => !App.ViewManager.isShow(ViewConst.BattleLineupView2));
  expect((await saved(lineupType))?.join('_')).toBe(line);
});

test('three teams are kept as one line-up', async () => {
  const [one = 0, two = 0, three = 0] = App.HeroData.indexArr.map(({ urid }) => urid);
  const pos = [one, 0, 0, 0, 0, 0, 0, two, 0, 0, 0, 0, 0, 0, three, 0, 0, 0];
  const kind = Lineup.ARENA_DIANFENG_DEFEND;
  const data = { num: 1, pos, chariot_ids: [0, 0, 0] };
  App.ControllerManager.open('BattleLineupController2', { type: Battle.ARENA, lineupType: kind, cType: kind, data });
  await game.until(() => view()?.getHeroStr()[0]);
  for (const _ of [1, 2, 3]) {
    game.tap('BattleLineupView2.saveBtn0');
    // oxlint-disable-next-line no-await-in-loop -- one team after the other
    await game.pass(300);
  }
  expect([game.views().includes('BattleLineupView2'), await saved(kind)]).toEqual([false, pos]);
});
