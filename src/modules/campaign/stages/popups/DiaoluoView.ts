import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { EventConst } from '#data/EventConst';
import { GameEvent } from '#data/GameEvent';
import { ResType } from '#data/enums';
import { readReward, type Reward } from '#data/PrizeParser';
import { PrizeVo } from '#data/PrizeVo';
import type { Parts } from '#engine/parts';
import { ZhanYiUtils } from '#modules/campaign/api';
import { PopUp } from '#ui/PopUp';
import { fitWindow } from './fitWindow';
import { flyLoot } from './flyLoot';
import { drawRates, idleRates } from './idleRates';
import type { DiaoluoSkin } from './PopupSkins';

export interface DiaoluoView extends Parts<typeof DiaoluoSkin> {}

/** Loot gathers for this many seconds. */
const MOST_IDLE = 8 * 3600;

function lootOf(text: Reward): PrizeVo[] {
  const { g, e, p, i } = readReward(text) ?? {};
  const list: [type: number, id: number, num: number][] = [];
  if (g) list.push([ResType.Gold, 3, g]);
  if (e) list.push([ResType.Exp, 1, e]);
  // Ids in ascending order, as objects keep them.
  for (const [id, num] of Object.entries(p ?? {})) list.push([ResType.Prop, Number(id), Number(num)]);
  for (const [id, num] of Object.entries(i ?? {})) list.push([ResType.Equipment, Number(id), Number(num)]);
  return list.map(([type, id, num]) => new PrizeVo(type, id, num));
}

/** What the heroes have gathered. When it closes, all of it flies to where it is kept. */
export class DiaoluoView extends PopUp {
  protected readonly skinFile = 'DiaoluoSkin';

  override initUI(): void {
    super.initUI();
    this.win.setCloseBtn = false;
    this.win.hideClickHint();
    this.whenReady(this.okBtn, () => this.leave());
  }

  override open(loot: { d: Reward }): void {
    super.open();
    this.cellC.rewards = lootOf(loot.d);
    fitWindow(this, this.cellC.rewards.length, 3, 430);
    drawRates(this, idleRates(GlobalData.selfRoleVo.hook_scene_id || 1));
    const now = App.getServerTime();
    const idle = Math.min(MOST_IDLE, now - ZhanYiUtils.hookTime);
    this.timeTxt.text = App.DateUtils.getFormatBySecond(idle, 1);
    ZhanYiUtils.hookTime = now;
    this.cellScr.toStart();
  }

  protected override leaveAtOnce(): void {
    App.SoundManager.playEffect('common_10_mp3');
    App.SendEvent.dispatchEventWith(GameEvent.TRIGGER_LEVELUPVIEW);
    super.leaveAtOnce();
  }

  /** While it still stands on the stage, so that the loot knows where it starts. */
  override removeFromParent(): void {
    if (this.stage) flyLoot(this.cellC.cells);
    super.removeFromParent();
  }

  override close(): void {
    super.close();
    App.MessageCenter.dispatch(EventConst.GUIDE8_2_TOUCH_ZHANYI);
  }
}
defineClass('DiaoluoView', DiaoluoView);
