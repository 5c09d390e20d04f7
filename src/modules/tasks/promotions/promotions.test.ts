import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { ActType } from '#data/ActType';
import { startGame } from '#tests/driver/game';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game.end());

test('a new hero is announced after the login, and the way leads to the tavern', async () => {
  const calendar = { daysAhead: 0, dayLength: 86_400, events: [ActType.HeroSummon] };
  game = await startGame({ start: { level: 30, stage: 40 }, calendar });
  await game.login();
  const { until, pass, tap, views } = game;
  await until(() => views().includes('NewHeroAdvView'), 'the announcement');
  await pass(1000);
  tap('NewHeroAdvView.infoBtn');
  await until(() => views().includes('HeroInfoMainView'), 'the hero');
  App.ControllerManager.close('HeroInfoController');
  await pass(500);
  tap('NewHeroAdvView.goBtn');
  await until(() => views().includes('HeroSummonNewView'));
  await pass(500);
  expect(views()).not.toContain('NewHeroAdvView');
});
