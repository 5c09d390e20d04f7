/*
 * Keeps a player's avatar, name, level and two amounts of money in step with the game's data. The
 * constructor builds the skin, borrows an avatar from the pool, subscribes to messages and events,
 * and then fills everything in once. From then on each notice leads to resUpdate, goldUpdate or
 * funcStateUpdate, which read the current values afresh instead of taking them from the notice.
 * The amounts pass through counters that may hold an increase back, so the panel has to be
 * disposed of to end their timers and tweens.
 */
import { App } from '#core/App';
import { Cleanup } from '#core/Cleanup';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { ObjectPool } from '#core/ObjectPool';
import { GoodsTypeCons } from '#data/enums';
import { EventConst } from '#data/EventConst';
import { FunctionType } from '#data/FunctionType';
import { GameEvent } from '#data/GameEvent';
import { isMiniGameReview } from '#data/giftOffers';
import { Component } from '#engine/Component';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import type { AvatarCell } from '#ui/cells/AvatarCell';
import { MoneyCounter } from './MoneyCounter';
import type { TopHeadPanelSkin } from './TopHeadSkins';

/** The guild's coin, which one screen shows in place of diamonds. */
const GUILD_COIN = 14;
const AVATAR_SCALE = 0.9;
/** Up to this many bytes a name is written large. */
const SHORT_NAME = 12;

export interface TopHeadPanel extends Parts<typeof TopHeadPanelSkin> {}

/** The player's avatar, name, level and money at the top of a screen, and the ways to get more. */
export class TopHeadPanel extends Component {
  private readonly cleanup = new Cleanup(this);
  private readonly avatar: AvatarCell;
  /**
   * The counters take their labels from the skin, which works because field initialisers run only
   * after super() has returned. A new counter has shown NaN, and no amount is greater than that,
   * so the first amount appears at once.
   */
  private readonly gold = new MoneyCounter(this.jinbiTxt);
  private readonly diamonds = new MoneyCounter(this.zuanshiTxt);

  constructor(
    private readonly showType = 0,
    hideVip = 0,
    private readonly isHideCity = 0,
  ) {
    super(GlobalData.isPad ? 'TopHeadPanelPadSkin' : 'TopHeadPanelSkin');
    this.takesTouch = false;
    this.avatar = ObjectPool.pop<AvatarCell>('AvatarCell');
    this.txG.addChildAt(this.avatar, 0);
    if (showType === 1) this.resBg.source = `prop${GUILD_COIN}`;
    // With the guild's coin in the second capsule there is no way to buy more, so both the plus
    // and the button behind it are hidden.
    const isSold = showType !== 1 && hideVip !== 1 && !isMiniGameReview();
    this.diamondAddBtn.visible = this.diamondAddBtn2.visible = isSold;
    this.listen();
    this.resUpdate();
    this.funcStateUpdate();
  }

  private listen(): void {
    const { cleanup } = this;
    cleanup.message(EventConst.MAIN_RES_UPDATE, this.resUpdate);
    cleanup.message(EventConst.MAIN_GOLD_UPDATE, this.goldUpdate);
    cleanup.event(GameEvent.BAG_DATA_UPDATE, this.resUpdate);
    cleanup.event(GameEvent.FUNC_STATE_UPDATE, this.funcStateUpdate);
    // The dot goes out on the event, not in the tap handler, so a tap on one panel also clears it
    // on others that are listening.
    cleanup.event(GameEvent.TOP_HEAD_POINT_1, () => (this.headDianImg.visible = false));
    for (const button of [this.goldAddBtn, this.goldAddBtn2])
      button.addEventListener(TouchEvent.TAP, () => App.ControllerManager.open('DianjinController'));
    for (const button of [this.diamondAddBtn, this.diamondAddBtn2])
      button.addEventListener(TouchEvent.TAP, this.openVip, this);
    this.txG.addEventListener(TouchEvent.TAP, this.openSettings, this);
  }

  private openVip(): void {
    App.FunctionData.setFuncIdStatus(FunctionType.VIP, 0);
    App.ControllerManager.open('VipController', { isHideCity: this.isHideCity });
  }

  private openSettings(): void {
    App.SendEvent.dispatchEvent(new GameEvent(GameEvent.TOP_HEAD_POINT_1));
    App.ControllerManager.open('SettingController', { uid: GlobalData.selfRoleVo.uid, isHideCity: this.isHideCity });
  }

  resUpdate(): void {
    const { diamond, level, nickname, txid } = GlobalData.selfRoleVo;
    this.goldUpdate();
    // The coin count is written straight to the label, without the counter's wait. BAG_DATA_UPDATE
    // leads here too, which keeps it current.
    if (this.showType === 1) this.zuanshiTxt.text = String(App.BagData.getNumsInBag(GoodsTypeCons.PROP, GUILD_COIN));
    else this.diamonds.show(diamond);
    this.levelTxt.text = String(level);
    this.nameTxt.text = nickname;
    // A missing nickname counts as 0 bytes and gets the large size.
    this.nameTxt.size = App.StringUtils.getByteLen(nickname ?? '') <= SHORT_NAME ? 20 : 18;
    this.avatar.setData(txid, AVATAR_SCALE, AVATAR_SCALE);
  }
  goldUpdate(): void {
    this.gold.show(GlobalData.selfRoleVo.gold);
  }
  funcStateUpdate(): void {
    this.headDianImg.visible = App.FunctionData.getFuncIdStatus(FunctionType.HEAD);
    this.goldDianImg.visible = App.FunctionData.getFuncIdStatus(FunctionType.GOLDPOINTING);
  }

  /**
   * The counters are stopped because a waiting timer or tween would go on writing to labels of a
   * removed panel. The avatar leaves its group before it goes back to the pool, so that its next
   * user gets it without a parent.
   */
  dispose(): void {
    this.cleanup.run();
    this.gold.stop();
    this.diamonds.stop();
    this.headImg.source = '';
    this.txG.removeChild(this.avatar);
    this.avatar.dispose2();
    ObjectPool.push(this.avatar);
    this.parent?.removeChild(this);
  }
}
defineClass('TopHeadPanel', TopHeadPanel);
