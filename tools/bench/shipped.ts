import { mkdtempSync, rmSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type CDPSession, type Page, chromium } from 'playwright';
import { serve } from '#server/main';
import { findChromium } from '#tools/chromium.js';
import { type Figure, figure } from './figures';
import { heroes, open, scenes, windows } from './player';

/** A phone's line on the road. */
const line = { offline: false, latency: 50, downloadThroughput: 10e6 / 8, uploadThroughput: 5e6 / 8 };
const size = { width: 320, height: 568 };

interface Seen {
  script: number;
  drawCalls: number;
}

interface Opened {
  drawn: number;
  blank: number;
  late: string[];
}

/** Everything that the bench asks of the page. Expressions, since the page knows nothing of this file. */
class Play {
  readonly troubles: string[] = [];
  private bytes = 0;

  private constructor(
    readonly page: Page,
    private readonly devtools: CDPSession,
  ) {}

  static async begin(address: string): Promise<Play> {
    const browser = await chromium.launch({ executablePath: findChromium(), args: ['--use-angle=swiftshader'] });
    const page = await browser.newPage({ viewport: size });
    const devtools = await page.context().newCDPSession(page);
    const play = new Play(page, devtools);
    page.on('pageerror', (error) => play.troubles.push(error.stack ?? String(error)));
    page.on('console', (said) => said.type() === 'error' && play.troubles.push(said.text()));
    await devtools.send('Network.enable');
    await devtools.send('Network.emulateNetworkConditions', line);
    devtools.on('Network.loadingFinished', ({ encodedDataLength }) => (play.bytes += encodedDataLength));
    await page.goto(address);
    return play;
  }

  /** Megabytes of script objects in use. */
  async heap(): Promise<number> {
    for (let time = 0; time < 3; time += 1) await this.devtools.send('HeapProfiler.collectGarbage');
    return (await this.devtools.send('Runtime.getHeapUsage')).usedSize / 1e6;
  }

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
  await play.until(`game.find('StoryView.skipBtn')?.stage`);
  await play.ask(`game.tap('StoryView.skipBtn')`);
  await play.until(`game.find('CityView')?.stage`);
  const after = seconds();
  return [
    ...figures,
    figure('Town', 'loaded', play.megabytes, 'MB', 15),
    figure('Town', 'after the tap', after - before, 's', 10),
  ];
}

/** What a usual frame costs while something goes on. */
async function frames(play: Play, name: string, ms = 4000): Promise<Figure[]> {
  const { script, drawCalls } = await play.ask<Seen>(`bench.watch(${ms})`);
  return [figure(name, 'script per frame', script, 'ms', 4), figure(name, 'draw calls', drawCalls, '', 60)];
}

/** Closes everything above the town. */
const closeAll = `game.App.ControllerManager.closeAll(), game.App.ControllerManager.close('ZhanYiControl')`;

async function visit(play: Play, steps: readonly string[]): Promise<Opened | null> {
  let opened: Opened | null = null;
  for (const step of steps) opened = await play.open(step);
  return opened;
}

async function leave(play: Play): Promise<void> {
  await play.ask(closeAll);
  await play.page.waitForTimeout(300);
}

/** How each window opens at first, and once its art is loaded. */
async function everyWindow(play: Play, ways: ReadonlyMap<string, readonly string[]>): Promise<Figure[]> {
  const figures: Figure[] = [];
  for (const [name, steps] of ways) {
    const first = await visit(play, steps);
    await leave(play);
    if (!first?.drawn) {
      console.log(`${name} opens no window by its name alone`);
      continue;
    }
    const again = await visit(play, steps);
    const { script, drawCalls } = await play.ask<Seen>('bench.watch(500)');
    await leave(play);
    figures.push(
      figure(name, 'opens in', again?.drawn ?? Infinity, 'ms', 100),
      figure(name, 'then waits for pictures', first.blank, 'ms', 100, first.late.slice(0, 3).join(', ')),
      figure(name, 'script per frame', script, 'ms', 4),
      figure(name, 'draw calls', drawCalls, '', 60),
    );
  }
  return figures;
}

/** What stays when every window has been opened and closed once more. */
async function leftovers(play: Play, ways: ReadonlyMap<string, readonly string[]>): Promise<Figure[]> {
  const count = async (): Promise<Record<string, number>> => {
    // What the renderer keeps for closed windows it gives back after a while.
    await play.page.waitForTimeout(25_000);
    return { ...(await play.ask<Record<string, number>>('bench.count()')), memory: await play.heap() };
  };
  const before = await count();
  for (const steps of ways.values()) {
    await visit(play, steps);
    await leave(play);
  }
  const after = await count();
  return Object.keys(before).map((what) => {
    const more = (after[what] ?? 0) - (before[what] ?? 0);
    return what === 'memory'
      ? figure('All windows leave', what, more, 'MB', 1)
      : figure('All windows leave', what, more, '', 0);
  });
}

/** The game as it ships, served to a phone that has never seen it. */
export async function playShipped(): Promise<{ figures: Figure[]; screens: Figure[] }> {
  const folder = mkdtempSync(join(tmpdir(), 'bench-'));
  const start = { level: 90, vip: 8, stage: 45, heroes, rewards: { g: 9e7, d: 200_000, p: { 4: 1000, 5: 1000 } } };
  const server = await serve({ port: 0, folder, game: { seed: 7, start } });
  const play = await Play.begin(server.address);
  try {
    const figures = await entry(play);
    await play.page.waitForTimeout(5000);
    await play.ask(await readFile(new URL('probe.js', import.meta.url), 'utf8'));
    const features = await play.ask<string[]>(`bench.features()`);
    const ways = new Map(
      [...new Set([...features, ...Object.keys(windows)])]
        .map((name) => [name, windows[name] ?? [open(name)]] as const)
        .filter(([, steps]) => steps.length),
    );
    const screens = await everyWindow(play, ways);
    for (const name of ways.keys()) if (!screens.some((one) => one.where === name)) ways.delete(name);
    figures.push(...(await leftovers(play, ways)));
    for (const [name, steps] of Object.entries(scenes)) {
      await visit(play, steps);
      figures.push(...(await frames(play, name)));
      await leave(play);
    }
    await visit(play, [open('HeroSummonController')]);
    const answer = await play.ask<number>(`bench.press('HeroSummonNewView.closeBtn')`);
    figures.push(figure('A pressed button', 'gives way after', answer, 'frames', 1));
    for (const trouble of new Set(play.troubles)) console.error(trouble);
    return { figures, screens };
  } finally {
    await play.page.context().browser()?.close();
    await server.close();
    rmSync(folder, { recursive: true, force: true });
  }
}
