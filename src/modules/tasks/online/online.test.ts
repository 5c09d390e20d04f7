import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { EventConst } from '#data/EventConst';
import { BaseOnlineGiftList } from '#data/tables';
import { ProtocolType as P } from '#net/ProtocolType';
import { evening } from '#tests/driver/evening';
import { startGame } from '#tests/driver/game';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game.end());

test('a gift that is due is claimed once, and the next one is counted down', async () => {
  game = await startGame({ start: { level: 5, stage: 5 } });
  await game.login();
  const { until, pass, tap, text, find } = game;
  await until(() => find('MainView.zhanyiBtn'));
  const server = await game.server.game();
  const online = { seconds: 301, seen: Math.floor(evening() / 1000), taken: 0 };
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

test('when all are taken, the gifts for levels come into their place', async () => {
  game = await startGame({ start: { level: 30, stage: 30 } });
  await game.login();
  const { until, pass, tap, text, find, views } = game;
  await until(() => find('MainView.zhanyiBtn'));
  const own = (await game.server.game()).player(GlobalData.selfRoleVo.uid)!;
  const last = Object.keys(BaseOnlineGiftList.list).length;
  // One claim takes both.
  own.data.online = { seconds: 1e6, seen: 0, taken: last - 2 };
  await pass(1000);
  tap('MainView.zhanyiBtn');
  await until(() => text('OnlineRewardsView.timeTxt') === 'Claim');
  await pass(1000);
  tap('OnlineRewardsView.giftC');
  await until(() => find('OnlineRewardsPreView'));
  await pass(1000);
  tap('OnlineRewardsPreView.getBtn');
  await until(() => text('OnlineRewardsView.levelTxt') === 'Claim', 'the gift for level 10');
  expect(views()).not.toContain('OnlineRewardsPreView');
  // Those that can be claimed come first, then the next level's, and at the end nothing.
  const claim = (at: number) => App.Socket.send({ c: P.ACTIVITY_GOTPRIZES_UP, aid: 111, aiid: 11_100 + at });
  for (const at of [1, 2, 3]) claim(at);
  App.MessageCenter.dispatch(EventConst.LEVEL_UP_UPDATE);
  await until(() => text('OnlineRewardsView.levelTxt') === 'Lv. 40');
  own.data.level = 60;
  for (const at of [4, 5, 6]) claim(at);
  App.MessageCenter.dispatch(EventConst.LEVEL_UP_UPDATE);
  await until(() => !views().includes('OnlineRewardsView'));
});
