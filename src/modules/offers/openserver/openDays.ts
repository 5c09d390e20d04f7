import { GuardedJSON } from '#data/GuardedJSON';
import { BaseActivityItemsOpenList, type Info } from '#data/tables';

/** What a day offers: its row in the table, 0 not yet, 1 claimable or 2 claimed, and the progress or how often it was bought. */
export interface OpenRow {
  a: number;
  b: number;
  c: number;
}
/** One day of the opening, and how all seven stand. */
export interface OpenDetail {
  aid: number;
  cur_day: number;
  day: number;
  dc: OpenRow[];
  /** From when the end is counted, in server seconds. */
  dt?: number;
  red_p?: number[];
  complete?: boolean[];
}
/** The answer to a claim or a purchase: what has changed. */
export interface OpenChange extends Partial<OpenRow> {
  a: number;
  day?: number;
}

export type OpenInfo = Info<'BaseActivityItemsOpenList'>;
/** A task's target; how often something can be bought, its price, and what it was before. */
export interface OpenTerms {
  min?: number;
  limit?: number;
  cur_price?: number;
  ori_price?: number;
}
export const infoOf = ({ a }: OpenRow): OpenInfo | undefined => BaseActivityItemsOpenList.getInfo(a);
export const termsOf = (owner: object, { conditions }: OpenInfo): OpenTerms =>
  GuardedJSON.parse<OpenTerms>(owner, conditions) ?? {};

export const [CLAIMABLE, CLAIMED] = [1, 2];
export const DAYS = 7;

/** What is known of the opening days while their window is there. */
export class OpenServiceVo {
  m_cur_day = 1;
  m_red: readonly number[] = [];
  m_time = 0;
  m_complete: readonly boolean[] = [];
  m_look_day = 1;
  /** The rows of each day that was looked at. */
  m_whole_info: Record<number, OpenRow[]> = {};

  take({ cur_day, red_p = [], dt = 0, complete = [], day, dc }: OpenDetail): void {
    this.m_cur_day = Number(cur_day);
    this.m_red = red_p;
    this.m_time = Number(dt);
    this.m_complete = complete;
    this.m_look_day = Number(day);
    this.m_whole_info[this.m_look_day] = Object.values(dc ?? {});
  }

  /** Changes the rows that are kept, and gives those. */
  change(changes: readonly OpenChange[]): OpenRow[] {
    return changes.flatMap(({ a, b, c, day }) => {
      const row = this.m_whole_info[Number(day ?? infoOf({ a, b: 0, c: 0 })?.act_day)]?.find(
        (one) => Number(one.a) === Number(a),
      );
      if (!row) return [];
      if (Number(b)) row.b = Number(b);
      if (Number(c)) row.c = Number(c);
      return [row];
    });
  }
}

/** Rows of one kind, which have a tab together. */
export interface Category {
  ty: number;
  /** Something can be taken. */
  state: boolean;
  isComplete: boolean;
  rows: OpenRow[];
}
const joined: Readonly<Record<number, number>> = { 4: 3, 13: 12, 14: 12, 19: 1 };

/** The looked-at day by its categories, in the order in which they first come up. */
export function categoriesOf(vo: OpenServiceVo): Category[] {
  const found = new Map<number, Category>();
  for (const row of vo.m_whole_info[vo.m_look_day] ?? []) {
    const info = infoOf(row);
    if (!info) continue;
    const ty = joined[info.func_type] ?? info.func_type;
    const category = found.get(ty) ?? { ty, state: false, isComplete: true, rows: [] };
    found.set(ty, category);
    const { limit } = termsOf(vo, info);
    if (Number(row.b) === CLAIMABLE && info.act_day <= vo.m_cur_day) category.state = true;
    if (limit === undefined ? Number(row.b) < CLAIMED : Number(row.c) < limit) category.isComplete = false;
    category.rows.push(row);
  }
  return [...found.values()];
}
