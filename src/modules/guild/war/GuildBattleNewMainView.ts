import { effects } from '#core/effects';
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { UIEffect } from '#core/UIEffect';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { BattleTypeCons, LineupTypeCons } from '#data/enums';
import { EventConst } from '#data/EventConst';
import { GameEvent } from '#data/GameEvent';
import { ViewConst } from '#data/ViewConst';
import { enemyPlaces, mapSize, ownPlaces } from './warPlaces';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { Picture } from '#engine/Picture';
import { Tween } from '#engine/Tween';
import { type BattleReport, BattleUtils, showFight } from '#modules/battle/api';
import { GuildConst, isOfficer, isOwn } from '#modules/guild/api';
import { QudaoCons } from '#platform/QudaoCons';
import { ScreenView } from '#ui/ScreenView';
import { say } from '#ui/alerts/say';
import { showHelp } from '#ui/tips/showHelp';
import { trackAttack } from './attackTrack';
import { partClouds } from './clouds';
import { FortSide } from './FortSide';
import { type GB_FightPlayerVo, TRIES } from './GB_FightVo';
import type { GuildBattleController, WarArg } from './GuildBattleController';
import type { GuildBattleNewMainSkin } from './GuildBattleSkins';
import { OURS, THEIRS } from './GuildBattleUnit';
import { MapTouch } from './MapTouch';
import * as season from './season';
import { drawGuild, drawRoundGuild, worldName } from './versus';

const MIDDLE_X = 320;
const PAD_SCALE = 0.8;
const ZOOM_STEP = 0.2;
/** The map grows while the clouds part; nothing can be tapped before, in milliseconds. */
const [GROWS_AT, GROWS, READY] = [300, 1000, 2000];
/** The map comes to rest so far below the middle. */
const LOWER = 150;
const THIS_ROUND = 1;
const LAST_ROUND = 2;
const REFRESH = 300;
const ROUND_PAUSE = 2000;
/** Where the counter loses a sword, by how many are left. */
const swords = { first: 158, step: 32, y: 17 };

export interface GuildBattleNewMainView extends Parts<typeof GuildBattleNewMainSkin> {}

/** The war's map: the forts of both guilds, and the ways to all other screens of the war. */
export class GuildBattleNewMainView extends ScreenView<GuildBattleController> {
  static override readonly art = ['GuildBattleNewMainSkin', 'guild_atlas_json'];
  protected readonly skinFile = GlobalData.isPad ? 'GuildBattleNewMainPadSkin' : 'GuildBattleNewMainSkin';
  override hidesTown = true;
  readonly mapWidth = mapSize.width;
  readonly mapHeight = mapSize.height;
  /** Attacks that were left when they were shown last. */
  lastTimes = -1;
  currData: WarArg | null = null;
  won = 0;
  private touch!: MapTouch;
  private ours!: FortSide;
  private theirs!: FortSide;
  private isReady = false;

  override initUI(): void {
    super.initUI();
    this.holdArt('guildbattle_json', 'gwar_rankbg_jpg', 'gwaro_di_jpg', 'gwaro_line_png');
    this.touch = new MapTouch(this.contentGroup1);
    this.ours = new FortSide(this.itemGroup0, OURS, ownPlaces);
    this.theirs = new FortSide(this.itemGroup1, THEIRS, enemyPlaces);
    this.label();
    this.wire();
  }

  private label(): void {
    this.titleTxt.text = [words.enemies21424, words.ahead21437].map((id) => BaseMessagesList.getMessage(id)).join('');
    this.powerTxt.text = this.scoreTxt.text = '0';
    this.serverTxt.text = worldName(GlobalData.selfRoleVo.sid);
    this.reduceBtn.visible = this.addBtn.visible = GlobalData.quDao === QudaoCons.TEST_LAN;
  }

  private wire(): void {
    const { GUILDBATTLE: type } = BattleTypeCons;
    const { GUILDBATTLE_DEF: lineupType } = LineupTypeCons;
    this.onTap(this.uBtnChangeMember, () => App.ViewManager.open(ViewConst.GuildBattleSignView));
    this.onTap(this.uBtnSetDefend, () => App.ControllerManager.open('BattleLineupController2', { type, lineupType }));
    this.onTap(this.uBtnPrize, () => App.ControllerManager.open('BaseTipController', ViewConst.GuildBattleRewardsView));
    this.onTap(this.uBtnPlayoffs, () => App.ViewManager.open(ViewConst.GuildBattleTournView));
    this.onTap(this.rankBtn, () => App.ViewManager.open(ViewConst.GuildBattleRankView));
    this.onTap(this.uBtnLookRecord, () => {
      if ((this.war?.mRound ?? 0) <= 1) say(words.noRivalGuildIn21449);
      else App.ViewManager.open(ViewConst.GuildBattleFightingView, LAST_ROUND);
    });
    this.onTap(this.helpBtn, () => showHelp(words.beforeASeasonThe25041));
    this.onTap(this.uBtnBattleSign, () => this.signUp());
    this.onTap(this.reduceBtn, () => this.touch.zoom(this.contentGroup1.scaleX - ZOOM_STEP));
    this.onTap(this.addBtn, () => this.zoomIn());
  }

