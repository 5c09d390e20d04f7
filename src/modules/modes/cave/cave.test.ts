import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { cavePlans, MokuPoinTypeCons as Kind } from './cavePlans';
import { EventConst } from '#data/EventConst';
import { CityUtil } from '#modules/main/api';
import { ProtocolType as P } from '#net/ProtocolType';
import { startGame } from '#tests/driver/game';
import type { MokuGuankaView } from './MokuGuankaView';
import { MokuUtil } from './MokuUtil';

let game: Awaited<ReturnType<typeof startGame>> | undefined;
afterEach(async () => {
  await game?.end();
  game = undefined;
});

const strong = [502, 503, 504, 507, 511, 520].map((role) => ({ role, level: 100, tier: 5 }));
const MAP = 'MokuGuankaView';
const CAVE = 4;

/** From the town's building into the first cave, with a team chosen by taps. */
async function enter(stage: number) {
  const one = (game = await startGame({ start: { level: 65, stage, heroes: strong, isBack: true } }));
  const { tap, until, find, pass } = one;
  const server = await one.server.game();
  await one.login();
  await until(() => find('CityView'));
  await pass(500);
  CityUtil.clickBuilding(CAVE);
  await until(() => find('MokuLineupView.heroList[5]'));
  await pass(500);
  const { data } = server.player(GlobalData.selfRoleVo.uid)!;

  // Whoever is tapped comes or goes; a sixth hero finds no place.
  for (const at of [0, 1, 2, 0, 3, 0, 4, 5]) {
    tap(`MokuLineupView.heroList[${at}]`);
    // oxlint-disable-next-line no-await-in-loop -- one after the other
    await pass(300);
  }
  // A refused team can be saved again, or left by the bar below.
  server.switches.behave(P.HERO_EMBATTLE_UP, { refuse: 30_001, times: 1 });
  tap('MokuLineupView.saveBtn');
  await pass(500);
  expect([data.lineups[17], one.middle('MokuView.closeBtn')]).toEqual([undefined, expect.anything()]);
  tap('MokuLineupView.saveBtn');
  await until(() => !find('MokuLineupView') && find('MokuView.listG[14].container'));
  await pass(500);
  tap('MokuView.listG[14].container');
  await until(() => find(MAP));
  const view = find(MAP) as MokuGuankaView;
  // The second of two quick taps on the cave; the map moves to its begin all the same.
  tap(`${MAP}.mapSco`);
  await pass(1200);
  expect(view.mapG.scrollY).toBeGreaterThan(500);
  /** Goes to a point as a finger would: scrolls there, and taps. */
  const goTo = async (point: number): Promise<void> => {
    await pass(1200);
    const item = view.points.get(point)!;
    view.mapG.scrollY = view.pointG.y + item.y - 450;
    App.StageUtils.getStage().layoutAll();
    tap(`${MAP}.pointG[${point - 1}].container`);
  };
  const challenge = async (): Promise<void> => {
    await until(() => find('MokuEnemyView.fightBtn'));
    await pass(500);
    tap('MokuEnemyView.fightBtn');
  };
  return { ...one, switches: server.switches, data, view, goTo, challenge };
}

/** A way to the boss on which nobody sells anything. */
function wayUp({ points }: MokuGuankaView): number[] {
  const { ways } = cavePlans[MokuUtil.planId - 1]!;
  const sellers: readonly number[] = [Kind.BUSINESSMAN, Kind.SENIRO_BUSINESSMAN];
  const from = (point: number): number[] | null => {
    if (point === 37) return [37];
    if (sellers.includes(points.get(point)!.kind)) return null;
    for (const next of ways[point - 1]!) {
      const rest = from(next);
      if (rest) return [point, ...rest];
    }
    return null;
  };
  return from(1)!;
}

