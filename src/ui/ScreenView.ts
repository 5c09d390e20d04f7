import { App } from '#core/App';
import type { BaseController } from '#core/BaseController';
import { BaseEuiView } from '#core/BaseEuiView';
import { GlobalData } from '#core/GlobalData';
import { EventConst } from '#data/EventConst';
import type { Node } from '#engine/Node';
import { Tween } from '#engine/Tween';

/** How far beside the screen its halves wait, and how long they are on their way. */
const [AWAY, SLIDE] = [640, 200];

/**
 * The base of whole screens, as `PopUp` is of windows: it fills the stage, and goes by its `closeBtn`.
 *
 * ```ts
 * export class RoadView extends ScreenView<RoadController> {
 *   protected readonly skinFile = 'RoadSkin';
 *   override hidesTown = true;
 *   protected override readonly topBar = true;
 * }
 * ```
 */
export abstract class ScreenView<C extends BaseController = BaseController> extends BaseEuiView<C> {
  protected abstract readonly skinFile: string;
  /** The bar with the player's level and money stands on top of it; a number says over how many of its parts. */
  protected readonly topBar: boolean | number = false;
  private slidesOut = false;

  override initUI(): void {
    super.initUI();
    this.skinName = this.skinFile;
    this.skin.height = App.StageUtils.getMaxHeight();
    this.onTap((this as { closeBtn?: Node }).closeBtn, () => this.leave());
  }

  override open(..._args: unknown[]): void {
    super.open();
    this.setCenter();
    if (this.topBar !== false) this.createTopHeadPanel(this.topBar === true ? undefined : this.topBar);
  }

  /** A feature ends with its first screen, and the town's icons come back; the others only close. */
  protected leave(): void {
    if (!this._controller?.isMain(this)) return App.ViewManager.closeView(this);
    App.MessageCenter.dispatch(EventConst.MAIN_EFFECT, 1);
    App.ControllerManager.close(this._controller.name);
  }

  /** Both halves, each with its place, come from the sides, or go there. It leaves only once. */
  protected slideHalves(isIn: boolean, halves: readonly (readonly [half: Node, x: number])[], done?: () => void): void {
    if (!isIn && this.slidesOut) return;
    this.slidesOut = !isIn;
    if (!GlobalData.PLAY_UI_Effect) return done?.();
    for (const [at, [half, x]] of halves.entries()) {
      const away = at ? AWAY : -AWAY;
      Tween.removeAll(half);
      if (isIn) half.x = away;
      const way = Tween.of(half).to({ x: isIn ? x : away }, SLIDE);
      if (at && done) way.call(done);
      this.whileOpen.add(() => Tween.removeAll(half));
    }
  }
}
