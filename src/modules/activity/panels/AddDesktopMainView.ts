import { App } from '#core/App';
import { CommonConfig } from '#core/CommonConfig';
import { GlobalData } from '#core/GlobalData';
import { objDiff } from '#core/objDiff';
import { ActType } from '#data/ActType';
import { PlatformCons } from '#data/enums';
import { GameEvent } from '#data/GameEvent';
import { PrizeParser } from '#data/PrizeParser';
import type { PrizeVo } from '#data/PrizeVo';
import { BaseActivityItemsList } from '#data/tables';
import { WonderfulConst } from '#data/WonderfulConst';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { Tween } from '#engine/Tween';
import { defineWindow, type EventReply, onceEach, type WonderfulActController } from '#modules/activity/api';
import { QQUtil } from '#platform/adapters/QQUtil';
import { PopUp } from '#ui/PopUp';
import { say } from '#ui/alerts/say';
import type { AddDesktopMainSkin } from './PassSkins';

/** The event, and whether its gift was taken. */
export interface DesktopDetail {
  a: number;
  b: number;
}

const EVENT = ActType.AddDesktop;
/** Whose item is claimed. */
const PLATFORM = 309;
const LARGE = 1.1;

const byQuality = (one: PrizeVo, other: PrizeVo): number =>
  other.quality - one.quality || one.id - other.id || other.star - one.star;

export interface AddDesktopMainView extends Parts<typeof AddDesktopMainSkin> {}

/** A gift for putting the game on the desktop, which one platform's mini game can do. */
export class AddDesktopMainView extends PopUp<WonderfulActController> {
  protected readonly skinFile = 'AddDesktopMainSkin';
  override hidesTown = 'butIcons' as const;
  private detailData: DesktopDetail | null = null;

  override initUI(): void {
    super.initUI();
    this.whenReady(this.buyBtn, () => this.mbtnHandler());
  }

  override open(): void {
    super.open();
    this.detailData = null;
    this.addEvents();
    this.showPrize();
    this.buyBtn.enabled = false;
    const last = GlobalData.wondtDCacheData[EVENT] as DesktopDetail | undefined;
    if (last) this.updateView(last, true);
    this.keepAsking(() => this.proxy?.req10803(EVENT));
  }
  addEvents(): void {
    this.whileOpen.event(
      WonderfulConst.ACT_ACTIVITY_DETAIL,
      onceEach<DesktopDetail>((detail) => this.updateView(detail)),
    );
    this.whileOpen.event(
      WonderfulConst.ACT_ACTIVITY_GOTPRIZES,
      onceEach((reply) => this.refreshAfterAdd(reply)),
    );
  }
  /** Closing does the same. */
  removeEvents(): void {
    this.whileOpen.run();
  }

  updateView(detail: DesktopDetail, isForced = false): void {
    if (Number(detail.a) !== EVENT) return;
    if (!isForced && objDiff(detail, GlobalData.wondtDCacheData[EVENT])) return;
    GlobalData.wondtDCacheData[EVENT] = this.detailData = detail;
    const isOpen = Number(detail.b) < 1;
    this.buyBtn.enabled = isOpen;
    this.buyBtn.msg = isOpen ? words.claim20088 : words.claimed21521;
    this.rest();
    if (isOpen) App.EffectUtils.startFlicker4(this.buyBtn, 500);
  }
  showPrize(): void {
    const prizes = BaseActivityItemsList.getInfo(EVENT)?.act_item_prizes;
    this.prizeList.rewards = prizes ? PrizeParser.parse(prizes).sort(byQuality) : [];
  }
  private rest(): void {
    Tween.removeAll(this.buyBtn);
    this.buyBtn.scaleX = this.buyBtn.scaleY = LARGE;
  }

  mbtnHandler(): void {
    const item = BaseActivityItemsList.GetActList(EVENT, PLATFORM);
    if (!this.detailData || Number(this.detailData.b) !== 0 || !item) return;
    if (CommonConfig.platform !== PlatformCons.QQ) say(words.thisOnlyWorksIn421605);
    else
      QQUtil.saveToDesktop(
        () => this.proxy?.reqPermit10805(EVENT, item.act_item_id),
        () => say(words.thatDidntWorkPlease421606),
      );
  }

  /** Whatever was claimed, the window has done its work. */
  refreshAfterAdd({ aid }: EventReply): void {
    if (Number(aid) === EVENT) App.SendEvent.dispatchEventWith(GameEvent.ADDDESKTOP_DISAPPEAR);
    App.ControllerManager.close(this._controller.name);
  }

  override destroy(): void {
    if (this.isInit()) this.rest();
    super.destroy();
  }
}
defineWindow('AddDesktopMainView', AddDesktopMainView);
