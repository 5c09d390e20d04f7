import { effects } from '#core/effects';
import { App } from '#core/App';
import { defineClass, peerOf } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { UIEffect } from '#core/UIEffect';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { BattleTypeCons, LineupTypeCons, ResType } from '#data/enums';
import { EventConst } from '#data/EventConst';
import { GameEvent } from '#data/GameEvent';
import { PrizeVo } from '#data/PrizeVo';
import { BaseLastTowerPrizesList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Button } from '#engine/Button';
import type { Group } from '#engine/Group';
import type { Parts } from '#engine/parts';
import { type BattleReport, BattleUtils, CommonRankType, showFight, showResult } from '#modules/battle/api';
import type { Friend } from '#modules/campaign/api';
import { TowerUtil } from './TowerUtil';
import { JSUtil } from '#platform/JSUtil';
import { ThinkingEvent } from '#platform/ThinkingEvent';
import { ScreenView } from '#ui/ScreenView';
import { say } from '#ui/alerts/say';
import { showHelp } from '#ui/tips/showHelp';
import { FloorDetail } from './FloorDetail';
import { isFloor, sceneOf } from './floors';
import { offerFreeChoice, offerHelp, showDeclinedHelp } from './helpAfterDefeat';
import { CLAIMABLE, type BoughtReply, type FloorReply, type KeysReply, type TowerState } from './replies';
import type { TowerController } from './TowerController';
import { FLOOR_PRIZES } from './TowerProxy';
import type { TowerMainSkin } from './TowerSkins';
import { TowerStack } from './TowerStack';

const PAD_FLOORS = 0.78;
const REPLAYED = 3000;

export interface TowerMainView extends Parts<typeof TowerMainSkin> {}

/** The tower: the player climbs floor by floor. */
export class TowerMainView extends ScreenView<TowerController> {
  static override readonly art = ['TowerMainSkin', 'towerui', 'guide'];
  protected readonly skinFile = 'TowerMainSkin';
  override hidesTown = true;
  protected override readonly topBar = 2;
  /** What is drawn. */
  floorData: TowerState | null = null;
  /** Keys at hand. */
  propNum = 0;
  /** When the next key comes, in server seconds. */
  nodeTime = 0;
  private readonly stack = new TowerStack(this, (scene) => {
    this.proxy.reqShowDetail(scene);
  });
  private readonly detail = new FloorDetail(this);
  /** The flashes on the buttons that want attention. */
  private readonly flashes = new Map<Group, UIEffect>();

  override initUI(): void {
    super.initUI();
    this.fit();
    this.cleanup.event(GameEvent.SCREEN_TOPOFFSET_CHANGE, this.fit);
    this.keyTxt.text = this.timeTxt.text = '';
    this.goBtn.msg = words.challenge20042;
    this.ts_jltxt.msg = this.prizeBtn.msg = words.rewards21100;
    this.wire();
  }

  /** Lower screens see as many floors, drawn smaller. */
  private fit(): void {
    const scale = GlobalData.isPad ? PAD_FLOORS : 1;
    const { floorSco, floorC, wallC, skin } = this;
    const width = skin.width / scale;
    Object.assign(floorSco, { scaleX: scale, scaleY: scale, width, height: skin.height / scale });
    floorC.x = wallC.x = (width - skin.width) / 2;
    this.detailC.scaleX = this.detailC.scaleY = GlobalData.isPad ? GlobalData.PAD_SCALE : 1;
  }

  private wire(): void {
    for (const part of [this.closeBg, this.backBtn]) this.onTap(part, this.leave);
    this.onTap(this.goBtn, this.fight);
    this.onTap(this.videoBtn, this.showReplays);
    this.onTap(this.addBtn, () => App.ViewManager.open(ViewConst.TowerBuyView));
    this.onTap(this.prizeBtn, () => {
      App.ViewManager.open(ViewConst.TowerPrizeView);
    });
    this.onTap(this.rankBtn, () => App.ControllerManager.open('CommonRankController', [CommonRankType.Tower]));
    this.onTap(this.helpBtn, () => showHelp(words.theCloudTowerHas25014));
  }

