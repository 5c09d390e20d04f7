import { App } from '#core/App';
import { ButtonGroup } from '#core/ButtonGroup';
import { defineClass } from '#core/classes';
import type { WayBack } from '#core/peers';
import { HelpTipVo } from '#ui/tips/records';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { GoodsTypeCons, ShopType } from '#data/enums';
import { GameEvent } from '#data/GameEvent';
import { PrizeParser } from '#data/PrizeParser';
import type { PrizeVo } from '#data/PrizeVo';
import { BaseMallList } from '#data/tables';
import * as words from '#data/words';
import type { Button } from '#engine/Button';
import type { Event } from '#engine/events';
import type { Parts } from '#engine/parts';
import { explain } from '#ui/alerts/explain';
import { PropExchangeVo } from '#ui/tips/records';
import type { CommonShopCell } from './CommonShopCell';
import { MallWindow } from './MallWindow';
import { canPay, heldOf } from './prices';
import type { CommonShopMainSkin } from './ShopSkins';
import { refusalOf, shopTabs } from './shopTabs';

/** The camps' second coin. */
const BADGE = 26;
/** Without a limit of its own, at most this many are bought at once. */
const MOST = 99;

export interface CommonShopMainView extends Parts<typeof CommonShopMainSkin> {}

/** Seven shops, each with a tab and with coins of its own. */
export class CommonShopMainView extends MallWindow {
  static override readonly art = ['CommonShopMainSkin', 'commonshop_atlas_json'];
  protected readonly skinFile = 'CommonShopMainSkin';
  protected override readonly leadsBack: readonly WayBack[] = ['reOpenAchievementView'];
  categoryGroupExt: ButtonGroup | null = null;

  private get tab(): (typeof shopTabs)[number] | undefined {
    return shopTabs.find(({ kind }) => kind === this.m_shop_type);
  }
  protected get coinHint(): number {
    return this.tab?.hint ?? words.shop190278;
  }

  override initUI(): void {
    super.initUI();
    explain(this.resGroup0, words.campBadgesAreWon312990, this.group, 0, -6);
    this.whenReady(this.helpBtn, () => {
      const text = BaseMessagesList.getMessageReplace(this.tab?.help ?? 0);
      App.ControllerManager.open('BaseTipController', new HelpTipVo(text));
    });
  }

  override open(kind: number): void {
    super.open(kind);
    this.whileOpen.event(GameEvent.PROPEXCHANGE_BUY, this.buyUpdate);
    this.makeTabs();
  }

  private makeTabs(): void {
    const chosen = shopTabs.findIndex(({ kind }) => kind === this.m_shop_type);
    const tabs = (this.categoryGroupExt = new ButtonGroup(this.categoryGroup, Math.max(0, chosen)));
    this.markTabs(tabs);
    const choose = (index: number): void => {
      this.m_shop_type = shopTabs[index]!.kind;
      this.markTabs(tabs);
      this.showKind();
      this.showTab(index);
    };
    tabs.onChoice(choose, (index) => this.mayVisit(shopTabs[index]!));
    this.whileOpen.add(() => tabs.dispose());
    this.later(60, () => this.showTab(tabs.selectIndex));
  }
  /** Closed shops are grey, also the one that the player was led to and has left. */
  private markTabs(tabs: ButtonGroup): void {
    shopTabs.forEach((tab, at) => App.setButtonStatus(tabs.showTarget(at) as Button, !refusalOf(tab)));
    tabs.setSelectIndexOnly(tabs.selectIndex);
  }
  /** The strip is wider than the window. */
  private showTab(index: number): void {
    this.btnScroller.stop();
    this.categoryGroup.scrollX = (this.btnScroller.maxX * index) / (shopTabs.length - 1);
  }

  private mayVisit(tab: (typeof shopTabs)[number]): boolean {
    if (this.isBusying) return false;
    const refuse = refusalOf(tab);
    refuse?.();
    return !refuse;
  }

  protected override showKind(): void {
    this.helpBtn.visible = this.tab?.help !== undefined;
    this.resGroup0.visible = this.m_shop_type === ShopType.SpaceShop;
    super.showKind();
  }
  override moneyUpdate(): void {
    super.moneyUpdate();
    this.ownerResIcon0.source = `prop${BADGE}`;
    this.ownerResNumtxt0.text = App.MathUtils.numberStr(App.BagData.getNumsInBag(GoodsTypeCons.PROP, BADGE));
  }

  protected override offer(row: CommonShopCell, price: PrizeVo): void {
    if (!this.tab?.isCounted) {
      super.offer(row, price);
      return;
    }
    const { vo, m_good_id, m_place_id, m_buy_time, shopType } = row;
    const info = BaseMallList.getInfo(m_good_id);
    const left = (info?.buy_limit ?? 0) - m_buy_time;
    const choice = Object.assign(new PropExchangeVo(), {
      vo,
      m_good_id,
      m_place_id,
      m_shop_type: shopType,
      mPriceVo: price,
      mPrizeVo: PrizeParser.parse(info?.prizes)[0],
      mIsLimit: left > 0,
      mLimitNum: left > 0 ? left : MOST,
      ownerNum: heldOf(price),
    });
    App.ControllerManager.open('BaseTipController', choice);
  }

  /** The player has chosen how many. */
  buyUpdate({ data }: Event<PropExchangeVo>): void {
    if (!data || !canPay(data.mPriceVo, data.buyNum)) return;
    const { m_shop_type, m_good_id, m_place_id, buyNum, mPrizeVo, mPriceVo } = data;
    if (this.proxy.req12215(m_shop_type, m_good_id, m_place_id, buyNum)) this.report(mPrizeVo, mPriceVo);
  }
}
defineClass('CommonShopMainView', CommonShopMainView);
