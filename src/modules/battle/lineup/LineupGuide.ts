import { App } from '#core/App';
import { ArenaGuideUtil } from '#data/lessons';
import { GuideCons } from '#data/enums';
import { ViewConst } from '#data/ViewConst';
import { after, cancel } from '#engine/clock';
import type { Node } from '#engine/Node';
import { GUIDE_MOVE } from './HeroHeadItem';

/** The hand alone, and the hand with the step's text. */
const [HAND, TEXT] = [0, 3];

interface Lesson {
  /** The heroes to add, by their places in the list, each with the step at which the hand points at it. */
  heroes: readonly (readonly [step: number, index: number, mode: number])[];
  /** The step at which the hand points at the fight, and what follows from it. */
  fight: number;
  mode: number;
}
/** The tutorial's three fights, by the step at which the editor opens. */
const lessons: Readonly<Record<number, Lesson>> = {
  12: {
    heroes: [
      [13, 0, TEXT],
      [14, 1, HAND],
    ],
    fight: 14,
    mode: TEXT,
  },
  31: { heroes: [[32, 2, HAND]], fight: 34, mode: HAND },
  46: {
    heroes: [
      [46, 3, HAND],
      [47, 4, HAND],
    ],
    fight: 48,
    mode: HAND,
  },
};

interface Screen {
  /** The head of the n-th hero in the list. */
  cellAt(index: number): (Node & { isInTeam?: boolean }) | null;
  fightButton: Node;
  lockList(): void;
}

/** The tutorial's steps in the line-up editor. */
export class LineupGuide {
  private timer = 0;
  private count = 0;
  private readonly lesson = lessons[App.GuideUtils.currGuideId];

  constructor(private readonly screen: Screen) {
    if (this.lesson) App.GuideUtils.forbidTouch();
  }

  /** The list has been drawn; its cells may take a moment. */
  listDrawn(wait = 100): void {
    if (!this.lesson) return;
    cancel(this.timer);
    this.timer = after(wait, () => {
      if (this.screen.cellAt(0)) this.lead();
      else this.listDrawn(200);
    });
  }

  /** To the next hero, or to the fight when all who are there have been added. */
  private lead(): void {
    const { lesson, screen } = this;
    const guide = App.GuideUtils;
    if (!lesson || guide.currGuideId >= GuideCons.GUIDE_END) return;
    const next = lesson.heroes[this.count];
    const cell = next && this.heroFrom(next[1]);
    guide.currGuideId = cell ? next[0] : lesson.fight;
    if (cell) screen.lockList();
    guide.show(null, null, cell ?? screen.fightButton, cell ? next[2] : lesson.mode);
  }

  /** Somebody else when the hero of this place is in the team already: another tap would take him out. */
  private heroFrom(index: number): Node | null {
    const cells = [];
    for (let cell = this.screen.cellAt(0); cell; cell = this.screen.cellAt(cells.length)) cells.push(cell);
    return [...cells.slice(index), ...cells.slice(0, index)].find(({ isInTeam }) => !isInTeam) ?? null;
  }

  added(): void {
    const guide = App.GuideUtils;
    if (guide.currGuideId === ArenaGuideUtil.GUIDE4) {
      guide.guideEnd();
      App.ViewManager.close(ViewConst.ArenaGuideView);
    }
    if (guide.currGuideId === GUIDE_MOVE) guide.handHuaDongStop();
    this.count += 1;
    this.lead();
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
