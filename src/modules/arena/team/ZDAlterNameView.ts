/*
 * Lets the player change the team's name. It opens with the present name in the field, and saving
 * sends the new one only if it is not empty, has an allowed form and differs from the present one.
 * The view doesn't change the stored name itself.
 */
import { defineClass } from '#core/classes';
import { BaseMessagesList } from '#data/BaseMessagesList';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import type { ArenaControl } from '#modules/arena/ArenaControl';
import { withoutBlanks } from '#modules/guild/api';
import { ArenaUtil } from '#modules/arena/api';
import { JSUtil } from '#platform/JSUtil';
import { say } from '#ui/alerts/say';
import { PopUp } from '#ui/PopUp';
import { emptiedByTap } from './emptiedByTap';
import { isTeamName } from './isTeamName';
import type { ZDAlterNameSkin } from '#modules/arena/TeamSkins';

export interface ZDAlterNameView extends Parts<typeof ZDAlterNameSkin> {}

/** A new name for the player's team. */
export class ZDAlterNameView extends PopUp<ArenaControl> {
  protected readonly skinFile = 'ZDAlterNameSkin';
  protected override readonly isBig = true;

  override initUI(): void {
    super.initUI();
    this.nameTxt.prompt = BaseMessagesList.getMessage(words.enterANewTeam190081);
    emptiedByTap(this.nameTxt);
    this.whenReady(this.saveBtn, this.alterNameHandler);
  }

  override open(): void {
    super.open();
    // Without team data the field starts empty.
    this.nameTxt.text = ArenaUtil.zuduiShowData?.e ?? '';
    // Runs at closing, not now.
    this.whileOpen.add(() => JSUtil.hideBottomUIMenu());
  }

  alterNameHandler(): void {
    // The checks and the request all use this cleaned name, so what was tested is what is sent.
    const name = withoutBlanks(this.nameTxt.text);
    // Each step has its own message and the first that fails ends it. Saving the untouched field
    // gets through the first two tests, then stops at the third without a request.
    if (!name) say(words.enterATeamName190261);
    else if (!isTeamName(name)) say(words.teamNamesTakeTo190262);
    else if (name === ArenaUtil.zuduiShowData?.e) say(words.enterANewName190310);
    else this.proxy.reqAlterTeamNameUp(name);
  }
}
defineClass('ZDAlterNameView', ZDAlterNameView);
