// npm run balance [-- days=14 players=2 seed=1]: scripted players play the server's rules for so many days, and heroes
// fight each other. Prints what opens when, where the walls are, what piles up or lacks, and who wins too often.
import { register } from 'tsx/esm/api';

register();
const { balance } = await import('./balance/run.ts');
const {
  days = 14,
  players = 2,
  seed = 1,
} = Object.fromEntries(process.argv.slice(2).map((word) => [word.split('=')[0], Number(word.split('=')[1])]));
await balance({ days, players, seed });
