/*
 * Shows the invitations that the player has received, one row for each, and can answer them all at
 * once or row by row.
 */
import { defineClass } from '#core/classes';
import { ArenaUtil } from '#modules/arena/api';
import { candidate } from './candidate';
import { GuestsView } from './GuestsView';
import { ReceiveTeamInviteItem } from './ReceiveTeamInviteItem';
import type { Invitations } from './replies';

/** Whose team the player could join. */
export class ReceiveTeamInviteView extends GuestsView {
  protected readonly skinFile = 'ReceiveTeamInviteSkin';
  protected readonly rowClass = ReceiveTeamInviteItem;

  override initUI(): void {
    super.initUI();
    this.whenReady(this.refuseBtn, () => {
      // The 0 goes without a uid, while a row sends 1 or 2 with one. An empty list sends nothing.
      if (this.shown.length) this.proxy.reqHanderInvitedUp(0);
    });
  }

  get invitedNum(): number {
    return this.count;
  }
  protected get known(): number {
    return ArenaUtil.invitedNumber ?? 0;
  }
  protected ask(): void {
    this.proxy.reqShowPlayReceiveInviteUp();
  }

  showAllInvited({ a: count, b }: Invitations): void {
    if (!this.isShow()) return;
    // A count of '7' becomes 7, and a missing or unreadable one becomes 0 instead of NaN.
    this.showCount(Number(count) || 0);
    this.showGuests(Object.values(b ?? []).map(candidate));
  }
}
defineClass('ReceiveTeamInviteView', ReceiveTeamInviteView);
