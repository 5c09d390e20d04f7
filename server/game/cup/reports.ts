import type { BattleReport } from '#modules/battle/replay/report';
import type { Team } from '#server/fight/fight';
import { facesOf } from '#server/game/arena/fighters';
import { fightAsRemembered } from '#server/game/arena/remembered';
import type { Game } from '#server/game/Game';
import { need } from '#server/game/Refusal';
import { MATCHES } from './calendar';
import { fighterOf, teamIn } from './lineups';
import { divisionNow, cupOf } from './season';
import type { Cup } from './Cup';

const KIND = 'cup';

/** The reports of a match, by its place among those of its division. */
export const reportsOf = (cup: Cup, division: number, match: number, at: number, fights: number): string[] =>
  Array.from({ length: fights }, (_, fight) => [KIND, cup.number, division, match, at, fight].join('.'));

/** A match is fought again for whoever wants to see it, and ends as it has ended then. */
function retell(game: Game, number = 0, division = 0, match = 0, at = 0, fight = 0): BattleReport {
  need(game.store.get(`cups/${number}`) && (division === 1 || division === 2));
  const cup = cupOf(game, number);
  const meeting = divisionNow(game, cup, division).matches[match - 1]?.[at];
  const won = meeting?.fights[fight];
  const sides = (meeting?.sides ?? []).map((side) => side && fighterOf(game, cup, side));
  // In the second fight the other one attacks.
  const [one, other] = fight === 1 ? sides.toReversed() : sides;
  need(one && other && won !== undefined);
  const [left, right] = [one, other].map((side) => teamIn(side, match > MATCHES, fight)) as [Team, Team];
  const report = fightAsRemembered(left, right, won === 1, 1000 * match + 10 * at + fight);
  return { ...report, battle_result: facesOf(one, other) };
}

export const retold = { [KIND]: retell };
