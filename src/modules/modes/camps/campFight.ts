import { App } from '#core/App';
import { BattleTypeCons } from '#data/enums';
import { EventConst } from '#data/EventConst';
import { defineFight } from '#modules/battle/api';
import { JSUtil } from '#platform/JSUtil';

interface Camp {
  check_id: number;
  check_child_id: number;
  lineup_type: number;
  /** The element that it admits. */
  restrain_lineup_type: number;
  scene_id: number;
}

defineFight<Camp>(BattleTypeCons.SPACE_CAMP, {
  scene: (camp) => camp?.scene_id,
  element: ({ restrain_lineup_type }) => Number(restrain_lineup_type),
  request: ({ lineup_type, check_id, check_child_id }) => ({ lineup_type, check_id, check_child_id }),
  skipChoice: 'shared',
  left: (report) => App.MessageCenter.dispatch(EventConst.SPACE_GET_EXTRA_PRIZE, report),
  track({ won }, { lineup_type, check_id }) {
    const record = { bigfish_type: lineup_type, bigfish_id: check_id, battle_result: Number(won) === 1 ? 1 : 2 };
    JSUtil.thinking_track('bigfish_battle', JSON.stringify(record));
  },
});
