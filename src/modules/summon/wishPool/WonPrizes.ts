import { App } from '#core/App';
import type { BaseEuiView } from '#core/BaseEuiView';
import { ResType } from '#data/enums';
import { PrizeVo } from '#data/PrizeVo';
import { BaseChipList } from '#data/tables';
import { LUCKY_COIN, SUPER } from './wishPrices';
import * as words from '#data/words';
import type { Button } from '#engine/Button';
import type { Group } from '#engine/Group';
import { JSUtil } from '#platform/JSUtil';
import { ThinkingEvent } from '#platform/ThinkingEvent';
import { giveBackCells, takePrizeCell } from '#ui/rewards/prizeCells';
import type { Pool } from './pools';
import { isRare, prizeOf } from './prizeOf';
import { TEN } from './WillPoolProxy';

const HALF = 54;

interface Panel extends BaseEuiView {
  showGp: Group;
  coinC: Group;
  heroGp: Group;
  showOkBtn: Button;
  showMoreBtn: Button;
}

/** The panel over the wheel with what the last wishes have brought. */
export class WonPrizes {
  constructor(
    private readonly view: Panel,
    private readonly pool: Pool,
  ) {}

  get isOpen(): boolean {
    return this.view.showGp.visible;
  }
  /** Its prizes are being looked at. */
  get isFull(): boolean {
    return this.isOpen && this.view.heroGp.children.length > 0;
  }

  empty(): void {
    giveBackCells(this.view.heroGp);
  }
  hide(): void {
    this.empty();
    this.view.showGp.visible = false;
  }

  /** One prize in the middle, or several in rows of five, one after the other. */
  show(won: readonly number[], buyType: number): void {
    const { showGp, heroGp, showOkBtn, showMoreBtn } = this.view;
    this.empty();
    showGp.visible = true;
    showMoreBtn.msg = buyType === TEN ? words.times20106 : words.once20105;
    const isOne = won.length === 1;
    won.forEach((goods, at) => {
      const vo = prizeOf(goods);
      if (!vo) return;
      const cell = takePrizeCell(vo, isOne ? 1 : 0);
      const [x, y] = isOne ? [246, 89] : [5 + 120 * (at % 5), 20 + 120 * Math.floor(at / 5)];
      Object.assign(cell, { originX: HALF, originY: HALF, x: x + HALF, y: y + HALF, is_draw_limit: isRare(goods) });
      if (vo.quality >= 4) cell.showEffectStarGood4();
      heroGp.addChild(cell);
      cell.playEffectFlash();
      this.report(vo);
    });
    showOkBtn.visible = showMoreBtn.visible = isOne;
    if (isOne) this.floatCoins(1);
    else
      this.view.playGroupTweenForScaleWill(heroGp, () => {
        showOkBtn.visible = showMoreBtn.visible = true;
        this.floatCoins(won.length);
      });
  }

  private floatCoins(wishes: number): void {
    if (!this.pool.luckyCoins) return;
    const coins = new PrizeVo(ResType.Prop, LUCKY_COIN, this.pool.luckyCoins * wishes);
    App.AlertManger.showPrize(coins, this.view.coinC);
  }

  /** The statistics want to know of the best heroes' fragments from the super pool. */
  private report({ type, id, quality }: PrizeVo): void {
    if (this.pool.type !== SUPER || type !== ResType.Fragment || quality !== 5) return;
    if (BaseChipList.getInfo(id)?.chip_ty !== 1) return;
    JSUtil.thinking_track(ThinkingEvent.advanced_luck, JSON.stringify({ ordinary_chip_get: id }));
  }
}
