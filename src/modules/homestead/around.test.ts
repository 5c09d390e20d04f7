import { afterEach, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ResType } from '#data/enums';
import { HomesteadType as Type } from '#data/HomesteadType';
import { TouchEvent } from '#engine/touch';
import { CityUtil } from '#modules/main/api';
import { ProtocolType as P } from '#net/ProtocolType';
import { befriend } from '#server/game/friends';
import { combatantOf } from '#server/game/heroes';
import { homesteadOf } from '#server/game/homestead/state';
import { startGame } from '#tests/driver/game';
import { HomesteadData } from './HomesteadData';
import type { HomesteadMainView } from './HomesteadMainView';
import type { Store } from './replies';
import { readHealth } from './wilds/health';
import type { HomesteadWildMainView } from './wilds/HomesteadWildMainView';

let game: Awaited<ReturnType<typeof startGame>> | undefined;
afterEach(async () => {
  await game?.end();
  game = undefined;
});

const VIEW = 'HomesteadMainView';
const [FOOD, CRYSTAL] = [29, 30];

/** A grown homestead, with a few friends around. */
async function enter() {
  const rewards = { g: 10_000_000, p: { [FOOD]: 20_000, [CRYSTAL]: 20_000 } };
  const heroes = [502, 503, 504, 507].map((role) => ({ role, level: 100, tier: 5 }));
  const one = (game = await startGame({ start: { level: 90, stage: 250, heroes, rewards } }));
  const server = await one.server.game();
  await one.login();
  const player = server.player(GlobalData.selfRoleVo.uid)!;
  Object.assign(homesteadOf(player).levels, { [Type.TreeGod]: 8, [Type.Science]: 10, [Type.SciHp]: 9 });
  homesteadOf(player).res = { 3: 1700 };
  const team = Object.values(player.data.heroes).filter(({ level }) => level === 100);
  player.data.lineups[24] = { heroes: [...team.map(({ id }) => id), 0, 0], pets: [0] };
  // Their homesteads have more buildings than the player's.
  for (const { data } of server.neighbours.in(player.data.world)) if (data.level >= 56) befriend(player, data.id);
  await one.pass(1000);
  CityUtil.clickBuilding(14);
  await one.until(() => HomesteadData.mainLevel === 8);
  await one.pass(2500);
  const beside = async (window: string): Promise<void> => {
    one.find(`${window}.bgImg`)!.dispatchEventWith(TouchEvent.TAP);
    await one.until(() => !one.find(window));
    await one.pass(300);
  };
  return { ...one, switches: server.switches, player, beside };
}

test('the factory works off what there is, and a skill makes heroes stronger', async () => {
  const { player, switches, beside, tap, text, until, pass } = await enter();
  const ROW = 'ProcessingFactory.queueGp[2]';
  const openFactory = async (toDo: string): Promise<void> => {
    tap(`${VIEW}.btnFactory`);
    await until(() => text(`${ROW}.cstResNo0`) === toDo);
    await pass(500);
  };
  await openFactory('1500/500');
  await beside('ProcessingFactory');
  homesteadOf(player).queues![3]!.etime -= 61;
  await openFactory('1000/500');
  const food = player.count('p', FOOD);
  const shown = vi.spyOn(App.AlertManger, 'showPrize');
  switches.behave(P.HOMESTEAD_GOT_UP, { refuse: 30_001, times: 1 });
  tap(`${ROW}.btnGetRes`);
  await pass(500);
  expect([player.count('p', FOOD), text(`${ROW}.cstResNo1`)]).toEqual([food, '50']);
  tap(`${ROW}.btnGetRes`);
  tap(`${ROW}.btnGetRes`);
  await until(() => text(`${ROW}.cstResNo1`) === '0');
  expect(player.count('p', FOOD)).toBe(food + 50);
  expect(shown.mock.lastCall).toMatchObject([{ type: ResType.Prop, id: FOOD, num: 50 }]);
  await beside('ProcessingFactory');

  const hero = Object.values(player.data.heroes)[0]!;
  const before = combatantOf(player, hero, 1).stats.hp_max;
  tap(`${VIEW}.btnScience`);
  await until(() => text('ScienceView.outputTxt') === '+2.7%');
  await pass(500);
  tap('ScienceView.upgradeBtn');
  tap('ScienceView.upgradeBtn');
  await until(() => text('ScienceView.outputTxt') === '+3.0%');
  expect(homesteadOf(player).levels[Type.SciHp]).toBe(10);
  expect(combatantOf(player, hero, 1).stats.hp_max).toBeGreaterThan(before);
  expect(text('ScienceView.hskill4[0].levelTxt')).toBe('10');
  // As far as the academy.
  tap('ScienceView.upgradeBtn');
  await pass(500);
  expect(homesteadOf(player).levels[Type.SciHp]).toBe(10);
});

