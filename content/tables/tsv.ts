import { readFileSync } from 'node:fs';

/** A line of a `.tsv` file by its column names, and where it stands, for messages. */
export type Line = Record<string, string> & { at: string };

/** Reads a file of tab-separated columns below `content/`; its first line names them. */
export function readTsv(path: string): Line[] {
  const [head = '', ...lines] = readFileSync(new URL(`../${path}`, import.meta.url), 'utf8')
    .trimEnd()
    .split('\n');
  const names = head.split('\t');
  return lines.map((line, index) => {
    const cells = line.split('\t');
    const at = `content/${path}:${index + 2}`;
    if (cells.length > names.length)
      throw new Error(`${at}: ${cells.length} columns, the first line has ${names.length}`);
    return Object.assign(Object.fromEntries(names.map((name, i) => [name, cells[i] ?? ''])), { at }) as Line;
  });
}
