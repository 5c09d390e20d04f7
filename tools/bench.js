// npm run bench [-- --json] [start] [fight] [frames] [scenes] [windows]: how fast the game is, beside its budgets. Fails when one is
// far off, or a limit is broken. `windows TowerController ChatController` opens these two alone.
import { chdir } from 'node:process';
import { fileURLToPath } from 'node:url';
import { needChromium } from './chromium.js';
import { install } from './install.js';

chdir(fileURLToPath(new URL('..', import.meta.url)));
install();
const missing = needChromium();
if (missing) throw new Error(missing);
const { register } = await import('tsx/esm/api');
register();
await import('./bench/run.ts');
