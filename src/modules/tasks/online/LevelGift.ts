import { App } from '#core/App';
import { countDown, endCount } from '#core/countDown';
import { ActType } from '#data/ActType';
import { PrizeParser } from '#data/PrizeParser';
import { messageWith } from '#data/messageWith';
import { BaseActivityItemsList, type Info } from '#data/tables';
import * as words from '#data/words';
import type { EventReply } from '#modules/activity/api';
import { PrizeOnlineCell } from '#ui/cells/PrizeOnlineCell';
import type { OnlineRewardsView } from './OnlineRewardsView';
import type { LevelGifts } from './onlineState';

const GIFTS = ActType.LevelGiftPack;
/** The window of limited events, where they are claimed. */
const WINDOW = ['WonderfulActController', [1, GIFTS]] as const;
const [AHEAD, READY, TAKEN] = [0, 1, 2];
/** Its end is shown when it is this near, in seconds. */
const NEAR = 172_800;

type Row = Info<'BaseActivityItemsList'>;

/** The next gift for the player's level, in the box where the gifts for staying were. */
export class LevelGift {
  isOn = false;
  private gifts: LevelGifts | null = null;
  private shown: { row: Row; isReady: boolean } | null = null;
  private cell: PrizeOnlineCell | null = null;

  constructor(private readonly view: OnlineRewardsView) {}

  /** Asks for the gifts; false when there are none. */
  begin(): boolean {
    this.isOn = App.ActData.findActId(GIFTS) !== undefined;
    if (this.isOn) this.view._controller.proxy.req10803(GIFTS);
    return this.isOn;
  }

  /** Shows the first one that can be claimed, or else the next; false when all were taken. */
  show(gifts: LevelGifts): boolean {
    this.gifts = gifts;
    const rows = Object.values(gifts.lst).flatMap(({ a, b }) => {
      const row = BaseActivityItemsList.getInfo(a);
      return row ? [{ row, state: Number(b) }] : [];
    });
    const next = rows.find(({ state }) => state === READY) ?? rows.find(({ state }) => state === AHEAD);
    this.shown = next ? { row: next.row, isReady: next.state === READY } : null;
    this.draw();
    return next !== undefined;
  }

  /** One was claimed in the window of events: what is left. */
  claimed(reply: EventReply | null): LevelGifts | null {
    const { gifts } = this;
    if (!this.isOn || !gifts || Number(reply?.aid) !== GIFTS) return null;
    const lst = Object.values(gifts.lst).map((gift) =>
      Number(gift.a) === Number(reply?.aiid) ? { ...gift, b: TAKEN } : gift,
    );
    return { ...gifts, lst };
  }

  private draw(): void {
    const { view, shown } = this;
    view.levelGiftC.visible = shown !== null;
    this.clear();
    if (!shown) return;
    const cell = (this.cell = new PrizeOnlineCell(false));
    cell.vo = PrizeParser.parse(shown.row.act_item_prizes)[0] ?? null;
    cell.quality.visible = false;
    cell.setScale(0.8);
    view.levelGiftC.addChildAt(Object.assign(cell, { x: 10, y: 12 }), 1);
    if (shown.isReady) cell.showEffectStar4();
    this.translate();
    const end = App.ActData.findActId2(GIFTS)?.m_end_time ?? 0;
    const left = end - App.getServerTime();
    view.endTxt.visible = left > 0 && left <= NEAR;
    if (view.endTxt.visible) countDown(view.endTxt, end, { done: () => (view.endTxt.visible = false) });
  }
  translate(): void {
    const { shown, view } = this;
    if (!shown) return;
    const { row, isReady } = shown;
    const text = isReady ? words.claim190016 : words.lv23297;
    view.levelTxt.text = messageWith(text, row.act_item_condition_min).trim();
    view.levelTxt.color = isReady ? '#9cf07a' : '#e4dcea';
  }

  visit(): void {
    App.ControllerManager.open(...(WINDOW as unknown as [string, unknown]));
  }

  private clear(): void {
    this.cell?.dispose();
    this.cell = null;
    endCount(this.view.endTxt);
  }
  end(): void {
    this.isOn = false;
    this.shown = null;
    this.clear();
  }
}
