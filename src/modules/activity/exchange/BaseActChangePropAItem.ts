import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import { PrizeParser } from '#data/PrizeParser';
import type { PrizeVo } from '#data/PrizeVo';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { askToPay, type BaseActSingleVo, termsOf } from '#modules/activity/api';
import type { BaseActChangePropAItemSkin } from './ExchangeWindowSkins';
import { isBonus } from './stamps';

const [OPEN, DONE] = [1, 2];

export interface BaseActChangePropAItem extends Parts<typeof BaseActChangePropAItemSkin> {}

/** Something that a chest is exchanged for. */
export class BaseActChangePropAItem extends ItemRendererBase<BaseActSingleVo> {
  constructor() {
    super('BaseActChangePropAItemSkin');
    this.exchangeBtn.addEventListener(TouchEvent.TAP, this.exchangeHander, this);
  }

  private get costs(): PrizeVo[] {
    return PrizeParser.parse(termsOf(this, this.data.mSqlInfo).spends);
  }

  protected override dataChanged(): void {
    const { mState, mSqlInfo } = this.data;
    this.exchangeBtn.msg = mState === DONE ? words.soldOut190004 : words.exchange21481;
    this.exchangeBtn.enabled = mState === OPEN;
    const [cost] = this.costs;
    this.costC.rewards = cost ? [cost] : [];
    this.icon.source = cost?.res_no ?? '';
    this.numTxt.text = `x${cost?.num ?? 0}`;
    const [first, second] = PrizeParser.parse(mSqlInfo.act_item_prizes);
    const prize = first && isBonus(first.id) ? (second ?? first) : first;
    this.prizeC.rewards = prize ? [prize] : [];
    this.propTxt.text = prize?.name ?? '';
  }

  exchangeHander(): void {
    const { act_id, act_item_id } = this.data.mSqlInfo;
    askToPay(this.costs, this.prizeC.rewards, () => {
      const proxy = App.ControllerManager.getController('WonderfulActController')?.proxy;
      proxy?.req10808(Number(act_id), act_item_id, 1);
    });
  }
}
defineClass('BaseActChangePropAItem', BaseActChangePropAItem);
