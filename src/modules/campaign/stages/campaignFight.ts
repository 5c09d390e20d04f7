import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { BattleTypeCons } from '#data/enums';
import { EventConst } from '#data/EventConst';
import { GameEvent } from '#data/GameEvent';
import { defineFight } from '#modules/battle/api';
import { JSUtil } from '#platform/JSUtil';
import { ZhanYiUtils } from './ZhanYiUtils';

/** The test fight of development builds. */
const TEST_STAGE = 9999999;
/** After this stage the ten days of gifts begin. */
const GIFT_STAGE = 18;
/** The stages of the hero reward boxes and their neighbours. */
const boxStages = new Set([19, 20, 21, 69, 70, 71, 94, 95, 96]);

const track = (event: string, stage: unknown): void =>
  JSUtil.thinking_track(event, JSON.stringify({ dungeon_id: stage, dungeon_type: 1 }));

/** The editor is opened with the stage's id. */
defineFight<number>(BattleTypeCons.CUSTOMS_PASS, {
  scene: () => ZhanYiUtils.showData?.hook_scene_id ?? GlobalData.selfRoleVo.hook_scene_id,
  isExplained: () => ZhanYiUtils.pass_scene_id >= 3 && ZhanYiUtils.pass_scene_id <= 9,
  request: (fsid) => (fsid === TEST_STAGE && GlobalData.isDebug ? { fsid, debug: 1 } : { fsid }),
  begun: (stage) => track('dungeon_enter', stage),
  refused: () => ZhanYiUtils.reqShow(),
  skipButton: 'late',
  boss: 'everywhere',
  isUnderTabs: true,
  leadsOn: true,
  /** Only a victory opens the way, and an old stage fought again doesn't close it. */
  ended({ won, scene_id }) {
    if (Number(won) !== 1) return;
    const { selfRoleVo } = GlobalData;
    const stage = Number(scene_id) || 0;
    selfRoleVo.last_scene_id = Math.max(Number(selfRoleVo.last_scene_id) || 0, stage);
    if (boxStages.has(stage)) App.SendEvent.dispatchEvent(new GameEvent(GameEvent.FUNC_STATE_UPDATE));
  },
  track({ won, scene_id }) {
    const isWon = Number(won) === 1;
    track(isWon ? 'dungeon_completed' : 'dungeon_fail', scene_id);
    if (isWon && scene_id === GIFT_STAGE) App.MessageCenter.dispatch(EventConst.TEN_LOGIN);
  },
});
