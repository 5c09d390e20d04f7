import { App } from '#core/App';
import { BaseController } from '#core/BaseController';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { LayerManager } from '#core/LayerManager';
import { ViewConst } from '#data/ViewConst';
import './ChatItem';
import { ChatMainView } from './ChatMainView';
import { ChatProxy } from './ChatProxy';

/** The one that stays, with what it has heard, until the account changes. */
let living: ChatController | null = null;

/** The chat. It goes on listening while its window is closed, so closing the feature ends nothing else. */
export class ChatController extends BaseController<ChatProxy> {
  static readonly NAME = 'ChatController';

  constructor() {
    super(ChatController.NAME);
    // Other tabs close all features: a second chat would say everything twice.
    // oxlint-disable-next-line no-constructor-return -- whoever opens the chat again gets the one that listens
    if (living) return living;
    const view = new ChatMainView(this, LayerManager.UI_Popup);
    this.addView(ViewConst.ChatMainView, view);
    this.proxy = new ChatProxy(this, view);
    living = this;
  }

  override dispose(): void {
    App.ViewManager.close(ViewConst.ChatMainView);
  }

  /** Another account comes. */
  switchDispose(): void {
    living = null;
    super.dispose();
  }
}
GlobalData.onDispose(() => living?.switchDispose());
defineClass('ChatController', ChatController);
