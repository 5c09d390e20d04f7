import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { GuideCons } from '#data/enums';
import { EventConst } from '#data/EventConst';
import * as words from '#data/words';
import { after, cancel } from '#engine/clock';
import type { Node } from '#engine/Node';
import type { HeroInfoMainView } from './HeroInfoMainView';
import { Tab } from './tabsOf';

/** How a step speaks: not at all, beside the hand, or in a box of its own. */
const [SILENT, BUBBLE, BOX] = [0, 1, 2];
const SOON = 200;
/** The steps on this screen: three levels, one more, the gear's tab, all gear at once, and back. */
const [FIRST, LAST_LEVEL, TO_TAB, TO_GEAR, TO_BACK] = [22, 25, 26, 27, 28];

/** The tutorial's steps on the hero's screen, the hint after a lost battle, and the talk about a composed hero. */
export class HeroInfoGuide {
  private timers: number[] = [];
  private isFirst = true;

  constructor(private readonly view: HeroInfoMainView) {}

  private later(ms: number, fn: () => void): void {
    this.timers.push(after(ms, fn));
  }
  private point(target: Node, mode: number, noMask = false): void {
    App.GuideUtils.show(null, null, target, mode, noMask);
  }

  /** The hero has been drawn. */
  drawn(): void {
    const guide = App.GuideUtils;
    const { view } = this;
    if (this.isFirst && guide.currGuideId === FIRST) {
      view.select(Tab.Level);
      this.later(SOON, () => this.point(view.upBtn, BUBBLE));
    }
    this.isFirst = false;
    if (!guide.isGuideFail) return;
    if (view.upC.visible) this.later(SOON, () => this.point(view.upBtn, SILENT, true));
    else this.endHint();
  }

  /** The player goes their own way: the hint after a lost battle has done its work. */
  endHint(): void {
    const guide = App.GuideUtils;
    if (!guide.isGuideFail) return;
    guide.isGuideFail = false;
    guide.closeGuide();
  }

  levelTapped(): void {
    const guide = App.GuideUtils;
    const step = guide.currGuideId;
    if (step < FIRST || step > LAST_LEVEL) return;
    guide.currGuideId = step + 1;
    if (step < LAST_LEVEL) {
      this.point(this.view.upBtn, BUBBLE);
      return;
    }
    guide.saveGuide(GuideCons.GUIDE8);
    const toTab = (): void => {
      guide.saveGuide(GuideCons.GUIDE8);
      this.point(this.view.tabButton(Tab.Equip), SILENT);
    };
    guide.show(toTab, this, null, BOX);
  }

  tabChanged(): void {
    if (App.GuideUtils.currGuideId !== TO_TAB) return;
    App.GuideUtils.currGuideId = TO_GEAR;
    this.point(this.view.equipAllBtn, BUBBLE);
  }

  equipped(): void {
    const guide = App.GuideUtils;
    if (guide.currGuideId !== TO_GEAR) return;
    guide.saveGuide(GuideCons.GUIDE8);
    guide.currGuideId = TO_BACK;
    this.point(this.view.closeBtn, SILENT);
  }

  /** True when the list of heroes closes, too. */
  closed(): boolean {
    const guide = App.GuideUtils;
    if (guide.currGuideId !== TO_BACK) return false;
    guide.currGuideId = GuideCons.GUIDE8;
    guide.hide();
    App.MessageCenter.dispatch(EventConst.GUIDE8_START);
    return true;
  }

  get isComposing(): boolean {
    return Boolean(GlobalData.dataguideToComposeMelSanisstart);
  }
  private say(message: number): void {
    this.view.talkTxt.msg = message;
    this.view.talkC.visible = true;
  }

  /** The hero whom the player has just composed introduces its skills. */
  opened(): void {
    this.isFirst = true;
    if (!this.isComposing) return;
    this.say(words.meetYourNewHero302709);
    App.GuideUtils.hide();
    this.later(3000, () => {
      this.view.talkC.visible = false;
      const cell = this.view.skills.cell(2);
      if (cell) this.point(cell, SILENT);
      else App.GuideUtils.showSkipBtn();
    });
  }

  skillSeen(): void {
    this.later(2000, () => this.say(words.skillsWakeUpAs302710));
    this.later(5000, () => {
      const { view } = this;
      view.talkC.visible = false;
      if (view.upC.visible && !view.jiejieC.visible) this.point(view.upBtn, SILENT);
      else this.endCompose();
    });
  }

  endCompose(): void {
    if (!this.isComposing) return;
    App.GuideUtils.hide();
    GlobalData.dataguideToComposeMelSan = false;
    GlobalData.dataguideToComposeMelSanisstart = false;
    GlobalData.dataguideToComposeMelSanisopen = false;
    GlobalData.dataguideToComposeMelSanid = null;
  }

  close(): void {
    for (const timer of this.timers) cancel(timer);
    this.timers = [];
    this.view.talkC.visible = false;
  }
}
