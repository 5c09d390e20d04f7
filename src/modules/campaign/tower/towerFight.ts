import { messageWith } from '#data/messageWith';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { BattleTypeCons } from '#data/enums';
import { EventConst } from '#data/EventConst';
import * as words from '#data/words';
import { BattleLineupUtil, defineFight } from '#modules/battle/api';
import { TowerUtil } from './TowerUtil';
import { JSUtil } from '#platform/JSUtil';
import { floorOf } from './floors';

/** Remembers the floor for the result, which tells how high the player has come. */
function climb(scene_id: number): void {
  BattleLineupUtil.towerFloors = floorOf(scene_id) + 1;
}

defineFight<{ scene_id: number }>(BattleTypeCons.MO_SHI_TOWER, {
  scene: (floor) => floor?.scene_id ?? TowerUtil.scene_id,
  request: ({ scene_id }) => ({ fsid: scene_id }),
  begun({ scene_id }) {
    climb(scene_id);
    JSUtil.adjustEvent('event_tower_do');
  },
  refused() {
    GlobalData.isEscape = false;
    App.MessageCenter.dispatch(EventConst.TOWER_REFRESH_STATE);
  },
  mayEscape: true,
  skipButton: 'late',
  praise: () => messageWith(words.youveReachedFloor21528, BattleLineupUtil.towerFloors),
  next: {
    label: words.nextFloor21505,
    isOffered: ({ is_last }) => Number(is_last) === 0,
    data(report) {
      const scene_id = Number(report.scene_id) + 1;
      climb(scene_id);
      return { scene_id };
    },
  },
});
