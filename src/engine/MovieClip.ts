import { AlphaFilter, Container, Matrix, Rectangle, Sprite, Texture } from 'pixi.js';
import { ArtUse, isGone } from './art';
import { ticker } from './clock';
import type { ClipFile } from './formats';
import { Node } from './Node';
import { page } from './page';
import { defineKind } from './theme';

type Piece = readonly [texture: Texture, a: number, b: number, c: number, d: number, x: number, y: number];

interface ClipPicture {
  texture: Texture;
  x: number;
  y: number;
  width: number;
  height: number;
  /** What it is put together of, if it isn't one picture. */
  pieces?: Piece[];
}

export interface FrameLabel {
  name: string;
  first: number;
  last: number;
  /** Where another take of it begins. */
  other?: number;
}

/** Of how many passes one shows the other take. */
const TAKES = 3;

/** One clip's frames, ready to be shown; shared by all who play it. */
export interface ClipData {
  fps: number;
  frames: (ClipPicture | null)[];
  labels: FrameLabel[];
  events: Map<number, string>;
  /** How high the figure stands above its origin. */
  top: number;
}

const made = new WeakMap<ClipFile, { texture: Texture; pictures: ClipPicture[]; clips: Map<string, ClipData> }>();

function putTogether(pieces: Piece[]): ClipPicture {
  let [left, top, right, bottom] = [Infinity, Infinity, -Infinity, -Infinity];
  for (const [{ width, height }, a, b, c, d, x, y] of pieces) {
    left = Math.min(left, x + Math.min(0, a * width) + Math.min(0, c * height));
    right = Math.max(right, x + Math.max(0, a * width) + Math.max(0, c * height));
    top = Math.min(top, y + Math.min(0, b * width) + Math.min(0, d * height));
    bottom = Math.max(bottom, y + Math.max(0, b * width) + Math.max(0, d * height));
  }
  return { texture: pieces[0]![0], x: left, y: top, width: right - left, height: bottom - top, pieces };
}

/** The frames of the clip with this name, or of the file's only one; nothing when it isn't there. */
export function clipData(file: ClipFile | null, sheet: Texture | null, name: string): ClipData | null {
  if (!file?.clips || !sheet?.source || sheet === Texture.EMPTY) return null;
  let known = made.get(file);
  if (!known || known.texture.source !== sheet.source || known.texture.source.destroyed) {
    const pictures = file.pictures.map(([x, y, w, h, offsetX, offsetY]) => {
      // A sheet of half the size carries the same places.
      const part = sheet.orig.width && file.scale ? 1 / file.scale : 1;
      return {
        texture: new Texture({ source: sheet.source, frame: new Rectangle(x, y, w, h) }),
        x: offsetX * part,
        y: offsetY * part,
        width: w * part,
        height: h * part,
      };
    });
    const poses = file.poses?.map((pose) => putTogether(pose.map(([at, ...put]) => [pictures[at]!.texture, ...put])));
    known = { texture: sheet, pictures: poses ?? pictures, clips: new Map() };
    made.set(file, known);
  }
  const names = Object.keys(file.clips);
  const key = file.clips[name] ? name : names.length === 1 ? (names[0] as string) : '';
  const clip = file.clips[key];
  if (!clip) return null;
  let data = known.clips.get(key);
  if (!data) {
    const { pictures } = known;
    data = {
      fps: clip.fps || 24,
      frames: clip.frames.map((at) => pictures[at] ?? null),
      labels: clip.labels ?? [],
      events: new Map(clip.events),
      top: clip.top ?? 0,
    };
    known.clips.set(key, data);
  }
  return data;
}

class FrameSprite extends Sprite {
  picture: ClipPicture | null = null;
  readonly #box = { minX: 0, minY: 0, maxX: 0, maxY: 0 };

  show(picture: ClipPicture | null): void {
    if (picture === this.picture) return;
    this.picture = picture;
    this.texture = picture?.texture ?? Texture.EMPTY;
    this.onViewUpdate();
  }

