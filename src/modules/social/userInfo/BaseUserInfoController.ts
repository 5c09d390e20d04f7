import { App } from '#core/App';
import { BaseController } from '#core/BaseController';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import type { Key } from '#data/tables/table';
import { ViewConst } from '#data/ViewConst';
import { BaseUserInfoMainView } from './BaseUserInfoMainView';
import { BaseUserInfoProxy } from './BaseUserInfoProxy';

/** Whose card is opened, and what it offers. */
export interface CardArg {
  uid?: Key;
  /** The person can be put on the black list. */
  view?: boolean;
  isFriend?: boolean;
  /** With any value it is only to look at. */
  type?: number;
  /** 1: an opponent who exists in the tables only. */
  isRobot?: number;
}

/** Another player's card. */
export class BaseUserInfoController extends BaseController<BaseUserInfoProxy> {
  static readonly NAME = 'BaseUserInfoController';

  constructor() {
    super(BaseUserInfoController.NAME);
    const panel = new BaseUserInfoMainView(this, LayerManager.UI_Popup);
    this.proxy = new BaseUserInfoProxy(this, panel);
    this.addView(ViewConst.BaseUserInfoMainView, panel);
  }

  override openView(arg?: CardArg): void {
    App.ViewManager.open(ViewConst.BaseUserInfoMainView, arg);
  }
}
defineClass('BaseUserInfoController', BaseUserInfoController);
