import type { Label } from '#engine/Label';
import type { List } from '#engine/List';
import { PopUp } from '#ui/PopUp';
import type { ArenaControl } from './ArenaControl';
import type { WeekRecord } from './replies';

/**
 * What an arena gives, also for the fights of a week. These rewards are drawn anew with each state of the arena: it may
 * come late, or tell of a claim whose answer was lost.
 */
export abstract class WeekRewardsView extends PopUp<ArenaControl> {
  declare weekList: List;
  declare weekCountDown: Label;
  protected override readonly isBig = true;
  override isShowMask = true;
  /** The number of the reply with the arena's state. */
  protected abstract readonly state: number;
  protected abstract get week(): WeekRecord | null;

  override open(): void {
    super.open();
    this.weekCountDown.text = '';
    this.whileOpen.message(this.state, this.showWeek);
    this.showWeek();
  }

  private showWeek(): void {
    const { week } = this;
    if (!week) return;
    this.countDown(this.weekCountDown, week.a);
    this.weekList.collection?.refresh();
  }
}
