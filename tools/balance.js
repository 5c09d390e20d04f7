// npm run balance [-- days=14 players=2 seed=1 pays=0]: scripted players play the server's rules for so many days, and
// heroes fight each other. Prints what opens when, where the walls are, what piles up or lacks, how long fights take, and who
// wins too often.
// `pays` is what each spends in four weeks, in yuan. Sixty days take some five minutes.
// npm run balance -- level=1: gives the campaign's monsters the strength that their stages ask for. When skills have changed.
import { begin } from './begin.js';

await begin();
const {
  days = 14,
  players = 2,
  seed = 1,
  pays = 0,
  level = 0,
} = Object.fromEntries(process.argv.slice(2).map((word) => [word.split('=')[0], Number(word.split('=')[1])]));
if (level) (await import('./balance/stages.ts')).levelStages();
else await (await import('./balance/run.ts')).balance({ days, players, seed, pays });
