import type { Button } from '#engine/Button';
import { after, cancel } from '#engine/clock';
import { Component } from '#engine/Component';
import { attempt } from '#engine/events';
import type { Group } from '#engine/Group';
import type { Label } from '#engine/Label';
import type { Picture } from '#engine/Picture';
import { RectShape } from '#engine/shapes';
import { TouchEvent } from '#engine/touch';
import { Tween } from '#engine/Tween';
import { App } from './App';
import { defineClass, peerOf } from './classes';
import { LoadingLangUtil } from './LoadingLangUtil';
import { Silence } from './Silence';
import { tryAgain } from './toast';

/** After this long the player may do without what loads, in milliseconds. */
const WAY_OUT = 5000;
const LOOK = 1000;

/**
 * While art loads nothing takes a tap: a second one would close again what the first one opens. What loads quickly
 * doesn't make the small wheel flicker; what takes long can be given up.
 */
export class EasyLoading extends Component {
  declare wheelImg?: Picture;
  declare slowC?: Group;
  declare slowTxt?: Label;
  declare cancelBtn?: Button;
  private readonly backdrop = Object.assign(new RectShape(), { fillAlpha: 0 });
  /** Who waits, and what is done without. */
  private readonly waiting = new Map<unknown, (() => void) | undefined>();
  private delay = 0;
  private watch = 0;
  /** How long the last who came has waited. */
  private waited = 0;
  private silence = new Silence();

  /** Several may load at once: it stays until all of them have come. Some can't be given up. */
  showLoading(who: unknown = this, giveUp?: () => void): void {
    this.waiting.set(who, giveUp);
    this.waited = 0;
    this.silence = new Silence();
    if (this.stage) return;
    const stage = App.StageUtils.getStage();
    Object.assign(this.backdrop, { width: stage.width, height: stage.height });
    this.addChildAt(this.backdrop, 0);
    stage.addChild(this);
    this.delay = after(150, this.appear, this);
    this.watch = after(LOOK, this.look, this);
  }

  private look(): void {
    this.watch = after(LOOK, this.look, this);
    this.waited += LOOK;
    const canGiveUp = [...this.waiting.values()].some(Boolean);
    if (this.slowC) this.slowC.visible = canGiveUp && this.waited >= WAY_OUT;
    if (!this.silence.tick() || !canGiveUp) return;
    this.giveUp();
    tryAgain();
  }

  private giveUp(): void {
    for (const [who, giveUp] of [...this.waiting]) {
      if (!giveUp) continue;
      this.hideLoading(who);
      attempt(giveUp); // the others get away as well
    }
  }

  private appear(): void {
    this.delay = 0;
    this.skinName = 'SmallLoadingSkin';
    const { backdrop, skin } = this;
    this.addChildAt(backdrop, 0); // the button lies above it
    this.x = Math.floor((backdrop.width - skin.width) / 2);
    this.y = Math.floor((backdrop.height - skin.height) / 2);
    Object.assign(backdrop, { x: -this.x, y: -this.y });
    this.sayBeforeLogin();
    this.cancelBtn?.addEventListener(TouchEvent.TAP, this.giveUp, this);
    if (this.wheelImg) Tween.of(this.wheelImg, { loop: true }).set({ rotation: 0 }).to({ rotation: 359 }, 1000);
  }

  /** The game's texts come only with the login. */
  private sayBeforeLogin(): void {
    const { slowTxt, cancelBtn } = this;
    if (!slowTxt || !cancelBtn || peerOf('BaseMessagesList').getMessage?.(slowTxt.msg)) return;
    slowTxt.text = LoadingLangUtil.connect_server;
    cancelBtn.label = LoadingLangUtil.cancel;
  }

  /** Another account begins: nobody waits for what the last one wanted. */
  endAll(): void {
    this.waiting.clear();
    this.hideLoading();
  }

  hideLoading(who: unknown = this): void {
    this.waiting.delete(who);
    if (this.waiting.size) return;
    cancel(this.delay);
    cancel(this.watch);
    this.delay = this.watch = 0;
    Tween.removeAll(this.wheelImg);
    this.parent?.removeChild(this);
    this.skinName = '';
    Object.assign(this, { x: 0, y: 0 });
    Object.assign(this.backdrop, { x: 0, y: 0 });
  }

  /** The wheel tells no numbers. */
  setProgress(_value: number, _max: number): void {}
}
defineClass('EasyLoading', EasyLoading);

/** The same wheel while the server is slow to answer: the player may do something else meanwhile. */
export class AnswerLoading extends EasyLoading {
  override takesTouch = false;
  override childrenTakeTouch = false;
}
defineClass('AnswerLoading', AnswerLoading);
