import { disposeRows } from '#core/ComponentBase';
import type { Button } from '#engine/Button';
import type { Label } from '#engine/Label';
import type { List, RowClass } from '#engine/List';
import type { ArenaControl } from '#modules/arena/ArenaControl';
import type { Nothing } from '#ui/kit/Nothing';
import { fillList } from '#ui/kit/fillList';
import { PopUp } from '#ui/PopUp';
import type { Candidate } from './GuestItem';
import type { Answered } from './replies';

export interface GuestsView {
  list: List;
  numTxt: Label;
  nothing: Nothing;
  refuseBtn: Button;
}

/** A list of people who wait for the player's answer. */
export abstract class GuestsView extends PopUp<ArenaControl> {
  protected override readonly isBig = true;
  protected abstract readonly rowClass: RowClass;
  /** How many wait. */
  protected count = 0;
  protected shown: readonly Candidate[] = [];
  /** How many were told before the list comes. */
  protected abstract get known(): number;
  /** Asks for the list. */
  protected abstract ask(): void;

  override open(): void {
    super.open();
    this.nothing.visible = false;
    this.whileOpen.add(() => {
      this.count = 0;
      this.shown = [];
      disposeRows(this.list);
    });
    this.showCount(this.known);
    this.keepAsking(this.ask);
  }

  protected showCount(count: number): void {
    this.count = count;
    this.numTxt.text = String(count);
  }

  /** Lists come also while it is closed. */
  protected showGuests(guests: readonly Candidate[]): void {
    if (!this.isShow()) return;
    this.shown = guests;
    disposeRows(this.list);
    fillList(this.list, this.rowClass, guests, this.nothing);
  }

  /** Somebody was answered. */
  handerApply({ b: uid }: Answered): void {
    if (!this.isShow()) return;
    const left = this.shown.filter(({ playerUID }) => String(playerUID) !== String(uid));
    this.showCount(this.count - (this.shown.length - left.length));
    this.showGuests(left);
  }
  /** All were refused. */
  handerdeleteApply(): void {
    if (!this.isShow()) return;
    this.showCount(0);
    this.showGuests([]);
  }
}
