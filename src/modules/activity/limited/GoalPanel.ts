import { messageWith } from '#data/messageWith';
import { SkinCons } from '#data/SkinCons';
import * as words from '#data/words';
import {
  BannerPanel,
  type BaseActSingleVo,
  type Item,
  itemRows,
  type WonderfulActController,
} from '#modules/activity/api';
import type { EventRow } from '#modules/activity/panels/EventRow';

export interface GoalsDetail {
  /** The round that the player is in, and how many there are. */
  rd?: number;
  mrd?: number;
  lst: Item[];
}

const target = ({ mSqlInfo }: BaseActSingleVo): number => Number(mSqlInfo.act_item_condition_max);

/** How rows can stand. */
export const orders = {
  /** As their table says. */
  table: undefined,
  /** Goals that are still ahead first, the nearest on top. */
  ahead: (one: BaseActSingleVo, other: BaseActSingleVo) => one.mState - other.mState || target(one) - target(other),
  /** The same, the farthest on top. */
  far: (one: BaseActSingleVo, other: BaseActSingleVo) => one.mState - other.mState || target(other) - target(one),
};

/** What makes one event's panel differ from the others. */
export interface Look {
  event: number;
  /** The few words below its name. */
  says: number;
  /** The class of its rows. */
  row?: string;
  order?: keyof typeof orders | 'received';
  skin?: string;
  /** Of events in rounds: when the round is shown, and whether the answer says how many there are. */
  round?: 'begun' | 'always' | 'counted' | 'never';
}

/** Goals and how far the player is; their rewards come by themselves. `goalPanels.ts` has a line for each event. */
export class GoalPanel<Detail extends object = GoalsDetail> extends BannerPanel<Detail> {
  constructor(
    controller: WonderfulActController | null,
    protected readonly look: Look,
    skin?: string,
  ) {
    super(controller, look.skin ?? skin ?? SkinCons.FridayActCommonPanelSkin, look.says);
  }

  /** Where the goals stand in the answer. */
  protected goalsOf(detail: Detail): GoalsDetail {
    return detail as unknown as GoalsDetail;
  }

  protected draw(detail: Detail, isNew: boolean): void {
    const goals = this.goalsOf(detail);
    if (this.look.round !== 'never') this.showRound(this.roundOf(goals));
    this.drawRows(this.sorted(goals.lst, isNew));
    if (isNew) this.cellList1.scrollY = 0;
  }

  protected sorted(items: readonly Item[], _isNew: boolean): BaseActSingleVo[] {
    const { order = 'table' } = this.look;
    const rows = itemRows(items);
    if (order !== 'received') return orders[order] ? rows.sort(orders[order]) : rows;
    const place = new Map(items.map(({ a }, at) => [Number(a), at]));
    return rows.sort((one, other) => place.get(one.mID)! - place.get(other.mID)!);
  }

  protected drawRows(rows: readonly BaseActSingleVo[]): void {
    const { row: name = 'ActBaseItem1' } = this.look;
    this.fillRows<EventRow, BaseActSingleVo>(this.cellList1, name, rows, (row, vo) => this.drawRow(row, vo));
  }
  protected drawRow(row: EventRow, vo: BaseActSingleVo): void {
    row.setDate(vo);
  }

  private roundOf({ rd, mrd }: GoalsDetail): string {
    const { round = 'begun' } = this.look;
    if (round === 'begun') return this.roundText(rd);
    const info = this.act?.m_info;
    if (Number(info?.act_is_multiwheel) !== 1) return '';
    const all = round === 'counted' ? mrd : info?.act_n_rounds_max;
    return messageWith(words.round427250, rd ?? 0, all ?? 0);
  }
}
