import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { FunctionType } from '#data/FunctionType';
import { startGame } from '#tests/driver/game';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game.end());

test('two touches are free each day, then the button and its red point rest', async () => {
  game = await startGame({ start: { level: 5, stage: 5 } });
  await game.main.onAddToStage();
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
});
