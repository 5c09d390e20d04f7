import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ActType } from '#data/ActType';
import type { ProductState } from '#data/BagData';
import { ViewConst } from '#data/ViewConst';
import { ProtocolType as P } from '#net/ProtocolType';
import { feature } from '#ui/previewData';
import '#ui/rewards/index';
import type { VipArg } from './VipController';
import type { VipGift, VipStage } from './VipProxy';
import './VipController';

/** Both cards (the big one runs), and the packs of diamonds. The first pack was bought before. */
const history = (): ProductState[] =>
  [1, 2, 3, 4, 5, 6, 7].map((a) => ({
    a,
    b: 1,
    c: a === 3 ? 0 : 1,
    d: a === 1 ? 23 : 0,
    e: 0,
    f: 3,
    g: a === 1 ? 2 : 0,
  }));

const gifts = (vip: number): VipGift[] =>
  Array.from({ length: 14 }, (_, a) => ({
    a,
    b: Number(a === vip),
    c: App.getServerTime() + 200_000,
    d: a ? 4307 + a : 0,
    e: a === 1 ? 0 : 1,
  }));

const stages = (): VipStage[] =>
  [1, 2, 3, 4, 5].map((level) => ({
    vip_level: level - 1,
    show_level: level,
    status: level < 3 ? 2 : level === 3 ? 1 : 0,
    e_time: level < 5 ? App.getServerTime() + level * 250_000 : 0,
    aa: level < 4 ? 2 : 0,
    bb: level < 4 ? 2 : 1,
    cc: 2,
    dd: level < 4 ? 2 : 1,
  }));

const vip = (level: number, arg: VipArg = {}, after?: () => void) =>
  feature('VipController', {
    arg,
    player: { vip: level, vip_exp: [24, 140, 640, 1360][level] ?? 250_000, pf: 309 },
    replies: {
      [P.PAY_SHOW_UP]: history,
      [P.ACTIVITY_DETAIL_UP]: ({ aid }: { aid: number }) => ({
        aid,
        lst: aid === ActType.VipMission ? stages() : gifts(level),
      }),
    },
    before: () => {
      GlobalData.quDao = 5601;
      GlobalData.vipCacheData = { aid: ActType.VipGift, lst: gifts(level) };
    },
    after,
    scenery: 'city_hou_jpg',
  });

export const previews = {
  VipStore: vip(3),
  VipHighest: vip(13),
  VipPerks: vip(3, { showType: 2 }),
  VipPerksBeginner: vip(0, { showType: 2 }),
  VipPack: vip(3, { showType: 2, currShowVip: 3 }),
  VipLevelGifts: vip(3, { showType: 2 }, () => App.ViewManager.open(ViewConst.VipSpecilView, [4])),
  VipLevelGiftsShort: vip(3, { showType: 2 }, () => App.ViewManager.open(ViewConst.VipSpecilView, [0])),
  VipReminder: vip(7, { viptime: 1 }),
  VipTasks: vip(2, { viptime: 2 }),
};
