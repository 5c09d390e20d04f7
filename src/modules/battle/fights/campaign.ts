import { App } from '#core/App';
import { ActiveCopyUtil } from '#core/featureConstants';
import { BattleTypeCons as Battle } from '#data/enums';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import { defineFight } from '#modules/battle/api';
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
