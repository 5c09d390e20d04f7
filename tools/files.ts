import { readdirSync } from 'node:fs';
import { join, posix, sep } from 'node:path';

/** All files below a folder, with the slashes of addresses on every system. */
export const filesIn = (folder: string): string[] =>
  readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((one) => one.isFile())
    .map((one) => join(one.parentPath, one.name).replaceAll(sep, '/'));

/** The address of a file that stands beside another one. */
export const beside = (address: string, name: string): string => posix.join(posix.dirname(address), name);
