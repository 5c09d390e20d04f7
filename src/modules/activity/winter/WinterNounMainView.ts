import { App } from '#core/App';
import { BaseEuiView } from '#core/BaseEuiView';
import { ButtonGroup } from '#core/ButtonGroup';
import { countDown } from '#core/countDown';
import { GlobalData } from '#core/GlobalData';
import type { ActVo } from '#data/ActVo';
import { ActType } from '#data/ActType';
import { EventConst } from '#data/EventConst';
import { GameEvent } from '#data/GameEvent';
import type { Button } from '#engine/Button';
import type { Event } from '#engine/events';
import { reportFailure } from '#engine/events';
import type { Parts } from '#engine/parts';
import { WinterNounUtil } from '#modules/activity/api';
import { CityUtil } from '#modules/main/api';
import type { PaidPush } from '#modules/main/screen/pushes';
import type { WinterNounMainSkin } from './FairSkins';
import type { WinterNounController } from './WinterNounController';
import { WinterNounExchangePanel } from './WinterNounExchangePanel';
import { WinterNounPackPanel } from './WinterNounPackPanel';
import type { GiftReply, WinterNounProxy } from './WinterNounProxy';
import { WinterNounSignPanel } from './WinterNounSignPanel';

const { WinterNounSign: GIFTS, FridayActFestival: STALL, WinterNounPack: PACKS } = ActType;

/** Each event's tab, and where its panel is kept. */
const tabs = [
  { event: GIFTS, button: 'btn1', panel: 'actWinterNounSign', Panel: WinterNounSignPanel },
  { event: STALL, button: 'btn2', panel: 'actFestival', Panel: WinterNounExchangePanel },
  { event: PACKS, button: 'btn3', panel: 'actWinterNounPack', Panel: WinterNounPackPanel },
] as const;
/** It stays in memory while the fair is open. */
const SCENERY = 'festival_bg_jpg';
/** How much smaller all is on tablets. */
const PAD = 0.7;
const PANEL = { width: 576, height: 874 } as const;
type Panel = InstanceType<(typeof tabs)[number]['Panel']>;

export interface WinterNounMainView extends Parts<typeof WinterNounMainSkin> {}

/** The fair, with a tab for each of its events that is listed. */
export class WinterNounMainView extends BaseEuiView<WinterNounController> {
  actWinterNounSign?: WinterNounSignPanel;
  actFestival?: WinterNounExchangePanel;
  actWinterNounPack?: WinterNounPackPanel;
  mCurShowView: Panel | null = null;
  private group: ButtonGroup | null = null;

  get proxy(): WinterNounProxy | null {
    return this._controller.getProxy();
  }

  override initUI(): void {
    super.initUI();
    this.skinName = 'WinterNounMainSkin';
    this.skin.height = App.StageUtils.getMaxHeight();
    if (GlobalData.isPad) this.fitPad();
    App.RESDestroyMgr.add(SCENERY);
    this.cleanup.add(() => App.RESDestroyMgr.remove(SCENERY));
    this.onTap(this.backBtn, this.leave);
  }

  /** A tablet has less height: panels and tabs are drawn smaller. */
  private fitPad(): void {
    const { childGroup, tabBar, backBtn, barImg } = this;
    const small = { scaleX: PAD, scaleY: PAD, bottom: undefined };
    const foot = this.skin.height - tabBar.height * PAD;
    Object.assign(barImg, { height: tabBar.height * PAD + 12 });
    Object.assign(backBtn, { ...small, x: 24, y: foot + 10 });
    Object.assign(tabBar, { ...small, x: 190, y: foot });
    Object.assign(childGroup, { ...small, ...PANEL, left: undefined, right: undefined, top: undefined });
    Object.assign(childGroup, { x: (this.skin.width - PANEL.width * PAD) / 2, y: foot - 14 - PANEL.height * PAD });
  }

  override open(): void {
    super.open();
    CityUtil.hideCity();
    this.setCenter();
    const last = GlobalData.winterNounData as ActVo[] | undefined;
    if (last) this.updateView(last, true);
    this.whileOpen.event(GameEvent.ACTIVITY_DATA_UPDATE, () => this.updateView(App.ActData.winterActVo));
    this.whileOpen.event(GameEvent.PAY_SUCCESSFUL, this.refreshAfterPay);
    App.ActData.showActListReq();
  }

  // Tabs

