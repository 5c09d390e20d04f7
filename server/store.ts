import { Journal } from './journal';

/**
 * What the server keeps, by name. Each module adds its own sections beside its code:
 * ``declare module '#server/store' { interface Sections { [role: `roles/${number}`]: Role } }``
 */
export interface Sections {
  /** Counts up with every new id that `Store.nextId` gives out. */
  lastId: number;
}

/** Kept in one section by earlier versions; each of their entries has its own now. */
const SPLIT = ['accounts', 'orders', 'playTime'];
/** Milliseconds from one attempt to the next when saving fails. */
const RETRY = 3000;

/**
 * Everything that outlives the server, in one file. Sections are plain data and live: change one as you like, then `set`
 * it, and it is written soon. Sections that are set in one go are saved together or not at all. Without a file everything
 * stays in memory.
 */
export class Store {
  private readonly sections = new Map<string, unknown>();
  private readonly changed = new Set<string>();
  private readonly journal: Journal | null;
  private timer: NodeJS.Timeout | null = null;
  /** The last save failed: nobody plays until one succeeds, since nothing that they did could be kept. */
  isStuck = false;

  constructor(
    private readonly file = '',
    private readonly delay = 300,
  ) {
    this.journal = file ? new Journal(file) : null;
    for (const [name, value] of Object.entries(this.journal?.load() ?? {})) {
      if (SPLIT.includes(name))
        for (const [key, entry] of Object.entries(value as object)) this.sections.set(`${name}/${key}`, entry);
      else if (value !== null) this.sections.set(name, value);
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

  /** Writes what has changed at once. False if that failed; it is tried again until it works. */
  save(): boolean {
    if (this.timer) clearTimeout(this.timer);
    this.timer = null;
    if (!this.journal || !this.changed.size) return true;
    const changes = Object.fromEntries([...this.changed].map((name) => [name, this.sections.get(name) ?? null]));
    try {
      this.journal.save(changes, () => Object.fromEntries(this.sections));
    } catch (error) {
      if (!this.isStuck)
        console.error(
          `${this.file} can't be saved (${(error as Error).message}). Nobody can play until there is room on the disk and the file may be written; then the game goes on by itself.`,
        );
      this.isStuck = true;
      this.later(RETRY);
      return false;
    }
    this.changed.clear();
    if (this.isStuck) console.error(`${this.file} is saved again.`);
    this.isStuck = false;
    return true;
  }

  private change(name: string): void {
    this.changed.add(name);
    this.later(this.delay);
  }

  private later(ms: number): void {
    if (this.journal) this.timer ??= setTimeout(() => this.save(), ms).unref();
  }
}
