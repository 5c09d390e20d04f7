import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Node } from '#engine/Node';
import type { Parts } from '#engine/parts';
import type { TouchEvent } from '#engine/touch';
import { say } from '#ui/alerts/say';
import { fillList } from '#ui/kit/fillList';
import { PopUp } from '#ui/PopUp';
import type { ActiveCopyController } from './ActiveCopyController';
import { ActiveCopyItem } from './ActiveCopyItem';
import type { ActiveCopyListSkin } from './DungeonSkins';
import { priceOf, stagesOf, SWEPT, tellLimit } from './dungeons';
import type { Attempts, DungeonReply } from './replies';

const titles = [words.goldDungeon20085, words.resourceDungeon20086, words.heroDungeon20087];
/** From one stage to the next. */
const STEP = 142;

/** Attempts at the dungeon that is shown. */
export interface AttemptRecord {
  type: number;
  able_times: number;
  total_times: number;
  able_buy_times: number;
}

export interface ActiveCopyListView extends Parts<typeof ActiveCopyListSkin> {}

/** The stages of one dungeon. */
export class ActiveCopyListView extends PopUp<ActiveCopyController> {
  protected readonly skinFile = 'ActiveCopyListSkin';
  /** Not when it is only drawn anew, after a fight or a sweep. */
  protected override grows = true;
  private attempts: AttemptRecord = { type: 0, able_times: 0, total_times: 0, able_buy_times: 0 };

  override initUI(): void {
    super.initUI();
    this.ts_numTxt.msg = words.attemptsLeft190346;
    this.whenReady(this.list, this.onList);
    this.whenReady(this.addBtn, this.buy);
  }

  override open(reply: DungeonReply): void {
    const isRedrawn = this.isReady && reply.d === this.attempts.type;
    const { scrollY } = this.list;
    this.grows = !isRedrawn;
    super.open();
    this.record(reply);
    const { type } = this.attempts;
    this.titleTxt.msg = titles[type - 1] ?? words.dailyDungeons20046;
    this.doorImg.source = `activecopy_bg${type}_jpg`;
    const stages = stagesOf(type);
    for (const stage of stages) stage.state = reply.f?.find(({ a }) => a === stage.scene_id)?.b ?? stage.state;
    fillList(this.list, ActiveCopyItem, stages);
    this.list.scrollY = isRedrawn ? scrollY : 0;
    // The stage after the last one that was won is seen, and the one behind it.
    const next = stages.findLastIndex(({ state }) => state === SWEPT) + 1;
    const lowest = (next + 2) * STEP - this.listSco.height;
    if (!isRedrawn) this.later(60, () => (this.list.scrollY = Math.max(0, Math.min(lowest, this.listSco.maxY))));
    this.countDown(this.timeTxt, reply.e);
    this.whileOpen.event('NEW_DAY', () => this.proxy.reqShow(type));
  }

  private record({ a, b, c, d }: Attempts): void {
    this.attempts = { type: d, able_times: b, total_times: a, able_buy_times: c };
    this.numTxt.text = `${b}/${a}`;
  }

  private onList({ target }: TouchEvent): void {
    let isButton = false;
    for (let one = target as Node | null; one && one !== this.list; one = one.parent) {
      isButton ||= one.name === 'battleBtn';
      if (isButton && one instanceof ActiveCopyItem && one.battleBtn.enabled) this.fight(one);
    }
  }
  private fight(row: ActiveCopyItem): void {
    if (this.attempts.able_times > 0) row.battleHandler(this.proxy);
    else say(words.noAttemptsLeftToday190345);
  }

  private buy(): void {
    const { type, able_buy_times } = this.attempts;
    if (able_buy_times <= 0) tellLimit(words.fromVipYouCan306549);
    else if (GlobalData.selfRoleVo.diamond < priceOf(type)) say(words.notEnoughDiamonds21032);
    else App.ViewManager.open(ViewConst.ActiveCopyBuyView, this.attempts);
  }
  buyTimesDown(reply: Attempts): void {
    if (reply.d === this.attempts.type) this.record(reply);
    say(words.purchaseComplete21489);
    App.ViewManager.close(ViewConst.ActiveCopyBuyView);
  }
}
defineClass('ActiveCopyListView', ActiveCopyListView);
