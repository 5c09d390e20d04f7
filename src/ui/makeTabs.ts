import { ButtonGroup } from '#core/ButtonGroup';
import { BaseMessagesList } from '#data/BaseMessagesList';
import type { Group } from '#engine/Group';

/** Tabs with texts by number, the first one chosen. `changed` hears the index of each other choice. */
export function makeTabs(group: Group, messages: readonly number[], changed: (index: number) => void): ButtonGroup {
  const tabs = new ButtonGroup(group, 0);
  messages.forEach((id, at) => tabs.setBtnText(at, BaseMessagesList.getMessage(id)));
  tabs.onChoice(changed);
  return tabs;
}
