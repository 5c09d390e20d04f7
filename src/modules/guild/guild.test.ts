import { afterEach, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { GameEvent } from '#data/GameEvent';
import type { Button } from '#engine/Button';
import { bossesOf } from '#server/game/guild/boss';
import { startGame } from '#tests/driver/game';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game.end());

const [GUILD_COIN, BOSS_LINEUP] = [14, 8];

/** Until a window stands. */
async function comes(view: string): Promise<void> {
  await game.until(() => game.views().includes(view), view);
  await game.pass(700);
}
const tap = (path: string) => game.press(path);
async function begin(start: object): Promise<void> {
  game = await startGame({ start: { level: 23, ...start } });
  await game.login();
  await tap('MainView.guildBtn');
  await comes('GuildJoinView');
}

/** In a guild of neighbours, on its base, with a team for its boss. */
async function enter(): Promise<void> {
  const heroes = [502, 504, 507].map((role) => ({ role, level: 100, tier: 5 }));
  await begin({ level: 40, heroes, rewards: { d: 500, g: 100_000 } });
  const { data } = (await game.server.game()).player(GlobalData.selfRoleVo.uid)!;
  data.lineups[BOSS_LINEUP] = { heroes: [...Object.keys(data.heroes).map(Number), 0, 0, 0], pets: [0] };
  await tap('GuildJoinView.recommendList[0].applyBtn');
  await comes('GuildMenuView');
}

test('a player joins a guild of neighbours, signs in, reads its log, leaves, and finds the way back', async () => {
  await begin({});
  const said = vi.spyOn(App.AlertManger, 'show');
  await tap('GuildJoinView.recommendList[0].applyBtn');
  await comes('GuildMenuView');
  expect(said.mock.calls.map(([, text]) => text)).toContain(`Welcome to ${GlobalData.selfRoleVo.guild_name}!`);
  said.mockRestore();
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
  // The server keeps the player waiting as long as the client says.
  await tap('GuildJoinView.recommendList[0].applyBtn');
  await game.until(() => /in (02:00:00|01:59:5\d)\.[^]*The wait is 2 h/.test(game.text('YesOrNoAlert')), 'the wait');
});

test('whoever is sent away while in the camp is led out, and reads why', async () => {
  await enter();
  await tap('GuildMenuView.datingBtn');
  await comes('GuildMainView');
  const said = vi.spyOn(App.AlertManger, 'show');
  const server = await game.server.game();
  const player = server.player(GlobalData.selfRoleVo.uid)!;
  server.guilds.leave(server.guilds.of(player)!, player.data.id, true);
  server.settle();
  await game.until(() => !game.views().some((view) => view.startsWith('Guild')), 'the town');
  expect(said.mock.calls.map(([, text]) => text)).toEqual([
    expect.stringMatching(/^You were removed from the guild [\w ]+\./),
  ]);
  said.mockRestore();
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
  const server = await game.server.game();
  expect(GlobalData.selfRoleVo.guild_flag).toBe(server.guilds.get(GlobalData.selfRoleVo.guild_id)?.data.flag);
  await tap('GuildMainView.settingBtn');
  await comes('GuildSettingView');
  await tap('GuildSettingView.stateC');
  await tap('GuildSettingView.stateBtn0');
  await game.until(() => game.text('GuildSettingView.stateTxt') === 'By approval');
  expect(game.find('GuildSettingView.dropC')).toHaveProperty('visible', false);
  await tap('GuildSettingView.renameBtn');
  const name = game.find('GuildSettingView.newNameTxt') as unknown as { text: string };
  name.text = '';
  await tap('GuildSettingView.renameOkBtn');
  expect(game.views()).toContain('GuildSettingView');
  // It takes no more letters than a name may have.
  name.text = 'Bats and Owls';
  expect(name.text).toBe('Bats and');
  // Another guild is called so.
  name.text = 'Teapots';
  await tap('GuildSettingView.renameOkBtn');
  await game.pass(1000);
  expect([game.views().includes('GuildSettingView'), name.text]).toEqual([true, 'Teapots']);
  name.text = 'Bats';
  await tap('GuildSettingView.renameOkBtn');
  await game.until(() => game.text('GuildMainView.nameTxt') === 'Bats' && GlobalData.selfRoleVo.guild_name === 'Bats');
  expect(game.views()).not.toContain('GuildSettingView');
});

