import { PopUp } from '#ui/PopUp';
import type { BaseTipController } from './BaseTipController';

/** A window of the router, which ends with it. */
export abstract class TipWindow extends PopUp<BaseTipController> {
  protected override readonly isBig: boolean = true;

  protected override get endsFeature(): boolean {
    return true;
  }
}

/** A pop-up to read: it comes and goes quickly. */
export abstract class SmallTipWindow extends TipWindow {
  protected override readonly isBig = false;
}
