import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import type { Start } from '#server/game/RoleData';
import { serve } from '#server/main';
import { evening } from './driver/evening';
import { type Phone, takePhone } from './driver/phone';

// The road of a new player through the game as it ships, each test a stretch of it. The server's clock runs ahead where
// hours pass, and once the player is given what weeks of play would bring.

const HOUR = 3_600_000;
let ahead = 0;
let phone: Phone;
let server: Awaited<ReturnType<typeof serve>>;
const folder = mkdtempSync(join(tmpdir(), 'road-'));

beforeAll(async () => {
  server = await serve({ port: 0, folder, game: { now: () => evening() + ahead, start: {}, seed: 5 } });
  phone = await takePhone(server.address, { speed: 5 });
});
afterAll(async () => {
  await phone.end();
  await server.close();
  rmSync(folder, { recursive: true, force: true });
});

/** What the server keeps of the player, whose name ends in the role's number. */
async function role() {
  const uid = Number(/\d+$/.exec(await phone.text('TopHeadPanel.nameTxt'))?.[0]);
  const player = (await server.game()).player(uid);
  if (!player) throw new Error(`The server knows no role ${uid}`);
  return player;
}

async function gift({ heroes = [], rewards = {}, vip = 0 }: Start): Promise<void> {
  const player = await role();
  for (const hero of heroes) if (typeof hero !== 'number') player.addHero(hero.role, hero);
  player.give(rewards);
  player.data.vip = vip;
  player.changed.add('main').add('heroes').add('bag');
  (await server.game()).sessionOf(player.data.id)?.tellChanges();
}

/** Windows that come by themselves, and what leads on. */
const news: Record<string, string> = {
  NoticeView: 'NoticeView.okBtn',
  LevelupView: 'LevelupView',
  VipUpView: 'VipUpView',
  FunctionView: 'FunctionView',
  CommonPrizeView: 'CommonPrizeView.confirmBtn',
};
async function readNews(): Promise<void> {
  for (;;) {
    const open = (await phone.views()).findLast((view) => news[view]);
    if (!open) return;
    await phone.tap(news[open] ?? '', 1000).catch(() => {});
    await phone.wait(100);
  }
}

/** Taps a part, and first whatever has come over it. */
async function tap(path: string): Promise<void> {
  for (let tries = 0; ; tries += 1) {
    try {
      await phone.tap(path, 1500);
      return;
    } catch (error) {
      if (tries === 10) throw new Error(`Open are: ${(await phone.views()).join(', ')}`, { cause: error });
      await readNews();
    }
  }
}

/** Something that closes by a tap, once it has shown itself. */
async function dismiss(path: string): Promise<void> {
  await phone.until(path);
  while (await phone.isSeen(path)) {
    await phone.tap(path, 500).catch(() => {});
    await phone.wait(200);
  }
}

/** What lies over the login screen, the topmost first. On a busy machine the line can be too slow, and is tried again. */
const atLogin = ['YesOrNoAlertLogin.yesBtn', 'NoticeView.okBtn', 'StoryView.skipBtn', 'LoginView'];
async function enter(): Promise<void> {
  while (!(await phone.isSeen('TopHeadPanel'))) {
    const seen = await Promise.all(atLogin.map((what) => phone.isSeen(what)));
    await phone.tap(atLogin[seen.indexOf(true)] ?? 'LoginView', 400).catch(() => {});
    await phone.wait(200);
  }
  await readNews();
}

/** Goes on as a player does: whatever leads on is tapped until it has. */
async function follow(way: readonly string[], goal: string): Promise<void> {
  for (let tries = 0; !(await phone.isSeen(goal)); tries += 1) {
    if (tries === 60) throw new Error(`${goal} was never reached; open are: ${(await phone.views()).join(', ')}`);
    await readNews();
    await phone.wait(100);
    for (const path of way)
      if (await phone.isSeen(path)) {
        await phone.tap(path, 500).catch(() => {});
        // A second tap would close again what the first one opens.
        await phone.until(goal, 2000).catch(() => {});
        break;
      }
  }
}
const toLineup = () =>
  follow(['GuajiView.moveBtn', 'ZhanYiView.nextBtn', 'ZhanYiView.bossBtn'], 'BattleLineupView2.saveBtn');

/** Fights with the line-up that stands, to the end of the result. */
async function fight(watch?: () => Promise<void>): Promise<void> {
  await tap('BattleLineupView2.saveBtn');
  await phone.until('BattleView');
  await watch?.();
  while (!(await phone.isSeen('BattleEndView.okBtn'))) {
    if (!watch && (await phone.isSeen('BattleView.btnEnd'))) await phone.tap('BattleView.btnEnd', 300).catch(() => {});
    await phone.wait(60);
  }
  await tap('BattleEndView.okBtn');
  await readNews();
}

test('a guest begins, and wins a first fight that is watched to its end', async () => {
  await enter();
  await tap('MainView.zhanyiBtn');
  await toLineup();
  await fight(async () => void (await phone.until('BattleEndView', 60_000)));
  expect((await role()).data.campaign.passed).toBe(1);
});

