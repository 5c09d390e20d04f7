import { App } from '#core/App';
import { ActType } from '#data/ActType';
import { ProtocolType } from '#net/ProtocolType';
import { feature } from '#ui/previewData';
import './SecondChargeMainView';

const aid = ActType.SecondCharge;

export const previews = {
  SecondTopUp: feature('WonderfulActController', {
    arg: [4],
    before: () => App.ActData.showActListBack({ rh: 0, lst: [{ a: aid, d: App.getServerTime() + 548_414 }] }),
    replies: { [ProtocolType.ACTIVITY_DETAIL_UP]: { aid, lst: [{ a: 30071, b: 1 }] } },
    scenery: 'city_hou_jpg',
  }),
};
