import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { GameEvent } from '#data/GameEvent';
import { PrizeParser } from '#data/PrizeParser';
import { BaseLastTowerList } from '#data/tables';
import type { Parts } from '#engine/parts';
import { JSUtil } from '#platform/JSUtil';
import { PopUp } from '#ui/PopUp';
import type { TowerController } from './TowerController';
import type { TowerBuySkin } from './TowerPrizeSkins';

const MOST = 99;

export interface TowerBuyView extends Parts<typeof TowerBuySkin> {}

/** Keys for diamonds. */
export class TowerBuyView extends PopUp<TowerController> {
  protected readonly skinFile = 'TowerBuySkin';

  /** What one key costs. */
  private get price(): number {
    return PrizeParser.parse(BaseLastTowerList.getInfo(1)?.price)[0]?.num || Infinity;
  }
  private get affordable(): number {
    return Math.floor(GlobalData.selfRoleVo.diamond / this.price);
  }

  override initUI(): void {
    super.initUI();
    this.numBox.initComponent(false, true);
    this.numBox.addEventListener(GameEvent.NUMBERBOX_CHANGE, this.showPrice, this);
    this.cleanup.add(() => this.numBox.dispose());
    this.whenReady(this.buyBtn, this.buy);
  }

  override open(): void {
    super.open();
    this.numBox.setOption(1, Math.min(MOST, this.affordable));
    this.numBox.setValue(1);
    this.buyBtn.enabled = this.affordable > 0;
    this.showPrice();
  }

  private showPrice(): void {
    this.diamondTxt.text = `${GlobalData.selfRoleVo.diamond}/${this.numBox.getValue() * this.price}`;
  }

  private buy(): void {
    const count = this.numBox.getValue();
    if (count <= 0 || count > this.affordable) return;
    this.proxy.req14007(count);
    JSUtil.adjustEvent('event_tower_buy');
    this.leaveAtOnce();
  }

  override close(): void {
    super.close();
    JSUtil.hideBottomUIMenu();
  }
}
defineClass('TowerBuyView', TowerBuyView);
