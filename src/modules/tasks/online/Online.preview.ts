import { App } from '#core/App';
import { ViewConst } from '#data/ViewConst';
import { ProtocolType } from '#net/ProtocolType';
import { onLayers } from '#ui/previewData';
import './OnlineRewardsController';

/** Two gifts were taken, the third one is due in a while. */
export const previews = {
  OnlineGifts: onLayers(() => {
    App.Socket.send = () => App.MessageCenter.dispatch(ProtocolType.MAIN_SHOWGIFT_DOWN, { a: 2, b: 700 });
    App.ControllerManager.open('OnlineRewardsController');
    App.ViewManager.open(ViewConst.OnlineRewardsPreView);
  }),
};
