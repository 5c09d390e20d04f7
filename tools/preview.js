// node tools/preview.js: the page that shows any view, piece or skin alone, without the game. `npm run dev` has it as /preview.
// npm run shot -- NAME [lang=ja] [full] [pad] [to=file.png]: the same as a picture.
// npm run shot -- NAME film=100 [from=800]: sixteen moments in one picture, 100 ms apart, to see how something moves. It
// also tells which sounds start, and when.
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { begin } from './begin.js';
import { findChromium } from './chromium.js';

const [command, ...words] = process.argv.slice(2);
await begin({ browser: command === 'shot' });
const { servePreview } = await import('./preview/serve.ts');

if (command !== 'shot') {
  const { address } = await servePreview(Number(process.env.PORT ?? 8090));
  console.log(`The preview is at ${address}`);
} else {
  const names = words.filter((word) => !word.includes('=') && word !== 'full' && word !== 'pad');
  const settings = new URLSearchParams(words.filter((word) => !names.includes(word)).join('&'));
  const { address, close } = await servePreview(0);
  const { chromium } = await import('playwright');
  const browser = await chromium.launch({ executablePath: findChromium(), args: ['--use-angle=swiftshader'] });
  const height = settings.has('full') ? 1386 : settings.has('pad') ? 853 : 1136;
  const page = await browser.newPage({ viewport: { width: 640, height } });
  page.on('console', (line) => ['error', 'warning'].includes(line.type()) && console.log(`  ${line.text()}`));
  page.on('pageerror', (error) => console.log(`  ${error.stack ?? error}`));
  for (const name of names) {
    await page.goto(`${address}?view=${name}&alone&${settings}`);
    await page.waitForFunction('globalThis.preview?.ready', undefined, { timeout: 20_000 });
    await page.waitForTimeout(Number(settings.get('wait') ?? 600));
    // What came just now may ask for more.
    for (let round = 0; round < 3; round += 1) {
      await page.waitForFunction('!preview.resources.isLoading', undefined, { timeout: 20_000 });
      await page.waitForTimeout(100);
    }
    const file = settings.get('to') ?? join(tmpdir(), `${name}.png`);
    const pitch = Number(settings.get('film'));
    if (pitch) await film(page, pitch, Number(settings.get('from') ?? 0), file);
    else await page.screenshot({ path: file });
    console.log(file);
  }
  await browser.close();
  await close();
  process.exit(0);
}

/**
 * @param {import('playwright').Page} page
 * @param {number} pitch
 * @param {number} from
 * @param {string} file
 */
async function film(page, pitch, from, file) {
  /** @param {number} after @param {number} ms */
  const pass = async (after, ms) => {
    for (const [at, key] of await page.evaluate(`preview.pass(${ms})`)) console.log(`  ${after + at} ms: ${key}`);
  };
  await pass(0, from);
  const { default: sharp } = await import('sharp');
  const [width, across] = [240, 8];
  const moments = [];
  for (let at = 0; at < 2 * across; at += 1) {
    await pass(from + at * pitch, pitch);
    moments.push(
      await sharp(await page.screenshot())
        .resize(width)
        .png()
        .toBuffer(),
    );
  }
  const { height } = await sharp(moments[0]).metadata();
  const places = moments.map((input, at) => ({
    input,
    left: (at % across) * width,
    top: Math.floor(at / across) * height,
  }));
  const sheet = { width: across * width, height: 2 * height, channels: /** @type {const} */ (3), background: '#000' };
  await sharp({ create: sheet }).composite(places).png().toFile(file);
}
