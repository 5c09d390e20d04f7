/*
 * Shows one entry of the damage ranking; the place comes from the row's position in the list, not
 * from the entry.
 */
import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import { avatarArt } from '#data/PathMar';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import type { BossHurtRankItemSkin } from './FriendPopUpSkins';
import { showPlace } from '#ui/kit/showPlace';
import type { HurtRow } from './replies';

const looks = ['first', 'second', 'third'];

export interface BossHurtRankItem extends Parts<typeof BossHurtRankItemSkin> {}

/** Who has done how much damage to the player's boss. */
export class BossHurtRankItem extends ItemRendererBase<HurtRow> {
  constructor() {
    super('BossHurtRankItemSkin');
    this.hurtTitleTxt.msg = words.damage190010;
  }

  protected override dataChanged(): void {
    const { b, c, d } = this.data;
    const rank = this.itemIndex + 1;
    // Indexes 0 to 2 have looks of their own. From the fourth row on the lookup gives undefined,
    // and the fallback replaces the state that a reused row may still carry.
    this.skinState = looks[this.itemIndex] ?? '';
    showPlace(this, rank, String(rank));
    this.headImg.source = avatarArt(b);
    this.nameTxt.text = c;
    this.hurtTxt.text = String(d);
  }
}
defineClass('BossHurtRankItem', BossHurtRankItem);
