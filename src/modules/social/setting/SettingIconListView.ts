import type { ButtonGroup } from '#core/ButtonGroup';
import { defineClass } from '#core/classes';
import { disposeRows } from '#core/ComponentBase';
import { BaseAvatarList, BaseRoleList } from '#data/tables';
import * as words from '#data/words';
import type { ItemTap } from '#engine/List';
import type { Parts } from '#engine/parts';
import { fillList } from '#ui/kit/fillList';
import { makeTabs } from '#ui/makeTabs';
import { PopUp } from '#ui/PopUp';
import type { SettingController } from './SettingController';
import type { SettingIconListSkin } from './AccountSkins';
import { type IconRecord, SettingIconItem } from './SettingIconItem';
import type { PortraitRecord } from './SettingProxy';

const TITLES = [words.heroes23255, words.special23256, words.skins366014];
const HERO = 1;
/** Heroes of higher tiers look like those of this one. */
const HIGHEST = 6;
const LIGHT = 10;

export interface SettingIconListView extends Parts<typeof SettingIconListSkin> {}
/** Where the player chooses a portrait: those of heroes, those that were won, and those of skins. */
export class SettingIconListView extends PopUp<SettingController> {
  protected readonly skinFile = 'SettingIconListSkin';
  private tabs: ButtonGroup | null = null;
  private current = 0;
  private lists: IconRecord[][] = [[], [], []];

  override initUI(): void {
    super.initUI();
    this.itemList.addEventListener('itemTap', ({ data }: { data: ItemTap<IconRecord> }) => this.choose(data.item));
  }

  override open([current]: [number]): void {
    super.open();
    this.current = current;
    this.nothing.visible = false;
    const tabs = (this.tabs = makeTabs(this.tabGroup, TITLES, () => this.showTab()));
    this.whileOpen.add(() => {
      tabs.dispose();
      this.tabs = null;
    });
    this.emptyAtClose(this.itemList);
    this.proxy.req10225();
  }

  updateData(list: PortraitRecord[]): void {
    if (!this.tabs) return;
    this.lists = [[], [], []];
    for (const { a, b = 0 } of Object.values(list)) {
      const avatar = BaseAvatarList.getInfo(a);
      if (!avatar) continue;
      const quality = BaseRoleList.getInfo(avatar.role_id)?.role_quality ?? Infinity;
      if (avatar.avatar_type_id === HERO && quality > HIGHEST && quality !== LIGHT) continue;
      this.lists[avatar.avatar_type_id - 1]?.push({ a, b, txId: this.current });
    }
    this.tabs.setSelectIndex(0);
    this.showTab();
  }

  private showTab(): void {
    const shown = this.lists[this.tabs?.selectIndex ?? 0] ?? [];
    disposeRows(this.itemList);
    this.scr.toStart();
    fillList(this.itemList, SettingIconItem, shown, this.nothing);
  }

  private choose({ a }: IconRecord): void {
    if (!this.isReady) return;
    this.proxy.req10223(a);
    this.leave();
  }
}
defineClass('SettingIconListView', SettingIconListView);
