import type { BattleReport } from '#modules/battle/replay/report';
import { fight, type Team } from '#server/fight/fight';
import { defenders } from '#server/game/arena/fighters';
import { CAMPAIGN_LINEUP, teamOf } from '#server/game/features/lineups';
import type { Game } from '#server/game/Game';
import { need } from '#server/game/Refusal';
import { DEFENCE } from './fighting';
import { pastWar } from './season';

const KIND = 'guildWar';
export const reportOf = (...numbers: number[]): string => [KIND, ...numbers].join('.');

/** How strong the attacker may have been that day, until the fight ends as it is remembered. */
const FORMS = [0, 1, 2, 3, 5, 8, 12, 18, 27, 40, 60, 90];

/** A neighbour's attack, fought again for somebody who wants to see it. */
function retell(game: Game, season = 0, round = 0, at = 0, number = 0): BattleReport {
  const attack = pastWar(game, season)?.rounds[round - 1]?.[at]?.attacks[number];
  const foe = attack && game.player(attack.on);
  need(attack && foe);
  const { by, won } = attack;
  const right = defenders(foe, DEFENCE);
  const stage = game.neighbours.stageOn(by, game.neighbours.today);
  const teamAt = (form: number): Team => {
    const then = game.neighbours.asAt(by, Math.max(1, Math.round(stage * (won ? 1 + form / 20 : 1 / (1 + form / 20)))));
    need(then);
    return teamOf(then, CAMPAIGN_LINEUP);
  };
  for (const form of FORMS) {
    const outcome = fight({ left: teamAt(form), right, seed: 1000 * number + form });
    if (outcome.won === won) return outcome.report;
  }
  throw new Error(`Nobody knows how ${by} has fought ${attack.on}`);
}

export const retold = { [KIND]: retell };
