import { availableParallelism, loadavg } from 'node:os';
import { buildChanged } from '#tools/build';
import { compare } from './compare';
import { fixedFight } from './fight';
import { type Figure, grid, isFault, table } from './figures';
import { playScenes, playWindows } from './shipped';
import { slowStart } from './slowStart';

const parts: Record<string, () => Promise<{ figures: Figure[]; screens?: Figure[] }>> = {
  start: async () => ({ figures: await slowStart() }),
  fight: async () => ({ figures: await fixedFight() }),
  frames: async () => ({ figures: await compare() }),
  scenes: async () => ({ figures: await playScenes() }),
  windows: playWindows,
};
const chosen = Object.keys(parts).filter((name) => process.argv.includes(name));

await buildChanged(false);
const figures: Figure[] = [];
const screens: Figure[] = [];
for (const name of chosen.length ? chosen : Object.keys(parts)) {
  // oxlint-disable-next-line no-await-in-loop -- each wants the whole machine
  const found = await parts[name]?.();
  figures.push(...(found?.figures ?? []));
  screens.push(...(found?.screens ?? []));
}
const all = [...figures, ...screens];
if (process.argv.includes('--json')) console.log(JSON.stringify(all));
else console.log([table(figures), ...(screens.length ? [grid(screens)] : [])].join('\n\n'));

const [busy = 0] = loadavg();
if (busy > availableParallelism() / 2)
  console.log(`\nThe machine had other work to do (load ${busy.toFixed(1)}): times are too long.`);
const faults = all.filter(isFault);
if (faults.length) console.error(`\nFar off: ${faults.map((one) => `${one.where}, ${one.what}`).join('; ')}`);
process.exit(faults.length ? 1 : 0);
