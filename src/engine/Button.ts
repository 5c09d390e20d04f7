import { Component } from './Component';
import type { Label } from './Label';
import type { Picture } from './Picture';
import { Tween } from './Tween';
import { Ease } from './ease';
import { defineKind } from './theme';
import { TouchEvent } from './touch';

/** Its parts take no touches, so that listeners always find the button itself. */
export class Button extends Component {
  override readonly isButton = true;
  declare labelDisplay?: Label;
  declare iconDisplay?: Picture;
  #caption: { text?: string; msg?: number } = {};
  #sign: Picture['source'] = null;
  #down = false;
  /** How much it gives way to the finger; 1 for not at all. */
  pressTo = 0.95;

  constructor(skinName = '') {
    super();
    if (skinName) this.skinName = skinName;
    this.childrenTakeTouch = false;
    this.addEventListener(TouchEvent.BEGIN, this.#onBegin, this);
    for (const type of [TouchEvent.END, TouchEvent.RELEASE_OUTSIDE, TouchEvent.CANCEL])
      this.addEventListener(type, this.#onEnd, this);
  }

  get label(): string {
    return this.labelDisplay?.text ?? this.#caption.text ?? '';
  }
  set label(text: string) {
    this.#caption = { text: text ?? '' };
    if (this.labelDisplay) this.labelDisplay.text = text;
  }
  /** The label's text by its number: it follows the language. */
  get msg(): number {
    return this.#caption.msg ?? 0;
  }
  set msg(msg: number) {
    this.#caption = { msg };
    if (this.labelDisplay) this.labelDisplay.msg = msg;
  }
  get icon(): Picture['source'] {
    return this.#sign;
  }
  set icon(source: Picture['source']) {
    this.#sign = source;
    if (this.iconDisplay) this.iconDisplay.source = source;
  }

  /** Another skin keeps what the button says. */
  protected override partAdded(id: string): void {
    if (id === 'labelDisplay' && this.labelDisplay) {
      if (this.#caption?.msg) this.labelDisplay.msg = this.#caption.msg;
      else if (this.#caption?.text !== undefined) this.labelDisplay.text = this.#caption.text;
    }
    if (id === 'iconDisplay' && this.iconDisplay && this.#sign) this.iconDisplay.source = this.#sign;
  }

  #onBegin(): void {
    if (!this.enabled) return;
    this.#down = true;
    this.refreshState();
    this.#give(this.pressTo, 60);
  }

  #onEnd(): void {
    if (!this.#down) return;
    this.#down = false;
    this.refreshState();
    this.#give(1, 90);
  }

  #give(to: number, ms: number): void {
    if (this.pressTo === 1) return;
    this.#pressing?.remove();
    this.#pressing = Tween.of(this).to({ pressScale: to }, ms, Ease.quadOut);
  }
  #pressing: Tween | null = null;

  override onRemoved(): void {
    this.#down = false;
    this.#pressing?.remove();
    this.#pressing = null;
    this.pressScale = 1;
    this.refreshState();
  }

  protected override stateToShow(): string {
    if (!this.enabled) return 'disabled';
    return this.#down ? 'down' : 'up';
  }
}

/** Keeps a choice; each tap turns it over and announces "change". */
export class ToggleButton extends Button {
  #on = false;

  constructor(skinName = '') {
    super();
    if (skinName) this.skinName = skinName; // after `#on` exists, which the shown state asks for
    this.addEventListener(TouchEvent.TAP, this.#onToggle, this);
  }

  get selected(): boolean {
    return this.#on;
  }
  set selected(value: boolean) {
    if (value === this.#on) return;
    this.#on = value;
    this.refreshState();
  }

  #onToggle(): void {
    this.selected = !this.selected;
    this.dispatchEventWith('change');
  }

  protected override stateToShow(): string {
    return this.#on && this.enabled ? 'selected' : super.stateToShow();
  }
}

defineKind('button', Button);
defineKind('toggle', ToggleButton);
