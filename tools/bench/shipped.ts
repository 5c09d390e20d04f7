import { mkdtempSync, rmSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type Page, chromium } from 'playwright';
import { serve } from '#server/main';
import { findChromium } from '#tools/chromium.js';
import { type Figure, figure } from './figures';
import { heroes, windows } from './player';

/** A phone's line on the road. */
const line = { offline: false, latency: 50, downloadThroughput: 10e6 / 8, uploadThroughput: 5e6 / 8 };
const size = { width: 320, height: 568 };

interface Opened {
  drawn: number;
  blank: number;
  late: string[];
}

/** Everything that the bench asks of the page. Expressions, since the page knows nothing of this file. */
class Play {
  readonly troubles: string[] = [];
  private bytes = 0;

  private constructor(readonly page: Page) {}

  static async begin(address: string): Promise<Play> {
    const browser = await chromium.launch({ executablePath: findChromium(), args: ['--use-angle=swiftshader'] });
    const page = await browser.newPage({ viewport: size });
    const play = new Play(page);
    page.on('pageerror', (error) => play.troubles.push(error.stack ?? String(error)));
    page.on('console', (said) => said.type() === 'error' && play.troubles.push(said.text()));
    const devtools = await page.context().newCDPSession(page);
    await devtools.send('Network.enable');
    await devtools.send('Network.emulateNetworkConditions', line);
    devtools.on('Network.loadingFinished', ({ encodedDataLength }) => (play.bytes += encodedDataLength));
    play.heap = async () => {
      for (let time = 0; time < 3; time += 1) await devtools.send('HeapProfiler.collectGarbage');
      return (await devtools.send('Runtime.getHeapUsage')).usedSize / 1e6;
    };
    await page.goto(address);
    return play;
  }

  /** Megabytes of script objects in use. */
  heap!: () => Promise<number>;

  get megabytes(): number {
    return this.bytes / 1e6;
  }

  ask<T>(expression: string): Promise<T> {
    return this.page.evaluate(expression) as Promise<T>;
  }

  async until(expression: string): Promise<void> {
    await this.page.waitForFunction(expression, undefined, { timeout: 60_000, polling: 20 });
  }

  /** Does something in the page and waits until a new view stands. */
  open(act: string): Promise<Opened | null> {
    return this.ask(`bench.open(() => ${act})`);
  }
}

async function entry(play: Play): Promise<Figure[]> {
  const start = performance.now();
  const seconds = (): number => (performance.now() - start) / 1000;
  await play.until(`globalThis.game?.App && game.views().includes('LoginView')`);
  const figures = [
    figure('Login screen', 'loaded', play.megabytes, 'MB', 5),
    figure('Login screen', 'after', seconds(), 's', 4),
  ];
  await play.until(`game.find('NoticeView.okBtn')?.stage`);
  await play.page.waitForTimeout(1000);
  await play.ask(`game.tap('NoticeView.okBtn')`);
  await play.page.waitForTimeout(500);
  const before = seconds();
  await play.ask(`game.tap('LoginView')`);
  await play.until(`game.find('CityView')?.stage`);
  const after = seconds();
  return [
    ...figures,
    figure('Town', 'loaded', play.megabytes, 'MB', 15),
    figure('Town', 'after the tap', after - before, 's', 10),
  ];
}

async function frames(play: Play, name: string, ms = 3000): Promise<Figure[]> {
  const seen = await play.ask<{ script: number; drawCalls: number }>(`bench.watch(${ms})`);
  return [figure(name, 'script per frame', seen.script, 'ms', 4), figure(name, 'draw calls', seen.drawCalls, '', 60)];
}

/** Every window twice: how fast it opens the second time, whether it was ever seen without its pictures, what it leaves. */
async function everyWindow(play: Play): Promise<Figure[]> {
  const names = await play.ask<string[]>(`bench.features()`);
  const results: { name: string; first: Opened; again: Opened; drawCalls: number }[] = [];
  const closed = new Set<string>();
  const closeAll = `game.App.ControllerManager.closeAll(), game.App.ControllerManager.close('ZhanYiControl')`;
  const tour = async (see: (name: string, opened: Opened) => Promise<void> | void): Promise<void> => {
    for (const name of names) {
      const steps = windows[name] ?? [`game.App.ControllerManager.open('${name}')`];
      if (!steps.length) continue;
      let opened: Opened | null = null;
      for (const step of steps) opened = await play.open(step);
      if (opened?.drawn) await see(name, opened);
      else closed.add(name);
      await play.ask(closeAll);
      await play.page.waitForTimeout(400);
    }
  };
  // What the renderer keeps for closed windows it gives back after a while.
  const rest = (): Promise<void> => play.page.waitForTimeout(25_000);

  await tour((name, first) => void results.push({ name, first, again: first, drawCalls: 0 }));
  await rest();
  const before = { ...(await play.ask<Record<string, number>>('bench.count()')), heap: await play.heap() };
  await tour(async (name, again) => {
    const result = results.find((one) => one.name === name);
    const { drawCalls } = await play.ask<{ drawCalls: number }>('bench.watch(200)');
    if (result) Object.assign(result, { again, drawCalls });
  });
  await rest();
  const after = { ...(await play.ask<Record<string, number>>('bench.count()')), heap: await play.heap() };

  if (closed.size) console.log(`Not opened, for they need something to show: ${[...closed].join(', ')}`);
  const left = (what: keyof typeof before): number => (after[what] ?? 0) - (before[what] ?? 0);
  return [
    ...results.flatMap(({ name, first, again, drawCalls }) => [
      figure(name, 'opens in', again.drawn, 'ms', 100),
      figure(name, 'pictures come later by', first.blank, 'ms', 100, first.late.slice(0, 4).join(', ')),
      figure(name, 'draw calls', drawCalls, '', 60),
    ]),
    figure('All windows, second time', 'parts left', left('parts' as never), '', 0),
    figure('All windows, second time', 'listeners left', left('listeners' as never), '', 0),
    figure('All windows, second time', 'timers left', left('timers' as never), '', 0),
    figure('All windows, second time', 'memory left', left('heap'), 'MB', 1),
  ];
}

/** The game as it ships, served to a phone that has never seen it. */
export async function playShipped(): Promise<Figure[]> {
  const folder = mkdtempSync(join(tmpdir(), 'bench-'));
  const start = { level: 90, vip: 8, stage: 45, heroes, rewards: { g: 9e7, d: 200_000, p: { 4: 1000, 5: 1000 } } };
  const server = await serve({ port: 0, folder, game: { seed: 7, start } });
  const play = await Play.begin(server.address);
  try {
    const figures = await entry(play);
    await play.page.waitForTimeout(5000);
    await play.ask(await readFile(new URL('probe.js', import.meta.url), 'utf8'));
    figures.push(...(await frames(play, 'Town')));
    figures.push(...(await everyWindow(play)));
    for (const trouble of new Set(play.troubles)) console.error(trouble);
    return figures;
  } finally {
    await play.page.context().browser()?.close();
    await server.close();
    rmSync(folder, { recursive: true, force: true });
  }
}
