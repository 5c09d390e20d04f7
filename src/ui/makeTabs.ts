import { ButtonGroup } from '#core/ButtonGroup';
import { BaseMessagesList } from '#data/BaseMessagesList';
import type { Event } from '#engine/events';
import type { Group } from '#engine/Group';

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