test('a cave from the choice of the team to the chest behind the boss, with fights watched and skipped', async () => {
  const { data, view, goTo, challenge, tap, text, until, find, pass } = await enter(60);
  expect(data.lineups[17]!.heroes.every((hero) => hero > 0)).toBe(true);
  const [first, ...way] = wayUp(view);

  // The first fight is watched. What it has cost is seen only after it.
  await goTo(first!);
  await challenge();
  await until(() => find('BattleView'));
  expect([text(`${MAP}.stepTxt`), MokuUtil.passPointsArr]).toEqual(['21', [1]]);
  App.MessageCenter.dispatch(EventConst.BATTLE_END);
  await until(() => !find('BattleView') && !find('MokuEnemyView'));

  tap(`${MAP}.skipBtn`);
  await until(() => view.skipBtn.selected);
  for (const point of way) {
    /* oxlint-disable no-await-in-loop -- step by step */
    await goTo(point);
    await until(() => MokuUtil.passPointsArr.includes(point) || find('MokuEnemyView') || find('CommonPrizeView'));
    if (find('MokuEnemyView')) {
      await challenge();
      await until(() => find('BattleEndView.okBtn')?.visible);
      await pass(1500);
      tap('BattleEndView.okBtn');
      await until(() => !find('BattleEndView') && !find('MokuEnemyView'));
    } else if (find('CommonPrizeView')) {
      await pass(800);
      tap('CommonPrizeView.confirmBtn');
      await until(() => !find('CommonPrizeView'));
    }
    /* oxlint-enable no-await-in-loop */
  }
  expect([data.cave!.map!.passed, view.extraShopG.visible]).toEqual([[first, ...way], true]);

  // Behind the boss is the way out, and a chest before the cave.
  await pass(500);
  view.mapG.scrollY = 0;
  tap(`${MAP}.pointG[36].effectG`);
  await until(() => find('YesOrNoAlert.yesBtn'));
  await pass(500);
  tap('YesOrNoAlert.yesBtn');
  await until(() => !find(MAP) && data.cave!.cleared === 1);
  await pass(500);
  const scrolls = data.bag.p[5] ?? 0;
  tap('MokuView.listG[14].container');
  await until(() => find('CommonPrizeView.confirmBtn'));
  expect(data.bag.p[5]).toBe(scrolls + 1);
  await pass(800);
  tap('CommonPrizeView.confirmBtn');
  await pass(800);
  tap('MokuView.closeBtn');
  await until(() => !find('MokuView'));
});

test.each([
  ['refused', { refuse: 30_001, times: 1 }],
  ['lost', { silent: true, times: 1 }],
])('a fight counts although its report is %s', async (_, behaviour) => {
  const { data, view, switches, goTo, challenge, tap, until, find, pass } = await enter(200);
  switches.behave(P.SCENE_FIGHT_UP, behaviour);
  await goTo(1);
  await challenge();
  await until(() => data.cave?.map?.passed.length);
  await until(() => !find('MokuEnemyView'));
  const hurt = Object.entries(data.cave!.left).find(([, left]) => left < 1)!;
  const { hp, hpMax } = view.heads.get(Number(hurt[0]))!.vo;
  expect([hp / hpMax, find('BattleView'), App.isBattle]).toEqual([expect.closeTo(hurt[1], 2), null, false]);

  // What a chest held is there although the answer was lost; the next tap shows that it was opened.
  switches.behave(P.DUNGEON_TRIGGEREVENTDUNGEON_UP, { delay: 60_000, times: 1 });
  const chest = [...view.points.values()].find(({ kind, state }) => state === 1 && kind === Kind.TREASURE_CHEST)!;
  const { point_id: point } = chest.info;
  await goTo(point);
  await until(() => data.cave!.map!.passed.length === 2);
  await pass(9000);
  expect(MokuUtil.passPointsArr).toEqual([1]);
  tap(`${MAP}.pointG[${point - 1}].container`);
  await until(() => MokuUtil.passPointsArr.length === 2 && view.points.get(point)?.state === 2);
});
