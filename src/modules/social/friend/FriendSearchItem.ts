import { defineClass } from '#core/classes';
import type { Node } from '#engine/Node';
import type { Parts } from '#engine/parts';
import type { FriendSearchItemSkin } from './FriendRowSkins';
import { PersonRow } from './PersonRow';
import type { FriendListVO } from './records';

export interface FriendSearchItem extends Parts<typeof FriendSearchItemSkin> {}

/** Somebody whom the player may get to know. */
export class FriendSearchItem extends PersonRow<FriendListVO> {
  constructor() {
    super('FriendSearchItemSkin');
  }

  protected tapped(part: Node): boolean {
    if (!this.applyBtn.contains(part)) return false;
    this.proxy?.applyFriendUp2(this.data.uid);
    return true;
  }
}
defineClass('FriendSearchItem', FriendSearchItem);
