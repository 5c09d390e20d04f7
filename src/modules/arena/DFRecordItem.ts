import { App } from '#core/App';
import { defineClass } from '#core/classes';
import type { DFRecordVO } from './DFRecordVO';
import { BattleTypeCons } from '#data/enums';
import { ArenaUtil } from './ArenaUtil';
import { RecordItem } from './RecordItem';
import { attackTeams } from './ways';

/** How many fights cost nothing, and then each costs this. */
const [FREE, COST] = [2, 3];

/** A match of three teams against three. */
export class DFRecordItem extends RecordItem<DFRecordVO> {
  protected override dataChanged(): void {
    super.dataChanged();
    this.showCost('prop9', ArenaUtil.battleTime < FREE ? 0 : COST);
  }

  protected showRecordBattle(): void {
    const { FIGHT_REPORT_ARENA_DIANFENG_3V3: type } = BattleTypeCons;
    const reports = Object.values(this.data.report ?? {}).map(({ aa }) => aa);
    if (reports.length) App.ControllerManager.getController('ArenaControl')?.battles.play(type, reports);
  }
  /** Which world the other one is from isn't told. */
  protected showLineupView(): void {
    const { uid, isRobot, o_level: level } = this.data;
    attackTeams({ uid, isRobot: Number(isRobot) || 0, level, world: '' });
  }
}
defineClass('DFRecordItem', DFRecordItem);
