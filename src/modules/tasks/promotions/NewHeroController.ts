import { App } from '#core/App';
import { BaseController } from '#core/BaseController';
import type { BaseEuiView } from '#core/BaseEuiView';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { promotions } from './promotions';

/** Says after the login what is on: it is opened with the key of one of its pop-ups. */
export class NewHeroController extends BaseController {
  static readonly NAME = 'NewHeroController';
  private main: BaseEuiView | undefined;

  constructor() {
    super(NewHeroController.NAME);
    for (const [key, { View }] of Object.entries(promotions))
      this.addView(Number(key), new View(this, LayerManager.UI_Popup));
  }

  /** Nobody is invited to what isn't there yet. */
  static canShow(key: number): boolean {
    const promotion = promotions[key];
    return promotion !== undefined && App.ControllerManager.canOpen(...(promotion.opens as [string, unknown]));
  }

  override isMain(view: BaseEuiView): boolean {
    return view === this.main;
  }
  override openView(key: number): void {
    if (key in promotions) this.main = App.ViewManager.open(key, key);
  }
}
defineClass('NewHeroController', NewHeroController);
