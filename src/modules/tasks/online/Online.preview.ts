import { App } from '#core/App';
import { ActType } from '#data/ActType';
import { ViewConst } from '#data/ViewConst';
import { ProtocolType } from '#net/ProtocolType';
import { feature } from '#ui/previewData';
import './OnlineRewardsController';
import type { LevelGifts, OnlineState } from './onlineState';

const GIFTS = ActType.LevelGiftPack;
/** Two gifts were taken, the third one is due in a while. */
const state: OnlineState = { a: 2, b: 700 };
/** All were taken; of those for levels the second one waits. */
const taken: OnlineState = { a: 99, b: 99_999 };
const levels: LevelGifts = { aid: GIFTS, lst: [2, 1, 0].map((b, at) => ({ a: GIFTS * 100 + at + 1, b })) };

export const previews = {
  OnlineGifts: feature('OnlineRewardsController', {
    replies: { [ProtocolType.MAIN_SHOWGIFT_UP]: state },
    after: () => App.ViewManager.open(ViewConst.OnlineRewardsPreView),
  }),
  LevelGift: feature('OnlineRewardsController', {
    before: () => App.ActData.showActListBack({ rh: 0, lst: [{ a: GIFTS, d: App.getServerTime() + 90_000 }] }),
    replies: { [ProtocolType.MAIN_SHOWGIFT_UP]: taken, [ProtocolType.ACTIVITY_DETAIL_UP]: levels },
  }),
};
