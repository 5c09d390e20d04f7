import type { Parts } from '#engine/parts';
import { DetailPanel } from '#modules/activity/api';
import type { WinterNounPackPanelSkin } from './FairSkins';
import type { WinterNounController } from './WinterNounController';
import { type PackState, WinterNounPackItem } from './WinterNounPackItem';

export interface PacksDetail {
  lst: PackState[];
}

export interface WinterNounPackPanel extends Parts<typeof WinterNounPackPanelSkin> {}

/** The fair's packs for money. */
export class WinterNounPackPanel extends DetailPanel<PacksDetail, WinterNounController> {
  constructor(controller: WinterNounController) {
    super(controller, 'WinterNounPackPanelSkin');
  }

  protected draw({ lst }: PacksDetail): void {
    this.cellList1.removeChildren();
    lst.forEach((pack, at) => {
      const row = this.cellList1.addChild(new WinterNounPackItem(at));
      row.setData(pack);
      row.tapped = () => this.pay(pack.a);
    });
  }
}
