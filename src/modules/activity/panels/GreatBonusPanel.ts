import { ActType } from '#data/ActType';
import { SkinCons } from '#data/SkinCons';
import * as words from '#data/words';
import { BannerPanel, definePanel, type Item, packRows, type WonderfulActController } from '#modules/activity/api';
import './GreatItem';
import type { GreatItem, Pack } from './GreatItem';

export interface PacksDetail {
  rd?: number;
  lst: Item[];
}

/** Packs for money, each a few times while the event runs. */
export class GreatBonusPanel extends BannerPanel<PacksDetail> {
  protected readonly row: string = 'GreatItem';

  constructor(
    controller: WonderfulActController | null,
    skin: string = SkinCons.GreatBonusPanelSkin,
    description: number = words.goodThingsAreWaiting302589,
  ) {
    super(controller, skin, description);
  }

  protected draw({ rd, lst }: PacksDetail, isNew: boolean): void {
    this.showRound(this.roundText(rd));
    this.fillRows<GreatItem, Pack>(this.cellList1, this.row, this.sorted(packRows(lst)), (row, pack) => {
      row.setDate(pack);
      row.tapped = () => this.take(pack);
    });
    if (isNew) this.cellList1.scrollY = 0;
  }
  protected sorted(packs: Pack[]): Pack[] {
    return packs;
  }
  protected take({ mID: product }: Pack): void {
    this.pay(product);
  }
}
definePanel('GreatBonusPanel', GreatBonusPanel, ActType.GreatBonus, ActType.GreatBonusEx);
