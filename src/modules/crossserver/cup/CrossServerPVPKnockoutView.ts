import { App } from '#core/App';
import { ButtonGroup } from '#core/ButtonGroup';
import { defineClass } from '#core/classes';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { GameEvent } from '#data/GameEvent';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Button } from '#engine/Button';
import type { Parts } from '#engine/parts';
import { fitScreen } from '#modules/arena/api';
import { fillList } from '#ui/kit/fillList';
import { ScreenView } from '#ui/ScreenView';
import type { CrossServerPVPController } from './CrossServerPVPController';
import { CrossServerPVPKnockoutItem } from './CrossServerPVPKnockoutItem';
import { cupState, isOver } from './CS_CrossInfoVo';
import type { CrossServerPVPKnockoutSkin } from './PlayerCardSkins';
import type { RoundReply, StakeReply } from './replies';
import { knockoutMatch } from './stages';
import { countPredictions, takeStake } from './takeStake';

const LAST = 4;
const PROP = 2;
const [FLOWERS, EGGS] = [401, 402];
const OVER = 3;

/** A round of the knockout that was told before. */
export const cachedRound = (key: string, round: number): RoundReply | undefined =>
  (App.CrossData.knockoutData[key] as Record<number, RoundReply> | undefined)?.[round];

export interface CrossServerPVPKnockoutView extends Parts<typeof CrossServerPVPKnockoutSkin> {}

/** The pairings of a division, round by round, where everybody backs their favourites. */
export class CrossServerPVPKnockoutView extends ScreenView<CrossServerPVPController> {
  protected readonly skinFile = 'CrossServerPVPKnockoutSkin';
  protected override readonly topBar = true;
  private division = 1;
  /** The round that comes next, and the one that is shown, from 0 on. */
  private current = 0;
  private rounds!: ButtonGroup;
  private shown: RoundReply | null = null;

  private get buttons(): Button[] {
    return [this.roundBtn0, this.roundBtn1, this.roundBtn2, this.roundBtn3, this.roundBtn4];
  }

  override initUI(): void {
    super.initUI();
    fitScreen(this.mainC);
    this.onTap(this.rankBtn, () => App.ViewManager.open(ViewConst.CrossServerIntegralRankView, this.division), 0);
    this.onTap(this.roundBtn, () => (this.roundC.visible = !this.roundC.visible), 0);
    this.rounds = new ButtonGroup(this.roundListC).onChoice(
      () => this.choose(),
      (at) => this.buttons[at]?.enabled ?? false,
    );
    this.cleanup.add(() => this.rounds.dispose());
  }

  override open(division: number): void {
    super.open();
    this.division = division;
    this.findRound();
    this.rounds.lastTime = 0;
    this.rounds.setSelectIndex(this.current);
    const { whileOpen } = this;
    whileOpen.event(GameEvent.CROSS_SHOW_KNOCKOUT, this.showKnockout);
    whileOpen.event(GameEvent.CROSS_SERVER_PVP_DATA, this.renew);
    whileOpen.event(GameEvent.BAG_DATA_UPDATE, this.updateProp);
    whileOpen.add(() => App.TimerManager.remove(this.timeHandler, this));
    this.emptyAtClose(this.listC);
    this.shown = null;
    this.choose();
    this.updateProp();
  }

  private findRound(): void {
    this.current = Math.min(LAST, Math.max(0, (cupState()?.c_show_schedule ?? LAST + 1) - 1));
    this.buttons.forEach((button, at) => (button.enabled = at <= this.current));
    this.markImg.y = this.roundListC.y + (this.buttons[this.current]?.y ?? 0);
  }
  /** A round was fought meanwhile: whoever has waited for it sees how it went. */
  private renew(): void {
    this.findRound();
    this.fightImg.visible = this.rounds.selectIndex === this.current;
    this.ask();
  }

  private get round(): number {
    return this.rounds.selectIndex + 1;
  }

  private choose(): void {
    this.scr.toStart();
    this.roundC.visible = false;
    this.fightImg.visible = this.rounds.selectIndex === this.current;
    this.roundBtn.label = App.CrossData.getCrossIndexTitle(this.rounds.selectIndex);
    this.timeLab.text = '';
    this.ask();
  }
  private ask(): void {
    const match = knockoutMatch();
    if (cachedRound(`${match}_${this.division}`, this.round)) this.showKnockout();
    else this.proxy.req17413(match, this.division, this.round);
  }

  private showKnockout(): void {
    const reply = cachedRound(`${knockoutMatch()}_${this.division}`, this.round);
    if (!reply || reply === this.shown) return;
    this.shown = reply;
    this.timeLab.visible = reply.ty === cupState()?.c_show_schedule;
    fillList(this.listC, CrossServerPVPKnockoutItem, Object.values(reply.data ?? []));
    App.TimerManager.remove(this.timeHandler, this);
    App.TimerManager.doTimer(1000, 0, this.timeHandler, this);
    this.timeHandler();
  }

  private timeHandler(): void {
    const state = cupState();
    const left = (this.shown?.ct ?? 0) - App.getServerTime();
    const starts = BaseMessagesList.getMessage(words.startsIn368021);
    this.timeLab.text = left > 0 ? starts + App.DateUtils.getFormatBySecond(left, 1) : '';
    const isEnded = state && isOver(state.s_matchId);
    if (isEnded || (state?.c_isKnockout && state.s_state === OVER)) this.timeLab.msg = words.ended368020;
    if (left <= 0 || isEnded) App.TimerManager.remove(this.timeHandler, this);
  }

  private updateProp(): void {
    const count = (prop: number): string => App.MathUtils.numberStr(App.BagData.getNumsInBag(PROP, prop));
    this.flowerTxt.text = count(FLOWERS);
    this.eggTxt.text = count(EGGS);
  }

  // Stakes

  updateReq17419(reply: StakeReply): void {
    if (!this.shown) return;
    takeStake(Object.values(this.shown.data), reply);
    const rows = this.listC.shownRows as CrossServerPVPKnockoutItem[];
    for (const row of rows) row.redraw();
    rows.find((row) => row.cards?.playStake(reply));
  }
  updateSupportCount(reply: StakeReply): void {
    if (this.shown) countPredictions(Object.values(this.shown.data), reply);
  }
}
defineClass('CrossServerPVPKnockoutView', CrossServerPVPKnockoutView);
