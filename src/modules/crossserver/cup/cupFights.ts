/*
 * Registers how fights of the cup and against the world boss are set up, simply by being imported.
 */
import { BattleTypeCons } from '#data/enums';
import { defineFight } from '#modules/battle/api';

defineFight(BattleTypeCons.CROSS_SERVER_MATCH, { opponent: () => null, result: 'arena' });

defineFight<{ boss_id: number; scene_id: number }>(BattleTypeCons.WORLD_BOSS, {
  scene: (boss) => boss?.scene_id,
  request: ({ boss_id }) => ({ boss_id }),
  skipChoice: 'shared',
  boss: 'fight',
  result: 'ownDamage',
});
