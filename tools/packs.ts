import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Manifest } from '#engine/formats';

/** Larger files of a group are worth a request of their own. */
const SMALL = 40_000;
const stemOf = (key: string): string => key.replace(/_(ske_json|tex_json|tex_png|json|png)$/, '');

/**
 * Joins files that are always wanted together, since a slow line loses more by each request than by their bytes: the
 * small ones of each group, and the data of a figure or effect with its sheet. Gives back the new files, and the old ones
 * that nobody needs any more.
 */
export function packTogether(folder: string, { resources, groups }: Manifest) {
  const packs: Record<string, Buffer> = {};
  const packed = new Set<string>();
  const bytesOf = (key: string): Buffer => readFileSync(join(folder, resources[key]?.url ?? ''));
  const isLoose = (key: string): boolean => {
    const entry = resources[key];
    return entry !== undefined && !entry.at && (entry.kind === 'image' || entry.kind === 'json');
  };
  const pack = (name: string, keys: readonly string[]): void => {
    const url = `packs/${name}.pack`;
    let end = 0;
    packs[url] = Buffer.concat(
      keys.map((key) => {
        const entry = resources[key] as Manifest['resources'][string];
        const bytes = bytesOf(key);
        packed.add(entry.url);
        Object.assign(entry, { url, at: [end, (end += bytes.length)] });
        return bytes;
      }),
    );
  };
  for (const [group, keys] of Object.entries(groups)) {
    const small = keys.filter((key) => isLoose(key) && bytesOf(key).length < SMALL);
    if (small.length > 2) pack(group, small);
  }
  const families = new Map<string, string[]>();
  for (const key of Object.keys(resources).filter(isLoose))
    families.set(stemOf(key), [...(families.get(stemOf(key)) ?? []), key]);
  for (const [stem, keys] of families) if (keys.length > 1) pack(stem, keys);
  return { packs, packed };
}
