import { effects } from '#core/effects';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ActType } from '#data/ActType';
import { BaseVipMallList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import { say } from '#ui/alerts/say';

/** What the server tells of a monthly card. */
export interface CardDetail {
  aid: number;
  mall_id: number;
  /** 1 while it runs. */
  state: number;
  /** 1 when it can't be bought. */
  t_state: number;
  buy_times: number;
}

export interface Card {
  event: number;
  sku: string;
  /** As the question before a renewal knows it. */
  kind: 1 | 2;
  /** Diamonds each day, and at once. */
  daily: number;
  now: number;
  light: string;
  /** Where the player's record says how long it runs. */
  days: 'BMonthCardRestDay' | 'SMonthCardRestDay';
}

export const bigCard = (): Card => ({
  event: ActType.BigMonthCard,
  sku: App.BagData.yueka_SKU,
  kind: 2,
  daily: 400,
  now: 750,
  light: effects.bigMonthCard,
  days: 'BMonthCardRestDay',
});
export const smallCard = (): Card => ({
  event: ActType.SmallMonthCard,
  sku: App.BagData.xiaoyueka_SKU,
  kind: 1,
  daily: 100,
  now: 250,
  light: effects.smallMonthCard,
  days: 'SMonthCardRestDay',
});

/** How many days a card still runs, which the player's record then says, too. */
export function daysOf({ sku, days }: Card): number {
  const left = App.BagData.vipHistory[sku]?.remain_day ?? 0;
  if (left > 0) GlobalData.selfRoleVo[days] = left;
  return Math.max(0, left);
}

/** Leads to the store. Before a card that still runs is renewed, the player is asked. */
export function buyCard(detail: CardDetail | null, { kind }: Card): void {
  if (!detail) return;
  if (Number(detail.t_state) === 1) return say(words.youAlreadyHaveThis190530);
  const row = BaseVipMallList.getInfo(detail.mall_id);
  if (!row) return;
  if (Number(detail.state) === 1) App.ViewManager.open(ViewConst.MonthAlertView, [row, kind]);
  else App.PurchaseManager.PayForItem(row);
}