  /** The next round only changes what is different on this side. */
  get isLeftRefresh(): boolean {
    return this.ours.isRefresh;
  }
  set isLeftRefresh(isRefresh: boolean) {
    this.ours.isRefresh = isRefresh;
  }
  get isRightRefresh(): boolean {
    return this.theirs.isRefresh;
  }
  set isRightRefresh(isRefresh: boolean) {
    this.theirs.isRefresh = isRefresh;
  }

  private get war() {
    return this.proxy.guildBattleVo.gb_ShowVo;
  }

  override open(arg: WarArg | null = null): void {
    super.open();
    this.currData = arg;
    this.isReady = false;
    const { whileOpen, contentGroup1: map, touch } = this;
    touch.clear();
    touch.currMaxScale = touch.currMapScale = GlobalData.isPad ? PAD_SCALE : 1;
    const middle = App.StageUtils.getMaxHeight() / 2;
    Object.assign(map, { x: MIDDLE_X, y: middle, scaleX: touch.least, scaleY: touch.least });
    App.StageUtils.setMaxTouches(2);
    whileOpen.add(() => App.StageUtils.setMaxTouches(1));
    whileOpen.event(GameEvent.GUILDBATTLE_SHOWFIGHT2, this.ShowView);
    whileOpen.message(EventConst.RECEIVE_BATTLE_RESULT, this.showBattle);
    whileOpen.message(EventConst.UPDATE_ARENA_COMBAT, this.updateCombat);
    this.keepAsking(this.ask);
    for (const side of [this.ours, this.theirs]) {
      side.clear();
      whileOpen.add(() => side.dispose());
    }
    this.attC.visible = false;
    this.playCloudAni();
    this.later(GROWS_AT, () => {
      const { currMapScale: scale } = touch;
      Tween.of(map).to({ scaleX: scale, scaleY: scale, y: middle + LOWER }, GROWS);
    });
    whileOpen.add(() => Tween.removeAll(map));
    this.later(READY, () => this.listen());
  }

  private ask(): void {
    this.proxy.req12065();
    this.proxy.req12071(THIS_ROUND);
  }

  playCloudAni(): void {
    this.whileOpen.add(partClouds(this.blockRect, this.cloudGp));
  }

  private listen(): void {
    this.isReady = true;
    this.touch.listen(this.whileOpen);
    for (const side of [this.ours, this.theirs])
      side.listen(this.whileOpen, (vo) => this.touch.isTwoFingered || this.showFighter(vo, side.type));
  }

  private showFighter(vo: GB_FightPlayerVo | null, type: number): void {
    if (this.war && !season.takesPart(this.war)) say(words.yourGuildIsntIn190552);
    else if (!vo) say(words.nobodyStandsHere190542);
    else App.ViewManager.open(ViewConst.GuildBattleInfoView, [vo, type]);
  }

  private zoomIn(): void {
    const { touch, contentGroup1: map } = this;
    touch.currMapScale = Math.min(touch.currMaxScale, map.scaleX + ZOOM_STEP);
    Tween.of(map).to({ scaleX: touch.currMapScale, scaleY: touch.currMapScale }, 300);
  }

  // The season

  back12066(): void {
    const { war } = this;
    if (!this.isInit() || !war) return;
    const { guild_position: place } = GlobalData.selfRoleVo;
    const left = war.mDate - App.getServerTime();
    this.uTxtTimeTip.visible = true;
    this.uTxtTimeTip.msg = season.timeTip(war, left);
    this.uTxtTime.visible = left > 0;
    if (left > 0) this.countDown(this.uTxtTime, war.mDate, () => this.endRound());
    this.uBtnLookRecord.visible = season.hasLastRound(war);
    this.uBtnChangeMember.visible = season.mayChange(war, place);
    this.uTxtRound.text = season.roundText(war);
    this.drawPanel();
    this.uBtnPlayoffs.visible = war.mBattleState === season.SEASON && war.mRound > season.LEAGUE_ROUNDS;
    this.uBtnSetDefend.visible = true;
    if (!this.uBtnBattleSign.visible || this.currData?.showSignView !== 1) return;
    // Once: whoever chooses there mustn't begin anew with the next news.
    this.currData = null;
    this.signUp(true);
  }

