import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { onLayers } from '#ui/previewData';
import './EquipmentControl';

export const previews = {
  Smithy: onLayers(() => {
    GlobalData.selfRoleVo.gold = 50_000;
    const worn = [1, 2, 3, 18, 35].map((id, at) => [id, 7 - at]);
    App.BagData.back10208({ i: worn } as never);
    App.ControllerManager.open('EquipmentControl');
  }),
};
