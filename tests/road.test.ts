import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import type { Start } from '#server/game/RoleData';
import { serve } from '#server/main';
import { type Phone, takePhone } from './driver/phone';

// The road of a new player through the game as it ships, each test a stretch of it. The server's clock runs ahead where
// hours pass, and once the player is given what weeks of play would bring.

const HOUR = 3_600_000;
let ahead = 0;
let phone: Phone;
let server: Awaited<ReturnType<typeof serve>>;
const folder = mkdtempSync(join(tmpdir(), 'road-'));

beforeAll(async () => {
  server = await serve({ port: 0, folder, game: { now: () => Date.now() + ahead, seed: 5 } });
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
  LevelupView: 'LevelupView',
  VipUpView: 'VipUpView',
  FunctionView: 'FunctionView',
  CommonPrizeView: 'CommonPrizeView.confirmBtn',
};
async function readNews(): Promise<void> {
  for (let quiet = 0; quiet < 3; quiet += 1) {
    const open = (await phone.views()).findLast((view) => news[view]);
    if (open) {
      quiet = -1;
      await phone.tap(news[open] ?? '', 2000).catch(() => {});
    }
    await phone.wait(150);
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

/** The notice comes a moment after the login screen. */
async function enter(): Promise<void> {
  while (!(await phone.isSeen('TopHeadPanel'))) {
    const what = (await phone.isSeen('NoticeView')) ? 'NoticeView.okBtn' : 'LoginView';
    await phone.tap(what, 400).catch(() => {});
    await phone.wait(200);
  }
  await readNews();
}

async function toLineup(): Promise<void> {
  if (await phone.isSeen('ZhanYiView.nextBtn')) {
    await tap('ZhanYiView.nextBtn');
    await tap('GuajiView.moveBtn');
  }
  await tap('ZhanYiView.bossBtn');
  await phone.until('BattleLineupView2');
}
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

test('a guest begins, and wins a first fight that is watched to its end', { timeout: 120_000 }, async () => {
  await enter();
  await tap('MainView.zhanyiBtn');
  await toLineup();
  await fight(async () => void (await phone.until('BattleEndView', 60_000)));
  expect((await role()).data.campaign.passed).toBe(1);
});

test(
  'stronger heroes take the places of the first ones and lead on to the second map',
  { timeout: 300_000 },
  async () => {
    const great = [601, 602, 603, 607, 615, 618].map((one, at) => ({ role: one, level: 110 - at, tier: 6 }));
    const small = [502, 503, 504, 507].map((one) => ({ role: one }));
    const rewards = { g: 5e6, d: 20_000, p: { 1: 500_000, 2: 50_000, 4: 20, 5: 20 }, i: { 1: 1, 11: 1, 21: 1, 31: 1 } };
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
    await tap('WorldMapView.area2');
    await phone.until('ZhanYiView.bossBtn');
    expect((await role()).data.campaign.hook).toBe(11);
  },
);

test('the chest fills while the game goes on by itself', { timeout: 60_000 }, async () => {
  const { gold } = (await role()).data;
  ahead += 5 * HOUR;
  await tap('RewardsItem');
  await tap('DiaoluoView.okBtn');
  await readNews();
  expect((await role()).data.gold).toBeGreaterThan(gold + 10_000);
});
