/*
 * Lets the player accept or refuse one applicant, and stops an acceptance for which the team has
 * no room.
 */
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { ArenaUtil } from '#modules/arena/api';
import { say } from '#ui/alerts/say';
import { GuestItem } from './GuestItem';
import type { TeamApplyItemSkin } from '#modules/arena/TeamRowSkins';

/**
 * Members a team can hold.
 */
const FULL = 3;
const [ACCEPT, REFUSE] = [1, 2] as const;

export interface TeamApplyItem extends Parts<typeof TeamApplyItemSkin> {}

/** Somebody who wants to come into the player's team. */
export class TeamApplyItem extends GuestItem {
  constructor() {
    super('TeamApplyItemSkin');
    this.yesBtn.addEventListener(TouchEvent.TAP, () => {
      // With 2 members the acceptance is sent, with 3 the tap only brings the message. Refusing
      // needs no room, so the other button skips this test.
      if (ArenaUtil.teamMemberNum >= FULL) say(words.thisTeamIsFull202223);
      else this.answer(ACCEPT);
    });
    this.noBtn.addEventListener(TouchEvent.TAP, () => this.answer(REFUSE));
  }

  private answer(answer: typeof ACCEPT | typeof REFUSE): void {
    // The uid is that of the data which the row holds at the tap.
    App.ControllerManager.getController('ArenaControl')?.proxy.reqHanderApplyPlayer(answer, this.data.playerUID);
  }
}
defineClass('TeamApplyItem', TeamApplyItem);
