import { defineClass } from '#core/classes';
import { avatarArt } from '#data/PathMar';
import { BattleTypeCons } from '#data/enums';
import { Component } from '#engine/Component';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { playReport } from '#modules/battle/api';
import { PopUp } from '#ui/PopUp';
import type { Replay } from './replies';
import type { TowerController } from './TowerController';
import type { TowerReplayItem, TowerReplaySkin } from './TowerPrizeSkins';

export interface TowerReplayItems extends Parts<typeof TowerReplayItem> {}

/** Somebody who has won on this floor. */
export class TowerReplayItems extends Component {
  constructor({ a, b, c }: Replay, watch: () => void) {
    super('TowerReplayItem');
    this.headImg.source = avatarArt(a);
    this.levelTxt.text = String(b);
    this.nameTxt.text = c;
    this.showBtn.addEventListener(TouchEvent.TAP, watch);
  }
}

export interface TowerReplayView extends Parts<typeof TowerReplaySkin> {}

/** The player watches how others got past a floor. */
export class TowerReplayView extends PopUp<TowerController> {
  protected readonly skinFile = 'TowerReplaySkin';

  override open([replays]: [readonly Replay[]]): void {
    super.open();
    this.nothing.visible = !replays.length;
    this.rowC.scrollY = 0;
    for (const replay of replays) this.rowC.addChild(new TowerReplayItems(replay, () => this.watch(replay.e)));
    this.whileOpen.add(() => this.rowC.removeChildren());
  }

  private watch(report: string): void {
    if (this.isReady) this.whileOpen.add(playReport(report, BattleTypeCons.FIGHT_REPORT, undefined, { record_ty: 1 }));
  }
}
defineClass('TowerReplayView', TowerReplayView);
