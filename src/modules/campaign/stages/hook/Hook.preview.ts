/*
 * Sets up idle battles for the preview with heroes made from the role table. Hero data, stage and
 * passed stage are filled in before `updateMyHeros`, which reads them at once.
 */
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { LayerManager } from '#core/LayerManager';
import { HeroVo } from '#data/HeroVo';
import { BaseRoleList } from '#data/tables';
import { Picture } from '#engine/Picture';
import { ZhanYiUtils } from '#modules/campaign/api';
import { onLayers, present } from '#ui/previewData';
import { ZhanYiHook } from './ZhanYiHook';

/** The idle battle on its band, with two heroes of these places in the table. */
const battle = (stage: number, ...places: number[]) =>
  onLayers(() => {
    const rows = Object.values(BaseRoleList.getRoleList()).filter(({ role_quality }) => role_quality > 4);
    // A place beyond the table wraps round: among 40 rows, 41 takes row 1.
    const heroes = places.map((place, at) =>
      Object.assign(new HeroVo(), { urid: at + 1, role_id: rows[place % rows.length]?.role_id, skin_id: 0 }),
    );
    App.HeroData.indexArr = heroes;
    App.HeroData.memberList = Object.fromEntries(heroes.map((hero) => [hero.urid, hero]));
    GlobalData.selfRoleVo.hook_scene_id = stage;
    ZhanYiUtils.showData = { hook_scene_id: stage };
    // Decides about hints as well: stages 8 and 25 count as 7 and 24 passed and show them, stage
    // 60 does not.
    ZhanYiUtils.pass_scene_id = stage - 1;
    const y = GlobalData.isPad ? 400 : 500;
    const strip = Object.assign(new Picture(), { source: 'map_01_qian_1_png', y });
    present(LayerManager.UI_Main, strip);
    const hook = Object.assign(new ZhanYiHook(), { y: y - 73 });
    present(LayerManager.UI_Main, hook);
    hook.updateMyHeros();
    Object.assign(globalThis, { hook });
  });

/**
 * The stage comes first, then the two places.
 */
export const previews = { Hook: battle(8, 3, 20), Hook2: battle(25, 11, 30), Hook3: battle(60, 41, 55) };
