import { App } from '#core/App';
import { BattleTypeCons as Battle, LineupTypeCons as Lineup } from '#data/enums';
import { BaseSceneItemsList } from '#data/tables';
import * as words from '#data/words';
import { BattleUtils, type PlayerLineup, defineFight, enemiesOfPlayer } from '#modules/battle/api';
import { JSUtil } from '#platform/JSUtil';
import { say } from '#ui/alerts/say';
import { FriendUtil } from './FriendUtil';
import type { FriendListVO } from './records';

/** The friend, and then what the server tells of them. */
type Friend = { uid: number | string } & PlayerLineup;

defineFight<Friend>(Battle.VS_FRIEND, {
  opponent: ({ uid }) => ({ uid: Number(uid) }),
  enemies: enemiesOfPlayer,
  enemyPet: (friend) => friend?.w,
  request: ({ uid }) => ({ uid }),
});

export interface Boss {
  boss_id: number;
  scene_id: number;
  hp?: number;
  maxHp?: number;
}

/** The next fight goes by it, too. */
function noteSkip(isSaodang: boolean): void {
  if (FriendUtil.battleData) FriendUtil.battleData.isSaodang = isSaodang;
}
/** A sweep that the server refuses mustn't hide the next fight, of whatever kind. */
function refused(): void {
  BattleUtils.isSaodang = false;
}

defineFight<Boss>(Battle.VS_FRIEND_BOSS, {
  scene: (boss) => boss?.scene_id,
  health:
    ({ hp = 0, maxHp = 0 }) =>
    () => [hp, maxHp],
  request: ({ boss_id }) => ({ boss_id }),
  isAtOnce: () => Boolean(FriendUtil.battleData?.isNext),
  refused,
  skipChoice: 'shared',
  skips: noteSkip,
  boss: 'everywhere',
  result: 'arena',
  track({ won }) {
    const { uid, name } = FriendUtil.friendData;
    const dead = { target_uid: uid, target_role_name: name };
    if (Number(won) === 1) JSUtil.thinking_track('friend_boss_dead', JSON.stringify(dead));
  },
});

defineFight<Boss>(Battle.FRIEND_SMALL_MONSTER, {
  scene: (boss) => boss?.scene_id,
  request: ({ boss_id }) => ({ boss_id }),
  refused,
  skipChoice: 'shared',
  skips: noteSkip,
});

/** Whether fights of this kind belong to the friends' screen. */
export const isFriendFight = (type: number): boolean =>
  type === Battle.VS_FRIEND || type === Battle.VS_FRIEND_BOSS || type === Battle.FRIEND_SMALL_MONSTER;

/** The boss or monster of a scene, who is alone there. The result tells who he was. */
export function foeOf(scene: number) {
  const [foe] = BaseSceneItemsList.getMapInfos(scene) ?? [];
  if (foe) BattleUtils.friendBossInfo = { bossId: foe.role_id, level: foe.role_level };
  return foe;
}

/** False when the player is too tired, and says so. */
export function hasStamina(stamina: number): boolean {
  if (stamina < 1) say(words.notEnoughStaminaIt200161);
  return stamina >= 1;
}

/** Opens the editor for a fight against a boss, or against the little monster. */
export function challenge(type: number, data: Partial<Boss> & { boss_id: number }, more: object = {}): void {
  FriendUtil.battleData = { type, lineupType: Lineup.VS_FRIEND_BOSS, data, ...more };
  App.ControllerManager.open('BattleLineupController2', FriendUtil.battleData);
}

export function duel(uid: number | string): void {
  const data = { uid };
  App.ControllerManager.open('BattleLineupController2', { type: Battle.VS_FRIEND, lineupType: Lineup.VS_FRIEND, data });
}

export function lookAtBoss({ uid, name }: FriendListVO): void {
  if (!FriendUtil.isCanFightBoss) {
    say(words.youCantFightFriends190463);
    return;
  }
  FriendUtil.isSmallMonster = false;
  FriendUtil.friendData = { uid, name };
  App.ControllerManager.getController('FriendController')?.proxy.showFriendBossUp(uid);
}