  override get visualBounds(): { minX: number; minY: number; maxX: number; maxY: number } {
    const { picture } = this;
    const box = this.#box;

    box.minX = picture?.x ?? 0;
    box.minY = picture?.y ?? 0;
    box.maxX = box.minX + (picture?.width ?? 0);
    box.maxY = box.minY + (picture?.height ?? 0);
    return box;
  }
}

const matrix = new Matrix();

/** Shows frames that are put together of pieces. */
class PieceView extends Container<Sprite> {
  picture: ClipPicture | null = null;
  #fade: AlphaFilter | null = null;

  /** It fades as one picture, or its pieces would show through each other. Only as long as it fades does that cost. */
  override get alpha(): number {
    return this.#fade?.alpha ?? super.alpha;
  }
  override set alpha(value: number) {
    const fades = value > 0 && value < 1 && page.canvas !== null;
    super.alpha = fades ? 1 : value;
    if (fades && this.#fade) {
      this.#fade.alpha = value;
      this._onUpdate(); // or a still picture wouldn't be drawn anew
    } else if (fades) this.filters = [(this.#fade = new AlphaFilter({ alpha: value, resolution: 'inherit' }))];
    else if (this.#fade) {
      this.filters = [];
      this.#fade.destroy();
      this.#fade = null;
    }
  }

  show(picture: ClipPicture | null): void {
    if (picture === this.picture) return;
    this.picture = picture;
    const pieces = picture?.pieces ?? [];
    while (this.children.length < pieces.length) this.addChild(new Sprite(Texture.EMPTY));
    this.children.forEach((sprite, at) => {
      const piece = pieces[at];
      // Hidden ones stay in the renderer's list: to build that anew costs more.
      sprite.alpha = piece ? 1 : 0;
      if (!picture) sprite.texture = Texture.EMPTY; // the art may be about to be freed
      if (!piece) return;
      const [texture, ...put] = piece;
      sprite.texture = texture;
      sprite.setFromMatrix(matrix.set(...put));
    });
  }
}

const playing = new Set<MovieClip>();
ticker.addStepper((ms) => {
  for (const clip of [...playing]) clip.advance(ms);
});

/**
 * Plays drawn frames, which count from 1, while it is on the stage. It may exist, be told to play and to stop before
 * its art has come. Announces "frameEvent" with a name, "loop" at the end of each pass, and "complete" after the last.
 */
export class MovieClip extends Node {
  declare view: FrameSprite | PieceView;
  #clip: ClipData | null = null;
  #frame = 1;
  #spent = 0;
  #running = false;
  #times = -1;
  #first = 1;
  #last = 0;
  #rate = 0;
  /** From the frames that are counted to those of the take that is shown. */
  #take = 0;
  readonly #use = new ArtUse(this);
  /** What to do once the art has come. */
  #due: { at: number | string; times: number } | null = null;

  constructor() {
    super(new FrameSprite());
  }

  static get playingCount(): number {
    return playing.size;
  }

  get movieClipData(): ClipData | null {
    return this.#clip;
  }
  set movieClipData(data: ClipData | null) {
    if (data === this.#clip) return;
    this.#clip = data;
    this.#use.set(this.stage ? this.#sheet : null);
    const due = this.#due;

    this.#first = 1;
    this.#last = data?.frames.length ?? 0;
    this.#frame = Math.min(this.#frame, Math.max(1, this.#last));
    this.#take = 0;
    const inPieces = !!data?.frames.some((one) => one?.pieces);
    if (data && inPieces !== this.view instanceof PieceView)
      this.swapView(inPieces ? new PieceView() : new FrameSprite());
    this.#draw();
    if (data && due) this.playFrom(due.at, due.times);
  }

  get #sheet(): Texture | null {
    return this.#clip?.frames.find((one) => one)?.texture ?? null;
  }
  /** Its art is about to be freed. */
  forget(): void {
    this.movieClipData = null;
  }

  /** Frames a second; 0 for the clip's own. */
  get frameRate(): number {
    return this.#rate || this.#clip?.fps || 0;
  }
  set frameRate(value: number) {
    this.#rate = value;
  }
  get currentFrame(): number {
    return this.#frame;
  }
  get totalFrames(): number {
    return this.#clip?.frames.length ?? 0;
  }
  get frameLabels(): readonly FrameLabel[] {
    return this.#clip?.labels ?? [];
  }
  get playing(): boolean {
    return this.#running || this.#due !== null;
  }

  /** Goes on from the current frame; 0 times or fewer means for ever. */
  play(times = -1): void {
    this.playFrom(this.#frame, times);
  }

  /** From a frame on, or the frames of a label only. A label that isn't there changes nothing and gives false. */
  playFrom(at: number | string, times = -1): boolean {
    if (!this.#clip) {
      this.#due = { at, times };
      return true;
    }
    this.#due = null;
    if (typeof at === 'string') {
      const label = this.#clip.labels.find((one) => one.name === at);
      if (!label) return false;
      this.#first = label.first;
      this.#last = label.last;
      this.#frame = label.first;
    } else {
      if (at < this.#first || at > this.#last) [this.#first, this.#last] = [1, this.totalFrames];
      this.#frame = Math.max(1, Math.min(at, this.totalFrames));
    }
    this.#times = times;
    this.#spent = 0;
    this.#take = 0;
    this.#running = true;
    if (this.stage) playing.add(this);
    this.#draw();
    this.#tell();
    return true;
  }

  stopAt(at: number | string): void {
    this.stop();
    this.#take = 0;
    const frame = typeof at === 'string' ? this.#clip?.labels.find((one) => one.name === at)?.first : at;
    this.#frame = Math.max(1, Math.min(frame ?? this.#frame, this.totalFrames || Infinity));
    this.#draw();
  }

  stop(): void {
    this.#running = false;
    this.#due = null;
    playing.delete(this);
  }

  #draw(): void {
    this.view.show(this.#clip?.frames[this.#frame + this.#take - 1] ?? null);
  }

  #nextTake(): number {
    const first = this.#first;
    const other = this.#clip?.labels.find((one) => one.first === first && one.last === this.#last)?.other;
    return other && Math.random() * TAKES < 1 ? other - first : 0;
  }

  #tell(): void {
    const name = this.#clip?.events.get(this.#frame);
    if (name) this.dispatchEventWith('frameEvent', false, name);
  }

  advance(ms: number): void {
    const clip = this.#clip;

    if (!clip || !this.#running) return;
    this.#spent += (ms * this.frameRate) / 1000;
    const before = this.#frame;
    while (this.#spent >= 1) {
      this.#spent -= 1;
      if (this.#frame < this.#last) this.#frame += 1;
      else {
        // The last frame has been seen for its whole time: one pass is over.
        const first = this.#first;
        const last = this.#last;

        const ends = this.#times > 0 && --this.#times === 0;
        if (ends) this.stop();
        else {
          this.#frame = first;
          this.#take = this.#nextTake();
        }
        this.dispatchEventWith('loop');
        if (ends) {
          if (!this.#running) this.dispatchEventWith('complete');
          break;
        }
        // A listener may have started something else, or replaced the art.
        if (!this.#running || this.#clip !== clip || this.#first !== first || this.#last !== last) return;
        if (first === last) this.#spent = 0;
      }
      this.#tell();
      if (!this.#running || this.#clip !== clip) return;
    }
    if (this.#frame !== before) this.#draw();
  }

  override onAdded(): void {
    const sheet = this.#sheet;

    if (sheet && isGone(sheet)) this.forget();
    else this.#use.set(sheet);
    if (this.#running) playing.add(this);
  }
  override onRemoved(): void {
    this.#use.set(null);
    playing.delete(this);
  }

  /** Of the picture now shown. */
  override get measuredWidth(): number {
    return this.view.picture?.width ?? 0;
  }
  override get measuredHeight(): number {
    return this.view.picture?.height ?? 0;
  }
  override holds(x: number, y: number): boolean {
    const { picture } = this.view;
    return (
      !!picture && x >= picture.x && y >= picture.y && x < picture.x + picture.width && y < picture.y + picture.height
    );
  }
}

defineKind('clip', MovieClip);
