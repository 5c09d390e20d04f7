import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import { ActType } from '#data/ActType';
import { PrizeParser } from '#data/PrizeParser';
import { messageWith } from '#data/messageWith';
import * as words from '#data/words';
import type { Button } from '#engine/Button';
import type { Label } from '#engine/Label';
import { parseMarkup } from '#engine/markup';
import type { Parts } from '#engine/parts';
import type { PrizeCell } from '#ui/cells/PrizeCell';
import { isChinese } from '#ui/wrapText';
import type {
  TendayChallengeItemBuySkin,
  TendayChallengeItemBuySkin1,
  TendayChallengeItemBuySkin2,
} from './BootCampRowSkins';
import { buyOffer } from './buyOffer';
import { Choice, type Mission, type Offer } from './missions';
import { AHEAD, TAKEN } from './replies';

const mark =
  (state: number) =>
  (cell: PrizeCell): void => {
    cell.setSelected(state === TAKEN);
    cell.showLock(state === AHEAD);
  };

/** The word for buying, and the price below it. */
function drawPrice(button: Button, { limit, left }: Mission): void {
  button.msg = words.buy20037;
  if (button.labelDisplay) button.labelDisplay.size = isChinese() ? 22 : 18;
  (button.part('costTxt') as Label).text = String(limit.cur_price ?? '');
  button.enabled = left > 0;
}

type ChoiceParts = Parts<typeof TendayChallengeItemBuySkin1>;
export interface TendayChallengeBuyItem
  extends Parts<typeof TendayChallengeItemBuySkin>, Partial<Pick<ChoiceParts, 'look' | 'titleTxt'>> {}

/** Something for diamonds, or the choice of one among three. */
export class TendayChallengeBuyItem extends ItemRendererBase<Offer> {
  protected override dataChanged(): void {
    const offer = this.data;
    const isChoice = offer instanceof Choice;
    this.skinName = isChoice ? 'TendayChallengeItemBuySkin1' : 'TendayChallengeItemBuySkin';
    const one = isChoice ? offer.missions[0] : offer;
    this.dayTxt.text = messageWith(words.day190099, one.day);
    this.oldTxt.text = messageWith(words.was190113, one.limit.ori_price);
    this.leftTxt.runs = parseMarkup(messageWith(words.left23278, offer.left));
    this.cellC.each = mark(offer.state);
    const rows = isChoice ? offer.info : [offer.info];
    this.cellC.rewards = rows.flatMap((row) => PrizeParser.parse(row.mission_prizes));
    if (isChoice) this.drawChoice(offer);
    else drawPrice(this.buyBtn, offer);
  }

  /** Whoever has chosen goes on along the growth road. */
  private drawChoice({ left }: Choice): void {
    const { look, titleTxt } = this;
    if (!look || !titleTxt) return;
    titleTxt.msg = words.pickOf21520;
    look.msg = left ? words.details190535 : words.growthRoad23241;
    look.enabled = left > 0 || App.ActData.findActId(ActType.AdvancedRoad) !== undefined;
  }

  buyHander(): void {
    if (!(this.data instanceof Choice)) buyOffer(this.data);
  }
}
defineClass('TendayChallengeBuyItem', TendayChallengeBuyItem);

export interface TendayChallengeBuyItem2 extends Parts<typeof TendayChallengeItemBuySkin2> {}

/** One of the three, and what the growth road brings for it. */
export class TendayChallengeBuyItem2 extends ItemRendererBase<Mission> {
  constructor() {
    super('TendayChallengeItemBuySkin2');
    this.title2Txt.msg = words.thenEarnThisOn302220;
  }

  protected override dataChanged(): void {
    const { info, limit, state } = this.data;
    this.oldTxt.text = messageWith(words.was190113, limit.ori_price);
    drawPrice(this.buyBtn, this.data);
    this.getBtn.visible = state === AHEAD;
    this.buyBtn.visible = state !== AHEAD;
    this.cellC.each = this.cell2C.each = mark(state);
    this.cellC.rewards = PrizeParser.parse(info.mission_prizes);
    this.cell2C.rewards = PrizeParser.parse(info.mission_prizes_preview);
  }

  buyHander(): void {
    buyOffer(this.data);
  }
}
defineClass('TendayChallengeBuyItem2', TendayChallengeBuyItem2);