  private drawPanel(): void {
    const war = this.war!;
    const panel = season.lowerPanel(war);
    const isMatch = panel === 'match';
    // They may have been changed since.
    const { guild_flag, guild_name } = GlobalData.selfRoleVo;
    this.flagImg.source = GuildConst.getGuildFlagName(guild_flag);
    this.nameTxt.text = guild_name;
    this.uObjFightInfoContent.visible = isMatch;
    this.uObjNoFightInfoContent.visible = !isMatch;
    this.uBtnBattleSign.visible = panel === 'signUp';
    this.noFightC.visible = typeof panel === 'object';
    if (typeof panel === 'object') this.uTxtNoFightTip.msg = panel.tip;
    if (!isMatch) return;
    for (const [side, guild] of [
      [1, war.mMyGuildInfo],
      [2, war.mEnemyGuildInfo],
    ] as const) {
      if (!guild) continue;
      const { a: name, b: flag, c: power, d: score, e: world } = guild;
      drawGuild(this, side, { name, flag, world, score });
      this[`powerTxt${side}`].text = App.MathUtils.numberStr(power);
    }
  }

  /** Only those who have tapped the button are told that others do it. */
  private signUp(isCalled = false): void {
    const level = this.proxy.getGuildWarLevel();
    const { guild_level, guild_position } = GlobalData.selfRoleVo;
    if (guild_level < level) say(words.opensAtGuildLv21384, level);
    else if (isOfficer(guild_position)) App.ViewManager.open(ViewConst.GuildBattleSignView);
    else if (!isCalled) say(words.onlyTheLeaderAnd21467);
  }

  RefreshAfterSign(): void {
    this.uBtnChangeMember.visible = true;
    this.uBtnBattleSign.visible = false;
    say(words.yourGuildHasSigned21415);
    this.proxy.req12065();
  }

  /** Rankings have a screen of their own. */
  back12078(_ty: number): void {}

  // The round

  ShowView(): void {
    const round = this.proxy.guildBattleVo.mFightVo;
    if (!round) return;
    this.powerTxt1.text = App.MathUtils.numberStr(round.mTotalLeftCombat);
    this.powerTxt2.text = App.MathUtils.numberStr(round.mTotalRightCombat);
    drawRoundGuild(this, 1, round.mMyGuildInfo);
    drawRoundGuild(this, 2, round.mEnemyGuildInfo);
    const { mMyTeam, mEnemyTeam } = round;
    if (mEnemyTeam) this.theirs.draw(mEnemyTeam);
    if (!mMyTeam) return;
    this.ours.draw(mMyTeam);
    const own = mMyTeam.find((vo) => isOwn(vo.mUid) && vo.mRoundType === THIS_ROUND && !vo.mIsOb);
    this.attC.visible = !!own;
    if (own) this.showAttTime(Math.max(0, TRIES - own.mAtkTime));
  }

  /** How often the player may still attack. */
  showAttTime(left: number): void {
    if (this.lastTimes > 0 && this.lastTimes === left + 1) {
      const x = swords.first - swords.step * left;
      this.attEffC.addChild(Object.assign(new UIEffect(effects.swordsBurst, 1), { x, y: swords.y }));
    }
    this.lastTimes = left;
    this.attSwordC.removeChildren();
    for (let one = 0; one < left; one += 1)
      this.attSwordC.addChild(Object.assign(new Picture(), { source: 'guildbattle_json.gwaro_build_jian' }));
  }

  /** The next one has begun as soon as the server's clock says so, too. */
  private endRound(): void {
    this.uTxtTime.text = '';
    this.later(ROUND_PAUSE, () => this.ask());
  }

  // Fights

  /** All screens of the war leave it to the map to show their fights, whether it is seen or not. */
  showBattle(report: BattleReport): void {
    const type = BattleUtils.battleType;
    if (type !== BattleTypeCons.GUILDBATTLE && type !== BattleTypeCons.FIGHT_REPORT) return;
    this.won = Number(report.won);
    // Nothing of the war is ever skipped: another feature has left it behind.
    BattleUtils.isSaodang = false;
    showFight(report, type, () => this.onBattleEnd(type));
  }

  onBattleEnd(type: number): void {
    if (!this.isShow()) return;
    if (type === BattleTypeCons.GUILDBATTLE) {
      this.isLeftRefresh = this.isRightRefresh = true;
      this.proxy.req12071(THIS_ROUND);
    }
    trackAttack(this.proxy, this.won === 1);
  }

  /** The player's defence has changed. */
  updateCombat(): void {
    this.later(REFRESH, () => {
      this.isLeftRefresh = true;
      this.proxy.req12071(THIS_ROUND);
    });
  }

  protected override leave(): void {
    if (!this.isReady) return;
    const guild = App.ControllerManager.getController('GuildController');
    if (!guild) App.MessageCenter.dispatch(EventConst.MAIN_EFFECT, 1);
    App.ControllerManager.close(this._controller.name);
    // A sign on its base calls to the war as long as attacks are left.
    guild?.proxy.req12001();
  }

  override close(): void {
    this.isReady = false;
    super.close();
  }
}
defineClass('GuildBattleNewMainView', GuildBattleNewMainView);
