import { App } from '#core/App';
import { ArenaGuideUtil } from '#core/featureConstants';
import { ViewConst } from '#data/ViewConst';
import { after, cancel } from '#engine/clock';
import type { Node } from '#engine/Node';
import { GUIDE_MOVE } from './HeroHeadItem';

/** The hand alone, and the hand with the step's text. */
const [HAND, TEXT] = [0, 3];

interface Screen {
  /** The head of the n-th hero in the list. */
  cellAt(index: number): Node | null;
  fightButton: Node;
  lockList(): void;
}

/** The tutorial's steps in the line-up editor. */
export class LineupGuide {
  private timer = 0;

  constructor(private readonly screen: Screen) {
    if ([12, 31, 46].includes(App.GuideUtils.currGuideId)) App.GuideUtils.forbidTouch();
  }

  private point(target: Node | null, mode: number): void {
    App.GuideUtils.show(null, null, target, mode);
  }

  /** The list has been drawn; its cells may take a moment. */
  listDrawn(wait = 100): void {
    cancel(this.timer);
    this.timer = after(wait, () => {
      const guide = App.GuideUtils;
      const steps: Record<number, [cell: number, next: number, mode: number]> = {
        12: [0, 13, TEXT],
        31: [2, 32, HAND],
        46: [3, 46, HAND],
      };
      const step = steps[guide.currGuideId];
      if (!step) return;
      const [index, next, mode] = step;
      if (!this.screen.cellAt(0)) {
        this.listDrawn(200);
        return;
      }
      this.screen.lockList();
      guide.currGuideId = next;
      this.point(this.screen.cellAt(index), mode);
    });
  }

  /** Somebody has taken a place. */
  added(): void {
    const guide = App.GuideUtils;
    const { fightButton } = this.screen;
    const toCell = (index: number, next: number): void => {
      guide.currGuideId = next;
      this.screen.lockList();
      this.point(this.screen.cellAt(index), HAND);
    };
    switch (guide.currGuideId) {
      case 13:
        return toCell(1, 14);
      case 14:
        return this.point(fightButton, TEXT);
      case 32:
      case GUIDE_MOVE:
        guide.currGuideId = 34;
        guide.handHuaDongStop();
        return this.point(fightButton, HAND);
      case 46:
        return toCell(4, 47);
      case 47:
        guide.currGuideId = 48;
        return this.point(fightButton, HAND);
      case ArenaGuideUtil.GUIDE4:
        guide.guideEnd();
        App.ViewManager.close(ViewConst.ArenaGuideView);
    }
  }

  fight(): void {
    const guide = App.GuideUtils;
    const go = (next: number, saved: number): void => {
      guide.hide();
      guide.currGuideId = next;
      guide.saveGuide(saved);
    };
    if (guide.currGuideId === 14) go(16, 16);
    else if (guide.currGuideId === 34) go(36, 39);
    else if (guide.currGuideId === 48) guide.guideEnd();
  }

  dispose(): void {
    cancel(this.timer);
  }
}
