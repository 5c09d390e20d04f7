import type { BattleReport } from '#modules/battle/replay/report';
import { defenders } from '#server/game/arena/fighters';
import { fightAsRemembered } from '#server/game/arena/remembered';
import { CAMPAIGN_LINEUP, teamOf } from '#server/game/features/lineups';
import type { Game } from '#server/game/Game';
import { need } from '#server/game/Refusal';
import { DEFENCE } from './fighting';
import { pastWar } from './season';

const KIND = 'guildWar';
export const reportOf = (...numbers: number[]): string => [KIND, ...numbers].join('.');

/** A neighbour's attack, fought again for somebody who wants to see it. */
function retell(game: Game, season = 0, round = 0, at = 0, number = 0): BattleReport {
  const attack = pastWar(game, season)?.rounds[round - 1]?.[at]?.attacks[number];
  const [one, foe] = attack ? [game.player(attack.by), game.player(attack.on)] : [];
  need(attack && one && foe);
  return fightAsRemembered(teamOf(one, CAMPAIGN_LINEUP), defenders(foe, DEFENCE), attack.won, 1000 * number);
}

export const retold = { [KIND]: retell };
