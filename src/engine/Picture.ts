import { NineSliceSprite, Sprite, Texture } from 'pixi.js';
import { ArtUse, isGone } from './art';
import { kit } from './kit';
import { Node } from './Node';
import { defineKind } from './theme';

/** A sprite stretched to a layout size; its scale stays free. */
export class Quad extends Sprite {
  #w = 0;
  #h = 0;
  private readonly box = { minX: 0, minY: 0, maxX: 0, maxY: 0 };
  /** Whether the box must be measured anew. Not a private name: the base's constructor writes it already. */
  private stale = true;

  override onViewUpdate(): void {
    this.stale = true;
    super.onViewUpdate();
  }

  resize(width: number, height: number): void {
    if (width === this.#w && height === this.#h) return;
    this.#w = width;
    this.#h = height;
    this.onViewUpdate();
  }

  override get visualBounds(): { minX: number; minY: number; maxX: number; maxY: number } {
    const { box } = this;
    if (!this.stale) return box;
    this.stale = false;
    const { orig, trim } = this.texture;
    const ink = trim ?? orig;
    const [kx, ky] = [this.#w / (orig.width || 1), this.#h / (orig.height || 1)];
    box.minX = (trim?.x ?? 0) * kx; // without trim, orig.x and orig.y aren't 0
    box.maxX = box.minX + ink.width * kx;
    box.minY = (trim?.y ?? 0) * ky;
    box.maxY = box.minY + ink.height * ky;
    return box;
  }
}

type Grid = readonly [left: number, top: number, right: number, bottom: number];

/** Insets that an atlas gives for a picture that is made to be stretched. */
export const grids = new WeakMap<Texture, Grid>();

/** Those on the stage whose art couldn't be had. */
const missing = new Set<Picture>();

/** A broken line is back: what should be seen is asked for again. */
export function askForMissing(): void {
  for (const picture of [...missing]) picture.remember();
}

/** Shows a picture by the name of its art, which is loaded when it isn't there yet. */
export class Picture extends Node {
  declare view: Quad | NineSliceSprite;
  #wanted: string | Texture | null = null;
  #slices: Grid | null = null;
  #forgotten = false;
  readonly #use = new ArtUse(this);

  constructor() {
    super(new Quad(Texture.EMPTY));
  }

  get source(): string | Texture | null {
    return this.#wanted;
  }
  set source(value: string | Texture | null) {
    const source = value || null;
    if (source === this.#wanted && !this.#forgotten) return;
    this.#wanted = source;
    this.#forgotten = false;
    if (typeof source === 'string') this.#ask(source);
    else this.#show(source ?? Texture.EMPTY);
  }

  #ask(source: string): void {
    let answered = false;
    kit.getAsset?.(source, (texture) => {
      answered = true;
      // Something else may be wanted by the time that the art has come.
      if (this.#wanted !== source) return;
      this.#show(texture ?? Texture.EMPTY);
      this.#forgotten = !texture; // asked for again when it is next seen
      if (!texture && this.stage) missing.add(this);
    });
    if (!answered) this.#show(Texture.EMPTY);
  }

  get texture(): Texture {
    return this.view.texture;
  }

  /** Left, top, right and bottom insets that aren't stretched. Art that is made for it brings its own. */
  get grid(): Grid | null {
    return this.#slices;
  }
  set grid(grid: Grid | null) {
    this.#slices = grid;
    this.#show(this.view.texture);
  }

  #show(texture: Texture): void {
    const grid = texture === Texture.EMPTY ? null : (this.#slices ?? grids.get(texture) ?? null);
    if (grid) {
      const [leftWidth, topHeight, rightWidth, bottomHeight] = grid;
      if (this.view instanceof NineSliceSprite) {
        this.view.texture = texture;
        Object.assign(this.view, { leftWidth, topHeight, rightWidth, bottomHeight });
      } else this.swapView(new NineSliceSprite({ texture, leftWidth, topHeight, rightWidth, bottomHeight }));
    } else if (this.view instanceof Quad) this.view.texture = texture;
    else this.swapView(new Quad(texture));
    this.#use.set(this.stage && texture !== Texture.EMPTY ? texture : null);
    this.changed();
    if (this.hasEventListener('shown')) this.dispatchEventWith('shown');
  }

  /** Its art is about to be freed. */
  forget(): void {
    this.#show(Texture.EMPTY);
    this.#forgotten = true;
    if (typeof this.#wanted !== 'string') this.#wanted = null;
    else if (this.stage) queueMicrotask(() => this.remember());
  }

  remember(): void {
    missing.delete(this);
    if (!this.#forgotten || !this.stage) return;
    this.#forgotten = false;
    if (typeof this.#wanted === 'string') this.#ask(this.#wanted);
  }

  override onAdded(): void {
    const { texture } = this.view;
    if (texture === Texture.EMPTY) this.remember();
    else if (isGone(texture)) {
      // It was freed while nobody saw this.
      this.forget();
      this.remember();
    } else this.#use.set(texture);
  }
  override onRemoved(): void {
    missing.delete(this);
    this.#use.set(null);
  }

  override get measuredWidth(): number {
    return this.view.texture === Texture.EMPTY ? 0 : this.view.texture.orig.width;
  }
  override get measuredHeight(): number {
    return this.view.texture === Texture.EMPTY ? 0 : this.view.texture.orig.height;
  }

  protected override sized(): void {
    const [width, height] = [this.width, this.height];
    if (this.view instanceof Quad) this.view.resize(width, height);
    else if (this.view.width !== width || this.view.height !== height) this.view.setSize(width, height);
  }
}

defineKind('image', Picture);
