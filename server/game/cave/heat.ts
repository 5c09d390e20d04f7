import { BaseRoleList } from '#data/tables';
import type { HeatReply } from '#modules/modes/cave/replies';
import type { Game, Somebody } from '#server/game/Game';
import { CAMPAIGN_LINEUP } from '#server/game/features/lineups';
import { isNeighbour } from '#server/game/world/Neighbours';
import { TEAM } from './state';

const HEROES = 5;
/** How many places lead through a cave. */
const PLACES = 14;
const LISTED = 30;

/** How many places somebody passes in a season; of players those of the last one that they have begun. */
const placesOf = ({ data }: Somebody): number =>
  isNeighbour(data.id) ? Math.max(0, (data.campaign.passed - 100) / 4) : (data.cave?.places ?? 0);

/** A hero's heat are the places of a cave that teams have passed with him, whatever he has grown into. */
export function heatOf(game: Game, world: number, cave: number): HeatReply {
  const heat = new Map<number, number>();
  for (const one of game.company(world)) {
    const { lineups, heroes } = one.data;
    const places = Math.min(PLACES, Math.floor(placesOf(one) - PLACES * (cave - 1)));
    if (places <= 0) continue;
    const team = lineups[isNeighbour(one.data.id) ? CAMPAIGN_LINEUP : TEAM]?.heroes ?? [];
    for (const hero of team.filter(Boolean).slice(0, HEROES)) {
      const native = BaseRoleList.getInfo(heroes[hero]?.role ?? 0)?.b_role_id;
      if (native) heat.set(native, (heat.get(native) ?? 0) + places);
    }
  }
  const lst = [...heat].map(([b, a]) => ({ a, b })).sort((one, other) => other.a - one.a || one.b - other.b);
  return { lst: lst.slice(0, LISTED) };
}
