// npm run bench [-- --json]: how fast the game draws, each scene beside the same one in bare PixiJS, in the same run.
import { register } from 'tsx/esm/api';
import { findChromium, needChromium } from './chromium.js';
import { install } from './install.js';

install();
register();
const missing = needChromium();
if (missing) throw new Error(missing);
const { servePreview } = await import('./preview/serve.ts');
const { address, close } = await servePreview(0);
const { chromium } = await import('playwright');
const browser = await chromium.launch({ executablePath: findChromium(), args: ['--use-angle=swiftshader'] });
const page = await browser.newPage({ viewport: { width: 640, height: 1136 } });
page.on('pageerror', (error) => console.error(error.stack ?? error));
await page.goto(address.replace('/preview', '/bench'));
await page.waitForFunction('globalThis.figures', undefined, { timeout: 120_000 });
const figures = await page.evaluate('globalThis.figures');
await browser.close();
await close();

if (process.argv.includes('--json')) console.log(JSON.stringify(figures));
else console.dir(figures, { depth: 5 });
process.exit(0);
