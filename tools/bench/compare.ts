import { chromium } from 'playwright';
import { findChromium } from '#tools/chromium.js';
import { servePreview } from '#tools/preview/serve';
import { type Figure, figure } from './figures';

/** Script milliseconds a frame. */
type Pair = Record<'ours' | 'pixi', number>;

interface Found {
  list: Pair;
  moving: Pair;
  clipDrawCalls: number;
}

/** The same scenes drawn by the engine and by bare PixiJS, in the same run. */
export async function compare(): Promise<Figure[]> {
  const { address, close } = await servePreview(0);
  const browser = await chromium.launch({ executablePath: findChromium(), args: ['--use-angle=swiftshader'] });
  const page = await browser.newPage({ viewport: { width: 320, height: 568 } });
  page.on('pageerror', (error) => console.error(error.stack ?? error));
  await page.goto(address.replace('/preview', '/bench'));
  await page.waitForFunction('globalThis.figures', undefined, { timeout: 120_000 });
  const { list, moving, clipDrawCalls } = (await page.evaluate('globalThis.figures')) as Found;
  await browser.close();
  await close();
  const rows = (name: string, { ours, pixi }: Pair): Figure[] => [
    figure(name, 'script per frame', ours, 'ms', 4),
    figure(name, 'beside bare PixiJS', ours / pixi, 'times', 1.5),
  ];
  return [
    ...rows('1,000 rows scrolled', list),
    ...rows('300 pictures moved', moving),
    figure('A clipped part', 'more draw calls', clipDrawCalls, '', 2),
  ];
}
