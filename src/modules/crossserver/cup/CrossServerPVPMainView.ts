import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { BattleTypeCons, LineupTypeCons } from '#data/enums';
import { FunctionType } from '#data/FunctionType';
import { GameEvent } from '#data/GameEvent';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Button } from '#engine/Button';
import type { Label } from '#engine/Label';
import type { Parts } from '#engine/parts';
import { fitScreen } from '#modules/arena/api';
import { ScreenView } from '#ui/ScreenView';
import { showHelp } from '#ui/tips/showHelp';
import { say } from '#ui/alerts/say';
import { type Column, columnFor } from './columns';
import type { CrossServerPVPController } from './CrossServerPVPController';
import type { CrossServerPVPMainSkin } from './CrossServerMainSkins';
import { type CS_CrossInfoVo, cupState, isOver, isPoints } from './CS_CrossInfoVo';
import { divisionTitle, knockoutMatch, roundName } from './stages';

const { CROSS_SERVER_PVP_SCORES, CROSS_SERVER_PVP_KNOCKOUT } = LineupTypeCons;
const [TAKES_PART, NO_LINEUP] = [1, 3];
const SOON = 300;
/** After a state has ended, the next one is asked for. */
const ASK_AGAIN = 2000;

const standings = {
  absent: [words.notEntered368018, 0xffffff, 0x6b6b6b],
  entered: [words.entered368019, 0xfff287, 0xb31919],
  out: [words.out368092, 0xfff287, 0xb31919],
  over: [words.ended368020, 0xfff287, 0xb31919],
} as const satisfies Record<Column['standing'], readonly [message: number, color: number, outline: number]>;

/** What to show at once: the ranking of the points round, or the bracket. */
export interface CupArg {
  showRankView?: number;
  showZDView?: number;
}

type Names = 'enterBtn' | 'matchBtn' | 'pvpBtn' | 'pvpRankBtn' | 'recordBtn';
interface Division extends Record<Names | 'watchBtn', Button> {
  standing: Label;
}

export interface CrossServerPVPMainView extends Parts<typeof CrossServerPVPMainSkin> {}

/** The cup's two divisions, and the ways to all that belongs to them. */
export class CrossServerPVPMainView extends ScreenView<CrossServerPVPController> {
  static override readonly art = ['CrossServerPVPMainSkin', 'crossServerPvp'];
  protected readonly skinFile = 'CrossServerPVPMainSkin';
  override hidesTown = true;
  protected override readonly topBar = true;
  matchLineupTypeCons: number = CROSS_SERVER_PVP_KNOCKOUT;
  private divisions: readonly Division[] = [];
  private isCounting = false;

  private division(number: 1 | 2): Division {
    const { [`matchBtn${number}a` as const]: watchBtn, [number === 1 ? 'lab0' : 'lab3']: standing } = this;
    const part = (name: Names): Button => this[`${name}${number}`];
    return {
      ...{ enterBtn: part('enterBtn'), matchBtn: part('matchBtn'), pvpBtn: part('pvpBtn') },
      ...{ pvpRankBtn: part('pvpRankBtn'), recordBtn: part('recordBtn'), watchBtn, standing },
    };
  }

  override initUI(): void {
    super.initUI();
    if (GlobalData.isPad) this.fitPad();
    this.divisions = [this.division(1), this.division(2)];
    for (const [at, part] of this.divisions.entries()) {
      part.enterBtn.enabled = false;
      part.standing.text = '';
      for (const name of ['matchBtn', 'watchBtn', 'pvpBtn', 'pvpRankBtn', 'recordBtn'] as const)
        part[name].visible = false;
      this.wire(part, at + 1);
    }
    for (const label of [this.lab1, this.lab2, this.timeLab1, this.timeLab2]) label.text = '';
    this.LRankbtn.visible = this.zhenrongBtn.visible = false;
    this.holdArt('crossPVP_fightbg_jpg', 'wbfourbg_png');
    const { proxy } = this;
    this.onTap(this.helpBtn, this.help, 0);
    this.onTap(this.likeBtn, () => proxy.req17421(), 0);
    this.onTap(this.LRankbtn, () => App.ViewManager.open(ViewConst.WorldBossRecordView), 0);
    this.onTap(this.zhenrongBtn, this.setLineup, 0);
    this.onTap(
      this.prizeBtn,
      () => {
        const state = cupState();
        if (state) App.ViewManager.open(ViewConst.CrossServerPVPPrizeView, state.s_matchId);
      },
      0,
    );
  }

