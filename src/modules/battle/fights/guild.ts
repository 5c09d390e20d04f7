import { BattleTypeCons as Battle, LineupTypeCons as Lineup } from '#data/enums';
import { type LineupPlace, defineFight, rosterOf } from '#modules/battle/api';
import { ProtocolType } from '#net/ProtocolType';

interface Boss {
  boss_check_id: number;
  scene_id: number;
  /** By place, of those who still stand. */
  bossHpInfo?: Record<string, number>;
}

defineFight<Boss>(Battle.UNION_COPY, {
  scene: (boss) => boss?.scene_id,
  health: ({ bossHpInfo: left }) =>
    left && Object.keys(left).length
      ? ({ role_pos, hp_max }) => (role_pos in left ? [left[role_pos] ?? 0, hp_max] : [0, 0])
      : null,
  message: ProtocolType.GUILD_GUILDBOSSFIGHT_UP,
  request: ({ boss_check_id }) => ({ boss_check_id }),
  boss: 'everywhere',
  result: 'bossDamage',
});

interface Member {
  guid: number;
  uid: number;
  vo?: { mHeros?: ArrayLike<LineupPlace | null>; mCombat?: number; mChariotID?: number };
}

defineFight<Member | undefined>(Battle.GUILDBATTLE, {
  opponent: (_member, lineupType) => (lineupType === Lineup.GUILDBATTLE_ATK ? 'known' : null),
  enemies: (member, lineupType) =>
    lineupType === Lineup.GUILDBATTLE_ATK && member?.vo ? rosterOf(member.vo.mHeros ?? [], member.vo.mCombat) : [],
  enemyPet: (member, lineupType) => (lineupType === Lineup.GUILDBATTLE_ATK ? member?.vo?.mChariotID : 0),
  request: (member) => ({ guid: member?.guid, uid: member?.uid }),
  result: 'points',
});
