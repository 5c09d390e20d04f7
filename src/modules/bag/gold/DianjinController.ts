import { App } from '#core/App';
import { BaseController } from '#core/BaseController';
import { BaseProxy } from '#core/BaseProxy';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { ViewConst } from '#data/ViewConst';
import { ProtocolType } from '#net/ProtocolType';
import { DianjinView, type TouchState } from './DianjinView';

export class DianjinProxy extends BaseProxy {
  constructor(
    controller: BaseController,
    private readonly view: DianjinView,
  ) {
    super(controller);
    this.granted(ProtocolType.MAIN_SHOWGOLDPOINTING_DOWN, this.showHandler);
    this.granted(ProtocolType.MAIN_RECEIVEGOLD_DOWN, this.getGoldDown);
  }

  reqShow(): void {
    this.sendSocketMsg({ c: ProtocolType.MAIN_SHOWGOLDPOINTING_UP });
  }
  /** 0 is free, 1 and 2 cost diamonds. */
  reqGet(type: number): void {
    this.sendOnce({ c: ProtocolType.MAIN_RECEIVEGOLD_UP, type });
  }

  showHandler(state: TouchState | null): void {
    if (state && this.view.isInit()) this.view.showDown(state);
  }
  getGoldDown(state: TouchState | null): void {
    if (state && this.view.isInit()) this.view.getGoldDown(state);
  }
}

/** The golden touch. */
export class DianjinController extends BaseController {
  static readonly NAME = 'DianjinController';
  readonly proxy: DianjinProxy;

  constructor() {
    super(DianjinController.NAME);
    const view = new DianjinView(this, LayerManager.UI_Popup);
    this.proxy = new DianjinProxy(this, view);
    this.addView(ViewConst.Dianjin, view);
  }

  override openView(): void {
    App.ViewManager.open(ViewConst.Dianjin);
  }
}
defineClass('DianjinController', DianjinController);
