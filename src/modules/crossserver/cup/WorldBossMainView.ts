import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { countDown } from '#core/countDown';
import { GlobalData } from '#core/GlobalData';
import { ObjectPool } from '#core/ObjectPool';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { messageWith } from '#data/messageWith';
import type { BossReply } from '#data/CrossData';
import { BattleTypeCons, LineupTypeCons } from '#data/enums';
import { EventConst } from '#data/EventConst';
import { GameEvent } from '#data/GameEvent';
import { avatarArt } from '#data/PathMar';
import { BasePvpBossList, BaseRoleList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { fitScreen } from '#modules/arena/api';
import { type BattleReport, showFight } from '#modules/battle/api';
import { showHelp } from '#ui/tips/showHelp';
import type { CrossServerPVPController } from './CrossServerPVPController';
import type { RankRow } from './replies';
import type { RoleShow } from '#modules/main/city/RoleShow';
import { ScreenView } from '#ui/ScreenView';
import { say } from '#ui/alerts/say';
import type { WorldBossMainSkin } from './WorldBossSkins';

const { WORLD_BOSS } = BattleTypeCons;

const damage = (done = 0): string => `${BaseMessagesList.getMessage(words.damage21264)}${done}`;
const timeLeft = (left: number): string =>
  left > 0
    ? messageWith(words.timeLeft368003, App.DateUtils.getFormatBySecond(left, 1))
    : BaseMessagesList.getMessage(words.ended368020);

export interface WorldBossMainView extends Parts<typeof WorldBossMainSkin> {}

/** The boss that the players of all worlds fight. */
export class WorldBossMainView extends ScreenView<CrossServerPVPController> {
  static override readonly art = ['WorldBossMainSkin', 'crossServerPvp'];
  protected readonly skinFile = 'WorldBossMainSkin';
  override hidesTown = true;
  protected override readonly topBar = true;
  /** What an attack names. */
  private target = { boss_id: 0, scene_id: 0 };
  private attacks = 0;
  /** When it goes, in server seconds. */
  private end = 0;
  private figure: RoleShow | null = null;

  override initUI(): void {
    super.initUI();
    fitScreen(this.contentC);
    this.prizeC.each = (cell) => cell.showHideNumTxt(false);
    this.onTap(this.fightBtn, this.attack);
    this.onTap(this.prizeBtn, () => App.ViewManager.open(ViewConst.WorldBossPrizeView, this.target.boss_id));
    this.onTap(this.historyBtn, () => App.ViewManager.open(ViewConst.WorldBossRecordView));
    this.onTap(this.rankBtn, () => App.ViewManager.open(ViewConst.WorldBossDmgRankView));
    this.onTap(this.helpBtn, () => showHelp(words.playersOfManyServers368013));
  }

  override open(): void {
    super.open();
    const { whileOpen } = this;
    whileOpen.add(() => {
      this.dropFigure();
    });
    whileOpen.event(GameEvent.CROSS_SERVER_BOSS_DATA, this.crossBossData);
    whileOpen.message(EventConst.RECEIVE_BATTLE_RESULT, this.showBattle);
    this.countDownTxt.text = '';
    this.showBest([]);
    const kept = GlobalData.worldBossCacheData;
    // One that has gone would stay on the screen in the next one's place.
    if (kept?.c && kept.c.e > App.getServerTime()) this.draw(kept);
    else GlobalData.worldBossCacheData = undefined;
    // Each day brings new attacks, and a fight's answer may have been lost.
    this.keepAsking(() => App.CrossData.req17401());
  }

  private crossBossData(): void {
    const { bossData } = App.CrossData;
    if (!bossData || (GlobalData.worldBossCacheData && this.objDiff(bossData, GlobalData.worldBossCacheData))) return;
    GlobalData.worldBossCacheData = bossData;
    this.draw(bossData);
  }

  private draw({ c: state }: BossReply): void {
    if (!state) return;
    this.attacks = state.a;
    this.end = state.e;
    this.timesTxt.text = messageWith(words.attemptsLeft368005, state.a);
    this.showBoss(state.b);
    const isOn = state.e > App.getServerTime();
    this.countDownTxt.visible = this.timeC.visible = isOn;
    if (isOn) this.whileOpen.add(countDown(this.countDownTxt, state.e, { show: timeLeft }));
    const mine = state.d as RankRow;
    this.myRankTxt.text = messageWith(words.yourPlace368159, mine.e || '-');
    this.myScoreTxt.text = damage(mine.f);
    this.headImg.source = avatarArt(GlobalData.selfRoleVo.txid);
    this.showBest(Object.values((state.c as RankRow[] | undefined) ?? {}));
  }

  /** The figure stays until the screen closes, whoever comes after it. */
  private showBoss(id: number): void {
    const boss = BasePvpBossList.getInfo(id);
    this.target = { boss_id: id, scene_id: boss?.scene_id ?? 0 };
    const role = boss && BaseRoleList.getInfo(boss.role_id);
    if (!role || this.figure) return;
    this.figure = ObjectPool.pop<RoleShow>('RoleShow');
    Object.assign(this.figure, { x: 160, y: 330, scaleX: 0.9, scaleY: 0.9, takesTouch: false });
    this.bossC.addChild(this.figure);
    this.figure.init(boss.role_id);
    this.bossNameTxt.text = BaseMessagesList.getMessage(boss.boss_name);
    this.elementImg.source = `base-zhengying${role.role_element}`;
    this.bgImg.source = `role_zhenyingbg${role.role_element}_jpg`;
    this.prizeC.rewards = boss.show_prize;
  }
  private dropFigure(): void {
    if (this.figure) this.bossC.removeChild(this.figure);
    this.figure = ObjectPool.giveBack(this.figure);
  }

  private showBest(rows: readonly RankRow[]): void {
    const { topC1, topC2, topC3, topNameTxt1, topNameTxt2, topNameTxt3 } = this;
    const { topScoreTxt1, topScoreTxt2, topScoreTxt3 } = this;
    const places = [
      [topC1, topNameTxt1, topScoreTxt1],
      [topC2, topNameTxt2, topScoreTxt2],
      [topC3, topNameTxt3, topScoreTxt3],
    ] as const;
    this.ts_topTxt.msg = rows.length ? words.topDamage368002 : words.nobodyHasHitThe427751;
    places.forEach(([place, name, score], at) => {
      const row = rows[at];
      place.visible = row !== undefined;
      name.text = row?.c ?? '';
      score.text = row ? String(row.f) : '';
    });
  }

  private attack(): void {
    if (this.attacks <= 0) {
      say(words.noAttemptsLeftToday190345);
      return;
    }
    if (this.end <= App.getServerTime()) {
      say(words.ended368020);
      return;
    }
    const lineupType = LineupTypeCons.WORLD_BOSS;
    App.ControllerManager.open('BattleLineupController2', { type: WORLD_BOSS, lineupType, data: this.target });
  }

  /** Heard for every fight that comes in, also for a late one of the campaign. */
  private showBattle(report: BattleReport): void {
    if (Number(report.scene_id) !== this.target.scene_id) return;
    showFight(report, WORLD_BOSS, () => App.CrossData.req17401());
  }

  protected override leave(): void {
    this._controller.leave();
  }
}
defineClass('WorldBossMainView', WorldBossMainView);
