import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { GuideCons } from '#data/enums';
import type { PrizeVo } from '#data/PrizeVo';
import { BaseRoleStepList } from '#data/tables';
import { after, cancel } from '#engine/clock';
import type { Node } from '#engine/Node';

/** From this level on the first hero needs no help: the hint points at another one. */
const STRONG = 20;

type Hero = Pick<PrizeVo, 'urid' | 'level'>;
interface Screen {
  currheroList: readonly Hero[];
  cellAt(index: number): Node | null;
}

/** The tutorial's steps in the list of heroes. */
export class HerosGuide {
  private timer = 0;
  private composed = 0;

  constructor(private readonly screen: Screen) {}

  private when(ms: number, index: () => number, noMask: boolean, found?: () => void): void {
    cancel(this.timer);
    this.timer = after(ms, () => {
      const cell = this.screen.cellAt(index());
      if (!cell) {
        this.when(100, index, noMask, found);
        return;
      }
      found?.();
      App.GuideUtils.show(null, null, cell, 0, noMask);
    });
  }

  /** Whoever has reached his tier's highest level has no button for the next one. */
  private canRise({ urid, level }: Hero): boolean {
    return level < BaseRoleStepList.GetLvMaxByQuality(App.HeroData.memberList[urid]?.quality_lv ?? 0);
  }

  /** The list has come to rest. */
  opened(): void {
    const guide = App.GuideUtils;
    if (guide.currGuideId === GuideCons.GUIDE7)
      this.when(
        50,
        () => 0,
        false,
        () => (guide.currGuideId = GuideCons.GUIDE7 + 1),
      );
    if (!guide.isGuideFail) return;
    const weak = (): number => {
      const at = this.screen.currheroList.findIndex(
        (hero, index) => (index > 0 || hero.level <= STRONG) && this.canRise(hero),
      );
      return Math.max(at, 0);
    };
    this.when(50, weak, true);
  }

  /** The hero whom the player has just composed stands in front. */
  listDrawn(): void {
    if (!GlobalData.dataguideToComposeMelSanisstart) return;
    cancel(this.composed);
    this.composed = after(300, () => {
      const cell = this.screen.cellAt(0);
      if (cell) App.GuideUtils.show(null, null, cell);
      else App.GuideUtils.showSkipBtn();
    });
  }

  /** The player goes their own way: the hint after a lost battle has done its work. */
  endHint(): void {
    const guide = App.GuideUtils;
    if (!guide.isGuideFail) return;
    guide.isGuideFail = false;
    cancel(this.timer);
    guide.closeGuide();
  }

  dispose(): void {
    this.endHint();
    cancel(this.timer);
    cancel(this.composed);
  }
}
