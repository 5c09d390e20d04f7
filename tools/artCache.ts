import { createHash, randomUUID } from 'node:crypto';
import {
  accessSync,
  constants,
  copyFileSync,
  existsSync,
  linkSync,
  mkdirSync,
  readFileSync,
  readdirSync,
  renameSync,
  rmSync,
} from 'node:fs';
import { statSync, utimesSync, writeFileSync } from 'node:fs';
import { homedir } from 'node:os';
import { join, resolve } from 'node:path';
import { deserialize, serialize } from 'node:v8';
import type { Made } from '#content/job';

const DAY = 86_400_000;
/** What no build has asked for this long is dropped. */
const KEEP = 30 * DAY;

/** The first folder that can be written to: a home may be missing or locked. */
function findFolder(): string {
  const { ART_CACHE, XDG_CACHE_HOME } = process.env;
  const own = ART_CACHE || join(XDG_CACHE_HOME || join(homedir(), '.cache'), 'heroes-of-margin');
  for (const folder of [own, 'node_modules/.cache/content'])
    try {
      mkdirSync(folder, { recursive: true });
      accessSync(folder, constants.W_OK);
      return resolve(folder);
    } catch {
      if (ART_CACHE) throw new Error(`Nothing can be written to ART_CACHE, ${ART_CACHE}`);
    }
  throw new Error('There is no folder to keep the art in: name one by the setting ART_CACHE');
}

/**
 * What jobs have made, by keys that say everything it depends on. All copies of the project on this computer share it,
 * also while they build side by side.
 */
export class ArtCache {
  constructor(private readonly folder = findFolder()) {}

  has(key: string): boolean {
    return existsSync(join(this.folder, key));
  }

  /** Nothing when it isn't there, or is damaged: then it has to be made again. */
  read(key: string): Made | null {
    const file = join(this.folder, key);
    try {
      const made = deserialize(readFileSync(file)) as Made;
      // Once a day is enough to tell that it is still in use.
      if (Date.now() - statSync(file).mtimeMs > DAY) utimesSync(file, new Date(), new Date());
      return made;
    } catch {
      rmSync(file, { force: true });
      return null;
    }
  }

  /** In one go, so that nobody ever finds half of it. */
  write(key: string, made: Made): void {
    const fresh = join(this.folder, `${key}.${randomUUID()}`);
    writeFileSync(fresh, serialize(made));
    renameSync(fresh, join(this.folder, key));
  }

  /** Short for all that is kept under a key. */
  markOf(key: string): string {
    return createHash('sha256')
      .update(readFileSync(join(this.folder, key)))
      .digest('hex');
  }

  /** Keeps the same under another key, without taking more room where the disk can do that. */
  also(key: string, other: string): void {
    const fresh = join(this.folder, `${other}.${randomUUID()}`);
    try {
      linkSync(join(this.folder, key), fresh);
    } catch {
      copyFileSync(join(this.folder, key), fresh);
    }
    renameSync(fresh, join(this.folder, other));
    // Nothing happens above when both are one file already.
    rmSync(fresh, { force: true });
  }

  /** Also drops what a build that was cut off has left half written. */
  dropOld(): void {
    for (const name of readdirSync(this.folder)) {
      const file = join(this.folder, name);
      const age = Date.now() - (statSync(file, { throwIfNoEntry: false })?.mtimeMs ?? Infinity);
      if (age > (name.includes('.') ? DAY : KEEP)) rmSync(file, { force: true });
    }
  }
}
