import type { HallOfFame, Hero, RankRow, Results } from '#modules/crossserver/cup/replies';
import { dateOf } from '#server/days';
import type { Game } from '#server/game/Game';
import { damageRows } from './boss';
import { cupNow, firstDay, isBig, MATCHES, phaseOf, spans } from './calendar';
import type { Cup } from './Cup';
import { fighterOf, petsOf, slotsOf } from './lineups';
import { powerAt, recordOf } from './people';
import { divisionOf } from './plan';
import { finalists, rowOf } from './replies';
import { cupOf, REMEMBERED } from './season';

const [BOSS, SMALL] = [2, 4];
const MASTERS = 2;
const BEST = 4;

const isOver = (game: Game, cup: number): boolean => phaseOf(game, cup).kind === 'over' || cup < cupNow(game);

/** When the boss and both cups begin next. */
function nextTimes(game: Game): Results['b'] {
  const now = game.now() / 1000;
  const coming = [0, 1, 2].map((ahead) => cupNow(game) + ahead);
  const next = (times: number[]): number => times.find((time) => time > now) ?? 0;
  const cups = (isWanted: boolean) => coming.filter((cup) => isBig(cup) === isWanted);
  return [
    next(coming.map((cup) => spans(game, cup).boss)),
    next(cups(false).map((cup) => spans(game, cup).points)),
    next(cups(true).map((cup) => spans(game, cup).points)),
  ];
}

const champions = (cup: Cup) => finalists(divisionOf(cup, MASTERS, 0));

function rowsOf(game: Game, contest: number): RankRow[] {
  const now = cupNow(game);
  if (contest === BOSS) return damageRows(game, cupOf(game, phaseOf(game, now).kind === 'boss' ? now - 1 : now));
  const last = [now, now - 1, now - 2].find((cup) => isBig(cup) === (contest !== SMALL) && isOver(game, cup));
  const cup = cupOf(game, last);
  return champions(cup).flatMap((one, at) => rowOf(game, cup, one, at + 1) ?? []);
}

/** How a contest went the last time. */
export const resultsOf = (game: Game, contest: number): Results => ({
  a: rowsOf(game, contest),
  b: nextTimes(game),
  c: contest,
});

function heroOf(game: Game, cup: Cup, entrant: Cup['entrants'][number]): Hero[] {
  const one = fighterOf(game, cup, entrant);
  const record = recordOf({ game, cup, entrant, match: 0 }, true, { attacks: false, points: 0 });
  if (!one || !record) return [];
  const { a: c, d, e: k, c: j, s } = record;
  const e = dateOf(firstDay(cup.number)).replaceAll('-', '');
  return [
    { c, d, e, s, j, k, h: { combat: powerAt(entrant, MATCHES + 1), pos: slotsOf(one, true) }, i: petsOf(one, true) },
  ];
}

/** The best four of the last cups, the latest first. */
export function hallOfFame(game: Game): HallOfFame {
  const now = cupNow(game);
  return Array.from({ length: REMEMBERED }, (_, before) => now - before)
    .filter((number) => isOver(game, number))
    .map((number) => {
      const cup = cupOf(game, number);
      const lst = champions(cup).slice(0, BEST);
      return { lst: lst.flatMap((one) => heroOf(game, cup, one)) };
    });
}
