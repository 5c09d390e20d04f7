import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { startGame } from '#tests/driver/game';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game.end());

test('a player arrives in the town, is led through the first days, and finds everything again after a switch', async () => {
  game = await startGame({ start: { level: 12, stage: 6, vip: 1 } });
  await game.main.onAddToStage();
  for (let life = 0; life < 2; life += 1) {
    await game.login();
    await game.until(() => game.find('MainIconView.wonderBtn')?.stage);
    expect([game.text('TopHeadPanel.levelTxt'), game.text('TopHeadPanel.jinbiTxt')]).toEqual(['12', '500']);
    // Two stages to clear, and between them a feature to look at.
    if (life === 0) {
      await game.until(() => GlobalData.guideId3days === 1021);
      game.tap('MainIconView.txtC');
    }
    await game.until(() => game.text('MainIconView.txtC') && GlobalData.guideId3days === 1041);
    await game.pass(200);
    App.SendEvent.dispatchEventWith('ACCOUNT_SWITCH');
    expect(game.find('MainIconView')).toBeNull();
  }
});
