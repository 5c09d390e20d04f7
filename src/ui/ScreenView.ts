import { App } from '#core/App';
import type { BaseController } from '#core/BaseController';
import { BaseEuiView } from '#core/BaseEuiView';

/**
 * The base of whole screens, as `PopUp` is of windows: it fills the stage.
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

  override initUI(): void {
    super.initUI();
    this.skinName = this.skinFile;
    this.skin.height = App.StageUtils.getMaxHeight();
  }

  override open(..._args: unknown[]): void {
    super.open();
    this.setCenter();
    if (this.topBar !== false) this.createTopHeadPanel(this.topBar === true ? undefined : this.topBar);
  }
}
