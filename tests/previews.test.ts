import { chromium } from 'playwright';
import { afterAll, expect, test } from 'vitest';
import { findChromium } from '#tools/chromium.js';
import { startTool } from './driver/command';

const { address, end } = startTool('tools/preview.js');
afterAll(end);

test('everything that can be previewed shows itself without an error or a missing picture', async () => {
  const url = await address;
  const browser = await chromium.launch({ executablePath: findChromium(), args: ['--use-angle=swiftshader'] });
  const page = await browser.newPage({ viewport: { width: 320, height: 568 } });
  // Whoever edits a file meanwhile doesn't start the page anew.
  await page.routeWebSocket(/.*/, () => {});
  await page.goto(`${url}?view=Gallery&alone`);
  await page.waitForFunction('globalThis.preview?.ready');
  const wrong = await page.evaluate(`import('/tests/driver/previews.ts').then(({ makeAll }) => makeAll())`);
  await browser.close();
  expect(wrong).toEqual([]);
}, 120_000);
