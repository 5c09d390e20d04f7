import { App } from '#core/App';
import { defineClass } from '#core/classes';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { GuestItem } from './GuestItem';
import type { TeamInviteItemSkin } from '#modules/arena/TeamRowSkins';

export interface TeamInviteItem extends Parts<typeof TeamInviteItemSkin> {}

/** Somebody who could be invited, also again. */
export class TeamInviteItem extends GuestItem {
  constructor() {
    super('TeamInviteItemSkin');
    this.inviteBtn.addEventListener(TouchEvent.TAP, () =>
      App.ControllerManager.getController('ArenaControl')?.proxy.reqInvitePlayerUp(this.data.playerUID),
    );
  }
}
defineClass('TeamInviteItem', TeamInviteItem);
