import { afterAll, afterEach, beforeAll, expect, test } from 'vitest';
import { App } from '#core/App';
import { peerOf } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { BattleTypeCons as Battle, LineupTypeCons as Lineup } from '#data/enums';
import { BaseMonthActivityCorpseBossList } from '#data/tables';
import { BattleUtils } from '#modules/battle/api';
import type { BattleReport } from '#modules/battle/replay/report';
import { ProtocolType } from '#net/ProtocolType';
import { meetFoes } from '#server/game/testPlayer';
import { startGame } from '#tests/driver/game';
import { drag, middleOf, tapOn } from '#tests/stage';
import type { BattleLineupView } from './BattleLineupView';
import type { LineupArg } from './fightRequests';

const EDITOR = 'BattleLineupController';
let game: Awaited<ReturnType<typeof startGame>>;
const reports: BattleReport[] = [];
const view = (): BattleLineupView => game.find('BattleLineupView') as BattleLineupView;
const line = (): string => view().getHeroStr()[1];
const saved = async (kind: number) =>
  (await game.server.game()).player(GlobalData.selfRoleVo.uid)!.data.lineups[kind]?.heroes;

const boss = (): LineupArg => {
  const boss_check_id = Object.values(BaseMonthActivityCorpseBossList.list)[0]?.boss_check_id;
  const data = { boss_check_id, scene_id: 4, hp: 1, maxHp: 1 };
  return { type: Battle.MONTH_BOSS, lineupType: Lineup.ACTBOSS, data };
};

async function open(arg: LineupArg): Promise<void> {
  App.ControllerManager.open(EDITOR, arg);
  await game.until(() => view()?.headInTeamArr.length && !App.BufferLoading.parent);
  await game.pass(600);
  view().stage!.layoutAll();
}

/** A head in the list, by the hero's place among the player's heroes. */
const headOf = (hero: number) =>
  view().heroList.shownRows.find(({ name }) => name === String(App.HeroData.indexArr[hero]?.urid))!;

beforeAll(async () => {
  const heroes = [502, 503, 504, 507, 511, 520, 534].map((role) => ({ role, level: 100 }));
  game = await startGame({ start: { level: 90, stage: 8, heroes, rewards: { p: { 22: 5 } } } });
  await game.login();
  App.GuideUtils.currGuideId = 100;
  await game.until(() => App.HeroData.indexArr.length >= heroes.length);
  App.MessageCenter.addListener('RECEIVE_BATTLE_RESULT', (report: BattleReport) => void reports.push(report));
});
afterEach(() => {
  App.ControllerManager.close(EDITOR);
  reports.length = 0;
});
afterAll(() => game.end());

test('heroes fly into the team, change places and leave it, and fight as they were saved', async () => {
  const { data } = (await game.server.game()).player(GlobalData.selfRoleVo.uid)!;
  // Without a team for the campaign, which would stand here, too.
  data.lineups = {};
  await open(boss());
  const [first = 0, second = 0] = App.HeroData.indexArr.map(({ urid }) => urid);
  tapOn(headOf(0));
  tapOn(headOf(1)); // the first one is still on his way
  await game.pass(300);
  expect(line()).toBe(`${first}_0_0_0_0_0`);
  tapOn(headOf(1));
  await game.pass(300);
  const pointOf = (place: number): [number, number] => {
    const { x, y } = middleOf(view().headInTeamArr[place - 1]!);
    return [x, y];
  };
  drag(view().stage!, pointOf(2), pointOf(5));
  await game.pass(200);
  expect(line()).toBe(`${first}_0_0_0_${second}_0`);
  const [x, y] = pointOf(1);
  drag(view().stage!, [x, y], [x, y + 420]);
  await game.pass(300);
  expect(line()).toBe(`0_0_0_0_${second}_0`);
  for (let hero = 2; hero < 7; hero += 1) {
    tapOn(headOf(hero));
    // oxlint-disable-next-line no-await-in-loop -- one flight after the other
    await game.pass(300);
  }
  const full = line();
  tapOn(headOf(0)); // nobody has room for him
  await game.pass(300);
  expect([full.includes('_0'), line()]).toEqual([false, full]);

  game.tap('BattleLineupView.saveBtn');
  await game.until(() => reports.length);
  expect((await saved(Lineup.ACTBOSS))?.join('_')).toBe(full);
  expect([game.views().includes('BattleLineupView'), BattleUtils.battleLoading]).toEqual([false, null]);
});

test('a line-up that is refused can be changed and saved again', async () => {
  const server = await game.server.game();
  server.switches.behave(ProtocolType.HERO_EMBATTLE_UP, { refuse: 5, times: 1 });
  await open(boss());
  if (!view().getHeroStr()[0]) tapOn(headOf(0));
  await game.pass(300);
  game.tap('BattleLineupView.saveBtn');
  expect(view().visible).toBe(false);
  await game.until(() => view().visible);
  game.tap('BattleLineupView.saveBtn');
  await game.until(() => reports.length);
});

test('the next fight against a boss of friends is asked for once, behind an editor that nobody sees', async () => {
  const server = await game.server.game();
  const { boss: boss_id } = meetFoes(server.player(GlobalData.selfRoleVo.uid)!);
  const arg = { type: Battle.VS_FRIEND_BOSS, lineupType: Lineup.VS_FRIEND_BOSS, data: { boss_id, scene_id: 4 } };
  const urids = `${App.HeroData.indexArr[0]?.urid}_0_0_0_0_0`;
  App.Socket.send({ c: ProtocolType.HERO_EMBATTLE_UP, ty: Lineup.VS_FRIEND_BOSS, urids, chariot_ids: '0' });
  Object.assign(peerOf('FriendUtil'), { battleData: { ...arg, isNext: true } });
  // The line-up comes first.
  server.switches.behave(ProtocolType.SCENE_FIGHT_UP, { delay: 300 });
  App.ControllerManager.open(EDITOR, arg);
  await game.until(() => view()?.getHeroStr()[0]);
  expect([view().alpha, reports, BattleUtils.battleLoading !== null]).toEqual([0, [], true]);
  await game.until(() => reports.length);
  await game.pass(1000);
  Object.assign(peerOf('FriendUtil'), { battleData: null });
  expect([reports.length, game.views().includes('BattleLineupView'), BattleUtils.battleLoading]).toEqual([
    1,
    false,
    null,
  ]);
});
