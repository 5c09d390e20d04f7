import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { inFlight } from '#core/inFlight';
import { ShopType } from '#data/enums';
import { EventConst } from '#data/EventConst';
import { GameEvent } from '#data/GameEvent';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { ProtocolType } from '#net/ProtocolType';
import { say } from '#ui/alerts/say';
import { GoodsWindow } from '#ui/offers/GoodsWindow';
import type { BuyController } from './BuyController';
import type { ShopBuyReply } from './CommonShopProxy';
import type { BuySkin } from './ShopSkins';

const MOST = 99;

/** A thing, and how many the player lacks. */
export type Wanted = number | readonly [prop: number, missing: number];

export interface BuyView extends Parts<typeof BuySkin> {}

/** How many of a thing the player wants for their diamonds. */
export class BuyView extends GoodsWindow<BuyController> {
  protected readonly skinFile = 'BuySkin';
  private hasAsked = false;

  override initUI(): void {
    super.initUI();
    this.numBox.initComponent(false, true);
    this.numBox.addEventListener(GameEvent.NUMBERBOX_CHANGE, this.numGroupHandler, this);
    this.cleanup.add(() => this.numBox.dispose());
    this.whenReady(this.buyBtn, this.buy);
  }

  override open(wanted: Wanted): void {
    const [prop, missing] = Array.isArray(wanted) ? wanted : [wanted, 1];
    super.open();
    this.hasAsked = false;
    // Its answer may have been lost. What the player has by now shows behind the window, before it is bought again.
    this.whileOpen.event(GameEvent.RECONNECT_SUCCESS, () => this.hasAsked && this.leave());
    if (this.win.clickhintBg) this.win.clickhintBg.visible = false;
    this.showGoods(prop);
    const most = this.cost ? Math.floor(GlobalData.selfRoleVo.diamond / this.cost) : 1;
    this.numBox.setOption(1, Math.max(1, Math.min(MOST, most)));
    this.numBox.setValue(Math.max(1, Math.min(missing, most)));
    this.numGroupHandler();
  }

  numGroupHandler(): void {
    this.zuanshiTxt.text = this.cost ? this.priceOf(this.numBox.getValue()) : '';
  }

  private buy(): void {
    const count = this.numBox.getValue();
    if (count <= 0) return;
    this.hasAsked = GlobalData.selfRoleVo.diamond >= this.cost * count;
    if (this.hasAsked) this._controller.buyProxy.buyUp(count, ShopType.QuickBuy, this.mallId);
    else say(words.notEnoughDiamonds190282);
  }

  /** Not while the answer is on its way: the feature behind this window waits for it. */
  protected override leave(then?: () => void): void {
    if (then || !inFlight.has(ProtocolType.MAIN_MALLBUY_UP)) super.leave(then);
  }
  buyDown({ b, c }: ShopBuyReply): void {
    this.leave(() => App.MessageCenter.dispatch(EventConst.BUY_SUCCESS, b, c));
  }
}
defineClass('BuyView', BuyView);