  /** Both divisions fit between a smaller title and a lower bar. */
  private fitPad(): void {
    fitScreen(this.contentC);
    this.contentC.y = 8;
    const free = { left: undefined, right: undefined, bottom: undefined, width: 640 };
    const [title, bar] = [0.8, 0.85];
    Object.assign(this.topGroup, free, { x: 320 * (1 - title), y: 18, scaleX: title, scaleY: title });
    const y = App.StageUtils.getMaxHeight() - bar * this.closeGroup.height;
    Object.assign(this.closeGroup, free, { x: 320 * (1 - bar), y, scaleX: bar, scaleY: bar });
  }

  private wire(part: Division, number: number): void {
    const { proxy } = this;
    const knockout = (): void => void App.ViewManager.open(ViewConst.CrossServerPVPKnockoutView, number);
    this.onTap(part.enterBtn, () => proxy.showMatch(number), 0);
    this.onTap(part.matchBtn, knockout, 0);
    this.onTap(part.watchBtn, knockout, 0);
    this.onTap(part.pvpBtn, () => proxy.req17417(knockoutMatch(), number), 0);
    this.onTap(part.pvpRankBtn, () => App.ViewManager.open(ViewConst.CrossServerIntegralRankView, number), 0);
    this.onTap(part.recordBtn, () => proxy.req17405(GlobalData.selfRoleVo.uid), 0);
  }

  override open(arg?: CupArg | null): void {
    super.open();
    this.whileOpen.add(() => this.stopCounting());
    this.titleLab.text = App.CrossData.getCrossTitle(App.CrossData.crossFuncId);
    this.titleLab1.text = divisionTitle(1);
    this.titleLab2.text = divisionTitle(2);
    this.whileOpen.event(GameEvent.CROSS_SERVER_PVP_DATA, this.draw);
    // The next boss is there: this cup is over.
    this.whileOpen.event(GameEvent.CROSS_SERVER_BOSS_DATA, () => this._controller.leave());
    // A stake may have been taken whose reply was lost.
    this.whileOpen.renewal(() => {
      App.CrossData.knockoutData = {};
      this.ask();
    });
    this.draw();
    this.ask();
    this.slide(true, () => (this.contentC.childrenTakeTouch = true));
    if (arg?.showRankView === 1) this.later(SOON, () => App.ViewManager.open(ViewConst.CrossServerIntegralRankView, 2));
    if (arg?.showZDView === 1) this.later(SOON, () => this.proxy.req17417(knockoutMatch(), 2));
  }

  private ask(): void {
    App.CrossData.req17401();
    App.CrossData.req17409();
  }

  /** Both divisions come from their sides, and leave by them. */
  private slide(isIn: boolean, done: () => void): void {
    this.contentC.childrenTakeTouch = false;
    this.slideHalves(
      isIn,
      this.contentC.children.map((half) => [half, 0]),
      done,
    );
  }
  protected override leave(): void {
    this.slide(false, () => super.leave());
  }

  private draw(): void {
    const state = cupState();
    if (!state) return;
    const { s_matchId: match, c_isKnockout } = state;
    this.LRankbtn.visible = this.zhenrongBtn.visible = true;
    if (isPoints(match) || c_isKnockout) {
      const stage = isPoints(match) ? words.pointsRound368032 : roundName(state.c_show_schedule);
      this.lab1.text = this.lab2.text = `(${BaseMessagesList.getMessage(stage)})`;
      this.matchLineupTypeCons = isPoints(match) ? CROSS_SERVER_PVP_SCORES : CROSS_SERVER_PVP_KNOCKOUT;
    }
    for (const [at, part] of this.divisions.entries()) this.drawDivision(part, columnFor(at + 1, state));
    this.startCounting();
    this.promptLineup(state);
  }

