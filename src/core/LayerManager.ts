import { Group } from '#engine/Group';
import { defineClass } from './classes';

/** A layer as wide as the stage. Taps on its empty parts reach the layers below. */
export class BaseEuiLayer extends Group {
  constructor() {
    super();
    this.percentWidth = 100;
    this.percentHeight = 100;
    this.takesTouch = false;
  }
}

/** Nothing shown on it takes a tap. */
export class BaseMsgLayer extends BaseEuiLayer {
  constructor() {
    super();
    this.childrenTakeTouch = false;
  }
}

/** The six layers of the screen, lowest first. */
export class LayerManager {
  /** Full-screen features. */
  static readonly UI_Main = new BaseEuiLayer();
  /** The tab bar. */
  static readonly UI_MENU = new BaseEuiLayer();
  /** Almost every other view. */
  static readonly UI_Popup = new BaseEuiLayer();
  /** Passing notices. */
  static readonly UI_Message = new BaseMsgLayer();
  /** Tips, level-ups, the tutorial, flying rewards. */
  static readonly UI_Tips = new BaseEuiLayer();
  /** What must cover everything. */
  static readonly UI_Top = new BaseEuiLayer();

  static get all(): BaseEuiLayer[] {
    return [this.UI_Main, this.UI_MENU, this.UI_Popup, this.UI_Message, this.UI_Tips, this.UI_Top];
  }
}
defineClass('BaseEuiLayer', BaseEuiLayer);
defineClass('BaseMsgLayer', BaseMsgLayer);