  override open(): void {
    super.open();
    this.detail.hide();
    const { whileOpen, _controller } = this;
    whileOpen.message(EventConst.RECEIVE_BATTLE_RESULT, this.showBattle);
    whileOpen.message(EventConst.TOWER_PRIZE_RED_POINT_STATE, this.reqprize);
    whileOpen.message(EventConst.TOWER_REFRESH_STATE, this.errReqData);
    whileOpen.message(EventConst.TOWER_RANK_RED_POINT, this.rankRedPointHander);
    whileOpen.add(() => {
      this.stack.clear();
      this.detail.hide();
      for (const flash of this.flashes.values()) flash.dispose();
      this.flashes.clear();
    });
    const { proxy } = _controller;
    proxy.req11625();
    this.later(50, () => proxy.req14001());
    proxy.req14009();
    this.reqprize();
    whileOpen.renewal(() => {
      proxy.req11625();
      proxy.req14001();
      proxy.req14009();
      this.reqprize();
    });
    const { towerCacheData, towerCacheFriendData } = GlobalData;
    if (towerCacheData && towerCacheFriendData) this.onShow(towerCacheData, towerCacheFriendData, true);
    this.flash(this.prizeEffC);
    this.flash(this.rankEffC);
    App.GuideUtils.closeGuide();
  }

  // The floors

  onShow(state: TowerState, friends: readonly Friend[] | null, force = false): void {
    const { towerCacheData, towerCacheFriendData } = GlobalData;
    const isKnown = this.objDiff(state, towerCacheData) && this.objDiff(friends, towerCacheFriendData);
    if (isKnown && this.floorData && !force) return;
    this.keep(state, friends);
    this.stack.draw(state.b);
  }

  private keep(state: TowerState, friends: readonly Friend[] | null): void {
    GlobalData.towerCacheData = this.floorData = state;
    GlobalData.towerCacheFriendData = friends;
    TowerUtil.rankRedPoint = Number(state.c) > 0;
    this.callAttention(this.rankBtn, this.rankEffC, TowerUtil.rankRedPoint);
  }

  onShowDetail(floor: FloorReply): void {
    this.detail.show(floor);
  }

  showReplays(): void {
    App.ViewManager.open(ViewConst.TowerReplayView, [this.detail.replays]);
  }

  private fight(): void {
    if (this.propNum <= 0) {
      say(words.noTowerKeyLeft21210);
      return;
    }
    App.ControllerManager.open('BattleLineupController2', {
      type: BattleTypeCons.MO_SHI_TOWER,
      lineupType: LineupTypeCons.MO_SHI_TOWER,
      data: { scene_id: sceneOf(this.floorData?.b ?? 1) },
    });
  }

  // Keys

  onUpdatePower({ a, b }: KeysReply): void {
    this.setKeys(a);
    this.nodeTime = Number(b) || 0;
    // With all keys there, their number stands alone in the middle.
    this.timeTxt.visible = this.nodeTime > App.getServerTime();
    if (!this.timeTxt.visible) return;
    this.whileOpen.timer(1000, 0, this.tick);
    this.tick();
  }
  private setKeys(count: number): void {
    this.propNum = Number(count) || 0;
    this.keyTxt.text = String(this.propNum);
  }
  private tick(): void {
    const left = this.nodeTime - App.getServerTime();
    this.timeTxt.text = left > 0 ? App.DateUtils.getFormatBySecond(left, 1) : '';
    if (left > 0) return;
    App.TimerManager.remove(this.tick, this);
    // The key has come back.
    this.later(1000, () => this.proxy.req14009());
  }

  onBuyPower({ a, b }: BoughtReply): void {
    if (!a) return;
    if (b > this.propNum) {
      App.AlertManger.showPrize(new PrizeVo(ResType.TowerKey, 0, b - this.propNum));
    }
    this.setKeys(b);
  }

