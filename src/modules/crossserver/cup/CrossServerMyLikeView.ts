import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { disposeRows } from '#core/ComponentBase';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { fillList } from '#ui/kit/fillList';
import { PopUp } from '#ui/PopUp';
import { CrossServerMyLikeItem } from './CrossServerMyLikeItem';
import type { CrossServerPVPController } from './CrossServerPVPController';
import type { CrossServerMyLikeSkin } from './CupRankSkins';
import type { RoundReply, StakeHistory, StakeReply } from './replies';
import { countPredictions, takeStake } from './takeStake';

export interface CrossServerMyLikeView extends Parts<typeof CrossServerMyLikeSkin> {}

/** The matches that the player has predicted in this cup. */
export class CrossServerMyLikeView extends PopUp<CrossServerPVPController> {
  protected readonly skinFile = 'CrossServerMyLikeSkin';
  protected override readonly isBig = true;
  private matches: RoundReply[] = [];

  override initUI(): void {
    super.initUI();
    this.nothing.titleMsg = words.youHaventPredictedAny368101;
  }

  override open(history?: StakeHistory): void {
    super.open();
    this.emptyAtClose(this.matchList);
    disposeRows(this.matchList);
    this.matches = Object.values(history ?? {});
    fillList(this.matchList, CrossServerMyLikeItem, this.matches, this.nothing);
  }

  /** A match that has begun keeps its counts; the predictions left are the same everywhere. */
  updateReq17419(reply: StakeReply): void {
    const pairings = (matches: readonly RoundReply[]) => matches.flatMap(({ data }) => Object.values(data).slice(0, 1));
    countPredictions(pairings(this.matches), reply);
    takeStake(pairings(this.matches.filter(({ ct }) => App.getServerTime() < ct)), reply);
    const rows = this.matchList.shownRows as CrossServerMyLikeItem[];
    for (const row of rows) row.redraw();
    rows.find((row) => row.cards?.playStake(reply));
  }
}
defineClass('CrossServerMyLikeView', CrossServerMyLikeView);
