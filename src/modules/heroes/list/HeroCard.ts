import { ItemRendererBase } from '#core/ComponentBase';
import { defineClass } from '#core/classes';
import { playCellEffect } from '#core/viewTweens';
import type { PrizeVo } from '#data/PrizeVo';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { wearsSkin } from '#ui/cells/heroHead';
import type { HeroCardSkin } from './HerosSkins';

export interface HeroCard extends Parts<typeof HeroCardSkin> {}

/** A hero in the list of owned ones and in the collection. */
export class HeroCard extends ItemRendererBase<PrizeVo> {
  constructor() {
    super('HeroCardSkin');
    this.childrenTakeTouch = false;
    this.addEventListener(TouchEvent.BEGIN, () => playCellEffect(this));
  }

  /** Off the screen its lights let go of their art. */
  protected override dataChanged(): void {
    const { cell, data: vo } = this;
    if (!this.stage) return;
    cell.vo = vo;
    cell.showGet(vo.isGet);
    if (wearsSkin(vo)) cell.showLightEff();
    this.classImg.source = vo.profession ? `base-zhiyes${vo.profession}` : '';
  }

  override onAdded(): void {
    if (this.data) this.dataChanged();
  }
  override onRemoved(): void {
    this.cell.initNull();
  }

  override dispose(): void {
    super.dispose();
    this.parent?.removeChild(this);
  }
}
defineClass('HeroCard', HeroCard);