test('stronger heroes take the places of the first ones and lead on to the second map', async () => {
  const great = [601, 602, 603, 607, 615, 618].map((one, at) => ({ role: one, level: 110 - at, tier: 6 }));
  const small = [502, 503, 504, 507].map((one) => ({ role: one }));
  const rewards = { g: 5e6, d: 20_000, p: { 1: 500_000, 2: 50_000, 4: 20, 5: 20 }, i: { 1: 1, 18: 1, 35: 1, 52: 1 } };
  await gift({ heroes: [...great, ...small], rewards, vip: 3 });
  await readNews();
  await toLineup();
  for (const cell of [0, 1, 2, 3, 4, 5, 6, 7]) await tap(`BattleLineupView2.heroList[${cell}]`);
  // Both speeds, and a fight that is not seen to its end.
  await fight(async () => {
    await tap('BattleView.btnJia1');
    await phone.until('BattleView.btnJia2');
  });
  for (let stage = 3; stage <= 10; stage += 1) {
    await toLineup();
    await fight();
    expect((await role()).data.campaign.passed).toBe(stage);
  }
  await tap('ZhanYiView.nextBtn');
  await phone.until('WorldMapView');
  while (await phone.isSeen('WorldMapView')) {
    await phone.wait(1000);
    await phone.tapThrough('WorldMapView.area2').catch(() => {});
  }
  expect((await role()).data.campaign.hook).toBe(11);
});

test('the chest fills while the game goes on by itself', async () => {
  const { gold } = (await role()).data;
  ahead += 5 * HOUR;
  await tap('RewardsItem');
  await dismiss('DiaoluoView.okBtn');
  await readNews();
  expect((await role()).data.gold).toBeGreaterThan(gold + 10_000);
});

test('a hero is raised, lifted to a new tier, equipped and given a star', async () => {
  await tap('MainView.heroBtn');
  const { heroes } = (await role()).data;
  const first = Object.values(heroes).find((hero) => hero.role === 319);
  await tap('HerosMainView.cellList1[11]');
  await tap('HeroInfoMainView.upBtn');
  while (!(await phone.isSeen('HeroInfoMainView.jiejieBtn')))
    await phone.hold('HeroInfoMainView.upBtn', 700).catch(() => {});
  await tap('HeroInfoMainView.jiejieBtn');
  await tap('StepConfirm.stepBtn');
  await dismiss('StepDone');
  await tap('HeroInfoMainView.tabC[1]');
  await tap('HeroInfoMainView.equipAllBtn');
  await phone.wait(500);
  expect(first).toMatchObject({ level: 20, tier: 1 });
  expect(Object.keys(first?.items ?? {})).toHaveLength(4);
  await tap('HeroInfoMainView.closeBtn');

  await tap('HerosMainView.cellList1[0]');
  await tap('HeroInfoMainView.tabC[2]');
  await tap('HeroStarUpgradePanel.slotC[0]');
  for (const cell of [0, 1, 2, 3]) await tap(`HeroStarUpSelectView.heroList[${cell}]`);
  await tap('HeroStarUpSelectView.okBtn');
  await tap('HeroStarUpgradePanel.starBtn');
  await phone.until('HeroStarUpSuccessView');
  expect(Object.values(heroes).filter(({ role: form }) => form > 700)).toHaveLength(1);
});

test('one hero and then ten are summoned', async () => {
  const count = async () => Object.keys((await role()).data.heroes).length;
  const before = await count();
  await dismiss('HeroStarUpSuccessView');
  await tap('HeroInfoMainView.closeBtn');
  await tap('MainView.cityBtn');
  let gate = 0;
  while (!(await phone.text(`CityView.buildingArr[${gate}]`)).includes('Summon')) gate += 1;
  await phone.wait(500);
  await phone.tapThrough(`CityView.buildingArr[${gate}]`);
  await follow(['HeroSummonNewView.zhaoHBtnFree'], 'HeroSummonNewView.showOkBtn');
  await tap('HeroSummonNewView.showOkBtn');
  expect(await count()).toBe(before + 1);
  await tap('HeroSummonNewView.zhaoHTBtn');
  await tap('HeroSummonNewView.skipBtn');
  await tap('HeroSummonNewView.showOkBtn');
  expect(await count()).toBe(before + 11);
  await tap('HeroSummonNewView.closeBtn');
});

test('a reload keeps what was set, and a broken line comes back', async () => {
  const { gold } = (await role()).data;
  await phone.page.reload();
  await enter();
  expect((await role()).data.gold).toBe(gold);
  await tap('MainView.zhanyiBtn');
  await toLineup();
  await fight(() => phone.until('BattleView.btnJia2'));
  phone.dropLine();
  await phone.until('BufferLoading');
  while (await phone.isSeen('BufferLoading')) await phone.wait(100);
  await toLineup();
  await fight();
  expect((await role()).data.campaign.passed).toBe(12);
});

test('a second device takes over; the first goes on as a new guest and comes back twice', async () => {
  const first = phone;
  const { id } = (await role()).data;
  const second = await takePhone(server.address, { speed: 5, memory: await first.memory() });
  phone = second;
  await enter();
  expect((await role()).data.id).toBe(id);

  phone = first;
  await tap('YesOrNoAlert.yesBtn');
  // The news may come just under the finger.
  await follow(['LoginView.accountBtn'], 'PasswordLoginView.loginBtn2');
  await tap('PasswordLoginView.loginBtn2');
  await phone.tap('StoryView.skipBtn');
  await phone.until('TopHeadPanel');
  const guest = (await role()).data;
  expect(guest.id).not.toBe(id);
  for (let time = 0; time < 2; time += 1) {
    // As the native shell does when the player changes the account there.
    await phone.page.evaluate('game.App.restart()');
    await phone.until('LoginView');
    await enter();
    expect((await role()).data.id).toBe(guest.id);
  }
  expect([...first.troubles, ...second.troubles]).toEqual([]);
  await second.end();
});
