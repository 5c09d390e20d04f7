import { defineClass } from '#core/classes';
import { ViewConst } from '#data/ViewConst';
import { backgroundOf } from './backgrounds';
import { BattleLineupProxy2 } from './BattleLineupProxy2';
import { BattleLineupView2 } from './BattleLineupView2';
import type { LineupArg } from './fightRequests';
import { LineupController } from './LineupController';
import type { LineupEditor } from './LineupEditor';

/** Before a fight: who goes into it, and where he stands. */
export class BattleLineupController2 extends LineupController<BattleLineupProxy2> {
  static readonly NAME = 'BattleLineupController2';

  constructor() {
    super(BattleLineupController2.NAME, ViewConst.BattleLineupView2, BattleLineupView2);
    this.proxy = new BattleLineupProxy2(this);
  }

  /** It opens on the ground where the fight will be. */
  override openView(arg: LineupArg): void {
    (this.view as LineupEditor).setResources([], [backgroundOf(arg)]);
    super.openView(arg);
  }
}
defineClass('BattleLineupController2', BattleLineupController2);
