import { Worker } from 'node:worker_threads';
import { heroes } from '#content/tables/heroList';
import { stageName } from '#content/tables/stages';
import { readTsv } from '#content/tables/tsv';
import type { Duels } from './duels';
import type { Fight } from './Gamer';
import type { Diary } from './play';

/** Stages that cost this many fights are walls. */
const WALL = 5;
/** Percent of fights that no hero should win more often, alone in a team or six times. */
const [TOO_MANY, TOO_MANY_COPIES] = [60, 70];

/** Threads at once: others use the machine, too. */
const THREADS = 3;
const waiting: (() => void)[] = [];
let running = 0;

/** Runs a module's `make` in a thread of its own, as soon as one is free. */
async function apart<Made>(module: string, data: object): Promise<Made> {
  if (running === THREADS) await new Promise<void>((free) => void waiting.push(free));
  else running += 1;
  const worker = new Worker(new URL('../contentWorker.js', import.meta.url));
  try {
    return await new Promise<Made>((done, fail) => {
      worker.on('error', fail);
      worker.on('message', ({ made, error }: { made: Made; error?: string }) =>
        error ? fail(new Error(error)) : done(made),
      );
      worker.postMessage({ module: new URL(module, import.meta.url).href, data });
    });
  } finally {
    void worker.terminate();
    const next = waiting.shift();
    if (next) next();
    else running -= 1;
  }
}

const average = (values: readonly number[]): number =>
  values.reduce((sum, value) => sum + value, 0) / Math.max(1, values.length);

/** How long fights take, how many are won, and in how many the player's pet acts. */
function lengths(parts: Record<string, Fight[]>): void {
  const rows = Object.entries(parts).map(([where, part]) => {
    const [rounds, seconds] = [part.map((fight) => fight.rounds), part.map((fight) => fight.seconds)];
    const percent = (all: boolean[]) => Math.round(100 * average(all.map(Number)));
    return {
      where,
      fights: part.length,
      'won %': percent(part.map(({ won }) => won)),
      rounds: Number(average(rounds).toFixed(1)),
      'most rounds': Math.max(0, ...rounds),
      seconds: Math.round(average(seconds)),
      'most seconds': Math.round(Math.max(0, ...seconds)),
      'pet acts %': percent(part.flatMap(({ pet }) => pet ?? [])),
    };
  });
  console.table(rows.filter((row) => row.fights));
}

/** The campaign from the first maps to later ones, then all else. */
function tellFights(fights: readonly Fight[]): void {
  const parts = [1, 11, 21, 36, 51, 71, 111, 151, 201, 301];
  lengths(
    Object.fromEntries(
      parts.map((first, at) => [
        `from ${stageName(first)}`,
        fights.filter(({ stage }) => stage >= first && stage < (parts[at + 1] ?? Infinity)),
      ]),
    ),
  );
  const elsewhere: Record<string, Fight[]> = {};
  for (const fight of fights) if (!fight.stage) (elsewhere[fight.where] ??= []).push(fight);
  lengths(elsewhere);
}

const itemNames = new Map(
  readTsv('tables/items.tsv').flatMap(({ kind, id, en }) => (kind === 'prop' ? [[id, en]] : [])),
);

function tellPlayer({ days, firsts, fights, brought, left }: Diary, name: string): void {
  console.log(`\n${name}`);
  console.table(days);
  console.log(firsts.join('\n'));
  console.log('\nWhat each habit has brought');
  console.table(brought);
  console.log(
    'Left:',
    Object.entries(left)
      .map(([id, count]) => `${count} ${itemNames.get(id)}`)
      .join(', '),
  );
  const lost = new Map<number, number>();
  for (const { stage, won } of fights) if (stage && !won) lost.set(stage, (lost.get(stage) ?? 0) + 1);
  const walls = [...lost].filter(([, times]) => times >= WALL);
  console.log('Walls:', walls.map(([stage, times]) => `stage ${stage} (${times} defeats)`).join(', ') || 'none');
}

function tellHeroes({ shares, rounds }: Duels): void {
  const names = new Map(heroes.map(({ id, name }) => [id, name.en]));
  const list = shares
    .toSorted((one, other) => other.mixed - one.mixed)
    .map(({ role, mixed, copies }) => ({
      hero: names.get(role),
      'wins % in a team': Math.round(mixed),
      'as six copies': Math.round(copies),
      '': mixed > TOO_MANY || copies > TOO_MANY_COPIES ? 'too often' : '',
    }));
  console.log(`\nHeroes of 5 stars and level 100 against each other, ${rounds.toFixed(1)} rounds a fight`);
  console.table(list);
}

export async function balance({
  days,
  players,
  seed,
  pays,
}: Record<'days' | 'players' | 'seed' | 'pays', number>): Promise<void> {
  const all = Array.from({ length: players }, (_, at) => apart<Diary>('./play.ts', { days, pays, seed: seed + at }));
  const duels = apart<Duels>('./duels.ts', { fights: 4000, copies: 100, seed });
  const diaries = await Promise.all(all);
  for (const [at, diary] of diaries.entries()) tellPlayer(diary, `Player ${seed + at}`);
  console.log('\nFights in the campaign, and elsewhere');
  tellFights(diaries.flatMap(({ fights }) => fights));
  tellHeroes(await duels);
}
