import { peerOf } from '#core/classes';
import { BattleTypeCons as Battle } from '#data/enums';
import { type PlayerLineup, defineFight, enemiesOfPlayer } from '#modules/battle/api';
import { JSUtil } from '#platform/JSUtil';

/** The friend, and then what the server tells of him. */
type Friend = { uid: number } & PlayerLineup;

defineFight<Friend>(Battle.VS_FRIEND, {
  opponent: ({ uid }) => ({ uid }),
  enemies: enemiesOfPlayer,
  enemyPet: (friend) => friend?.w,
  request: ({ uid }) => ({ uid }),
});

interface Boss {
  boss_id: number;
  scene_id: number;
  hp?: number;
  maxHp?: number;
}

/** The friends' screen goes by it, too. */
function noteSkip(isSaodang: boolean): void {
  const { battleData } = peerOf('FriendUtil');
  if (battleData) battleData.isSaodang = isSaodang;
}

defineFight<Boss>(Battle.VS_FRIEND_BOSS, {
  scene: (boss) => boss?.scene_id,
  health:
    ({ hp = 0, maxHp = 0 }) =>
    () => [hp, maxHp],
  request: ({ boss_id }) => ({ boss_id }),
  isAtOnce: () => Boolean(peerOf('FriendUtil').battleData?.isNext),
  skipChoice: 'shared',
  skips: noteSkip,
  boss: 'everywhere',
  result: 'arena',
  track({ won }) {
    const { friendData: friend } = peerOf('FriendUtil');
    const dead = { target_uid: friend?.uid, target_role_name: friend?.nickname };
    if (Number(won) === 1) JSUtil.thinking_track('friend_boss_dead', JSON.stringify(dead));
  },
});

defineFight<Boss>(Battle.FRIEND_SMALL_MONSTER, {
  scene: (boss) => boss?.scene_id,
  request: ({ boss_id }) => ({ boss_id }),
  skipChoice: 'shared',
  skips: noteSkip,
});
