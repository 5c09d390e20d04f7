import { App } from '#core/App';
import { BaseEuiView } from '#core/BaseEuiView';
import type { BaseController } from '#core/BaseController';
import { ButtonGroup } from '#core/ButtonGroup';
import { countDown } from '#core/countDown';
import { GlobalData } from '#core/GlobalData';
import type { ActVo } from '#data/ActVo';
import { GameEvent } from '#data/GameEvent';
import type { Button } from '#engine/Button';
import type { Event } from '#engine/events';
import type { Group } from '#engine/Group';
import type { Label } from '#engine/Label';
import type { Picture } from '#engine/Picture';
import type { PaidPush } from '#modules/main/screen/pushes';
import { ScreenView } from '#ui/ScreenView';
import type { ActChildPanel } from './ActChildPanel';
import { swapPanel } from './swapPanel';

/** How much smaller all is on tablets. */
const PAD = 0.7;
const PANEL = { width: 576, height: 874 } as const;

/** What the skins of fairs have in common. */
export interface FairView<C extends BaseController> extends BaseEuiView<C> {
  childGroup: Group;
  backBtn: Button;
  barImg: Picture;
  timeTxt: Label;
}

export interface FairTab {
  act: ActVo;
  button: Button;
}

/** A fair fills the screen. Each of its events has a tab along the lower edge, and a panel. */
export abstract class FairView<C extends BaseController> extends ScreenView<C> {
  override hidesTown = true;
  /** It stays in memory while the fair is open. */
  protected abstract readonly scenery: string;
  /** Where its tabs stand. */
  protected abstract get bar(): Group;

  mCurShowView: ActChildPanel<C> | null = null;
  /** The event whose tab is chosen; 0 is the first. */
  protected openActId = 0;
  private group: ButtonGroup | null = null;

  override initUI(): void {
    super.initUI();
    if (GlobalData.isPad) this.fitPad();
    this.holdArt(this.scenery);
    this.onTap(this.backBtn, this.leave);
  }

  /** A tablet has less height: panels and tabs are drawn smaller. */
  private fitPad(): void {
    const { childGroup, bar, backBtn, barImg } = this;
    const small = { scaleX: PAD, scaleY: PAD, bottom: undefined };
    const foot = this.skin.height - bar.height * PAD;
    Object.assign(barImg, { height: bar.height * PAD + 12 });
    Object.assign(backBtn, { ...small, x: 24, y: foot + 10 });
    Object.assign(bar, { ...small, x: 190, y: foot });
    Object.assign(childGroup, { ...small, ...PANEL, left: undefined, right: undefined, top: undefined });
    Object.assign(childGroup, { x: (this.skin.width - PANEL.width * PAD) / 2, y: foot - 14 - PANEL.height * PAD });
  }

  override open(..._args: unknown[]): void {
    super.open();
    this.whileOpen.event(GameEvent.PAY_SUCCESSFUL, this.refreshAfterPay);
  }
  refreshAfterPay({ data }: Event): void {
    const event = Number((data as PaidPush | null)?.b);
    // Its tab may be left already: there it must not be on sale still when the player comes back.
    GlobalData.wondtDCacheData[event] = undefined;
    this.mCurShowView?.paid(event);
  }

  /** As the table of events orders them; of equals the newer first. */
  protected sort(list: ActVo[]): ActVo[] {
    const order = ({ m_info }: ActVo): number => Number(m_info?.act_order ?? 0);
    return list.sort((a, b) => order(a) - order(b) || b.m_act_id - a.m_act_id);
  }

  /** Shows these tabs alone, and the panel of the chosen one: a list that comes later takes nobody to another tab. */
  protected makeTabs(tabs: readonly FairTab[], changed?: (act: ActVo) => void): void {
    const chosen = Math.max(
      0,
      tabs.findIndex(({ act }) => act.m_act_id === this.openActId),
    );
    this.groupDispose();
    this.bar.removeChildren();
    for (const { button } of tabs) this.bar.addChild(button);
    const group = (this.group = new ButtonGroup(this.bar, chosen));
    group.onChoice((index) => {
      const act = tabs[index]?.act;
      this.showAct(act);
      if (!act) return;
      this.openActId = act.m_act_id;
      changed?.(act);
    });
    this.showAct(tabs[chosen]?.act);
  }
  protected mark(button: Button, shown: boolean): void {
    const dot = button.part('dianImg');
    if (dot) dot.visible = shown;
  }
  groupDispose(): void {
    this.group?.dispose();
    this.group = null;
  }

  // Panels

  /** The event's panel, made when it is first shown. */
  protected abstract panelFor(act: ActVo): ActChildPanel<C> | null;
  protected abstract readonly panels: readonly (ActChildPanel<C> | undefined)[];

  /** Nothing takes the last panel away: its event has left the list. */
  showAct(act: ActVo | undefined): void {
    const panel = act ? this.panelFor(act) : null;
    if (panel && act) {
      Object.assign(panel, { left: 0, right: 0, top: 0, bottom: 0 });
      panel.vo = act;
    }
    this.showView(panel);
  }

  showView(panel: ActChildPanel<C> | null): void {
    const former = this.mCurShowView;
    if (panel === former) return;
    this.mCurShowView = swapPanel(this.childGroup, former, panel);
  }

  /** Counts to the event's end, then to the end of the days that are left to claim. */
  protected countTo(event: number): void {
    const act = App.ActData.findActId2(event);
    const now = App.getServerTime();
    const end = [act?.m_end_time, act?.m_get_end_time].map(Number).find((time) => time > now) ?? 0;
    const show = (left: number): string => (left > 0 ? App.DateUtils.getFormatBySecond(left, 1) : '');
    this.whileOpen.add(countDown(this.timeTxt, end, { show, done: () => end && this.countTo(event) }));
  }

  override destroy(): void {
    if (this.isInit()) {
      this.groupDispose();
      for (const panel of this.panels) panel?.dispose();
      this.mCurShowView = null;
    }
    super.destroy();
  }
}
