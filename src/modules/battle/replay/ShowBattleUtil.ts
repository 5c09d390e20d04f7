import { defineClass } from '#core/classes';
import { BattleTypeCons } from '#data/enums';
import { demoReport } from './demoReport';
import { showStored } from './showFight';

/** Shows a hero of the first offer in a fight. */
export class ShowBattleUtil {
  static start(): void {
    showStored(demoReport(), BattleTypeCons.FIGHT_REPORT);
  }
}
defineClass('ShowBattleUtil', ShowBattleUtil);
