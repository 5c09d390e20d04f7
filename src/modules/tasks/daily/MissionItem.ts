import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import { GlobalData } from '#core/GlobalData';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { PrizeParser } from '#data/PrizeParser';
import { BaseDailyMissionList } from '#data/tables';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { follow, lookOf } from '#modules/tasks/api';
import { JSUtil } from '#platform/JSUtil';
import { ThinkingEvent } from '#platform/ThinkingEvent';
import { wrapText } from '#ui/wrapText';
import type { MissionItemSkin } from './MissionSkins';
import { OPEN, READY, TAKEN, taskPrize } from './replies';
import { ways } from './ways';

/** A task of the day. */
export interface TaskRow {
  mission_id: number;
  receive_state: number;
  finish_num: number;
  index: number;
}

export interface MissionItem extends Parts<typeof MissionItemSkin> {}

export class MissionItem extends ItemRendererBase<TaskRow> {
  constructor() {
    super('MissionItemSkin');
    wrapText(this.titleTxt);
    for (const one of [this.goBtn, this.getBtn]) one.addEventListener(TouchEvent.TAP, this.clickHandler, this);
  }

  protected override dataChanged(): void {
    const { mission_id, receive_state: state, finish_num } = this.data;
    const isTaken = state === TAKEN;
    this.skinState = isTaken ? 'done' : state === READY ? 'ready' : '';
    this.goBtn.visible = state === OPEN;
    this.goBtn.skinState = lookOf(ways[mission_id]);
    this.getBtn.visible = state !== OPEN;
    this.getBtn.enabled = !isTaken;
    this.getBtn.msg = isTaken ? words.claimed21521 : words.claim20088;
    this.maskImg.visible = isTaken;
    const task = BaseDailyMissionList.getInfo(mission_id);
    this.titleTxt.text = BaseMessagesList.getMessage(task?.mission_desc ?? 0);
    this.barPro.maximum = task?.mission_limit ?? 1;
    this.barPro.value = finish_num;
    this.cellC.each = (cell) => cell.setSelected(isTaken);
    this.cellC.rewards = task ? PrizeParser.parse(taskPrize(task, GlobalData.selfRoleVo.level)).slice(0, 1) : [];
  }

  clickHandler(): void {
    const { mission_id, receive_state } = this.data;
    const way = ways[mission_id];
    if (receive_state === READY) this.claim(mission_id);
    else if (receive_state === OPEN && way) follow('MissionController', way);
  }
  private claim(task: number): void {
    const proxy = App.ControllerManager.getController('MissionController')?.missionProxy;
    if (proxy?.reqGet(task)) JSUtil.thinking_track(ThinkingEvent.daily_task_prize, JSON.stringify({ task_id: task }));
  }
}
defineClass('MissionItem', MissionItem);
