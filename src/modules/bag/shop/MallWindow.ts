import { App } from '#core/App';
import { CommonUtils } from '#core/CommonUtils';
import { countDown } from '#core/countDown';
import { GlobalData } from '#core/GlobalData';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { ResType } from '#data/enums';
import { PrizeParser } from '#data/PrizeParser';
import type { PrizeVo } from '#data/PrizeVo';
import { messageWith } from '#data/messageWith';
import { BaseMallList, BaseMallTypeList } from '#data/tables';
import * as words from '#data/words';
import type { Label } from '#engine/Label';
import type { Picture } from '#engine/Picture';
import { ProtocolType } from '#net/ProtocolType';
import { JSUtil } from '#platform/JSUtil';
import { ThinkingEvent } from '#platform/ThinkingEvent';
import { CommonShopCell, type Ware } from './CommonShopCell';
import type { ShopListVo } from './CommonShopProxy';
import { canPay } from './prices';
import { ShopWindow } from './ShopWindow';
import { askToBuy } from '#ui/alerts/askToBuy';
import { whenAgreed } from '#ui/alerts/whenAgreed';

const YES = 1;
/** How long a list may take before the player can ask for another one. */
const PATIENCE = 8000;

const message = (id: number): string => BaseMessagesList.getMessage(id);
const askWhether = (question: number, then: () => void): void => {
  const [yes, no] = [message(words.yes20115), message(words.no20116)];
  App.AlertManger.showWin('', BaseMessagesList.getMessageReplace(question), false, then, null, null, true, yes, no);
};

/** A shop whose goods change by themselves, or when the player pays for new ones. */
export abstract class MallWindow extends ShopWindow<ShopListVo, CommonShopCell> {
  protected readonly rowClass = CommonShopCell;
  /** A list is on its way; until then no other one is asked for. */
  isBusying = false;

  override initUI(): void {
    super.initUI();
    this.whenReady(this.freeRefreshBtn, () =>
      askWhether(words.refreshTheGoodsFor21602, () => this.proxy.req12217(this.m_shop_type)),
    );
    this.whenReady(this.costrefreshBtn, this.offerRefresh);
  }

  override open(kind: number): void {
    super.open(kind);
    this.whileOpen.message(`${ProtocolType.MAIN_MALLSHOW_DOWN}MSG_ERR`, () => (this.isBusying = false));
    this.showKind();
  }

  /** What was there at the last visit is there at once. */
  protected showKind(): void {
    this.isResetPoint = true;
    this.m_cache1_showInfo = null;
    this.buttonState(false, false);
    this.update(0);
    this.ask();
    const known = GlobalData.shopCacheData[this.m_shop_type] as ShopListVo | undefined;
    if (known) this.updateView(known, true);
    else this.showItem([]);
  }
  protected ask(): void {
    this.isBusying = true;
    this.later(PATIENCE, () => (this.isBusying = false));
    this.proxy.req12213(this.m_shop_type);
  }

  updateView(list: ShopListVo | null, isKnown = false): void {
    if (!list) return;
    const { shopCacheData } = GlobalData;
    if (Number(list.a) !== this.m_shop_type) return;
    this.isBusying = false;
    if (!isKnown && this.m_cache1_showInfo && this.objDiff(list, shopCacheData[this.m_shop_type])) return;
    shopCacheData[this.m_shop_type] = list;
    this.m_cache1_showInfo = CommonUtils.copyDataHandler(list);
    this.moneyUpdate();
    const goods = Object.values(this.m_cache1_showInfo.g);
    this.showItem(goods.map((one): Ware => ({ ...one, m_shop_type: this.m_shop_type })));
    this.showBottomBtn();
  }

  /** The coins that the second of the goods costs; the first one may be special. */
  moneyUpdate(): void {
    if (!this.m_cache1_showInfo?.g) return;
    const goods = Object.values(this.m_cache1_showInfo.g);
    const row = BaseMallList.getInfo((goods[1] ?? goods[0])?.a ?? 0);
    this.showPurse(PrizeParser.parse(row?.prices)[0]);
  }

  // New goods

  private get refreshPrice(): PrizeVo | undefined {
    return PrizeParser.parse(BaseMallTypeList.getInfo(this.m_shop_type)?.force_refresh_data)[0];
  }

  showBottomBtn(): void {
    if (!this.m_cache1_showInfo) return;
    const { b, c, d, e } = this.m_cache1_showInfo;
    const changes = Number(b) === YES;
    const isFree = changes && Number(d) > 0;
    this.buttonState(isFree, !isFree && Number(c) === YES);
    const end = changes && !isFree ? Number(e ?? 0) : 0;
    this.update(end);
  }
  buttonState(isFree: boolean, isPaid: boolean): void {
    const price = this.refreshPrice;
    this.freeRefreshBtn.visible = isFree && price !== undefined;
    this.costrefreshBtn.visible = isPaid && price !== undefined;
    if (!price) return;
    (this.costrefreshBtn.part('resIcon') as Picture).source = price.res_no ?? '';
    (this.costrefreshBtn.part('needNUmTxt') as Label).text = App.MathUtils.numberStr(price.num);
  }
  /** Counts down to the next goods, in server seconds, and asks for them then. */
  update(end: number): void {
    const show = (left: number): string =>
      left > 0 ? message(words.newGoodsIn190075) + App.DateUtils.getFormatBySecond(left, 1) : '';
    // A moment later, since the server's day may begin after ours. Without a time there is nothing to wait for.
    const done = end ? () => this.later(1000, () => this.ask()) : undefined;
    this.whileOpen.add(countDown(this.timeTxt, end, { show, done }));
  }

  private offerRefresh(): void {
    const price = this.refreshPrice;
    if (!price || !canPay(price)) return;
    whenAgreed(messageWith(words.refreshFor100106, App.MathUtils.numberStr(price.num), price.name.trim()), () =>
      this.proxy.req12217(this.m_shop_type),
    );
  }

  // Buying

  protected buy(row: CommonShopCell): void {
    const info = BaseMallList.getInfo(row.m_good_id);
    const [price] = PrizeParser.parse(info?.prices);
    if (price && canPay(price)) this.offer(row, price);
  }
  /** One of it, if they say yes. */
  protected offer({ m_good_id, m_place_id, shopType, mPrizeVo, mPriceVo }: CommonShopCell, _price: PrizeVo): void {
    askToBuy(mPrizeVo ? [mPrizeVo] : [], mPriceVo, () => {
      if (this.proxy.req12215(shopType, m_good_id, m_place_id)) this.report(mPrizeVo, mPriceVo);
    });
  }
  protected report(prize: PrizeVo | undefined, price: PrizeVo | undefined): void {
    if (!prize || !price || (prize.type !== ResType.Prop && prize.type !== ResType.Fragment)) return;
    const report = {
      shop_type: this.m_shop_type,
      cost_prop_id: price.id,
      cost_count: price.num,
      prop_id: prize.id,
      buy_count: prize.num,
      shop_buy_type: prize.type,
    };
    JSUtil.thinking_track(ThinkingEvent.shop_prop_buy, JSON.stringify(report));
  }
}
