import { Sprite, Texture } from 'pixi.js';
import { kit } from './kit';
import { type Box, Node } from './Node';
import { type Slot, textAtlas } from './textAtlas';
import { type TextLayout, type TextRun, type TextStyle, layOut } from './textLayout';
import { defineKind } from './theme';
import { TouchEvent } from './touch';

/** One quad on a shared page of texts. */
class TextSprite extends Sprite {
  slot: Slot | null = null;
  /** How far the text stands below the label's upper edge. */
  down = 0;
  readonly #box = { minX: 0, minY: 0, maxX: 0, maxY: 0 };

  constructor() {
    super({ texture: Texture.EMPTY, roundPixels: true });
  }

  override get visualBounds(): { minX: number; minY: number; maxX: number; maxY: number } {
    const { slot } = this;
    const box = this.#box;

    if (!slot) return box;
    box.minX = -slot.left / slot.scale;
    box.minY = this.down - slot.top / slot.scale;
    box.maxX = (slot.width - slot.left) / slot.scale;
    box.maxY = this.down + (slot.height - slot.top) / slot.scale;
    return box;
  }

  show(slot: Slot | null, down = this.down): void {
    if (slot === this.slot && down === this.down) return;
    this.down = down;
    this.slot = slot;
    this.texture = slot?.texture ?? Texture.EMPTY;
    this.onViewUpdate();
  }
}

/** Letters that would shrink to less than this share of their size rather wrap, if there is room. */
const readable = 0.8;

/**
 * With `fit`, one line whose letters shrink, down to half, until it fits; what is still too long wraps. Where that makes
 * them small and the label has a height for more lines, the text takes as many as let the letters be larger. All digits
 * count as the widest one, or a countdown's letters would change with each second.
 */
function compose(runs: readonly TextRun[], style: TextStyle, fit: boolean, height: number): TextLayout {
  if (!fit || !style.width) return layOut(runs, style);
  const widest = runs.map((run) => ({ ...run, text: run.text.replace(/\d/g, '0') }));
  const free = layOut(widest, { ...style, width: 0 });
  if (free.width <= style.width) return layOut(runs, style);
  const size = Math.max(style.size / 2, Math.floor((style.size * style.width * 2) / free.width) / 2);
  if (size < style.size * readable)
    for (let larger = style.size; larger > size; larger -= 1) {
      const lines = layOut(widest, { ...style, size: larger });
      if (lines.height <= height && !lines.cutsWords) return layOut(runs, { ...style, size: larger });
    }
  return layOut(runs, { ...style, size });
}

const stale = new Set<Label>();

/** Before each frame: texts that changed are drawn. */
export function drawTexts(): void {
  for (const label of stale) {
    stale.delete(label);
    label.draw();
  }
  textAtlas.flush();
}

/** Every text below a node is measured anew: a font has come, or the language is another one. */
export function refreshTexts(node: Node): void {
  if (node instanceof Label) node.refresh();
  for (const child of (node as Partial<Box>).children ?? []) refreshTexts(child);
}

const written = (color: string | number): string =>
  typeof color === 'number' ? `#${(color & 0xffffff).toString(16).padStart(6, '0')}` : color;

