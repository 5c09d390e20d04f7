import { chromium } from 'playwright';
import { afterAll, expect, test } from 'vitest';
import { findChromium } from '#tools/chromium.js';
import { startTool } from './driver/command';

const { address, end } = startTool('tools/preview.js');
afterAll(end);

const PAGES = 4;

test('everything that can be previewed shows itself without an error or a missing picture, and leaves nothing behind', async () => {
  const url = await address;
  const browser = await chromium.launch({ executablePath: findChromium(), args: ['--use-angle=swiftshader'] });
  const wrong = await Promise.all(
    Array.from({ length: PAGES }, async (_, share) => {
      const page = await browser.newPage({ viewport: { width: 320, height: 568 } });
      page.setDefaultTimeout(0);
      // Whoever edits a file meanwhile doesn't start the page anew.
      await page.routeWebSocket(/.*/, () => {});
      await page.goto(`${url}?view=Gallery&alone`);
      await page.waitForFunction('globalThis.preview?.ready');
      const makeAll = `import('/tests/driver/previews.ts').then(({ makeAll }) => makeAll(${share}, ${PAGES}))`;
      return page.evaluate<string[]>(makeAll);
    }),
  );
  await browser.close();
  expect(wrong.flat()).toEqual([]);
});
