import { BaseController } from '#core/BaseController';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { ViewConst } from '#data/ViewConst';
import { HeroDecomposeAwardView } from './HeroDecomposeAwardView';
import { HeroDecomposeProxy } from './HeroDecomposeProxy';
import { HeroDecomposeView } from './HeroDecomposeView';

/** Lets heroes go for what they leave behind. */
export class HeroDecomposeController extends BaseController<HeroDecomposeProxy> {
  static readonly NAME = 'HeroDecomposeController';

  constructor() {
    super(HeroDecomposeController.NAME);
    this.proxy = new HeroDecomposeProxy(this);
    this.addView(ViewConst.HeroDecomposeView, new HeroDecomposeView(this, LayerManager.UI_Popup));
    this.addView(ViewConst.HeroDecomposeAwardView, new HeroDecomposeAwardView(this, LayerManager.UI_Popup));
  }
}
defineClass('HeroDecomposeController', HeroDecomposeController);
