import { chromium } from 'playwright';
const browser = await chromium.launch({ executablePath: '/usr/bin/chromium' });
const page = await browser.newPage({ viewport: { width: 640, height: 1136 } });
page.on('pageerror', (m) => console.log('error:', String(m)));
page.on('response', (r) => r.status() >= 400 && console.log(r.status(), r.url()));
await page.goto('http://localhost:18123/');
await page.waitForTimeout(2500);
console.log(await page.evaluate('[typeof nativeShell, nativeShell.channel, document.body.innerText.slice(0,200)].join(" | ")'));
await browser.close();
