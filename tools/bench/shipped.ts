import { type Figure, figure } from './figures';
import { type Memory, growth } from './memory';
import { type Opened, Play, type Seen, fresh } from './Play';
import { heroes, open, scenes, windows } from './player';

async function entry(play: Play): Promise<Figure[]> {
  await play.until(`game.views().includes('LoginView')`);
  const figures = [
    figure('Login screen', 'loaded', play.megabytes, 'MB', 5),
    figure('Login screen', 'after', play.seconds, 's', 4),
  ];
  await play.untilNews();
  const before = play.seconds;
  await play.enterTown();
  return [
    ...figures,
    figure('Town', 'loaded', play.megabytes, 'MB', 15),
    figure('Town', 'after the news', play.seconds - before, 's', 10),
  ];
}

/** What frames cost while something goes on. */
async function frames(play: Play, name: string, goesOn: string): Promise<Figure[]> {
  const { script, slowest, drawCalls } = await play.ask<Seen>('bench.watch(4000)');
  if (!(await play.ask<boolean>(`Boolean(${goesOn})`))) throw new Error(`${name}: it doesn't go on`);
  return [
    figure(name, 'script per frame', script, 'ms', 4),
    figure(name, 'slowest frame', slowest, 'ms', 50),
    figure(name, 'draw calls', drawCalls, '', 60),
  ];
}

async function visit(play: Play, steps: readonly string[]): Promise<Opened | null> {
  let opened: Opened | null = null;
  for (const step of steps) opened = await play.open(step);
  return opened;
}

async function leave(play: Play): Promise<void> {
  await play.closeAll();
  await play.wait(300);
}

/** How each window opens at first, and once its art is loaded. */
async function everyWindow(play: Play, ways: ReadonlyMap<string, readonly string[]>): Promise<Figure[]> {
  const figures: Figure[] = [];
  for (const [name, steps] of ways) {
    const first = await visit(play, steps);
    await leave(play);
    if (!first?.drawn) {
      console.log(`${name} opens no window by its name alone`);
      continue;
    }
    const again = await visit(play, steps);
    const { script, drawCalls } = await play.ask<Seen>('bench.watch(500)');
    await leave(play);
    figures.push(
      figure(name, 'opens in', again?.drawn ?? Infinity, 'ms', 100),
      figure(name, 'then waits for pictures', first.blank, 'ms', 100, first.late.slice(0, 3).join(', ')),
      figure(name, 'script per frame', script, 'ms', 4),
      figure(name, 'draw calls', drawCalls, '', 60),
    );
  }
  return figures;
}

type Counts = Record<string, number>;

/** What stays when every window has been opened and closed once more. */
async function leftovers(play: Play, ways: ReadonlyMap<string, readonly string[]>): Promise<Figure[]> {
  const count = async (least: Counts = {}): Promise<{ counts: Counts; memory: Memory }> => {
    let counts: Counts = {};
    const isMore = (): boolean => Object.entries(least).some(([what, number]) => (counts[what] ?? 0) > number);
    // The art of closed windows is freed after half a minute. Birds come and go meanwhile, and fly long on a busy machine.
    for (let second = 0; second < 36 || (second < 120 && isMore()); second += 1) {
      await play.wait(1000);
      const now = await play.ask<Counts>('bench.count()');
      counts = Object.fromEntries(
        Object.entries(now).map(([what, number]) => [what, Math.min(number, counts[what] ?? number)]),
      );
    }
    return { counts, memory: await play.memory() };
  };
  const before = await count();
  for (const steps of ways.values()) {
    await visit(play, steps);
    await leave(play);
  }
  const after = await count(before.counts);
  const { size, most } = growth(before.memory, after.memory);
  return [
    ...Object.entries(after.counts).map(([what, number]) =>
      figure('All windows leave', what, number - (before.counts[what] ?? 0), '', 0),
    ),
    figure('All windows leave', 'memory', size, 'MB', 1, most),
  ];
}

/** Somebody who has played for months. */
const veteran = { level: 90, vip: 8, stage: 45, heroes, rewards: { g: 9e7, d: 200_000, p: { 4: 1000, 5: 1000 } } };

function showTroubles({ troubles }: Play): void {
  for (const trouble of new Set(troubles)) console.error(trouble);
}

/** Every window of the game as it ships, or those that the command names. */
export const playWindows = (): Promise<{ figures: Figure[]; screens: Figure[] }> =>
  fresh(veteran, async (browser, server) => {
    const play = await Play.begin(await browser.newPage(), server.address);
    const figures = await entry(play);
    await play.probe();
    const features = await play.ask<string[]>(`bench.features()`);
    // The campaign first: players never close it, so its map is there since the login.
    const all = [...new Set(['ZhanYiControl', ...features, ...Object.keys(windows)])];
    const named = all.filter((name) => process.argv.includes(name));
    const ways = new Map(
      (named.length ? named : all)
        .map((name) => [name, windows[name] ?? [open(name)]] as const)
        .filter(([, steps]) => steps.length),
    );
    const screens = await everyWindow(play, ways);
    for (const name of ways.keys()) if (!screens.some((one) => one.where === name)) ways.delete(name);
    figures.push(...(await leftovers(play, ways)));
    showTroubles(play);
    return { figures, screens };
  });

/** What goes on longest in front of players. */
export const playScenes = (): Promise<Figure[]> =>
  fresh(veteran, async (browser, server) => {
    const play = await Play.begin(await browser.newPage(), server.address);
    await play.untilNews();
    await play.enterTown();
    await play.probe();
    // After months she has bought room for more heroes.
    const game = await server.game();
    for (const player of game['players'].values()) {
      player.data.room = 500;
      player.changed.add('main');
      game.sessionOf(player.data.id)?.tellChanges();
    }
    const figures: Figure[] = [];
    for (const [name, { steps, goesOn }] of Object.entries(scenes)) {
      await visit(play, steps);
      figures.push(...(await frames(play, name, goesOn)));
      await play.ask('bench.drop()');
      await leave(play);
    }
    await visit(play, [open('HeroSummonController')]);
    const answer = await play.ask<number>(`bench.press('HeroSummonNewView.closeBtn')`);
    figures.push(figure('A pressed button', 'gives way after', answer, 'frames', 1));
    showTroubles(play);
    return figures;
  });
