import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { startGame } from '#tests/driver/game';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game.end());

const GUILD_COIN = 14;

/** Until a window stands. */
async function comes(view: string): Promise<void> {
  await game.until(() => game.views().includes(view), view);
  await game.pass(700);
}
async function tap(path: string): Promise<void> {
  await game.until(() => game.find(path), path);
  game.tap(path);
  await game.pass(400);
}
async function begin(start: object): Promise<void> {
  game = await startGame({ start: { level: 23, ...start } });
  await game.main.onAddToStage();
  await game.login();
  await tap('MainView.guildBtn');
  await comes('GuildJoinView');
}

test('a player joins a guild of neighbours, signs in, reads its log, leaves, and finds the way back', async () => {
  await begin({});
  await tap('GuildJoinView.recommendList[0].applyBtn');
  await comes('GuildMenuView');
  await tap('GuildMenuView.datingBtn');
  await comes('GuildMainView');
  expect(game.text('GuildMainView.nameTxt')).toBe(GlobalData.selfRoleVo.guild_name);
  expect(game.text('GuildMainView.listC')).toMatch(/Leader[^]*Deputy[^]*Member/);
  await tap('GuildMainView.signBtn');
  await game.until(() => App.BagData.getNumsInBag(2, GUILD_COIN) === 20, 'the coins');
  await tap('CommonPrizeView.confirmBtn');
  expect(game.text('GuildMainView.timeTxt')).toMatch(/^\d\d:\d\d:\d\d$/);
  await tap('GuildMainView.logBtn');
  await game.until(() => /checked in\]/.test(game.text('BaseTipMainView')), 'the log');
  await game.pass(500);
  App.ControllerManager.close('BaseTipController');
  await tap('GuildMainView.exitBtn');
  await tap('YesOrNoAlert.yesBtn');
  await game.until(() => !game.views().includes('GuildMenuView') && GlobalData.selfRoleVo.guild_id === 0, 'the town');
  await game.pass(300);
  await tap('MainView.guildBtn');
  await comes('GuildJoinView');
});

test('a player founds a guild, and a refused name leaves the form as it was typed', async () => {
  await begin({ vip: 1, rewards: { d: 100 } });
  await tap('GuildJoinView.tabBtn1');
  const field = game.find('GuildJoinView.nameTxt') as unknown as { text: string };
  // The client lets it pass, the server doesn't.
  field.text = '\u202eOwls';
  await tap('GuildJoinView.createBtn');
  await game.pass(1000);
  expect([game.views().includes('GuildJoinView'), field.text]).toEqual([true, '\u202eOwls']);
  field.text = 'Owls';
  await tap('GuildJoinView.createBtn');
  await comes('GuildMenuView');
  expect(GlobalData.selfRoleVo).toMatchObject({ guild_name: 'Owls', guild_position: 1, guild_level: 1 });
  await tap('GuildMenuView.datingBtn');
  await comes('GuildMainView');
  await tap('GuildMainView.settingBtn');
  await comes('GuildSettingView');
  await tap('GuildSettingView.stateBtn');
  await tap('GuildSettingView.stateBtn0');
  await game.until(() => game.text('GuildSettingView.stateTxt') === 'By approval');
  await tap('GuildSettingView.renameBtn');
  const name = game.find('GuildSettingView.newNameTxt') as unknown as { text: string };
  name.text = 'Far too long';
  await tap('GuildSettingView.renameOkBtn');
  expect(game.views()).toContain('GuildSettingView');
  name.text = 'Bats';
  await tap('GuildSettingView.renameOkBtn');
  await game.until(() => game.text('GuildMainView.nameTxt') === 'Bats' && GlobalData.selfRoleVo.guild_name === 'Bats');
});
