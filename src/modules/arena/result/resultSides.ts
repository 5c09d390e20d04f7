import { GlobalData } from '#core/GlobalData';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { BattleTypeCons as Battle, ResType } from '#data/enums';
import { PathMar } from '#data/PathMar';
import { BaseRoleList } from '#data/tables';
import { type BattleReport, BattleUtils } from '#modules/battle/api';

const { ARENA_DIANFENG_3V3, ARENA_ZUDUI, FIGHT_REPORT_ARENA_DIANFENG_3V3, FIGHT_REPORT_ARENA_TEAM } = Battle;
/** Matches of several fights, and those of them in which each fight is another member's. */
const matches: readonly number[] = [
  ARENA_DIANFENG_3V3,
  ARENA_ZUDUI,
  FIGHT_REPORT_ARENA_DIANFENG_3V3,
  FIGHT_REPORT_ARENA_TEAM,
];
const ofTeams: readonly number[] = [ARENA_ZUDUI, FIGHT_REPORT_ARENA_TEAM];
/** How these have ended may be told by a description in place of points. */
const described: readonly number[] = [Battle.CROSS_SERVER_MATCH, Battle.FIGHT_REPORT];

export const isMatch = (battle: number): boolean => matches.includes(battle);
export const isOfTeams = (battle: number): boolean => ofTeams.includes(battle);
export const isBoss = (battle: number): boolean => battle === Battle.VS_FRIEND_BOSS || battle === Battle.MONTH_BOSS;

/** Somebody who has fought. */
export interface Side {
  name: string;
  level: number | string;
  head: string;
}
const NOBODY: Side = { name: '', level: '', head: '' };

function sideOf(name?: string, txid?: number, level?: number): Side {
  const head = txid ? PathMar.getImagePath(ResType.Avatar, txid) : '';
  return { name: name ?? '', level: level ?? '', head: head ?? '' };
}

function bossOf(battle: number): Side {
  const boss = battle === Battle.MONTH_BOSS ? BattleUtils.battleDataOther : BattleUtils.friendBossInfo;
  const role = BaseRoleList.getInfo(boss?.bossId ?? 0);
  if (!role) return NOBODY;
  return { name: BaseMessagesList.getMessage(role.role_name), level: boss?.level ?? '', head: String(role.role_no) };
}

/** Who has fought in a single fight: the player's side first. */
export function sidesOf(battle: number, { battle_result: result, u_att, o_def }: BattleReport): [Side, Side] {
  if (isBoss(battle)) {
    const { nickname, txid, level } = GlobalData.selfRoleVo;
    return [sideOf(nickname, txid, level), bossOf(battle)];
  }
  if (isOfTeams(battle)) return [u_att, o_def].map((one) => sideOf(one?.name, one?.txid, one?.level)) as [Side, Side];
  if (!result) return [NOBODY, NOBODY];
  return [sideOf(result.u_name, result.u_txid, result.u_level), sideOf(result.o_name, result.o_txid, result.o_level)];
}

/** The points of both sides, and what the fight has changed; null where there are none. */
export function scoresOf(battle: number, { won, battle_result: result, ty8 }: BattleReport): [string, string] | null {
  if (battle === Battle.VS_FRIEND_BOSS) return [`+${ty8?.score ?? 0}`, '+0'];
  if (!result || result.u_score === undefined || ('win_desc' in result && described.includes(battle))) return null;
  const score = (points = 0, change: number | null | undefined, isGain: boolean): string =>
    `${points}${change === undefined || change === null ? '' : `(${isGain ? '+' : '-'}${change})`}`;
  const isWon = Number(won) === 1;
  return [score(result.u_score, result.u_ch_score, isWon), score(result.o_score, result.o_ch_score, !isWon)];
}
