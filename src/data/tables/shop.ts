import { CommonConfig } from '#core/CommonConfig';
import { GlobalData } from '#core/GlobalData';
import { PlatformCons, ResType } from '#data/enums';
import { PrizeParser } from '#data/PrizeParser';
import { QudaoCons } from '#platform/QudaoCons';
import { grouped, keyed } from './table';
import type { Info, Key } from './table';

export type BaseMallInfo = Info<'BaseMallList'>;
export type BaseVipMallInfo = Info<'BaseVipMallList'>;

/** The amount of a price's first reward when it is of the kind asked for. */
function firstOf(reward: string, type: number): number {
  const [first] = PrizeParser.parse(reward);
  return first?.type === type ? first.num : 0;
}

/** Goods of the shops. */
export class BaseMallList extends keyed('BaseMallList', 'goods_id') {
  static getInfoByTypeAndPropId(shop: Key, prop: Key): BaseMallInfo | null {
    const found = Object.values(this.list).find((row) => {
      if (row.mall_type !== Number(shop)) return false;
      const [first] = PrizeParser.parse(row.prizes);
      return first?.type === ResType.Prop && first.id === Number(prop);
    });
    return found ?? null;
  }

  static getCost(row: BaseMallInfo): number {
    return firstOf(row.prices, ResType.Diamond);
  }

  static getCostGold(row: BaseMallInfo): number {
    return firstOf(row.prices, ResType.Gold);
  }

  /** The price without the discount. */
  static getCostSell(row: BaseMallInfo): number {
    return firstOf(row.develop, ResType.Diamond);
  }
}

export class BaseVipList extends keyed('BaseVipList', 'vip') {
  static vipMax = 1;

  static override init(rows: Info<'BaseVipList'>[]): void {
    super.init(rows);
    this.vipMax = Math.max(1, ...rows.map((row) => row.vip));
  }

  /** VIP 1 to the highest. */
  static getInfos(): (Info<'BaseVipList'> | undefined)[] {
    return Array.from({ length: this.vipMax }, (_, index) => this.list[index + 1]);
  }
}

type Currency = 'won' | 'dollars' | 'yuan';

/** What a channel's prices are shown in, and what its purchases are reported in. */
function currencyOf(channel: number): [shown: Currency, reported: Currency] {
  const {
    TARNEL_OVERSEAS_CARN,
    TARNEL_OVERSEAS_CARN_3,
    TARNEL_OVERSEAS_CARN_4,
    TARNEL_OVERSEAS_CARN_5,
    TARNEL_OVERSEAS_CARN_6,
    QUDAO_TARNEL_IOS,
  } = QudaoCons;
  const within = (from: number, to: number): boolean => channel >= from && channel <= to;
  if (QudaoCons.isHaiwaiIOSKo(channel)) return ['won', 'won'];
  if (within(TARNEL_OVERSEAS_CARN, TARNEL_OVERSEAS_CARN_3)) return ['dollars', 'dollars'];
  if (channel === TARNEL_OVERSEAS_CARN_6) return ['dollars', 'yuan'];
  if (within(QUDAO_TARNEL_IOS, QUDAO_TARNEL_IOS + 1000)) return ['dollars', 'dollars'];
  if (within(TARNEL_OVERSEAS_CARN_4, TARNEL_OVERSEAS_CARN_5)) return ['won', 'won'];
  // The test channel is played in every language, and yuan are read by few.
  if (QudaoCons.isTest(channel) && GlobalData.LANGUAGE !== 'zh_CN') return ['dollars', 'yuan'];
  return ['yuan', 'yuan'];
}

/** Of a price in each money, the one that players here read. Some reviewers and stores must not see yuan. */
export function inOwnMoney(prices: Record<Currency, string>): string {
  const [shown] = currencyOf(GlobalData.quDao);
  const isReviewed = CommonConfig.platform === PlatformCons.WEI_XIN && GlobalData.isWXBanshu === 1;
  return shown === 'yuan' && (isReviewed || GlobalData.isQQIOS) ? '' : prices[shown];
}

/** Sums that players have paid or are asked for, in whole units of each money. */
export interface Sum {
  cny: number;
  usd: number;
  krw: number;
}
const sums = { won: 'krw', dollars: 'usd', yuan: 'cny' } as const;
/** A sum in the channel's own money: the figure, and how it is written with its sign. */
export function shownSum(sum: Sum): { figure: number; sign: (figure: string) => string } {
  const [shown] = currencyOf(GlobalData.quDao);
  const sign = (figure: string): string =>
    shown === 'won' ? `₩${figure}` : shown === 'dollars' ? `$${figure}` : `${figure}元`;
  return { figure: Number(sum[sums[shown]] ?? 0), sign };
}

/** The crossed-out prices of the small and the big monthly card. */
export const cardListPrice = (isBig: boolean): string =>
  inOwnMoney(
    isBig ? { won: '₩1790000', dollars: '$14.99', yuan: '98元' } : { won: '₩590000', dollars: '$4.99', yuan: '30元' },
  );

/** What a pack would cost without its fifth off, in whole units. */
export function fullPrice(id: Key): string {
  const row = BaseVipMallList.getInfo(id);
  if (!row) return '???';
  const whole = (price: number): number => Math.round(price / 100 / 0.8);
  const { price_krw, price_usd, price_cny } = row;
  return inOwnMoney({ won: `₩${whole(price_krw)}`, dollars: `$${whole(price_usd)}`, yuan: `${whole(price_cny)}元` });
}

/** What is sold for money. */
export class BaseVipMallList extends keyed('BaseVipMallList', 'mall_id') {
  /** Each platform's products in their order, made when first asked for. */
  static storeMallList: Record<Key, BaseVipMallInfo[]> = {};

  static override init(rows: BaseVipMallInfo[]): void {
    super.init(rows);
    this.storeMallList = {};
  }

  static GetInfoByPf(platform: Key): BaseVipMallInfo[] {
    return (this.storeMallList[platform] ??= Object.values(this.list)
      .filter((row) => String(row.pf) === String(platform))
      .sort((a, b) => a.pf_order - b.pf_order));
  }

  static GetPrice(id: Key): string {
    const row = this.getInfo(id);
    if (!row) return '???';
    const { price_krw, price_usd, price_cny } = row;
    return inOwnMoney({
      won: `₩${Math.round(price_krw / 100)}`,
      dollars: `$${(price_usd / 100).toFixed(2)}`,
      yuan: `${price_cny / 100}元`,
    });
  }

  /** The amount that purchases are reported with; 0 is free. */
  static GetPriceD(id: Key): number {
    const row = this.getInfo(id);
    if (!row) return 0;
    const [, reported] = currencyOf(GlobalData.quDao);
    if (reported === 'won') return Math.round(row.price_krw / 100);
    return (reported === 'dollars' ? row.price_usd : row.price_cny) / 100;
  }
}

export const BaseMallTypeList = keyed('BaseMallTypeList', 'type');
export const BaseMarketList = keyed('BaseMarketList', 'market_pid');
export const BaseWishList = keyed('BaseWishList', 'type');
export const BaseWishPoolList = keyed('BaseWishPoolList', 'goods_id');
export const BaseMysticalSummonPrizesList = grouped('BaseMysticalSummonPrizesList', 'role_element');
