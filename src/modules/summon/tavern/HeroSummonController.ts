import { BaseController } from '#core/BaseController';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { ViewConst } from '#data/ViewConst';
import { BattleUtils } from '#modules/battle/api';
import { HeroSummonNewView } from './HeroSummonNewView';
import { HeroSummonProxy } from './HeroSummonProxy';
import { HeroHopeSelectView } from './wishes/HeroHopeSelectView';
import { HeroHopeView } from './wishes/HeroHopeView';

/** The tavern, where heroes are summoned, and the list of those whom the player wishes for. */
export class HeroSummonController extends BaseController<HeroSummonProxy> {
  static readonly NAME = 'HeroSummonController';
  heroSummonView: HeroSummonNewView | null;

  constructor() {
    super(HeroSummonController.NAME);
    this.proxy = new HeroSummonProxy(this);
    this.heroSummonView = new HeroSummonNewView(this, LayerManager.UI_Popup);
    this.addView(ViewConst.HeroSummonView, this.heroSummonView);
    this.addView(ViewConst.HeroHopeView, new HeroHopeView(this, LayerManager.UI_Popup));
    this.addView(ViewConst.HeroHopeSelectView, new HeroHopeSelectView(this, LayerManager.UI_Popup));
  }

  override dispose(): void {
    super.dispose();
    this.heroSummonView = null;
    // The art of all heroes that have shown themselves here.
    BattleUtils.showResDestroy();
  }
}
defineClass('HeroSummonController', HeroSummonController);
