import { BattleTypeCons } from '#data/enums';
import { BattleUtils, defineFight } from '#modules/battle/api';

interface MonthBoss {
  boss_check_id: number;
  scene_id: number;
  hp?: number;
  maxHp?: number;
}

defineFight<MonthBoss>(BattleTypeCons.MONTH_BOSS, {
  scene: (boss) => boss?.scene_id,
  health:
    ({ hp = 0, maxHp = 0 }) =>
    () => [hp, maxHp],
  request: ({ boss_check_id }) => ({ boss_check_id }),
  sweep() {
    const other = BattleUtils.battleDataOther;
    return other?.isSaodang && other.recall ? () => other.recall?.() : null;
  },
  skips(isSkipped) {
    const other = BattleUtils.battleDataOther;
    if (other) other.isSaodang = isSkipped;
  },
  boss: 'everywhere',
  result: 'arena',
});
