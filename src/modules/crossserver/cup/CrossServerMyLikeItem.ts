import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { isBye, isFought, PairCards } from './PairCards';
import type { CrossServerPVPKnockoutItemSkin } from './PlayerCardSkins';
import type { RoundReply, Side } from './replies';

const predictionsOn = ({ sk }: Side): number => (Array.isArray(sk) ? 0 : Number(sk.st.b) || 0);

export interface CrossServerMyLikeItem extends Parts<typeof CrossServerPVPKnockoutItemSkin> {}

/** A match that the player has predicted, and whether they were right. */
export class CrossServerMyLikeItem extends ItemRendererBase<RoundReply> {
  cards: PairCards | null = null;

  constructor() {
    super('CrossServerPVPKnockoutItemSkin');
    this.recordBtn.visible = false;
  }

  /** Its counts were changed. */
  redraw(): void {
    this.dataChanged();
  }

  protected override dataChanged(): void {
    const { data, ty } = this.data;
    const [pairing] = Object.values(data);
    if (!pairing) return;
    this.cards ??= new PairCards(this);
    this.cards.draw(pairing, false, Number(ty));
    const { win, fail } = pairing;
    this.vsImg.visible = !isFought(pairing);
    this.outcomeC.visible = isFought(pairing) && !isBye(pairing);
    if (!fail) return;
    const wasRight = predictionsOn(win) >= predictionsOn(fail);
    this.outcomeTxt.msg = wasRight ? words.wellGuessed368041 : words.missed368042;
    this.outcomeTxt.outlineColor = wasRight ? '#af2e39' : '#1a62b3';
  }

  override dispose(): void {
    super.dispose();
    this.cards?.dispose();
    this.cards = null;
  }
}
defineClass('CrossServerMyLikeItem', CrossServerMyLikeItem);
