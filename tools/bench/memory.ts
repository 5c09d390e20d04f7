import type { CDPSession } from 'playwright';

/** Megabytes by the names of classes and the like. */
export type Memory = ReadonlyMap<string, number>;

interface Snapshot {
  snapshot: { meta: { node_fields: string[]; node_types: [string[]] } };
  /** As many numbers for each object as there are fields: first its type, name, id and size. */
  nodes: number[];
  strings: string[];
}

/** What the browser notes for its developer tools. */
const notes = /^blink::NetworkResourcesData|^PerformanceLongTask|^TaskAttribution/;

/**
 * All that a page holds, also what the browser keeps for it, such as measured texts. Not counted is what the browser makes of
 * the scripts while they run: that grows for a long time, whatever the game does, and goes when memory is short.
 */
export async function memoryOf(devtools: CDPSession): Promise<Memory> {
  let text = '';
  const listen = ({ chunk }: { chunk: string }): void => void (text += chunk);
  devtools.on('HeapProfiler.addHeapSnapshotChunk', listen);
  await devtools.send('HeapProfiler.takeHeapSnapshot'); // collects all garbage first
  devtools.off('HeapProfiler.addHeapSnapshotChunk', listen);
  const { snapshot, nodes, strings } = JSON.parse(text) as Snapshot;
  const { node_fields: fields, node_types: types } = snapshot.meta;
  const found = new Map<string, number>();
  for (let at = 0; at < nodes.length; at += fields.length) {
    const [type = 0, name = 0, , size = 0] = nodes.slice(at, at + 4);
    const kind = types[0][type] ?? '';
    const own = strings[name] ?? '';
    if (kind === 'code' || notes.test(own)) continue;
    const what = kind === 'object' || kind === 'native' ? own : kind;
    found.set(what, (found.get(what) ?? 0) + size / 1e6);
  }
  return found;
}

/** How much more there is than before, and what has grown most. */
export function growth(before: Memory, after: Memory): { size: number; most: string } {
  const more = [...new Set([...before.keys(), ...after.keys()])]
    .map((what) => ({ what, size: (after.get(what) ?? 0) - (before.get(what) ?? 0) }))
    .toSorted((a, b) => b.size - a.size);
  return {
    size: more.reduce((sum, one) => sum + one.size, 0),
    most: more
      .slice(0, 4)
      .map(({ what, size }) => `${what} ${size.toFixed(2)}`)
      .join(', '),
  };
}
