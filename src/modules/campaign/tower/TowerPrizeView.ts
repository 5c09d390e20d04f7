import { ButtonGroup } from '#core/ButtonGroup';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { TowerUtil } from './TowerUtil';
import { fillList } from '#ui/kit/fillList';
import { PopUp } from '#ui/PopUp';
import { floorOf } from './floors';
import { CLAIMABLE, byState } from './replies';
import type { TowerController } from './TowerController';
import { FLOORS, TowerPrizeBtnItem } from './TowerPrizeBtnItem';
import { TowerPrizeItem } from './TowerPrizeItem';
import type { TowerPrizeSkin } from './TowerPrizeSkins';
import { FLOOR_PRIZES } from './TowerProxy';

/** The next tab is shown this many floors before its first one. */
const EARLY = 10;
/** Later tabs are at the strip's other end. */
const LAST_AT_START = 3;

/** On which tab a floor is. */
const tabOf = (floor: number): number => Math.floor((floor - 1) / FLOORS);

export interface TowerPrizeView extends Parts<typeof TowerPrizeSkin> {}

/** The prizes of the champions' floors, a hundred floors on each tab. */
export class TowerPrizeView extends PopUp<TowerController> {
  protected readonly skinFile = 'TowerPrizeSkin';
  private tabs: ButtonGroup | null = null;

  private get buttons(): TowerPrizeBtnItem[] {
    return this.tabC.children as TowerPrizeBtnItem[];
  }

  override initUI(): void {
    super.initUI();
    this.titleTxt.msg = words.rewards21100;
    this.whenReady(this.onekeyBtn, () => TowerUtil.prizeData && this.proxy.req14015());
  }

  override open(): void {
    super.open();
    if (GlobalData.isPad) this.group.scaleX = this.group.scaleY = GlobalData.PAD_SCALE;
    this.emptyAtClose(this.list);
    this.whileOpen.add(() => this.dropTabs());
    const { proxy } = this._controller;
    proxy.req14001();
    proxy.reqShowPrizeDataUp(FLOOR_PRIZES);
    this.refresh();
  }

  /** The states have come, or have changed. */
  refresh(): void {
    if (!TowerUtil.prizeData) return;
    // The floor may have come after the view.
    if (this.buttons.length !== this.tabCount) this.makeTabs();
    this.BtnRedPoint();
    this.setOneKeyState();
  }

  private get tabCount(): number {
    return Math.min(Math.floor((TowerUtil.floors + EARLY) / FLOORS), tabOf(TowerUtil.maxTowerLayerNum)) + 1;
  }
  private makeTabs(): void {
    this.dropTabs();
    const count = this.tabCount;
    for (let index = 0; index < count; index += 1) this.tabC.addChild(new TowerPrizeBtnItem(index));
    const tabs = (this.tabs = new ButtonGroup(this.tabC, Math.min(count - 1, tabOf(Math.max(1, TowerUtil.floors)))));
    tabs.onChoice((index) => this.showPrizeC(index));
    this.showPrizeC(tabs.selectIndex);
  }
  private dropTabs(): void {
    this.tabs?.dispose();
    this.tabs = null;
    this.disposeGroupChildren(this.tabC);
  }

  showPrizeC(tab: number): void {
    this.tabSco.stop();
    if (tab > LAST_AT_START) this.later(60, () => (this.tabC.scrollX = this.tabSco.maxX));
    else this.tabC.scrollX = 0;
    this.list.scrollY = 0;
    this.fill(tab);
  }
  private fill(tab: number): void {
    const rows = (TowerUtil.prizeData ?? []).filter(({ a }) => tabOf(floorOf(a)) === tab);
    fillList(this.list, TowerPrizeItem, rows.sort(byState));
  }

  /** Tabs on which something can be claimed. */
  BtnRedPoint(): void {
    const due = new Set((TowerUtil.prizeData ?? []).flatMap(({ a, b }) => (b === CLAIMABLE ? tabOf(floorOf(a)) : [])));
    this.buttons.forEach((button, index) => button.showDian(due.has(index)));
  }
  setOneKeyState(): void {
    if (this.tabs) this.fill(this.tabs.selectIndex);
  }
}
defineClass('TowerPrizeView', TowerPrizeView);