test('a player beats the guild boss, opens a chest of his treasure, and finds the next boss', async () => {
  await enter();
  const server = await game.server.game();
  const book = bossesOf(server.guilds.of(server.player(GlobalData.selfRoleVo.uid)!)!);
  Object.assign(book, { chapter: 1, hp: 1000, hurts: {}, treasures: {} });
  // The list may come late: the window hears it for itself.
  GlobalData.guildBossListCacheData = null;
  await tap('GuildMenuView.bossBtn');
  await comes('GuildBossNewView');
  await game.until(() => game.text('GuildBossNewView.numTxt') === 'Attempts left: 4');
  expect([game.text('GuildBossNewView.levelTxt'), game.text('GuildBossNewView.hpBar')]).toEqual(['Stage 1', '2%']);
  await tap('GuildBossNewView.fightBtn');
  await comes('BattleLineupView2');
  await tap('BattleLineupView2.saveBtn');
  await comes('BattleEndView');
  await game.pass(3000);
  expect(App.BagData.getNumsInBag(2, GUILD_COIN)).toBe(33);
  await tap('BattleEndView.okBtn');
  await game.until(() => game.text('GuildBossNewView.numTxt') === 'Attempts left: 3');
  expect([game.text('GuildBossNewView.levelTxt'), game.find('GuildBossNewView.rightBtn')?.visible]).toEqual([
    'Stage 2',
    false,
  ]);
  await tap('GuildBossNewView.leftBtn');
  await game.pass(400);
  await tap('GuildBossNewView.rankBtn');
  await comes('GuildBossRankMainView');
  await game.until(() => game.text('GuildBossRankMainView.myC').includes('1000'));
  await tap('GuildBossRankMainView.closeBtn');
  await game.pass(300);
  await tap('GuildBossNewView.prizeBtn');
  await comes('GuildBossPrizeView');
  await tap('GuildBossPrizeView.listC[4].closeImg2');
  await comes('CommonPrizeView');
  await tap('CommonPrizeView.confirmBtn');
  expect(game.text('GuildBossPrizeView.listC[4]')).toContain(GlobalData.selfRoleVo.nickname);
  await tap('GuildBossPrizeView.closeBtn');
  await game.pass(300);
  await tap('GuildBossNewView.closeBtn');
  await game.until(() => !game.views().includes('GuildBossNewView'));
  expect(game.views()).toContain('GuildMenuView');
});

test('a player takes on orders, and gives to the workshop from the second day on', async () => {
  await enter();
  await tap('GuildMenuView.xuanshangBtn');
  await comes('GuildFactoryView');
  await game.until(() => (game.find('GuildFactoryView.refreshBtn') as Button | null)?.enabled);
  await tap('GuildFactoryView.refreshBtn');
  await game.until(() => game.text('GuildFactoryView.countTxt') === 'Orders: 3');
  await tap('GuildFactoryView.orderList[0].startBtn');
  await game.until(() => /\d\d:\d\d:\d\d/.test(game.text('GuildFactoryView.orderList[0].timeBar')));
  // What happened while the line was broken is there when it is back.
  const server = await game.server.game();
  server.player(GlobalData.selfRoleVo.uid)!.data.guildOrders!.list.pop();
  App.SendEvent.dispatchEventWith(GameEvent.RECONNECT_SUCCESS);
  await game.until(() => game.text('GuildFactoryView.countTxt') === 'Orders: 2', 'the orders that are left');
  await tap('GuildFactoryView.tabBtn1');
  expect(game.text('GuildFactoryView.joinTxt')).toMatch(/^You can donate in (1d 00:00:00|23:5\d:\d\d)$/);
  await tap('GuildFactoryView.tabBtn2');
  await game.until(() => game.text('GuildFactoryView.rankList').includes('Points'));
  await tap('GuildFactoryView.tabBtn3');
  await game.until(() => game.text('GuildFactoryView.myC').includes(GlobalData.selfRoleVo.guild_name));
  await tap('GuildFactoryView.closeBtn');
  expect(game.views()).not.toContain('GuildFactoryView');
});
