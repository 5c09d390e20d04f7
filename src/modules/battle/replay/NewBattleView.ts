/*
 * Runs a battle report from loading to result. Loading ends once the resources have arrived, or
 * have stopped coming, and the least time has passed; then the scene and fighters are set up and
 * the first round is timed. Each round plays its opening states and revivals, then its actions one
 * at a time, then its closing states. The step from one action to the next comes from an event,
 * while timers make the pauses between the other stages. The flag isEnd stops this chain wherever
 * it stands.
 */
import { effects } from '#core/effects';
import { App } from '#core/App';
import { Cleanup } from '#core/Cleanup';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { Silence } from '#core/Silence';
import { BattleConst } from '#data/BattleConst';
import { GuideCons } from '#data/enums';
import { EventConst } from '#data/EventConst';
import { BaseSceneList } from '#data/tables';
import { clock } from '#engine/clock';
import { Box } from '#engine/Node';
import { Picture } from '#engine/Picture';
import { resources } from '#engine/resources';
import { BaseDisplayVo } from '#modules/battle/api';
import { fightKind } from '#modules/battle/kinds';
import { BattleUtils } from './BattleUtils';
import {
  type ActionRow,
  type BattleReport,
  type ReliveRow,
  type ReportRound,
  type StatusRow,
  SKILL,
  isPet,
} from './report';
import { CAMPAIGN_TAB, openResult } from './showFight';

/** The loading screen never only flashes. */
const LOAD_TIME = 600;
/**
 * Used when the report names no scene, and again when the named one has no row in the table.
 */
const DEFAULT_SCENE = 30001;
/** Seconds that a round takes, about. */
const ROUND_TIME = 5;
const FUNNEL_NODE = 100;
/**
 * One object shared by all views and rounds, so it must never be changed.
 */
const emptyRound: ReportRound = [[], [], [], []];

/** Plays a report: loads what it shows, then its rounds row by row, then the result. */
export class NewBattleView extends Box {
  /** What the battle was opened as. */
  battleType = 0;
  isEnd = false;
  private report: BattleReport | null = null;
  private seq: readonly ReportRound[] = [];
  private scene = '';
  private keys: string[] = [];
  private startTime = 0;
  private readonly silence = new Silence();
  /**
   * Loading is over, though the least time may not be; isShowed below means that the field has
   * been set up, which happens once.
   */
  private loadOver = false;
  private isShowed = false;
  private actionIndex = 0;
  private round = emptyRound;
  /** Rows that follow a revival after a while. */
  private late: readonly StatusRow[] = [];
  private readonly timers = new Cleanup(this);

  constructor(private readonly qianBg: Picture) {
    super();
    this.takesTouch = this.childrenTakeTouch = false;
    for (const layer of App.BattleManager.initBattleLayer()) this.addChild(layer);
    // The round moves on when this event arrives, so an action that never leads to it holds up the
    // battle.
    App.SendEvent.addEventListener(EventConst.BATTLE_CALL_NEXT, this.nextAction, this);
  }

  // Loading

  start(report: BattleReport): void {
    this.report = report;
    // Parts that are missing become empty lists, so the later steps can read lengths without
    // checking.
    this.seq = (report.seq ?? []).map(([before, actions, relives, after]) => [
      before ?? [],
      actions ?? [],
      relives ?? [],
      after ?? [],
    ]);
    BattleUtils.roundInfos = this.seq;
    BattleUtils.curRound = 1;
    BattleUtils.battleSceneId = Number(report.scene_id) || DEFAULT_SCENE;
    const row = BaseSceneList.getInfo(BattleUtils.battleSceneId) ?? BaseSceneList.getInfo(DEFAULT_SCENE);
    this.scene = GlobalData.testMapid || row?.scene_no || '';
    for (const [role, , place, , , , , skin] of report.frs ?? []) {
      if (isPet(place)) BattleUtils.getPetResById(role, this.keys);
      else BattleUtils.getHeroResById(role, this.keys, false, skin ?? 0);
    }
    this.keys.push(`${this.scene}_jpg`, `${effects.comeIn}_png`, `${effects.comeIn}_json`);
    this.startTime = clock.now();
    App.TimerManager.doTimer(1000 / 30, 0, this.onTick, this);
    App.TimerManager.doTimer(1000, 0, this.listen, this);
    // All keys are registered here, even those that cannot be loaded, and destroy takes the same
    // list out again.
    for (const key of this.keys) App.RESDestroyMgr.add(key);
    const known = this.keys.filter((key) => resources.has(key));
    App.ResourceUtils.loadResource(known, [], this.onLoaded, this.onProgress, this);
  }

