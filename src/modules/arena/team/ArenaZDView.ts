import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { disposeRows } from '#core/ComponentBase';
import { GlobalData } from '#core/GlobalData';
import { BattleTypeCons, LineupTypeCons } from '#data/enums';
import { EventConst } from '#data/EventConst';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Event } from '#engine/events';
import type { ItemTap } from '#engine/List';
import type { Parts } from '#engine/parts';
import type { ArenaControl } from '#modules/arena/ArenaControl';
import type { ArenaZDSkin } from '#modules/arena/ArenaZDSkins';
import type { TeamStanding, TeamState } from '#modules/arena/replies';
import { ArenaUtil, ArenaZDRankVO, fitScreen, hasWeekPrize, roll, seasonCaption, TEAM } from '#modules/arena/api';
import { ProtocolType } from '#net/ProtocolType';
import { fillList } from '#ui/kit/fillList';
import { ScreenView } from '#ui/ScreenView';
import { showHelp } from '#ui/tips/showHelp';
import { ArenaZDItem } from './ArenaZDItem';
import { Faces } from './Faces';
import { Setting } from './Setting';

/** With this much stamina, no more comes. */
const FULL = 12;
/** In place of a rank and points that there aren't yet. */
const NONE = '-';

export interface ArenaZDView extends Parts<typeof ArenaZDSkin> {}

/** The arena in which three players fight together: their team, and all others. */
export class ArenaZDView extends ScreenView<ArenaControl> {
  static override readonly art = ['arena', 'arena_team_jpg'];
  protected readonly skinFile = 'ArenaZDSkin';
  override hidesTown = true;
  protected override readonly topBar = true;
  private faces!: Faces;
  private leaves!: Setting;

  override initUI(): void {
    super.initUI();
    fitScreen(this.mainC);
    const levels = [this.memberLevel0, this.memberLevel1, this.memberLevel2];
    this.faces = new Faces([this.memberC0, this.memberC1, this.memberC2], levels);
    const { proxy } = this;
    this.leaves = new Setting(this.autLeaveBtn, ProtocolType.ARENATEAM_SETQUITTEAM_DOWN, (isOn, ended) =>
      proxy.reqNextExitTeamUp(isOn ? 1 : 0, ended),
    );
    for (const button of [this.fightBtn, this.fightBtn0]) this.onTap(button, this.clickHander);
    this.onTap(this.zhenBtn, () => {
      const { ARENA_ZUDUI: type } = BattleTypeCons;
      App.ControllerManager.open('BattleLineupController2', { type, lineupType: LineupTypeCons.ARENA_TEAM_DEFEND });
    });
    this.onTap(this.alterBtn, () => {
      if (this.last?.a) App.ViewManager.open(ViewConst.ZDLineupView, { type: 1 });
    });
    this.onTap(this.recordBtn, () => {
      if (this.last?.a) proxy.reqshowArenaTeamRecordUP();
      else App.ViewManager.open(ViewConst.ZDRecordsView);
    });
    this.onTap(this.prizeBtn, () => App.ViewManager.open(ViewConst.ZDRewardsView));
    this.onTap(this.shuoBtn, () => showHelp(words.threePlayersMakeA25042));
    this.onTap(this.backBtn, () => this._controller.back(this));
    this.rankList.addEventListener('itemTap', ({ data }: Event<ItemTap<ArenaZDRankVO>>) => {
      if (data) proxy.reqShowDetailsTeamUP(data.item.teamID, 0);
    });
  }

  /** The state that was told last. */
  private get last(): TeamState | null {
    return ArenaUtil.zuduiShowData ?? (GlobalData.ZDArenaCacheData as TeamState | undefined) ?? null;
  }
  /** 1 when the player leaves their team at the season's end. */
  get isAutLeave(): number {
    return Number(this.leaves.isOn);
  }

  override open(): void {
    super.open();
    const { whileOpen, last } = this;
    this.emptyAtClose(this.rankList);
    whileOpen.add(() => this.faces.clear());
    whileOpen.message(EventConst.APPLY_RED_DOT, this.setRedDot);
    whileOpen.message(EventConst.INVITE_RED_DOT, this.setRedDot1);
    whileOpen.timer(1000, 0, this.tick);
    this.redDot1.visible = false;
    this.setBtnState();
    if (last) this.showDown(last, true);
    const standings = GlobalData.ZDRankCacheData as readonly TeamStanding[] | undefined;
    if (standings) this.showTeamDown(standings, true);
    whileOpen.renewal(() => this.ask(this.last));
    this.ask(last);
    // These follow a change only when the screen opens again.
    this.alterBtn.visible = Boolean(last?.f && last.d && last.a);
    this.autLeaveBtn.visible = Boolean(last?.a && !last.d);
    if (last?.g) this.leaves.show(Number(last.g) === 1);
  }

