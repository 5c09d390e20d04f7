import { App } from '#core/App';
import { BaseController } from '#core/BaseController';
import { BaseProxy } from '#core/BaseProxy';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { PrizeParser } from '#data/PrizeParser';
import { BaseMallList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import { ProtocolType } from '#net/ProtocolType';
import { BuyView, type Wanted } from './BuyView';
import type { ShopBuyReply } from './CommonShopProxy';

const DONE = 1;

export class BuyProxy extends BaseProxy {
  constructor(
    controller: BaseController,
    private readonly view: BuyView,
  ) {
    super(controller);
    this.granted(ProtocolType.MAIN_MALLBUY_DOWN, this.buyDown);
  }

  getView(): BuyView {
    return this.view;
  }
  buyUp(num: number, type: number, goods_id: number): void {
    this.sendOnce({ c: ProtocolType.MAIN_MALLBUY_UP, num, type, goods_id });
  }
  buyDown(reply: ShopBuyReply | null): void {
    if (Number(reply?.ok) !== DONE || !reply) return;
    this.view.buyDown(reply);
    const [prize] = PrizeParser.parse(BaseMallList.getInfo(reply.b)?.prizes);
    if (prize) App.AlertManger.showPrize(Object.assign(prize, { num: prize.num * Number(reply.c) }));
  }
}

/** Something that is missing is bought on the spot. It is opened with the thing's id, or also with how many are missing. */
export class BuyController extends BaseController<BuyProxy> {
  static readonly NAME = 'BuyController';
  readonly buyProxy: BuyProxy;

  constructor() {
    super(BuyController.NAME);
    const view = new BuyView(this, LayerManager.UI_Popup);
    this.view = view;
    this.buyProxy = new BuyProxy(this, view);
    this.addView(ViewConst.BuyView, view);
  }

  override openView(wanted: Wanted): void {
    App.ViewManager.open(ViewConst.BuyView, wanted);
  }
}
defineClass('BuyController', BuyController);
