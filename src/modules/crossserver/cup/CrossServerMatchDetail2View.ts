import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { Component } from '#engine/Component';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { PopUp } from '#ui/PopUp';
import type { CrossServerPVPController } from './CrossServerPVPController';
import type { CrossServerMatchDetail2Skin, CrossServerPVPKnockoutItem2Skin } from './DetailSkins';
import { isFought, PairCards, showDetail } from './PairCards';
import type { Pairing, StakeReply } from './replies';
import { takeStake } from './takeStake';
import { showWait } from './stages';

export interface CrossServerPVPKnockoutItem2 extends Parts<typeof CrossServerPVPKnockoutItem2Skin> {}

/** Two who meet next, and the time until then. */
export class CrossServerPVPKnockoutItem2 extends Component {
  readonly cards: PairCards;

  constructor(private readonly pairing: Pairing) {
    super('CrossServerPVPKnockoutItem2Skin');
    this.cards = new PairCards(this);
    this.recordBtn.addEventListener(TouchEvent.TAP, () => showDetail(pairing));
    App.TimerManager.doTimer(1000, 0, this.tick, this);
    this.draw();
    this.tick();
  }

  draw(): void {
    this.cards.draw(this.pairing, true);
    this.recordBtn.visible = isFought(this.pairing);
    this.vsImg.visible = !this.recordBtn.visible;
  }

  private tick(): void {
    if (!showWait(this.timeLab)) App.TimerManager.remove(this.tick, this);
  }

  dispose(): void {
    App.TimerManager.remove(this.tick, this);
    this.cards.dispose();
    this.parent?.removeChild(this);
  }
}
defineClass('CrossServerPVPKnockoutItem2', CrossServerPVPKnockoutItem2);

export interface CrossServerMatchDetail2View extends Parts<typeof CrossServerMatchDetail2Skin> {}

/** A pairing of the bracket that is still to come, where everybody may back their favourite. */
export class CrossServerMatchDetail2View extends PopUp<CrossServerPVPController> {
  protected readonly skinFile = 'CrossServerMatchDetail2Skin';
  protected override readonly isBig = true;
  private pairing: Pairing | null = null;
  private item: CrossServerPVPKnockoutItem2 | null = null;

  override open([pairing, kind]: readonly [pairing: Pairing, kind: number, match: number, division: number]): void {
    super.open();
    if (kind !== 1) return;
    this.pairing = pairing;
    const item = (this.item = this.itemC.addChild(new CrossServerPVPKnockoutItem2(pairing)));
    this.whileOpen.add(() => {
      item.dispose();
      this.item = this.pairing = null;
    });
  }

  updateReq17419(reply: StakeReply): void {
    if (!this.pairing) return;
    takeStake([this.pairing], reply);
    this.item?.draw();
    this.item?.cards.playStake(reply);
  }
}
defineClass('CrossServerMatchDetail2View', CrossServerMatchDetail2View);
