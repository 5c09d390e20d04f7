import { pause } from '#core/taps';
import { messageWith } from '#data/messageWith';
import { App } from '#core/App';
import { ScreenView } from '#ui/ScreenView';
import { countDown } from '#core/countDown';
import { GlobalData } from '#core/GlobalData';
import { toast } from '#core/toast';
import type { UIEffect } from '#core/UIEffect';
import { ActType } from '#data/ActType';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { BaseVipList, BaseVipMallList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Event } from '#engine/events';
import type { Parts } from '#engine/parts';
import { say } from '#ui/alerts/say';
import { lightAround } from './lightAround';
import type { VipController } from './VipController';
import { type Perk, VipDescItem } from './VipDescItem';
import type { VipGift, VipGifts, VipPrizes } from './VipProxy';
import type { VipMainSkin } from './VipSkins';

const [CLAIM_GUARD, PAY_GUARD] = [200, 1000];
const [NONE, CLAIMABLE, CLAIMED] = [0, 1, 2] as const;
/** The strip with the pack's rewards, for players with VIP and without. */
const strips = { 1: { x: 226, width: 374 }, 0: { x: 350, width: 252 } } as const;

/** Every perk in the order in which they are listed. Idling brings more of three things. */
const config: readonly Perk[] = [
  ['achievement_id', words.vipAchievementRewards318000, 0],
  ['daily_extra_prizes', words.extraDailyRewardsWith318001, 0],
  ['is_unlock_summon', words.energySummonUnlocked318002, 0],
  ['is_skip_tower', words.skipFightsInThe318014, 0],
  ['is_wish_ten', words.tenWishesAtOnce318003, 0],
  ['is_skip_fight', words.skipFightsInOther318015, 0],
  ['guild_sale', words.foundingAGuildCosts319555, 1],
  ['role_carry_limit', words.extraHeroSlots318004, 1],
  ['gold_extra_rate', words.moreGoldFromThe318005, 2],
  ['hook_extra_rate', words.moreIdleGold318006, 2],
  ['hook_extra_rate', words.moreIdleHeroEssence318010, 2],
  ['hook_extra_rate', words.moreIdleExp318012, 2],
  ['role_mission_limit', words.dispatchMissionsYouCan318007, 1],
  ['is_double_speed', words.doubleBattleSpeed318008, 0],
  ['copy_buy_limit', words.dailyDungeonAttemptsTo318009, 1],
  ['fast_afk_number', words.quickIdleRewardsPer318013, 1],
];

/** "VIP3 Claim": what a level that isn't the player's says on its buttons. */
export const levelText = (level: number, message: number): string =>
  `VIP${level}${BaseMessagesList.getMessage(message)}`;

/** Says which product is missing in the store's table. */
export const sayMissing = (product: number): void => toast(`mall_id:${product}不存在log`);

export interface VipPerks extends Parts<typeof VipMainSkin> {}

/** The second tab of the VIP screen: what each level grants, its free gift and its pack. */
export abstract class VipPerks extends ScreenView<VipController> {
  /** The level that is shown. */
  currShowVip = 0;
  detailData: VipGifts | null = null;
  /** What is in the shown level's pack. */
  specilPrize = '';
  private readonly mayClaim = pause(CLAIM_GUARD);
  private readonly mayBuy = pause(PAY_GUARD);
  private getLight: UIEffect | null = null;
  private buyLight: UIEffect | null = null;

  /** Shows the store (1) or the perks (2). */
  abstract setUIState(state?: 1 | 2): void;
  abstract setVipLevelInfo(): void;
  protected abstract get isPerksTab(): boolean;
  protected abstract markPerks(on: boolean): void;

  protected showLevel(level: number): void {
    this.currShowVip = Math.min(Math.max(1, level), BaseVipList.vipMax);
  }

  getCurrVipInfo(level: number): VipGift | undefined {
    return this.detailData?.lst?.find(({ a }) => Number(a) === level);
  }

  // The shown level

