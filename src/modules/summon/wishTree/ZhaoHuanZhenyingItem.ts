import { UIEffect } from '#core/UIEffect';
import { after, cancel } from '#engine/clock';
import { Ease, type EaseFunction } from '#engine/ease';
import { Group } from '#engine/Group';
import { Picture } from '#engine/Picture';
import { Tween } from '#engine/Tween';
import { XuyuanUtil } from './XuyuanUtil';

const PLACES = XuyuanUtil.posArr.length;
const MOVE = 500;
/** Its light comes when the ring has come to rest. */
const LIGHT = 1000;

/** An element on its way around the tree. */
export class ZhaoHuanZhenyingItem extends Group {
  readonly img = new Picture();
  private zhenyingUiEffect: UIEffect | null = null;
  private readonly lighting: number;

  /** `spot`: its place from 1 on, which is the front. */
  constructor(
    readonly element: number,
    public spot: number,
  ) {
    super();
    Object.assign(this.img, { source: `smsj_${element}`, originX: 83, originY: 83 });
    this.addChild(this.img);
    this.setScale(this.place[2]);
    this.lighting = after(LIGHT, () => this.addEffect(element));
  }

  get place(): (typeof XuyuanUtil.posArr)[number] {
    return XuyuanUtil.posArr[this.spot - 1] ?? [0, 0, 1];
  }

  setScale(scale: number): void {
    for (const part of [this.img, this.zhenyingUiEffect]) {
      if (!part) continue;
      Tween.removeAll(part);
      Tween.of(part).to({ scaleX: scale, scaleY: scale, alpha: 1 }, MOVE);
    }
  }
  /** The light appears as large as the element is. */
  setScale2(scale: number): void {
    const light = this.zhenyingUiEffect;
    if (!light) return;
    light.setScale(scale);
    light.alpha = 0.1;
    Tween.of(light).to({ alpha: 1 }, 800);
  }
  addEffect(element: number): void {
    this.zhenyingUiEffect = Object.assign(new UIEffect(`ui_${1054 + element}`, -1), { x: 2, y: 2 });
    this.addChild(this.zhenyingUiEffect);
    this.setScale2(this.place[2]);
  }

  leftGo(): void {
    this.spot = this.spot === 1 ? PLACES : this.spot - 1;
    this.changePos();
  }
  rightGo(): void {
    this.spot = (this.spot % PLACES) + 1;
    this.changePos();
  }
  changePos(): void {
    const [x, y, scale] = this.place;
    this.go(x, y, MOVE);
    this.setScale(scale);
  }
  go(x: number, y: number, ms: number, ease?: EaseFunction): void {
    Tween.removeAll(this);
    Tween.of(this).to({ x, y }, ms, ease ?? Ease.linear);
  }

  dispose(): void {
    cancel(this.lighting);
    Tween.removeAll(this);
    Tween.removeAll(this.img);
    if (this.zhenyingUiEffect) Tween.removeAll(this.zhenyingUiEffect);
    this.zhenyingUiEffect?.dispose();
    this.parent?.removeChild(this);
  }
}
