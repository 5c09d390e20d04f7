import { defineClass } from '#core/classes';
import { ChallengerItem } from './ChallengerItem';
import { ArenaUtil } from './ArenaUtil';
import { attackTeams, buyTickets, showTeams } from './ways';

const COST = 3;

/** A rival with three teams. */
export class DFChallengerItem extends ChallengerItem {
  protected override get cost(): number {
    return COST;
  }

  protected override clickHead(): void {
    ArenaUtil.attackUid = this.data.uid;
    ArenaUtil.attackIs_robot = this.data.isRobot;
    showTeams(this.data);
  }

  protected override showLineupView(): void {
    this.showDFenemyLineupView();
  }
  showDFenemyLineupView(): void {
    const { uid, isRobot, roleLevel, severID } = this.data;
    if (ArenaUtil.tickets < COST) buyTickets(COST);
    else attackTeams({ uid, isRobot, level: roleLevel, world: severID });
  }
}
defineClass('DFChallengerItem', DFChallengerItem);
