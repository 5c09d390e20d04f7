import { type Page, type WebSocketRoute, chromium } from 'playwright';
import { findChromium } from '#tools/chromium.js';

/** As wide as the stage's design, or half of it: fewer pixels are drawn faster. */
const HALF = { width: 320, height: 568 };
const DESIGN_WIDTH = 640;

/** Milliseconds from one look to the next. Patience is counted in looks, which take longer where the machine is busy. */
const LOOK = 60;

/** Players don't tap so soon again where something else has come; in milliseconds. */
const SEEN = 300;

/** Lets the page's time run faster, but for timeouts: those are patience with the line, which is no faster. */
const hasten = (speed: number): string => `{
  const now = performance.now.bind(performance);
  const [frame, start] = [requestAnimationFrame, now()];
  const faster = (time) => start + (time - start) * ${speed};
  performance.now = () => faster(now());
  const { get } = Object.getOwnPropertyDescriptor(Event.prototype, 'timeStamp');
  Object.defineProperty(Event.prototype, 'timeStamp', { get() { return faster(get.call(this)); } });
  globalThis.requestAnimationFrame = (fn) => frame((time) => fn(faster(time)));
}`;

/**
 * The shipped game in a real browser, played by a finger: what is covered or hidden can't be tapped. Paths are those of
 * `#core/remote`.
 */
export async function takePhone(
  address: string,
  { speed = 1, size = HALF, language = 'en', isTouched = false, memory = '{}' } = {},
) {
  const browser = await chromium.launch({ executablePath: findChromium(), args: ['--use-angle=swiftshader'] });
  const page: Page = await browser.newPage({
    viewport: size,
    locale: language.replace('_', '-'),
    userAgent: isTouched ? 'Mozilla/5.0 (Linux; Android 14) Mobile' : undefined,
  });
  /** What a player never sees, but should not happen either. */
  const troubles: string[] = [];
  const lines: WebSocketRoute[] = [];
  page.on('response', (reply) => reply.status() >= 400 && troubles.push(`${reply.status()} ${reply.url()}`));
  page.on('pageerror', (error) => troubles.push(error.stack ?? String(error)));
  page.on('console', (line) => line.type() === 'error' && troubles.push(line.text()));
  await page.routeWebSocket('**/game', (line) => {
    line.connectToServer();
    lines.push(line);
  });
  // What another device has stored, so that this one is the same player's.
  await page.addInitScript(
    `if (!localStorage.length) Object.assign(localStorage, { LANGUAGE: '${language}' }, ${memory})`,
  );
  if (speed !== 1) await page.addInitScript(hasten(speed));
  await page.goto(address);

  /** Something of `game`, as the page offers it. */
  const ask = <T>(what: string, ...args: unknown[]): Promise<T> =>
    page.evaluate(`globalThis.game?.${what}?.(...${JSON.stringify(args)})`) as Promise<T>;
  /** It stands on the stage, and neither it nor what holds it is hidden. */
  const isSeen = (path: string): Promise<boolean> =>
    page.evaluate(`(() => {
      let at = globalThis.game?.find?.(${JSON.stringify(path)});
      if (!at?.stage) return false;
      while (at?.visible) at = at.parent;
      return !at;
    })()`) as Promise<boolean>;
  const scale = size.width / DESIGN_WIDTH;

  /** Until the game has moved on: on a busy machine frames come late, and what still grows seems to stand. */
  const nextLook = async (): Promise<void> => {
    await page.waitForTimeout(LOOK);
    await page.evaluate('new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done)))');
  };

  /** Waits until a part can be touched, and tells where. */
  async function touchable(path: string, patience = 30_000): Promise<{ x: number; y: number }> {
    let found = { x: NaN, y: NaN };
    for (let left = patience; ; left -= LOOK) {
      try {
        // oxlint-disable-next-line no-await-in-loop -- one look after the other
        const { x, y } = (await ask<typeof found | undefined>('middle', path)) ?? { x: NaN, y: NaN };
        // What still moves is not touched yet.
        if (Math.hypot(x - found.x, y - found.y) < 1) return { x: x * scale, y: y * scale };
        found = { x, y };
      } catch (error) {
        if (left <= 0) throw error;
      }
      if (left <= 0) throw new Error(`${path} never came or never stood still`);
      // oxlint-disable-next-line no-await-in-loop
      await nextLook();
    }
  }

  let last = { path: '', x: NaN, y: NaN };

  return {
    page,
    troubles,
    isSeen,
    wait: (ms: number) => page.waitForTimeout(ms),
    views: () => ask<string[]>('views'),
    text: (path: string) => ask<string>('text', path),
    async tap(path: string, patience?: number): Promise<void> {
      const { x, y } = await touchable(path, patience);
      if (path !== last.path && Math.hypot(x - last.x, y - last.y) < 40 * scale)
        await page.waitForTimeout(SEEN / speed);
      last = { path, x, y };
      await page.mouse.click(x, y);
    },
    /** Taps where a part is that takes no touches itself. */
    async tapThrough(path: string): Promise<void> {
      const { x, y } = await ask<{ x: number; y: number }>('place', path);
      await page.mouse.click(x * scale, y * scale);
    },
    async hold(path: string, ms: number): Promise<void> {
      const { x, y } = await touchable(path);
      await page.mouse.move(x, y);
      await page.mouse.down();
      await page.waitForTimeout(ms);
      await page.mouse.up();
    },
    async until(path: string, patience = 30_000): Promise<void> {
      // oxlint-disable-next-line no-await-in-loop
      for (let left = patience; !(await isSeen(path)); left -= LOOK) {
        // oxlint-disable-next-line no-await-in-loop
        if (left <= 0) throw new Error(`${path} never came; open are: ${(await ask<string[]>('views')).join(', ')}`);
        // oxlint-disable-next-line no-await-in-loop
        await page.waitForTimeout(LOOK);
      }
    },
    memory: () => page.evaluate<string>('JSON.stringify(localStorage)'),
    /** Breaks the line as a tunnel would. */
    dropLine: (): void => void lines.at(-1)?.close({ code: 4000 }),
    end: () => browser.close(),
  };
}
export type Phone = Awaited<ReturnType<typeof takePhone>>;
