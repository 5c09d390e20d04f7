import { App } from '#core/App';
import { BaseController } from '#core/BaseController';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { FunctionType } from '#data/FunctionType';
import { GameEvent } from '#data/GameEvent';
import { ViewConst } from '#data/ViewConst';
import { BattleUtils } from '#modules/battle/api';
import { HeroCollectAwardView } from './HeroCollectAwardView';
import { HeroCollectEffectView } from './HeroCollectEffectView';
import { HeroCollectProfessionView } from './HeroCollectProfessionView';
import { FOR_ALL, HeroCollectProxy } from './HeroCollectProxy';
import { HeroCollectSkillView } from './HeroCollectSkillView';
import { HeroCollectTopUnlockView } from './HeroCollectTopUnlockView';
import { HeroCollectView } from './HeroCollectView';

/** The hall of heroes: cards to light, points for new stars, and bonuses for all heroes. */
export class HeroCollectController extends BaseController<HeroCollectProxy> {
  static readonly NAME = 'HeroCollectController';

  constructor() {
    super(HeroCollectController.NAME);
    this.proxy = new HeroCollectProxy(this);
    const layer = LayerManager.UI_Popup;
    this.addView(ViewConst.HeroCollectView, new HeroCollectView(this, layer));
    this.addView(ViewConst.HeroCollectProfessionView, new HeroCollectProfessionView(this, layer));
    this.addView(ViewConst.HeroCollectAwardView, new HeroCollectAwardView(this, layer));
    this.addView(ViewConst.HeroCollectEffectView, new HeroCollectEffectView(this, layer));
    this.addView(ViewConst.HeroCollectSkillView, new HeroCollectSkillView(this, layer));
    this.addView(ViewConst.HeroCollectTopUnlockView, new HeroCollectTopUnlockView(this, layer));
  }

  override dispose(): void {
    // Its building in the town shows whether the player has left something here.
    App.FunctionData.setFuncIdStatus(FunctionType.VALHALLA, this.proxy.hasPrizes ? 1 : 0);
    App.SendEvent.dispatchEventWith(GameEvent.FUNC_STATE_UPDATE);
    // The heroes' data hears the answer, and knows every bonus as it is now.
    this.proxy.req18003(FOR_ALL);
    super.dispose();
    App.SendEvent.dispatchEventWith(GameEvent.TRIGGER_LEVELUPVIEW);
    // The art of all heroes that have shown themselves here.
    BattleUtils.showResDestroy();
  }
}
defineClass('HeroCollectController', HeroCollectController);
