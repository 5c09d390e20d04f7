import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import { ProgressBarCommon } from '#core/ProgressBarCommon';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { PrizeParser } from '#data/PrizeParser';
import { BaseMissionList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Box, Node } from '#engine/Node';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { isDone, isMission, type MissionRow } from './board';
import type { HeroMissionItemSkin } from './MissionSkins';
import * as orders from './orders';

const HOUR = 3600;

export interface HeroMissionItem extends Parts<typeof HeroMissionItemSkin> {}

/** A mission on the board, or the place of one to come. */
export class HeroMissionItem extends ItemRendererBase<MissionRow> {
  private readonly bar = new ProgressBarCommon(146, 21, 'HeroMissionProgressSkin');

  constructor() {
    super('HeroMissionItemSkin');
    this.barC.addChild(this.bar);
    this.addEventListener(TouchEvent.TAP, this.tapped, this);
  }

  private get isOver(): boolean {
    return isDone(this.data, App.getServerTime());
  }

  protected override dataChanged(): void {
    const { data } = this;
    this.missionC.visible = isMission(data);
    this.vipC.visible = !isMission(data);
    this.vipTxt.text = `VIP ${data.is_locked}`;
    this.prizeC.rewards = PrizeParser.parse(data.prizes).slice(0, 1);
    if (isMission(data)) this.showMission(data);
    this.watch();
  }

  private showMission({ mission_id, star, u_roles, is_locked }: MissionRow): void {
    const { title = 0, finish_hours = 0, spend_diamond = 0 } = BaseMissionList.getInfo(mission_id ?? 0) ?? {};
    const isIdle = !u_roles;
    const isRunning = !isIdle && !this.isOver;
    this.titleTxt.text = BaseMessagesList.getMessage(title);
    this.starImg.source = `hero_mission_atlas_json.star${star}`;
    this.timeTxt.text = `${finish_hours}${BaseMessagesList.getMessage(words.h21078)}`;
    this.timeC.visible = this.startBtn.visible = isIdle;
    this.barC.visible = !isIdle;
    this.suoOpenBtn.visible = !is_locked;
    this.suoCloseBtn.visible = Boolean(is_locked);
    this.finishBtn.visible = !isIdle && !isRunning;
    this.removeBtn.visible = isRunning;
    this.freeBtn.visible = isRunning && !spend_diamond;
    this.speedupC.visible = isRunning && spend_diamond > 0;
    this.costTxt.text = String(spend_diamond);
  }

  // The time that is left runs only where somebody sees it.

  override onAdded(): void {
    super.onAdded();
    this.watch();
  }
  override onRemoved(): void {
    super.onRemoved();
    this.watch();
  }
  private watch(): void {
    App.TimerManager.remove(this.tick, this);
    if (!this.stage || !this.data?.u_roles) return;
    if (!this.isOver) App.TimerManager.doTimer(1000, 0, this.tick, this);
    this.tick();
  }
  private tick(): void {
    const { finish_time, mission_id } = this.data;
    const left = Math.max(0, finish_time - App.getServerTime());
    const whole = HOUR * (BaseMissionList.getInfo(mission_id ?? 0)?.finish_hours ?? 0);
    this.bar.setProgress(whole - left, whole, '', 3);
    if (left > 0) return;
    this.bar.setTxt(BaseMessagesList.getMessage(words.complete21085));
    App.TimerManager.remove(this.tick, this);
  }

  private tapped({ target }: TouchEvent): void {
    const { data } = this;
    const controls: [Box, (row: MissionRow) => void][] = [
      [this.prizeC, () => undefined],
      [this.finishBtn, orders.collect],
      [this.freeBtn, orders.finish],
      [this.speedupC, orders.speedUp],
      [this.removeBtn, orders.callBack],
      [this.suoOpenBtn, orders.lock],
      [this.suoCloseBtn, orders.unlock],
    ];
    const [, order] = controls.find(([part]) => part.contains(target as Node)) ?? [];
    if (!isMission(data)) orders.seeVip();
    else if (order) order(data);
    else App.ViewManager.open(ViewConst.HeroDoMissionView, data);
  }
}
defineClass('HeroMissionItem', HeroMissionItem);
