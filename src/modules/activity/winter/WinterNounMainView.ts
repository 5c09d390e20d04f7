import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import type { ActVo } from '#data/ActVo';
import { ActType } from '#data/ActType';
import { GameEvent } from '#data/GameEvent';
import type { Group } from '#engine/Group';
import type { Parts } from '#engine/parts';
import { FairView } from '#modules/activity/api';
import type { WinterNounMainSkin } from './FairSkins';
import type { WinterNounController } from './WinterNounController';
import { WinterNounExchangePanel } from './WinterNounExchangePanel';
import { WinterNounPackPanel } from './WinterNounPackPanel';
import type { GiftReply } from './WinterNounProxy';
import { WinterNounSignPanel } from './WinterNounSignPanel';
import { WinterNounUtil } from './WinterNounUtil';

const { WinterNounSign: GIFTS, FridayActFestival: STALL, WinterNounPack: PACKS } = ActType;

/** Each event's tab, and where its panel is kept. */
const tabs = [
  { event: GIFTS, button: 'btn1', panel: 'actWinterNounSign', Panel: WinterNounSignPanel },
  { event: STALL, button: 'btn2', panel: 'actFestival', Panel: WinterNounExchangePanel },
  { event: PACKS, button: 'btn3', panel: 'actWinterNounPack', Panel: WinterNounPackPanel },
] as const;
type Panel = InstanceType<(typeof tabs)[number]['Panel']>;

export interface WinterNounMainView extends Parts<typeof WinterNounMainSkin> {}

/** The fair, with a tab for each of its events that is listed. */
export class WinterNounMainView extends FairView<WinterNounController> {
  static override readonly art = ['WinterNounMainSkin'];
  protected readonly skinFile = 'WinterNounMainSkin';
  protected readonly scenery = 'festival_bg_jpg';
  actWinterNounSign?: WinterNounSignPanel;
  actFestival?: WinterNounExchangePanel;
  actWinterNounPack?: WinterNounPackPanel;

  protected get bar(): Group {
    return this.tabBar;
  }

  override open(): void {
    super.open();
    const last = GlobalData.winterNounData as ActVo[] | undefined;
    if (last) this.updateView(last, true);
    this.whileOpen.event(GameEvent.ACTIVITY_DATA_UPDATE, () => this.updateView(App.ActData.winterActVo));
    App.ActData.showActListReq();
  }

  // Tabs

  /** Draws the tabs anew, unless nothing has changed since the last time. */
  updateView(list: ActVo[], isForced = false): void {
    this.sort(list);
    if (!isForced && this.objDiff(list, GlobalData.winterNounData)) return;
    GlobalData.winterNounData = list;
    this.timeHandler();
    const gifts = App.ActData.findActId(GIFTS);
    this.mark(this.btn1, Number(gifts?.m_state) === 1);
    this.mark(this.btn2, WinterNounUtil.firstRedPoint);
    // Once the gifts are over, the stall alone stays for those who have gingerbread left.
    const shown = list.flatMap((act) => {
      const tab = tabs.find(({ event }) => event === act.m_act_id);
      return tab && (gifts || tab.event === STALL) ? [{ act, button: this[tab.button] }] : [];
    });
    this.makeTabs(shown, (act) => this.visited(act));
    this.visited(this.mCurShowView?.vo);
  }
  private visited(act?: ActVo | null): void {
    if (act?.m_act_id !== STALL) return;
    this.mark(this.btn2, false);
    WinterNounUtil.firstRedPoint = false;
  }

  protected panelFor({ m_act_id }: ActVo): Panel | null {
    const tab = tabs.find(({ event }) => event === m_act_id);
    return tab ? (this[tab.panel] ??= new tab.Panel(this._controller) as never) : null;
  }
  protected get panels(): (Panel | undefined)[] {
    return tabs.map(({ panel }) => this[panel]);
  }

  /** To the fair's end, then to the end of the days that are left for the stall. */
  timeHandler(): void {
    this.countTo(STALL);
  }

  // Answers

  refreshAfterGet(reply: GiftReply): void {
    if (Number(reply.a) !== GIFTS) return;
    if (this.actWinterNounSign?.stage) this.actWinterNounSign.refreshView(reply);
    this.mark(this.btn1, false);
  }

  protected override leave(): void {
    super.leave();
    if (Number(WinterNounUtil.isCanGet) === 1 || WinterNounUtil.firstRedPoint) return;
    App.SendEvent.dispatchEvent(new GameEvent(GameEvent.WINTERNOUN_RED_POINT));
  }
}
