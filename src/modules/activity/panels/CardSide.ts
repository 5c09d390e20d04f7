import { Lights } from '#ui/cells/Lights';
import { pause } from '#core/taps';
import { messageWith } from '#data/messageWith';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { objDiff } from '#core/objDiff';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { ResType } from '#data/enums';
import { CARD_DAYS, cardExtras } from '#data/monthCards';
import { PrizeVo } from '#data/PrizeVo';
import { BaseVipMallList } from '#data/tables';
import * as words from '#data/words';
import type { Button } from '#engine/Button';
import type { Group } from '#engine/Group';
import type { Label } from '#engine/Label';
import type { Picture } from '#engine/Picture';
import { Tween } from '#engine/Tween';
import type { PrizeRow } from '#ui/cells/PrizeRow';
import { type Card, type CardDetail, buyCard, daysOf } from './monthCard';

const PAY_GUARD = 3000;
const looks = { runs: 0x9cf07a, rests: 0xffb9a0 } as const;

export interface CardParts {
  view: Group;
  buy: Button;
  remain: Label;
  oldPrice: Label;
  oldPriceLine: Picture;
  exp: Label;
  daily: PrizeRow;
  total: PrizeRow;
}

const diamonds = (num: number): PrizeVo => new PrizeVo(ResType.Diamond, 0, num);

/** One of the two cards in their panel. */
export class CardSide {
  detail: CardDetail | null = null;
  private readonly mayBuy = pause(PAY_GUARD);
  private readonly lights: Lights;

  constructor(
    readonly card: Card,
    private readonly parts: CardParts,
  ) {
    this.lights = new Lights(parts.view);
    parts.buy.visible = false;
    parts.remain.text = parts.exp.text = '';
  }

  draw(detail: CardDetail, isForced = false): void {
    const { card, parts } = this;
    if (Number(detail.aid) !== card.event) return;
    this.detail = detail;
    if (!isForced && objDiff(detail, GlobalData.wondtDCacheData[card.event])) return;
    GlobalData.wondtDCacheData[card.event] = detail;
    const row = BaseVipMallList.getInfo(detail.mall_id);
    if (!row) return;
    parts.buy.visible = true;
    Tween.removeAll(parts.buy);
    App.EffectUtils.startFlicker4(parts.buy, 500);
    parts.buy.label = BaseVipMallList.GetPrice(detail.mall_id);
    // Crossed out above the price only where the card costs less now.
    parts.oldPrice.visible = parts.oldPriceLine.visible = parts.oldPrice.text !== parts.buy.label;
    parts.exp.text = String(row.vip_exp_r);
    this.drawPrizes(Number(detail.buy_times), row.condition_complex);
  }

  /** What a day brings, and all days with what comes at once. */
  private drawPrizes(times: number, tiers: string): void {
    const { card, parts } = this;
    parts.daily.rewards = [diamonds(card.daily), ...cardExtras(tiers, times)];
    const extras = cardExtras(tiers, times);
    for (const prize of extras) prize.num *= CARD_DAYS;
    parts.total.rewards = [diamonds(CARD_DAYS * card.daily + card.now), ...extras];
  }

  drawDays(): void {
    const { remain } = this.parts;
    const left = daysOf(this.card);
    remain.text = left
      ? messageWith(words.daysLeft190041, left)
      : BaseMessagesList.getMessage(words.notActiveYet190517);
    remain.color = left ? looks.runs : looks.rests;
    this.lights.toggle(left > 0, this.card.light, 138, 100);
  }

  buy(): void {
    if (this.mayBuy()) buyCard(this.detail, this.card);
  }

  dispose(): void {
    Tween.removeAll(this.parts.buy);
    this.lights.clear();
  }
}
