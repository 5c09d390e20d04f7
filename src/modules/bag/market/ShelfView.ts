import { App } from '#core/App';
import { peerOf } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { EventConst } from '#data/EventConst';
import type { Parts } from '#engine/parts';
import { Tween } from '#engine/Tween';
import { ScreenView } from '#ui/ScreenView';
import type { MarketController } from './MarketController';
import type { SuperMarketSkin } from './MarketSkins';
import type { Goods, ShelfItem } from './ShelfItem';

const COLUMNS = 4;
const [WIDE, HIGH] = [152, 208] as const;
const PAD_SHELVES = 0.68;
const DESIGN_HEIGHT = 1136;
/** What a tablet shows of the square. */
const PAD_SQUARE = 340;

type Shared = 'sellerC' | 'squareC' | 'stallC' | 'goodsC' | 'footC' | 'countDownTxt';

// oxlint-disable-next-line no-unused-vars -- both declarations must name the same parameters
export interface ShelfView<Item extends ShelfItem> extends Pick<Parts<typeof SuperMarketSkin>, Shared> {}
/** A market: goods four to a row, in place of the town. */
export abstract class ShelfView<Item extends ShelfItem> extends ScreenView<MarketController> {
  override hidesTown = true;
  protected override readonly topBar = true;
  protected items: Item[] = [];

  protected abstract make(): Item;
  /** Asks what is on the shelves. */
  protected abstract ask(): void;

  override initUI(): void {
    super.initUI();
    if (GlobalData.isPad) this.fitPad();
    else this.fitTall(this.skin.height - DESIGN_HEIGHT);
    this.countDownTxt.text = '';
    const { y } = this.goodsC;
    if (GlobalData.PLAY_UI_Effect) Tween.of(Object.assign(this.goodsC, { y: y + 10 })).to({ y }, 400);
  }

  /** A tablet has less height: smaller shelves leave room for the buttons below them. */
  private fitPad(): void {
    const { squareC, stallC, goodsC, footC, countDownTxt } = this;
    squareC.bottom = stallC.height = this.skin.height - PAD_SQUARE;
    Object.assign(goodsC, { scaleX: PAD_SHELVES, scaleY: PAD_SHELVES, x: (640 - goodsC.width * PAD_SHELVES) / 2 });
    footC.y = goodsC.y + goodsC.height * PAD_SHELVES + 8;
    countDownTxt.y = stallC.height - 77;
  }

  /** A taller screen shows a larger seller. */
  private fitTall(extra: number): void {
    this.sellerC.scaleX = this.sellerC.scaleY = 1 + extra / 800;
  }

  override open(): void {
    super.open();
    // What was bought while the line broke is sold out, though nobody has said so.
    this.whileOpen.renewal(this.ask);
  }

  protected fill(goods: readonly Goods[]): void {
    this.clear();
    this.items = goods.map((one) => Object.assign(this.make(), { data: one }));
  }
  /** Puts goods on the shelves. */
  protected shelve(items: readonly Item[]): void {
    this.goodsC.removeChildren();
    items.forEach((item, at) => {
      Object.assign(item, { x: (at % COLUMNS) * WIDE, y: Math.floor(at / COLUMNS) * HIGH });
      this.goodsC.addChild(item);
    });
  }

  /** Back to the daily tasks, if they have led here. */
  protected override leave(): void {
    peerOf('MissionUtil').reOpenMissionView?.();
    App.MessageCenter.dispatch(EventConst.MAIN_EFFECT, 1);
    App.ControllerManager.close('MarketController');
  }

  private clear(): void {
    for (const item of this.items) item.dispose();
    this.items = [];
  }
  override destroy(): void {
    this.clear();
    super.destroy();
  }
}
