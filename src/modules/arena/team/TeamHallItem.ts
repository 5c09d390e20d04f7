/*
 * Shows one team of the hall and lets the player ask to join it. A single listener on the whole
 * row tells a tap on the button from one beside it. Applying passes the local checks for room and
 * power first, then goes to the server, and the button stays disabled from then on unless a
 * refusal comes back or the row gets new data.
 */
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import { avatarArt } from '#data/PathMar';
import * as words from '#data/words';
import type { Node } from '#engine/Node';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import type { ArenaProxy } from '#modules/arena/ArenaProxy';
import type { TeamHallItemSkin } from '#modules/arena/TeamHallSkins';
import { ArenaUtil } from '#modules/arena/api';
import { ProtocolType } from '#net/ProtocolType';
import { say } from '#ui/alerts/say';
import { askFor } from './askFor';
import type { HallTeam } from './replies';

/**
 * Members a team can hold, and also the number of head places in the row.
 */
const FULL = 3;

/** A team that takes members. */
export interface OpenTeam {
  /**
   * The least power a player needs to apply; having exactly this much is enough.
   */
  needPower: number;
  /** The team's power. */
  currentCombat: number;
  teamName: string;
  teamId: number;
  /**
   * May be an array or an object with keys, since it is read only through Object.values and
   * Object.keys.
   */
  currentTeamInfo: HallTeam['te'];
  auto_join: number;
  auto_fight: number;
}

export interface TeamHallItem extends Parts<typeof TeamHallItemSkin> {}

/** A team in the hall. A tap beside its button shows who is in it. */
export class TeamHallItem extends ItemRendererBase<OpenTeam> {
  constructor() {
    super('TeamHallItemSkin');
    this.addEventListener(TouchEvent.TAP, this.onTap, this);
  }

  protected override dataChanged(): void {
    const { needPower, currentCombat, teamName, currentTeamInfo, auto_join, auto_fight } = this.data;
    // A row that is given another team may still be disabled from an application to the one
    // before.
    this.applyBtn.enabled = true;
    // Number lets '1' count like 1; anything else means that the player has to apply.
    this.applyBtn.msg = Number(auto_join) === 1 ? words.join306537 : words.apply20076;
    this.needTxt.text = String(needPower);
    this.nameTxt.text = teamName;
    this.combatTxt.text = String(currentCombat);
    this.fightTxt.msg = Number(auto_fight) === 1 ? words.membersMayFight302714 : words.onlyTheCaptainMay302715;
    const heads = [this.headC0, this.headC1, this.headC2];
    const faces = [this.headImg0, this.headImg1, this.headImg2];
    const levels = [this.levelTxt0, this.levelTxt1, this.levelTxt2];
    const members = Object.values(currentTeamInfo);
    // Goes over the three places: with two members the third head is hidden, and its picture and
    // level are emptied so that nothing of an earlier team remains.
    heads.forEach((head, at) => {
      const member = members[at];
      head.visible = member !== undefined;
      faces[at]!.source = member ? avatarArt(member.ub) : '';
      levels[at]!.text = member ? String(member.uc) : '';
    });
  }

  private onTap({ target }: TouchEvent): void {
    const proxy = App.ControllerManager.getController('ArenaControl')?.proxy;
    // The 1 marks a request from the hall; a rival's row sends 0 with the same request.
    if (!this.applyBtn.contains(target as Node)) proxy?.reqShowDetailsTeamUP(this.data.teamId, 1);
    else if (!this.applyBtn.enabled) return;
    else if (Object.keys(this.data.currentTeamInfo).length >= FULL) say(words.thisTeamIsFull202223);
    else if (ArenaUtil.currentCombat < this.data.needPower) say(words.thisTeamAsksFor100107);
    else if (proxy) this.apply(proxy);
  }

  /** Once is enough, unless the server refuses or can't be heard. */
  private apply(proxy: ArenaProxy): void {
    // Kept because this.data may be another team by the time the server answers.
    const { data } = this;
    const isSent = askFor(
      ProtocolType.ARENATEAM_APPLYJOINTEAM_DOWN,
      (ended) => proxy.reqApplyJoinTeamUp(data.teamId, ended),
      (isGranted) => {
        // A late refusal for the former team must not enable the button if the player has
        // meanwhile applied to the one now shown.
        if (!isGranted && this.data === data) this.applyBtn.enabled = true;
      },
    );
    // A request that couldn't be sent leaves the button as it was, so the player can try again.
    if (isSent) this.applyBtn.enabled = false;
  }
}
defineClass('TeamHallItem', TeamHallItem);
