import { App } from '#core/App';
import { ViewConst } from '#data/ViewConst';
import type { Component } from '#engine/Component';
import type { Label } from '#engine/Label';
import type { Parts } from '#engine/parts';
import { CrossServerInfoItem } from './CrossServerInfoItem';
import type { CrossServerInfoItemSkin } from './PlayerCardSkins';
import type { Pairing, StakeReply } from './replies';

type Card = Component & Parts<typeof CrossServerInfoItemSkin>;
/** What a layout with a pairing has. */
export interface PairParts {
  upCard: Component;
  downCard: Component;
  noneTxt?: Label;
}

/** Somebody who has no rival goes on without a fight. */
export const isBye = ({ fail }: Pairing): boolean => !fail;
export const isFought = ({ vs }: Pairing): boolean => Number(vs) !== 2;

/** Opens all fights of a pairing that is over. */
export function showDetail(pairing: Pairing): void {
  if (!isBye(pairing) && pairing.desc?.length) App.ViewManager.open(ViewConst.CrossServerMatchDetailView, [pairing, 1]);
}

/** The two cards of a pairing. */
export class PairCards {
  readonly upper: CrossServerInfoItem;
  readonly lower: CrossServerInfoItem;

  constructor(private readonly parts: PairParts) {
    this.upper = new CrossServerInfoItem(parts.upCard as Card);
    this.lower = new CrossServerInfoItem(parts.downCard as Card);
  }

  /** `round` is the pairing's own unless it stands in a list of several rounds. */
  draw(pairing: Pairing, isTitled = false, round = Number(pairing.ty)): void {
    const { win, fail, vs, join_type: division, match_id: match } = pairing;
    App.CrossData.ccno = round;
    const isUpper = Number(win.q) === 1;
    const about = { vs, division, match, round, isBye: !fail };
    const [upper, lower] = isUpper || !fail ? [win, fail] : [fail, win];
    for (const [card, side, first] of [
      [this.upper, upper, isUpper || Boolean(fail)],
      [this.lower, lower, false],
    ] as const) {
      if (!side) continue;
      const drawn = { ...about, isWinner: side === win };
      if (isTitled) card.setData8(side, drawn, first);
      else card.setData(side, drawn);
    }
    this.parts.downCard.visible = Boolean(fail);
    if (this.parts.noneTxt) this.parts.noneTxt.visible = !fail;
  }

  /** Lets a gift fly to whoever has got it, if they are here. */
  playStake({ uid, ty }: StakeReply): boolean {
    const card = [this.upper, this.lower].find((one) => one.place.visible && one.uid === Number(uid));
    card?.addEffect(card, Number(ty));
    return Boolean(card);
  }

  dispose(): void {
    this.upper.dispose();
    this.lower.dispose();
  }
}
