import {
  closeSync,
  copyFileSync,
  existsSync,
  fsyncSync,
  mkdirSync,
  openSync,
  readFileSync,
  renameSync,
  writeFileSync,
} from 'node:fs';
import { dirname } from 'node:path';

/**
 * What the server keeps, by name. Each module adds its own sections beside its code:
 * ``declare module '#server/store' { interface Sections { [role: `roles/${number}`]: Role } }``
 */
export interface Sections {
  /** Counts up with every new id that `Store.nextId` gives out. */
  lastId: number;
}

const read = (file: string): Record<string, unknown> => {
  const found: unknown = JSON.parse(readFileSync(file, 'utf8'));
  if (!found || typeof found !== 'object' || Array.isArray(found)) throw new Error('not a store');
  return found as Record<string, unknown>;
};

/**
 * Everything that outlives the server, in one JSON file. Sections are plain data and live: change one as you like, then
 * `set` it, and it is written soon. Sections that are set in one go are saved together or not at all. Without a file
 * everything stays in memory.
 */
export class Store {
  private readonly sections = new Map<string, unknown>();
  /** The sections as JSON, so that a save has to convert only what has changed. */
  private readonly texts = new Map<string, string>();
  private readonly changed = new Set<string>();
  private timer: NodeJS.Timeout | null = null;

  constructor(
    private readonly file = '',
    private readonly delay = 300,
  ) {
    for (const [name, value] of Object.entries(this.load())) {
      this.sections.set(name, value);
      this.changed.add(name);
    }
  }

  get<Name extends keyof Sections>(name: Name): Sections[Name] | undefined {
    return this.sections.get(name) as Sections[Name] | undefined;
  }

  set<Name extends keyof Sections>(name: Name, value: Sections[Name]): void {
    this.sections.set(name, value);
    this.change(name);
  }

  delete(name: keyof Sections): void {
    this.sections.delete(name);
    this.change(name);
  }

  /** The names of all sections that begin so. */
  names(beginning = ''): string[] {
    return [...this.sections.keys()].filter((name) => name.startsWith(beginning));
  }

  /** A number that was never given out before. */
  nextId(): number {
    const id = (this.get('lastId') ?? 1000) + 1;
    this.set('lastId', id);
    return id;
  }

  /** Writes what has changed at once. */
  save(): void {
    if (this.timer) clearTimeout(this.timer);
    this.timer = null;
    if (!this.file || !this.changed.size) return;
    for (const name of this.changed) {
      if (this.sections.has(name)) this.texts.set(name, JSON.stringify(this.sections.get(name)));
      else this.texts.delete(name);
    }
    const lines = [...this.texts].map(([name, text]) => `${JSON.stringify(name)}:${text}`);
    try {
      this.write(`{\n${lines.join(',\n')}\n}\n`);
      this.changed.clear();
    } catch (error) {
      console.error(`Saving ${this.file} failed:`, error);
    }
  }

  private change(name: string): void {
    this.changed.add(name);
    if (this.file) this.timer ??= setTimeout(() => this.save(), this.delay).unref();
  }

  /** The old file stays whole until the new one is, and then remains as the copy to fall back on. */
  private write(text: string): void {
    const fresh = `${this.file}.new`;
    mkdirSync(dirname(this.file), { recursive: true });
    const target = openSync(fresh, 'w', 0o600);
    try {
      writeFileSync(target, text);
      fsyncSync(target);
    } finally {
      closeSync(target);
    }
    if (existsSync(this.file)) copyFileSync(this.file, `${this.file}.last`);
    renameSync(fresh, this.file);
  }

  private load(): Record<string, unknown> {
    if (!this.file || !existsSync(this.file)) return {};
    try {
      return read(this.file);
    } catch {
      const aside = `${this.file}.broken-${Date.now()}`;
      renameSync(this.file, aside);
      const last = `${this.file}.last`;
      console.error(`${this.file} can't be read and was set aside as ${aside}.`);
      try {
        const found = read(last);
        copyFileSync(last, this.file);
        console.error('The copy from the save before it is used.');
        return found;
      } catch {
        console.error('There is no copy of it, so the server starts empty.');
        return {};
      }
    }
  }
}
