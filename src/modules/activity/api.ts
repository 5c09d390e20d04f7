// What events' panels and windows are made of, and all that other subsystems may import of them.
export { ActChildPanel } from './hub/ActChildPanel';
export { DayItem } from './hub/DayItem';
export { DetailPanel } from './hub/DetailPanel';
export { onceEach } from './hub/onceEach';
export { WonderfulActController } from './hub/WonderfulActController';
export { definePanel, defineWindow } from './hub/registry';
export * from './records';
