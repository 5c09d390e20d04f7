import { effects } from '#core/effects';
import { App } from '#core/App';
import { UIEffect } from '#core/UIEffect';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { ResType } from '#data/enums';
import { PrizeParser } from '#data/PrizeParser';
import { byWorth, type PrizeVo } from '#data/PrizeVo';
import { messageWith } from '#data/messageWith';
import { BaseVipMallList } from '#data/tables';
import * as words from '#data/words';
import type { Button } from '#engine/Button';
import type { Group } from '#engine/Group';
import type { Label } from '#engine/Label';
import { Tween } from '#engine/Tween';
import { JSUtil } from '#platform/JSUtil';
import { ThinkingEvent } from '#platform/ThinkingEvent';
import type { PrizeCell } from '#ui/cells/PrizeCell';
import { PrizeRow } from '#ui/cells/PrizeRow';
import { wrapText } from '#ui/wrapText';
import type { Sale } from './sales';

/** What a layout has for a pack: `packView` makes all of them. */
export interface PackParts {
  prizeList: Group;
  buyBtn: Button;
  /** The VIP experience that it brings. */
  desc?: Label;
  /** How often it was bought, or can be. */
  tipsTxt?: Label;
}

/** How a pack is shown, where it isn't as most are. */
export interface PackLook {
  rewards?: 'prizes' | 'show_prizes';
  order?: (prizes: PrizeVo[]) => PrizeVo[];
  /** The cells' size, by how many there are, and that of all but the first. */
  size?: (count: number) => number;
  others?: number;
  /** What else a cell shows. */
  mark?: (cell: PrizeCell, prize: PrizeVo) => void;
  exp?: (exp: number) => string;
  limit?: (left: number, limit: number) => string;
  /** Once it can't be bought any more its button still says what it cost. */
  keepsPrice?: boolean;
  /** What its button does while it can be tapped. */
  button?: 'beats' | 'shines' | 'stands';
}

/** Orders of rewards: the best first, or the best behind the two that the pack is praised for. */
export const bestFirst = (prizes: PrizeVo[]): PrizeVo[] => prizes.sort(byWorth);
export const bestAfterTwo = (prizes: PrizeVo[]): PrizeVo[] => [...prizes.slice(0, 2), ...prizes.slice(2).sort(byWorth)];

/** What stands beside the price: "Limit: 1/3" always, or only once one of several was bought, and "Limit: 2" for what is left. */
export const bought = (left: number, limit: number): string => messageWith(words.limit190009, limit - left, limit);
const boughtSome = (left: number, limit: number): string => (limit > 1 && left !== limit ? bought(left, limit) : '');
export const leftOver = (left: number): string => messageWith(words.limit21220, left);

/** Fifty fragments are a whole hero, and gleam. */
export const gleam = (cell: PrizeCell, { type, num }: PrizeVo): void => {
  if (type === ResType.Fragment && num === HERO) cell.showPetEff();
};
export const hideNone = (cell: PrizeCell, { num }: PrizeVo): void => {
  if (!num) cell.showHideNumTxt(false);
};

export const vipExp = (exp: number): string => messageWith(words.vipExp21674, exp);

/** Whoever sees a price is reported, with the event that offers it. */
export function reportPrice(act_id: number, { product }: Sale): void {
  const [row, pay_amount] = [BaseVipMallList.getInfo(product), BaseVipMallList.GetPriceD(product)];
  if (!row || !Number(pay_amount)) return;
  JSUtil.thinking_track(ThinkingEvent.payment_check, JSON.stringify({ act_id, gp_sku: row.gp_sku, pay_amount }));
}

/** How wide a line of cells may be. */
const [WIDTH, CELL, GAP] = [504, 108, 14];
const HERO = 50;
const REST = 1.1;

/**
 * Draws a pack that is sold for money into a panel or a window, and sells it: what it holds, its price on a button that
 * beats while it can be bought, how often that is. Its owner calls `buy` at a tap and `rest` when it hides.
 */
export class PackSale {
  private readonly prizes = new PrizeRow();
  private light: UIEffect | null = null;
  private sale: Sale | undefined;

  constructor(
    private readonly parts: PackParts,
    private readonly look: PackLook = {},
  ) {
    const { prizeList, desc, tipsTxt } = parts;
    prizeList.addChild(this.prizes);
    for (const label of [desc, tipsTxt]) if (label) wrapText(label);
    this.clear();
  }

  /** Before any pack is known. */
  clear(): void {
    const { buyBtn, desc, tipsTxt } = this.parts;
    this.sale = undefined;
    this.prizes.rewards = [];
    buyBtn.msg = words.buy20037;
    buyBtn.enabled = false;
    for (const label of [desc, tipsTxt]) if (label) label.text = '';
  }

  /** What the pack is praised for. */
  get first(): PrizeVo | undefined {
    return this.prizes.rewards[0];
  }

  /** Where the server names no product, all stays as it is, and nothing is sold. */
  draw(sale: Sale | undefined): void {
    this.sale = sale;
    if (!sale) return;
    const { product, left } = sale;
    const isOpen = left > 0;
    const { buyBtn } = this.parts;
    this.drawPack(sale);
    buyBtn.enabled = isOpen;
    buyBtn.label =
      isOpen || this.look.keepsPrice
        ? BaseVipMallList.GetPrice(product)
        : BaseMessagesList.getMessage(words.soldOut190004);
    this.rest();
    if (!isOpen) return;
    const { button = 'beats' } = this.look;
    if (button === 'shines') this.shine();
    else if (button === 'beats') App.EffectUtils.startFlicker4(buyBtn, 500);
  }

  private drawPack({ product, left }: Sale): void {
    const pack = BaseVipMallList.getInfo(product);
    if (!pack) return;
    const { rewards = 'prizes', order, size = () => 1, others, mark } = this.look;
    const { desc, tipsTxt } = this.parts;
    const parsed = PrizeParser.parse(pack[rewards]);
    const prizes = order?.(parsed) ?? parsed;
    const scale = size(prizes.length);
    const columns = Math.floor((WIDTH + GAP) / (CELL * scale + GAP));
    Object.assign(this.prizes, { size: scale, gap: GAP, columns });
    this.prizes.each = (cell, at) => {
      if (at && others) cell.scaleX = cell.scaleY = others;
      mark?.(cell, prizes[at]!);
    };
    this.prizes.rewards = prizes;
    const { exp = vipExp, limit = boughtSome } = this.look;
    if (desc) desc.text = pack.vip_exp_r ? exp(pack.vip_exp_r) : '';
    if (tipsTxt) tipsTxt.text = limit(left, Number(pack.buy_limit));
  }

  private shine(): void {
    const { buyBtn } = this.parts;
    const place = { x: buyBtn.width / 2, y: buyBtn.height / 2 };
    this.light ??= buyBtn.addChild(Object.assign(new UIEffect(effects.buttonFrame, -1), place));
  }

  /** Whether a tap leads to the store. */
  get isOpen(): boolean {
    return this.sale !== undefined && this.sale.left > 0 && Boolean(BaseVipMallList.getInfo(this.sale.product));
  }
  buy(): void {
    const row = this.isOpen && BaseVipMallList.getInfo(this.sale!.product);
    if (row) App.PurchaseManager.PayForItem(row);
  }

  /** Its button stands still. */
  rest(): void {
    const { buyBtn } = this.parts;
    Tween.removeAll(buyBtn);
    buyBtn.scaleX = buyBtn.scaleY = (this.look.button ?? 'beats') === 'beats' ? REST : 1;
    this.light?.dispose();
    this.light = null;
  }
}
