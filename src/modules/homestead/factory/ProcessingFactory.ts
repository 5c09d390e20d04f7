import { App } from '#core/App';
import type { BaseEuiView } from '#core/BaseEuiView';
import { defineClass } from '#core/classes';
import { GameEvent } from '#data/GameEvent';
import { HomesteadType } from '#data/HomesteadType';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Button } from '#engine/Button';
import type { Parts } from '#engine/parts';
import { HomeGuideUtil } from '#data/lessons';
import { ProtocolType } from '#net/ProtocolType';
import { say } from '#ui/alerts/say';
import { HomesteadData, HomesteadWindow } from '#modules/homestead/api';
import type { HomesteadController } from '#modules/homestead/HomesteadController';
import type { Building, EnergyReply, Harvest, ProductionReply, Queues } from '#modules/homestead/replies';
import { FactoryQueue } from './FactoryQueue';
import type { ProcessingFactorySkin } from './FactorySkins';

const QUEUES = [1, 2, 3, 4];

export interface ProcessingFactory extends Parts<typeof ProcessingFactorySkin> {}

/** Makes goods of what the land gives. It works by itself; the player collects. */
export class ProcessingFactory extends HomesteadWindow<HomesteadController> {
  protected readonly skinFile = 'ProcessingFactorySkin';
  private rows: FactoryQueue[] = [];

  override open(factory?: Building): void {
    super.open();
    this.whileOpen.add(() => this.clear());
    if (factory) this.setCstData(factory);
    // It takes raw material when it is asked to work: a new record tells what is left.
    this.whileOpen.message(ProtocolType.HOMESTEAD_SHOW_DOWN, this.refresh);
    this.keepAsking(() => {
      this.proxy.req16833(HomesteadData.factoryUrid);
      this.proxy.req16801();
    });
  }

  private refresh(): void {
    const factory = HomesteadData.mainData?.lst.find(({ b }) => b === HomesteadType.Factory);
    if (factory) this.setCstData(factory);
  }

  setCstData({ s }: Building): void {
    if (!this.isShow()) return;
    this.clear();
    this.rows = QUEUES.map((index, at) => {
      const row = new FactoryQueue(() => this.collect(index));
      row.setData((s as Queues | undefined)?.[index]);
      row.y = at * row.height;
      this.queueGp.addChild(row);
      return row;
    });
    const { GuideUtils } = App;
    if (GuideUtils.currGuideId !== HomeGuideUtil.GUIDE2) return;
    GuideUtils.currGuideId = HomeGuideUtil.GUIDE3;
    this.later(300, () => App.SendEvent.dispatchEventWith(GameEvent.GUIDE_CHECKADD));
  }
  private clear(): void {
    for (const row of this.rows) row.dispose();
    this.rows = [];
  }

  private collect(index: number): void {
    if (!this.isReady) return;
    if (this.rows[index - 1]?.canGetResNo) this.proxy.req16811(HomesteadData.factoryUrid, index);
    else say(words.nothingToCollectYet364153);
  }

  /** A queue was collected from. */
  updateQueue(harvest: Harvest[]): void {
    const index = Number(harvest[0]?.b);
    this.rows[index - 1]?.afterGetRes(harvest, index);
    const main = App.ViewManager.getView(ViewConst.HomesteadMainView) as
      | (BaseEuiView & { btnFactory: Button })
      | undefined;
    if (main?.isInit()) this.showButtonDian(main.btnFactory, this.checkNoStatus());
  }
  checkNoStatus(): boolean {
    return this.rows.some(({ canGetResNo }) => canGetResNo > 0);
  }

  /** A run has begun or ended. */
  reUpdateUI(reply: ProductionReply): void {
    const row = this.rows[reply.queue_id - 1];
    if (reply.done !== undefined) row?.resetSelf();
    else row?.setData({ type: 0, total: 0, original_total: 0, stime: 0, etime: 0, ...reply });
    HomesteadData.CURENDINDEX = 0;
  }

  /** Energy has hurried the work. */
  updateQueue1({ 0: factory }: EnergyReply): void {
    for (const index of QUEUES) {
      const queue = (factory?.s as Queues | undefined)?.[index];
      if (queue?.etime) this.rows[index - 1]?.produceRes(queue);
    }
  }
  /** Its points stand in the window that spends them. */
  updateEnergyNo(): void {}
}
defineClass('ProcessingFactory', ProcessingFactory);
