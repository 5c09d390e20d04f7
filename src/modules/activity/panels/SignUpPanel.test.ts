import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { EventConst } from '#data/EventConst';
import { ViewConst } from '#data/ViewConst';
import type { Node } from '#engine/Node';
import { startGame } from '#tests/driver/game';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game.end());

const SIGN = 'SignUpPanel.signBtn';
const player = async () => (await game.server.game()).player(GlobalData.selfRoleVo.uid)!;

test('the daily gift is taken from the town, once a day, and the thirtieth begins a new round', async () => {
  game = await startGame({ start: { level: 12, stage: 5 } });
  await game.login();
  const { until, pass, tap, text, find } = game;
  await until(() => find('MainIconView.wonderBtn')?.stage);
  const { data } = await player();
  Object.assign(data, { checkIns: 29, loginDays: 30 });
  await pass(1500);
  tap('MainIconView.wonderBtn');
  await until(() => text('SignUpPanel.countTxt') === '29/30');
  await pass(500);
  tap(SIGN);
  await until(() => find('CommonPrizeView.confirmBtn'));
  await until(() => text('SignUpPanel.countTxt') === '0/30');
  expect([data.checkIns, (find(SIGN) as Node & { enabled: boolean }).enabled]).toEqual([30, false]);
  await pass(500);
  tap('CommonPrizeView.confirmBtn');
  await pass(1500);
  tap('WonderfulActMainView.win.closeBtn');
  await until(() => !game.views().includes('WonderfulActMainView'));
  expect(App.ControllerManager.getController('WonderfulActController')).toBeNull();
});

test('whoever has taken the second gift is shown once which hero the next day brings', async () => {
  game = await startGame({ start: { level: 12, stage: 5 } });
  await game.login();
  const { until, pass, tap } = game;
  await until(() => game.find('MainIconView.wonderBtn')?.stage);
  Object.assign((await player()).data, { checkIns: 1, loginDays: 2 });
  await pass(1500);
  tap('MainIconView.wonderBtn');
  await until(() => game.text('SignUpPanel.countTxt') === '1/30');
  await pass(1000);
  const isShown = () => App.ViewManager.isShow(ViewConst.GuideView) && game.find('GuideView')?.visible;
  const shown = [Boolean(isShown())];
  const look = async () => {
    await pass(1000);
    shown.push(Boolean(isShown()));
  };
  tap(SIGN);
  await until(() => game.find('CommonPrizeView.confirmBtn'));
  await look();
  tap('CommonPrizeView.confirmBtn');
  await look();
  await pass(3000);
  await look();
  tap('WonderfulActMainView.win.closeBtn');
  await until(() => !game.views().includes('WonderfulActMainView'));
  await pass(1500);
  tap('MainIconView.wonderBtn');
  await until(() => game.text('SignUpPanel.countTxt') === '2/30');
  await look();
  expect(shown).toEqual([false, false, true, false, false]);
});

test('a gift whose answer was lost with the line shows as taken when the line is back', async () => {
  game = await startGame({ start: { level: 12, stage: 5 } });
  await game.login();
  const { until, text, tap } = game;
  await until(() => game.find('MainIconView.wonderBtn')?.stage);
  await game.pass(1500);
  tap('MainIconView.wonderBtn');
  await until(() => text('SignUpPanel.countTxt') === '0/30');
  (await player()).data.checkIns = 1;
  game.drop();
  await until(() => text('SignUpPanel.countTxt') === '1/30');
  expect((game.find(SIGN) as Node & { enabled: boolean }).enabled).toBe(false);
});

test('the tutorial leads to the first daily gift and on to the market', async () => {
  game = await startGame();
  await game.login();
  const { until, pass, tap } = game;
  const role = await player();
  role.data.guide = 40;
  App.SendEvent.dispatchEventWith('ACCOUNT_SWITCH');
  await pass(500);
  await game.login();
  /** What the hand points at. */
  const target = () =>
    (App.ViewManager.getView(ViewConst.GuideView) as unknown as { target: Node | null } | undefined)?.target;
  const isAt = (name: string) => () => target()?.name === name && target()?.stage;
  await until(isAt('wonderBtn'));
  await pass(600);
  tap('MainIconView.wonderBtn');
  await until(isAt('signBtn'));
  await pass(600);
  tap(SIGN);
  await until(isAt('confirmBtn'));
  expect([role.data.checkIns, role.data.guide]).toEqual([1, 41]);
  await pass(600);
  tap('CommonPrizeView.confirmBtn');
  await until(isAt('closeBtn'));
  await pass(600);
  let isLedOn = false;
  App.MessageCenter.addListener(EventConst.GUIDE11_START, () => (isLedOn = true));
  tap('WonderfulActMainView.win.closeBtn');
  await until(() => isLedOn);
});
