import { App } from '#core/App';
import { ActType as A } from '#data/ActType';
import { ProtocolType } from '#net/ProtocolType';
import { feature } from '#ui/previewData';
// oxlint-disable-next-line no-restricted-imports -- shows panels of another subsystem, which it finds by their events
import '#modules/activity/packs/index';
import './TriggerGiftView';
import './TriggertActMainView';

/** Opened packs that can all be bought. */
const offers = (arg: number[], ...events: number[]) => {
  const list = () => ({ rh: 0, lst: events.map((a) => ({ a, d: App.getServerTime() + 159_248 })) });
  return feature('WonderfulActController', {
    arg,
    before: () => App.ActData.showActListBack(list()),
    replies: {
      [ProtocolType.ACTIVITY_SHOW_UP]: list,
      [ProtocolType.ACTIVITY_DETAIL_UP]: ({ aid }: { aid: number }) => ({ aid, lst: [{ a: aid * 10 + 1, b: 1 }] }),
    },
    scenery: 'city_hou_jpg',
  });
};

export const previews = {
  StageOffer: offers([14, A.GiftPackGuanKa], A.GiftPackGuanKa),
  HeroOffer: offers([14, A.GiftPack5Hero], A.GiftPack5Hero),
  Offers: offers([11, A.GiftPack48Level], A.GiftPack48Level, A.GiftPackGuanKa, A.GiftPack5Hero, A.BigGift),
  OffersHero: offers([11, A.GiftPack5Hero], A.GiftPackGuanKa, A.GiftPack5Hero),
};
