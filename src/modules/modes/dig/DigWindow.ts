import { App } from '#core/App';
import { EventConst } from '#data/EventConst';
import { PopUp } from '#ui/PopUp';
import type { TreasureController } from './TreasureController';

/** A window over the dig. */
export abstract class DigWindow extends PopUp<TreasureController> {
  /** The hand that leads to the grand prize comes back when it closes. */
  protected readonly bringsHand: boolean = false;

  protected override leaveAtOnce(): void {
    super.leaveAtOnce();
    if (this.bringsHand) App.MessageCenter.dispatch(EventConst.TREASURE_YIN_DAO);
  }
}
