/*
 * Shows the profile of one member and lets the captain hand over the team or remove that member.
 * The data comes with the opening, and the member's uid is kept for the two buttons. Both ask for
 * agreement first, and send nothing without it.
 */
import { defineClass } from '#core/classes';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { avatarArt } from '#data/PathMar';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import type { ArenaControl } from '#modules/arena/ArenaControl';
import { ArenaUtil, LineupStrip } from '#modules/arena/api';
import { PopUp } from '#ui/PopUp';
import { whenAgreed } from '#ui/alerts/whenAgreed';
import { heroesOf } from './heroesOf';
import type { MemberProfile } from './replies';
import type { TeamMemberSkin } from '#modules/arena/TeamSkins';

export interface TeamMemberView extends Parts<typeof TeamMemberSkin> {}

/** A member whom the captain looks at, hands the team over to, or parts from. */
export class TeamMemberView extends PopUp<ArenaControl> {
  protected readonly skinFile = 'TeamMemberSkin';
  /**
   * Whom both requests are about. It is 0 until a profile has been shown.
   */
  private uid = 0;

  override initUI(): void {
    super.initUI();
    const { proxy } = this;
    // The listeners are added once for the view, so they read the uid when the player agrees and
    // not here, where it is still 0.
    this.whenReady(this.captainBtn, () =>
      whenAgreed(words.makeThisMemberThe23050, () => proxy.reqTransferTeamUp(this.uid)),
    );
    this.whenReady(this.removeBtn, () =>
      whenAgreed(words.removeThisMemberFrom21707, () => proxy.reqPleaseLeaveOffTeamUp(this.uid)),
    );
  }

  override open(member: MemberProfile, _place?: number): void {
    super.open();
    this.showMemberData(member);
  }

  showMemberData(member: MemberProfile): void {
    // The requests use a as a number, while the ID which the player reads below is c.
    this.uid = Number(member.a);
    this.nameTxt.text = member.d;
    this.idTxt.text = `ID ${member.c}`;
    // An empty or missing h counts as no guild.
    this.guildTxt.text = member.h
      ? `${BaseMessagesList.getMessage(words.guild190014)}${member.h}`
      : BaseMessagesList.getMessage(words.noGuild190024);
    this.levelTxt.text = String(member.f);
    this.combatTxt.text = String(member.u);
    this.headImg.source = avatarArt(member.e);
    // Made for this profile and disposed of at closing, so that the next member's heroes don't
    // stand on top of these.
    const strip = new LineupStrip(this, { at: ArenaUtil.ZD_LINE_UP_POS1, scale: 0.68 });
    strip.show(heroesOf(member.v), member.w);
    this.whileOpen.add(() => strip.dispose());
  }
}
defineClass('TeamMemberView', TeamMemberView);
