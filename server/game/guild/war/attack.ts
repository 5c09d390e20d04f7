import { ProtocolType } from '#net/ProtocolType';
import { defenders } from '#server/game/arena/fighters';
import type { Asked, Battle } from '#server/game/battles';
import type { Call } from '#server/game/feature';
import type { Game } from '#server/game/Game';
import type { Player } from '#server/game/Player';
import { need } from '#server/game/Refusal';
import { attacksOn, isFighter, type Match, matchOf, sideOf, type War } from './War';
import { count, DEFENCE, limits, points, powers, targetsOf } from './fighting';
import { payRound } from './prizes';
import { roundOf } from './replies';
import { currentWar, keep } from './season';

const ATTACK = 13;
const THIS_ROUND = 1;
/** Points may count more at times; they never do here. */
const ONCE = { double_state: 0, rate: 1 };

/** Those of both guilds who look at the map see at once what has happened. */
function tellOthers(game: Game, war: War, { guilds }: Match, asker: number): void {
  const power = powers(game);
  const roundFor = (reader: number) => roundOf(game.player(reader) as Player, war, THIS_ROUND, power);
  for (const id of guilds) game.guilds.get(id)?.push(ProtocolType.GUILD_WARFIGHTTEAM_DOWN, roundFor, asker);
}

/** A fighter attacks one of the guild that their own meets in this round. */
export function warBattle({ uid }: Asked, { player, game }: Call): Battle {
  const war = currentWar(game);
  const { id: own, guild = 0 } = player.data;
  const match = matchOf(war, war.rounds.length, guild);
  need(match && isFighter(match, guild, own) && match.teams[1 - sideOf(match, own)]?.includes(uid), 'rival');
  need(attacksOn(match, uid).length < limits.defences, 'warDefences');
  need(targetsOf(match, own).includes(uid), 'warAttack');
  const foe = game.player(uid);
  need(foe, 'nobody');
  // They may have come over to the attacker's guild since the round began.
  need(foe.data.guild !== guild, 'rival');
  return {
    lineup: ATTACK,
    enemy: defenders(foe, DEFENCE),
    shelf: (player.data.warReports ??= []),
    finish({ won }, report) {
      count(war, match, { by: own, on: uid, won, report });
      keep(game, war);
      tellOthers(game, war, match, own);
      const prizes = payRound(player, war);
      return { ty9: { prizes, score: won ? points.won : points.lost, ...ONCE } };
    },
  };
}

declare module '#server/game/RoleData' {
  interface RoleData {
    /** The reports of their attacks in this round and the last one. */
    warReports?: string[];
  }
}
