import { App } from '#core/App';
import { toast } from '#core/toast';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { GoodsTypeCons } from '#data/enums';
import { GameEvent } from '#data/GameEvent';
import { PrizeParser } from '#data/PrizeParser';
import type { PrizeVo } from '#data/PrizeVo';
import { BaseScratchDialPoolList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { Tween } from '#engine/Tween';
import { defineWindow, type WonderfulActController } from '#modules/activity/api';
import { JSUtil } from '#platform/JSUtil';
import { ThinkingEvent } from '#platform/ThinkingEvent';
import { ScreenView } from '#ui/ScreenView';
import { openWonLog, type WonEntry } from '#ui/wheel/openWonLog';
import { Wheel } from '#ui/wheel/Wheel';
import { PIECE, PIECES, type SpunReply } from './replies';
import type { CanyonWheelSkin } from './WheelSkins';

const [LOG, ROUNDS, RARE] = [3, 5, 4];
const prizeOf = (goods: number): PrizeVo | undefined =>
  PrizeParser.parse(BaseScratchDialPoolList.getInfo(goods)?.draw_prizes)[0];
/** How much of the content's height is filled, and where the player's bar ends. */
const [USED, BELOW_BAR] = [808, 68];

export interface CanyonWheelView extends Parts<typeof CanyonWheelSkin> {}

/** Ten pieces of maps turn this wheel once. */
export class CanyonWheelView extends ScreenView<WonderfulActController> {
  static override readonly art = ['will'];
  protected readonly skinFile = 'CanyonWheelSkin';
  protected override readonly topBar = true;
  canPlay = false;
  isCanClose = false;
  private wheel!: Wheel;
  /** Won, and not shown yet. */
  private won = 0;

  override initUI(): void {
    super.initUI();
    this.setMaskRect(this.bgImg, 0);
    this.startLab.msg = words.start21562;
    this.wheel = new Wheel(this);
    this.onTap(this.oneBtn, () => this.canPlay && this.spin());
    this.onTap(this.logBtn, () => this.canPlay && this.proxy?.req12607(LOG));
    this.onTap(this.bgImg, () => this.canPlay && this.isCanClose && App.ViewManager.closeView(this));
  }

  override open(): void {
    super.open();
    this.canPlay = this.isCanClose = false;
    this.whileOpen.event(GameEvent.BAG_DATA_UPDATE, this.showPieces);
    this.showPieces();
    this.wheel.clear();
    for (const { goods_id, sort } of Object.values(BaseScratchDialPoolList.list)) {
      const vo = prizeOf(goods_id);
      const cell = vo && this.wheel.lay(vo, sort);
      if (vo && vo.quality >= RARE) cell?.showEffectStarGood4();
    }
    this.whileOpen.add(() => {
      this.wheel.stop();
      this.wheel.clear();
      Tween.removeAll(this.contentC);
      // What was won is told, also when the wheel didn't come to rest.
      this.showPrize();
    });
    // On tablets the wheel is smaller, so that the player's bar hides none of it.
    const { height } = this.skin;
    const scale = Math.min(1, (height - 150) / USED);
    const y = Math.max(BELOW_BAR, ((height - this.contentC.height) >> 1) - 60);
    Object.assign(this.contentC, { scaleX: scale, scaleY: scale, x: 320 * (1 - scale), y });
    this.playOpenWillTween(this.contentC, this.rest, this, y);
    this.later(800, () => (this.isCanClose = true));
  }
  private rest(): void {
    this.canPlay = true;
    this.wheel.sway();
  }
  private get pieces(): number {
    return App.BagData.getNumsInBag(GoodsTypeCons.PROP, PIECE);
  }
  private showPieces(): void {
    this.mapFragments.text = `${this.pieces}/${PIECES}`;
  }

  private spin(): void {
    if (this.pieces < PIECES) return toast(App.BagData.getPropMsg(PIECE));
    this.setBtnDelayclick(this.oneBtn, 3000);
    this.proxy?.req16017();
  }
  startCricling({ goods_id }: SpunReply): void {
    if (this.won) return;
    this.won = goods_id;
    // Whoever has left while the answer was on its way is told at once.
    if (!this.isShow() || !this.canPlay) return this.showPrize();
    this.canPlay = false;
    this.wheel.spin(BaseScratchDialPoolList.getInfo(goods_id)?.sort ?? 1, ROUNDS, () => {
      this.showPrize();
      this.rest();
    });
  }
  private showPrize(): void {
    const vo = this.won ? prizeOf(this.won) : undefined;
    this.won = 0;
    if (!vo) return;
    App.ViewManager.open(ViewConst.CommonPrizeView, [[vo], BaseMessagesList.getMessage(words.youWon190381)]);
    JSUtil.thinking_track(ThinkingEvent.activity_vandrel_turntable, JSON.stringify({ reward_id: vo.id }));
  }

  /** The wish pools' logs come by the same number. */
  showLog({ a, b }: { a?: number; b?: WonEntry[] }): void {
    if (this.isShow() && Number(a ?? LOG) === LOG) openWonLog(b, prizeOf);
  }
}
defineWindow('CanyonWheelView', CanyonWheelView);
