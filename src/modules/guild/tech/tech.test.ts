import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { BaseRoleList } from '#data/tables';
import { ProtocolType as P } from '#net/ProtocolType';
import { startGame } from '#tests/driver/game';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game.end());

const VIEW = 'GuildSkillView';

const tap = (path: string) => game.press(path);
const level = (): string => game.text(`${VIEW}.levelTxt`);
const attack = (): number => {
  const warrior = App.HeroData.indexArr.find(({ role_id }) => BaseRoleList.getInfo(role_id)?.role_profession === 1);
  return warrior?.attack ?? 0;
};

test('a player studies a tech, which makes warriors stronger, and starts the class anew', async () => {
  const rewards = { g: 1_000_000, p: { 14: 1000 } };
  game = await startGame({ start: { level: 40, heroes: [{ role: 502, level: 40 }], rewards } });
  await game.login();
  const { switches } = await game.server.game();
  await tap('MainView.guildBtn');
  await game.pass(1000);
  await tap('GuildJoinView.recommendList[0].applyBtn');
  await game.until(() => game.views().includes('GuildMenuView'), 'the base');
  await game.pass(700);
  await tap('GuildMenuView.kejiBtn');
  await game.until(() => game.views().includes(VIEW), VIEW);
  await game.pass(1000);
  const before = attack();
  expect(level()).toBe('0/30');
  // A refusal leaves the button as it was.
  switches.behave(P.GUILD_STUDYGUILDOLOGY_UP, { refuse: 30_001, times: 1 });
  await tap(`${VIEW}.studyBtn`);
  for (const reached of ['1/30', '2/30', '3/30', '4/30', '5/30']) {
    await tap(`${VIEW}.studyBtn`);
    await game.until(() => level() === reached, reached);
  }
  const left = String(App.BagData.getNumsInBag(2, 14));
  expect([Number(left) < 1000, game.text(`${VIEW}.ownCoinTxt`)]).toEqual([true, left]);
  expect(attack()).toBeGreaterThan(before);
  expect(App.HeroData.buffs[1]).toEqual({ 106: 0.025 });
  switches.behave(P.GUILD_RESETGUILDOLOGY_UP, { refuse: 30_001, times: 1 });
  for (const expected of ['5/30', '0/30']) {
    await tap(`${VIEW}.resetBtn`);
    await tap('YesOrNoAlert.yesBtn');
    await game.until(() => level() === expected, expected);
  }
  await tap('CommonPrizeView.confirmBtn');
  expect(attack()).toBe(before);
  await game.pass(500);
  await tap(`${VIEW}.closeBtn`);
  await game.until(() => !game.views().includes(VIEW) && game.views().includes('GuildMenuView'), 'the base');
});
