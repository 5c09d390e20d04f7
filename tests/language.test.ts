import { afterEach, expect, test } from 'vitest';
import { rowsOf } from '#content/tables/rows';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ViewConst } from '#data/ViewConst';
import type { Group } from '#engine/Group';
import { startGame } from '#tests/driver/game';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game.end());

test('every language reaches all that is on the screen while the game runs', async () => {
  game = await startGame({ start: { level: 30, stage: 40 } });
  await game.login();
  await game.until(() => game.text('MainView').includes('Heroes'));
  const screens = ['MainView', 'CityView', 'MainIconView'];
  const lines = (): string[] => screens.flatMap((view) => game.text(view).split('\n'));
  const messages = rowsOf('BaseMessagesList') as Record<string, string>[];
  const before = new Set(lines());
  const known = messages.filter(({ message_en = '' }) => before.has(message_en));
  expect(known.length).toBeGreaterThan(20);
  for (const language of ['zh_TW', 'zh_CN', 'th', 'vi', 'ko', 'ja', 'en']) {
    App.ControllerManager.open('BaseTipController', ViewConst.LangSwitchView);
    await game.pass(1000);
    const choice = (game.find('LangSwitchView.cellList1') as Group).children.findIndex(({ name }) => name === language);
    game.tap(`LangSwitchView.cellList1[${choice}]`);
    await game.until(() => GlobalData.LANGUAGE === language && !game.views().includes('LangSwitchView'));
    await game.pass(1000);
    const own = new Set(messages.map((row) => row[`message_${language}`]));
    const foreign = lines().filter((line) => !own.has(line) && known.some(({ message_en }) => message_en === line));
    expect([language, foreign]).toEqual([language, []]);
  }
});
