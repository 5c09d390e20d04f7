import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { BattleTypeCons } from '#data/enums';
import { EventConst } from '#data/EventConst';
import { BattleUtils } from './BattleUtils';
import { demoReport } from './demoReport';

/** Shows a hero of the first offer in a fight. */
export class ShowBattleUtil {
  static start(): void {
    // A campaign fight that goes on unseen would only be closed by the opening.
    BattleUtils.closeGuajiBattleView();
    App.ControllerManager.close('BattleController');
    App.MessageCenter.addListener(EventConst.BATTLE_END, this.onEnd, this);
    BattleUtils.battleType = BattleTypeCons.FIGHT_REPORT;
    BattleUtils.isReport = true;
    App.ControllerManager.open('BattleController', {
      battleData: demoReport(),
      battleType: BattleTypeCons.FIGHT_REPORT,
    });
  }

  private static onEnd(): void {
    App.MessageCenter.removeListener(EventConst.BATTLE_END, this.onEnd, this);
    BattleUtils.isReport = false;
    App.isBattle = false;
    App.ControllerManager.close('BattleController');
  }
}
defineClass('ShowBattleUtil', ShowBattleUtil);
