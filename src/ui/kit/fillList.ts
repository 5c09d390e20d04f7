import { Collection } from '#engine/Collection';
import type { List, RowBase } from '#engine/List';
import type { Node } from '#engine/Node';

/** Shows records in rows of that class; without any, the notice `nothing` takes the list's place. */
export function fillList<T>(
  list: List,
  row: new () => RowBase<T>,
  records: readonly NoInfer<T>[],
  nothing?: Node,
): void {
  list.rowClass = row;
  list.collection = new Collection<unknown>([...records]);
  if (nothing) nothing.visible = !records.length;
}
