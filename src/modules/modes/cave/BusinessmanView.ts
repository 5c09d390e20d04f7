import { MokuPoinTypeCons } from './cavePlans';
import { defineClass } from '#core/classes';
import { MerchantPanel } from './MerchantPanel';
import { askToBuy } from '#ui/alerts/askToBuy';
import { MokuUtil } from './MokuUtil';
import { Operation, type PointReply } from './replies';

/** A merchant on the way through the cave. */
export class BusinessmanView extends MerchantPanel {
  override updateProp(reply: PointReply): void {
    this.isPeddler = reply.e === MokuPoinTypeCons.BUSINESSMAN;
    super.updateProp(reply);
  }
  protected trade(operation: number): void {
    this.proxy.reqTriggerEvent(MokuUtil.curGuankaPoint, operation, MokuUtil.curMap);
  }
  protected buy(): void {
    askToBuy(this.cellC.rewards, this.price, () => this.isReady && this.trade(Operation.BUY));
  }
}
defineClass('BusinessmanView', BusinessmanView);
