import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { onLayers } from '#ui/previewData';
import './RenameController';

const open = (setNameCount: number) =>
  onLayers(() => {
    Object.assign(GlobalData.selfRoleVo, { nickname: 'Marigold', setNameCount });
    App.ControllerManager.open('RenameController');
  }, 'scene_1_jpg');

export const previews = { Rename: open(1), FirstRename: open(0) };
