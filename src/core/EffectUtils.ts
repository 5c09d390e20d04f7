import { Ease } from '#engine/ease';
import type { Label } from '#engine/Label';
import type { Node } from '#engine/Node';
import { Tween } from '#engine/Tween';
import { BaseClass } from './BaseClass';
import { defineClass } from './classes';

const scale = (to: number): { scaleX: number; scaleY: number } => ({ scaleX: to, scaleY: to });

type Recipe = (tween: Tween) => Tween;

/** Each pass starts the next one, so taking away the target's tweens ends the chain. */
function repeat(target: Node, recipe: Recipe): void {
  recipe(Tween.of(target)).call(() => repeat(target, recipe));
}

const wiggle = (tween: Tween, angle: number): Tween => {
  for (const [rotation, ms] of [
    [angle, 100],
    [-angle, 200],
    [angle, 200],
    [-angle, 200],
    [angle, 200],
    [0, 100],
  ] as const)
    tween.to({ rotation }, ms, Ease.sineInOut);
  return tween;
};

/** Small motions of buttons, icons and labels. They run until they are stopped. */
export class EffectUtils extends BaseClass {
  private readonly counts = new WeakMap<Label, object>();

  startFlicker4(target: Node, d: number): void {
    repeat(target, (tween) => tween.to(scale(1.1), d).wait(200).to(scale(1), d));
  }
  startFlicker5(target: Node, d: number): void {
    repeat(target, (tween) => tween.to(scale(1.1), d).to(scale(1), d).wait(500));
  }
  startFlicker6(target: Node, d = 200, peak = 1.03): void {
    Tween.removeAll(target);
    repeat(target, (tween) => tween.to(scale(peak), d).wait(150).to(scale(1), d));
  }
  startFlicker7(target: Node, d: number): void {
    Tween.of(target, { loop: true }).to(scale(1.1), d).wait(200).to(scale(1), d);
  }
  startFlicker8(target: Node, d: number): void {
    repeat(target, (tween) => tween.to(scale(1), d).wait(200).to(scale(0.9), d));
  }
  startFlickerGift(target: Node, d: number): void {
    const { y } = target;
    repeat(target, (tween) => tween.to({ y: y - 8 }, d).to({ y }, d));
  }
  startFlickerAdd(target: Node, d: number): void {
    repeat(target, (tween) => tween.to({ ...scale(1.1), alpha: 1 }, d).to({ ...scale(1), alpha: 0.5 }, d));
  }
  startScoreEffect(target: Node, d: number): void {
    Tween.removeAll(target);
    Object.assign(target, scale(0), { alpha: 1 });
    Tween.of(target)
      .to(scale(1), d, Ease.backOut)
      .wait(500)
      .to({ y: target.y - 60, alpha: 0 }, d, Ease.quadIn);
  }
  startObjShake(target: Node, angle = 5, pause = 3000): void {
    if (target.visible) wiggle(Tween.of(target, { loop: true }), angle).wait(pause);
    else this.stopObjShake(target);
  }
  startObjShake2(target: Node, angle = 8, pause = 3000): void {
    if (target.visible) wiggle(wiggle(Tween.of(target, { loop: true }), angle).wait(500), 5).wait(pause);
    else this.stopObjShake(target);
  }
  /** A label swells while its number runs. */
  startScale(label: Label, hold: number, from: number, to: number): void {
    Tween.removeAll(label);
    Object.assign(label, scale(1));
    Tween.of(label).to(scale(1.2), 300).wait(hold).to(scale(1), 300);
    // A count that still runs would go on writing into the same label.
    Tween.removeAll(this.counts.get(label));
    const number = { value: from };
    this.counts.set(label, number);
    label.text = String(Math.floor(from));
    Tween.of(number, { onStep: () => (label.text = String(Math.floor(number.value))) }).to(
      { value: to },
      hold,
      Ease.quadOut,
    );
  }
  stopFlicker(target: Node): void {
    Tween.removeAll(target);
  }
  stopFlicker6(target: Node | null | undefined, wobble = true): void {
    if (!target) return;
    Tween.removeAll(target);
    Object.assign(target, scale(1));
    if (!wobble) return;
    const { rotation } = target;
    const tween = Tween.of(target);
    for (const by of [1, -1, 1, -1, 0]) tween.to({ rotation: rotation + by }, 50);
  }
  stopObjShake(target: Node | null | undefined): void {
    if (!target) return;
    Tween.removeAll(target);
    target.rotation = 0;
  }
}
defineClass('EffectUtils', EffectUtils);
