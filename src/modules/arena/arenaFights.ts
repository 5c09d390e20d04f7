import { BattleTypeCons as Battle, LineupTypeCons as Lineup } from '#data/enums';
import {
  type PlayerLineup,
  type ThreeTeamsReply,
  defineFight,
  enemiesOfPlayer,
  robots,
  rosterOf,
} from '#modules/battle/api';
import { JSUtil } from '#platform/JSUtil';
import { ArenaUtil } from './ArenaUtil';

interface Rival {
  /** 1 for one whom the client's tables hold. */
  isRobot: number;
  uid: number;
}

/** What the editor is opened with, and then what the server tells of the rival: their line-up, or their three teams. */
interface Arena extends Partial<Rival>, PlayerLineup, Partial<Pick<ThreeTeamsReply, 'a' | 'j'>> {
  /** Three teams are shown one by one, from 1 on. */
  num?: number;
  /** Who is challenged with three teams. */
  data?: Rival;
}

const isRobot = (rival?: Partial<Rival>): boolean => Number(rival?.isRobot) === 1;

/** The arena of three against three shows its opponent's teams in the editor only when the player attacks. */
const attacksThree = (lineupType: number): boolean =>
  lineupType === Lineup.ARENA_DIANFENG_DEFEND && ArenaUtil.type === 3;

/** The third team stays unseen until it is met. */
function teamOfThree({ num, data, j }: Arena) {
  const team = Number(num);
  if (team === 3) return null;
  if (data) return isRobot(data) ? robots(data.uid, team) : [];
  if (team !== 1 && team !== 2) return [];
  return rosterOf(Object.values(j ?? {}).slice(6 * (team - 1), 6 * team));
}

defineFight<Arena | undefined>(Battle.ARENA, {
  opponent(arena, lineupType) {
    const rival = lineupType === Lineup.ARENA_ATTACK ? arena : attacksThree(lineupType) ? arena?.data : undefined;
    if (!rival) return null;
    return Number(rival.isRobot) ? 'known' : { uid: rival.uid ?? 0, hasThreeTeams: rival !== arena };
  },
  enemies(arena, lineupType) {
    if (lineupType === Lineup.ARENA_ATTACK) return isRobot(arena) ? robots(arena?.uid ?? 0) : enemiesOfPlayer(arena);
    return attacksThree(lineupType) ? teamOfThree(arena ?? {}) : [];
  },
  enemyPet(arena, lineupType) {
    if (lineupType === Lineup.ARENA_ATTACK) return isRobot(arena) ? 0 : arena?.w;
    return attacksThree(lineupType) && !arena?.data ? arena?.a?.[Number(arena.num) - 1] : 0;
  },
  request: (arena) => ({ is_robot: arena?.isRobot, uid: arena?.uid }),
  begun: () => JSUtil.adjustEvent('event_arena_do'),
  skipChoice: 'own',
  skipButton: 'early',
  result: 'arena',
  track({ won, u_rank, o_uid, battle_result }) {
    const { opponentSid } = ArenaUtil;
    const record = {
      arena_type: 1,
      arena_win: won,
      arena_rank: u_rank,
      target_role_name: battle_result?.o_name,
      target_uid: o_uid,
      target_uid_sid: opponentSid,
    };
    if (opponentSid) JSUtil.thinking_track('arena_enter', JSON.stringify(record));
  },
});

defineFight(Battle.ARENA_DIANFENG_3V3, { isFetched: true, result: 'arena' });
defineFight(Battle.ARENA_ZUDUI, { opponent: () => null, isFetched: true, result: 'arena' });
// Those that somebody has shared tell, too, who has fought.
defineFight(Battle.FIGHT_REPORT_ARENA_DIANFENG_3V3, { result: 'arena' });
defineFight(Battle.FIGHT_REPORT_ARENA_TEAM, { result: 'arena' });
