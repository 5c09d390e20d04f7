import { BattleTypeCons } from '#data/enums';
import { defineFight } from '#modules/battle/api';
import { ProtocolType } from '#net/ProtocolType';

interface Boss {
  boss_check_id: number;
  scene_id: number;
  /** By place, of those who still stand. */
  bossHpInfo?: Record<string, number>;
}

defineFight<Boss>(BattleTypeCons.UNION_COPY, {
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
