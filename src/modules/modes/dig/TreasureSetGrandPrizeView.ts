import { effects } from '#core/effects';
import { messageWith } from '#data/messageWith';
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { UIEffect } from '#core/UIEffect';
import * as words from '#data/words';
import type { Event } from '#engine/events';
import type { ItemTap } from '#engine/List';
import type { Parts } from '#engine/parts';
import { LayerManager } from '#core/LayerManager';
import { JSUtil } from '#platform/JSUtil';
import { ThinkingEvent } from '#platform/ThinkingEvent';
import { AlertConsts } from '#ui/alerts/AlertConsts';
import { fillList } from '#ui/kit/fillList';
import type { TreasureSetGrandPrizeSkin } from './ChoiceSkins';
import { DigWindow } from './DigWindow';
import { TreasureUtil } from './TreasureUtil';
import { firstOf, type GrandPrize, grandPrize, grandPrizes } from './finds';
import type { GrandPrizesReply } from './replies';
import { type GrandRow, TreasureSetCell } from './TreasureSetCell';

export interface TreasureSetGrandPrizeView extends Parts<typeof TreasureSetGrandPrizeSkin> {}

/** Which grand prize shall lie on this layer? */
export class TreasureSetGrandPrizeView extends DigWindow {
  protected readonly skinFile = 'TreasureSetGrandPrizeSkin';
  protected override readonly bringsHand = true;
  private selectData: GrandPrize | null = null;
  private drawn: GrandPrizesReply | null = null;

  override initUI(): void {
    super.initUI();
    this.descTxt.msg = words.pickThePrizeYou312245;
    this.effectC.addChild(Object.assign(new UIEffect(effects.bluePetFrame, -1), { x: 52, y: 52, scaleY: 0.9 }));
    this.list.addEventListener('itemTap', ({ data }: Event<ItemTap<GrandRow>>) => data && this.pick(data.item));
    this.whenReady(this.cancelBtn, () => this.leave());
    this.whenReady(this.sureBtn, () => this.sure());
  }

  override open(chosen: number): void {
    super.open();
    this.emptyAtClose(this.list);
    this.selectData = null;
    this.drawn = null;
    this.showChosen(grandPrize(chosen));
    const { treasureSetHeroCacheData: last } = GlobalData;
    if (last) this.showSelect(last as GrandPrizesReply, true);
    this.proxy.req18403();
  }

  private showChosen(row: GrandPrize | undefined): void {
    this.grandG.rewards = firstOf(row);
    this.addImg.visible = !row;
    this.sureBtn.enabled = !!row;
  }

  showSelect(reply: GrandPrizesReply, isForced = false): void {
    if (!isForced && this.drawn && this.objDiff(reply, this.drawn)) return;
    GlobalData.treasureSetHeroCacheData = this.drawn = reply;
    const layer = TreasureUtil.currentCheck_point ?? 0;
    const chosen = this.selectData?.gr_goods_id ?? TreasureUtil.isSetPrize;
    const rows = grandPrizes().map((row): GrandRow => ({
      row,
      // What the server doesn't list can be had as often as the table says.
      restTimes: reply.c.find(({ gid }) => Number(gid) === row.gr_goods_id)?.num ?? row.num,
      isLocked: row.checkpoint > layer,
      isChosen: row.gr_goods_id === chosen,
    }));
    fillList(this.list, TreasureSetCell, rows);
  }

  private pick({ row, restTimes, isLocked }: GrandRow): void {
    if (!this.isReady) return;
    if (!restTimes) return;
    if (isLocked) {
      const text = messageWith(words.youCanChooseThis312257, row.checkpoint);
      return App.AlertManger.show(AlertConsts.SimpleAlert, text, LayerManager.UI_Top);
    }
    this.selectData = row;
    this.showChosen(row);
    if (this.drawn) this.showSelect(this.drawn, true);
  }

  private sure(): void {
    const { selectData: row } = this;
    if (!row) return this.leave();
    const layer = TreasureUtil.currentCheck_point ?? 0;
    if (!this.proxy.req18405(row.gr_goods_id, layer)) return;
    const report = {
      layer_id: layer,
      seabed_prize_id: row.gr_goods_id,
      reward: row.prizes,
      checkpoint: row.checkpoint,
    };
    JSUtil.thinking_track(ThinkingEvent.seabed_begin, JSON.stringify(report));
  }
}
defineClass('TreasureSetGrandPrizeView', TreasureSetGrandPrizeView);
