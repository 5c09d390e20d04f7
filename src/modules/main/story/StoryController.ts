import { BaseController } from '#core/BaseController';
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { ViewConst } from '#data/ViewConst';
import { type StoryArgs, StoryView } from './StoryView';

/** The opening tale, which everybody sees once, before the town. */
export class StoryController extends BaseController {
  static readonly NAME = 'StoryController';

  constructor() {
    super(StoryController.NAME);
    this.view = new StoryView(this, LayerManager.UI_Popup);
    this.addView(ViewConst.StroyView, this.view as StoryView);
  }
  override openView(args: StoryArgs): void {
    App.ViewManager.open(ViewConst.StroyView, args);
  }
}
defineClass('StoryController', StoryController);
