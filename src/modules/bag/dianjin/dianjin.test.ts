import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { FunctionType } from '#data/FunctionType';
import type { TouchState } from './DianjinProxy';
import { ProtocolType } from '#net/ProtocolType';
import { startGame } from '#tests/driver/game';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game.end());

test('two touches are free each day, then the button and its red point rest', async () => {
  game = await startGame({ start: { level: 5, stage: 5 } });
  await game.login();
  await game.until(() => game.find('TopHeadPanel'));
  const isDue = () => App.FunctionData.getFuncIdStatus(FunctionType.GOLDPOINTING);
  await game.until(isDue);
  App.ControllerManager.open('DianjinController');
  for (const [left, label] of ['Free(2/2)', 'Free(1/2)'].entries()) {
    await game.until(() => game.text('DianjinView.getBtn1') === label, label);
    const { gold } = GlobalData.selfRoleVo;
    game.tap('DianjinView.getBtn1');
    await game.until(() => GlobalData.selfRoleVo.gold > gold, `the gold of touch ${left}`);
    await game.until(() => game.find('CommonPrizeView.confirmBtn'));
    await game.pass(500);
    game.tap('CommonPrizeView.confirmBtn');
    await game.pass(500);
  }
  expect(game.text('DianjinView.getBtn1')).toBe('Free');
  expect(game.text('DianjinView.countDownTxt')).toMatch(/^\d\d:\d\d:\d\d$/);
  await game.until(() => !isDue());

  // New sums are shown the next time; where nothing is counted down any more, the old countdown ends.
  const sum = game.text('DianjinView.numTxt1');
  const state: TouchState = {
    a: 0,
    b: App.getServerTime() + 60,
    c: { b: 7, cc: 1 },
    d: { b: 8 },
    e: { b: 9, ee: 1 },
    f: 0,
  };
  App.MessageCenter.dispatch(ProtocolType.MAIN_RECEIVEGOLD_DOWN, state);
  await game.pass(1500);
  expect([game.text('DianjinView.numTxt1'), game.text('DianjinView.countDownTxt')]).toEqual([sum, '00:00:00']);
});
