import { ActType } from '#data/ActType';
import { PrizeParser } from '#data/PrizeParser';
import { byWorth } from '#data/PrizeVo';
import { messageWith } from '#data/messageWith';
import { BaseVipMallList } from '#data/tables';
import * as words from '#data/words';
import type { Label } from '#engine/Label';
import type { Parts } from '#engine/parts';
import { definePanel, type Item, type WonderfulActController } from '#modules/activity/api';
import type { FridayActWheelPanelSkin } from '#modules/activity/panels/MorePanelSkins';
import { PrizeRow } from '#ui/cells/PrizeRow';
import { leftOver } from '#ui/offers/PackSale';
import { GoalPanel, type GoalsDetail } from './GoalPanel';

/** The goals, and the pack with how many are left. */
export interface CasinoDetail {
  its?: GoalsDetail;
  lst: Item[];
}

export interface FridayActCasinoPanel extends Parts<typeof FridayActWheelPanelSkin> {}

/** Goals for wishes, and a pack that brings coins for more. */
export class FridayActCasinoPanel extends GoalPanel<CasinoDetail> {
  private readonly prizes = Object.assign(new PrizeRow(), { size: 0.75 });

  constructor(controller: WonderfulActController | null, skin = 'FridayActWheelPanelSkin') {
    const says = words.makeWishesAtThe302214;
    super(controller, { event: ActType.FridayActCasino, says, order: 'ahead', round: 'always' }, skin);
    this.tipsTxt0.msg = words.buyLimit20040;
    this.prizeList.addChild(this.prizes);
    this.buyBtn.enabled = false;
    this.onTap(this.buyBtn, () => this.getOffer(({ a, b }) => Number(b) > 0 && this.pay(Number(a))), 0);
  }

  protected override goalsOf({ its }: CasinoDetail): GoalsDetail {
    return its ?? { lst: [] };
  }
  /** An answer without goals is no answer. */
  override updateView(detail: CasinoDetail & { aid: number }, isForced = false): void {
    if (detail.its) super.updateView(detail, isForced);
  }

  protected override draw(detail: CasinoDetail, isNew: boolean): void {
    super.draw(detail, isNew);
    this.buyBtn.enabled = false;
    this.getOffer((pack) => this.showPrize(pack));
  }
  private getOffer(use: (pack: Item) => void): void {
    const pack = this.detail?.lst?.[0];
    if (pack) use(pack);
  }

  private showPrize({ a: product, b }: Item): void {
    const left = Number(b);
    this.buyBtn.enabled = left > 0;
    this.buyBtn.label = BaseVipMallList.GetPrice(product);
    (this.buyBtn.part('pricetxt') as Label).text = leftOver(left);
    const pack = BaseVipMallList.getInfo(product);
    if (!pack) return;
    const { prizes, vip_exp_r: exp, buy_limit: limit } = pack;
    this.prizes.rewards = PrizeParser.parse(prizes).sort(byWorth);
    this.desc.text = exp ? messageWith(words.vipExp21674, exp) : '';
    this.tipsTxt1.text = `${limit - left}/${limit}`;
  }
}
definePanel('FridayActCasinoPanel', FridayActCasinoPanel, ActType.FridayActCasino);
