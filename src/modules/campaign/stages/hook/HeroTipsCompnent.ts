/*
 * Shows one speech bubble that hangs on the hero who speaks, grows, stays and shrinks away again.
 * `showTips` starts with `dispose`, so a bubble still busy with one hero can move straight to
 * another. Its timer leads to `hideTips`, and `leave` takes it down early when the hero goes.
 */
import { defineClass } from '#core/classes';
import { BaseMessagesList } from '#data/BaseMessagesList';
import * as words from '#data/words';
import { after, cancel } from '#engine/clock';
import { Component } from '#engine/Component';
import { Ease } from '#engine/ease';
import type { Parts } from '#engine/parts';
import { Tween } from '#engine/Tween';
import type { HeroTipsSkin } from './HeroTipsSkin';
import type { ZhanDisplay } from './ZhanDisplay';

const FIRST_TEXT = words.ourLootIsIn365000;
const TEXTS = 8;
const SHOWN = 4000;
const GROW = 500;
/** From the edges of the bubble to its text, above and below together. */
const ROOM = 30;

export interface HeroTipsCompnent extends Parts<typeof HeroTipsSkin> {}

/** What a hero of the idle battle says: one bubble for all of them. */
export class HeroTipsCompnent extends Component {
  private next = 0;
  private hideTimer = 0;

  constructor() {
    super('HeroTipsSkin');
    this.takesTouch = this.childrenTakeTouch = false;
    // The origin lies at the tip of the tail, so the bubble grows out of that point.
    this.originX = 42;
    this.originY = 104;
  }

  showTips(hero: ZhanDisplay): void {
    this.dispose();
    this.descTxt.text = BaseMessagesList.getMessage(FIRST_TEXT + this.next);
    // The offset runs from 0 to 7 and then begins at 0 again.
    this.next = (this.next + 1) % TEXTS;
    this.bg.height = this.descTxt.height + ROOM;
    this.x = 42;
    // For a skin 104 high and a hero of 100 this gives -70.
    this.y = 134 - hero.m_height - this.skin.height;
    this.scaleX = this.scaleY = 0;
    hero.addChild(this);
    Tween.of(this).to({ scaleX: 1, scaleY: 1 }, GROW, Ease.sineOut);
    // The four seconds include the half second of growing.
    this.hideTimer = after(SHOWN, this.hideTips, this);
  }

  hideTips(): void {
    cancel(this.hideTimer);
    this.hideTimer = 0;
    Tween.removeAll(this);
    Tween.of(this)
      .to({ scaleX: 0, scaleY: 0 }, GROW, Ease.sineOut)
      .call(() => this.parent?.removeChild(this));
  }

  /** The speaker leaves the field. */
  leave(hero: ZhanDisplay): void {
    if (this.parent === hero) this.dispose();
  }

  dispose(): void {
    cancel(this.hideTimer);
    this.hideTimer = 0;
    Tween.removeAll(this);
    this.parent?.removeChild(this);
  }
}
defineClass('HeroTipsCompnent', HeroTipsCompnent);
