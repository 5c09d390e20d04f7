import { renameSync, writeFileSync } from 'node:fs';

/** Writes a file in one go: who reads it meanwhile, or after a run that was cut off, never finds half of it. */
export function writeWhole(file: string, content: string | Uint8Array): void {
  const fresh = `${file}.${process.pid}`;
  writeFileSync(fresh, content);
  renameSync(fresh, file);
}
