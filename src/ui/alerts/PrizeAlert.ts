import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ComponentBase } from '#core/ComponentBase';
import { GlobalData } from '#core/GlobalData';
import { ObjectPool } from '#core/ObjectPool';
import type { PrizeVo } from '#data/PrizeVo';
import { ResType } from '#data/enums';
import { clock } from '#engine/clock';
import type { Label } from '#engine/Label';
import type { Box } from '#engine/Node';
import { Tween } from '#engine/Tween';
import type { PrizeCell } from '#ui/cells/PrizeCell';

/** A reward's name beside its cell. */
export class PrizeItem extends ComponentBase {
  declare itemTxt: Label;
  created = 0;

  constructor() {
    super('PrizeItemSkin');
    this.takesTouch = this.childrenTakeTouch = false;
  }

  setData(vo: PrizeVo): void {
    this.itemTxt.text = vo.name;
    const cell = ObjectPool.pop<PrizeCell>('PrizeCell');
    cell.tapShowTip = false;
    cell.initView();
    cell.vo = vo;
    cell.showHideNumTxt(vo.type !== ResType.Avatar);
    Object.assign(cell, { scaleX: 0.7, scaleY: 0.7, x: 56, y: 8 });
    this.addChild(cell);
    this.pushOneCell(cell);
  }

  dispose(): void {
    Tween.removeAll(this);
    this.popAllCell();
    this.parent?.removeChild(this);
  }
}
defineClass('PrizeItem', PrizeItem);

/** Rewards that float up one by one and fade together. */
export class PrizeAlert {
  private items: PrizeItem[] = [];

  constructor(private readonly home: Box) {}

  show(vo: PrizeVo, container = this.home): void {
    const item = ObjectPool.pop<PrizeItem>('PrizeItem');
    item.setData(vo);
    const stage = App.StageUtils.getStage();
    const base = (stage.height - 1136) / 2 + 350;
    const size = GlobalData.isPad ? 0.8 : 1;
    Object.assign(item, {
      alpha: 1,
      originX: item.width / 2,
      originY: item.height / 2,
      x: Math.trunc(stage.width / 2),
      y: base + (GlobalData.isPad ? 60 : 100),
      scaleX: size,
      scaleY: size,
      created: clock.now(),
    });
    container.addChild(item);
    Tween.of(item).to({ y: base }, 800);
    this.items.push(item);
  }

  update(): void {
    const newest = this.items.at(-1);
    if (!newest) return;
    const now = clock.now();
    for (const item of this.items) if (now - item.created > 800) item.alpha = Math.max(0, item.alpha - 0.04);
    if (newest.alpha <= 0) this.dispose();
  }

  dispose(): void {
    for (const item of this.items) ObjectPool.giveBack(item);
    this.items = [];
  }
}
