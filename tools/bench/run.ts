import { buildChanged } from '#tools/build';
import { compare } from './compare';
import { grid, isFarOff, table } from './figures';
import { playShipped } from './shipped';

await buildChanged(false);
const beside = await compare();
const { figures, screens } = await playShipped();
const all = [...beside, ...figures, ...screens];
if (process.argv.includes('--json')) console.log(JSON.stringify(all));
else console.log(`${table([...beside, ...figures])}\n\n${grid(screens)}`);

const faults = all.filter(isFarOff);
if (faults.length) console.error(`\nFar off: ${faults.map((one) => `${one.where}, ${one.what}`).join('; ')}`);
process.exit(faults.length ? 1 : 0);
