/*
 * Shows a number between two limits as a filled bar with an optional text; a subclass lets a
 * finger set it. The number as told, its clamped reading and the number on display are kept apart.
 * A new value slides or jumps there, and both ways end in `show`, which draws the parts. Dragging
 * uses the same setter and then raises "change", which setting the value from code doesn't.
 */
import { Component } from './Component';
import type { Label } from './Label';
import type { Node } from './Node';
import { Tween } from './Tween';
import { Ease } from './ease';
import { redraw } from './redraw';
import { defineKind } from './theme';
import { TouchEvent } from './touch';

/** Its part `thumb` is as wide as the value asks for. */
export class ProgressBar extends Component {
  declare thumb?: Node;
  declare labelDisplay?: Label;
  minimum = 0;
  #most = 100;
  /** What it was last told, also beyond its limits: the maximum may follow the value. */
  #told = 0;
  #shown = 0;
  /** How long a change slides; 0 jumps. In a row of a list, the value of another record is simply there. */
  slideDuration = 500;
  labelFunction: ((value: number, maximum: number) => string) | null = null;

  constructor(skinName = '') {
    super();
    if (skinName) this.skinName = skinName;
  }

  get maximum(): number {
    return this.#most;
  }
  /**
   * Keeps the ratio, not the number: with a minimum of 0, a fill at 50 of 100 becomes 100 of 200,
   * then moves back to 50 if that was told. The new limit is stored first because `value` clamps
   * by it.
   */
  set maximum(value: number) {
    // The fill stays where it is, and slides from there.
    const shown = this.minimum + this.ratio * (value - this.minimum);
    this.#most = value;
    this.#shown = shown;
    this.value = this.#told;
  }
  get value(): number {
    return Math.max(this.minimum, Math.min(this.#told, this.#most));
  }
  set value(value: number) {
    this.#told = value;
    // A slide still running would go on drawing its own steps over the new value.
    Tween.removeAll(this.#slide);
    if (this.slideDuration > 0 && this.stage && !redraw.isOther)
      this.#slide.run(this.#shown, this.value, this.slideDuration);
    else this.show(this.value);
  }

  readonly #slide = {
    at: 0,
    run: (from: number, to: number, ms: number): void => {
      this.#slide.at = from;
      Tween.of(this.#slide, { onStep: () => this.show(this.#slide.at) }).to({ at: to }, ms, Ease.sineOut);
    },
  };

  get ratio(): number {
    const span = this.#most - this.minimum;
    // Goes by what is on display, so it moves along during a slide. An empty or reversed span
    // gives 0.
    return span > 0 ? Math.max(0, Math.min(1, (this.#shown - this.minimum) / span)) : 0;
  }

  protected show(value: number): void {
    this.#shown = value;
    const { thumb, labelDisplay } = this;
    if (thumb) {
      // The thumb's x counts as margin on both sides. With width 200, x 4, height 12 and ratio
      // 0.03, the share is 6, but the thumb gets 12, its height being the least.
      const full = this.width - 2 * thumb.x;
      thumb.visible = this.ratio > 0;
      thumb.width = Math.max(thumb.height, Math.round(full * this.ratio));
    }
    if (labelDisplay) {
      const text = `${Math.round(value)}/${this.#most}`;
      labelDisplay.text = this.labelFunction?.(value, this.#most) ?? text;
    }
  }

  protected override sized(): void {
    super.sized();
    if (this.thumb) this.show(this.#shown);
  }
}

/** A bar whose value the player draws. Announces "change" at every step. */
export class Slider extends ProgressBar {
  declare knob?: Node;
  step = 0;

  constructor() {
    super();
    this.slideDuration = 0;
    // Touches on the thumb or knob land on the slider itself.
    this.childrenTakeTouch = false;
    this.addEventListener(TouchEvent.BEGIN, this.#onDrag, this);
    this.addEventListener(TouchEvent.BEGIN, this.#onBegin, this);
  }

  #onBegin(event: TouchEvent): void {
    // Held for the whole drag, so that the listeners come off the same stage even if the slider
    // has left it meanwhile.
    const { stage } = this;
    const { touchId } = event;
    const move = (moved: TouchEvent): void => {
      if (moved.touchId === touchId) this.#onDrag(moved);
    };
    const end = (ended: TouchEvent): void => {
      if (ended.touchId !== touchId) return;
      stage?.removeEventListener(TouchEvent.MOVE, move);
      for (const type of [TouchEvent.END, TouchEvent.CANCEL]) stage?.removeEventListener(type, end);
    };
    stage?.addEventListener(TouchEvent.MOVE, move);
    for (const type of [TouchEvent.END, TouchEvent.CANCEL]) stage?.addEventListener(type, end);
  }

  #onDrag(event: TouchEvent): void {
    if (!this.enabled) return;
    const at = this.stageToLocal(event.stageX, event.stageY).x;
    const part = Math.max(0, Math.min(1, at / (this.width || 1)));
    let value = this.minimum + part * (this.maximum - this.minimum);
    // Steps count from 0, not from the minimum: 3.5 with a step of 2 becomes 4.
    if (this.step) value = Math.round(value / this.step) * this.step;
    if (value === this.value) return;
    this.value = value;
    this.dispatchEventWith('change');
  }

  protected override show(value: number): void {
    super.show(value);
    if (this.knob) this.knob.x = this.ratio * this.width;
  }
}

defineKind('progress', ProgressBar);
defineKind('slider', Slider);
