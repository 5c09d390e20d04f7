/*
 * Shows one chest of rewards, and whether it is ready or taken. The skin has to be set first, then
 * `score`, then `vo`, because setting the mission writes into the skin's parts and reads the
 * points. It sends no claim itself; BountyTab catches the taps.
 */
import { messageWith } from '#data/messageWith';
import { defineClass } from '#core/classes';
import { PrizeParser } from '#data/PrizeParser';
import * as words from '#data/words';
import { Component } from '#engine/Component';
import type { Parts } from '#engine/parts';
import type { BountyMissionsPrizeItemSkin } from './BootCampRowSkins';
import type { Mission } from './missions';
import { READY, TAKEN } from './replies';

export interface BountyMissionsPrizeItem extends Parts<typeof BountyMissionsPrizeItemSkin> {}

/** A chest of a bounty, which opens at a number of points. */
export class BountyMissionsPrizeItem extends Component {
  /** The points that it needs, and those that there are. */
  score = 0;
  currScore = 0;
  private mission: Mission | null = null;

  setSkinName(name: string): void {
    this.skinName = name;
    this.targetTxt.text = '';
    this.getTxt.msg = words.claimed21521;
    this.getGroup.visible = false;
  }

  get vo(): Mission | null {
    return this.mission;
  }
  set vo(mission: Mission | null) {
    this.mission = mission;
    // Comes before the null check, so that cells lose the effect of the former mission even when
    // no new one follows.
    this.removeEffect();
    if (!mission) return;
    const { state, info } = mission;
    this.targetTxt.text = messageWith(words.pts302703, this.score);
    this.getGroup.visible = state === TAKEN;
    // `state` was read once, above. After a claim the same mission has to be assigned again for
    // the chest to change.
    this.prizeC.each = (cell) => {
      if (state !== READY) return;
      // A tap on it claims.
      cell.cancelShowTip();
      cell.showEffectStarGood5();
    };
    this.prizeC.rewards = PrizeParser.parse(info.mission_prizes);
  }

  removeEffect(): void {
    for (const cell of this.prizeC.cells) cell.removeEffectStarGood5();
  }

  /**
   * Null goes through the setter, which ends the effects before the chest leaves its parent.
   */
  dispose(): void {
    this.vo = null;
    this.parent?.removeChild(this);
  }
}
defineClass('BountyMissionsPrizeItem', BountyMissionsPrizeItem);
