import { messageWith } from '#data/messageWith';
import { ComponentBase } from '#core/ComponentBase';
import type { Info } from '#data/tables';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import type { WinterNounSignItemSkin } from './FairSkins';
import { WinterNounUtil } from './WinterNounUtil';

export interface WinterNounSignItem extends Parts<typeof WinterNounSignItemSkin> {}

/** The gift of a day. */
export class WinterNounSignItem extends ComponentBase {
  constructor(private readonly day: number) {
    super('WinterNounSignItemSkin');
    this.dayTxt.text = messageWith(words.day190099, day);
    this.prizeC.each = (cell) => (cell.canSelected.visible = cell.iconLockBg.visible = this.isTaken);
  }
  private get isTaken(): boolean {
    return this.day <= Number(WinterNounUtil.hasGetDay ?? 0);
  }

  setData({ act_item_prizes }: Info<'BaseActivityItemsList'>): void {
    const isNext = this.day === Number(WinterNounUtil.hasGetDay ?? 0) + 1;
    this.skinState = this.isTaken ? 'done' : isNext && Number(WinterNounUtil.isCanGet) === 1 ? 'ready' : '';
    this.prizeC.rewards = act_item_prizes;
  }

  dispose(): void {
    this.prizeC.rewards = null;
  }
}
