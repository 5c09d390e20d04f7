import { GlobalData } from '#core/GlobalData';
import type { Info } from '#data/tables';

// What events' panels make of the server's answers. Rows draw only a record of the class that they expect.

/** One row of a panel. What state and progress mean is up to the kind of the row. */
export class BaseActSingleVo {
  /** An item of `BaseActivityItemsList`, or a product of `BaseVipMallList` where packs are sold. */
  mID!: number;
  /** Claims: 0 not yet, 1 claimable, 2 claimed. Packs: how many can still be bought. Markets: how many were bought. */
  mState!: number;
  mProgress!: number;
  /** The product, where the price is money; 0 where it is things. */
  mMallId!: number;
  mBuyCount!: number;
  mSqlInfo?: Info<'BaseActivityItemsList'> | Info<'BaseVipMallList'>;
}

/** A level of the monthly pass. */
export class BaseActPermitVo {
  act_item_id!: number;
  order!: number;
  /** Each 1 when it is so. */
  complete!: number;
  basic_received!: number;
  isBuyPermit!: number;
  prizes!: object;
  s_list!: { act_item_id: number; prizes: object; senior_received: number }[];
  baseItemInfo?: Info<'BaseActivityItemsList'>;
}

/** The fight against a boss of the month. */
export class MonthActBossFightVo {
  /** Tickets that are left. */
  mNum!: number;
  mTotalHP!: number;
  mCurHp!: number;
  mCheckID!: number;
}

/** A day of rewards that a payment has begun. */
export class FirstChargeVo {
  id!: number;
  /** 0 not yet, 1 claimable, 2 claimed. */
  state!: number;
  isCurDay!: boolean;
  dayId!: number;
  actId!: number;
}

/** What the windows of the treasure dig leave for one another. */
export class TreasureUtil {
  /** The layer's grand prize has been dug up. */
  static isZhongGrandPrize = false;
  static isClick = true;
  /** The layer. */
  static currentCheck_point?: number;
  /** The goods that were chosen as its grand prize. */
  static isSetPrize?: number;
  static dispose(): void {}
}

/** What the winter event's window and its daily gift leave for one another. */
export class WinterNounUtil {
  /** The exchange hasn't been looked at yet. */
  static firstRedPoint = true;
  static isCanGet?: number;
  static isAllGet?: number;
  static hasGetDay?: number;
  static dispose(): void {}
}
GlobalData.onDispose(() => (WinterNounUtil.firstRedPoint = true));
