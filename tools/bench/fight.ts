import { seeded } from '#server/fight/random';
import { type Figure, bestOf, figure, limit } from './figures';
import { Play, type Seen, fresh } from './Play';
import { fight, fighters } from './player';

/** The same fight each time, by somebody who has seen none yet, from the tap that begins it to its result. */
const once = (): Promise<Figure[]> =>
  fresh(fighters, async (browser, server) => {
    const play = await Play.begin(await browser.newPage(), server.address);
    await play.untilNews();
    await play.enterTown();
    await play.probe();
    for (const step of fight.slice(0, -1)) await play.open(step); // oxlint-disable-line no-await-in-loop -- one after the other
    Object.assign(await server.game(), { random: seeded(7) });
    const hasEnded = `() => game.views().includes('BattleEndView')`;
    const seen = await play.ask<Seen>(`bench.watch(${hasEnded}, () => ${fight.at(-1)})`);
    return [
      figure('Fight', 'script per frame', seen.script, 'ms', 4),
      limit('Fight', 'slowest frame', seen.slowest, 'ms', 50),
      figure('Fight', 'draw calls', seen.drawCalls, '', 60),
    ];
  });

export const fixedFight = (): Promise<Figure[]> => bestOf(3, once);
