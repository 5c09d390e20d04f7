import { BaseController } from '#core/BaseController';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { ViewConst } from '#data/ViewConst';
import { HeroTrialProxy } from './HeroTrialProxy';
import { HeroTrialView } from './HeroTrialView';
import { HTRewardPreView } from './HTRewardPreView';
import './trialFight';

/** Fifteen rivals one after the other, with wounds that stay. */
export class HeroTrialController extends BaseController<HeroTrialProxy> {
  static readonly NAME = 'HeroTrialController';

  constructor() {
    super(HeroTrialController.NAME);
    const view = new HeroTrialView(this, LayerManager.UI_Popup);
    this.proxy = new HeroTrialProxy(this, view);
    this.addView(ViewConst.HeroTrial, view);
    this.addView(ViewConst.HTRewardPreView, new HTRewardPreView(this, LayerManager.UI_Popup));
  }
}
defineClass('HeroTrialController', HeroTrialController);
