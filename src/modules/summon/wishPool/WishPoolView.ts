import { effects } from '#core/effects';
import { App } from '#core/App';
import { peerOf } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { inFlight } from '#core/inFlight';
import { messageWith } from '#data/messageWith';
import { HelpTipVo } from '#ui/tips/records';
import { toast } from '#core/toast';
import { UIEffect } from '#core/UIEffect';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { GoodsTypeCons, ShopType } from '#data/enums';
import { EventConst } from '#data/EventConst';
import { GameEvent } from '#data/GameEvent';
import { BaseWishList } from '#data/tables';
import { canWishTen, priceOfTen, SUPER } from './wishPrices';
import * as words from '#data/words';
import type { Button } from '#engine/Button';
import type { Group } from '#engine/Group';
import type { Node } from '#engine/Node';
import type { Parts } from '#engine/parts';
import { Tween } from '#engine/Tween';
import { ProtocolType as P } from '#net/ProtocolType';
import { JSUtil } from '#platform/JSUtil';
import { ThinkingEvent } from '#platform/ThinkingEvent';
import { ScreenView } from '#ui/ScreenView';
import type { PrizeCell } from '#ui/cells/PrizeCell';
import { explain } from '#ui/alerts/explain';
import { say } from '#ui/alerts/say';
import { openWonLog } from '#ui/wheel/openWonLog';
import { Wheel } from '#ui/wheel/Wheel';
import { whenAgreed } from '#ui/alerts/whenAgreed';
import type { Pool } from './pools';
import { isRare, prizeOf } from './prizeOf';
import type { WillPoolControl } from './WillPoolControl';
import {
  type DrawReply,
  ONE,
  type PoolLogReply,
  type PoolReply,
  type PoolSlot,
  SPIN_SOUND,
  TEN,
} from './WillPoolProxy';
import type { WillSuperSkin } from './WishPoolSkins';
import { WonPrizes } from './WonPrizes';

const DIAMOND = 2;
const PAD_SCALE = 0.75;
/** The signs hang so far below the upper end of the wheel's group. */
const [SIGNS_Y, PAD_SIGNS_Y] = [109, 125];

export interface WishPoolView extends Omit<Parts<typeof WillSuperSkin>, 'htipGroup' | 'putongTxt'> {}

/** A wish pool: a wheel of eight prizes, and the wishes that turn it. */
export abstract class WishPoolView extends ScreenView<WillPoolControl> {
  protected get skinFile(): string {
    return this.pool.skin;
  }
  override hidesTown = true;
  protected override readonly topBar = true;
  /** The wheel rests, and the screen takes taps. */
  canPlay = false;
  /** What is on the wheel. */
  dataInfo: PoolReply | null = null;
  cells: [slot: PoolSlot, cell: PrizeCell][] = [];
  /** What the result panel offers again. */
  buyType: typeof ONE | typeof TEN = ONE;
  private draw: DrawReply | null = null;
  /** Draws that came while another one was shown. */
  private late: DrawReply[] = [];
  private wheel!: Wheel;
  private won!: WonPrizes;

  constructor(
    controller: WillPoolControl,
    layer: Group,
    readonly pool: Pool,
  ) {
    super(controller, layer);
    this.setResources([pool.resources], pool.art);
  }

  /** Where a resting finger learns what the coin is for. */
  protected abstract get coinGroup(): Node;
  protected abstract openOther(): void;

  /** The wheel rests, and no wish or refresh waits for its answer. */
  private get isFree(): boolean {
    return this.canPlay && !inFlight.has(P.WISH_DRAWWISH_UP, P.WISH_REFRESHWISH_UP);
  }
  private get coins(): number {
    return App.BagData.getNumsInBag(GoodsTypeCons.PROP, this.pool.coin);
  }
  get isShowGpViewOpen(): boolean {
    return this.isInit() && this.won.isOpen;
  }

  override initUI(): void {
    super.initUI();
    const { pool } = this;
    this.freeBtn.visible = this.costBtn.visible = false;
    this.daoLb.text = '--:--:--';
    this.setBtnIconCost(this.shopBtn, 'common2_shop1', '');
    this.setBtnIconCost(this.superBtn, `prop${pool.otherCoin}`, '');
    this.wheel = new Wheel(this);
    this.won = new WonPrizes(this, pool);
    this.cleanup.add(() => {
      this.wheel.clear();
      this.won.empty();
    });
    this.wire();
  }