  private ask(last: TeamState | null): void {
    const { proxy } = this;
    proxy.reqShowZuduiUp();
    if (last?.f && !last.a && last.d) proxy.reqShowMyApplyUP();
    else if (last && !last.f) proxy.reqShowPlayReceiveInviteUp();
    proxy.reqShowTeamUp();
  }

  // The team

  showDown(state: TeamState, force = false): void {
    if (!force && this.objDiff(state, GlobalData.ZDArenaCacheData)) return;
    GlobalData.ZDArenaCacheData = state;
    ArenaUtil.weekZDPrizeData = state.week ?? null;
    if (!this.stage) return;
    this.setBtnState();
    this.setRedPoint();
    this.showMembers(state);
    this.nameTxt.text = state.e;
    this.idTxt.text = `ID ${state.f}`;
    if (!state.f) {
      this.nameTxt.msg = words.noTeamYet190061;
      this.idTxt.text = '';
    }
    this.strengthGroup.visible = Boolean(state.a);
    if (state.a) this.showPlace(state);
    else for (const label of [this.myRankTxt, this.myScoreTxt, this.zhanliTxt]) label.text = NONE;
    this.tick();
  }

  /** Without a team the player stands there alone. */
  private showMembers({ f: id, n }: TeamState): void {
    const { txid, level } = GlobalData.selfRoleVo;
    const members = id ? Object.values(n ?? {}) : [];
    this.faces.show(members.length ? members.map(({ ta, tb }) => [ta, tb] as const) : [[txid, level]]);
  }

  private showPlace({ b: rank, j: score, l: power, o: stamina }: TeamState): void {
    roll(this.myRankTxt, ArenaUtil.ZYRank, rank);
    roll(this.myScoreTxt, ArenaUtil.ZYScores, score);
    ArenaUtil.ZYRank = rank;
    ArenaUtil.ZYScores = score;
    this.zhanliTxt.text = String(power);
    this.strengthNum.text = String(stamina);
  }

  /** What the player can do now. */
  private setBtnState(): void {
    const { last } = this;
    const mayFight = Boolean(last?.a && (last.d || Number(last.imf) === 1));
    this.fightBtn0.visible = mayFight;
    this.fightBtn.visible = !mayFight;
    if (!last?.f) this.fightBtn.msg = words.findATeam190062;
    else this.fightBtn.msg = last.a ? words.battleLog190259 : words.myTeam23022;
    if (!last?.d) this.showButtonDian(this.fightBtn, false);
  }

  clickHander(): void {
    const { last } = this;
    const { proxy } = this;
    if (!last?.f) {
      proxy.reqShowTeamHallUp();
      proxy.reqShowPlayReceiveInviteUp();
    } else if (!last.a) {
      if (!last.d) ArenaUtil.applyNumber = 0;
      App.ViewManager.open(ViewConst.MyTeamView);
      proxy.reqShowMyTeamUp();
      if (last.d) proxy.reqShowMyApplyUP();
    } else if (last.d || Number(last.imf) === 1) proxy.reqShowZDChallengerUp();
    else proxy.reqshowArenaTeamRecordUP();
  }

  // Its times

  private tick(): void {
    const { last } = this;
    if (!last) return;
    seasonCaption(this.countDownLabel2, this.teamTimeTxt, last.i, last.c);
    const isShort = Boolean(last.a) && last.o < FULL;
    this.strengthTimeTxt.visible = isShort;
    if (!isShort) return;
    const left = last.p + ArenaUtil.serverTime - App.getServerTime();
    this.strengthTimeTxt.text = App.DateUtils.getFormatBySecond(Math.max(0, left), 1);
    if (left <= 0) this.proxy.refreshStamina();
  }

  // What waits

  /** Players who want to come into the captain's team. */
  setRedDot(count: number): void {
    this.showButtonDian(this.fightBtn, ArenaUtil.isCaptain && Number(count) !== 0);
  }
  setRedDot1(count?: number): void {
    this.redDot1.visible = count !== undefined && count !== null;
  }
  setRedPoint(): void {
    this.showButtonDian(this.prizeBtn, hasWeekPrize(TEAM));
    this.showButtonDian(this.recordBtn, !!ArenaUtil.weekZDPrizeData?.d);
  }

  // All teams

  showTeamDown(standings: readonly TeamStanding[], force = false): void {
    if (!force && this.objDiff(standings, GlobalData.ZDRankCacheData)) return;
    GlobalData.ZDRankCacheData = standings;
    if (!this.stage) return;
    const teams = Object.values(standings).map((row) => new ArenaZDRankVO().copyZDData(row));
    disposeRows(this.rankList);
    fillList(
      this.rankList,
      ArenaZDItem,
      teams.sort((a, b) => a.rank - b.rank),
    );
  }
}
defineClass('ArenaZDView', ArenaZDView);
