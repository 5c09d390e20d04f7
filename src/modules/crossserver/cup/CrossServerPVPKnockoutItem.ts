import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { isFought, PairCards, showDetail } from './PairCards';
import type { CrossServerPVPKnockoutItemSkin } from './PlayerCardSkins';
import type { Pairing } from './replies';

export interface CrossServerPVPKnockoutItem extends Parts<typeof CrossServerPVPKnockoutItemSkin> {}

/** Two who meet in the knockout. */
export class CrossServerPVPKnockoutItem extends ItemRendererBase<Pairing> {
  cards: PairCards | null = null;

  constructor() {
    super('CrossServerPVPKnockoutItemSkin');
    this.recordBtn.addEventListener(TouchEvent.TAP, () => showDetail(this.data));
  }

  /** Its pairing was changed. */
  redraw(): void {
    this.dataChanged();
  }

  protected override dataChanged(): void {
    this.cards ??= new PairCards(this);
    this.cards.draw(this.data);
    this.recordBtn.visible = isFought(this.data);
    this.vsImg.visible = !this.recordBtn.visible;
  }

  override dispose(): void {
    super.dispose();
    this.cards?.dispose();
    this.cards = null;
  }
}
defineClass('CrossServerPVPKnockoutItem', CrossServerPVPKnockoutItem);