  private wire(): void {
    const whenResting = (button: Node, act: () => void): void => this.onTap(button, () => this.canPlay && act());
    const whenFree = (button: Node, act: () => void): void => this.onTap(button, () => this.isFree && act());
    const help = (text: number): void =>
      App.ControllerManager.open('BaseTipController', new HelpTipVo(BaseMessagesList.getRichTextId(text)));
    whenFree(this.oneBtn, () => this.wish(ONE, this.oneBtn, 3000));
    whenFree(this.tenBtn, () => this.wish(TEN, this.tenBtn, 3000));
    whenFree(this.showMoreBtn, () => {
      this.won.empty();
      this.wish(this.buyType, this.showMoreBtn, this.buyType === TEN ? 2000 : 1000);
    });
    this.onTap(this.showOkBtn, () => {
      this.won.hide();
      this.showLate();
    });
    for (const button of [this.freeBtn, this.costBtn]) whenFree(button, () => this.refresh());
    whenFree(this.superBtn, () => this.openOther());
    whenResting(this.logBtn, () => this.proxy.reqLogWish(this.pool.type));
    whenResting(this.wenBtn, () => help(words.eachWishCostsOne25004));
    whenResting(this.shuoBtn, () => help(words.eightPrizesLieAround25045));
    whenResting(this.shopBtn, () => App.ControllerManager.open('CommonShopController', ShopType.LuckyCoin));
    whenResting(this.backBtn, () => {
      App.MessageCenter.dispatch(EventConst.MAIN_EFFECT, 1);
      App.ControllerManager.close('WillPoolControl');
      peerOf('MissionUtil').reOpenMissionView?.();
    });
    explain(this.coinGroup, this.pool.coinHint, this.topGroup, 0, 180);
  }

  override open(): void {
    super.open();
    const { whileOpen, pool, contentGroup } = this;
    this.canPlay = false;
    this.won.hide();
    whileOpen.add(() => {
      App.AlertManger.hideDescTip();
      this.wheel.stop();
      Tween.removeAll(contentGroup);
    });
    const y = this.place();
    whileOpen.event(GameEvent.SCREEN_TOPOFFSET_CHANGE, () => void this.place());
    whileOpen.timer(1000, 0, this.updateTime);
    whileOpen.timer(3000, 0, this.lightShop);
    this.lightShop();
    whileOpen.event(GameEvent.BAG_DATA_UPDATE, () => (this.numLb.text = String(this.coins)));
    // An answer may have been lost with the line, but not what it told of.
    whileOpen.renewal(this.ask);
    this.numLb.text = String(this.coins);
    this.tenNoTxt.text = String(priceOfTen(pool.type, GlobalData.selfRoleVo.vip));
    App.SoundManager.prepareEffects(SPIN_SOUND);
    this.ask();
    this.playOpenWillTween(contentGroup, this.startYao, this, y);
    App.GuideUtils.closeGuide();
  }

  /** Puts the wheel above the middle, and gives where that is. Tablets are low: they show the same, drawn smaller. */
  private place(): number {
    const { contentGroup, group, skin } = this;
    const scale = GlobalData.isPad ? PAD_SCALE : 1;
    const height = skin.height / scale;
    const side = 320 * (1 - scale);
    Object.assign(group, { scaleX: scale, scaleY: scale, left: side, right: -side, bottom: skin.height - height });
    const y = Math.max(0, (height - contentGroup.height) >> 1) - 60;
    contentGroup.y = y;
    this.otherGroup.y = y + (GlobalData.isPad ? PAD_SIGNS_Y : SIGNS_Y);
    return y;
  }

  private lightShop(): void {
    const { effGp } = this.shopBtn as Button & { effGp: Group };
    const light = Object.assign(new UIEffect(effects.shopGlint, 1), { x: 47, y: 42 });
    light.setScale(0.9);
    effGp.addChild(light);
  }

  private ask(): void {
    this.proxy.reqShowWish(this.pool.type);
  }

  private get timeLeft(): number {
    return Math.max(0, (this.dataInfo?.d ?? 0) - App.getServerTime());
  }
  private showTime(): void {
    this.daoLb.text = App.DateUtils.getFormatBySecond(this.timeLeft);
  }
  /** Each second. Prizes don't change under a turning needle. */
  private updateTime(): void {
    if (!this.dataInfo) return;
    if (!this.timeLeft && this.canPlay) this.ask();
    this.showTime();
  }

  // The wheel

