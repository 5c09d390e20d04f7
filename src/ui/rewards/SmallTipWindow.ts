import { ButtonGroup } from '#core/ButtonGroup';
import { BaseMessagesList } from '#data/BaseMessagesList';
import type { Event } from '#engine/events';
import type { Group } from '#engine/Group';
import type { List } from '#engine/List';
import { TipWindow } from '#ui/tips/TipWindow';

/** A pop-up to read: it comes and goes quickly, and a tap beside it closes it. */
export abstract class SmallTipWindow extends TipWindow {
  override initUI(): void {
    super.initUI();
    this.closeByBackdrop();
  }
  protected override grow(): void {
    this.isReady = false;
    this.playOpenViewTween(this.group, this.grown, this);
  }
  protected override leave(): void {
    this.isReady = false;
    this.playCloseViewTween(this.group, () => this.leaveAtOnce());
  }
}

/** Tabs with texts by number, the first one chosen. `changed` hears the index of each other choice. */
export function makeTabs(group: Group, messages: readonly number[], changed: (index: number) => void): ButtonGroup {
  const tabs = new ButtonGroup(group, 0);
  messages.forEach((id, at) => tabs.setBtnText(at, BaseMessagesList.getMessage(id)));
  tabs.addEventListener(
    ButtonGroup.buttonGroup_Click,
    ({ data }: Event<number>) => void (tabs.selectIndex = Number(data)),
    tabs,
  );
  tabs.addEventListener(ButtonGroup.buttonGroup_Change, () => changed(tabs.selectIndex), tabs);
  return tabs;
}

/** Rows hold cells of the pool: they give them back here. */
export function disposeRows(list: List | undefined): void {
  for (const row of list?.shownRows ?? []) (row as { dispose?(): void }).dispose?.();
  if (list) list.collection = null;
}
