/*
 * Describes the guild war's fight to the battle module: whom the player meets, with which pet, and
 * what is sent to start it. Only the attack line-up has an opponent.
 */
import { BattleTypeCons as Battle, LineupTypeCons as Lineup } from '#data/enums';
import { type LineupPlace, defineFight, rosterOf } from '#modules/battle/api';

interface Member {
  guid: number;
  uid: number;
  vo?: { mHeros?: ArrayLike<LineupPlace | null>; mCombat?: number; mChariotID?: number };
}

defineFight<Member | undefined>(Battle.GUILDBATTLE, {
  opponent: (_member, lineupType) => (lineupType === Lineup.GUILDBATTLE_ATK ? 'known' : null),
  // A member without `vo` gives no enemies; missing heroes count as an empty list.
  enemies: (member, lineupType) =>
    lineupType === Lineup.GUILDBATTLE_ATK && member?.vo ? rosterOf(member.vo.mHeros ?? [], member.vo.mCombat) : [],
  enemyPet: (member, lineupType) => (lineupType === Lineup.GUILDBATTLE_ATK ? member?.vo?.mChariotID : 0),
  request: (member) => ({ guid: member?.guid, uid: member?.uid }),
  result: 'points',
});
