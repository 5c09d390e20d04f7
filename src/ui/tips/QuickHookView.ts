import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { LangUtil } from '#core/LangUtil';
import { BaseFormula } from '#data/BaseFormula';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { GameEvent } from '#data/GameEvent';
import { PrizeParser, type Reward } from '#data/PrizeParser';
import { BaseVipList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Button } from '#engine/Button';
import type { Event } from '#engine/events';
import type { Label } from '#engine/Label';
import type { Parts } from '#engine/parts';
import { wrapText } from '#ui/wrapText';
import { TipWindow } from './TipWindow';
import type { QuickHookSkin } from './WindowSkins';

/** Skill texts are green for dark ground; the window is of paper. */
const onPaper = (id: number, value: string | number): ReturnType<typeof BaseMessagesList.getParser> =>
  BaseMessagesList.getParser(
    LangUtil.substitute(BaseMessagesList.getRichTextForSkill(BaseMessagesList.getMessage(id)), value).replaceAll(
      '0x00ff00',
      '#047a4c',
    ),
  );

export interface QuickHookView extends Parts<typeof QuickHookSkin> {}
/** Two hours of idle rewards at once: free the first time, then dearer with each use. */
export class QuickHookView extends TipWindow {
  protected readonly skinFile = 'QuickHookSkin';
  declare buyBtn: Button & { propNeedTxt: Label };
  /** Server seconds at which the uses begin anew. */
  private nodeTime = 0;

  override initUI(): void {
    super.initUI();
    this.freeBtn.visible = this.buyBtn.visible = false;
    wrapText(this.descText, this.timeText);
    this.descText.runs = onPaper(words.collectMinutesOfIdle302388, 120);
    this.showTime('--:--:--');
    for (const button of [this.freeBtn, this.buyBtn]) this.whenReady(button, () => this.claim(button));
  }

  override open(): void {
    super.open();
    this.whileOpen.event(GameEvent.QUICKHOOK_DATA_UPDATE, this.showDataUpdate);
    this.whileOpen.event(GameEvent.QUICKHOOK_GET_DATA_UPDATE, this.awardDataUpdate);
    this.whileOpen.add(() => App.TimerManager.remove(this.timeHandler, this));
    this.keepAsking(() => this.proxy.req10423());
  }

  private showDataUpdate({ data }: Event): void {
    const { a, b } = data as { a?: number; b: number };
    const uses = Number(a) || 0;
    this.nodeTime = b;
    if (b > App.getServerTime()) {
      App.TimerManager.doTimer(1000, 0, this.timeHandler, this);
      this.timeHandler();
    } else this.showTime('--:--:--');
    const left = (BaseVipList.getInfo(GlobalData.selfRoleVo.vip)?.fast_afk_number ?? 0) - uses;
    const isPaid = uses >= 1 && left > 0;
    this.countTxt.text = String(Math.max(0, left));
    this.buyBtn.visible = isPaid;
    this.buyBtn.propNeedTxt.text = String(BaseFormula.calcfastprice(uses + 1));
    this.freeBtn.visible = !isPaid;
    this.freeBtn.enabled = left > 0;
    this.freeBtn.msg = left > 0 ? words.free20017 : words.usedUp302389;
  }

  private timeHandler(): void {
    const left = this.nodeTime - App.getServerTime();
    if (left > 0) this.showTime(App.DateUtils.getFormatBySecond(left, 1));
    else {
      this.timeText.visible = false;
      App.TimerManager.remove(this.timeHandler, this);
    }
  }
  private showTime(time: string): void {
    this.timeText.visible = true;
    this.timeText.runs = onPaper(words.resetsIn302387, time);
  }

  private claim(button: Button): void {
    this.setBtnDelayclick(button, 1500);
    this.proxy.req14625();
  }

  private awardDataUpdate({ data }: Event): void {
    const prizes = PrizeParser.parse((data as { a?: Reward } | null)?.a);
    const then = (): void => void App.SendEvent.dispatchEventWith(GameEvent.TRIGGER_LEVELUPVIEW);
    if (prizes.length) App.ViewManager.open(ViewConst.CommonPrizeView, [prizes, null, null, then]);
    this.proxy.req10423();
  }
}
defineClass('QuickHookView', QuickHookView);
