// What events' panels and windows are made of, and all that other subsystems may import of them.
//
// The window of events lists what the server tells and shows a tab for each event that has a panel. To add one:
//
// 1. The panel: a class that extends `DetailPanel` and draws the server's answer in `draw`. `definePanel(LuckyPackPanel,
//    ActType.OneYuanBuy)` below it enters it. `panels/SignUpPanel.ts` is the example: rows, a claim, a countdown. Its file
//    gets a line in `panels/index.ts`, or in `src/features.ts` when it lives in another folder.
// 2. Its rows are classes entered by `defineClass`; `fillRows(box, 'SignCell', records, draw)` takes them from the pool.
// 3. The server: `events: { [ActType.OneYuanBuy]: { detail, claim, isDue, isDone } }` in its feature, as in
//    `server/game/features/checkIn.ts`. From then on the event is listed, on the days that `content/tables/calendar.tsv` says.
//
// A window of its own is a `PopUp` with `defineWindow(ViewConst.OneYuanGiftView, OneYuanGiftView)` below it; one with tabs
// extends `ActivityWindow`. `WonderfulActController` knows which number opens it.
export { ActChildPanel } from './hub/ActChildPanel';
export { ActivityWindow } from './hub/ActivityWindow';
export { DayItem } from './hub/DayItem';
export { DetailPanel } from './hub/DetailPanel';
export { onceEach } from './hub/onceEach';
export { WonderfulActController } from './hub/WonderfulActController';
export { definePanel, defineWindow } from './hub/registry';
export * from './records';
