import { defineClass } from '#core/classes';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { PopUp } from '#ui/PopUp';
import type { ExpeditionRoadController } from './ExpeditionRoadController';
import type { ExpeditionRoadOpenSkin } from './RoadSkins';

export interface ExpeditionRoadOpenView extends Parts<typeof ExpeditionRoadOpenSkin> {}

/** The road has been walked: heroes may go beyond their old limit. */
export class ExpeditionRoadOpenView extends PopUp<ExpeditionRoadController> {
  protected readonly skinFile = 'ExpeditionRoadOpenSkin';
  protected override readonly isBig = true;
  /** It comes alone, when the road is gone. */
  protected override get endsFeature(): boolean {
    return true;
  }

  override initUI(): void {
    super.initUI();
    this.titleTxt.msg = words.theEndOfThe368534;
    this.descTxt.msg = words.sevenStagesLieBehind368535;
  }
}
defineClass('ExpeditionRoadOpenView', ExpeditionRoadOpenView);
