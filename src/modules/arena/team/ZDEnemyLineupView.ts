/*
 * Shows a rival team like any other, except that the third row gives nothing of its member away.
 */
import { defineClass } from '#core/classes';
import type { TeamDetailsMember } from './replies';
import { ZDEnemyLineupItem } from './TeamDetailItem';
import { TeamDetailsView } from './TeamDetailsView';

const SECRET = 3;

/** A rival team. Who fights last stays a secret. */
export class ZDEnemyLineupView extends TeamDetailsView {
  protected override addRow(num: number, member: TeamDetailsMember | undefined): void {
    const row = new ZDEnemyLineupItem(num);
    // Tested before the member, so row 3 looks the same whether the rival has three members or
    // only two.
    if (num === SECRET) row.showZDEnemyZhenrong3();
    else if (member) row.showZDEnemyZhenrong(member);
    this.place(row);
  }

  onBackHandle(): void {
    this.leave();
  }
}
defineClass('ZDEnemyLineupView', ZDEnemyLineupView);
