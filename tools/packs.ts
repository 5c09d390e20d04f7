import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { AtlasFile, Manifest } from '#engine/formats';
import { beside } from './files';

/** Larger files of a group are worth a request of their own. */
const SMALL = 40_000;
/** Whoever stands on a show screen rarely fights there, so a hero's figure and battle clip are two. */
const stemOf = (key: string): string =>
  key.replace(/_(ske_json|tex_json|tex_png)$/, '_ske').replace(/_(json|png)$/, '');

/**
 * Joins files that are always wanted together, since a slow line loses more by each request than by their bytes: the
 * small ones of each group, and the data of a figure, effect or atlas with its sheet. Gives back the new files, and the old
 * ones that nobody needs any more.
 */
export function packTogether(folder: string, { resources, groups }: Manifest) {
  const packs: Record<string, Buffer> = {};
  const packed = new Set<string>();
  /** The files of a resource: an atlas has two. */
  const filesOf = (key: string): { url: string; bytes: Buffer }[] => {
    const { kind, url } = resources[key] as Manifest['resources'][string];
    const bytes = readFileSync(join(folder, url));
    if (kind !== 'atlas') return [{ url, bytes }];
    const sheet = beside(url, (JSON.parse(String(bytes)) as AtlasFile).image);
    return [
      { url, bytes },
      { url: sheet, bytes: readFileSync(join(folder, sheet)) },
    ];
  };
  const sizeOf = (key: string): number => filesOf(key).reduce((sum, { bytes }) => sum + bytes.length, 0);
  const isLoose = (key: string): boolean => {
    const entry = resources[key];
    return entry !== undefined && !entry.at && ['image', 'json', 'atlas'].includes(entry.kind);
  };
  const pack = (name: string, keys: readonly string[]): void => {
    const url = `packs/${name}.pack`;
    let end = 0;
    packs[url] = Buffer.concat(
      keys.flatMap((key) => {
        const files = filesOf(key);
        const [at, sheet] = files.map(({ bytes }) => [end, (end += bytes.length)]);
        Object.assign(resources[key] ?? {}, { url, at, ...(sheet ? { sheet } : {}) });
        return files.map((file) => {
          packed.add(file.url);
          return file.bytes;
        });
      }),
    );
  };
  for (const [group, keys] of Object.entries(groups)) {
    const small = keys.filter((key) => isLoose(key) && sizeOf(key) < SMALL);
    if (small.length > 2) pack(group, small);
  }
  const families = new Map<string, string[]>();
  for (const key of Object.keys(resources).filter(isLoose))
    families.set(stemOf(key), [...(families.get(stemOf(key)) ?? []), key]);
  for (const keys of families.values()) {
    const [first = ''] = keys;
    if (keys.length > 1 || resources[first]?.kind === 'atlas') pack(first, keys);
  }
  return { packs, packed };
}
