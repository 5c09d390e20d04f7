import { App } from '#core/App';
import type { Label } from '#engine/Label';
import type { List } from '#engine/List';
import type { Scroller } from '#engine/Scroller';
import { DigWindow } from './DigWindow';

/** One of the two events beside the dig, which bring keys: a list, and how long it runs. */
export abstract class BesideView extends DigWindow {
  declare timeTxt: Label;
  declare list: List;
  declare listSco: Scroller;
  protected override readonly bringsHand = true;
  protected abstract readonly event: number;

  override open(..._args: unknown[]): void {
    super.open();
    this.emptyAtClose(this.list);
    this.listSco.toStart();
    const end = App.ActData.findActId(this.event)?.m_end_time ?? 0;
    this.countDown(this.timeTxt, end, () => (this.timeTxt.text = ''));
    this.whileOpen.renewal(() => this.proxy.req10803(this.event));
  }
}
