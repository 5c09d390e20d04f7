import { App } from '#core/App';
import { disposeRows } from '#core/ComponentBase';
import type { PrizeVo } from '#data/PrizeVo';
import { GameEvent } from '#data/GameEvent';
import { Button } from '#engine/Button';
import { Collection } from '#engine/Collection';
import type { Event } from '#engine/events';
import type { RowClass } from '#engine/List';
import type { Node } from '#engine/Node';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { explain } from '#ui/alerts/explain';
import { PopUp } from '#ui/PopUp';
import type { CommonShopController } from './CommonShopController';
import { heldOf } from './prices';
import type { ConyonActShopMainSkin } from './ShopSkins';
import { WareCell } from './WareCell';

// oxlint-disable-next-line no-unused-vars -- both declarations must name the same parameters
export interface ShopWindow<Reply, Row extends WareCell<unknown>> extends Parts<typeof ConyonActShopMainSkin> {}
/** What all shops are: wares on shelves, and the purse that they are paid from. */
export abstract class ShopWindow<Reply, Row extends WareCell<unknown>> extends PopUp<CommonShopController> {
  protected abstract readonly rowClass: RowClass;
  /** What tells of the coins in the purse. */
  protected abstract readonly coinHint: number;
  m_shop_type = 0;
  /** What is on the shelves now. */
  m_cache1_showInfo: Reply | null = null;
  cellList1AC: Collection<unknown> | null = null;
  /** The next wares are shown from the first on; otherwise the list stays where something was bought. */
  isResetPoint = true;

  /** Each of the three windows is all that its feature shows. */
  protected override get endsFeature(): boolean {
    return true;
  }

  override initUI(): void {
    super.initUI();
    this.timeTxt.text = '';
    this.freeRefreshBtn.visible = this.costrefreshBtn.visible = false;
    this.cellList1.rowClass = this.rowClass;
    this.whenReady(this.cellList1, this.onChangeItem);
    this.cellScroller1.addEventListener('change', this.scrollerChangeHandler, this);
    explain(this.resGroup, () => this.coinHint, this.group, 0, -6);
  }

  override open(kind: number): void {
    super.open();
    this.m_shop_type = Number(kind);
    const { whileOpen } = this;
    whileOpen.event(GameEvent.BAG_DATA_UPDATE, this.moneyUpdate);
    whileOpen.event(GameEvent.COMMONSHOP_DATA_UPDATE, this.dataUpdate);
    whileOpen.event(GameEvent.COMMONSHOP_BUY_DATA_UPDATE, this.dataBuyUpdate);
    // What was asked while the line was down has reached nobody.
    whileOpen.renewal(this.ask);
    whileOpen.add(() => {
      App.AlertManger.hideDescTip();
      disposeRows(this.cellList1);
      this.m_cache1_showInfo = this.cellList1AC = null;
    });
  }

  /** Asks what there is. */
  protected abstract ask(): void;
  abstract updateView(reply: Reply | null): void;
  abstract moneyUpdate(): void;
  protected abstract buy(row: Row): void;

  dataUpdate({ data }: Event): void {
    this.updateView(data as Reply | null);
  }
  /** The list that follows tells what is left. */
  dataBuyUpdate(): void {}

  protected showItem(wares: readonly unknown[]): void {
    const { cellList1: list } = this;
    const scrollY = this.isResetPoint ? 0 : list.scrollY;
    this.isResetPoint = false;
    this.cellScroller1.stop();
    list.collection = this.cellList1AC = new Collection([...wares]);
    list.scrollY = scrollY;
    this.scrollerChangeHandler();
  }
  /** The boards go along with what stands on them. */
  scrollerChangeHandler(): void {
    this.cellList0.scrollY = this.cellList1.scrollY;
  }

  protected showPurse(price: PrizeVo | undefined): void {
    this.resGroup.visible = price !== undefined;
    if (!price) return;
    this.ownerResIcon.source = price.res_no ?? '';
    this.ownerResNumtxt.text = App.MathUtils.numberStr(heldOf(price));
  }

  onChangeItem({ target }: TouchEvent): void {
    let at = target as Node | null;
    while (at && !(at instanceof Button)) at = at.parent;
    if (at?.parent instanceof WareCell) this.buy(at.parent as Row);
  }
}
