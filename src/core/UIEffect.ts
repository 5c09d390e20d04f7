import { effects } from './effects';
import { MovieClip } from '#engine/MovieClip';
import type { Box } from '#engine/Node';
import { App } from './App';
import { defineClass } from './classes';

/** A light, a flash, a glow: loads its own art, plays and takes itself away. */
export class UIEffect extends MovieClip {
  effectPngUrl = '';
  effectJsonUrl = '';
  needKeep: boolean;
  frameRateSelf = 0;
  isLoadOver = false;

  constructor(
    public res: string,
    public mcPlayTimes = -1,
    public callfunc: ((...args: never[]) => void) | null = null,
    public loadCompfunc: ((...args: never[]) => void) | null = null,
    keep = false,
    public thisObj: unknown = null,
  ) {
    super();
    this.needKeep = keep;
    this.takesTouch = false;
    this.load();
  }

  private load(): void {
    const { res } = this;
    this.effectPngUrl = `${res}_png`;
    this.effectJsonUrl = `${res}_json`;
    App.RESDestroyMgr.add(this.effectPngUrl);
    const shown = (): void => {
      if (this.res === res) this.loadComplete();
    };
    App.ResourceUtils.loadResource([this.effectPngUrl, this.effectJsonUrl], [], shown, null, this);
  }

  /** Its frames are small and aren't counted, but a screen may count them for itself. */
  private release(): void {
    App.ResourceUtils.leave(this);
    if (!App.RESDestroyMgr.isNoRemove(this.res)) App.RESDestroyMgr.remove(this.effectPngUrl);
    this.effectPngUrl = this.effectJsonUrl = '';
  }

  loadComplete(): void {
    if (!this.res) return;
    this.movieClipData = App.ResourceUtils.getMCDataByHeroNo(this.res);
    // Frames around cells keep step with each other.
    this.playFrom(this.res === effects.steadyGoldFrame ? Math.max(1, App.HeroData.currFrame) : 1, this.mcPlayTimes);
    if (this.frameRateSelf) this.frameRate = this.frameRateSelf;
    this.loadCompfunc?.call(this.thisObj);
    if (!this.needKeep) this.addEventListener('complete', this.dispose, this);
    this.isLoadOver = true;
    // Art that can't be had ends at once, or whoever waits for the end would wait for ever.
    if (!this.movieClipData && this.mcPlayTimes > 0 && !this.needKeep) this.dispose();
  }

  /** Plays another effect in this one's place. */
  changeEffectRes(res: string): void {
    if (res === this.res) return;
    this.release();
    this.res = res;
    this.load();
  }

  setframeRateSelf(rate: number): void {
    if (rate) this.frameRate = this.frameRateSelf = rate;
  }

  setScale(scale: number): void {
    this.scaleX = this.scaleY = scale;
  }

  dispose(): void {
    if (!this.res) return;
    this.release();
    this.mcPlayTimes = -1;
    this.frameRateSelf = this.frameRate = 0;
    this.res = '';
    const { callfunc, thisObj } = this;
    this.callfunc = null;
    callfunc?.call(thisObj);
    this.removeEventListener('complete', this.dispose, this);
    this.stop();
    this.parent?.removeChild(this);
    this.movieClipData = null;
    this.needKeep = this.isLoadOver = false;
  }
}
defineClass('UIEffect', UIEffect);

/** Glitter on a button that leads on, behind its words. */
export function glitterOn(button: Box): UIEffect {
  const light = new UIEffect(effects.goldTwinkle, -1);
  Object.assign(light, { x: button.width / 2, y: button.height / 2 });
  return button.addChildAt(light, 1);
}
