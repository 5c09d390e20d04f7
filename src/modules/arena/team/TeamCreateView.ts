/*
 * Takes the name and the conditions of a new team and asks the server to found it. Each opening
 * starts from the same defaults. A tap on the create button runs the local checks one after
 * another, each with its own message, then has the name checked, and only then sends the request.
 */
import { defineClass } from '#core/classes';
import { BaseMessagesList } from '#data/BaseMessagesList';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import type { ArenaControl } from '#modules/arena/ArenaControl';
import { JSUtil } from '#platform/JSUtil';
import { explain } from '#ui/alerts/explain';
import { say } from '#ui/alerts/say';
import { PopUp } from '#ui/PopUp';
import { emptiedByTap } from './emptiedByTap';
import { isTeamName } from './isTeamName';
import type { TeamCreateSkin } from '#modules/arena/TeamSkins';
import { whenNameAllowed } from './whenNameAllowed';

/**
 * The greatest signed 32-bit number, 2147483647.
 */
const MOST_POWER = 2 ** 31 - 1;
const [ON, OFF] = [1, 2] as const;

export interface TeamCreateView extends Parts<typeof TeamCreateSkin> {}

/** A new team: its name, and who may come and fight. */
export class TeamCreateView extends PopUp<ArenaControl> {
  protected readonly skinFile = 'TeamCreateSkin';
  protected override readonly isBig = true;

  override initUI(): void {
    super.initUI();
    this.nameTxt.prompt = BaseMessagesList.getMessage(words.enterATeamName190018);
    emptiedByTap(this.nameTxt);
    explain(this.shuoBtn, words.onEveryMemberCan302718, this.group, -340, -8);
    this.whenReady(this.createBtn, this.createHandler);
  }

  override open(): void {
    super.open();
    this.nameTxt.text = '';
    this.powerTxt.text = '1';
    // Set anew at each opening, so choices from an attempt that was given up don't come back.
    this.joinBtn.selected = this.fightBtn.selected = true;
    this.whileOpen.add(() => JSUtil.hideBottomUIMenu());
  }

  /** Whoever is strong enough comes in without asking: 1 yes, 2 no. */
  get isAutJoin() {
    // The server gets 1 or 2 and not a boolean, so an unticked box is 2 and never 0.
    return this.joinBtn.selected ? ON : OFF;
  }
  /** Members may fight: 1 yes, 2 no. */
  get isAutFight() {
    return this.fightBtn.selected ? ON : OFF;
  }

  createHandler(): void {
    const name = this.nameTxt.text;
    const needed = this.powerTxt.text.trim();
    if (!name || !needed) return say(words.enterATeamName23041);
    if (!isTeamName(name)) return say(words.teamNamesTakeTo20336);
    // A text such as 'abc' gives NaN, which is not greater than anything, so it passes here and is
    // caught by the digits test below. '3000000000' stops here; '-5' and '1.5' stop below.
    if (Number(needed) > MOST_POWER) return say(words.thatNumberIsToo190269);
    if (!/^\d+$/.test(needed)) return say(words.enterThePowerAs100111);
    whenNameAllowed(name, () => {
      // The name's check may end after the player has closed the view, and then no team must be
      // founded.
      if (this.isShow()) this.proxy.reqCreatTeamUp(name, Number(needed), this.isAutJoin, this.isAutFight);
    });
  }
}
defineClass('TeamCreateView', TeamCreateView);
