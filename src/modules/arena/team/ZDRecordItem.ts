/*
 * Shows one team match in the list of records, replays its fights and leads to a revenge. The
 * revenge passes its target through ArenaUtil, not through the window's argument.
 */
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import type { ZDRecordVO } from './ZDRecordVO';
import { BattleTypeCons } from '#data/enums';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import { ArenaUtil, RecordItem } from '#modules/arena/api';

/** A match of the player's team. */
export class ZDRecordItem extends RecordItem<ZDRecordVO> {
  constructor() {
    super();
    this.battleBtn.msg = words.revenge317756;
  }

  protected override dataChanged(): void {
    super.dataChanged();
    this.showCost('attr_energy', 1);
  }

  protected override get mayStrikeBack(): boolean {
    const { enemyTeamid, myTeamid } = this.data;
    // Compared as strings, so 12 and "12" are the same team. A match without a first report has no
    // enemyTeamid and offers no revenge.
    const isOther = enemyTeamid !== undefined && String(enemyTeamid) !== String(myTeamid);
    return ArenaUtil.isCaptain && !this.isWon && isOther;
  }

  protected showRecordBattle(): void {
    const reports = Object.values(this.data.report ?? {}).map(({ ga }) => ga);
    const { FIGHT_REPORT_ARENA_TEAM: type } = BattleTypeCons;
    // A match without reports starts nothing.
    if (reports.length) App.ControllerManager.getController('ArenaControl')?.battles.play(type, reports);
  }
  /** Which world the others are from isn't told. */
  protected showLineupView(): void {
    ArenaUtil.opponentSid = '';
    // Has to be set before the fight is sent, as ZDLineupView reads it when the player saves.
    ArenaUtil.enemyTeamID = this.data.enemyTeamid ?? 0;
    App.ViewManager.open(ViewConst.ZDLineupView, { type: 3 });
  }
}
defineClass('ZDRecordItem', ZDRecordItem);
