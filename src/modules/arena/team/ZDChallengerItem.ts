/*
 * Shows one rival team in the list of opponents and leads on from it. A tap on a member's box asks
 * the server for that team's details, and the battle button opens the line-up view for a fight
 * against it. The row owns its faces and clears them when it is disposed of.
 */
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import { ViewConst } from '#data/ViewConst';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { type ArenaZDRankVO, ArenaUtil } from '#modules/arena/api';
import type { ZDChallengerItemSkin } from '#modules/arena/TeamSkins';
import { Faces } from './Faces';

export interface ZDChallengerItem extends Parts<typeof ZDChallengerItemSkin> {}

/** A rival team to choose. A tap on its members shows their heroes. */
export class ZDChallengerItem extends ItemRendererBase<ArenaZDRankVO> {
  /**
   * Built right after the base constructor returns and before the listeners are added, so the
   * skin's parts must exist by then.
   */
  private readonly faces = new Faces(
    [this.txG0, this.txG1, this.txG2],
    [this.levelTxt0, this.levelTxt1, this.levelTxt2],
  );

  constructor() {
    super('ZDChallengerItemSkin');
    for (const box of [this.txG0, this.txG1, this.txG2]) box.addEventListener(TouchEvent.TAP, this.showTeam, this);
    this.battleBtn.addEventListener(TouchEvent.TAP, this.showLineupView, this);
  }

  protected override dataChanged(): void {
    const { teamName, combat, score, memberData } = this.data;
    this.nameTxt.text = teamName;
    this.combatTxt.text = String(combat);
    this.scoreTxt.text = String(score);
    // Faces takes pairs, here of ra and rb, in the order of the members.
    this.faces.show(Object.values(memberData).map(({ ra, rb }) => [ra, rb]));
  }

  private showTeam(): void {
    // The whole team is asked for, whichever of the three boxes was tapped. The 0 tells this
    // request from the hall's, which sends 1.
    App.ControllerManager.getController('ArenaControl')?.proxy.reqShowDetailsTeamUP(this.data.teamID, 0);
  }
  private showLineupView(): void {
    const { severID, teamID } = this.data;
    // Set before the view opens, because severID is not among the values handed to it.
    ArenaUtil.opponentSid = severID;
    App.ViewManager.open(ViewConst.ZDLineupView, { type: 2, teamID });
  }

  override dispose(): void {
    // Cleared first, while the boxes that hold the faces are still there.
    this.faces.clear();
    super.dispose();
  }
}
defineClass('ZDChallengerItem', ZDChallengerItem);
