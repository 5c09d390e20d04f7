import type { Browser } from 'playwright';
import { type Figure, bestOf, figure, limit } from './figures';
import { Play, fresh } from './Play';

const line = { mbit: 1.6, latency: 150 };
const SLOWED = 4;

/** What a player taps first is there, with all that it shows. */
const canTap = (first: 'NoticeView' | 'LoginView'): string => `(() => {
  const missing = (part) => part.visible && ((typeof part.source === 'string' && part.source !== '' &&
    part.texture?.label === 'EMPTY') || (part.children ?? []).some(missing));
  const view = game.find('${first}');
  return view?.stage && (view.okBtn ?? view.loginTxt) && !missing(view);
})()`;

/** Whoever comes back has read the news. */
async function enter(browser: Browser, address: string, isBack = false): Promise<{ play: Play; seen: number[] }> {
  const [context = await browser.newContext({ locale: 'en' })] = browser.contexts();
  const page = await context.newPage();
  const play = await Play.begin(page, address, line, SLOWED);
  await play.until(`game.find('LoginView')?.stage`);
  const login = play.seconds;
  await play.until(canTap(isBack ? 'LoginView' : 'NoticeView'));
  const tap = play.seconds;
  await play.enterTown();
  return { play, seen: [login, tap, play.seconds] };
}

/** What a player waits for on a poor line with a slow phone, the first time and when they come back. */
const once = (): Promise<Figure[]> =>
  fresh(undefined, async (browser, server) => {
    const first = await enter(browser, server.address);
    const [login = 0, tap = 0, town = 0] = first.seen;
    const { megabytes } = first.play;
    await first.play.wait(10_000); // what comes behind the town
    await first.play.page.close();
    const again = await enter(browser, server.address, true);
    const [, tapAgain = 0, townAgain = 0] = again.seen;
    return [
      limit('Slow line, new player', 'login screen after', login, 's', 5),
      limit('Slow line, new player', 'first tap after', tap, 's', 10),
      limit('Slow line, new player', 'town after', town, 's', 25),
      figure('Slow line, new player', 'loaded up to the town', megabytes, 'MB', 5),
      figure('Slow line, again', 'first tap after', tapAgain, 's', 8),
      figure('Slow line, again', 'town after', townAgain, 's', 10),
      figure('Slow line, again', 'requests', again.play.requests, '', 20),
    ];
  });

export const slowStart = (): Promise<Figure[]> => bestOf(3, once);