  private drawDivision(part: Division, column: Column): void {
    part.enterBtn.visible = column.enter;
    part.enterBtn.enabled = column.canEnter ?? part.enterBtn.enabled;
    part.watchBtn.visible = column.watch;
    part.matchBtn.visible = column.knockout;
    part.pvpBtn.visible = column.bracket;
    part.pvpRankBtn.visible = column.ranking;
    part.recordBtn.visible = column.records;
    const [message, color, outline] = standings[column.standing];
    part.standing.msg = message;
    Object.assign(part.standing, { color, outlineColor: outline });
  }

  // The time left

  private startCounting(): void {
    if (!this.isCounting) App.TimerManager.doTimer(1000, 0, this.tick, this);
    this.isCounting = true;
    this.tick();
  }
  private stopCounting(): void {
    this.isCounting = false;
    App.TimerManager.remove(this.tick, this);
  }
  private showTime(text: string): void {
    this.timeLab1.text = this.timeLab2.text = text;
  }
  private tick(): void {
    const state = cupState();
    if (!state) return;
    const { s_time, s_state, s_matchId, c_isKnockout } = state;
    const left = s_time - App.getServerTime();
    const message = c_isKnockout || s_state === 1 ? words.startsIn368021 : words.endsIn368022;
    const isShown = c_isKnockout || s_state === 1 || s_state === 2;
    const time = App.DateUtils.getFormatBySecond(left, 1);
    this.showTime(isShown && left > 0 ? BaseMessagesList.getMessage(message) + time : '');
    if (left <= 0) {
      this.stopCounting();
      this.later(ASK_AGAIN, this.ask);
    }
    if (!isOver(s_matchId)) return;
    this.showTime(BaseMessagesList.getMessage(words.ended368020));
    this.stopCounting();
    if (left > 0) this.later(left * 1000 + ASK_AGAIN, this.ask);
  }

  // Where the buttons lead

  private help(): void {
    const isSmall = App.CrossData.crossFuncId === FunctionType.crossServerPVPSmall;
    showHelp(isSmall ? words.theCupHasTwo368154 : words.theGrandCupHas368155);
  }

  /** The editor of three teams. Whatever is left of the arena from before closes first, or it would only close. */
  private editTeams(): void {
    App.ControllerManager.close('ArenaControl');
    App.ControllerManager.open('ArenaControl', 'CrossServerPvp');
  }

  private setLineup(): void {
    const state = cupState();
    if (!state?.s_matchId) return;
    if (isPoints(state.s_matchId))
      App.ControllerManager.open('BattleLineupController2', {
        type: BattleTypeCons.CROSS_SERVER_MATCH,
        lineupType: CROSS_SERVER_PVP_SCORES,
        data: {},
      });
    else if (!state.s_joinType || state.s_playerState === NO_LINEUP) say(words.onlyPlayersInThe368156);
    else this.editTeams();
  }

  /** Whoever still fights in the knockout is led to the three teams once. */
  private promptLineup({ s_matchId, s_joinType, s_playerState }: CS_CrossInfoVo): void {
    const remember = (flag: 0 | 1): void => {
      GlobalData.autoZhenrong = flag;
      GlobalData.setLocalItem('autoZhenrong', String(flag));
    };
    if (!s_matchId) return;
    if (s_matchId !== 4 && s_matchId !== 7) return remember(1);
    if (!s_joinType || s_playerState !== TAKES_PART || GlobalData.autoZhenrong !== 1) return;
    remember(0);
    this.editTeams();
  }
}
defineClass('CrossServerPVPMainView', CrossServerPVPMainView);