  // Fights

  showBattle(report: BattleReport): void {
    if (!isFloor(Number(report.scene_id))) return;
    this.detail.hide();
    const isWon = Number(report.won) === 1;
    const rounds = report.seq?.length ?? 0;
    if (isWon) this.track(ThinkingEvent.tower_do, TowerUtil.floors, rounds);
    const isEscape = isWon && GlobalData.isEscape && !BattleUtils.isSaodang;
    GlobalData.isEscape = false;
    const ended = (): void => this.onBattleEnd(isWon, rounds);
    if (!isEscape) {
      showFight(report, BattleTypeCons.MO_SHI_TOWER, ended);
      return;
    }
    const text = BaseMessagesList.getMessageReplace(words.theGuardsSawHow190539);
    App.AlertManger.showTower(
      '',
      text,
      false,
      () => showResult(report, BattleTypeCons.MO_SHI_TOWER, ended),
      null,
      BaseMessagesList.getMessage(words.ok20020),
    );
  }

  private track(event: string, tower_do_num: number, complete_time_consuming: number): void {
    JSUtil.thinking_track(event, JSON.stringify({ tower_do_num, complete_time_consuming }));
  }

  private onBattleEnd(isWon: boolean, rounds: number): void {
    const { floorData } = this;
    // The player has left the tower with the fight.
    if (!this.stage) return;
    if (floorData && isWon) {
      // Whoever comes past some floors has a prize in their ranking.
      const c = BaseLastTowerPrizesList.getInfo1(sceneOf(floorData.b)) ? 1 : floorData.c;
      const state = { a: floorData.a + 1, b: floorData.b + 1, c };
      TowerUtil.floors = state.b;
      this.keep(state, TowerUtil.friendData);
      this.stack.climb(state.b);
    } else if (floorData) {
      this.track(ThinkingEvent.tower_fail, floorData.b, rounds);
      offerHelp(floorData.b);
    }
    if (!isWon) this.proxy.req14009();
    offerFreeChoice();
  }

  reqprize(): void {
    this.proxy.reqShowPrizeDataUp(FLOOR_PRIZES);
  }
  /** The server has refused a fight: what is shown isn't true any more. */
  errReqData(): void {
    this.detail.hide();
    this.proxy.req14001();
    this.proxy.req14009();
  }

  // Red points

  setRedPointState(): void {
    const isDue = (TowerUtil.prizeData ?? []).some(({ b }) => b === CLAIMABLE);
    this.callAttention(this.prizeBtn, this.prizeEffC, isDue);
  }
  rankRedPointHander(): void {
    if (GlobalData.towerCacheData) GlobalData.towerCacheData.c = 0;
    this.callAttention(this.rankBtn, this.rankEffC, false);
  }

  private readonly calls = new Map<Group, () => void>();
  private callAttention(button: Button, box: Group, isDue: boolean): void {
    this.showButtonDian(button, isDue);
    const call = this.calls.get(box) ?? (() => this.flash(box));
    this.calls.set(box, call);
    if (!isDue) App.TimerManager.remove(call, this);
    else if (!App.TimerManager.isExists(call, this)) this.whileOpen.timer(REPLAYED, 0, call);
  }
  private flash(box: Group): void {
    const known = this.flashes.get(box);
    if (known) {
      known.playFrom(1, 1);
      return;
    }
    const flash = Object.assign(new UIEffect(effects.shopGlint, 1, null, null, true), { x: 35, y: 33 });
    flash.setScale(0.9);
    this.flashes.set(box, flash);
    box.addChild(flash);
  }

  // The way out

  /** From a floor back to the tower first. */
  protected override leave(): void {
    if (this.detail.isShown) return this.detail.hide();
    super.leave();
    peerOf('MissionUtil').reOpenAchievementView?.();
  }

  override destroy(): void {
    BattleUtils.showResDestroy();
    super.destroy();
    showDeclinedHelp();
  }
}
defineClass('TowerMainView', TowerMainView);
