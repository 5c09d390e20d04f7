/*
 * Shows one place of the player's team, which is either free or holds a member. It starts free,
 * and showTeamInfo and showWenhaoC switch it between the two. The stored member decides what a tap
 * may do: a captain can look at others, and only a captain can invite. Whoever creates a place has
 * to dispose of it, which also takes it off its parent.
 */
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import * as words from '#data/words';
import { Component } from '#engine/Component';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { ArenaUtil, LineupStrip } from '#modules/arena/api';
import { say } from '#ui/alerts/say';
import { heroesOf } from './heroesOf';
import type { MyTeamMember } from './replies';
import type { TeamItemSkin } from '#modules/arena/TeamRowSkins';

export interface TeamItem extends Parts<typeof TeamItemSkin> {}

/** A place in the player's team, with somebody or free. */
export class TeamItem extends Component {
  /** Nobody while it is free. */
  private member: MyTeamMember | null = null;
  /**
   * One strip serves the place for its whole life; each showTeamInfo only gives it other heroes.
   */
  private readonly strip = new LineupStrip(this, { at: ArenaUtil.ZD_LINE_UP_POS, scale: 0.63 });

  constructor(readonly num: number) {
    super('TeamItemSkin');
    this.showWenhaoC();
    this.inviteBtn.addEventListener(TouchEvent.TAP, this.invite, this);
    // The head listens too, so it can be tapped even while infoBtn is hidden; look decides whether
    // that counts.
    for (const part of [this.headC, this.infoBtn]) part.addEventListener(TouchEvent.TAP, this.look, this);
  }

  showTeamInfo(member: MyTeamMember): void {
    // Must come before infoBtn is set, since isToBeSeen reads this field.
    this.member = member;
    this.wenhaoC.visible = false;
    this.captainC.visible = Number(member.tc) === 1;
    this.infoBtn.visible = this.isToBeSeen;
    this.nameTxt.text = member.ta;
    this.combatTxt.text = String(member.tb);
    this.strip.show(heroesOf(member.tg), member.th);
  }

  showWenhaoC(): void {
    // With no member left, a tap on the head asks for nothing.
    this.member = null;
    this.wenhaoC.visible = true;
  }

  /** A captain looks at others, to hand over to them or to part from them. */
  private get isToBeSeen(): boolean {
    const { member } = this;
    // Both ids are compared as text, so 1001 and '1001' are the same player and captains don't get
    // the button on their own place. A member without ti or tf can't be asked for.
    return (
      ArenaUtil.isCaptain && !!member?.ti && !!member.tf && String(member.tf) !== String(GlobalData.selfRoleVo.uid)
    );
  }

  private get proxy() {
    return App.ControllerManager.getController('ArenaControl')?.proxy;
  }
  private look(): void {
    // Asked again at the tap, because the player may have stopped being captain since the place
    // was drawn.
    if (this.member && this.isToBeSeen) this.proxy?.reqShowMemberDetailInfoUp(this.member.ti, this.member.tf, this.num);
  }
  private invite(): void {
    if (ArenaUtil.isCaptain) this.proxy?.reqShowInviteUP();
    else say(words.onlyTheCaptainCan190267);
  }

  dispose(): void {
    this.strip.dispose();
    this.parent?.removeChild(this);
  }
}
defineClass('TeamItem', TeamItem);