test('a wild monster is beaten, a chest opened, and a friend robbed', async () => {
  const { player, switches, tap, text, find, until, pass, drop } = await enter();
  tap(`${VIEW}.btnBattle`);
  const wilds = (): HomesteadWildMainView => find('HomesteadWildMainView') as HomesteadWildMainView;
  await until(() => wilds()?.spawns.size === 3);
  tap('HomesteadWildMainView.searchBtn');
  await until(() => find('YesOrNoAlert.yesBtn'));
  await pass(500);
  tap('YesOrNoAlert.yesBtn');
  await until(() => wilds().spawns.size === 6);
  const all = [...wilds().spawns.values()];
  const chest = all.find(({ kind }) => kind === 3)!;
  const monster = all.find(({ kind }) => kind === 1)!;
  chest.dispatchEventWith(TouchEvent.TAP);
  // Whoever is met before the answer stays.
  monster.dispatchEventWith(TouchEvent.TAP);
  await until(() => wilds().spawns.size === 5);
  expect([chest.parent, wilds().security, monster.parent !== null]).toEqual([null, 0, true]);
  await until(() => find('CommonPrizeView.confirmBtn'));
  await pass(800);
  tap('CommonPrizeView.confirmBtn');
  await until(() => !find('CommonPrizeView'));
  await pass(500);

  const food = player.count('p', FOOD);
  tap('HomesteadWildMainView.fightBtn');
  await until(() => find('BattleLineupView2'));
  await pass(1000);
  tap('BattleLineupView2.saveBtn');
  await until(() => find('BattleEndView.okBtn'));
  await pass(3000);
  tap('BattleEndView.okBtn');
  await until(() => wilds().spawns.size === 4);
  expect([wilds().security, player.count('p', FOOD), monster.parent]).toEqual([5, food - 50, null]);

  // A chest is opened although the answer gets lost: tapped again it is refused, and goes.
  const { count, areas } = homesteadOf(player).wilds!;
  const place = [1, 2, 3, 4, 5].find((one) => !wilds().spawns.has(one))!;
  areas[1]!.found.push({ id: 100 * (count + 1) + place, find: 109 });
  wilds().refreshData();
  await until(() => wilds().spawns.size === 5);
  switches.behave(P.HOMESTEAD_OPENBOX_UP, { delay: 60_000, times: 1 });
  wilds().spawns.get(place)!.dispatchEventWith(TouchEvent.TAP);
  await pass(9000);
  wilds().spawns.get(place)!.dispatchEventWith(TouchEvent.TAP);
  await until(() => wilds().spawns.size === 4);

  tap('HomesteadWildMainView.closeBtn');
  await until(() => find(VIEW));
  await pass(1000);
  tap(`${VIEW}.btnVisit`);
  await until(() => find('HomesteadVisitListView.list[0].visitBtn'));
  await pass(500);
  // A robber's name is shown as it is.
  homesteadOf(player).robberies!.list = [{ at: player.now - 60, name: '<b>Bo</b>', resource: 3, taken: 20, lost: 10 }];
  tap('HomesteadVisitListView.tab2');
  await until(() => text('HomesteadVisitListView.list[0]').includes('<b>Bo</b>'));
  expect(text('HomesteadVisitListView.list[0]')).toContain('Wheat*10');
  await pass(500);
  tap('HomesteadVisitListView.tab1');
  await until(() => find('HomesteadVisitListView.list[0].visitBtn'));
  await pass(500);
  tap('HomesteadVisitListView.list[0].visitBtn');
  await until(() => HomesteadData.friendUid);
  await pass(2500);
  const view = find(VIEW) as HomesteadMainView;
  const { 3: wheat } = { ...homesteadOf(player).res };
  view.cstItem[1]!.getRes();
  view.cstItem[1]!.getRes();
  await until(() => homesteadOf(player).res[3] !== wheat);
  await pass(1000);
  expect((view.cstItem[1]!.cstData!.s as Store).a).toBe(0);
  // Packs are as large as at home, and whoever buys one stays.
  tap(`${VIEW}.head.crystalBtn`);
  await until(() => text('HomesteadBuyView.amountTxt') === '900');
  await pass(500);
  tap('HomesteadBuyView.buyBtn');
  await until(() => find('CommonPrizeView.confirmBtn'));
  await pass(800);
  tap('CommonPrizeView.confirmBtn');
  await pass(800);
  expect(view.isSelf).toBe(false);
  // The way home outlives a line that breaks.
  switches.behave(P.HOMESTEAD_SHOW_UP, { delay: 60_000, times: 1 });
  tap(`${VIEW}.backBtn`);
  await pass(500);
  drop();
  await until(() => HomesteadData.mainLevel === 8 && view.isSelf);
  expect(HomesteadData.RESXIAOMAI).toBe(homesteadOf(player).res[3]);
  // Of the friend's farms and skills nothing is left at home.
  expect(view.cstItem[5]!.cstData4.map(({ b }) => b)).toEqual([Type.SciHp]);
  expect(view.cstItem[1]!.tab2.takesTouch).toBe(false);
});

test('health that cannot be read tells of nobody', () => {
  for (const broken of ['', '[[0,1', 'null', '{"a":1}', '[5]']) expect(readHealth(broken).size).toBe(0);
  expect(readHealth('[[0,2,90,30]]').get(2)).toEqual({ most: 90, left: 30 });
});
