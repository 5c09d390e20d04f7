import { BaseController } from '#core/BaseController';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { ViewConst } from '#data/ViewConst';
import { SpaceUtil } from './SpaceUtil';
import './campFight';
import { SpaceBuyView } from './SpaceBuyView';
import { SpaceCampView } from './SpaceCampView';
import { SpaceMainView } from './SpaceMainView';
import { SpaceProxy } from './SpaceProxy';
import { SpaceSweepView } from './SpaceSweepView';

/** The Element Camps: six ladders of fights, each for the heroes of one element. */
export class SpaceController extends BaseController<SpaceProxy> {
  static readonly NAME = 'SpaceController';

  constructor() {
    super(SpaceController.NAME);
    const layer = LayerManager.UI_Popup;
    const [main, camp] = [new SpaceMainView(this, layer), new SpaceCampView(this, layer)];
    this.proxy = new SpaceProxy(this, main, camp);
    this.addView(ViewConst.SpaceMainView, main);
    this.addView(ViewConst.SpaceCampView, camp);
    this.addView(ViewConst.SpaceBuyView, new SpaceBuyView(this, layer));
    this.addView(ViewConst.SpaceSweepView, new SpaceSweepView(this, layer));
  }

  override dispose(): void {
    super.dispose();
    SpaceUtil.dispose();
  }
}
defineClass('SpaceController', SpaceController);
