import { App } from '#core/App';
import { BaseEuiView } from '#core/BaseEuiView';
import type { WinCustom } from '#core/WinCustom';
import type { Group } from '#engine/Group';
import type { Node } from '#engine/Node';
import type { RectShape } from '#engine/shapes';
import type { TouchEvent } from '#engine/touch';
import type { BaseTipController } from './BaseTipController';

/**
 * A window of the router: it grows into view over the dimmed screen, takes taps only while it stands still, and its end
 * is the router's.
 */
export abstract class TipWindow extends BaseEuiView<BaseTipController> {
  declare bgImg: RectShape;
  declare group: Group;
  protected abstract readonly skinFile: string;
  /** It has grown, and isn't closing yet. */
  protected isReady = false;

  override initUI(): void {
    super.initUI();
    this.skinName = this.skinFile;
    this.skin.height = App.StageUtils.getMaxHeight();
    this.setMaskBg(this.bgImg);
    const { win } = this as { win?: WinCustom };
    this.whenReady(win?.closeBtn, () => this.leave());
  }

  /** Most close by a tap beside them too. */
  protected closeByBackdrop(): void {
    this.whenReady(this.bgImg, () => this.leave());
  }

  protected whenReady(part: Node | undefined, fn: (event: TouchEvent) => void, guard?: number): void {
    this.onTap(part, (event) => this.isReady && fn.call(this, event), guard);
  }

  override open(..._args: unknown[]): void {
    super.open();
    this.setCenter();
    this.grow();
  }

  protected grow(): void {
    this.isReady = false;
    this.playOpenViewTweenBig(this.group, this.grown, this);
  }
  protected grown(): void {
    this.isReady = true;
  }

  protected leave(then?: () => void): void {
    this.isReady = false;
    this.playCloseViewTweenBig(this.group, () => {
      then?.();
      this.leaveAtOnce();
    });
  }
  protected leaveAtOnce(): void {
    App.ControllerManager.close('BaseTipController');
  }
}
