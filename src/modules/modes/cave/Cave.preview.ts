import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { BaseMallList, BaseRoleList } from '#data/tables';
import { ViewConst as V } from '#data/ViewConst';
import { after } from '#engine/clock';
import { ProtocolType as P } from '#net/ProtocolType';
import { feature } from '#ui/previewData';
import './MokuController';
import { MokuUtil } from './MokuUtil';
import type { HeatReply, ShopReply } from './replies';

const goodsOf = (shop: number) => Object.values(BaseMallList.list).filter(({ mall_type }) => mall_type === shop + 8);
const shelves = ({ type }: { type: number }): ShopReply => ({
  a: type,
  b: goodsOf(type)
    .slice(0, 8)
    .map(({ goods_id: b }, at) => ({ a: at + 1, b, c: Number(at === 2), d: at % 4, e: type })),
});
const heat = (): HeatReply => ({
  lst: Object.values(BaseRoleList.list)
    .filter((role) => role.role_id === role.b_role_id && role.role_quality === 5)
    .slice(0, 20)
    .map(({ role_id: b }, at) => ({ a: 412 - 19 * at, b })),
});

/** What is sold before and in the Beast Cave, and its ranking of heroes. */
const shown = (key: number, arg?: () => object) =>
  feature('MokuController', {
    replies: {
      [P.DUNGEON_MALLCOLLECTDUNGEON_UP]: shelves,
      [P.DUNGEON_CROSSHEROHOTRANK_UP]: heat,
      [P.DUNGEON_SHOWDUNGEON_UP]: () => {
        const now = App.getServerTime();
        return {
          a: now + 800_000,
          b: 2,
          c: now - 400_000,
          d: 1,
          e: 1,
          f: [
            [1, 1],
            [2, 0],
          ],
        };
      },
    },
    before: () => {
      MokuUtil.curMap = 3;
      GlobalData.mokuHeroHeatRankCacheData = {};
    },
    after: function open(): void {
      // Over the caves, not under them.
      if (App.ViewManager.getView(V.MokuView)?.isInit()) App.ViewManager.open(key, arg?.());
      else after(200, open);
    },
  });

export const previews = {
  CaveRanks: shown(V.HeroHeatRankView),
  CaveShops: shown(V.MokuShopView),
  CaveShop: shown(V.MokuShopListView, () => ({ ty: 1 })),
  Merchant: shown(V.BusinessmanView, () => ({ e: 3, f: { ma: goodsOf(1)[2]?.goods_id, mc: 1 } })),
  Peddler: shown(V.BusinessmanView, () => ({ e: 2, f: { ma: goodsOf(0)[2]?.goods_id, mc: 3 } })),
};
