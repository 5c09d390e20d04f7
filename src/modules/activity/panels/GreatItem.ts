import { messageWith } from '#data/messageWith';
import { defineClass } from '#core/classes';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { PrizeParser } from '#data/PrizeParser';
import type { PrizeVo } from '#data/PrizeVo';
import { BaseVipMallList, type Info } from '#data/tables';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import type { BaseActSingleVo } from '#modules/activity/records';
import type { PrizeCell } from '#ui/cells/PrizeCell';
import { EventRow } from './EventRow';
import type { GreatItemSkin } from './RowSkins';

export type Pack = BaseActSingleVo<Info<'BaseVipMallList'>>;

/** How large the first prizes are, which the pack is praised for, and how large the others. */
const [LARGE, SMALL] = [0.65, 0.5];
const PRAISED = 2;

export interface GreatItem extends Parts<typeof GreatItemSkin> {}

/** A pack with its prizes, its price and how often it can still be bought. */
export class GreatItem extends EventRow<Pack> {
  constructor(skin = 'GreatItemSkin') {
    super(skin);
    this.listen(this.buyBtn);
  }

  protected draw({ mID, mState: left, mSqlInfo: pack }: Pack): void {
    this.titleTxt.text = messageWith(words.limit21220, left);
    const exp = Number(pack.vip_exp_r);
    this.vipImg.visible = exp > 0;
    this.ts_vipExpTxt.text = exp ? `${BaseMessagesList.getMessage(words.vipExp302338)}+${exp}` : '';
    this.buyBtn.label = BaseVipMallList.GetPrice(mID);
    this.buyBtn.enabled = left > 0;
    this.drawPack(pack);
  }

  protected drawPack({ prizes, show_prizes, extra_prizes }: Info<'BaseVipMallList'>): void {
    const praised = PrizeParser.parse0(show_prizes).length;
    this.drawCells(PrizeParser.parse0(prizes), PrizeParser.parse0(extra_prizes), praised || PRAISED);
  }
  /** The first of them are large. Those that are extras say so. */
  protected drawCells(rewards: readonly PrizeVo[], extras: readonly PrizeVo[] = [], praised = rewards.length): void {
    const isExtra = (at: number): boolean => extras.some(({ id }) => id === rewards[at]?.id);
    const first = rewards.findIndex((_, at) => isExtra(at));
    this.prizes.size = LARGE;
    this.prizes.each = (cell: PrizeCell, at: number) => {
      if (at >= praised) cell.scaleX = cell.scaleY = SMALL;
      // One extra is marked wherever it is; of several, the first tells how many there are.
      if (isExtra(at) && (extras.length === 1 || at === first)) cell.showExtral(Math.min(extras.length, 3) - 1);
    };
    this.prizes.rewards = rewards;
  }
}
defineClass('GreatItem', GreatItem);
