/*
 * A row for one blocked player, which shows the name together with the server and sends a request
 * with that player's id when its button is tapped.
 */
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import type { Node } from '#engine/Node';
import type { Parts } from '#engine/parts';
import type { FriendBlackItemSkin } from './FriendRowSkins';
import { PersonRow } from './PersonRow';
import type { FriendBlackVO } from './records';

export interface FriendBlackItem extends Parts<typeof FriendBlackItemSkin> {}

/** Somebody whose lines in the chat are hidden. */
export class FriendBlackItem extends PersonRow<FriendBlackVO> {
  constructor() {
    super('FriendBlackItemSkin');
  }

  protected override dataChanged(): void {
    // The base goes first, so that the name with the server added is the one that stays, such as
    // "Ann_" followed by the server's name.
    super.dataChanged();
    const { name, serverid } = this.data;
    this.nameTxt.text = `${name}_${GlobalData.getServerName(serverid, GlobalData.quDao)}`;
  }

  protected tapped(part: Node): boolean {
    if (!this.openBtn.contains(part)) return false;
    this.proxy?.req11411(this.data.uid);
    return true;
  }
}
defineClass('FriendBlackItem', FriendBlackItem);
