import { App } from '#core/App';
import { defineClass } from '#core/classes';
import type { HGRecordVO } from './HGRecordVO';
import { BattleTypeCons } from '#data/enums';
import { RecordItem } from './RecordItem';
import { challenge } from './ways';

/** A fight one against one. */
export class HGRecordItem extends RecordItem<HGRecordVO> {
  protected showRecordBattle(): void {
    App.ControllerManager.getController('ArenaControl')?.battles.play(BattleTypeCons.ARENA, [this.data.wrid]);
  }
  /** Which world the other one is from isn't told. */
  protected showLineupView(): void {
    challenge(this.data.uid, 0, '');
  }
}
defineClass('HGRecordItem', HGRecordItem);
