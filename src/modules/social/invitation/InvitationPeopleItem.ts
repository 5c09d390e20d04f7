import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import type { Parts } from '#engine/parts';
import type { InvitationPeopleVO } from './InvitationPeopleVO';
import { Portrait } from '#ui/cells/Portrait';
import type { InvitationPeopleItemSkin } from './InvitationSkins';
import { showPerson } from './showPerson';

export interface InvitationPeopleItem extends Parts<typeof InvitationPeopleItemSkin> {}

/** Somebody who came by the player's code. */
export class InvitationPeopleItem extends ItemRendererBase<InvitationPeopleVO> {
  private readonly portrait: Portrait;

  constructor() {
    super('InvitationPeopleItemSkin');
    this.portrait = new Portrait(this.headC, 0.79);
  }

  protected override dataChanged(): void {
    showPerson(this, this.portrait, this.data);
  }

  override dispose(): void {
    this.portrait.clear();
    super.dispose();
  }
}
defineClass('InvitationPeopleItem', InvitationPeopleItem);
