/*
 * Fills a list with the players who may be invited, one row for each, from what it is opened with.
 */
import { defineClass } from '#core/classes';
import type { Parts } from '#engine/parts';
import type { ArenaControl } from '#modules/arena/ArenaControl';
import { fillList } from '#ui/kit/fillList';
import { worldlyName } from '#ui/kit/worldlyName';
import { PopUp } from '#ui/PopUp';
import { candidate } from './candidate';
import type { Guest } from './replies';
import { TeamInviteItem } from './TeamInviteItem';
import type { TeamInviteSkin } from '#modules/arena/TeamSkins';

export interface TeamInviteView extends Parts<typeof TeamInviteSkin> {}

/** Whom a captain could invite. */
export class TeamInviteView extends PopUp<ArenaControl> {
  protected readonly skinFile = 'TeamInviteSkin';
  protected override readonly isBig = true;

  override open(guests: readonly Guest[]): void {
    super.open();
    // The rows belong to one opening; the next one fills the list again.
    this.emptyAtClose(this.list);
    // Object.values takes an array as well as an object with keys, and a missing answer gives an
    // empty list.
    const shown = Object.values(guests ?? []).map((guest) => ({
      ...candidate(guest),
      playerNickName: worldlyName(guest.b, guest.f),
    }));
    // Stands after the mapping because the rows need the finished name: playerNickName is set
    // after the spread and so wins over one from candidate.
    fillList(this.list, TeamInviteItem, shown, this.nothing);
  }
}
defineClass('TeamInviteView', TeamInviteView);
