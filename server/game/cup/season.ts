import { FunctionType } from '#data/FunctionType';
import { bestCombat } from '#server/game/bestTeam';
import type { Game } from '#server/game/Game';
import type { Player } from '#server/game/Player';
import { powerOf } from '#server/game/arena/fighters';
import { CAMPAIGN_LINEUP, combatOf } from '#server/game/features/lineups';
import { isOpen } from '#server/game/unlocks';
import { cupNow, firstDay, MATCHES, matchesUntil } from './calendar';
import { type Cup, type Entrant, keep } from './Cup';
import { fighterOf, lineupIn } from './lineups';
import { type Division, divisionOf, FINALISTS } from './plan';
import { settleStakes } from './stakes';

const WORLDS = [1, 2, 3, 4, 5];
/** The hall of fame goes back so far. */
export const REMEMBERED = 6;

/** Neighbours who are old enough take part, or else those who are furthest. */
function open(game: Game, number: number): Cup {
  const day = firstDay(number);
  const people = WORLDS.flatMap((world) => game.neighbours.in(world))
    .map(({ data: { id } }) => ({ id, stage: Math.max(1, game.neighbours.stageOn(id, day)) }))
    .sort((one, other) => other.stage - one.stage || one.id - other.id);
  const chosen: Omit<Entrant, 'division'>[] = [];
  for (const { id, stage } of people) {
    const one = game.neighbours.asAt(id, stage);
    if (!one || (chosen.length >= 2 * FINALISTS && !isOpen(one, FunctionType.crossPVP))) break;
    chosen.push({ id, power: combatOf(one, CAMPAIGN_LINEUP), teams: combatOf(one, lineupIn(one, true)), missed: 0 });
  }
  const entrants = chosen.map((one, at) => ({ ...one, division: at < chosen.length / 2 ? 2 : 1 }));
  return { number, entrants, stakes: [], damage: {} };
}

/** Lets every match be fought that is due until now. */
function live(game: Game, cup: Cup): void {
  const due = matchesUntil(game, cup.number);
  let hasChanged = false;
  for (const entrant of cup.entrants) {
    const { powers } = entrant;
    if (!powers || powers.length >= due) continue;
    const one = fighterOf(game, cup, entrant);
    while (powers.length < due) powers.push(one ? combatOf(one, lineupIn(one, powers.length >= MATCHES)) : 0);
    hasChanged = true;
  }
  for (const division of [1, 2]) divisionOf(cup, division, due);
  if (settleStakes(game, cup, due - MATCHES) || hasChanged) keep(game, cup);
}

/** A cup up to this moment. */
export function cupOf(game: Game, number = cupNow(game)): Cup {
  // Earlier versions skipped days on the players' own data: with them come cups that somebody has played.
  const now = cupNow(game);
  for (let ahead = 1; ahead <= REMEMBERED; ahead += 1) {
    const name = `cups/${now + ahead}` as const;
    if (game.store.get(name)) game.store.delete(name);
  }
  const known = game.store.get(`cups/${number}`);
  const cup = known ?? open(game, number);
  if (!known) {
    for (const name of game.store.names('cups/'))
      if (Number(name.slice('cups/'.length)) < cupNow(game) - REMEMBERED) game.store.delete(name as `cups/${number}`);
    keep(game, cup);
  }
  live(game, cup);
  return cup;
}

/** The cup as a player finds it: they take part from the moment when they come, unless the knockout has begun. */
export function cupFor(player: Player): Cup {
  const { game, data } = player;
  const cup = cupOf(game);
  const missed = matchesUntil(game, cup.number);
  if (missed >= MATCHES || entrantOf(cup, data.id) || !isOpen(player, FunctionType.crossPVP)) return cup;
  const power = powerOf(game, player, lineupIn(player, false));
  const masters = cup.entrants.filter(({ division }) => division === 2);
  const division = bestCombat(player) > Math.min(...masters.map((one) => one.power)) ? 2 : 1;
  cup.entrants.push({ id: data.id, power, division, missed, powers: Array<number>(missed).fill(power) });
  keep(game, cup);
  return cup;
}

export const entrantOf = (cup: Cup, id: number): Entrant | undefined => cup.entrants.find((one) => one.id === id);

export const divisionNow = (game: Game, cup: Cup, number: number): Division =>
  divisionOf(cup, number, matchesUntil(game, cup.number));
