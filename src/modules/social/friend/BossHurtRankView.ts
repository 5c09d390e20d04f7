/*
 * Fills a ranking list with the rows it is opened with and scrolls it to the top. Nothing is
 * sorted here: the rows must arrive strongest first, since each row takes its place from its
 * index.
 */
import { defineClass } from '#core/classes';
import type { Parts } from '#engine/parts';
import { fillList } from '#ui/kit/fillList';
import { PopUp } from '#ui/PopUp';
import { BossHurtRankItem } from './BossHurtRankItem';
import type { FriendController } from './FriendController';
import type { BossHurtRankSkin } from './FriendPopUpSkins';
import type { HurtRow } from './replies';

export interface BossHurtRankView extends Parts<typeof BossHurtRankSkin> {}

/** Who has helped against the player's boss, the strongest first. */
export class BossHurtRankView extends PopUp<FriendController> {
  protected readonly skinFile = 'BossHurtRankSkin';

  override open(rows: HurtRow[]): void {
    super.open();
    this.emptyAtClose(this.rankList);
    // `Object.values` accepts a keyed object as well as an array.
    fillList(this.rankList, BossHurtRankItem, Object.values(rows), this.nothing);
    this.scr.scrollY = 0;
  }
}
defineClass('BossHurtRankView', BossHurtRankView);
