import { App } from '#core/App';
import { BaseController } from '#core/BaseController';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { ViewConst } from '#data/ViewConst';
import { MokuLineupProxy } from './MokuLineupProxy';
import { type LineupFor, MokuLineupView } from './MokuLineupView';

/** Chooses the five heroes who go through the caves together for a season. */
export class MokuLineupController extends BaseController<MokuLineupProxy> {
  static readonly NAME = 'MokuLineupController';

  constructor() {
    super(MokuLineupController.NAME);
    const view = new MokuLineupView(this, LayerManager.UI_Popup);
    this.proxy = new MokuLineupProxy(this, view);
    this.addView(ViewConst.MokuLineupView, view);
  }

  override openView(arg: LineupFor): void {
    App.ViewManager.open(ViewConst.MokuLineupView, arg);
  }
}
defineClass('MokuLineupController', MokuLineupController);
