import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { Portrait } from '#ui/cells/Portrait';
import type { ArenaRankVO } from './ArenaRankVO';
import { ArenaUtil } from './ArenaUtil';
import type { ChallengerItemSkin } from './ChallengerSkins';
import { buyTickets, challenge } from './ways';

/** How many fights cost nothing. */
const FREE = 2;

export interface ChallengerItem extends Parts<typeof ChallengerItemSkin> {}

/** A rival to choose, as a card. */
export class ChallengerItem extends ItemRendererBase<ArenaRankVO> {
  private readonly portrait = new Portrait(this.headC, 0.79);

  constructor() {
    super('ChallengerItemSkin');
    this.battleBtn.addEventListener(TouchEvent.TAP, this.showLineupView, this);
    this.headC.addEventListener(TouchEvent.TAP, this.clickHead, this);
  }

  protected get cost(): number {
    return ArenaUtil.battleTime < FREE ? 0 : 1;
  }

  protected override dataChanged(): void {
    const { txid, roleName, combat, score, roleLevel } = this.data;
    this.costTxt.text = String(this.cost);
    this.portrait.show(txid);
    this.nameTxt.text = roleName;
    this.combatTxt.text = String(combat);
    this.scoreTxt.text = String(score);
    this.levelTxt.text = String(roleLevel);
  }

  protected clickHead(): void {
    const { isRobot, uid } = this.data;
    App.ControllerManager.open('BaseUserInfoController', { isRobot, uid });
  }

  protected showLineupView(): void {
    const { uid, isRobot, severID } = this.data;
    if (ArenaUtil.tickets < this.cost) buyTickets(this.cost);
    else challenge(uid, isRobot, severID);
  }

  override dispose(): void {
    this.portrait.clear();
    super.dispose();
  }
}
defineClass('ChallengerItem', ChallengerItem);