export interface Label extends Pick<TextStyle, 'size' | 'weight' | 'outline' | 'align'> {}
/** Text in one or several looks. Its sizes are right at once after each change. */
export class Label extends Node {
  declare view: TextSprite;
  #plain = '';
  #mixed: readonly TextRun[] | null = null;
  #message = 0;
  #language = '';
  #freeLayout: TextLayout | null = null;
  #roomLayout: TextLayout | null = null;
  #layoutFor = -1;
  #layoutHeight = NaN;
  #known: TextStyle = {
    size: 20,
    color: '#5c3a2e',
    weight: 600,
    outline: 0,
    outlineColor: '#3b2147',
    align: 'left',
    spacing: 0,
    width: 0,
    words: true,
  };
  #up: 'top' | 'middle' | 'bottom' = 'top';
  #shrinks = false;
  #pressed = '';

  constructor() {
    super(new TextSprite());
    this.takesTouch = false;
  }

  get text(): string {
    return this.#mixed ? this.#mixed.map((run) => run.text).join('') : this.#plain;
  }
  set text(value: string) {
    const text = value === undefined || value === null ? '' : String(value);
    this.#message = 0;
    if (!this.#mixed && text === this.#plain) return;
    this.#plain = text;
    this.#mixed = null;
    this.#hearTaps(false);
    this.#renew();
  }

  /** Pieces in several looks, as `parseMarkup` gives them. Links take touches. */
  get runs(): readonly TextRun[] {
    return this.#mixed ?? [{ text: this.#plain }];
  }
  set runs(runs: readonly TextRun[]) {
    this.#message = 0;
    this.#mixed = runs;
    this.#hearTaps(runs.some((run) => run.link));
    this.#renew();
  }
  #hearTaps(hasLinks: boolean): void {
    if (hasLinks === this.#linked) return;
    this.#linked = this.takesTouch = hasLinks;
    if (hasLinks) this.addEventListener(TouchEvent.TAP, this.#onTap, this);
    else this.removeEventListener(TouchEvent.TAP, this.#onTap, this);
  }
  #linked = false;

  /** A text of the game by its number: it follows the language. */
  get msg(): number {
    return this.#message;
  }
  set msg(id: number) {
    this.text = kit.message(id);
    this.#message = id;
    this.#language = kit.language;
  }

  #style<K extends keyof TextStyle>(key: K, value: TextStyle[K]): void {
    if (this.#known[key] === value) return;
    this.#known[key] = value;
    this.#renew();
  }
  static {
    for (const key of ['size', 'weight', 'outline', 'align'] as const)
      Object.defineProperty(this.prototype, key, {
        get(this: Label) {
          return this.#known[key];
        },
        set(this: Label, value: TextStyle[typeof key]) {
          this.#style(key, value);
        },
      });
  }
  get color(): string | number {
    return this.#known.color;
  }
  set color(value: string | number) {
    this.#style('color', written(value));
  }
  get bold(): boolean {
    return this.#known.weight >= 700;
  }
  set bold(value: boolean) {
    this.#style('weight', value ? 800 : 600);
  }
  get outlineColor(): string | number {
    return this.#known.outlineColor;
  }
  set outlineColor(value: string | number) {
    this.#style('outlineColor', written(value));
  }
  get valign(): 'top' | 'middle' | 'bottom' {
    return this.#up;
  }
  set valign(value: 'top' | 'middle' | 'bottom') {
    this.#up = value;
    this.#renew();
  }
  get lineSpacing(): number {
    return this.#known.spacing;
  }
  set lineSpacing(value: number) {
    this.#style('spacing', value);
  }
  /** On: lines end between words. Off: between any two letters. */
  get wordWrap(): boolean {
    return this.#known.words;
  }
  set wordWrap(value: boolean) {
    this.#style('words', value);
  }
  /** Shrinks its letters, down to half, when its width is too small; if it has a height for more lines, long texts wrap first. */
  get fit(): boolean {
    return this.#shrinks;
  }
  set fit(value: boolean) {
    this.#shrinks = value;
    this.#renew();
  }

  get textWidth(): number {
    return this.#content.width;
  }
  get textHeight(): number {
    return this.#content.height;
  }
  override get measuredWidth(): number {
    return Math.ceil(this.#free.width);
  }
  override get measuredHeight(): number {
    return Math.ceil(this.#content.height + this.#shrunk);
  }
  /** How much lower a line's letters became to fit: it keeps its height, and they stand in its middle. */
  get #shrunk(): number {
    if (!this.#shrinks || this.#mixed || !this.#room) return 0;
    const { pieces, height } = this.#content;
    return pieces.length ? Math.max(0, this.#known.size - height) : 0;
  }
  /** A text that now wraps otherwise makes its group larger or smaller. */
  override lay(x: number, y: number, width: number, height: number): void {
    const before = Object.is(width, this.laidWidth) ? NaN : this.ownHeight;
    super.lay(x, y, width, height);
    if (!Number.isNaN(before) && this.ownHeight !== before) this.parent?.childResized();
  }
  override heightFor(): number {
    return this.ownHeight;
  }

  /** The room for lines; 0 for as much as they need. */
  get #room(): number {
    return this.givenWidth || 0;
  }

  get #content(): TextLayout {
    const room = this.#room;

    return room ? this.#layoutIn(room) : this.#free;
  }

  /** The layout without a limit of width. */
  get #free(): TextLayout {
    return (this.#freeLayout ??= layOut(this.runs, { ...this.#known, width: 0 }));
  }

  #layoutIn(width: number): TextLayout {
    const height = this.givenHeight;
    if (!this.#roomLayout || this.#layoutFor !== width || !Object.is(this.#layoutHeight, height)) {
      this.#layoutFor = width;
      this.#layoutHeight = height;
      this.#roomLayout = compose(this.runs, { ...this.#known, width }, this.#shrinks, height);
    }
    return this.#roomLayout;
  }

  #renew(): void {
    this.#roomLayout = this.#freeLayout = null;
    this.changed();
  }

  protected override sized(): void {
    stale.add(this);
  }

  /** The font or the language may have changed since it was last seen. */
  refresh(): void {
    if (this.#message && this.#language !== kit.language) this.msg = this.#message;
    else this.#renew();
  }

  override onAdded(): void {
    if (this.#message && this.#language !== kit.language) this.msg = this.#message;
    stale.add(this);
  }

  override onRemoved(): void {
    if (this.view.slot) textAtlas.drop(this.view.slot);
    this.view.show(null);
  }

  /** Called once before the frame after a change. */
  draw(): void {
    if (!this.stage) return;
    const content = this.#content;
    const spare = this.height - content.height;
    const room = this.#up === 'middle' ? spare : this.#shrunk;
    const y = this.#up === 'bottom' ? spare : Math.round(room / 2);
    const { slot: old } = this.view;
    if (!content.pieces.length) {
      this.view.show(null);
      if (old) textAtlas.drop(old);
      return;
    }
    const { runs } = this;
    const shrinks = this.#shrinks;

    const style = { ...this.#known, width: this.#room };
    const height = this.givenHeight;
    const key = JSON.stringify([this.#mixed ?? this.#plain, style, shrinks && height]);
    if (old?.key === key) return this.view.show(old, y);
    const slot = textAtlas.get(key, () => compose(runs, style, shrinks, height));
    this.view.show(slot, y);
    if (old) textAtlas.drop(old);
  }

  /** The value of the link at a point of its own, or "". */
  linkAt(x: number, y: number): string {
    const shift = this.view.down;
    const piece = this.#content.pieces.find(
      (one) =>
        one.link && x >= one.x && x < one.x + one.width && y - shift >= one.y - 4 && y - shift < one.y + one.size + 4,
    );
    return piece?.link ?? '';
  }

  #onTap(event: TouchEvent): void {
    const at = this.stageToLocal(event.stageX, event.stageY);
    this.#pressed = this.linkAt(at.x, at.y);
    if (this.#pressed) this.dispatchEventWith('link', false, this.#pressed);
  }
}

defineKind('label', Label);
