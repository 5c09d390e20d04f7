import { defineClass } from '#core/classes';
import { PrizeParser } from '#data/PrizeParser';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { PopUp } from '#ui/PopUp';
import type { FestivalController } from './FestivalController';
import type { FERewardPreViewSkin } from './FestivalWindowSkins';
import type { FigureTerms } from './replies';

const [FINISHED, OPEN] = ['#e8142b', '#5f9a1e'];

export interface FERewardPreView extends Parts<typeof FERewardPreViewSkin> {}

/** What may fall out of a figure, and how often it can still be finished. */
export class FERewardPreView extends PopUp<FestivalController> {
  protected readonly skinFile = 'FERewardPreViewSkin';

  override initUI(): void {
    super.initUI();
    this.supply.msg = words.timesFinished302421;
  }

  override open([{ prize1, prize2, prize3, weight, kill_limit }, finished]: [FigureTerms, number]): void {
    super.open();
    this.prizeC.rewards = [prize1, prize2, prize3].flatMap((pool) => PrizeParser.parse(pool));
    [this.probability0, this.probability1, this.probability2].forEach((label, at) => {
      label.text = weight[at] === undefined ? '' : `${weight[at]}%`;
    });
    this.supply0.text = `(${finished}/${kill_limit})`;
    this.supply0.color = finished >= kill_limit ? FINISHED : OPEN;
  }
}
defineClass('FERewardPreView', FERewardPreView);
