import type { Parts } from '#engine/parts';
import type { GreatBonusPanelSkin } from '#modules/activity/panels/ListPanelSkins';
import { wrapText } from '#ui/wrapText';
import { DetailPanel } from './DetailPanel';
import type { WonderfulActController } from './WonderfulActController';

// oxlint-disable-next-line no-unused-vars -- it is written as the class is
export interface BannerPanel<Detail extends object> extends Parts<typeof GreatBonusPanelSkin> {}

/** A panel below its event's view, with the event's name, a few words and the time that is left. */
export abstract class BannerPanel<Detail extends object> extends DetailPanel<Detail> {
  protected override readonly isTitled = true;
  protected override readonly timeKind: number = 1;

  constructor(controller: WonderfulActController | null, skin: string, description: number) {
    super(controller, skin);
    wrapText(this.descTxt);
    this.descTxt.msg = description;
    // Many lines would reach down to the time that is left, unless they are small.
    this.descTxt.fit = this.descTxt.textHeight > this.descTxt.height;
    this.timeC.visible = false;
  }

  /** Beside the time; nothing where there is only one round. */
  protected showRound(round: string): void {
    this.tipsTxt.text = round;
    this.tipsC.visible = round !== '';
  }
}
