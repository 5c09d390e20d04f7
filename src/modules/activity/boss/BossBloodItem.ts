import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { BloodTypeCons } from '#data/enums';
import { Ease } from '#engine/ease';
import { Group } from '#engine/Group';
import type { Node } from '#engine/Node';
import { Picture } from '#engine/Picture';
import { Tween } from '#engine/Tween';

const ART = 'wonderfulAct_atlas_json.act_';
const sets: Readonly<Record<number, string>> = {
  [BloodTypeCons.BAOJI]: 'battle_b',
  [BloodTypeCons.PUTONG]: 'battle_p',
};

/** What a blow has taken, rising from an event's boss. */
export class BossBloodItem extends Group {
  private kind: number = BloodTypeCons.PUTONG;
  private side = 1;
  private readonly sign = new Picture();
  private digits: Group | null = null;
  private done: ((item: BossBloodItem) => void) | null = null;

  constructor() {
    super();
    this.takesTouch = this.childrenTakeTouch = false;
    this.layout = { kind: 'horizontal', gap: 0, align: 'center' };
    this.addChild(this.sign);
  }

  /** With the direction -1 it flies to the right. */
  init(_target: Node, direction: number, value: number, kind: number, done: (item: BossBloodItem) => void): void {
    const art = ART + (sets[kind] ?? 'battle_p');
    this.kind = kind;
    this.side = -direction;
    this.done = done;
    this.sign.source = `${art}_sub`;
    this.digits = this.addChild(App.BitmapNumber.createNumPic(Math.abs(value), art, -5));
    this.scaleX = this.scaleY = this.alpha = 1;
    this.originX = this.width / 2;
    this.originY = this.height / 2;
  }

  play(): void {
    const { x, y, side } = this;
    const tween = Tween.of(this);
    if (this.kind === BloodTypeCons.BAOJI) {
      this.scaleX = this.scaleY = 0.8;
      tween
        .to({ scaleX: 1.2, scaleY: 1.2, y: y - 60 }, 300, Ease.backOut)
        .to({ scaleX: 0.5, scaleY: 0.5, alpha: 0 }, 500);
    } else {
      this.scaleX = this.scaleY = 0.5;
      tween
        .to({ scaleX: 1, scaleY: 1, x: x + 40 * side, y: y - 20 }, 300, Ease.backOut)
        .set({ scaleX: 0.9, scaleY: 0.9 })
        .to({ x: x + 90 * side, y: y - 80, alpha: 0.1 }, 600, Ease.sineOut);
    }
    tween.call(this.tweenOver, this);
  }

  tweenOver(): void {
    Tween.removeAll(this);
    this.sign.source = '';
    this.done?.(this);
  }

  /** Ready for its next use. */
  dispose(): void {
    Tween.removeAll(this);
    App.BitmapNumber.desstroyNumPic(this.digits);
    this.digits = this.done = null;
    this.sign.source = '';
    this.parent?.removeChild(this);
  }
}
defineClass('BossBloodItem', BossBloodItem);