  updateView(data: PoolReply, isNew = false): void {
    this.dataInfo = data;
    if (!this.isInit()) return;
    this.numLb.text = String(data.f);
    // It doesn't ask: where the clocks differ a little, each answer would bring the next question at once.
    this.showTime();
    this.wheel.clear();
    this.cells = [];
    for (const slot of (this.pool.type === SUPER ? data.h : data.g) ?? []) {
      const vo = prizeOf(slot.j);
      if (!vo) continue;
      const cell = this.wheel.lay(vo, slot.k);
      cell.is_draw_limit = isRare(slot.j);
      if (isNew) cell.playEffectFlash2();
      if (slot.i !== 1) cell.setEnabledSoldout(true);
      else if (this.pool.glows(vo)) cell.showEffectStarGood4();
      this.cells.push([slot, cell]);
    }
    this.freeBtn.visible = Boolean(data.c);
    this.costBtn.visible = !data.c;
    this.setBtnIconCost(this.costBtn, 'diamond', this.refreshCost);
  }

  /** It sways, and takes taps. */
  private startYao(): void {
    this.canPlay = true;
    this.wheel.sway();
    this.showLate();
  }

  // Wishes

  private wish(buyType: typeof ONE | typeof TEN, button: Button, ms: number): void {
    const { pool } = this;
    const { selfRoleVo } = GlobalData;
    const isTen = buyType === TEN;
    if (isTen && !canWishTen(pool.type, selfRoleVo)) return say(pool.tenRefused);
    if (this.coins < (isTen ? priceOfTen(pool.type, selfRoleVo.vip) : 1))
      return toast(App.BagData.getPropMsg(pool.coin));
    this.buyType = buyType;
    const isAgain = button === this.showMoreBtn;
    this.setBtnDelayclick(button, ms);
    // Unless the needle turns now, the player may try again.
    this.proxy.reqDrawWish(pool.type, buyType, () => (button.enabled ||= this.canPlay));
    pool.report(isTen ? '10' : '1', isAgain);
  }

  /** A draw: the needle turns to its first prize, unless the player wishes on from the prizes of the last one. */
  startCricling(data: DrawReply): void {
    if (!this.isShow() || !this.canPlay || this.won.isFull) {
      // What was paid for will be shown; what came twice won't.
      if (!this.objDiff(data, this.draw)) this.late.push(data);
      return;
    }
    this.draw = data;
    this.numLb.text = String(data.f);
    if (this.noneEffect) return this.showPrize(data);
    this.canPlay = false;
    this.wheel.spin(this.getPlaceById(data.a[0]), this.pool.rounds, () => {
      this.showPrize(data);
      this.startYao();
    });
  }
  /** The player wishes on from the prizes of the last draw: the wheel stands still. */
  private get noneEffect(): boolean {
    return this.won.isOpen;
  }
  private getPlaceById(goods?: number): number {
    return this.cells.find(([{ j }]) => j === goods)?.[0].k ?? 1;
  }

  private showPrize({ a, b: delPlace, c }: DrawReply): void {
    for (const [{ k }, cell] of this.cells) if (delPlace.includes(k)) cell.setEnabledSoldout(true);
    this.buyType = c;
    this.won.show(a, c);
  }
  private showLate(): void {
    const next = this.won.isOpen ? undefined : this.late.shift();
    if (next) this.startCricling(next);
  }

  // New prizes

  private get refreshCost(): number {
    return BaseWishList.getInfo(this.pool.type)?.force_refresh_cost ?? 0;
  }

  private refresh(): void {
    // A question may have stood for long.
    const send = (): boolean => {
      if (!this.isShow() || !this.isFree) return false;
      this.proxy.reqRefreshWish(this.pool.type);
      JSUtil.adjustEvent('event_zp_re');
      return true;
    };
    if (this.dataInfo?.c) return void send();
    const cost = this.refreshCost;
    if (GlobalData.selfRoleVo.diamond < cost) return say(words.notEnoughDiamonds21032);
    whenAgreed(messageWith(words.refreshFor100106, cost, App.BagData.getResOutMsg2(DIAMOND)), () => {
      if (!send() || this.pool.type !== SUPER) return;
      JSUtil.thinking_track(ThinkingEvent.advanced_reset, JSON.stringify({ ordinary_cost_count: cost }));
    });
  }

  newRefresh(data: PoolReply): void {
    if (!this.isShow()) return;
    this.canPlay = false;
    this.wheel.stop();
    for (const [, cell] of this.cells) Tween.of(cell).to({ alpha: 0, scaleX: 0.5, scaleY: 0.5 }, 100);
    this.later(100, () => this.updateView(data, true));
    this.later(300, () => this.startYao());
  }

  showLog({ b }: PoolLogReply): void {
    if (this.isShow()) openWonLog(b, prizeOf);
  }
}
