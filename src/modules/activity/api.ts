// What events' panels and windows are made of, and all that other subsystems may import of them.
//
// The window of events lists what the server tells and shows a tab for each event that has a panel. To add one:
//
// 1. The panel: a class that extends `DetailPanel` and draws the server's answer in `draw`. `definePanel('LuckyPackPanel',
//    LuckyPackPanel, ActType.OneYuanBuy)` below it enters it. `panels/SignUpPanel.ts` is the example: rows, a claim, a
//    countdown. Its file gets a line in its folder's `index.ts`, or in `src/features.ts`. `src/data/ActType.ts` has the
//    numbers of all events.
//    Events that only show goals, whose rewards come by themselves, are a line each in `limited/goalPanels.ts` and, on the
//    server, in `server/game/features/limitedGoals.ts`.
// 2. Its rows are classes entered by `defineClass`; `fillRows(box, 'SignCell', records, draw)` takes them from the pool.
//    `itemRows(detail.lst)` and `packRows(detail.lst)` make the records, `row.setDate(record)` shows one. What the rows'
//    buttons do, the panel tells them in `draw`: `row.tapped = () => this.claim({ aiid: record.mID })`, or
//    `() => this.pay(record.mID)`.
//    Most events need no row of their own: `panels/rows.ts` lists goals, levels, boxes, bosses and the like, and those that
//    sell something ask and pay by themselves once they are given the `proxy`.
//    An event that sells one pack for money is settings alone: `packPanel('BigGiftActPanel', { skin, events })`. A window
//    that sells one extends `PackWindow`; others draw and sell theirs by `PackSale` (`src/ui/offers`).
// 3. The server: `events: { [ActType.OneYuanBuy]: { detail, claim, isDue, isDone } }` in its feature, as in
//    `server/game/features/checkIn.ts`.
// 4. Its lines in `content/tables`: `activities.tsv` names it and says where its tab stands (`window` 1 is for lasting
//    events, 2 for limited ones, 0 for none), `events.tsv` has its goals, `calendar.tsv` its days. Its icon `act_ID` is a
//    line in `content/art/ui/features/features.tsv`, its banner `act_b_ID` one in `content/art/scenes/stages.tsv`.
// 5. Its preview: `eventPreview(ActType.OneYuanBuy, { [ActType.OneYuanBuy]: () => detail })` opens the window with it.
//
// `DetailPanel` does the rest, so no panel does it again:
// - It hears the details of its event, also of those that are announced under a name of their own (`nameOfDetail` says which;
//   a panel that shows two events hears the other one's by `this.onReply(nameOfDetail(other), …)`), and asks again after a
//   refusal, a broken line or a payment.
// - `claim` and `pay` take quick taps for one, and one claim is under way at a time.
// - The answer to a claim is drawn: what `claim` on the server gives back of the detail takes the place of what was there.
//   If it gives back nothing, the claimed item is marked: `afterClaim` says how, `items` in which list.
// - An answer that several features announce counts once. `onReply` does the same for all others, `changeItem` draws them.
//
// An event that fills the screen with its stalls extends `FairView`. A window of its own is a `PopUp` with
// `defineWindow('OneYuanGiftView', OneYuanGiftView)` below it; one with tabs extends `ActivityWindow`.
// `WonderfulActController` knows which number opens it.
export { askToPay, chooseCount } from './askToPay';
export { isBonus, stampEvent } from './exchange/stamps';
export { ActChildPanel } from './hub/ActChildPanel';
export { priceOf, termsOf } from './panels/EventRow';
export { ActivityWindow } from './hub/ActivityWindow';
export { BannerPanel } from './hub/BannerPanel';
export { DayItem } from './hub/DayItem';
export { DetailPanel } from './hub/DetailPanel';
export { onceEach } from './hub/onceEach';
export { WonderfulActController } from './hub/WonderfulActController';
export { FairView } from './hub/FairView';
export { noteLeft, PackPanel, packPanel, type PackSettings } from './hub/PackPanel';
export { PackWindow } from './hub/PackWindow';
export { nameOfDetail, type DetailReply, type EventReply, type Item, WonderfulActProxy } from './hub/WonderfulActProxy';
export { definePanel, defineWindow, panelOf } from './hub/registry';
export { swapPanel } from './hub/swapPanel';
export * from './records';
