import { effects } from '#core/effects';
import { onTap, pause } from '#core/taps';
import { messageWith } from '#data/messageWith';
import { App } from '#core/App';
import { countDown } from '#core/countDown';
import { UIEffect } from '#core/UIEffect';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { PrizeParser } from '#data/PrizeParser';
import { BaseGuildMillPrizesList } from '#data/tables';
import * as words from '#data/words';
import type { Button } from '#engine/Button';
import type { Parts } from '#engine/parts';
import { Picture } from '#engine/Picture';
import type { GuildProxy } from '#modules/guild/GuildProxy';
import { BaseCell } from '#ui/cells/BaseCell';
import { layPrizes } from '#ui/rewards/prizeCells';
import { whenAgreed } from '#ui/alerts/whenAgreed';
import type { GuildFactoryCellSkin } from './GuildFactorySkins';
import type { Order } from './replies';

const HOUR = 3600;
const WAITING = 1;
const ONE = 2;
const GUARD = 200;
const PRIZES = { scale: 0.65, pitch: 76, x: 10, y: 10 };
/** How far apart stars stand, and where the middle of the first one is. */
const [STAR, MIDDLE] = [31.5, 12.5];

/** The bar leaves room for the button that collects. */
const [UNDER_WAY, DONE] = [
  { right: 18, width: 256 },
  { right: 192, width: 104 },
];

/** An order, which may just have become a better one. */
export type ShownOrder = Order & { update?: boolean };

export interface GuildFactoryCell extends Parts<typeof GuildFactoryCellSkin> {}

/** A job for the workshop: it waits, is under way, or has its reward ready. */
export class GuildFactoryCell extends BaseCell<ShownOrder> {
  private flash: UIEffect | null = null;
  private stop: (() => void) | null = null;
  private readonly mayTap = pause(GUARD);

  constructor() {
    super('GuildFactoryCellSkin');
    this.onTap(this.upBtn, () => this.askUpgrade());
    this.onTap(this.startBtn, (id) => this.proxy?.req12037(id));
    this.onTap(this.getBtn, (id) => this.proxy?.req12041(ONE, id));
  }

  private onTap(button: Button, act: (id: number) => void): void {
    onTap(button, () => this.record && act(this.record.oa), this.mayTap);
  }

  private get proxy(): GuildProxy | undefined {
    return App.ControllerManager.getController('GuildController')?.proxy;
  }

  private get row() {
    return BaseGuildMillPrizesList.getInfo(this.record?.od ?? 0);
  }

  override get vo(): ShownOrder | null {
    return super.vo;
  }
  override set vo(order: ShownOrder | null) {
    this.clear();
    this.record = order;
    const { row } = this;
    if (!order || !row) return;
    this.totalTxt.text = `${Math.round(row.finish_miss_time / HOUR)}${BaseMessagesList.getMessage(words.h21174)}`;
    this.drawStars(row.mission_type, order.update);
    for (const cell of layPrizes(this.prizeC, PrizeParser.parse(row.mission_prize), PRIZES)) this.pushOneCell(cell);
    const isWaiting = Number(order.ob) === WAITING;
    this.upBtn.visible = isWaiting && Number(row.is_up_miss) === 1;
    this.startBtn.visible = this.timeC.visible = isWaiting;
    this.timeBar.visible = !isWaiting;
    this.getBtn.visible = false;
    if (!isWaiting) this.follow(order.oc, row.finish_miss_time);
  }

  private drawStars(count: number, isNew = false): void {
    const add = (at: number): void => {
      const place = { source: 'guild_atlas_json.gonghui_star', x: STAR * at, y: -3 };
      this.starC.addChild(Object.assign(new Picture(), place));
    };
    for (let at = 0; at < count - Number(isNew); at += 1) add(at);
    if (!isNew) return;
    const last = count - 1;
    this.flash = new UIEffect(effects.donated, 1, () => add(last));
    this.starC.addChild(Object.assign(this.flash, { x: STAR * last + MIDDLE, y: MIDDLE }));
  }

  /** How far it is. */
  private follow(end: number, length: number): void {
    const { timeBar } = this;
    const hasEnded = end <= App.getServerTime();
    this.getBtn.visible = hasEnded;
    Object.assign(timeBar, hasEnded ? DONE : UNDER_WAY, { slideDuration: 0, maximum: length });
    timeBar.labelFunction = () =>
      hasEnded
        ? BaseMessagesList.getMessage(words.complete21085)
        : App.DateUtils.getFormatBySecond(Math.max(0, end - App.getServerTime()), 1);
    timeBar.value = length;
    if (hasEnded || !timeBar.labelDisplay) return;
    const show = (left: number): string => {
      timeBar.value = length - left;
      return App.DateUtils.getFormatBySecond(left, 1);
    };
    const done = (): void => {
      timeBar.visible = false;
      this.getBtn.visible = true;
    };
    this.stop = countDown(timeBar.labelDisplay, end, { show, done });
  }

  private askUpgrade(): void {
    const [price] = PrizeParser.parse(this.row?.up_miss_cost);
    const { record } = this;
    if (!price || !record) return;
    whenAgreed(messageWith(words.upgradeThisOrderFor21235, price.num), () => {
      if (this.record === record) this.proxy?.req12039(record.oa);
    });
  }

  private clear(): void {
    this.stop?.();
    this.stop = null;
    this.popAllCell();
    this.flash?.dispose();
    this.flash = null;
    this.starC.removeChildren();
  }

  override dispose(): void {
    this.clear();
    this.record = null;
    super.dispose();
  }
}
