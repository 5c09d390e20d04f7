import { readFileSync, statSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { extname } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
import { packings } from '#server/files';
import { during } from './during.js';
import { filesIn } from './files';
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

/** The copies of a file that are missing, or older than it is. */
function missingCopies(file: string): { file: string; copy: string; encoding: keyof typeof packings }[] {
  const { mtimeMs, size } = statSync(file);
  if (size < LEAST) return [];
  return (['br', 'gzip'] as const)
    .map((encoding) => ({ file, copy: file + packings[encoding], encoding }))
    .filter(({ copy }) => (statSync(copy, { throwIfNoEntry: false })?.mtimeMs ?? -1) < mtimeMs);
}

/** Puts a brotli and a gzip copy beside each file of the built client that has none, or an old one. */
export async function packFiles(folder = 'game'): Promise<void> {
  const missing = filesIn(folder)
    .filter((file) => shrinks.has(extname(file)))
    .flatMap(missingCopies);
  if (!missing.length) return;
  const left = [...missing];
  let done = 0;
  const next = async (): Promise<void> => {
    for (let one = left.pop(); one; one = left.pop(), done += 1)
      // oxlint-disable-next-line no-await-in-loop -- as many at once as there are cores
      writeWhole(one.copy, await packers[one.encoding](readFileSync(one.file), one.file));
  };
  await during(
    'Packing files',
    () => Promise.all(Array.from({ length: availableParallelism() }, next)),
    () => `${done} of ${missing.length}`,
  );
}
