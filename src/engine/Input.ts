/*
 * Lets the player edit a label's text by laying a browser field over it. The raw text is kept
 * here, and what the label draws is derived from it: the hint, dots or the text itself. Typing
 * runs from the field through `type` to the `text` setter, which cleans it and corrects the field,
 * and then "change" is announced. The field exists only between `focus` and `blur`.
 */
import { Label } from './Label';
import { letters } from './letters';
import { page } from './page';
import { defineKind } from './theme';
import { TouchEvent } from './touch';

type Field = HTMLInputElement | HTMLTextAreaElement;

/** Text that the player writes. Announces "change" at every letter, "focusIn" and "focusOut". */
export class Input extends Label {
  /** Shown while there is no text. */
  #hint = '';
  password = false;
  multiline = false;
  maxLength = 0;
  /** Brings up the keyboard for numbers; what is written is the listener's to check. */
  numeric = false;
  #value = '';
  #field: Field | null = null;
  #textColor = '#5c3a2e';

  constructor() {
    super();
    this.takesTouch = true;
    this.wordWrap = false;
    this.addEventListener(TouchEvent.TAP, this.focus, this);
  }

  override get text(): string {
    return this.#value;
  }
  override set text(value: string) {
    this.#value = this.#clean(value === undefined || value === null ? '' : String(value));
    // Written back only when cleaning changed something, since assigning a new value can move the
    // caret while the player types.
    if (this.#field && this.#field.value !== this.#value) this.#field.value = this.#value;
    this.#showText();
  }
  get prompt(): string {
    return this.#hint;
  }
  set prompt(value: string) {
    this.#hint = value;
    this.#showText();
  }
  override get color(): string | number {
    return this.#textColor;
  }
  override set color(value: string | number) {
    this.#textColor = typeof value === 'number' ? `#${value.toString(16).padStart(6, '0')}` : value;
    this.#showText();
  }

  #showText(): void {
    const empty = !this.#value;
    // Uses the label's setters through `super`, because this class's own `text` and `color`
    // setters call this method and would recurse endlessly.
    super.color = empty ? '#9a7a5e' : this.#textColor;
    super.text = empty ? (this.#hint ?? '') : this.password ? '•'.repeat(this.#value.length) : this.#value;
  }

  #clean(text: string): string {
    const clean = this.multiline ? text : text.replace(/[\r\n]+/g, ' ');
    // Counts code points, so no surrogate pair is cut: a limit of 2 keeps a letter and a whole
    // emoji. A limit of 0 means none.
    return this.maxLength ? [...clean].slice(0, this.maxLength).join('') : clean;
  }

  /** As if the player had written it. */
  type(text: string): void {
    this.text = text;
    this.dispatchEventWith('change');
  }

  /** Puts the browser's own field over the text, so that every keyboard and language works. */
  focus(): void {
    if (this.#field || !this.stage || this.muted) return;
    this.dispatchEventWith('focusIn');
    if (typeof document === 'undefined') return;
    const field: Field = document.createElement(this.multiline ? 'textarea' : 'input');
    if (field instanceof HTMLInputElement) field.type = this.password ? 'password' : 'text';
    if (this.numeric) field.inputMode = 'numeric';
    if (this.maxLength) field.maxLength = this.maxLength;
    field.value = this.#value;
    // From stage to window: with a page scale of 2 and left at 100, stage x 40 becomes 100 + 40 *
    // 2 = 180 pixels.
    const at = this.localToStage(0, 0);
    const { scale, left, top } = page.place;
    const box = {
      left: left + at.x * scale,
      top: top + at.y * scale,
      width: this.width * scale,
      height: this.height * scale,
    };
    Object.assign(field.style, {
      position: 'fixed',
      ...Object.fromEntries(Object.entries(box).map(([key, size]) => [key, `${size}px`])),
      font: `600 ${this.size * scale}px ${letters.family}`,
      lineHeight: this.multiline ? '1.2' : `${box.height}px`,
      color: this.#textColor,
      textAlign: this.align,
      background: 'none',
      border: 'none',
      outline: 'none',
      padding: '0',
      margin: '0',
      resize: 'none',
      zIndex: '10',
    });
    field.addEventListener('input', () => {
      this.type(field.value);
    });
    field.addEventListener('blur', () => this.blur());
    field.addEventListener('keydown', (event) => {
      if ((event as KeyboardEvent).key === 'Enter' && !this.multiline) field.blur();
    });
    document.body.append(field);
    this.#field = field;
    this.view.alpha = 0;
    field.focus();
    // A new number takes the place of the old one: a 5 behind a 1 would make 15.
    if (this.numeric) field.select();
  }

  blur(): void {
    const field = this.#field;

    if (!field) return;
    // Forgotten before it is removed: removing a focused field can fire its blur event, which
    // calls this method again and would announce "focusOut" twice.
    this.#field = null;
    field.remove();
    this.view.alpha = 1;
    this.dispatchEventWith('focusOut');
  }

  override onRemoved(): void {
    super.onRemoved();
    // The field hangs on the document's body, not on the stage, so it would outlive the label.
    this.blur();
  }
}

defineKind('input', Input);
