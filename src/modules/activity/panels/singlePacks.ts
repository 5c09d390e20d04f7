import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { LangUtil } from '#core/LangUtil';
import { ActType } from '#data/ActType';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { LangType } from '#data/LangType';
import { PrizeParser } from '#data/PrizeParser';
import { byWorth, type PrizeVo } from '#data/PrizeVo';
import { SkinCons } from '#data/SkinCons';
import { BaseVipMallList, type Info } from '#data/tables';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { Tween } from '#engine/Tween';
import { DetailPanel, definePanel, type WonderfulActController } from '#modules/activity/api';
import { PrizeRow } from '#ui/cells/PrizeRow';
import { wrapText } from '#ui/wrapText';
import type { BlackFridayActPanelSkin, OneYuanActPanelSkin } from './PackSkins';

/** The pack of the New Year's fair: above 0 it was bought. */
export interface PackDetail {
  mall_id: number;
  state: number;
}
/** The event, its product, and how often it was bought. */
export interface OneYuanDetail {
  a: number;
  b: number;
  c: number;
}

const say = (id: number, ...values: unknown[]): string => LangUtil.substitute(BaseMessagesList.getMessage(id), values);
const COLUMNS = 4;

// oxlint-disable-next-line no-unused-vars -- it is written as the class is
interface SinglePackPanel<Detail extends object> extends Parts<typeof BlackFridayActPanelSkin> {}

/** An event that sells one pack: what it holds, and its price on a button that beats until it is bought. */
abstract class SinglePackPanel<Detail extends object> extends DetailPanel<Detail> {
  protected override readonly isTitled = true;
  private readonly prizes = Object.assign(new PrizeRow(), { size: 1, gap: 14, columns: COLUMNS });

  constructor(controller: WonderfulActController | null, skin: string, line: number) {
    super(controller);
    this.skinName = skin;
    this.desc1.msg = line;
    this.buyBtn.msg = words.buy20037;
    this.buyBtn.enabled = false;
    this.buyBtn.addEventListener(TouchEvent.TAP, this.buy, this);
    this.desc.text = this.tipsTxt.text = '';
    wrapText(this.desc);
    // The tab or the window around it tells the time.
    this.timeC.visible = false;
    this.prizeList.addChild(this.prizes);
  }

  /** Its product, and how often that was bought. */
  protected abstract offerOf(detail: Detail): { product: number; bought: number };
  protected abstract drawPack(pack: Info<'BaseVipMallList'>, bought: number): void;

  protected draw(detail: Detail): void {
    const { product, bought } = this.offerOf(detail);
    this.showPrize(product, bought);
    const isOpen = bought <= 0;
    this.buyBtn.enabled = isOpen;
    this.buyBtn.label = isOpen ? BaseVipMallList.GetPrice(product) : BaseMessagesList.getMessage(words.soldOut190004);
    this.rest();
    if (isOpen) App.EffectUtils.startFlicker4(this.buyBtn, 500);
  }
  showPrize(product: number, bought = 0): void {
    const pack = BaseVipMallList.getInfo(product);
    if (!pack) return;
    this.prizes.rewards = this.sorted(PrizeParser.parse(pack.prizes));
    this.drawPack(pack, bought);
  }
  protected sorted(prizes: PrizeVo[]): PrizeVo[] {
    return prizes;
  }

  private buy(): void {
    const { product = 0, bought = 1 } = this.detail ? this.offerOf(this.detail) : {};
    if (bought <= 0) this.pay(product);
  }
  private rest(): void {
    Tween.removeAll(this.buyBtn);
    this.buyBtn.scaleX = this.buyBtn.scaleY = 1;
  }
  override hideView(): void {
    super.hideView();
    this.rest();
  }
}

export class BlackFridayActPanel extends SinglePackPanel<PackDetail> {
  constructor(controller: WonderfulActController | null, skin: string = SkinCons.BlackFridayActPanelSkin) {
    super(controller, skin, words.aWholeYearsLuck302393);
  }
  protected offerOf({ mall_id, state }: PackDetail) {
    return { product: Number(mall_id), bought: Number(state) };
  }
  protected drawPack({ vip_exp_r: exp }: Info<'BaseVipMallList'>): void {
    const isLong = [LangType.Thai, LangType.English].includes(GlobalData.LANGUAGE);
    const caption = `${BaseMessagesList.getMessage(words.whatYouGet23290)}:${isLong ? '\n' : ''}`;
    this.desc.text = exp ? caption + say(words.vipExp21674, exp) : '';
  }
}

export interface OneYuanActPanel extends Parts<typeof OneYuanActPanelSkin> {}
export class OneYuanActPanel extends SinglePackPanel<OneYuanDetail> {
  constructor(controller: WonderfulActController | null, skin: string = SkinCons.OneYuanActPanelSkin) {
    super(controller, skin, words.smallPriceBigJoy190514);
  }
  protected offerOf({ b, c }: OneYuanDetail) {
    return { product: Number(b), bought: Number(c) };
  }
  protected override sorted(prizes: PrizeVo[]): PrizeVo[] {
    return prizes.sort(byWorth);
  }
  protected drawPack({ vip_exp_r: exp, buy_limit: limit }: Info<'BaseVipMallList'>, bought: number): void {
    this.desc.text = exp ? say(words.vipExp21674, exp) : '';
    this.tipsTxt.text = say(words.limit190009, limit - 1 + bought, limit);
  }
}
defineClass('BlackFridayActPanel', BlackFridayActPanel as never);
defineClass('OneYuanActPanel', OneYuanActPanel as never);
definePanel(OneYuanActPanel, ActType.OneYuanBuy);
