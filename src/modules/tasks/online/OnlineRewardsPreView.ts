import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GuideCons } from '#data/enums';
import { BaseOnlineGiftList } from '#data/tables';
import { Component } from '#engine/Component';
import type { Parts } from '#engine/parts';
import { PopUp } from '#ui/PopUp';
import type { OnlineRewardsController } from './OnlineRewardsController';
import type { OnlineGiftSkin, OnlineRewardsPreSkin } from './OnlineSkins';
import { type OnlineGift, type OnlineState, giftAfter, prizeOf } from './onlineState';

interface OnlineGiftCell extends Parts<typeof OnlineGiftSkin> {}
class OnlineGiftCell extends Component {
  constructor(readonly gift: OnlineGift) {
    super('OnlineGiftSkin');
    const prize = prizeOf(gift);
    this.cellC.rewards = prize ? [prize] : [];
  }

  /** The first that isn't due yet counts down. */
  draw(isTaken: boolean, left: number, isNext: boolean): void {
    this.takenImg.visible = isTaken;
    this.cellC.alpha = isTaken ? 0.5 : 1;
    this.dianImg.visible = !isTaken && left <= 0;
    this.timeTxt.text = isNext ? App.DateUtils.getFormatBySecond(left, 1) : '';
  }
}

export interface OnlineRewardsPreView extends Parts<typeof OnlineRewardsPreSkin> {}

/** All gifts for staying. Those that are due are claimed here. */
export class OnlineRewardsPreView extends PopUp<OnlineRewardsController> {
  protected readonly skinFile = 'OnlineRewardsPreSkin';
  private gifts: OnlineGiftCell[] = [];

  override initUI(): void {
    super.initUI();
    this.whenReady(this.getBtn, this.claim);
  }

  override open(): void {
    super.open();
    this.closeImg.visible = this.allGuideIsEnd();
    this.gifts = Object.values(BaseOnlineGiftList.list).map((gift) => this.list.addChild(new OnlineGiftCell(gift)));
    this.tick();
    this.whileOpen.timer(1000, 0, this.tick);
  }
  protected override opened(): void {
    if (App.GuideUtils.currGuideId !== GuideCons.GUIDE9) return;
    App.GuideUtils.forbidTouch();
    this.later(300, () => App.GuideUtils.show(null, this, this.getBtn));
  }

  showGiftDown(state: OnlineState): void {
    const next = giftAfter(state);
    const online = state.b + App.getServerTime() - this.proxy.serTime;
    const ahead = this.gifts.find(({ gift }) => gift.gift_id > state.a && gift.gift_time > online);
    for (const cell of this.gifts) {
      const { gift_id, gift_time } = cell.gift;
      cell.draw(gift_id <= state.a, gift_time - online, cell === ahead);
    }
    this.getBtn.enabled = next !== undefined && online > next.gift_time;
  }
  private tick(): void {
    const { onlineData } = this.proxy;
    if (onlineData) this.showGiftDown(onlineData);
  }

  private claim(): void {
    this.proxy.getGiftUp();
    if (App.GuideUtils.currGuideId !== GuideCons.GUIDE9) return;
    App.GuideUtils.forbidTouch();
    this.leaveAtOnce();
    App.GuideUtils.currGuideId = GuideCons.GUIDE10;
    App.GuideUtils.saveGuide(GuideCons.GUIDE10);
  }

  protected override leave(): void {
    if (this.allGuideIsEnd()) super.leave();
  }

  override close(): void {
    super.close();
    this.list.removeChildren();
    this.gifts = [];
  }
}
defineClass('OnlineRewardsPreView', OnlineRewardsPreView);
