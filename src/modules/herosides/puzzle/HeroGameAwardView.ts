/*
 * Shows the first-win prizes of a puzzle level and leads into the game. The controller opens it
 * with the level number; the start button closes it and hands control back to the controller. One
 * flag tells this way out from a plain closing, which ends the whole feature.
 */
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { BaseGameCheckpointList, BaseSceneList } from '#data/tables';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { PopUp } from '#ui/PopUp';
import type { HeroGameController } from './HeroGameController';
import type { HeroGameAwardSkin } from './PuzzleWindowSkins';

export interface HeroGameAwardView extends Parts<typeof HeroGameAwardSkin> {}

/** What a level brings when it is won for the first time, and the way into it. */
export class HeroGameAwardView extends PopUp<HeroGameController> {
  protected readonly skinFile = 'HeroGameAwardSkin';
  protected override readonly isBig = true;
  private isStarting = false;

  override initUI(): void {
    super.initUI();
    this.startBtn.msg = words.start21255;
    this.ts_afkTxt.msg = words.rewardsForTheFirst23371;
    // The flag must be set before leaving: otherwise closing would end the feature that `openGame`
    // is about to use.
    this.whenReady(this.startBtn, () => {
      this.isStarting = true;
      const { _controller } = this;
      this.leave(() => _controller.openGame());
    });
  }

  override open(level: number): void {
    super.open();
    // An earlier start must not count for this opening.
    this.isStarting = false;
    const row = BaseGameCheckpointList.getInfo2(level);
    const stage = row && BaseSceneList.getInfo(row.scene_id);
    // Map 3 with order 5 gives "3-5"; without a row or scene the title stays empty.
    const title = stage ? `${stage.map_id}-${stage.scene_order}` : '';
    this.win.setTitle = stage ? title + BaseMessagesList.getMessage(words.pinPuzzle23370) : '';
    // State 1 marks the prizes as already taken.
    const isTaken = App.BagData.getGameState(level) === 1;
    this.prizeC.each = (cell) => cell.setSelected(isTaken);
    this.prizeC.rewards = row?.prize;
  }

  /** Whoever closes it doesn't want to play. */
  protected override get endsFeature(): boolean {
    return !this.isStarting;
  }
}
defineClass('HeroGameAwardView', HeroGameAwardView);
