import type { BaseController } from '#core/BaseController';
import { GlobalData } from '#core/GlobalData';
import { LangType } from '#data/LangType';
import type { Picture } from '#engine/Picture';
import { PopUp } from '#ui/PopUp';
import { HomesteadData } from './HomesteadData';

/** A window over the homestead, with the hint below it that a tap beside it closes it. */
export abstract class HomesteadWindow<C extends BaseController = BaseController> extends PopUp<C> {
  declare closeImg: Picture;

  protected override wear(name: string): void {
    super.wear(name);
    this.closeImg.source = LangType.getLangSuffix('base_closehint', GlobalData.LANGUAGE);
    this.whenReady(this.closeImg, () => this.touchBlankHandler());
  }
  override open(...args: unknown[]): void {
    super.open(...args);
    // Coming back from here is no arrival.
    HomesteadData.cloudAniFlag = false;
  }
}
