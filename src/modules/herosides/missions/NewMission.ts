import { effects } from '#core/effects';
import { GlobalData } from '#core/GlobalData';
import { UIEffect } from '#core/UIEffect';
import { Tween } from '#engine/Tween';
import type { MissionRow } from './board';
import type { HeroMissionView } from './HeroMissionView';

/** The list gives way by a row, and the new one takes that place in a flash. */
const [TOP, HEIGHT, ROW] = [302, 570, 134];
const [GIVES_WAY, APPEARS] = [300, 200];

/** How a mission from a scroll comes onto the board. */
export class NewMission {
  /** Until then no other scroll is used. */
  isComing = false;
  private flash: UIEffect | null = null;

  constructor(private readonly view: HeroMissionView) {}

  begin(): void {
    this.isComing = false;
    this.view.letUseScrolls(true);
    this.fill();
  }

  play(row: MissionRow): void {
    const { view } = this;
    if (!GlobalData.PLAY_UI_Effect) {
      view.insert(row);
      view.letUseScrolls(true);
      return;
    }
    this.isComing = true;
    view.toTop();
    Tween.of(view.listSco).to({ y: TOP + ROW, height: HEIGHT - ROW }, GIVES_WAY);
    view.later(GIVES_WAY, () => {
      this.flash = new UIEffect(effects.goldBurst, 1, () => this.arrived());
      Object.assign(this.flash, { x: view.listSco.x + 276, y: TOP + ROW / 2, scaleX: 2.2, scaleY: 1.5 });
      view.group.addChild(this.flash);
      view.later(APPEARS, () => {
        this.fill();
        view.insert(row);
      });
    });
  }
  private arrived(): void {
    this.flash = null;
    this.isComing = false;
    this.view.letUseScrolls(true);
  }
  private fill(): void {
    Tween.removeAll(this.view.listSco);
    Object.assign(this.view.listSco, { y: TOP, height: HEIGHT });
  }

  end(): void {
    this.flash?.dispose();
  }
}
