import { defineClass } from '#core/classes';
import type { Parts } from '#engine/parts';
import type { SkinCardVo } from '#ui/tips/records';
import type { SkinCellItemSkin } from './HerosSkins';
import { SkinRow } from './SkinRow';
import { isNewSkin, newMark } from './newSkins';

export interface SkinCellItem extends Parts<typeof SkinCellItemSkin> {}

/** A skin's card in the collection. */
export class SkinCellItem extends SkinRow<SkinCardVo> {
  constructor() {
    super('SkinCellItemSkin');
  }

  protected override dataChanged(): void {
    const { skin_id, num, equipped } = this.data;
    this.drawSkin(skin_id);
    this.iconLockBg.visible = this.lockImg.visible = num === 0;
    this.isEquipped.visible = equipped;
    this.newImg.source = newMark();
    this.newImg.visible = isNewSkin(skin_id);
  }

  hideNewImg(): void {
    this.newImg.visible = false;
  }
}
defineClass('SkinCellItem', SkinCellItem);
