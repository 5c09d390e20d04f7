import { App } from '#core/App';
import { BaseController } from '#core/BaseController';
import { defineClass } from '#core/classes';
import { laterScript } from '#core/featureScript';
import { LayerManager } from '#core/LayerManager';
import { ViewConst } from '#data/ViewConst';
import { MainProxy } from './MainProxy';
import { MainUIUtil } from './MainUIUtil';
import { MainView } from './MainView';
import { RedEnvelopView } from './RedEnvelopView';

/** Pop-ups that many features open by their keys, as long as the player is in the game. Results dim the screen. */
const shared: [key: number, name: string, dims?: true][] = [
  [ViewConst.BattleEndView, 'BattleEndView', true],
  [ViewConst.ArenaBattleOverView, 'ArenaBattleOverView', true],
  [ViewConst.CommonPrizeView, 'CommonPrizeView'],
  [ViewConst.Diaoluo, 'DiaoluoView'],
  [ViewConst.BagSelectView, 'BagSelectView'],
  [ViewConst.TenDaysRewardPreView, 'TenDaysRewardPreView'],
];

/** The main screen's frame, from the player's arrival in the town until the account changes. */
export class MainController extends BaseController<MainProxy> {
  static readonly NAME = 'MainController';
  readonly mainProxy: MainProxy;
  override view: MainView;
  readonly redEnvelopView: RedEnvelopView;

  constructor() {
    super(MainController.NAME);
    this.mainProxy = new MainProxy(this);
    this.view = new MainView(this, LayerManager.UI_MENU);
    this.addView(ViewConst.MainView, this.view);
    // Some of them come with the features behind the town.
    this.addShared();
    this.cleanup.add(laterScript.whenHere(() => this.addShared()));
    this.redEnvelopView = new RedEnvelopView(this, LayerManager.UI_Popup);
    this.addView(ViewConst.RedEnvelopView, this.redEnvelopView);
  }

  private addShared(): void {
    for (const [key, name, dims] of shared)
      if (!App.ViewManager.getView(key)) this.addDefined(key, name, LayerManager.UI_Popup, dims);
  }

  override dispose(): void {
    MainUIUtil.clearRepeat();
    super.dispose();
  }
}
defineClass('MainController', MainController);
