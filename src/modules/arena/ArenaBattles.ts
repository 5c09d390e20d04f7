import { App } from '#core/App';
import { BattleTypeCons as Battle, SceneTypeCons } from '#data/enums';
import { BaseSceneList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import { type BattleReport, BattleUtils, showFight } from '#modules/battle/api';
import type { ArenaControl } from './ArenaControl';
import { ArenaUtil } from './ArenaUtil';
import { built } from './SoloProxy';

/** Which reports the fights of a match are. */
const places: Readonly<Record<number, 1 | 2>> = {
  [Battle.ARENA_DIANFENG_3V3]: 1,
  [Battle.FIGHT_REPORT_ARENA_DIANFENG_3V3]: 1,
  [Battle.ARENA_ZUDUI]: 2,
  [Battle.FIGHT_REPORT_ARENA_TEAM]: 2,
};
const own: readonly number[] = [Battle.ARENA_DIANFENG_3V3, Battle.ARENA_ZUDUI];

/**
 * Shows the fights of all arenas: those just fought, matches of several one after another, and their replays. Whatever
 * ends them, the arena has the screen again, with its latest state.
 */
export class ArenaBattles {
  /** A fight or a match is being shown or fetched. */
  isOn = false;
  /** The kind of fight that it is; the campaign may set its own meanwhile. */
  private type = 0;

  constructor(private readonly arena: ArenaControl) {}

  /**
   * Shows a match, or a stored fight of one against one as `ARENA`. Of an own match that is skipped, only how it ended;
   * replays are never skipped.
   */
  play(type: number, reports: readonly (string | number)[]): void {
    // A second tap means the same.
    if (this.isOn) return;
    this.type = BattleUtils.battleType = type;
    if (!own.includes(type)) BattleUtils.isSaodang = false;
    ArenaUtil.battleReports = reports.slice(BattleUtils.isSaodang ? -1 : 0).map(String);
    this.isOn = true;
    this.next();
  }

  private next(): void {
    const report = ArenaUtil.battleReports.shift();
    if (report === undefined) {
      this.giveUp();
      return;
    }
    // The arena isn't seen between two fights.
    if (!BattleUtils.isSaodang) BattleUtils.showLoading();
    this.arena.proxy.getBattleReportUp(report, places[this.type]);
  }

  /** Nothing more is shown: all is over, or a report can't be had. */
  giveUp(): void {
    this.isOn = BattleUtils.isSaodang = false;
    BattleUtils.removeLoading();
    ArenaUtil.battleReports = [];
    const { proxy } = this.arena;
    const place = places[this.type];
    if (place === 1) proxy.reqShowDianfengUp();
    else if (place === 2) proxy.reqShowZuduiUp();
    else proxy.reqShow2();
  }

  /** Heard for every fight that comes in, also for a late one of the campaign. */
  showBattle(report: BattleReport): void {
    const type = this.isOn ? this.type : BattleUtils.battleType;
    if (type !== Battle.ARENA && !places[type]) return;
    if (BaseSceneList.getInfo(Number(report.scene_id))?.scene_type === SceneTypeCons.CUSTOM_PASS) return;
    if (type === Battle.ARENA) ArenaUtil.battleReports = [];
    this.type = BattleUtils.battleType = type;
    this.isOn = true;
    this.showDoors(false);
    for (const list of ['ChallengerView', 'HGRecordsView', 'DFChallengerView'] as const)
      App.ViewManager.close(ViewConst[list]);
    // The finer kind stays in `BattleUtils`.
    showFight(report, Battle.ARENA, () => this.onBattleEnd());
  }

  private onBattleEnd(): void {
    if (!this.isOn) return;
    this.showDoors(true);
    this.next();
  }

  private showDoors(isShown: boolean): void {
    const hub = built(this.arena.arenaView);
    if (hub) hub.mainC.visible = isShown;
  }

  dispose(): void {
    this.isOn = false;
  }
}
