/*
 * Lets the player accept or refuse one invitation to a team. Either button ends in the same
 * method, which sends the button's code and the row's playerUID through the arena controller's
 * proxy.
 */
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { GuestItem } from './GuestItem';
import type { ReceiveTeamInviteItemSkin } from '#modules/arena/TeamRowSkins';

const [ACCEPT, REFUSE] = [1, 2] as const;

export interface ReceiveTeamInviteItem extends Parts<typeof ReceiveTeamInviteItemSkin> {}

/** Somebody who wants the player in their team. */
export class ReceiveTeamInviteItem extends GuestItem {
  constructor() {
    super('ReceiveTeamInviteItemSkin');
    this.yesBtn.addEventListener(TouchEvent.TAP, () => this.answer(ACCEPT));
    this.noBtn.addEventListener(TouchEvent.TAP, () => this.answer(REFUSE));
  }

  private answer(answer: typeof ACCEPT | typeof REFUSE): void {
    // The uid is read at the tap and not in the constructor, so a row that has been given other
    // data answers for whoever it holds now. Without a controller the tap does nothing.
    App.ControllerManager.getController('ArenaControl')?.proxy.reqHanderInvitedUp(answer, this.data.playerUID);
  }
}
defineClass('ReceiveTeamInviteItem', ReceiveTeamInviteItem);
