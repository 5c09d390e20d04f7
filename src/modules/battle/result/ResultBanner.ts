import { UIEffect } from '#core/UIEffect';
import { Ease } from '#engine/ease';
import type { Group } from '#engine/Group';
import type { Node } from '#engine/Node';
import { Tween } from '#engine/Tween';
import { type BannerKind, clipsOf } from '#ui/rewards/bannerClips';

const RATE = 15;
const UNROLL = 600;
const TOP = 30;

/** The banner that unrolls under the title of a result. */
export class ResultBanner {
  private readonly effects: UIEffect[] = [];
  private readonly rod: UIEffect;

  constructor(
    private readonly group: Group,
    private readonly cloth: Node,
    private readonly mask: Node,
    kind: BannerKind,
  ) {
    const middle = group.width / 2;
    const { title, rod, burst, stays, isWeb } = clipsOf(kind);
    mask.y = -cloth.height;
    cloth.mask = mask;
    this.rod = this.add(new UIEffect(rod, -1), middle, TOP);
    const light = this.add(
      new UIEffect(burst, 1, () => this.effects.length && this.add(new UIEffect(stays, -1), middle, 50, 1)),
      middle,
      0,
    );
    this.add(new UIEffect(title, 1, null, null, true), middle, 100).setScale(isWeb ? 2 : 1);
    light.takesTouch = false;
  }

  private add(
    effect: UIEffect,
    x: number,
    y: number,
    index = this.group.getChildIndex(this.mask) + this.effects.length + 1,
  ): UIEffect {
    effect.setframeRateSelf(RATE);
    this.group.addChildAt(Object.assign(effect, { x, y }), index);
    this.effects.push(effect);
    return effect;
  }

  unroll(): void {
    Tween.of(this.mask).to({ y: TOP }, UNROLL, Ease.quartOut);
    Tween.of(this.rod).to({ y: this.cloth.y + this.cloth.height - 10 }, UNROLL, Ease.quartOut);
  }

  dispose(): void {
    const effects = this.effects.splice(0);
    Tween.removeAll(this.mask);
    for (const effect of effects) {
      Tween.removeAll(effect);
      effect.dispose();
    }
    this.cloth.mask = null;
  }
}
