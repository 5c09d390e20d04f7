import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ObjectPool } from '#core/ObjectPool';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { PrizeParser } from '#data/PrizeParser';
import type { PrizeVo } from '#data/PrizeVo';
import { BasePropList, BasePropOptionalList } from '#data/tables';
import * as words from '#data/words';
import { Button } from '#engine/Button';
import type { Node } from '#engine/Node';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import type { PrizeCell } from '#ui/cells/PrizeCell';
import { PopUp } from '#ui/PopUp';
import type { BagSelectSkin } from './BagSkins';

/** Why the offer is shown. */
const CHOOSE = 1;
const PREVIEW_TITLE = words.rewardPreview21427;
/** How many may be taken, and the window's title, by the kind of the pack. */
const kinds: Record<number, readonly [limit: number, title: number]> = {
  20: [1, words.chooseReward314119],
  21: [2, words.chooseRewards314120],
  22: [3, words.chooseRewards314121],
};
const COLUMNS = 4;
const PITCH = 124;

export interface BagSelectView extends Parts<typeof BagSelectSkin> {}

/** What a pack offers: the player takes one, two or three of it. */
export class BagSelectView extends PopUp {
  protected readonly skinFile = 'BagSelectSkin';
  protected override readonly shrinks = false;
  protected override readonly isBig = true;
  private readonly offers = new Map<PrizeCell, number>();
  private chosen: number[] = [];
  private limit = 0;
  private isChoosing = false;

  override initUI(): void {
    super.initUI();
    this.whenReady(this.cancelBtn, () => this.leave());
    this.whenReady(this.okBtn, this.confirm);
    this.list.addEventListener(TouchEvent.TAP, this.onOffer, this);
  }

  override open(pack: number, mode: number): void {
    const [limit, title] = kinds[BasePropList.getInfo(pack)?.prop_type_id ?? 0] ?? [0, PREVIEW_TITLE];
    this.isChoosing = mode === CHOOSE;
    this.limit = limit;
    this.chosen = [];
    this.titleTxt.text = BaseMessagesList.getMessage(this.isChoosing ? title : PREVIEW_TITLE);
    this.cancelBtn.visible = this.okBtn.visible = this.isChoosing;
    this.fill(pack);
    this.showChoice();
    // As high as up to three lines need.
    this.group.height = 228 + PITCH * Math.min(3, Math.ceil(this.offers.size / COLUMNS) || 1);
    this.scr.scrollY = 0;
    super.open();
  }

  private fill(pack: number): void {
    this.clear();
    for (const { goods_id, prize } of BasePropOptionalList.getInfos(pack) ?? [])
      for (const vo of PrizeParser.parse(prize)) this.offer(vo, goods_id);
  }
  private offer(vo: PrizeVo, goods: number): void {
    const at = this.offers.size;
    const cell = ObjectPool.pop<PrizeCell>('PrizeCell');
    cell.tapShowTip = !this.isChoosing;
    cell.isAlter = this.isChoosing;
    cell.initView();
    cell.infoBtn.visible = this.isChoosing;
    cell.vo = vo;
    cell.x = 8 + (at % COLUMNS) * PITCH;
    cell.y = 12 + Math.floor(at / COLUMNS) * PITCH;
    this.offers.set(this.list.addChild(cell), goods);
  }
  private clear(): void {
    for (const cell of this.offers.keys()) ObjectPool.giveBack(cell);
    this.offers.clear();
  }

  private onOffer({ target }: TouchEvent): void {
    if (!this.isReady || !this.isChoosing) return;
    let at = target as Node | null;
    while (at && !this.offers.has(at as PrizeCell)) {
      // It only tells what the reward is.
      if (at instanceof Button) return;
      at = at.parent;
    }
    const goods = this.offers.get(at as PrizeCell);
    if (goods === undefined) return;
    if (this.limit === 1) this.chosen = [goods];
    else if (this.chosen.includes(goods)) this.chosen = this.chosen.filter((one) => one !== goods);
    else if (this.chosen.length < this.limit) this.chosen.push(goods);
    this.showChoice();
  }

  private showChoice(): void {
    const { chosen, limit } = this;
    for (const [cell, goods] of this.offers) cell.setSelected(chosen.includes(goods));
    this.okBtn.label = `${BaseMessagesList.getMessage(words.ok190208)} (${chosen.length}/${limit})`;
    this.okBtn.enabled = limit > 0 && chosen.length === limit;
  }

  /** The answer closes this window. */
  private confirm(): void {
    if (this.chosen.length < this.limit) return;
    App.ControllerManager.getController('BagController')?.proxy.req14605(this.chosen);
  }

  override close(): void {
    super.close();
    this.clear();
  }
}
defineClass('BagSelectView', BagSelectView);
