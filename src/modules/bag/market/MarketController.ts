import { App } from '#core/App';
import { BaseController } from '#core/BaseController';
import { BaseProxy } from '#core/BaseProxy';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { LayerManager } from '#core/LayerManager';
import { EventConst } from '#data/EventConst';
import { ViewConst } from '#data/ViewConst';
import type { ShopBuyReply, ShopListVo } from '#modules/bag/shop/CommonShopProxy';
import { ProtocolType } from '#net/ProtocolType';
import { GRAND } from './grandMarket';
import { MarketView } from './MarketView';
import { SuperMarketView } from './SuperMarketView';

const DONE = 1;

/** The market's shelves. */
export interface MarketState {
  /** Place, state and number of the goods. */
  d: { a: number; b: number; c: number }[];
  /** Free refreshes that are left, and when they come back, in server seconds. */
  f: number;
  c: number;
  ok: number;
}
/** The place whose goods were bought. */
export interface MarketBuy {
  ok: number;
  a: number;
}

export class MarketProxy extends BaseProxy {
  constructor(
    controller: BaseController,
    private readonly view: MarketView,
    private readonly superMarketView: SuperMarketView,
  ) {
    super(controller);
    this.granted(ProtocolType.MAIN_MALLSHOW_DOWN, this.back12214);
    this.granted(ProtocolType.MAIN_MALLBUY_DOWN, this.back12216);
    this.receiveServerMsg(ProtocolType.MARKET_SHOWMARKET_DOWN, this.back12402);
    this.receiveServerMsg(ProtocolType.MARKET_BUYPRODUCT_DOWN, this.back12404);
    this.receiveServerMsg(ProtocolType.MARKET_REFRESHMARKET_DOWN, this.back12406);
  }

  reqShow(): void {
    this.sendSocketMsg({ c: ProtocolType.MARKET_SHOWMARKET_UP });
    GlobalData.guideSetTimeout();
  }
  reqBuy(place_id: number, market_pid: number, ended: () => void): boolean {
    if (!this.sendOnce({ c: ProtocolType.MARKET_BUYPRODUCT_UP, place_id, market_pid }, ended)) return false;
    GlobalData.guideSetTimeout();
    return true;
  }
  reqRefresh(): boolean {
    return this.sendOnce({ c: ProtocolType.MARKET_REFRESHMARKET_UP });
  }

  reqGrand(): void {
    this.sendSocketMsg({ c: ProtocolType.MAIN_MALLSHOW_UP, type: GRAND });
  }
  buyGrand(goods_id: number, place_id: number): boolean {
    return this.sendOnce({ c: ProtocolType.MAIN_MALLBUY_UP, type: GRAND, goods_id, place_id, num: 1 });
  }

  /** Other shops' answers come here too. */
  back12214(state: ShopListVo | null): void {
    if (state && Number(state.a || GRAND) === GRAND) this.superMarketView.showDown(state);
  }
  back12216(reply: ShopBuyReply | null): void {
    if (Number(reply?.ok) === DONE && Number(reply?.e || GRAND) === GRAND)
      this.superMarketView.buyDown(Number(reply?.d));
  }
  back12402(state: MarketState | null, code = 0): void {
    GlobalData.clearSetTimeout();
    if (state && !code) this.view.showDown(state);
  }
  back12404(reply: MarketBuy | null, code = 0): void {
    if (code || Number(reply?.ok) !== DONE || !reply) return;
    GlobalData.clearSetTimeout();
    this.view.buyDown(Number(reply.a));
  }
  back12406(state: MarketState | null, code = 0): void {
    if (code || Number(state?.ok) !== DONE) return;
    this.view.showDown(state as MarketState);
    App.MessageCenter.dispatch(EventConst.MARKET_REFRESH);
  }
}

/** The market in the town, and the one for those who have come far. */
export class MarketController extends BaseController<MarketProxy> {
  static readonly NAME = 'MarketController';

  constructor() {
    super(MarketController.NAME);
    const view = new MarketView(this, LayerManager.UI_Popup);
    const superView = new SuperMarketView(this, LayerManager.UI_Popup);
    this.proxy = new MarketProxy(this, view, superView);
    this.addView(ViewConst.MarketView, view);
    this.addView(ViewConst.SuperMarketView, superView);
  }

  /** 1 is the market, 2 the grand one. */
  override openView(which: number): void {
    const view = { 1: ViewConst.MarketView, 2: ViewConst.SuperMarketView }[which];
    if (view) App.ViewManager.open(view);
  }
}
defineClass('MarketController', MarketController);
