import { readFile, readdir, stat } from 'node:fs/promises';
import { availableParallelism } from 'node:os';
import { extname, join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
import { packings } from '#server/files';
import { writeWhole } from './writeWhole';

/** Pictures, sounds and fonts are packed already. */
const shrinks = new Set(['.html', '.js', '.css', '.json', '.txt', '.zip', '.pack']);
/** Smaller files fit into one packet anyway. */
const LEAST = 1000;

/** Most of what stands in packs are pictures, on which more effort would be lost. */
const effortFor = (file: string): number => (file.endsWith('.pack') ? 5 : constants.BROTLI_MAX_QUALITY);

const packers: Record<keyof typeof packings, (bytes: Buffer, file: string) => Promise<Buffer>> = {
  br: (bytes, file) =>
    promisify(brotliCompress)(bytes, {
      params: {
        [constants.BROTLI_PARAM_QUALITY]: effortFor(file),
        [constants.BROTLI_PARAM_SIZE_HINT]: bytes.length,
        [constants.BROTLI_PARAM_LGWIN]: 22,
      },
    }),
  gzip: (bytes) => promisify(gzip)(bytes, { level: 9 }),
};

async function packFile(file: string): Promise<void> {
  const { mtimeMs, size } = await stat(file);
  if (size < LEAST) return;
  for (const [encoding, ending] of Object.entries(packings)) {
    const copy = await stat(file + ending).catch(() => null); // oxlint-disable-line no-await-in-loop
    if (copy && copy.mtimeMs >= mtimeMs) continue;
    const bytes = await readFile(file); // oxlint-disable-line no-await-in-loop
    // oxlint-disable-next-line no-await-in-loop -- several files are packed side by side
    writeWhole(file + ending, await packers[encoding as keyof typeof packings](bytes, file));
  }
}

/** Puts a brotli and a gzip copy beside each file of the built client that has none, or an old one. */
export async function packFiles(folder = 'game'): Promise<void> {
  const files = (await readdir(folder, { recursive: true, withFileTypes: true }))
    .filter((one) => one.isFile() && shrinks.has(extname(one.name)))
    .map((one) => join(one.parentPath, one.name));
  const next = async (): Promise<void> => {
    // oxlint-disable-next-line no-await-in-loop -- as many at once as there are cores
    for (let file = files.pop(); file; file = files.pop()) await packFile(file);
  };
  await Promise.all(Array.from({ length: availableParallelism() }, next));
}
