import { defineClass } from '#core/classes';
import type { Parts } from '#engine/parts';
import { JSUtil } from '#platform/JSUtil';
import { ThinkingEvent } from '#platform/ThinkingEvent';
import { PopUp } from '#ui/PopUp';
import type { SpaceSweepSkin } from './CouponSkins';
import type { SpaceController } from './SpaceController';
import { SpaceUtil } from './SpaceUtil';

export interface SpaceSweepView extends Parts<typeof SpaceSweepSkin> {}

/** Wins a cleared stage again, a coupon for each time. */
export class SpaceSweepView extends PopUp<SpaceController> {
  protected readonly skinFile = 'SpaceSweepSkin';
  private camp = 0;
  private checkpoint = 0;

  override initUI(): void {
    super.initUI();
    this.numBox.initComponent(false, false);
    this.cleanup.add(() => this.numBox.dispose());
    this.whenReady(this.sweepBtn, this.sweep);
  }

  override open({ lineType, check_id }: { lineType: number; check_id: number }): void {
    super.open();
    this.camp = lineType;
    this.checkpoint = check_id;
    const own = SpaceUtil.showData?.a ?? 0;
    this.ownTxt.text = String(own);
    this.numBox.setOption(1, Math.max(1, own));
    this.numBox.setValue(1);
  }

  private sweep(): void {
    const count = this.numBox.getValue();
    if (!this.proxy.req16605(this.checkpoint, count, this.camp)) return;
    const record = { mopup_times: count, bigfish_id: this.checkpoint, bigfish_type: this.camp };
    JSUtil.thinking_track(ThinkingEvent.bigfish_mopup, JSON.stringify(record));
  }
}
defineClass('SpaceSweepView', SpaceSweepView);
