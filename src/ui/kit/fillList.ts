import { Collection } from '#engine/Collection';
import type { List } from '#engine/List';
import type { Node } from '#engine/Node';

/** Puts records into a list; without any, the notice `nothing` takes its place. */
export function fillList<T>(list: List<T>, records: readonly T[], nothing?: Node): void {
  list.collection = new Collection([...records]);
  if (nothing) nothing.visible = !records.length;
}