  /** Draws the tabs anew, unless nothing has changed since the last time. */
  updateView(list: ActVo[], isForced = false): void {
    const order = ({ m_info }: ActVo): number => Number(m_info?.act_order ?? 0);
    list.sort((a, b) => order(a) - order(b) || b.m_act_id - a.m_act_id);
    if (!isForced && this.objDiff(list, GlobalData.winterNounData)) return;
    GlobalData.winterNounData = list;
    this.groupDispose();
    this.timeHandler();
    const gifts = App.ActData.findActId(GIFTS);
    this.mark(this.btn1, Number(gifts?.m_state) === 1);
    this.mark(this.btn2, WinterNounUtil.firstRedPoint);
    // Once the gifts are over, the stall alone stays for those who have gingerbread left.
    const shown = list.flatMap((act) => {
      const tab = tabs.find(({ event }) => event === act.m_act_id);
      return tab && (gifts || tab.event === STALL) ? [{ act, button: this[tab.button] }] : [];
    });
    this.tabBar.removeChildren();
    for (const { button } of shown) this.tabBar.addChild(button);
    const group = (this.group = new ButtonGroup(this.tabBar));
    group.addEventListener(
      ButtonGroup.buttonGroup_Click,
      ({ data }: Event) => (group.selectIndex = Number(data)),
      this,
    );
    group.addEventListener(
      ButtonGroup.buttonGroup_Change,
      ({ data }: Event) => {
        const act = shown.find(({ button }) => button === data)?.act;
        this.showAct(act);
        if (act?.m_act_id !== STALL) return;
        this.mark(this.btn2, false);
        WinterNounUtil.firstRedPoint = false;
      },
      this,
    );
    this.showAct(shown[0]?.act);
  }
  private mark(button: Button, shown: boolean): void {
    const dot = button.part('dianImg');
    if (dot) dot.visible = shown;
  }

  groupDispose(): void {
    this.group?.dispose();
    this.group = null;
  }

  // Panels

  /** Nothing takes the last panel away: its event has left the list. */
  showAct(act: ActVo | undefined): void {
    const tab = tabs.find(({ event }) => event === act?.m_act_id);
    if (!act || !tab) return this.showView(null);
    const panel: Panel = (this[tab.panel] ??= Object.assign(new tab.Panel(this._controller), {
      left: 0,
      right: 0,
      top: 0,
      bottom: 0,
    }) as never);
    panel.vo = act;
    return this.showView(panel);
  }

  showView(panel: Panel | null): void {
    const former = this.mCurShowView;
    if (panel === former) return;
    this.mCurShowView = panel;
    try {
      if (former) this.childGroup.removeChild(former);
      former?.hideView();
      panel?.showView();
    } catch (error) {
      reportFailure(error);
    }
    if (panel) this.childGroup.addChild(panel);
  }

  /** To the fair's end, then to the end of the days that are left for the stall. */
  timeHandler(): void {
    const stall = App.ActData.findActId2(STALL);
    const now = App.getServerTime();
    const end = [stall?.m_end_time, stall?.m_get_end_time].map(Number).find((time) => time > now) ?? 0;
    const show = (left: number): string => (left > 0 ? App.DateUtils.getFormatBySecond(left, 1) : '');
    this.whileOpen.add(countDown(this.timeTxt, end, { show, done: () => end && this.timeHandler() }));
  }

  // Answers

  refreshAfterGet(reply: GiftReply): void {
    if (Number(reply.a) !== GIFTS) return;
    if (this.actWinterNounSign?.stage) this.actWinterNounSign.refreshView(reply);
    this.mark(this.btn1, false);
  }

  refreshAfterPay({ data }: Event): void {
    if (Number((data as PaidPush | null)?.b) === PACKS && this.actWinterNounPack?.stage)
      this.actWinterNounPack.refreshView();
  }

  // Its end

  private leave(): void {
    App.MessageCenter.dispatch(EventConst.MAIN_EFFECT, 1);
    App.ControllerManager.close('WinterNounController');
    if (Number(WinterNounUtil.isCanGet) === 1 || WinterNounUtil.firstRedPoint) return;
    App.SendEvent.dispatchEvent(new GameEvent(GameEvent.WINTERNOUN_RED_POINT));
  }

  override destroy(): void {
    CityUtil.showCity();
    if (this.isInit()) {
      this.groupDispose();
      for (const { panel } of tabs) this[panel]?.dispose();
      this.mCurShowView = null;
    }
    super.destroy();
  }
}
