import { BaseMessagesList } from '#data/BaseMessagesList';
import { BaseActivityItemsList, BaseRoleList, BaseVipMallList, type Info } from '#data/tables';
import type { Item } from './hub/WonderfulActProxy';

// What events' panels make of the server's answers. Rows draw only a record of the class that they expect.

/** One row of a panel: an item of its event, or a pack that is sold there. */
export class BaseActSingleVo<Row = Info<'BaseActivityItemsList'>> {
  /** Packs: how many can still be bought. Markets: how many were bought. Else 0 not yet, 1 claimable, 2 claimed. */
  mState: number;
  mProgress: number;
  /** The product, where the price is money; 0 where it is things. */
  mMallId: number;
  /** How many exchanges were made so far. */
  mBuyCount: number;

  constructor(
    readonly mID: number,
    readonly mSqlInfo: Row,
    { b = 0, c = 0, d = 0, e = 0 }: Partial<Item> = {},
  ) {
    this.mState = Number(b);
    this.mProgress = Number(c);
    this.mMallId = Number(d);
    this.mBuyCount = Number(e);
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

export const roleName = (role = 0): string => BaseMessagesList.getMessage(BaseRoleList.getInfo(role)?.role_name ?? 0);
/** What the kinds of event bosses are called: by those who lead them. */
const leaders = [20507, 10508, 10509];
export const bossName = (kind: number): string => roleName(leaders[kind - 1]);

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
