import { fileURLToPath } from 'node:url';
import { needChromium } from './chromium.js';
import { install } from './install.js';

/**
 * Every command begins with this: it installs what is missing. From then on, what can't be done is told in words, and only
 * where the code failed by itself with its place.
 * @param {{ browser?: boolean }} [needs]
 */
export async function begin({ browser = false } = {}) {
  process.on('uncaughtException', (error) => {
    console.error(error.name === 'Error' ? error.message : error);
    if (error.cause) console.error(error.cause);
    process.exit(1);
  });
  process.chdir(fileURLToPath(new URL('..', import.meta.url)));
  await install();
  if (browser) await needChromium();
  const { register } = await import('tsx/esm/api');
  register();
}
