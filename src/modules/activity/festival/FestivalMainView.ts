import { onHold } from '#core/taps';
import { showHelp } from '#ui/tips/showHelp';
import { App } from '#core/App';
import { ButtonGroup } from '#core/ButtonGroup';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { ActType } from '#data/ActType';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { EventConst } from '#data/EventConst';
import { GameEvent } from '#data/GameEvent';
import { PrizeParser } from '#data/PrizeParser';
import { BaseMallList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import { say } from '#ui/alerts/say';
import { wrapText } from '#ui/wrapText';
import { FestivalFigures } from './FestivalFigures';
import { FestivalUtil } from './FestivalUtil';
import { EXCHANGE, FIGURES, PACKS, SHOP } from './replies';

/** The middle of a tab's picture, where the chosen one's light plays. */
const LIGHT = { x: 61, y: 30 };
/** A tablet has less height: smaller figures stand in the same place. */
const PAD = { scaleX: 0.8, scaleY: 0.8, centerX: 64, bottom: 22 };
const [FIGURES_TAB, EXCHANGE_TAB, SHOP_TAB, PACKS_TAB] = [0, 1, 2, 3];

/** The festival: its figures and its stalls, in place of the town. */
export class FestivalMainView extends FestivalFigures {
  static override readonly art = [
    'FestivalMainSkin',
    'festival_atlas_json',
    'festival_figure1',
    'festival_figure2',
    'festival_figure3',
  ];
  override hidesTown = true;
  private tabs: ButtonGroup | null = null;

  override initUI(): void {
    super.initUI();
    if (GlobalData.isPad) Object.assign(this.figuresC, PAD);
    this.explain.msg = words.theFestivalIsShort302235;
    wrapText(this.explain1, this.explain2);
    // It shows parts of unequal scores, so its own number would say nothing.
    const number = this.scoreBar.part('labelDisplay');
    if (number) number.visible = false;
    this.makeTabs();
    this.wire();
  }

  private makeTabs(): void {
    const act = App.ActData.findActId2(ActType.BigFestival);
    const tabs = (this.tabs = new ButtonGroup(this.tabBar, FIGURES_TAB, true, false, LIGHT));
    tabs.onChoice(() => this.changeTab());
    this.showDian(act?.m_state === 1);
  }
  protected showDian(on: boolean): void {
    const dot = this.tab0.part('dianImg');
    if (dot) dot.visible = on;
  }

  private wire(): void {
    this.onTap(this.helpBtn, () => showHelp(words.tapAFestivalFigure25079));
    this.onTap(this.helpBtn1, () => showHelp(words.hereYouBuyFestival25077));
    this.onTap(this.helpBtn0, () => showHelp(words.hereYouExchangeFestival25078));
    this.onTap(this.addBtn, this.buySnowballs);
    this.onTap(this.addBtn0, () => App.ControllerManager.open('VipController'));
    const explain = (): void => {
      const text = BaseMessagesList.getMessage(words.tapAFigureTo312323);
      const { x, y } = this.addBtn2.localToStage(0, 0);
      const at = this.act0.stageToLocal(x, y);
      App.AlertManger.showDescTip(text, at.x, at.y, this.act0);
    };
    onHold(this.addBtn2, (isHeld) => (isHeld ? explain() : App.AlertManger.hideDescTip()));
  }

  override open(): void {
    super.open();
    const { whileOpen } = this;
    whileOpen.message(EventConst.BUY_SUCCESS, this.buySuccessHandler);
    whileOpen.message(EventConst.MAIN_RES_UPDATE, this.diamondUpdate);
    whileOpen.event(GameEvent.PAY_SUCCESSFUL, this.refreshAfterPay);
    // What comes from elsewhere, and what was asked while the line was down or done on another device.
    whileOpen.event(GameEvent.BAG_DATA_UPDATE, this.updatePropNum);
    whileOpen.renewal(this.ask);
    whileOpen.event(GameEvent.ACTIVITY_DATA_UPDATE, this.timeHandler);
    whileOpen.add(() => App.AlertManger.hideDescTip());
    this.followFigures();
    this.timeHandler();
    this.ask();
    App.ActData.showActListReq();
    this.showPanel();
    this.updatePropNum();
    this.diamondUpdate();
  }
  private ask(): void {
    const asked = FestivalUtil.isEnd ? [FIGURES, EXCHANGE] : [FIGURES, EXCHANGE, SHOP, PACKS];
    for (const event of asked) this._controller.baseProxy.req10803(event);
  }

  // Tabs

  private changeTab(): void {
    this.showPanel();
    this.updatePropNum();
  }
  private showPanel(): void {
    const chosen = this.tabs?.selectIndex ?? FIGURES_TAB;
    [this.act0, this.act1, this.act2, this.act3].forEach((panel, at) => (panel.visible = at === chosen));
    this.propG.visible = chosen === EXCHANGE_TAB;
  }

  // Above them

  updatePropNum(): void {
    const { numberStr } = App.MathUtils;
    this.showHeld();
    this.prop2.text = numberStr.call(App.MathUtils, FestivalUtil.held(FestivalUtil.prop2));
    this.prop3.text = numberStr.call(App.MathUtils, FestivalUtil.held(FestivalUtil.prop3));
    this.prop4.text = numberStr.call(App.MathUtils, FestivalUtil.held(FestivalUtil.prop4));
  }
  diamondUpdate(): void {
    this.diamond.text = App.MathUtils.numberStr(GlobalData.selfRoleVo.diamond);
  }

  /** Counts down to the end of the main part, then to the last exchange. Without the event there is nothing to tell. */
  timeHandler(): void {
    const act = App.ActData.findActId2(ActType.BigFestival);
    const isOn = !!act && act.m_end_time > App.getServerTime();
    FestivalUtil.isEnd = !isOn;
    this.closeShops();
    this.countDownLabel.msg = isOn ? words.timeLeft190080 : words.exchangeEndsIn23101;
    const end = isOn ? act.m_end_time : (act?.m_get_end_time ?? 0);
    const done = (): void => void (isOn && this.timeHandler());
    this.countDown(this.timeTxt, end, done);
    if (!act) this.countDownLabel.text = this.timeTxt.text = '';
  }

  /** Once the main part is over nothing is sold for diamonds and money. */
  private closeShops(): void {
    const { tabs } = this;
    if (!tabs) return;
    for (const tab of [SHOP_TAB, PACKS_TAB]) tabs.showButton(tab, !FestivalUtil.isEnd);
    if (FestivalUtil.isEnd && tabs.selectIndex >= SHOP_TAB) tabs.selectIndex = EXCHANGE_TAB;
  }

  private buySnowballs(): void {
    if (FestivalUtil.isEnd) say(words.thisEventHasEnded302448);
    else if (FestivalUtil.buyTimes >= FestivalUtil.mostBuyTimes) say(words.purchaseLimitReached190434);
    else App.ViewManager.open(ViewConst.FestivalBuyView, FestivalUtil.prop1);
  }
  buySuccessHandler(goods: number, count: number): void {
    const [prize] = PrizeParser.parse(BaseMallList.getInfo(goods)?.prizes);
    if (prize?.id === FestivalUtil.prop1) FestivalUtil.buyTimes += Number(count);
    this.showHeld();
  }
  refreshAfterPay(): void {
    this._controller.baseProxy.req10803(PACKS);
    this.updatePropNum();
  }

  // Its end

  protected override leave(): void {
    this.BeAttack(true);
    super.leave();
  }
  override destroy(): void {
    this.tabs?.dispose();
    this.tabs = null;
    super.destroy();
  }
}
defineClass('FestivalMainView', FestivalMainView);
