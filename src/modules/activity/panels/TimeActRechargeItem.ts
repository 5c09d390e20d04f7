import { defineClass } from '#core/classes';
import { GuardedJSON } from '#data/GuardedJSON';
import { LangUtil } from '#core/LangUtil';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { PrizeParser } from '#data/PrizeParser';
import { byWorth } from '#data/PrizeVo';
import type { Info } from '#data/tables';
import { shownSum, type Sum } from '#data/tables/shop';
import { parseMarkup } from '#engine/markup';
import type { Parts } from '#engine/parts';
import { EventRow } from './EventRow';
import type { TimeActRechargeItemSkin } from './RowSkins';

/** A step of a ladder of top-ups, as the server tells it: not reached, reached, claimed. */
export interface Step {
  item_id: number;
  state: 0 | 1 | 2;
}
export interface StepVo extends Step {
  mSqlInfo: Info<'BaseActivityItemsList'>;
  /** All that was topped up. */
  countCz: Sum;
}

const [OPEN, CLAIMABLE, CLAIMED] = [0, 1, 2];
const SHORT = '0xcf4120';
const REACHED = '0x82401B';
const lit = (figure: number, color: string): string => `<font color=${color}>${figure}</font>`;

export interface TimeActRechargeItem extends Parts<typeof TimeActRechargeItemSkin> {}

/** How much topped up brings this. */
export class TimeActRechargeItem extends EventRow<StepVo> {
  /** What it takes in the channel's money. */
  rightValue = 0;
  prizeStr = '';

  constructor() {
    super('TimeActRechargeItemSkin');
    this.prizes.size = 0.73;
    for (const button of [this.goBtn, this.getBtn]) this.listen(button);
  }

  protected draw({ state, mSqlInfo: info, countCz }: StepVo): void {
    const asked = GuardedJSON.parse<Sum>(this, info.act_item_condition_complex || '{}');
    if (typeof asked?.cny === 'number') {
      const { figure, sign } = shownSum(asked);
      const title = BaseMessagesList.getMessage(info.act_item_name);
      this.titleTxt.runs = parseMarkup(LangUtil.substitute(title, sign(lit(figure, SHORT))));
      this.rightValue = figure;
    }
    const { figure: total } = shownSum(countCz);
    const color = this.rightValue > total ? SHORT : REACHED;
    this.progressTxt.runs = parseMarkup(`${lit(total, color)}/${this.rightValue}`);
    this.goBtn.visible = state === OPEN;
    this.getBtn.visible = state !== OPEN;
    this.getBtn.enabled = state === CLAIMABLE;
    this.skinState = state === CLAIMED ? 'done' : state === CLAIMABLE ? 'ready' : '';
    this.prizeStr = info.act_item_prizes;
    this.drawPrizes(
      PrizeParser.parse(info.act_item_prizes).sort((a, b) => byWorth(b, a)),
      state === CLAIMED,
    );
  }
}
defineClass('TimeActRechargeItem', TimeActRechargeItem);
