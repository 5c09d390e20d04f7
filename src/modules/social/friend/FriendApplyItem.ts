/*
 * A row for one request for friendship, which sends the player's answer with the applicant's id.
 */
import { defineClass } from '#core/classes';
import type { Node } from '#engine/Node';
import type { Parts } from '#engine/parts';
import type { FriendApplyItemSkin } from './FriendRowSkins';
import { ACCEPT, REFUSE } from './FriendProxy';
import { PersonRow } from './PersonRow';
import type { FriendListVO } from './records';

export interface FriendApplyItem extends Parts<typeof FriendApplyItemSkin> {}

/** Somebody who wants to be a friend. */
export class FriendApplyItem extends PersonRow<FriendListVO> {
  constructor() {
    super('FriendApplyItemSkin');
  }

  protected tapped(part: Node): boolean {
    // `contains` also matches when the touched part lies inside the button. A touch on neither
    // button returns false and sends nothing.
    const isYes = this.yesBtn.contains(part);
    if (!isYes && !this.noBtn.contains(part)) return false;
    this.proxy?.reqFriendOp(isYes ? ACCEPT : REFUSE, this.data.uid);
    return true;
  }
}
defineClass('FriendApplyItem', FriendApplyItem);
