import { App } from '#core/App';
import { defineClass } from '#core/classes';
import type { NumberBox } from '#core/NumberBox';
import { ObjectPool } from '#core/ObjectPool';
import type { BagEntry } from '#data/BagData';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { ColorType } from '#data/ColorType';
import { GuideCons, ResType } from '#data/enums';
import { GameEvent } from '#data/GameEvent';
import { BaseArtifactList, BaseChipList, BaseItemList, BasePropList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import type { Parts } from '#engine/parts';
import { JSUtil } from '#platform/JSUtil';
import type { GoodsCell } from '#ui/cells/GoodsCell';
import { PopUp } from '#ui/PopUp';
import type { BagController } from './BagController';
import { takeCell } from './BagRows';
import type { BagCallSkin, BagSellSkin, BagUseSkin } from './BagSkins';
import type { FragCell } from './FragCell';

type Item = readonly [entry: BagEntry, type: number];
/** The step of the tutorial that ends with a composed hero. */
const COMPOSING = GuideCons.GUIDE5 + 1;

interface QuantityView extends Parts<typeof BagUseSkin> {}

/** Asks for how many of an item something shall be done. */
abstract class QuantityView extends PopUp<BagController> {
  protected readonly hasTens: boolean = false;
  protected override readonly grows = false;
  protected override readonly shrinks = false;
  protected item: Item = [[0, 0], 0];
  protected cell: GoodsCell | FragCell | null = null;

  protected abstract most(): number;
  /** False when it can't be done now: the window stays. */
  protected abstract confirm(count: number): boolean;
  protected countChanged(_count: number): void {}

  override initUI(): void {
    super.initUI();
    this.numBox.initComponent(false, this.hasTens);
    this.numBox.addEventListener(GameEvent.NUMBERBOX_CHANGE, () => this.countChanged(this.numBox.getValue()));
    this.whenReady(this.okBtn, () => {
      const count = this.numBox.getValue();
      if (count <= 0 || !this.confirm(count)) return;
      App.ViewManager.close(ViewConst.BagTipsView);
      this.leaveAtOnce();
    });
  }

  override open(what: Item | BagEntry): void {
    super.open();
    // Packs come without their kind.
    const item: Item = Array.isArray(what[0]) ? (what as Item) : [what as BagEntry, ResType.Prop];
    this.item = item;
    const [entry, type] = item;
    this.cell = ObjectPool.giveBack(this.cell);
    this.cell = this.cellPos.addChild(takeCell(entry, type));
    const most = this.most();
    this.numBox.setOption(1, most);
    this.numBox.setValue(most);
    this.countChanged(most);
  }
  override close(): void {
    super.close();
    JSUtil.hideBottomUIMenu();
    this.cell = ObjectPool.giveBack(this.cell);
  }
}

const prices: Record<number, (id: number) => number | undefined> = {
  [ResType.Equipment]: (id) => BaseItemList.getInfo(id)?.item_price,
  [ResType.Prop]: (id) => BasePropList.getInfo(id)?.sell_price,
  [ResType.Artifact]: (id) => BaseArtifactList.getInfo(id)?.artifact_price,
};

export interface BagSellView extends Parts<typeof BagSellSkin> {
  numBox: NumberBox;
}
export class BagSellView extends QuantityView {
  protected readonly skinFile = 'BagSellSkin';

  protected most(): number {
    return this.item[0][1];
  }
  protected override countChanged(count: number): void {
    const [[id], type] = this.item;
    this.priceTxt.text = App.MathUtils.numberStr(count * (prices[type]?.(id) ?? 0));
  }
  protected confirm(count: number): boolean {
    const [[id], type] = this.item;
    return this._controller.proxy.req10227(type, id, count);
  }
}

/** Opens gift packs, several at once. */
export class BagUseView extends QuantityView {
  protected readonly skinFile = 'BagUseSkin';
  protected override readonly hasTens = true;

  protected most(): number {
    return this.item[0][1];
  }
  protected confirm(count: number): boolean {
    return this._controller.proxy.req14603(this.item[0][0], count);
  }
}

export interface BagCallView extends Parts<typeof BagCallSkin> {
  numBox: NumberBox;
}
/** Makes heroes, artifacts or skins of fragments. */
export class BagCallView extends QuantityView {
  protected readonly skinFile = 'BagCallSkin';

  private get row() {
    return BaseChipList.getInfo(this.item[0][0]);
  }
  protected most(): number {
    return Math.floor(this.item[0][1] / (this.row?.collect_num ?? Infinity));
  }
  protected override countChanged(count: number): void {
    (this.cell as FragCell | null)?.updateNum(count * (this.row?.collect_num ?? 0));
  }

  override open(item: Item): void {
    super.open(item);
    this.nameTxt.visible = true;
    this.nameTxt.text = BaseMessagesList.getMessage(this.row?.chip_name ?? 0);
    this.nameTxt.color = ColorType.getColorByQuality(this.row?.chip_quality ?? 1);
    if (App.GuideUtils.currGuideId !== COMPOSING) return;
    App.GuideUtils.forbidTouch();
    this.later(500, () => App.GuideUtils.show(null, this, this.okBtn));
  }
  protected confirm(count: number): boolean {
    if (!this._controller.proxy.req10607(this.item[0][0], count)) return false;
    if (App.GuideUtils.currGuideId === COMPOSING) App.GuideUtils.saveGuide(GuideCons.GUIDE7);
    return true;
  }
  protected override leave(): void {
    if (App.GuideUtils.currGuideId !== COMPOSING) super.leave();
  }
}
defineClass('BagSellView', BagSellView);
defineClass('BagUseView', BagUseView);
defineClass('BagCallView', BagCallView);
