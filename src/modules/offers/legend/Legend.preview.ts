import { App } from '#core/App';
import { ActType } from '#data/ActType';
import { ProtocolType } from '#net/ProtocolType';
import { feature } from '#ui/previewData';
import './ChuanQiController';

const legend = (aid: number, b: number) =>
  feature('ChuanQiController', {
    before: () => App.ActData.showActListBack({ rh: 0, lst: [{ a: aid, d: App.getServerTime() + 332_048 }] }),
    replies: { [ProtocolType.ACTIVITY_DETAIL_UP]: { aid, lst: [{ a: aid * 10 + 1, b }] } },
    scenery: 'city_hou_jpg',
  });

export const previews = {
  LegendPack: legend(ActType.chuanqi3063, 1),
  LegendPackLast: legend(ActType.chuanqi3067, 0),
};
