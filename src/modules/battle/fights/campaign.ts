import { App } from '#core/App';
import { peerOf } from '#core/classes';
import { ActiveCopyUtil } from '#core/featureConstants';
import { BattleTypeCons as Battle } from '#data/enums';
import { EventConst } from '#data/EventConst';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { ViewConst } from '#data/ViewConst';
import { LangUtil } from '#core/LangUtil';
import * as words from '#data/words';
import { BattleLineupUtil, defineFight } from '#modules/battle/api';
import { JSUtil } from '#platform/JSUtil';

interface Stage {
  scene_id: number;
  scene_type: number;
}

const dungeonEvents: Record<number, string> = {
  2: 'event_fuben_money',
  3: 'event_fuben_hero_exp',
  4: 'event_fuben_hero_chip',
};

/** The dungeon stage last fought for. */
const lastStage = (): Stage | null => (ActiveCopyUtil.battleData?.data as Stage | undefined) ?? null;

defineFight<Stage>(Battle.ACTIVE_COPY, {
  scene: (stage) => lastStage()?.scene_id ?? stage?.scene_id,
  request: ({ scene_type, scene_id }) => ({ act_copy_ty: scene_type - 1, fsid: scene_id }),
  begun: ({ scene_type }) => JSUtil.adjustEvent(dungeonEvents[scene_type] ?? ''),
  skipChoice: 'shared',
  skipButton: 'gated',
  next: { label: words.nextFight21281, isOffered: ({ able_times }) => Number(able_times) > 0, data: lastStage },
  ended({ won, able_times }) {
    if (Number(won) === 1 && !Number(able_times)) App.ViewManager.close(ViewConst.ActiveCopyListView);
  },
});

/** Remembers the floor for the result, which tells how high the player has come. */
function climb(scene_id: number): void {
  BattleLineupUtil.towerFloors = scene_id - 20_000 + 1;
}

defineFight<{ scene_id: number }>(Battle.MO_SHI_TOWER, {
  scene: (floor) => floor?.scene_id ?? peerOf('TowerUtil').scene_id,
  request: ({ scene_id }) => ({ fsid: scene_id }),
  begun({ scene_id }) {
    climb(scene_id);
    JSUtil.adjustEvent('event_tower_do');
  },
  refused: () => App.MessageCenter.dispatch(EventConst.TOWER_REFRESH_STATE),
  mayEscape: true,
  skipButton: 'late',
  praise: () =>
    LangUtil.substitute(BaseMessagesList.getMessage(words.youveReachedFloor21528), BattleLineupUtil.towerFloors),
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
