import { afterAll, beforeAll, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { GameEvent } from '#data/GameEvent';
import { ProtocolType as P } from '#net/ProtocolType';
import type { Player } from '#server/game/Player';
import { startGame } from '#tests/driver/game';
import { bonusOf } from './bonusOf';
import type { HeroCollectProfessionView } from './HeroCollectProfessionView';
import type { HeroCollectSkillView } from './HeroCollectSkillView';

let game: Awaited<ReturnType<typeof startGame>>;
let player: Player;
/** A warrior with 6 stars, who was found with 5, and one who stays with 5. */
const [SIX, LINE] = [602, 502];

beforeAll(async () => {
  game = await startGame({ start: { level: 60, stage: 60, heroes: [SIX], rewards: { p: { 37: 300, 40: 300 } } } });
  await game.login();
  App.GuideUtils.currGuideId = 100;
  await game.until(() => App.HeroData.indexArr.length);
  player = (await game.server.game()).player(GlobalData.selfRoleVo.uid)!;
});
afterAll(() => game.end());

const tap = async (path: string, ms = 600): Promise<void> => {
  game.tap(path);
  await game.pass(ms);
};
const isSeen = (path: string): boolean => game.find(path)?.visible ?? false;
const points = (): number => player.count('p', 37);

test('the hall pays the points for new stars once, and says which heroes brought them', async () => {
  const before = points();
  App.ControllerManager.open('HeroCollectController');
  await game.until(() => game.views().includes('HeroCollectAwardView'));
  await game.pass(600);
  const due = Number(game.text('HeroCollectAwardView.totalTxt'));
  expect(due).toBeGreaterThan(0);
  game.tap('HeroCollectAwardView.okBtn');
  game.tap('HeroCollectAwardView.okBtn');
  await game.pass(800);
  expect([points(), game.text('HeroCollectView.numTxt1')]).toEqual([before + due, String(before + due)]);
  await tap('HeroCollectView.topBtn');
  expect(game.views()).toContain('HeroCollectTopUnlockView');
  await tap('HeroCollectTopUnlockView.okBtn');
  expect([isSeen('HeroCollectView.dianImg1'), isSeen('HeroCollectView.dianImg99')]).toEqual([true, true]);
});

test('a card is lit once, however often it is tapped; answers for other halls change nothing', async () => {
  await tap('HeroCollectView.proBtn1');
  const view = game.find('HeroCollectProfessionView') as HeroCollectProfessionView;
  const at = view.cardList.findIndex(({ mPrizeVo }) => mPrizeVo.id === LINE);
  const card = `HeroCollectProfessionView.heroList.[${at}]`;
  const states = (): number[] => view.cardList.map(({ state }) => state);
  const before = states();
  expect(before[at]).toBe(1);
  for (const late of [{ d: 2, a: [], c: [] }, [{ a: 0, b: 1, d: 0, e: 1, s: 0 }]])
    App.MessageCenter.dispatch(P.HEROBASE_PROFESSIONBASESHOW_DOWN, late, 0);
  expect(states()).toEqual(before);

  const diamonds = player.data.diamonds;
  view.heroList.scrollY = Math.floor(at / 3) * 280;
  game.tap(card);
  game.tap(card);
  await game.until(() => game.views().includes('HeroCollectEffectView'));
  await game.until(() => !game.views().includes('HeroCollectEffectView'));
  expect([states()[at], player.data.diamonds - diamonds, game.text('HeroCollectProfessionView.numTxt')]).toEqual([
    2,
    50,
    `Lit up: 1/${view.cardList.length}`,
  ]);
  await tap('HeroCollectProfessionView.closeBtn');
});

test('bonuses raise the stats of heroes at once, on the client and in fights', async () => {
  const hero = App.HeroData.indexArr.find(({ role_id }) => role_id === SIX)!;
  const share = (): number => App.HeroData.getPropertyValue('hp_max', hero).hero_base ?? 0;
  const kept = (): number => App.HeroData.memberList[hero.urid]?.hp_max ?? 0;
  const [shareBefore, before] = [share(), kept()];
  await tap('HeroCollectView.kejiBtn2');
  const view = game.find('HeroCollectSkillView') as HeroCollectSkillView;
  await tap('HeroCollectSkillView.tabC.[0]');
  await tap('HeroCollectSkillView.levelUpBtn');
  // No profession goes beyond what all heroes have.
  expect(view.levels?.map(({ d }) => d)).toEqual([0, 0, 0, 0, 0, 0]);

  await tap('HeroCollectSkillView.tabC.[5]');
  await tap('HeroCollectSkillView.levelUpBtn');
  await tap('HeroCollectSkillView.tabC.[0]');
  // Its answer gets lost: the board finds out how it ended, and nobody pays for a second step.
  (await game.server.game()).switches.behave(P.HEROBASE_HEROOPERATIONOLOGY_UP, { silent: true, times: 1 });
  await tap('HeroCollectSkillView.levelUpBtn');
  await tap('HeroCollectSkillView.levelUpBtn', 10_000);
  if (!view.levels?.[0]?.d) await tap('HeroCollectSkillView.levelUpBtn');
  expect(view.levels?.map(({ d }) => d)).toEqual([1, 0, 0, 0, 0, 1]);
  // The bonuses are asked for again after each step, and that answer may take its time.
  await game.until(() => share() > shareBefore && kept() > before, 'stronger heroes');

  const crystals = player.count('p', 40);
  await tap('HeroCollectSkillView.resetBtn');
  await tap('AlertSkin.yesBtn');
  expect([view.levels?.[0]?.d, player.count('p', 40)]).toEqual([0, crystals + 10]);
  await tap('HeroCollectSkillView.closeBtn');
  await tap('HeroCollectView.closeBtn');
  expect(game.views()).not.toContain('HeroCollectView');
});

test('a press that moves the map or ends elsewhere opens no building', async () => {
  App.ControllerManager.open('HeroCollectController');
  await game.until(() => game.find('HeroCollectView.proBtn1'));
  await game.pass(600);
  const { touches } = App.StageUtils.getStage();
  const [from, to] = ['proBtn3', 'proBtn4'].map((isle) => game.middle(`HeroCollectView.${isle}`));
  touches.begin(1, from!.x, from!.y);
  touches.end(1, to!.x, to!.y);
  expect(game.views()).not.toContain('HeroCollectProfessionView');
  await tap('HeroCollectView.proBtn3');
  expect(game.views()).toContain('HeroCollectProfessionView');
  App.ControllerManager.close('HeroCollectController');
  App.SendEvent.dispatchEventWith(GameEvent.HERO_COLLECT_MAIN_UPDATE, false, {});
});

test.each([
  [1, 0, { value: '0% (+1.2%)', cost: [40, 10], skills: 2 }],
  [1, 3, { value: '3.6% (+1.2%)', cost: [40, 25], skills: 2 }],
  [1, 25, { value: '30%', cost: undefined, skills: 2 }],
  [99, 0, { value: '0% (+0.2%)', cost: [37, 20], skills: 0 }],
])('the bonus of building %i at level %i', (building, level, { value, cost, skills }) => {
  const bonus = bonusOf(building, level);
  expect(bonus.effects[0]?.value.replaceAll(/<[^>]*>/g, '')).toBe(value);
  expect([bonus.cost && [bonus.cost.id, bonus.cost.num], bonus.skills.length]).toEqual([cost, skills]);
});
