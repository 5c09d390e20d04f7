import { messageWith } from '#data/messageWith';
import { countDown } from '#core/countDown';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { toast } from '#core/toast';
import { App } from '#core/App';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { ShopType } from '#data/enums';
import { LangType } from '#data/LangType';
import { PrizeParser } from '#data/PrizeParser';
import type { PrizeVo } from '#data/PrizeVo';
import { BaseMallList } from '#data/tables';
import * as words from '#data/words';
import type { ShopGoodsVo } from './CommonShopProxy';
import { WareCell } from './WareCell';

export interface Ware extends ShopGoodsVo {
  m_shop_type: number;
}
const FOR_SALE = 1;
const hot = new Set([50_001, 50_002]);

/** The device remembers here that this player has seen what is new in the month's shop. */
export const seenKey = (): string => `${GlobalData.selfRoleVo.uid}isLookShopId${GlobalData.new_shop_id}`;

/** Something that a shop sells for its own coins. */
export class CommonShopCell extends WareCell<Ware> {
  mPrizeVo?: PrizeVo;
  mPriceVo?: PrizeVo;
  private stop: (() => void) | null = null;

  constructor() {
    super('CommonShopCellSkin');
    this.limitLab.size = GlobalData.LANGUAGE === LangType.Japanese ? 11 : 14;
  }

  get m_good_id(): number {
    return Number(this.data.a);
  }
  get m_buy_state(): number {
    return Number(this.data.b);
  }
  get m_buy_time(): number {
    return Number(this.data.e);
  }
  get m_place_id(): number {
    return Number(this.data.f);
  }
  get shopType(): number {
    return this.data.m_shop_type;
  }
  /** Until when it is sold, in server seconds. */
  get nodeTime(): number {
    return Number(this.data.d ?? 0);
  }

  protected override dataChanged(): void {
    const { data, m_good_id, shopType } = this;
    const row = BaseMallList.getInfo(m_good_id);
    if (!row) {
      toast(`${BaseMessagesList.getMessage(words.unknownItem190342)}${m_good_id}`);
      return;
    }
    [this.mPrizeVo] = PrizeParser.parse(data.g ?? row.prizes);
    [this.mPriceVo] = PrizeParser.parse(data.h ?? row.prices);
    const ground = shopType === ShopType.MonthShop ? 'monthshop_smallbg' : 'shop_smallbg';
    this.bg.source = `commonshop_atlas_json.${ground}`;
    this.hotImg.visible = hot.has(m_good_id);
    this.showLimit(row.buy_limit - this.m_buy_time);
    this.buyBtn.label = String(this.mPriceVo?.num ?? 0);
    this.coin = this.mPriceVo?.res_no ?? '';
    this.showWare(this.mPrizeVo, this.m_buy_state !== FOR_SALE);
    this.showNew();
    this.showTime();
  }

  private showLimit(left: number): void {
    this.limitImg.visible = this.limitLab.visible = left > 0;
    this.limitLab.text = messageWith(words.left23278, left);
  }
  private showNew(): void {
    const { new_shop_id, LANGUAGE } = GlobalData;
    const isNew = this.shopType === ShopType.MonthShop && this.mPrizeVo?.id === new_shop_id;
    this.newImg.visible = isNew && !Number(GlobalData.getLocalItem(seenKey()));
    this.newImg.source = LANGUAGE === LangType.ChineseSimplified ? 'base_new1' : 'base_new2';
  }
  private showTime(): void {
    this.stop?.();
    this.stop = null;
    this.timeTxt.visible = this.nodeTime > App.getServerTime();
    if (!this.timeTxt.visible) return;
    this.stop = countDown(this.timeTxt, this.nodeTime, { done: () => (this.timeTxt.visible = false) });
  }

  override onRemoved(): void {
    super.onRemoved();
    this.stop?.();
  }
}
defineClass('CommonShopCell', CommonShopCell);
