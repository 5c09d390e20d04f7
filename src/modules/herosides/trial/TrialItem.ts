import { effects } from '#core/effects';
import { BitmapNumber } from '#core/BitmapNumber';
import { UIEffect } from '#core/UIEffect';
import { Component } from '#engine/Component';
import type { Parts } from '#engine/parts';
import { Tween } from '#engine/Tween';
import { float } from './trialMap';
import type { BoxItemSkin, TrialItemSkin } from './TrialSkins';

const numbers = new BitmapNumber();
const ATLAS = 'herotrial_atlas_json.yongzhefuben_dizuo';

export interface TrialItem extends Parts<typeof TrialItemSkin> {}

/** A gate on the map: passed, the next one, or still closed. */
export class TrialItem extends Component {
  private light: UIEffect | null = null;

  constructor(
    readonly checkpoint: number,
    private readonly isNumbered: boolean,
  ) {
    super('TrialItemSkin');
    const number = numbers.createNumPic(checkpoint, 'herotrial_num', -4);
    this.numC.layout = { kind: 'horizontal', pack: 'center' };
    this.numC.addChild(number);
    Object.assign(this.numC, { scaleX: 0.6, scaleY: 0.6, x: 11 + (checkpoint < 10 ? 2.5 : 5), y: 17 });
  }

  show(current: number, isAllPassed: boolean): void {
    const { checkpoint, floatC } = this;
    const isNow = !isAllPassed && checkpoint === current;
    const isOpen = isAllPassed || checkpoint <= current;
    this.baseImg.source = isOpen ? ATLAS : `${ATLAS}_gray`;
    this.passedImg.visible = isOpen && !isNow;
    this.nowImg.visible = this.glowImg.visible = isNow;
    this.numC.visible = isOpen && this.isNumbered;
    if (isNow === Boolean(this.light)) return;
    this.still();
    if (!isNow) return;
    float(floatC, 10);
    this.light = Object.assign(new UIEffect(effects.gateSun, -1), { x: 27, y: 28 });
    this.light.setScale(1.5);
    this.effC.addChild(this.light);
  }

  private still(): void {
    Tween.removeAll(this.floatC);
    this.floatC.y = 0;
    this.light?.dispose();
    this.light = null;
  }

  dispose(): void {
    this.still();
    this.parent?.removeChild(this);
  }
}

export interface BoxItem extends Parts<typeof BoxItemSkin> {}

/** A chest that belongs to a gate. */
export class BoxItem extends Component {
  constructor(readonly checkpoint: number) {
    super('BoxItemSkin');
  }

  show(state: number): void {
    this.openImg.visible = state === 2;
    this.closeImg.visible = state !== 2;
  }
}
