import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { needChromium } from './chromium.js';
import { install } from './install.js';

/** Says in a line what would end far away from its cause. The packages may have been installed by another Node.js. */
function checkSurroundings() {
  const { engines } = JSON.parse(readFileSync('package.json', 'utf8'));
  const [own = 0, part = 0] = process.versions.node.split('.').map(Number);
  const fits = [...engines.node.matchAll(/(\^|>=)(\d+)\.(\d+)/g)].some(([, sign, major, minor]) =>
    own === Number(major) ? part >= Number(minor) : sign === '>=' && own > Number(major),
  );
  if (!fits) throw new Error(`This needs Node.js ${engines.node}, and you have ${process.versions.node}.`);
  const [sign] = process.cwd().match(/[#?*]/) ?? [];
  if (sign) throw new Error(`The game can't be built in a folder with ${sign} in its name: ${process.cwd()}`);
}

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
  checkSurroundings();
  await install();
  if (browser) await needChromium();
  const { register } = await import('tsx/esm/api');
  register();
}
