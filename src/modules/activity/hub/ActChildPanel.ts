import { App } from '#core/App';
import type { BaseController } from '#core/BaseController';
import { Cleanup } from '#core/Cleanup';
import { ChildPanel } from '#core/ComponentBase';
import { countDown } from '#core/countDown';
import { GlobalData } from '#core/GlobalData';
import { ObjectPool } from '#core/ObjectPool';
import { objDiff } from '#core/objDiff';
import type { ActVo } from '#data/ActVo';
import { BaseMessagesList } from '#data/BaseMessagesList';
import type { WonderfulEvent } from '#data/WonderfulConst';
import { messageWith } from '#data/messageWith';
import * as words from '#data/words';
import { Group } from '#engine/Group';
import type { Label } from '#engine/Label';
import type { Node } from '#engine/Node';
import type { Picture } from '#engine/Picture';
import { onTap, type TapGuard } from '#core/taps';
import { onceEach } from './onceEach';
import type { WonderfulActController } from './WonderfulActController';

const [HOUR, DAY] = [3600, 86_400];

/** How much time is left, as `updateFreeState` says it. */
const spans: Record<number, (time: string) => string> = {
  1: (time) => time,
  2: (time) => messageWith(words.endsIn190384, time),
  3: (time) => messageWith(words.timeLeft302827, time),
};

interface Row extends Node {
  dispose(): void;
}

/** What a tab shows in a window of events. Whatever it listens to or counts down ends while another tab is shown. */
export class ActChildPanel<C extends BaseController = WonderfulActController> extends ChildPanel<C> {
  protected readonly whileShown = new Cleanup(this);
  private readonly boxes = new Set<Group>();
  protected act: ActVo | null = null;

  /** The event as the server lists it; its window gives it before each showing. */
  get vo(): ActVo | null {
    return this.act;
  }
  set vo(act: ActVo | null) {
    this.act = act;
    if (act) this.drawAct(act);
  }
  protected drawAct(act: ActVo): void {
    if (!this.isTitled) return;
    const { bg, titleTxt } = this as { bg?: Picture; titleTxt?: Label };
    if (bg) bg.source = this.banner || act.getBanner();
    if (titleTxt) titleTxt.text = BaseMessagesList.getMessage(act.m_info?.act_name ?? 0);
  }
  /** It shows its event's picture and name: `bg` and `titleTxt` of its layout. */
  protected readonly isTitled: boolean = false;
  /** Another picture than its event's. */
  protected readonly banner: string = '';
  /** How `updateFreeState` tells the time that is left: `timeC` and `timeTxt` of its layout. 0 shows none. */
  protected readonly timeKind: number = 0;

  /** Nothing once its window is gone. */
  get proxy(): C['proxy'] | null {
    return this._controller?.proxy ?? null;
  }

  showView(): void {
    this.hideView();
    this.addEvents();
    if (!this.timeKind) return;
    const { timeC, timeTxt } = this as unknown as { timeC: Node; timeTxt: Label };
    const end = this.act?.m_end_time ?? 0;
    timeC.visible = end > App.getServerTime();
    if (timeC.visible) this.updateFreeState(end, timeTxt, this.timeKind);
  }
  hideView(): void {
    this.removeEvents();
    this.whileShown.run();
  }
  /** Subscribes by `onReply` and `whileShown`, which need no `removeEvents`. */
  addEvents(): void {}
  removeEvents(): void {}

  /** Something was paid for while it is shown: the number of the event that it belongs to. */
  paid(_event: number): void {}

  /** Taps on a part; those that follow too soon are part of the one before. */
  protected onTap(part: Node, fn: () => void, guard?: TapGuard): void {
    onTap(part, () => fn.call(this), guard);
  }

  /** Each reply that is announced under this name, once. */
  protected onReply<Reply extends object>(name: WonderfulEvent, fn: (reply: Reply) => void): void {
    this.whileShown.event(name, onceEach<Reply>(fn.bind(this)));
  }

  /** At its end the label is empty. */
  protected count(end: number, label: Label, tell: (left: number) => string): void {
    this.whileShown.add(countDown(label, end, { show: (left) => (left > 0 ? tell(left) : '') }));
  }
  /** To the second: the time alone (1), "Ends in …" (2) or "Time Left …" (3). */
  updateFreeState(end: number, label: Label, kind = 1): void {
    this.count(end, label, (left) => spans[kind]?.(App.DateUtils.getFormatBySecond(left, 1)) ?? label.text);
  }
  /** In whole days, and in hours on the last. */
  updateFreeState1(end: number, label: Label): void {
    this.count(end, label, (left) =>
      left > DAY
        ? messageWith(words.daysLeft202345, Math.ceil(left / DAY))
        : messageWith(words.hoursLeft202348, Math.ceil(left / HOUR)),
    );
  }

  /** True when two payloads are equal. */
  objDiff(a: unknown, b: unknown): boolean {
    return objDiff(a, b);
  }

  /**
   * Fills a box with one row for each record. The rows come from the pool by the name of their class and go back there when
   * the box is filled anew, or with the panel.
   */
  protected fillRows<R extends Row, T>(
    box: Group,
    name: string,
    records: readonly T[],
    draw: (row: R, record: T, at: number) => void,
    scale = 1,
  ): R[] {
    this.emptyRows(box);
    this.boxes.add(box);
    return records.map((record, at) => {
      const row = ObjectPool.pop<R>(name);
      draw(row, record, at);
      row.scaleX = row.scaleY = scale;
      // Layouts go by a row's own size: its holder has the one that it is shown at.
      const holder = box.addChild(new Group());
      Object.assign(holder, { width: row.width * scale, height: row.height * scale });
      return holder.addChild(row);
    });
  }
  private emptyRows(box: Group): void {
    for (const holder of box.children) GlobalData.cacheGroupChildren(holder as Group);
    box.removeChildren();
  }

  override dispose(): void {
    this.hideView();
    for (const box of this.boxes) this.emptyRows(box);
    this.boxes.clear();
    super.dispose();
  }
}