  private get elapsed(): number {
    return clock.now() - this.startTime;
  }

  private onProgress(loaded: number, total: number): void {
    if (!this.report || this.isShowed) return;
    // The bar follows the slower of loading and time. With 5 of 10 loaded after 150 ms it shows
    // 150 of 600, and after 450 ms it shows 5 of 10.
    if (loaded / total < this.elapsed / LOAD_TIME) BattleUtils.showProgress(loaded, total);
    else BattleUtils.showProgress(this.elapsed, LOAD_TIME);
  }

  private onLoaded(): void {
    this.loadOver = true;
    // When loading is quicker than the least time, onTick finishes the job later.
    if (this.elapsed >= LOAD_TIME) this.onLoadComplete();
  }

  private onTick(): void {
    if (!this.loadOver) return;
    if (this.elapsed < LOAD_TIME) BattleUtils.showProgress(this.elapsed, LOAD_TIME);
    else this.onLoadComplete();
  }

  /** Where nothing comes any more, the fight does without what is missing. */
  private listen(): void {
    if (this.silence.tick()) this.onLoaded();
  }

  private stopLoading(): void {
    App.TimerManager.remove(this.onTick, this);
    App.TimerManager.remove(this.listen, this);
    App.ResourceUtils.leave(this);
  }

  private onLoadComplete(): void {
    // The loader, the tick and the silence check can all lead here; the first to arrive does the
    // work.
    if (!this.report || this.isShowed) return;
    this.isShowed = true;
    this.stopLoading();
    BattleUtils.showProgress(100, 100);
    if (App.GuideUtils.currGuideId === GuideCons.GUIDE5) App.FunctionData.req10235(FUNNEL_NODE);
    const { bgLayer } = App.BattleManager;
    if (resources.has(`${this.scene}_jpg`))
      bgLayer?.addChild(Object.assign(new Picture(), { source: `${this.scene}_jpg` }));
    if (resources.has(`${this.scene}_qian_png`)) this.qianBg.source = `${this.scene}_qian_png`;
    this.showHeros(this.report);
    this.isEnd = false;
    this.timers.later(500, () => BattleUtils.removeLoading());
    // Counted from the same moment as the line above, so the fighters stand in view for about a
    // second before the first round.
    this.timers.later(1500, () => this.doRound(true));
  }

  private showHeros({ frs }: BattleReport): void {
    const manager = App.BattleManager;
    for (const [id, level, place, hp, totalHp, energy, , skinId = 0] of frs ?? []) {
      const vo = Object.assign(new BaseDisplayVo(), {
        id,
        level,
        place,
        hp,
        totalHp,
        energy,
        totalEnergy: 100,
        skinId,
      });
      if (isPet(place)) manager.createPet(vo);
      else manager.createHero(vo);
    }
    // Those with a smaller y are added first, so fighters lower on the screen are drawn in front
    // of them.
    manager.heros.sort((a, b) => a.y - b.y);
    for (const hero of manager.heros) manager.roleLayer?.addChild(hero);
    manager.addPetToRoleLayer();
  }

  // Rounds

  /** Seconds until the end, about. */
  get restTime(): number {
    // With 10 rounds and round 3 running, 10 - 3 + 1 = 8 rounds are left, which gives 40 seconds.
    return this.isEnd ? 0 : Math.max(0, this.seq.length - Math.max(1, BattleUtils.curRound) + 1) * ROUND_TIME;
  }

  private doRound(isFirst = false): void {
    if (this.isEnd) return;
    const { curRound } = BattleUtils;
    // Rounds count from 1 and the list from 0. A report without rounds gets the empty one here and
    // so runs straight on to its end.
    this.round = this.seq[curRound - 1] ?? emptyRound;
    this.actionIndex = 0;
    if (!isFirst) {
      App.MessageCenter.dispatch(EventConst.BATTLE_ROUND_UPDATE, curRound);
      BattleUtils.BuffManager.buffUpdate(curRound);
    }
    const [before, actions, relives] = this.round;
    // Closing states do not count: a round that has nothing else skips the pause before it.
    const isEmpty = !before.length && !actions.length && !relives.length;
    if (isFirst || isEmpty) this.beginRound(isFirst);
    else
      this.timers.later(BattleUtils.paced(BattleConst.GAP_TIME1, BattleConst.GAP_TIME2), () => this.beginRound(false));
  }

