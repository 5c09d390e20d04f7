import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import type { Button } from '#engine/Button';
import { bossesOf } from '#server/game/guild/boss';
import { startGame } from '#tests/driver/game';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game.end());

const [GUILD_COIN, BOSS_LINEUP] = [14, 8];
const coins = (): number => App.BagData.getNumsInBag(2, GUILD_COIN);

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

/** In a guild of neighbours, on its base. */
async function begin(): Promise<void> {
  const heroes = [502, 504, 507].map((role) => ({ role, level: 100, tier: 5 }));
  game = await startGame({ start: { level: 40, heroes, rewards: { d: 500, g: 100_000 } } });
  await game.main.onAddToStage();
  await game.login();
  const { data } = (await game.server.game()).player(GlobalData.selfRoleVo.uid)!;
  data.lineups[BOSS_LINEUP] = { heroes: [...Object.keys(data.heroes).map(Number), 0, 0, 0], pets: [0] };
  await tap('MainView.guildBtn');
  await comes('GuildJoinView');
  await tap('GuildJoinView.recommendList[0].applyBtn');
  await comes('GuildMenuView');
}

test('a player beats the guild boss, opens a chest of his treasure, and finds the next boss', async () => {
  await begin();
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
  expect(coins()).toBe(33);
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

test('a player takes on orders, and gives to the workshop from his second day on', async () => {
  await begin();
  await tap('GuildMenuView.xuanshangBtn');
  await comes('GuildFactoryView');
  await game.until(() => (game.find('GuildFactoryView.refreshBtn') as Button | null)?.enabled);
  await tap('GuildFactoryView.refreshBtn');
  await game.until(() => game.text('GuildFactoryView.countTxt') === 'Orders：3');
  await tap('GuildFactoryView.orderList[0].startBtn');
  await game.until(() => /\d\d:\d\d:\d\d/.test(game.text('GuildFactoryView.orderList[0].timeBar')));
  await tap('GuildFactoryView.tabBtn1');
  expect(game.text('GuildFactoryView.joinTxt')).toMatch(/^You can donate in 23:5\d:\d\d$/);
  await tap('GuildFactoryView.tabBtn2');
  await game.until(() => game.text('GuildFactoryView.rankList').includes('Points'));
  await tap('GuildFactoryView.tabBtn3');
  await game.until(() => game.text('GuildFactoryView.myC').includes(GlobalData.selfRoleVo.guild_name));
  await tap('GuildFactoryView.closeBtn');
  expect(game.views()).not.toContain('GuildFactoryView');
});
