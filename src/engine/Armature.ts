import { Container, Matrix, Sprite, Texture } from 'pixi.js';
import { ArtUse, isGone } from './art';
import { ticker } from './clock';
import type { AtlasFile, SkeletonAnimation, SkeletonFile } from './formats';
import { Node } from './Node';
import { Quad } from './Picture';
import { subTexture } from './atlas';

const playing = new Set<Armature>();
ticker.addStepper((ms) => {
  for (const one of [...playing]) one.advance(ms);
});

const matrix = new Matrix();

/**
 * A figure of rigid pieces that plays its animations while it is on the stage. Announces "loop" at the end of each
 * pass, also of a single one, and "frameEvent" with a name.
 */
export class Armature extends Node {
  /** The animation that was played last. */
  last = '';
  private now: SkeletonAnimation | null = null;
  private times = 0;
  private frame = 0;
  private running = false;
  private readonly slots: Sprite[];
  private readonly use = new ArtUse(this);

  private constructor(
    private readonly fps: number,
    private readonly figure: SkeletonFile['armatures'][string],
    private readonly textures: (name: string) => Texture,
    private readonly sheet: Texture,
  ) {
    super(new Container());
    this.slots = Array.from({ length: figure.slots }, () => {
      const slot = new Quad(Texture.EMPTY);
      this.view.addChild(slot);
      return slot;
    });
    const [, , width, height] = figure.bounds;
    this.width = width;
    this.height = height;
  }

  /** Nothing when the files don't hold it. */
  static build(
    skeleton: SkeletonFile | null,
    atlas: AtlasFile | null,
    sheet: Texture | null,
    name = 'armatureName',
  ): Armature | null {
    const figure = skeleton?.armatures?.[name] ?? Object.values(skeleton?.armatures ?? {})[0];
    if (!skeleton || !figure || !atlas?.pictures || !sheet || sheet === Texture.EMPTY) return null;
    const armature = new Armature(skeleton.fps, figure, (key) => subTexture(atlas, sheet, key) ?? Texture.EMPTY, sheet);
    armature.pose();
    return armature;
  }

  static get playingCount(): number {
    return playing.size;
  }

  get names(): string[] {
    return Object.keys(this.figure.animations);
  }

  has(name: string): boolean {
    return name in this.figure.animations;
  }

  /** Without a name its default; 0 times means for ever. An unknown name changes nothing. */
  play(name?: string | null, times = 0): boolean {
    const key = name || this.names[0] || '';
    const animation = this.figure.animations[key];
    if (!animation) return false;
    this.last = key;
    this.now = animation;
    this.times = times;
    this.frame = 0;
    this.running = true;
    if (this.stage) playing.add(this);
    this.tell(-1, 0);
    this.pose();
    return true;
  }

  get playing(): boolean {
    return this.running;
  }

  /** Stays in its pose. */
  stop(): void {
    this.running = false;
    playing.delete(this);
  }

  dispose(): void {
    this.stop();
    this.parent?.removeChild(this);
    this.removeAllListeners();
  }

  private tell(after: number, upTo: number): void {
    for (const [frame, name] of this.now?.events ?? []) {
      if (frame > after && frame <= upTo) this.dispatchEventWith('frameEvent', false, name);
    }
  }

  advance(ms: number): void {
    const { now } = this;
    if (!now || !this.running) return;
    const before = this.frame;
    let frame = before + (ms * this.fps) / 1000;
    if (frame < now.length) {
      this.frame = frame;
      this.tell(before, frame);
    } else {
      this.tell(before, now.length);
      if (this.now !== now || !this.running) return;
      const ends = this.times > 0 && --this.times === 0;
      frame = ends ? now.length : frame % now.length;
      this.frame = frame;
      if (ends) this.stop();
      this.dispatchEventWith('loop');
      // A listener may have started another animation.
      if (this.now !== now || this.frame !== frame) return;
      if (!ends) this.tell(-1, frame);
    }
    this.pose();
  }

  private pose(): void {
    const animation = this.now ?? this.figure.animations[this.names[0] ?? ''];
    if (!animation || this.gone) return;
    const { keys, step } = animation;
    const at = Math.min(this.frame / step, keys.length - 1);
    const index = Math.floor(at);
    const part = at - index;
    const key = keys[index];
    const next = keys[index + 1] ?? (this.times === 1 ? key : keys[0]);
    this.slots.forEach((slot, number) => {
      const one = key?.[number];
      if (!one) {
        if (slot.alpha) slot.alpha = 0;
        return;
      }
      const [picture, a, b, c, d, x, y, alpha = 1] = one;
      const two = part && next?.[number];
      const texture = this.textures(picture);
      if (slot.texture !== texture) {
        slot.texture = texture;
        (slot as Quad).resize(texture.orig.width, texture.orig.height);
      }
      if (two) {
        const blend = (from: number, to: number): number => from + (to - from) * part;
        matrix.set(
          blend(a, two[1]),
          blend(b, two[2]),
          blend(c, two[3]),
          blend(d, two[4]),
          blend(x, two[5]),
          blend(y, two[6]),
        );
        slot.alpha = blend(alpha, two[7] ?? 1);
      } else {
        matrix.set(a, b, c, d, x, y);
        slot.alpha = alpha;
      }
      slot.setFromMatrix(matrix);
    });
  }

  override holds(x: number, y: number): boolean {
    const [left, top, width, height] = this.figure.bounds;
    return x >= left && y >= top && x < left + width && y < top + height;
  }

  /** Its art is about to be freed. */
  forget(): void {
    this.stop();
    for (const slot of this.slots) slot.texture = Texture.EMPTY;
    this.gone = true;
  }
  private gone = false;

  override onAdded(): void {
    if (isGone(this.sheet)) this.forget();
    else this.use.set(this.sheet);
    if (this.running) playing.add(this);
  }
  override onRemoved(): void {
    this.use.set(null);
    playing.delete(this);
  }
}
