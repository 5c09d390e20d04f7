import { effects } from '#core/effects';
import { GlobalData } from '#core/GlobalData';
import { UIEffect } from '#core/UIEffect';
import { Ease } from '#engine/ease';
import type { Group } from '#engine/Group';
import { Tween } from '#engine/Tween';
import type { HerosCell } from '#ui/cells/HerosCell';
import type { HeroDecomposeView } from './HeroDecomposeView';

const SLOT_SCALE = 0.8;

/** The fire in the middle of the ring: it grows with each hero who comes, and takes those who go. */
export class RingLights {
  private glint: UIEffect | null = null;

  constructor(private readonly view: HeroDecomposeView) {}

  private get cells(): HerosCell[] {
    return this.view.slotC.children as HerosCell[];
  }

  burn(): void {
    const { fireImg } = this.view;
    Tween.removeAll(fireImg);
    if (!GlobalData.PLAY_UI_Effect) return;
    Tween.of(fireImg, { loop: true })
      .to({ scaleX: 0.95, scaleY: 1.06, rotation: -1.5 }, 260, Ease.sineInOut)
      .to({ scaleX: 1.03, scaleY: 0.97, rotation: 1 }, 220, Ease.sineInOut)
      .to({ scaleX: 0.98, scaleY: 1.03, rotation: 2 }, 240, Ease.sineInOut)
      .to({ scaleX: 1, scaleY: 1, rotation: 0 }, 200, Ease.sineInOut);
  }

  /** `count`: of the heroes on the ring. */
  grow(count: number): void {
    const { fireC, glowImg } = this.view;
    const size = 0.72 + 0.04 * count;
    const glow = { scaleX: 0.9 + 0.09 * count, scaleY: 0.9 + 0.09 * count, alpha: 0.35 + 0.06 * count };
    for (const part of [fireC, glowImg]) Tween.removeAll(part);
    if (!GlobalData.PLAY_UI_Effect) {
      Object.assign(fireC, { scaleX: size, scaleY: size });
      Object.assign(glowImg, glow);
      return;
    }
    Tween.of(fireC).to({ scaleX: size, scaleY: size }, 300, Ease.backOut);
    Tween.of(glowImg).to(glow, 300);
  }

  /** Flashes at the places, where the heroes turn into light. */
  consume(places: readonly number[]): void {
    const anchors = this.view.effC.children as Group[];
    for (const place of places) {
      anchors[place - 1]?.addChild(new UIEffect(effects.flameBurst, 1));
      const cell = this.cells[place - 1];
      if (cell && GlobalData.PLAY_UI_Effect)
        Tween.of(cell)
          .to({ scaleX: 0.9, scaleY: 0.9 }, 120)
          .to({ scaleX: 0.3, scaleY: 0.3, alpha: 0 }, 300, Ease.quadIn);
    }
    this.view.fireC.addChild(Object.assign(new UIEffect(effects.greatStarBurst, 1), { y: -60 }));
  }
  /** Whoever is still there is seen again. */
  restore(): void {
    for (const cell of this.cells) {
      Tween.removeAll(cell);
      Object.assign(cell, { scaleX: SLOT_SCALE, scaleY: SLOT_SCALE, alpha: 1 });
    }
  }

  /** Now and then a glint runs over the shop's sign. */
  shine(): void {
    if (!this.glint) {
      this.glint = Object.assign(new UIEffect(effects.shopGlint, 1, null, null, true), { x: 48, y: 36 });
      this.glint.setScale(0.9);
      this.view.shopBtn.addChild(this.glint);
    } else if (this.glint.isLoadOver) this.glint.playFrom(1, 1);
  }

  stop(): void {
    const { fireImg, fireC, glowImg, effC } = this.view;
    for (const part of [fireImg, fireC, glowImg]) Tween.removeAll(part);
    this.restore();
    this.glint?.dispose();
    this.glint = null;
    for (const box of [fireC, ...(effC.children as Group[])])
      for (const light of [...box.children]) if (light instanceof UIEffect) light.dispose();
  }
}
