import { mkdtempSync, rmSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type Browser, type CDPSession, type Page, chromium } from 'playwright';
import type { Start } from '#server/game/RoleData';
import { serve } from '#server/main';
import { findChromium } from '#tools/chromium.js';
import { type Memory, memoryOf } from './memory';

/** Megabits a second, and milliseconds until the first byte. */
export interface Line {
  mbit: number;
  latency: number;
}
/** A phone's line on the road. */
const road: Line = { mbit: 10, latency: 50 };
const size = { width: 320, height: 568 };

export interface Seen {
  /** Milliseconds of a usual frame, and of the slowest one. */
  script: number;
  slowest: number;
  drawCalls: number;
}

export interface Opened {
  drawn: number;
  blank: number;
  late: string[];
}

/** A new server, and a phone's browser that has seen nothing yet. What its pages load it keeps. */
export async function fresh<T>(
  start: Start | undefined,
  run: (browser: Browser, server: Awaited<ReturnType<typeof serve>>) => Promise<T>,
): Promise<T> {
  const folder = mkdtempSync(join(tmpdir(), 'bench-'));
  const server = await serve({
    port: 0,
    folder,
    game: { seed: 7, ...(start ? { start: { isBack: true, ...start } } : {}) },
  });
  const browser = await chromium.launch({ executablePath: findChromium(), args: ['--use-angle=swiftshader'] });
  try {
    return await run(browser, server);
  } finally {
    await browser.close();
    await server.close();
    rmSync(folder, { recursive: true, force: true });
  }
}

/** Everything that the bench asks of the page. Expressions, since the page knows nothing of this file. */
export class Play {
  readonly troubles: string[] = [];
  private readonly start = performance.now();
  private bytes = 0;
  /** What came over the line, and not out of the browser's memory. */
  requests = 0;

  private constructor(
    readonly page: Page,
    private readonly devtools: CDPSession,
  ) {}

  /** `slowed`: how many times slower the processor is. */
  static async begin(page: Page, address: string, { mbit, latency }: Line = road, slowed = 1): Promise<Play> {
    await page.setViewportSize(size);
    const devtools = await page.context().newCDPSession(page);
    const play = new Play(page, devtools);
    page.on('pageerror', (error) => play.troubles.push(error.stack ?? String(error)));
    page.on('console', (said) => said.type() === 'error' && play.troubles.push(said.text()));
    await devtools.send('Network.enable');
    const [downloadThroughput, uploadThroughput] = [(mbit * 1e6) / 8, (mbit * 1e6) / 16];
    await devtools.send('Network.emulateNetworkConditions', {
      offline: false,
      latency,
      downloadThroughput,
      uploadThroughput,
    });
    devtools.on('Network.loadingFinished', ({ encodedDataLength }) => {
      play.bytes += encodedDataLength;
      if (encodedDataLength) play.requests += 1;
    });
    if (slowed > 1) await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowed });
    await page.goto(address, { waitUntil: 'commit' });
    return play;
  }

  /** Since the page was asked for. */
  get seconds(): number {
    return (performance.now() - this.start) / 1000;
  }

  memory(): Promise<Memory> {
    return memoryOf(this.devtools);
  }

  get megabytes(): number {
    return this.bytes / 1e6;
  }

  ask<T>(expression: string): Promise<T> {
    return this.page.evaluate(expression) as Promise<T>;
  }

  /** Before the game has begun, `game` is the page's element. */
  async until(expression: string): Promise<void> {
    await this.page.waitForFunction(`Boolean(globalThis.game?.App && (${expression}))`, undefined, {
      timeout: 200_000,
      polling: 20,
    });
  }

  wait(ms: number): Promise<void> {
    return this.page.waitForTimeout(ms);
  }

  /** Does something in the page and waits until a new view stands. */
  open(act: string): Promise<Opened | null> {
    return this.ask(`bench.open(() => ${act})`);
  }

  /** The login screen with the news on it. */
  async untilNews(): Promise<void> {
    await this.until(`game.find('NoticeView.okBtn')?.stage`);
  }

  /** As soon as nothing covers it. */
  private async tap(path: string): Promise<void> {
    await this.until(`(() => { try { game.tap('${path}'); return true; } catch { return false; } })()`);
  }

  /** Reads the news and goes into the town. A new player's story is skipped. */
  async enterTown(): Promise<void> {
    await this.wait(1000);
    if (await this.ask(`Boolean(game.find('NoticeView')?.stage)`)) await this.tap('NoticeView.okBtn');
    await this.wait(500);
    await this.tap('LoginView');
    const skip = `game.find('StoryView.skipBtn')?.stage`;
    const town = `game.find('CityView')?.stage`;
    await this.until(`${skip} || ${town}`);
    if (await this.ask(`Boolean(${skip})`)) await this.tap('StoryView.skipBtn');
    await this.until(town);
  }

  /** Closes everything above the town, also windows whose feature lives on. */
  closeAll(): Promise<void> {
    return this.ask(`game.App.ControllerManager.closeAll(), game.App.ControllerManager.close('ZhanYiControl'),
      game.views().slice(3).map(game.find).forEach((view) => {
        game.App.ControllerManager.close(view?._controller?.name);
        if (view) game.App.ViewManager.closeView(view);
      })`);
  }

  /** Brings the measures into the page, once all that greets the player has come and is closed. */
  async probe(): Promise<void> {
    for (let quiet = 0; quiet < 8; quiet += 1) {
      await this.wait(1000);
      if ((await this.ask<string[]>('game.views()')).length <= 3) continue;
      await this.closeAll();
      quiet = 0;
    }
    await this.ask(await readFile(new URL('probe.js', import.meta.url), 'utf8'));
  }
}
