import type { BaseController } from '#core/BaseController';
import { PopUp } from '#ui/PopUp';
import { HomesteadData } from './HomesteadData';

/** A window over the homestead. */
export abstract class HomesteadWindow<C extends BaseController = BaseController> extends PopUp<C> {
  override open(...args: unknown[]): void {
    super.open(...args);
    // Coming back from here is no arrival.
    HomesteadData.cloudAniFlag = false;
  }
}
