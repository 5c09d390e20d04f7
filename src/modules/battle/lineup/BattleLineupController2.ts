import { defineClass } from '#core/classes';
import { ViewConst } from '#data/ViewConst';
import { BattleLineupProxy2 } from './BattleLineupProxy2';
import { BattleLineupView2 } from './BattleLineupView2';
import { LineupController } from './LineupController';

/** Before a fight: who goes into it, and where he stands. */
export class BattleLineupController2 extends LineupController {
  static readonly NAME = 'BattleLineupController2';

  constructor() {
    super(BattleLineupController2.NAME, ViewConst.BattleLineupView2, BattleLineupView2);
    new BattleLineupProxy2(this);
  }

  override getProxy(): BattleLineupProxy2 {
    return this._proxy as BattleLineupProxy2;
  }
}
defineClass('BattleLineupController2', BattleLineupController2);