  updatePrivilege(): void {
    if (!this.detailData) return;
    const { currShowVip: level } = this;
    const { vip } = GlobalData.selfRoleVo;
    this.vipGroup0.visible = !vip;
    this.vipGroup1.visible = vip > 0;
    Object.assign(this.prizeScroller, strips[vip ? 1 : 0]);
    if (!vip) {
      this.getBtn0.label = levelText(level, words.claim190016);
      this.buynBtn0.label = levelText(level, words.unlock21613);
      this.getBtn0.enabled = this.buynBtn0.enabled = this.getBtn3.enabled = false;
    }
    this.leftBtn.enabled = level > 1;
    this.rightBtn.enabled = level < BaseVipList.vipMax;
    this.pvipTxt.text = messageWith(words.vipPerks190178, level);
    const gift = this.getCurrVipInfo(level);
    this.buynBtn.visible = gift !== undefined;
    if (!gift) {
      this.hideBuynBtnEffect();
      return;
    }
    this.drawPack(gift);
    this.drawPerks();
    this.updateVipGiftView1(this.detailData);
  }

  private drawPack({ d: product, e: left }: VipGift): void {
    const { currShowVip: level, buynBtn } = this;
    const pack = BaseVipMallList.getInfo(product);
    const isAhead = level > GlobalData.selfRoleVo.vip;
    const canBuy = !isAhead && left > 0;
    const isBought = !isAhead && !canBuy;
    buynBtn.enabled = canBuy;
    buynBtn.label = isAhead
      ? levelText(level, words.unlock21613)
      : canBuy
        ? BaseVipMallList.GetPrice(product)
        : BaseMessagesList.getMessage(words.soldOut190004);
    if (canBuy) this.showBuynBtnEffect();
    else this.hideBuynBtnEffect();
    this.tipsTxt.text = `(${isAhead ? 0 : 1 - left}/1)`;
    this.getFreeBtn0.visible = !isBought;
    this.getFreeOpenBtn0.visible = isBought;
    if (!pack) {
      sayMissing(product);
      return;
    }
    if (pack.vip_exp_r) this.desc.text = this.desc0.text = messageWith(words.vipExp21674, pack.vip_exp_r);
    this.specilPrize = pack.prizes;
    this.prizeTC.rewards = pack.prizes;
    this.prizeTC.scrollX = 0;
  }

  private drawPerks(): void {
    this.disposeGroupChildren(this.cellList2);
    this.cellScroller2.toStart();
    for (const perk of config) {
      const row = new VipDescItem();
      row.vip_info = BaseVipList.getInfo(this.currShowVip) ?? null;
      row.initView();
      row.vo = perk;
      if (row.isOpen) this.cellList2.addChild(row);
      else row.dispose();
    }
  }

  // Free gifts

  private stateOf(level: number): typeof NONE | typeof CLAIMABLE | typeof CLAIMED {
    const gift = this.getCurrVipInfo(level);
    return gift ? (Number(gift.b) ? CLAIMABLE : CLAIMED) : NONE;
  }

  updateVipGiftView1(detail: VipGifts | null): void {
    if (!detail || Number(detail.aid) !== ActType.VipGift) return;
    this.detailData = GlobalData.vipCacheData = detail;
    const { currShowVip: level, getBtn } = this;
    const { vip } = GlobalData.selfRoleVo;
    if (!vip) this.drawFirstGift();
    const state = this.stateOf(level);
    const isOwn = level === vip;
    const isDue = state === CLAIMABLE;
    this.markPerks(isDue || (!vip && this.stateOf(0) === CLAIMABLE));
    this.getFreeBtn.visible = isDue || (state === CLAIMED && !isOwn);
    this.dianImg.visible = isDue && isOwn;
    this.getFreeOpenBtn.visible = state === CLAIMED && isOwn;
    this.countToGift(state === CLAIMED && isOwn ? Number(this.getCurrVipInfo(level)?.c) : 0);
    if (state !== NONE) {
      getBtn.enabled = isOwn && isDue;
      getBtn.label = isOwn
        ? BaseMessagesList.getMessage(isDue ? words.claim20088 : words.claimed21521)
        : levelText(level, words.claim190016);
    }
    if (getBtn.enabled) this.showGetBtnEffect();
    else this.hideGetBtnEffect();
  }
  /** Players without VIP have a gift, too. */
  private drawFirstGift(): void {
    const state = this.stateOf(0);
    this.getFreeBtn3.visible = this.dianImg3.visible = state === CLAIMABLE;
    this.getFreeOpenBtn3.visible = state === CLAIMED;
    this.getBtn3.enabled = state === CLAIMABLE;
    this.getBtn3.msg = state === CLAIMED ? words.claimed21521 : words.claim20088;
  }

