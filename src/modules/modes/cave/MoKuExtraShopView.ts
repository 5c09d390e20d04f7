import { defineClass } from '#core/classes';
import { MerchantPanel } from './MerchantPanel';
import { Operation } from './replies';

/** The hidden shop behind the boss. */
export class MoKuExtraShopView extends MerchantPanel {
  protected trade(operation: number): void {
    this.proxy.req16225(operation);
  }
  protected buy(): void {
    this.trade(Operation.BUY);
  }
}
defineClass('MoKuExtraShopView', MoKuExtraShopView);
