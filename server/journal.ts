import {
  closeSync,
  copyFileSync,
  existsSync,
  fdatasyncSync,
  fstatSync,
  fsyncSync,
  ftruncateSync,
  mkdirSync,
  openSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { dirname } from 'node:path';

/** Sections by name as they are now; null stands for one that is gone. */
export type Changes = Record<string, unknown>;

const read = (line: string): Changes | null => {
  try {
    const found: unknown = JSON.parse(line);
    return found && typeof found === 'object' && !Array.isArray(found) ? (found as Changes) : null;
  } catch {
    return null;
  }
};

/** Earlier versions wrote one JSON object over many lines. */
const isOld = (text: string): boolean => /^{\r?\n/.test(text);
const linesOf = (text: string): string[] => (isOld(text) ? [text] : text.split('\n'));

/** Writes a new file, all of it on the disk, that may take a file's place. Gives its name. */
export function writeBeside(file: string, text: string): string {
  const fresh = `${file}.new`;
  mkdirSync(dirname(file), { recursive: true });
  const target = openSync(fresh, 'w', 0o600);
  try {
    writeFileSync(target, text);
    fsyncSync(target);
  } catch (error) {
    // Half a file would take the room that the next saves need.
    rmSync(fresh);
    throw error;
  } finally {
    closeSync(target);
  }
  return fresh;
}

/** How much may always be added before the file is written anew. */
const SMALL = 1_000_000;

/**
 * The file behind the store. Its first line holds everything, each further one what a save has changed; a line counts only
 * if it is whole. When they have grown longer than the first, the file is written anew, and the one before stays as a
 * copy, whose end is the new one's beginning. Each start renews the copy, too.
 */
export class Journal {
  private readonly copy: string;
  /** What the file must be as long as; another length means that somebody else has written into it. */
  private size = -1;
  /** From this length on it is written anew. */
  private limit = 0;
  /** Whether the file may take the place of the copy. */
  private isWhole = true;

  constructor(private readonly file: string) {
    this.copy = `${file}.last`;
  }

  /** All sections; what can't be read is put together from the copy, or the server doesn't start. */
  load(): Changes {
    const { file, copy } = this;
    const fresh = `${file}.new`;
    // Ended between the two steps of writing it anew.
    if (!existsSync(file) && existsSync(copy) && existsSync(fresh)) renameSync(fresh, file);
    if (!existsSync(file)) {
      if (!existsSync(copy)) return {};
      console.error(
        `${file} is gone. Its copy is used, which lacks what was played since the last start. To begin anew, remove ${copy}, too.`,
      );
      return this.fromCopy();
    }
    const found = readFileSync(file, 'utf8');
    const text = this.isCutOff(found) ? '' : found;
    const [first = '', ...more] = linesOf(text);
    const begin = read(first);
    // What follows the last line's end was cut off while it was written.
    const later = more.slice(0, -1).map(read);
    const all = Object.assign(begin ?? this.fromCopy(), ...later) as Changes;
    this.isWhole = begin !== null && !later.includes(null);
    if (!this.isWhole) {
      const aside = `${file}.broken-${Date.now()}`;
      copyFileSync(file, aside);
      const used = begin
        ? 'All but the damaged lines will be used.'
        : text
          ? 'The copy and what was saved after it will be used.'
          : `Its copy goes on where it ends and will be used. To go back to an older file, remove ${this.copy}, too.`;
      console.error(`${file} is damaged and was kept as ${aside}. ${used}`);
    } else if (!isOld(text) && text.endsWith('\n')) {
      this.size = Buffer.byteLength(text);
      this.limit = 2 * Buffer.byteLength(first) + SMALL;
      this.renewCopy();
    }
    return all;
  }

  /** The copy goes on where the file ends, which has only grown since. */
  private isCutOff(text: string): boolean {
    if (!existsSync(this.copy) || statSync(this.copy).size <= Buffer.byteLength(text)) return false;
    return readFileSync(this.copy, 'utf8').startsWith(text.slice(0, text.lastIndexOf('\n') + 1));
  }

  /** Should the file be lost, only what was played since then is. */
  private renewCopy(): void {
    try {
      copyFileSync(this.file, `${this.copy}.new`);
      renameSync(`${this.copy}.new`, this.copy);
    } catch {
      // Without room for it the older one stays.
    }
  }

  private fromCopy(): Changes {
    const [first = '', ...more] = existsSync(this.copy) ? linesOf(readFileSync(this.copy, 'utf8')) : [];
    const start = read(first);
    if (start) return Object.assign(start, ...more.map(read));
    throw new Error(
      `${this.file} can't be read, and there is no copy that can be read. Put a good one in its place, or move both away to begin anew`,
    );
  }

  /** Adds what has changed; `all` gives everything, for when the file is written anew. */
  save(changes: Changes, all: () => Changes): void {
    if (!this.add(`${JSON.stringify(changes)}\n`)) this.rewrite(all());
    else if (this.size > this.limit) {
      // It is saved already; if there is no room for two files, this one goes on growing.
      this.limit = 2 * this.size;
      try {
        this.rewrite(all());
      } catch {}
    }
  }

  /** False if the file isn't as it was left. */
  private add(line: string): boolean {
    if (this.size < 0 || !existsSync(this.file)) return false;
    const target = openSync(this.file, 'a');
    try {
      if (fstatSync(target).size !== this.size) return false;
      try {
        writeFileSync(target, line);
        fdatasyncSync(target);
      } catch (error) {
        ftruncateSync(target, this.size);
        throw error;
      }
      this.size += Buffer.byteLength(line);
      return true;
    } finally {
      closeSync(target);
    }
  }

  private rewrite(all: Changes): void {
    const { file, copy } = this;
    const text = `${JSON.stringify(all)}\n`;
    const fresh = writeBeside(file, text);
    if (this.isWhole && existsSync(file)) renameSync(file, copy);
    else copyFileSync(fresh, copy);
    renameSync(fresh, file);
    this.isWhole = true;
    this.size = Buffer.byteLength(text);
    this.limit = 2 * this.size + SMALL;
  }
}
