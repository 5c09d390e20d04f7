import { GlobalData } from '#core/GlobalData';
import { ActType } from '#data/ActType';
import * as words from '#data/words';
import {
  BannerPanel,
  type BaseActSingleVo,
  type Item,
  itemRows,
  type WonderfulActController,
} from '#modules/activity/api';
import { askToBuy } from '#ui/alerts/askToBuy';
import { say } from '#ui/alerts/say';
import './BlackNewMarketItem';
import type { BlackNewMarketItem } from './BlackNewMarketItem';
import { type FairDetail, GOODS } from './newYear';
import { PrizeParser } from '#data/PrizeParser';

/** What only the highest VIP levels can buy, others don't see before this one. */
const [HIGHEST, SEES_ALL] = [10, 7];

/** The New Year's market: rare things for diamonds. */
export class BlackNewFridayMarketPanel extends BannerPanel<FairDetail> {
  protected override readonly timeKind = 0;
  protected override readonly banner = 'new_year_bg3';
  private order: number[] = [];

  constructor(controller: WonderfulActController | null) {
    super(controller, 'BlackFridayNewMarketPanelSkin', words.treasuresForDiamondsFresh302579);
  }

  protected draw({ lst }: FairDetail, isNew: boolean): void {
    const isSeen = GlobalData.selfRoleVo.vip >= SEES_ALL;
    const rows = itemRows(lst).filter(({ mSqlInfo }) => isSeen || mSqlInfo.act_item_condition_min <= HIGHEST);
    // What was just bought stays where it is.
    if (isNew) this.order = rows.sort((a, b) => this.mActArrSort(a, b)).map(({ mID }) => mID);
    else rows.sort((a, b) => this.order.indexOf(a.mID) - this.order.indexOf(b.mID));
    this.fillRows<BlackNewMarketItem, BaseActSingleVo>(this.cellList1, 'BlackNewMarketItem', rows, (row, vo) => {
      row.setDate(vo);
      row.tapped = () => this.buy(vo, row.spend);
    });
    if (isNew) this.cellList1.scrollY = 0;
  }
  mActArrSort(a: BaseActSingleVo, b: BaseActSingleVo): number {
    return a.mState - b.mState || a.mSqlInfo.act_item_condition_max - b.mSqlInfo.act_item_condition_max;
  }

  private buy({ mID: item, mSqlInfo }: BaseActSingleVo, price: number): void {
    if (GlobalData.selfRoleVo.diamond < price) say(words.notEnoughDiamonds21032);
    else
      askToBuy(PrizeParser.parse(mSqlInfo.act_item_prizes), PrizeParser.parse({ d: price })[0], () =>
        this.proxy?.req108077day(ActType.BlackNewMarketAct, item),
      );
  }
  /** Until the server says what is left, it can't be bought again. */
  protected override afterClaim(item: Item): Item {
    return { ...item, b: Number(item.b) + 1, c: GOODS.GONE };
  }
}
