import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { onLayers } from '#ui/previewData';
import './StrongerController';

export const previews = {
  Stronger: onLayers(() => {
    GlobalData.selfRoleVo.level = 9;
    GlobalData.strongerPos = 1;
    App.ControllerManager.open('StrongerController');
  }),
};
