import { peerOf } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { BattleTypeCons as Battle, LineupTypeCons as Lineup } from '#data/enums';
import type { Payload } from '#data/PlayerState';
import { upper } from '#data/upper';
import { BattleLineupUtil } from './BattleLineupUtil';

/** How a line-up editor is opened. */
export interface LineupArg {
  /** The kind of battle. */
  type: number;
  /** The kind under which the line-up is kept. */
  lineupType: number;
  /** What the battle's kind needs. */
  data?: Payload;
  /** Under which kind three teams are kept in the end. */
  cType?: number;
  /** 1 when the arena can't be entered without this line-up. */
  flag?: number;
}

/** The test fight of development builds. */
const TEST_STAGE = 9999999;

type Fields = (a: number, b: number, c: number, d: string | number) => Record<string, unknown>;

const boss: Fields = (_a, boss_id) => ({ boss_id });

/** What a fight's request says, by the kind of battle. */
export const fightFields: Record<number, Fields> = {
  [Battle.CUSTOMS_PASS]: (_a, fsid) => (fsid === TEST_STAGE && GlobalData.isDebug ? { fsid, debug: 1 } : { fsid }),
  [Battle.ACTIVE_COPY]: (act_copy_ty, fsid) => ({ act_copy_ty, fsid }),
  [Battle.ARENA]: (_a, _b, is_robot, uid) => ({ is_robot, uid }),
  [Battle.MO_SHI_TOWER]: (_a, fsid) => ({ fsid }),
  [Battle.BRAVE_COPY]: (_a, checkpoint_id) => ({ checkpoint_id }),
  [Battle.VS_FRIEND]: (_a, _b, _c, uid) => ({ uid }),
  [Battle.VS_FRIEND_BOSS]: boss,
  [Battle.SPACE_CAMP]: (lineup_type, check_id, check_child_id) => ({ lineup_type, check_id, check_child_id }),
  [Battle.FRIEND_SMALL_MONSTER]: boss,
  [Battle.HOMESTEAD_MONSTER]: (_a, wild_apid) => ({ wild_apid }),
  [Battle.MONTH_BOSS]: (_a, boss_check_id) => ({ boss_check_id }),
  [Battle.WORLD_BOSS]: boss,
};

interface Asker {
  reqBattle(kind: number, a?: number, b?: number, c?: number, d?: string | number): void;
  reqGuildBoosBattle(kind: number, a: number, b: number): void;
  reqBattleGuild(kind: number, guid: number, uid: number): void;
}

const dungeonEvents: Record<number, string> = {
  2: 'event_fuben_money',
  3: 'event_fuben_hero_exp',
  4: 'event_fuben_hero_chip',
};

/** Remembers the floor for the result, which tells how high the player has come. */
export const noteFloor = (scene: number): void => {
  BattleLineupUtil.towerFloors = scene - 20_000 + 1;
};

/** Asks for the fight that an editor was opened for. */
export function askForFight(proxy: Asker, { type, data }: LineupArg): void {
  const shell = upper('JSUtil');
  switch (type) {
    case Battle.CUSTOMS_PASS:
      proxy.reqBattle(type, 0, data);
      shell?.thinking_track('dungeon_enter', JSON.stringify({ dungeon_id: data, dungeon_type: 1 }));
      return;
    case Battle.ACTIVE_COPY:
      proxy.reqBattle(type, data.scene_type - 1, data.scene_id);
      shell?.adjustEvent(dungeonEvents[data.scene_type] ?? '');
      return;
    case Battle.ARENA:
      proxy.reqBattle(type, 0, 0, data.isRobot, data.uid);
      shell?.adjustEvent('event_arena_do');
      return;
    case Battle.MO_SHI_TOWER:
      noteFloor(data.scene_id);
      proxy.reqBattle(type, 0, data.scene_id);
      shell?.adjustEvent('event_tower_do');
      return;
    case Battle.UNION_COPY:
      proxy.reqGuildBoosBattle(type, 0, data.boss_check_id);
      return;
    case Battle.GUILDBATTLE:
      proxy.reqBattleGuild(type, data.guid, data.uid);
      return;
    case Battle.BRAVE_COPY:
      proxy.reqBattle(type, 0, data.pointData.c);
      return;
    case Battle.VS_FRIEND:
      proxy.reqBattle(type, 0, 0, 0, data.uid);
      return;
    case Battle.SPACE_CAMP:
      proxy.reqBattle(type, data.lineup_type, data.check_id, data.check_child_id);
      return;
    default:
      proxy.reqBattle(type, 0, data.wild_apid ?? data.boss_check_id ?? data.boss_id);
  }
}

const defences = new Set<number>([Lineup.AREAN_DEFEND, Lineup.ARENA_TEAM_DEFEND, Lineup.GUILDBATTLE_DEF]);

/** Three teams are set one after the other. */
export const isThreeTeams = ({ lineupType }: LineupArg): boolean => lineupType === Lineup.ARENA_DIANFENG_DEFEND;

/** Nothing follows on the saving of a defence. */
export const isDefence = ({ type, lineupType }: LineupArg): boolean =>
  defences.has(lineupType) || type === Battle.CROSS_SERVER_MATCH;

/** The monthly boss is swept with the line-up: its own screen goes on after the saving. */
export const isBossSweep = ({ type }: LineupArg): boolean =>
  type === Battle.MONTH_BOSS && Boolean(peerOf('BattleUtils').battleDataOther?.isSaodang);

/** A friend's boss is fought again at once, with the line-up that is kept. */
export const isFriendSweep = ({ type }: LineupArg): boolean =>
  type === Battle.VS_FRIEND_BOSS && Boolean(peerOf('FriendUtil').battleData?.isNext);
