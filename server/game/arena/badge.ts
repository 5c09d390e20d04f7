import { FunctionType } from '#data/FunctionType';
import type { ArenaPush } from '#modules/main/screen/pushes';
import type { Player } from '#server/game/Player';
import { isOpen } from '#server/game/unlocks';
import { isSignedUp, seasonNow, teamOf } from './teams';

/** What the arena's badge in the town says: a season in which the player hasn't fought yet, or for which they have no team. */
export function arenaBadge(player: Player): ArenaPush {
  const { arenas } = player.data;
  if (isOpen(player, FunctionType.CHAMPION) && arenas?.trio?.season !== seasonNow(player)) return { state: 1 };
  if (!isOpen(player, FunctionType.TEAMARENA)) return { state: 0 };
  const team = teamOf(player);
  return team && isSignedUp(player, team) ? { state: 0 } : { state: 2 };
}
