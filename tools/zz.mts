/*
 * Opens a local page in Chromium, prints its errors and responses, and after four seconds the type
 * of `nativeShell` and the start of the text.
 */
import { chromium } from 'playwright';
const browser = await chromium.launch({ executablePath: '/usr/bin/chromium' });
const page = await browser.newPage({ viewport: { width: 640, height: 1136 } });
// Listens before `goto`, so early errors show too.
page.on('pageerror', (m) => console.log('error:', String(m)));
page.on('response', (r) => console.log(r.status(), r.url().slice(0, 100)));
await page.goto('http://localhost:18123/');
await page.waitForTimeout(4000);
console.log(await page.evaluate('[typeof nativeShell, document.body.innerText.slice(0,200)].join(" | ")'));
await browser.close();
