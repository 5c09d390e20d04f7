import { messageWith } from '#data/messageWith';
import { App } from '#core/App';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { ResType } from '#data/enums';
import { PrizeParser } from '#data/PrizeParser';
import { BaseActivityItemsList, BasePropList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import { WonderfulConst } from '#data/WonderfulConst';
import * as words from '#data/words';
import type { Button } from '#engine/Button';
import type { Label } from '#engine/Label';
import type { Node } from '#engine/Node';
import { TouchEvent } from '#engine/touch';
import {
  BaseActSingleVo,
  DetailPanel,
  type EventReply,
  type Item,
  termsOf,
  type WonderfulActController,
} from '#modules/activity/api';
import { JSUtil } from '#platform/JSUtil';
import { ThinkingEvent } from '#platform/ThinkingEvent';
import { stampEvent } from './stamps';

/** What is known of a chest. */
export interface ChestData {
  /** None of its rows has begun. */
  isLock: boolean;
  /** One of them can be paid for. */
  isRed: boolean;
  act_id: number;
  /** Its rows, in the order in which they came: the first one is offered. */
  boxData: BaseActSingleVo[];
}
/** Parts that both panels have. */
interface Common {
  timeTxt: Label;
  descTxt: Label;
  resNumtxt: Label;
  helpBtn: Button;
  helpBtn2: Button;
}

const [LOCKED, OPEN] = [0, 1];
const CHESTS = [1, 2, 3, 4, 5];
const nameOf = (prop: number): string => BaseMessagesList.getMessage(BasePropList.getInfo(prop)?.prop_name ?? 0);

/** An event whose five chests take stamps. */
export abstract class StampPanel extends DetailPanel<{ lst: Item[] }> {
  protected override readonly isTitled = true;
  protected override readonly timeKind = 1;

  constructor(controller: WonderfulActController | null, skin: string) {
    super(controller, skin);
    const { helpBtn, helpBtn2, timeTxt, resNumtxt, descTxt } = this.common;
    for (const label of [timeTxt, resNumtxt, descTxt]) label.text = '';
    for (const button of [helpBtn, helpBtn2])
      button.addEventListener(
        TouchEvent.TAP,
        () => this.act && App.ViewManager.open(ViewConst.BaseActChangePropHelpView, this.act),
      );
    for (const [at, box] of this.chestBoxes().entries()) {
      box.visible = false;
      box.addEventListener(TouchEvent.TAP, (event: TouchEvent) => this.mbtnHandler(at, event.target as Node));
    }
  }

  private get common(): Common {
    return this as unknown as Common;
  }
  /** From the first to the fifth. */
  protected abstract chestBoxes(): readonly Node[];
  protected abstract showBoxes(chests: readonly ChestData[]): void;
  /** The player has touched a chest, maybe a part of it. */
  protected abstract mbtnHandler(at: number, target: Node): void;
  protected showNum(count: number): void {
    this.common.resNumtxt.text = String(count);
  }

  protected get event() {
    return stampEvent(this.act?.m_act_id ?? 0);
  }

  override addEvents(): void {
    super.addEvents();
    this.onReply(WonderfulConst.ACT_ACTIVITY_PROPBUY, this.gotUpdate);
  }
  protected draw({ lst }: { lst: Item[] }): void {
    const { event, act } = this;
    if (!event || !act) return;
    this.showNum(App.BagData.getNumsInBag(ResType.Prop, event.stamp));
    this.common.descTxt.text = messageWith(words.bringAndOpenThese302528, nameOf(event.stamp));
    const rows = lst.flatMap((item) => {
      const info = BaseActivityItemsList.getInfo(item.a);
      return info ? [new BaseActSingleVo(Number(item.a), info, item)] : [];
    });
    const chests = CHESTS.map((chest) =>
      this.getBoxState1(
        act.m_act_id,
        rows.filter(({ mMallId }) => mMallId === chest),
      ),
    );
    this.showBoxes(chests);
    // A chest that the server doesn't mention isn't there.
    for (const [at, box] of this.chestBoxes().entries()) box.visible = !!chests[at]?.boxData.length;
  }
  private getBoxState1(act_id: number, boxData: BaseActSingleVo[]): ChestData {
    const canPay = (row: BaseActSingleVo): boolean =>
      PrizeParser.parse(termsOf(this, row.mSqlInfo).spends).some((price) => App.BagData.checkResEnough(price));
    return {
      isLock: boxData.every(({ mState }) => mState === LOCKED),
      isRed: boxData.some((row) => row.mState === OPEN && canPay(row)),
      act_id,
      boxData,
    };
  }

  /** A chest was opened: what it takes and holds now, the server says. */
  private gotUpdate({ aid, a }: EventReply & Item): void {
    const row = BaseActivityItemsList.getInfo(a);
    if (!stampEvent(Number(aid)) || !row) return;
    const { spends, chest_type: box_id } = termsOf(this, row);
    const cost_count = PrizeParser.parse(spends)[0]?.num;
    const report = { box_id, stage: Number(a), reward: row.act_item_prizes, cost_count };
    JSUtil.thinking_track(ThinkingEvent.compass_exchange, JSON.stringify(report));
    this.ask();
  }
}
