import { App } from '#core/App';
import { DragonBonesTool } from '#core/DragonBonesTool';
import { clock } from '#engine/clock';
import { Box } from '#engine/Node';
import { resources } from '#engine/resources';
import { TouchEvent } from '#engine/touch';
import { BattleUtils } from '#modules/battle/api';

/** Between two taps that count. */
const TAP_GUARD = 1000;

type Recall = ((...args: never[]) => void) | null;

/** Whether art of this name is a figure of pieces. */
export const hasSkeleton = (art: string): boolean => resources.has(`${art}_tex_png`);

/** What figures on display have in common: their pieces, their voices, and the count on the art that they show. */
export abstract class ShowFigure extends Box {
  /** The name of the art in use. */
  res = '';
  isSound = false;
  protected db: DragonBonesTool | null = null;
  protected idle = 'idle';
  protected shown = 'show';
  protected lastTap = -Infinity;
  private voice = '';
  private secondSound = '';
  private counted = '';
  private recall: Recall = null;
  private recallOwner: unknown = null;

  constructor() {
    super();
    // The figure as a whole takes touches, so its user can switch them off.
    this.childrenTakeTouch = false;
  }

  setCompRecall(fn: Recall = null, owner: unknown = null): void {
    this.recall = fn;
    this.recallOwner = owner;
  }

  protected listen(): void {
    this.addEventListener(TouchEvent.TAP, this.onTap, this);
  }

  private onTap(): void {
    const now = clock.now();
    if (now - this.lastTap < TAP_GUARD) return;
    this.lastTap = now;
    this.tapped();
  }
  protected abstract tapped(): void;

  protected get isSkeleton(): boolean {
    return this.db?.parent === this;
  }

  /** Shows a figure of pieces. */
  protected showSkeleton(action: string | null, freeze: boolean): void {
    if (this.db) {
      this.db.action = action ?? '';
      this.db.dbPlayTimes = 0;
      this.db.changeRes(this.res, this.onLoop, this, action, freeze);
    } else this.db = new DragonBonesTool(this.res, action ?? '', 0, this.onLoop, this, freeze);
    this.addChild(this.db);
    this.useArt(`${this.res}_tex_png`);
    // Its feature frees it with the rest of what it has shown, once it closes.
    BattleUtils.addShowRes(this.res);
  }

  protected hideSkeleton(): void {
    if (this.db) this.removeChild(this.db);
  }

  private onLoop(): void {
    if (this.db && this.db.lastAction() !== this.idle) this.db.changeAction(this.idle);
    this.recall?.call(this.recallOwner);
  }

  /** Plays its show once; false when it has none or is at it. */
  playShow(): boolean {
    const { db } = this;
    if (!db || !this.isSkeleton || !db.hasAnimation(this.shown) || db.lastAction() === this.shown) return false;
    db.changeAction(this.shown, 1);
    return true;
  }

  /** Counts the art it shows from now on, and no longer what it showed before. */
  protected useArt(key: string): void {
    if (key === this.counted) return;
    if (key) App.RESDestroyMgr.add(key);
    if (this.counted) App.RESDestroyMgr.remove(this.counted);
    this.counted = key;
  }

  protected playVoice(key: string): void {
    this.voice = key;
    if (resources.has(key)) App.SoundManager.playEffect(key);
  }
  protected playSecond(key: string): void {
    App.SoundManager.stopEffect(key);
    App.SoundManager.playEffect(key);
    this.secondSound = key;
  }
  protected stopVoice(): void {
    if (this.voice) App.SoundManager.stopEffect(this.voice);
    this.voice = '';
  }
  protected stopSecond(): void {
    if (this.secondSound) App.SoundManager.stopEffect(this.secondSound);
    this.secondSound = '';
  }

  override holds(x: number, y: number): boolean {
    return this.isSkeleton && (this.db?.armature?.holds(x, y) ?? false);
  }

  /** Ready for another use, by whoever takes it from the pool next. */
  protected clear(): void {
    this.removeEventListener(TouchEvent.TAP, this.onTap, this);
    this.db?.dispose();
    this.useArt('');
    this.stopSecond();
    this.stopVoice();
    this.isSound = false;
    this.lastTap = -Infinity;
    this.res = '';
    this.parent?.removeChild(this);
    this.setCompRecall();
    // Whoever takes it out of the pool places it anew, or leaves it where new ones are.
    Object.assign(this, { x: 0, y: 0, scaleX: 1, scaleY: 1, alpha: 1, visible: true, takesTouch: true });
  }
}
