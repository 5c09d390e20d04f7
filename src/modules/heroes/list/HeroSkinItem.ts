import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import type { Parts } from '#engine/parts';
import type { HeroSkinItemSkin } from './HeroSkinSkins';
import { SkinRow } from './SkinRow';
import type { SkinVo } from './SkinVo';

export interface HeroSkinItem extends Parts<typeof HeroSkinItemSkin> {}

/** One skin of a hero. */
export class HeroSkinItem extends SkinRow<SkinVo> {
  constructor() {
    super('HeroSkinItemSkin');
  }

  get vo(): SkinVo {
    return this.data;
  }

  protected override dataChanged(): void {
    const { skin_id, isActive, isCard, num, isSelected, special_skin_id } = this.data;
    const isWorn = isCard && special_skin_id > 0 && special_skin_id === skin_id;
    this.iconLockBg.visible = isCard ? !isWorn : !isActive;
    this.dianImg.visible = isCard && !isWorn && num > 0;
    this.isUseImg.visible = isSelected === 1;
    this.drawSkin(skin_id);
    const { source: art } = this.icon;
    const { cacheSkinRes } = GlobalData;
    if (typeof art === 'string' && art && !cacheSkinRes.includes(art)) cacheSkinRes.push(art);
  }
}
defineClass('HeroSkinItem', HeroSkinItem);
