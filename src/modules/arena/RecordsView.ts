import type { RowClass } from '#engine/List';
import type { Parts } from '#engine/parts';
import { fillList } from '#ui/kit/fillList';
import { PopUp } from '#ui/PopUp';
import type { ArenaControl } from './ArenaControl';
import type { HGRecordsSkin } from './HGRecordSkins';
import type { Rows } from './replies';

/** A record as the client keeps it, filled from what the server tells. */
type Record<Told> = new () => { copyData(row: Told): unknown };

// oxlint-disable-next-line no-unused-vars -- the class below has it
export interface RecordsView<Told> extends Parts<typeof HGRecordsSkin> {}

/** The latest fights in an arena, also those in which only the line-up defended. */
export abstract class RecordsView<Told> extends PopUp<ArenaControl> {
  protected readonly skinFile = 'HGRecordsSkin';
  protected override readonly isBig = true;
  override isShowMask = true;
  protected abstract readonly rowClass: RowClass;
  protected abstract readonly record: Record<Told>;

  override open(records?: Rows<Told> | null): void {
    super.open();
    this.emptyAtClose(this.recordList);
    this.show(records ?? []);
  }

  protected show(records: Rows<Told>): void {
    const shown = Object.values(records).map((row: Told) => new this.record().copyData(row));
    fillList(this.recordList, this.rowClass, shown, this.nothing);
  }
}
