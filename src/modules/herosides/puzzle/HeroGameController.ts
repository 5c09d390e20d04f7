/*
 * Leads through a pin puzzle: an optional look at the prizes, the level itself, then a win or fail
 * window. It registers all these views and keeps the level number that they share. The level is
 * set on opening, and both `openGame` and `again` rely on it.
 */
import { App } from '#core/App';
import { BaseController } from '#core/BaseController';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { ViewConst } from '#data/ViewConst';
import { HeroGameAwardView } from './HeroGameAwardView';
import { HeroGameFailView } from './HeroGameFailView';
import { HeroGameNodeView1 } from './HeroGameNodeView1';
import { HeroGameNodeView2 } from './HeroGameNodeView2';
import { HeroGameNodeView3 } from './HeroGameNodeView3';
import { HeroGameNodeView4 } from './HeroGameNodeView4';
import { HeroGameProxy } from './HeroGameProxy';
import { HeroGameWinView } from './HeroGameWinView';

/**
 * Level to view; a new level needs an entry here and a view registered in the constructor.
 */
const levels: Record<number, number> = {
  1: ViewConst.HeroGameNodeView1,
  2: ViewConst.HeroGameNodeView2,
  3: ViewConst.HeroGameNodeView3,
  4: ViewConst.HeroGameNodeView4,
};

/** The pin puzzles. Every game has a controller and views of its own. */
export class HeroGameController extends BaseController<HeroGameProxy> {
  static readonly NAME = 'HeroGameController';
  currPass = 0;

  constructor() {
    super(HeroGameController.NAME);
    this.proxy = new HeroGameProxy(this);
    const layer = LayerManager.UI_Popup;
    this.addView(ViewConst.HeroGameWinView, new HeroGameWinView(this, layer));
    this.addView(ViewConst.HeroGameFailView, new HeroGameFailView(this, layer));
    this.addView(ViewConst.HeroGameAwardView, new HeroGameAwardView(this, layer));
    this.addView(ViewConst.HeroGameNodeView1, new HeroGameNodeView1(this, layer));
    this.addView(ViewConst.HeroGameNodeView2, new HeroGameNodeView2(this, layer));
    this.addView(ViewConst.HeroGameNodeView3, new HeroGameNodeView3(this, layer));
    this.addView(ViewConst.HeroGameNodeView4, new HeroGameNodeView4(this, layer));
  }

  /** `preview` shows first what the level is worth. */
  override openView([level, preview]: [level: number, preview: boolean]): void {
    // Stored before any view opens, because the award window's start button calls `openGame`
    // without a level.
    this.currPass = Number(level);
    if (preview) App.ViewManager.open(ViewConst.HeroGameAwardView, this.currPass);
    else this.openGame();
  }

  openGame(): void {
    const view = levels[this.currPass];
    // A level without an entry, such as 5, closes the feature instead of leaving it open with
    // nothing to show.
    if (view) App.ViewManager.open(view, this.currPass);
    else App.ControllerManager.close(this.name);
  }

  /** The same level from the beginning. */
  again(): void {
    // Name and level are read first, since closing ends this controller's game and the next one
    // gets its level only through `open`. `false` skips the award window.
    const { name, currPass } = this;
    App.ControllerManager.close(name);
    App.ControllerManager.open(name, [currPass, false]);
  }
}
defineClass('HeroGameController', HeroGameController);
