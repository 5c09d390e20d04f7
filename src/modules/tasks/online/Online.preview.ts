import { App } from '#core/App';
import { ViewConst } from '#data/ViewConst';
import { ProtocolType } from '#net/ProtocolType';
import { feature } from '#ui/previewData';
import './OnlineRewardsController';
import type { OnlineState } from './onlineState';

/** Two gifts were taken, the third one is due in a while. */
const state: OnlineState = { a: 2, b: 700 };

export const previews = {
  OnlineGifts: feature('OnlineRewardsController', {
    replies: { [ProtocolType.MAIN_SHOWGIFT_UP]: state },
    after: () => App.ViewManager.open(ViewConst.OnlineRewardsPreView),
  }),
};
