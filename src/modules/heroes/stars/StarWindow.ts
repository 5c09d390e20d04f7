import { App } from '#core/App';
import type { BaseController } from '#core/BaseController';
import { BaseEuiView } from '#core/BaseEuiView';
import type { Group } from '#engine/Group';
import type { Node } from '#engine/Node';
import type { TouchEvent } from '#engine/touch';
import { Tween } from '#engine/Tween';

/** A window over the hero's screen. It grows into view, takes taps once it stands, and closes by a tap beside it. */
export abstract class StarWindow<C extends BaseController = BaseController> extends BaseEuiView<C> {
  declare group: Group;
  protected abstract readonly skinFile: string;
  protected isReady = false;

  override initUI(): void {
    super.initUI();
    this.skinName = this.skinFile;
  }

  protected whenReady(part: Node, fn: (event: TouchEvent) => void, guard = 100): void {
    this.onTap(part, (event) => this.isReady && fn.call(this, event), guard);
  }

  override open(..._args: unknown[]): void {
    super.open();
    this.setCenter();
    this.isReady = false;
    this.playOpenViewTween(this.group, () => this.opened());
  }
  /** It has grown. */
  protected opened(): void {
    this.isReady = true;
  }

  protected leave(then?: () => void): void {
    if (!this.isReady) return;
    this.isReady = false;
    this.playCloseViewTween(this.group, () => {
      App.ViewManager.closeView(this);
      then?.();
    });
  }
  override touchBlankHandler(): void {
    this.leave();
  }

  override close(): void {
    super.close();
    this.isReady = false;
    Tween.removeAll(this.group);
  }
}
