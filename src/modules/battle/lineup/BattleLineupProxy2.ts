import { ProtocolType } from '#net/ProtocolType';
import { BattleLineupProxy } from './BattleLineupProxy';
import type { BattleLineupView2 } from './BattleLineupView2';
import type { PlayerLineup } from './enemies';
import type { LineupController } from './LineupController';
import type { ThreeTeamsReply } from './replies';
import { opponentOf } from './rosters';

/** Also asks whom the player is up against. */
export class BattleLineupProxy2 extends BattleLineupProxy {
  constructor(controller: LineupController) {
    super(controller);
    this.granted(ProtocolType.USER_INFO_DOWN, this.back10234);
    this.granted(ProtocolType.ARENACHAMPION_SHOWUSERRANKCHAMPION_DOWN, this.showEnemyZhenrong);
  }

  protected override get openView(): BattleLineupView2 | null {
    return super.openView as BattleLineupView2 | null;
  }

  req10233(uid: number): void {
    this.sendSocketMsg({ c: ProtocolType.USER_INFO_UP, uid });
  }
  reqEnemyZhenrong(uid: number): void {
    this.sendSocketMsg({ c: ProtocolType.ARENACHAMPION_SHOWUSERRANKCHAMPION_UP, uid });
  }

  back10234(player: PlayerLineup): void {
    this.drawEnemy(player, false);
  }
  showEnemyZhenrong(teams: ThreeTeamsReply): void {
    this.drawEnemy({ ...teams, num: this.openView?.team }, true);
  }

  /** Profiles are told by the same numbers, maybe late: they are no enemies. */
  private drawEnemy(data: unknown, hasThreeTeams: boolean): void {
    const view = this.openView;
    const one = view?.arg && opponentOf(view.arg);
    if (one && one !== 'known' && Boolean(one.hasThreeTeams) === hasThreeTeams) view.initEnemy(data);
  }
}
