import type { BaseEuiView } from '#core/BaseEuiView';
import { defineClass } from '#core/classes';
import { ViewConst } from '#data/ViewConst';
import type { Group } from '#engine/Group';
import type { ActChildPanel } from './ActChildPanel';
import type { WonderfulActController } from './WonderfulActController';

// What the windows of events are put together from. An event whose panel isn't there has no tab.

type Panel = new (controller: WonderfulActController) => ActChildPanel;
type Window = new (controller: WonderfulActController, layer: Group) => BaseEuiView;

const panels = new Map<number, Panel>();
const windows = new Map<number, Window>();

/** The panel that an event's tab shows, below the class: `definePanel('SignUpPanel', SignUpPanel, ActType.Sign)`. */
export function definePanel(name: string, panel: Panel, ...events: number[]): void {
  defineClass(name, panel);
  for (const event of events) panels.set(event, panel);
}
export const panelOf = (event: number): Panel | undefined => panels.get(event);

/** A window that `WonderfulActController` opens, by the key that has its name in `ViewConst`. */
export function defineWindow(name: keyof typeof ViewConst, window: Window): void {
  defineClass(name, window);
  windows.set(ViewConst[name], window);
}
export const allWindows = (): ReadonlyMap<number, Window> => windows;
