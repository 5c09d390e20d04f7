import { defineClass } from '#core/classes';
import { ViewConst } from '#data/ViewConst';
import { BattleLineupProxy } from './BattleLineupProxy';
import { BattleLineupView } from './BattleLineupView';
import { LineupController } from './LineupController';

/** The editor in a window: the arenas' result opens it for the next fight against the same boss. */
export class BattleLineupController extends LineupController {
  static readonly NAME = 'BattleLineupController';

  constructor() {
    super(BattleLineupController.NAME, ViewConst.BattleLineupView, BattleLineupView);
    this.proxy = new BattleLineupProxy(this);
  }
}
defineClass('BattleLineupController', BattleLineupController);
