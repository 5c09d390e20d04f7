import { defineClass } from '#core/classes';
import { DFEnemyLineupItem } from '#modules/arena/api';
import type { TeamDetailsMember } from './replies';

/** The heroes of a member of somebody else's team. */
export class TeamDetailItem extends DFEnemyLineupItem {
  showMember({ ee, ef }: TeamDetailsMember): void {
    const heroes = Object.values(ee).map((one) => (one?.ra ? { role_id: one.ra, role_level: one.rb ?? 1 } : 0));
    this.showDFEnemyZhenrong(heroes, ef);
  }
}
defineClass('TeamDetailItem', TeamDetailItem);

/** The same for a rival: one of three stays a secret. */
export class ZDEnemyLineupItem extends TeamDetailItem {
  showZDEnemyZhenrong(member: TeamDetailsMember): void {
    this.showMember(member);
  }
  showZDEnemyZhenrong3(): void {
    this.showDFEnemyZhenrong3();
  }
}
defineClass('ZDEnemyLineupItem', ZDEnemyLineupItem);
