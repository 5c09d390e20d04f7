import type { Manifest } from '#engine/formats';

/**
 * One thing that the content build makes: a sheet of icons, a figure, a piece of music, the table archive. Jobs run
 * side by side in workers and are made again only when their data or their code has changed.
 */
export interface Job {
  /** Shown while building, and when it fails. */
  name: string;
  /** The file whose `make` is called with `data`, as an address: `import.meta.url`. */
  module: string;
  /** Plain data. */
  data: unknown;
  /** Folders or files below `content/` whose content decides the result, besides the module's own folder. */
  uses?: readonly string[];
  /** What it reads of a table that says more than that: the job isn't run again for the rest. */
  reads?: unknown;
}

/** What a job's `make` gives back. */
export interface Made {
  /** Files by their address below `game/resource/`. */
  files: Record<string, Uint8Array | string>;
  /** What the client finds them under; addresses as in `files`. */
  resources: Manifest['resources'];
  /** Keys that are loaded together. Several jobs may add to the same group. */
  groups?: Manifest['groups'];
  /** Pictures that it names and other jobs draw, with who needs them: the build tells which of them are missing. */
  pictures?: Record<string, string>;
}

export type Make<T = never> = (data: T) => Promise<Made> | Made;
