import { App } from '#core/App';
import { GuideCons } from '#data/enums';
import { EventConst } from '#data/EventConst';
import { after, cancel } from '#engine/clock';
import type { Node } from '#engine/Node';

/** The tutorial's step in which a hero is let go; it begins one before. */
const RELEASING = GuideCons.GUIDE6 + 1;
const VOICE = 2;

/** Leads a new player through their first release. */
export class DismissalGuide {
  private timer = 0;

  private get isReleasing(): boolean {
    return App.GuideUtils.currGuideId === RELEASING;
  }
  private later(fn: () => void): void {
    cancel(this.timer);
    this.timer = after(500, fn);
  }

  /** The screen stands. `first`: the row of the first hero who may go. */
  opened(first: () => Node | null): void {
    const { GuideUtils } = App;
    if (GuideUtils.currGuideId !== GuideCons.GUIDE6) return;
    GuideUtils.forbidTouch();
    this.later(() => {
      GuideUtils.currGuideId = RELEASING;
      GuideUtils.show(() => GuideUtils.show(null, null, first()), this, null, VOICE);
    });
  }

  pointAt(button: Node): void {
    if (this.isReleasing) App.GuideUtils.show(null, null, button);
  }

  /** The heroes go: whoever leaves the game now goes on behind this step. */
  released(okBtn: Node): void {
    if (!this.isReleasing) return;
    App.GuideUtils.forbidTouch();
    App.GuideUtils.saveGuide(GuideCons.GUIDE7);
    this.later(() => App.GuideUtils.show(null, null, okBtn));
  }

  done(): void {
    if (!this.isReleasing) return;
    App.GuideUtils.hideHand();
    App.GuideUtils.currGuideId = GuideCons.GUIDE7;
    App.MessageCenter.dispatch(EventConst.GUIDE7_START);
  }

  stop(): void {
    cancel(this.timer);
  }
}
