import { messageWith } from '#data/messageWith';
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import type { InvitationPrizeItemSkin } from './InvitationSkins';
import { AHEAD, standOf, TAKEN, tierOf, timesOf, WAITING } from './prizeStates';
import { wantedStars, type PrizeState } from './replies';

export interface InvitationPrizeItem extends Parts<typeof InvitationPrizeItemSkin> {}

/** A reward for inviting, or for having been invited. */
export class InvitationPrizeItem extends ItemRendererBase<PrizeState> {
  constructor() {
    super('InvitationPrizeItemSkin');
    this.notBtn.enabled = this.gotBtn.enabled = false;
    this.getBtn.addEventListener(TouchEvent.TAP, () =>
      App.ControllerManager.getController('InvitationController')?.proxy.req19007(this.data.a),
    );
  }

  protected override dataChanged(): void {
    const { a, c = 0 } = this.data;
    const tier = tierOf(a);
    if (!tier) return;
    const times = timesOf(a);
    const stand = standOf(this.data);
    this.prizeC.rewards = tier.item_prizes;
    this.titleTxt.text = messageWith(tier.item_name, wantedStars[a] ?? tier.item_num);
    this.countTxt.text = times ? `(${c}/${times})` : '';
    this.getBtn.visible = stand === WAITING;
    this.notBtn.visible = stand === AHEAD;
    this.gotBtn.visible = stand === TAKEN;
  }
}
defineClass('InvitationPrizeItem', InvitationPrizeItem);
