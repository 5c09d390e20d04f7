import { effects } from '#core/effects';
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { UIEffect } from '#core/UIEffect';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { BattleTypeCons, LineupTypeCons } from '#data/enums';
import { EventConst } from '#data/EventConst';
import { BaseDungeonCheckpointList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { Picture } from '#engine/Picture';
import { RectShape } from '#engine/shapes';
import type { TouchEvent } from '#engine/touch';
import { Tween } from '#engine/Tween';
import { CommonRankType } from '#modules/battle/api';
import { MapCons } from './MapCons';
import { ScreenView } from '#ui/ScreenView';
import { say } from '#ui/alerts/say';
import { showHelp } from '#ui/tips/showHelp';
import type { MokuMainSkin } from './CaveSkins';
import type { MokuController } from './MokuController';
import { MokuMapItem } from './MokuMapItem';
import { MokuUtil } from './MokuUtil';
import type { ChestsReply, SeasonReply } from './replies';

/** From this many chests on they can be opened together. */
const MANY = 3;
const [LEFT, RIGHT, TOP] = [-20, 312, 20];
const SHINE = 3000;
const { ITEM_HEIGHT } = MokuMapItem;

export interface MokuView extends Parts<typeof MokuMainSkin> {}

/** The chain of caves, from the first at the bottom on. */
export class MokuView extends ScreenView<MokuController> {
  static override readonly art = ['MokuMainSkin', 'moku'];
  protected readonly skinFile = 'MokuMainSkin';
  override hidesTown = true;
  /** The season's begin and end. */
  private start = 0;
  private end = 0;
  private isStarted = false;
  private rows: MokuMapItem[] = [];
  private shine: UIEffect | null = null;

  override initUI(): void {
    super.initUI();
    this.shopBtn.visible = this.getAllBtn.visible = false;
    this.startTip.text = BaseMessagesList.getMessage(words.startsIn21263).replace('{rep1}', '');
    this.onTap(this.helpBtn, () => showHelp(words.chooseFiveHeroesFor25046));
    this.onTap(this.shopBtn, () => App.ViewManager.open(ViewConst.MokuShopView));
    this.onTap(this.rankBtn, () => App.ControllerManager.open('CommonRankController', [CommonRankType.MOKU]));
    this.onTap(this.getAllBtn, () => this.proxy.reqGetRewards(0));
    this.onTap(this.listG, this.onRow);
  }

  override open(): void {
    super.open();
    App.GuideUtils.closeGuide();
    const { whileOpen } = this;
    const ask = (): void => this.proxy.reqShow();
    whileOpen.message(EventConst.CLOSE_HERO_LINEUP_VIEW, ask);
    whileOpen.message(EventConst.MOKU_CHANGE_MAP, this.changeMap);
    // A new season may have begun meanwhile, which wants a new team.
    this.keepAsking(ask);
  }

  /** How the season stands. */
  show({ a, b, c, d, e, f }: SeasonReply): void {
    if (!this.isShow()) return;
    this.start = c;
    this.end = a;
    Object.assign(MokuUtil, { endTime: a, passMap: b, rewardsData: f, isSetLineup: Number(d) === 1 });
    this.shopBtn.enabled = true;
    this.setStarted(c <= App.getServerTime());
    this.shopBtn.visible = this.isStarted && Number(e) === 1;
    if (this.isStarted && MokuUtil.isSetLineup) {
      this.build();
      this.later(100, this.layOut.bind(this));
    } else if (this.isStarted) this.chooseTeam();
    if (this.shopBtn.visible && !App.TimerManager.isExists(this.playShine, this)) {
      this.whileOpen.timer(SHINE, 0, this.playShine);
      this.playShine();
    }
    this.btnG.y = this.shopBtn.visible ? 168 : 70;
    if (!App.TimerManager.isExists(this.tick, this)) this.whileOpen.timer(1000, 0, this.tick);
    this.tick();
    this.countChests();
  }

  private setStarted(isStarted: boolean): void {
    this.isStarted = isStarted;
    this.startG.visible = this.coverRect.visible = !isStarted;
    this.endG.visible = isStarted;
  }

  private tick(): void {
    const now = App.getServerTime();
    const show = (seconds: number): string => App.DateUtils.getFormatBySecond(seconds, 1);
    if (this.start >= now) {
      this.startTxt.text = show(this.start - now);
      return;
    }
    if (!this.isStarted) this.setStarted(true);
    if (this.end >= now)
      this.endTxt.text = `${BaseMessagesList.getMessage(words.timeLeft20198)}: ${show(this.end - now)}`;
  }

  private playShine(): void {
    if (this.shine) {
      this.shine.playFrom(1, 1);
      return;
    }
    this.shine = Object.assign(new UIEffect(effects.shopGlint, 1, null, null, true), { x: 35, y: 33 });
    this.shine.setScale(0.9);
    this.shopBtn.addChild(this.shine);
  }

  /** There is no way in without a team. */
  private chooseTeam(): void {
    this.shopBtn.enabled = false;
    // The map of the last season.
    App.ViewManager.close(ViewConst.MokuGuankaView);
    // It is there already when the season is told again.
    if (App.ControllerManager.getController('MokuLineupController')) return;
    const arg = { type: BattleTypeCons.MO_KU, lineupType: LineupTypeCons.MO_KU };
    App.ControllerManager.open('MokuLineupController', arg);
  }

  // The caves

  private build(): void {
    if (this.rows.length) return;
    const caves = Object.values(BaseDungeonCheckpointList.list).sort((a, b) => b.checkpoint_id - a.checkpoint_id);
    const isEven = (at: number): boolean => caves[at]!.checkpoint_id % 2 === 0;
    for (let at = 0; at < caves.length - 1; at += 1) {
      const steps = Object.assign(new Picture(), { x: 191, y: 176 + ITEM_HEIGHT * at, takesTouch: false });
      steps.source = `moku_atlas_json.moku_line${isEven(at) ? 2 : 1}`;
      this.listG.addChild(steps);
    }
    this.rows = caves.map((cave, at) => {
      const place = { x: isEven(at) ? LEFT : RIGHT, y: TOP + ITEM_HEIGHT * at };
      return this.listG.addChild(Object.assign(new MokuMapItem(cave), place));
    });
    // Room below the first cave.
    const y = TOP + ITEM_HEIGHT * caves.length + 159;
    this.listG.addChild(Object.assign(new RectShape(), { x: 0, y, width: 5, height: 1, fillAlpha: 0 }));
  }

  private layOut(): void {
    for (const row of this.rows) row.init();
    this.bob();
    const { length } = this.rows;
    const shown = this.closeBtn.y;
    const to = 170 + ITEM_HEIGHT * (length - MokuUtil.passMap) - shown / 2;
    this.listSco.stop();
    this.listG.scrollY = Math.max(0, Math.min(to, 170 + ITEM_HEIGHT * length - shown));
  }

  /** The arrow over the cave that comes next. */
  private bob(): void {
    for (const { curImg, state } of this.rows) {
      Tween.removeAll(curImg);
      curImg.y = -68;
      if (state === MapCons.CURRENT_UNLOCK) Tween.of(curImg, { loop: true }).to({ y: -76 }, 500).to({ y: -68 }, 500);
    }
  }

  private onRow({ target }: TouchEvent): void {
    const row = this.rows.find(({ container }) => container === target);
    if (!row) return;
    if (row.state === MapCons.LOCKED) say(words.clearTheCaveBefore21566);
    else if (row.state === MapCons.NO_GOT_REWARDS) this.proxy.reqGetRewards(row.cave);
    else if (row.state === MapCons.CURRENT_UNLOCK) {
      if (MokuUtil.isSetLineup) this.proxy.reqCurGuanka();
      else this.chooseTeam();
    }
  }

  /** A cave was cleared, or left behind its boss. */
  private changeMap(): void {
    App.ViewManager.close(ViewConst.MokuGuankaView);
    const { passMap, rewardsData } = MokuUtil;
    if (!rewardsData.some(([cave]) => cave === passMap)) rewardsData.push([passMap, 0]);
    this.layOut();
    this.countChests();
  }

  // Chests

  getRewardsDown({ ok, a }: ChestsReply): void {
    if (Number(ok) !== 1) return;
    for (const cave of a) {
      this.rows.find((row) => row.cave === cave)?.setGotRewards();
      const chest = MokuUtil.rewardsData.find(([one]) => one === cave);
      if (chest) chest[1] = 1;
    }
    this.countChests();
  }

  private countChests(): void {
    const { isSetLineup, passMap, rewardsData } = MokuUtil;
    if (isSetLineup)
      MokuUtil.getAllCount = rewardsData.filter(([cave, isClaimed]) => cave <= passMap && !isClaimed).length;
    this.getAllBtn.visible = isSetLineup && MokuUtil.getAllCount >= MANY;
  }

  override destroy(): void {
    for (const row of this.rows) {
      Tween.removeAll(row.curImg);
      row.dispose();
    }
    this.rows = [];
    this.shine?.dispose();
    this.shine = null;
    super.destroy();
  }
}
defineClass('MokuView', MokuView);
