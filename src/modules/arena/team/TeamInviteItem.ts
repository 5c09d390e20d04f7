/*
 * Offers one player to be invited, and marks the row once the request has ended well enough to
 * call back.
 */
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { onTap } from '#core/taps';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { GuestItem } from './GuestItem';
import type { TeamInviteItemSkin } from '#modules/arena/TeamRowSkins';

export interface TeamInviteItem extends Parts<typeof TeamInviteItemSkin> {}

/** Somebody who could be invited, also again. */
export class TeamInviteItem extends GuestItem {
  constructor() {
    super('TeamInviteItemSkin');
    onTap(this.inviteBtn, () => {
      // The callback marks this guest even if the row shows somebody else by then; the redraw
      // after it reads the row's current data.
      const guest = this.data;
      App.ControllerManager.getController('ArenaControl')?.proxy.reqInvitePlayerUp(guest.playerUID, () => {
        // Kept on the data and not on the button, so the mark is still there when the row is drawn
        // again.
        guest.isInvited = true;
        this.dataChanged();
      });
    });
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const { isInvited } = this.data;
    this.inviteBtn.msg = isInvited ? words.invited421109 : words.invite23014;
    // Only the look is set here: the tap handler doesn't ask for isInvited.
    this.inviteBtn.skinState = isInvited ? 'disabled' : '';
  }
}
defineClass('TeamInviteItem', TeamInviteItem);