  private countToGift(end: number): void {
    this.getFreeTimeTxt.visible = end > 0;
    this.timeHandler1(end);
  }
  /** Counts down to when the gift comes back; then the server knows of it. */
  timeHandler1(end = 0): void {
    const isAhead = end > App.getServerTime();
    this.whileOpen.add(
      countDown(this.getFreeTimeTxt, end, { done: () => isAhead && this.proxy.req10803(ActType.VipGift) }),
    );
  }

  updateVipGiftView({ data }: Event): void {
    const detail = data as VipGifts | null;
    if (Number(detail?.aid) !== ActType.VipGift) return;
    this.detailData = GlobalData.vipCacheData = detail;
    if (this.isPerksTab) this.setUIState(2);
    this.updateVipGiftView1(detail);
  }

  /** The gift was taken. */
  updateData({ data }: Event): void {
    if (Number((data as VipPrizes | null)?.aid) !== ActType.VipGift || !this.isInit()) return;
    this.getFreeBtn.visible = this.dianImg.visible = false;
    this.getFreeTimeTxt.visible = this.getBtn.enabled = false;
    this.getFreeOpenBtn.visible = true;
    this.getBtn.msg = words.claimed21521;
    this.hideGetBtnEffect();
    this.markPerks(false);
    this.setVipLevelInfo();
    this.proxy.req10803(ActType.VipGift);
  }

  // Taps

  protected wirePerks(): void {
    const turn = (by: number) => () => {
      this.showLevel(this.currShowVip + by);
      this.updatePrivilege();
    };
    this.onTap(this.leftBtn, turn(-1), 0);
    this.onTap(this.rightBtn, turn(1), 0);
    this.onTap(this.getBtn, () => (GlobalData.selfRoleVo.vip ? this.claim() : say(words.reachVipToClaim190377)), 0);
    this.onTap(this.getBtn3, () => GlobalData.selfRoleVo.vip || this.claim(), 0);
    for (const part of [this.getFreeBtn0, this.getFreeOpenBtn0, this.getFreeBtn2])
      this.onTap(part, () => this.specilPrize && this.showPack());
    for (const part of [this.getFreeBtn, this.getFreeOpenBtn, this.getFreeBtn1])
      this.onTap(part, () => {
        if (this.specilPrize) App.ViewManager.open(ViewConst.VipSpecilView, [this.currShowVip, this.specilPrize]);
      });
    for (const part of [this.getFreeBtn3, this.getFreeOpenBtn3])
      this.onTap(part, () => App.ViewManager.open(ViewConst.VipSpecilView, [0]));
    this.onTap(this.buynBtn, () => this.buy(this.getCurrVipInfo(this.currShowVip)?.d), 0);
  }

  protected showPack(): void {
    const gift = this.getCurrVipInfo(this.currShowVip);
    if (!gift) return;
    const title = BaseMessagesList.getMessage(words.rewardPreview21427);
    App.ViewManager.open(ViewConst.VipBuyView, [this.specilPrize, title, gift, this.currShowVip]);
  }

  private claim(): void {
    if (this.mayClaim()) this.proxy.req10805(ActType.VipGift);
  }

  /** Leads to the store; quick taps count once. */
  protected buy(product = 0): void {
    const row = BaseVipMallList.getInfo(product);
    if (!row) sayMissing(product);
    else if (this.mayBuy()) App.PurchaseManager.PayForItem(row);
  }

  // Lights around what waits to be tapped

  showGetBtnEffect(): void {
    this.getLight ??= lightAround(this.getBtn);
  }
  hideGetBtnEffect(): void {
    this.getLight?.dispose();
    this.getLight = null;
  }
  showBuynBtnEffect(): void {
    this.buyLight ??= lightAround(this.buynBtn);
  }
  hideBuynBtnEffect(): void {
    this.buyLight?.dispose();
    this.buyLight = null;
  }
}
