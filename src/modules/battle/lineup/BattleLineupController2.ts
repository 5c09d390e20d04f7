import { App } from '#core/App';
import { BaseController } from '#core/BaseController';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { ViewConst } from '#data/ViewConst';
import { BattleLineupProxy2 } from './BattleLineupProxy2';
import { BattleLineupView2 } from './BattleLineupView2';
import type { LineupArg } from './fightRequests';
import { LineupGuanghuanView } from './LineupGuanghuanView';
import { PetLineupView } from './PetLineupView';

/** Before a fight: who goes into it, and where he stands. */
export class BattleLineupController2 extends BaseController {
  static readonly NAME = 'BattleLineupController2';

  constructor() {
    super(BattleLineupController2.NAME);
    new BattleLineupProxy2(this);
    this.view = new BattleLineupView2(this, LayerManager.UI_Popup);
    this.addView(ViewConst.BattleLineupView2, this.view as BattleLineupView2);
    this.addView(ViewConst.PetLineupView, new PetLineupView(this, LayerManager.UI_Popup));
    // Other screens show auras too: this one stays when the editor closes.
    LineupGuanghuanView.register();
  }

  override openView(arg: unknown): void {
    App.ViewManager.open(ViewConst.BattleLineupView2, arg as LineupArg);
  }

  override getProxy(): BattleLineupProxy2 {
    return this._proxy as BattleLineupProxy2;
  }
}
defineClass('BattleLineupController2', BattleLineupController2);
