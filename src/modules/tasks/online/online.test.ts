import { afterEach, expect, test } from 'vitest';
import { GlobalData } from '#core/GlobalData';
import { startGame } from '#tests/driver/game';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game.end());

test('a gift that is due is claimed once, and the next one is counted down', async () => {
  game = await startGame({ start: { level: 5, stage: 5 } });
  await game.main.onAddToStage();
  await game.login();
  const { until, pass, tap, text, find } = game;
  await until(() => find('MainView.zhanyiBtn'));
  const server = await game.server.game();
  const online = { seconds: 301, seen: Math.floor(Date.now() / 1000), taken: 0 };
  server.player(GlobalData.selfRoleVo.uid)!.data.online = online;
  await pass(1000);
  tap('MainView.zhanyiBtn');
  await until(() => text('OnlineRewardsView.timeTxt') === 'Claim');
  await pass(1000);
  // It hangs in the campaign, also after a visit to another area.
  tap('MainView.cityBtn');
  await pass(1000);
  tap('MainView.zhanyiBtn');
  await pass(1000);
  tap('OnlineRewardsView.giftC');
  await until(() => find('OnlineRewardsPreView'));
  await pass(1000);
  const { gold } = GlobalData.selfRoleVo;
  tap('OnlineRewardsPreView.getBtn');
  await until(() => GlobalData.selfRoleVo.gold >= gold + 8000);
  await until(() => /^00:0[67]:/.test(text('OnlineRewardsView.timeTxt')));
  expect([online.taken, text('OnlineRewardsPreView.list[1].timeTxt')]).toEqual([1, text('OnlineRewardsView.timeTxt')]);
});
