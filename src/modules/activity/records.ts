import { GlobalData } from '#core/GlobalData';
import { BaseActivityItemsList, BaseVipMallList, type Info } from '#data/tables';
import type { Item } from './hub/WonderfulActProxy';

// What events' panels make of the server's answers.

/** One row of a panel: an item of its event, or a pack that is sold there. */
export class BaseActSingleVo<Row = Info<'BaseActivityItemsList'>> {
  /** Packs: how many can still be bought. Markets: how many were bought. Else 0 not yet, 1 claimable, 2 claimed. */
  mState: number;
  mProgress: number;
  /** The product, where the price is money; 0 where it is things. */
  mMallId: number;

  constructor(
    readonly mID: number,
    readonly mSqlInfo: Row,
    { b = 0, c = 0, d = 0 }: Partial<Item> = {},
  ) {
    [this.mState, this.mProgress, this.mMallId] = [Number(b), Number(c), Number(d)];
  }
}

/** Rows of the event's items, in the order that their table says. Those that it doesn't know are left out. */
export function itemRows(items: readonly Item[] = []): BaseActSingleVo[] {
  return items
    .flatMap((item) => {
      const info = BaseActivityItemsList.getInfo(item.a);
      return info ? [new BaseActSingleVo(Number(item.a), info, item)] : [];
    })
    .sort((one, two) => one.mSqlInfo.act_item_order - two.mSqlInfo.act_item_order);
}

/** Rows of packs, in the order in which the server tells them. */
export function packRows(items: readonly Item[] = []): BaseActSingleVo<Info<'BaseVipMallList'>>[] {
  return items.flatMap((item) => {
    const info = BaseVipMallList.getInfo(item.a);
    return info ? [new BaseActSingleVo(Number(item.a), info, item)] : [];
  });
}

/** A level of the monthly pass. */
export interface BaseActPermitVo {
  act_item_id: number;
  order: number;
  /** Each 1 when it is so. */
  complete: number;
  basic_received: number;
  isBuyPermit: number;
  prizes: object;
  s_list: { act_item_id: number; prizes: object; senior_received: number }[];
  baseItemInfo?: Info<'BaseActivityItemsList'>;
}

/** The fight against a boss of the month. */
export interface MonthActBossFightVo {
  /** Tickets that are left. */
  mNum: number;
  mTotalHP: number;
  mCurHp: number;
  mCheckID: number;
}

/** What the winter event's window and its daily gift leave for one another. */
export const WinterNounUtil = {
  /** The exchange hasn't been looked at yet. */
  firstRedPoint: true,
  isCanGet: 0,
  isAllGet: 0,
  hasGetDay: 0,
};
GlobalData.onDispose(() =>
  Object.assign(WinterNounUtil, { firstRedPoint: true, isCanGet: 0, isAllGet: 0, hasGetDay: 0 }),
);
