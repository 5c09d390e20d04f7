import { pause, onHold } from '#core/taps';
import { DragonBonesTool } from '#core/DragonBonesTool';
import { GlobalData } from '#core/GlobalData';
import { after, cancel } from '#engine/clock';
import { Ease } from '#engine/ease';
import type { Group } from '#engine/Group';
import type { Node } from '#engine/Node';
import { TouchEvent } from '#engine/touch';
import { Tween } from '#engine/Tween';
import { XuyuanUtil } from './XuyuanUtil';
import { ZhaoHuanZhenyingItem } from './ZhaoHuanZhenyingItem';

const ELEMENTS = [1, 2, 3, 4, 5];
const GUARD = 600;
const [SORT, TURNED] = [500, 550];
/** A finger turns the ring once it has gone so far. */
const SWIPE = 50;
/** Where the elements burst to when the screen opens. */
const [BURST_Y, BURST] = [490, [330, 486, 750, -126, 153]] as const;

/** Five elements around the tree. The wish goes to the one in front. */
export class ElementRing {
  private itemArr: ZhaoHuanZhenyingItem[] = [];
  private figure: DragonBonesTool | null = null;
  private readonly mayTurn = pause(GUARD);
  private timers: number[] = [];
  /** Where a finger began to push. */
  private from: number | null = null;

  /** `turned` runs when another element has come to the front. */
  constructor(
    private readonly home: Group,
    private readonly turned: () => void,
  ) {
    onHold(home, (isHeld, { stageX }) => (this.from = isHeld ? stageX : null));
    home.addEventListener(TouchEvent.MOVE, this.push, this);
  }
  private push({ stageX }: TouchEvent): void {
    const way = this.from === null ? 0 : stageX - this.from;
    if (Math.abs(way) <= SWIPE) return;
    this.from = null;
    if (way > 0) this.leftHandler();
    else this.rightHandler();
  }

  /** The elements burst out of the front and find their places. */
  open(): void {
    this.dispose();
    XuyuanUtil.curZhenying = 1;
    this.itemArr = ELEMENTS.map((element) => this.home.addChild(new ZhaoHuanZhenyingItem(element, element)));
    this.setDragon();
    this.itemArrSort();
    const [front] = XuyuanUtil.posArr;
    this.itemArr.forEach((item, at) => {
      const [x, y] = GlobalData.PLAY_UI_Effect ? (front ?? item.place) : item.place;
      Object.assign(item, { x, y });
      if (GlobalData.PLAY_UI_Effect) item.go(BURST[at] ?? x, BURST_Y, 200, Ease.sineIn);
    });
    if (GlobalData.PLAY_UI_Effect)
      this.after(400, () => this.itemArr.forEach((item) => item.go(item.place[0], item.place[1], 500, Ease.sineIn)));
  }
  /** The tree itself. */
  private setDragon(): void {
    this.figure = this.home.addChild(new DragonBonesTool('summonnpc_1', 'animation'));
    Object.assign(this.figure, { x: 315, y: 850, takesTouch: false, childrenTakeTouch: false });
  }
  private hideBone(): void {
    this.figure?.dispose();
    this.figure = null;
  }
  private after(ms: number, fn: () => void): void {
    this.timers.push(after(ms, fn));
  }

  /** The next element comes to the front. */
  rightHandler(): void {
    this.turn(1);
  }
  /** The former one comes back. */
  leftHandler(): void {
    this.turn(-1);
  }
  private turn(way: 1 | -1): void {
    if (!this.mayTurn()) return;
    const { length } = ELEMENTS;
    XuyuanUtil.curZhenying = ((XuyuanUtil.curZhenying - 1 + way + length) % length) + 1;
    // Whoever goes to the back passes behind the figure.
    const leaving = this.itemArr.find(({ spot }) => spot === (way > 0 ? length : 2));
    if (leaving) this.home.addChildAt(leaving, 1);
    const go = way > 0 ? 'leftGo' : 'rightGo';
    for (const item of this.itemArr) item[go]();
    this.after(SORT, this.itemArrSort);
    this.after(TURNED, this.turned);
  }

  /** The two at the back stand behind the figure. */
  private readonly itemArrSort = (): void => {
    const order: (Node | null)[] = [...this.itemArr].sort((a, b) => a.place[1] - b.place[1]);
    order.splice(2, 0, this.figure);
    order.forEach((node, at) => node && this.home.addChildAt(node, at));
  };

  /** The elements fly apart; `done` runs when they have gone. */
  leave(done: () => void): void {
    for (const item of this.itemArr) {
      Tween.removeAll(item);
      Tween.of(item).to({ scaleX: 3, scaleY: 3, alpha: 0.1 }, 300, Ease.backOut);
    }
    this.after(300, done);
  }

  dispose(): void {
    for (const timer of this.timers) cancel(timer);
    this.timers = [];
    for (const item of this.itemArr) item.dispose();
    this.itemArr = [];
    this.hideBone();
  }
}
