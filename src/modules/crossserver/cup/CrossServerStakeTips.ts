import { messageWith } from '#data/messageWith';
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { readReward } from '#data/PrizeParser';
import { BasePvpMatchStageList } from '#data/tables';
import * as words from '#data/words';
import type { Button } from '#engine/Button';
import type { Parts } from '#engine/parts';
import { say } from '#ui/alerts/say';
import { PopUp } from '#ui/PopUp';
import type { CrossServerPVPController } from './CrossServerPVPController';
import type { CrossServerStakeTipsSkin, CupStakeButtonSkin } from './MatchInfoSkins';

const GREEN = '#047a4c';

export interface CrossServerStakeTips extends Parts<typeof CrossServerStakeTipsSkin> {}

/** Asks before diamonds are put on a player. */
export class CrossServerStakeTips extends PopUp<CrossServerPVPController> {
  protected readonly skinFile = 'CrossServerStakeTipsSkin';
  private remaining = 0;
  private cost = 0;
  private stake: (() => void) | null = null;

  override initUI(): void {
    super.initUI();
    this.whenReady(this.okBtn, this.confirm);
  }

  override open(name: string, left: number, match: number, stake: () => void): void {
    super.open();
    Object.assign(this, { remaining: left, stake });
    this.descTxt.text = messageWith(words.predictThatThisPlayer368043, name);
    const price = readReward(BasePvpMatchStageList.getDiamondCostData(match, App.CrossData.ccno ?? 0));
    this.cost = Number(price?.d) || 0;
    const count = left > 0 ? `<font color='${GREEN}' size='20'><b>${Number(left)}</b></font>` : String(Number(left));
    this.numTxt.runs = BaseMessagesList.getParser(BaseMessagesList.getMessage(words.predictionsLeft368044) + count);
    (this.okBtn as Button & Pick<Parts<typeof CupStakeButtonSkin>, 'costTxt'>).costTxt.text = String(this.cost);
  }

  private confirm(): void {
    if (this.remaining <= 0) return say(words.youHaveNoPredictions368146);
    if (GlobalData.selfRoleVo.diamond < this.cost) return say(words.notEnoughDiamonds21032);
    const { stake } = this;
    this.stake = null;
    this.leave(() => stake?.());
  }
}
defineClass('CrossServerStakeTips', CrossServerStakeTips);