  /** The states of the round's beginning, the revivals, and then the actions. */
  private beginRound(isFirst: boolean): void {
    if (this.isEnd) return;
    const [before, actions, relives] = this.round;
    // Rows with a 1 in the sixth field are held back until the revivals have been started.
    this.playStates(before.filter((row) => row[5] !== 1));
    for (const row of relives) this.relive(row);
    this.late = before.filter((row) => row[5] === 1);
    // The pause is needed only when there are both revivals and held rows; the first round goes
    // without it.
    const wait = relives.length && this.late.length && !isFirst ? 1000 : 0;
    if (!wait) this.playLate();
    // With actions the first one starts at once and the held rows follow during it. Without
    // actions the end of the round has to wait for them.
    if (actions.length) {
      if (wait) this.timers.later(wait, this.playLate);
      this.doAction();
    } else if (wait)
      this.timers.later(wait, () => {
        this.playLate();
        this.endRound();
      });
    else this.endRound();
  }

  private playStates(rows: readonly StatusRow[]): void {
    for (const row of rows) App.BattleManager.getHero(row[0])?.doPreAction(row);
  }
  private playLate(): void {
    const { late } = this;
    // Emptied before playing, so the timer, doAction and endRound may each call this and the rows
    // still play only once.
    this.late = [];
    this.playStates(late);
  }
  private relive(row: ReliveRow): void {
    App.BattleManager.getHero(row[2])?.relive(row);
  }

  private doAction(): void {
    const row = this.round[1][this.actionIndex] as ActionRow;
    const [kind, place, , , targets] = row;
    // From one skill to the next the field stays dark.
    if (kind !== SKILL) App.BattleManager.removeGrayBg();
    // What an action changes must not be undone by older rows that are still to come.
    const concerned = new Set([place, ...targets.map(([target]) => target)]);
    // If fighter 3 strikes 7 while a held row concerns 7, all held rows play now, before the blow.
    if (this.late.some(([one]) => concerned.has(one))) this.playLate();
    const manager = App.BattleManager;
    if (isPet(place)) {
      const pet = manager.getPet(place);
      if (pet) pet.attack(row);
      else this.nextAction();
      return;
    }
    const hero = manager.getHero(place);
    if (!hero) return this.nextAction();
    hero.comeBack();
    hero.attack(row);
  }

  private nextAction(): void {
    // The event may still come from an action that was running when the battle ended.
    if (this.isEnd || !this.report) return;
    this.actionIndex += 1;
    if (this.actionIndex < this.round[1].length) this.doAction();
    else this.endRound();
  }

  private endRound(): void {
    App.BattleManager.removeGrayBg();
    // Rows still held must play now, because the next beginRound replaces the list.
    this.playLate();
    const states = this.round[3];
    if (!states.length) return this.nextRound();
    this.timers.later(BattleUtils.paced(200, 100), () => {
      // The battle may have been ended during the pause.
      if (this.isEnd) return;
      this.playStates(states);
      this.nextRound();
    });
  }

  private nextRound(): void {
    BattleUtils.curRound += 1;
    // After round 3 of 3 the counter stands at 4 and the battle ends.
    if (BattleUtils.curRound > this.seq.length) this.endBattle(false);
    else this.doRound();
  }

  // The end

  endBattle(atOnce: boolean): void {
    if (this.isEnd) return;
    this.isEnd = true;
    if (atOnce) this.openBattleEndView();
    else this.timers.later(500, this.openBattleEndView);
  }

  /**
   * For kinds under tabs the report is stored first, and the result opens only while the campaign
   * tab is selected.
   */
  private openBattleEndView(): void {
    const { report, battleType } = this;
    if (!report) return;
    App.ControllerManager.close('BaseTipController');
    if (fightKind(battleType).isUnderTabs) {
      BattleUtils.battleData = report;
      if (GlobalData.iconSelectedNum === CAMPAIGN_TAB) BattleUtils.openBattleEndView();
      // The result would end the battle's music, but the player is elsewhere.
      else App.SoundManager.playBg('zc_mp3');
    } else openResult(battleType, report);
  }

  /**
   * Can come at any stage, even while loading. With the report gone, a late call of
   * onLoadComplete, nextAction or openBattleEndView returns without doing anything.
   */
  destroy(): void {
    this.stopLoading();
    this.timers.run();
    App.SendEvent.removeEventListener(EventConst.BATTLE_CALL_NEXT, this.nextAction, this);
    App.ShakeScreenManager.leave(this);
    App.SkillManger.dispose();
    BattleUtils.removeLoading();
    BattleUtils.dispose();
    App.BattleManager.dispose();
    this.report = null;
    this.seq = [];
    this.round = emptyRound;
    this.late = [];
    for (const key of this.keys) App.RESDestroyMgr.remove(key);
    this.keys = [];
    this.parent?.removeChild(this);
  }
}
defineClass('NewBattleView', NewBattleView);
