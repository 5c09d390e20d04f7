import { readFileSync } from 'node:fs';
import { languages } from '#content/texts/languages';

/** A line of a `.tsv` file by its column names, and where it stands, for messages. */
export type Line = Record<string, string> & { at: string };

/** First columns that name a line, so that no two may have the same. */
const keys = ['id', 'key', 'code', 'figure'];

/** Reads a file of tab-separated columns below `content/`; its first line names them. */
export function readTsv(path: string): Line[] {
  const text = readFileSync(new URL(`../${path}`, import.meta.url), 'utf8');
  return linesOf(text, `content/${path}`);
}

/** The lines of such a file. All that is wrong with them is told at once. */
export function linesOf(text: string, file: string): Line[] {
  const [head = '', ...lines] = text.trimEnd().split('\n');
  const names = head.split('\t');
  const [first = ''] = names;
  const translated = languages.filter((language) => names.includes(language));
  const faults: string[] = [];
  const known = new Map<string, string>();
  const read = lines.map((whole, index) => {
    const cells = whole.split('\t');
    const at = `${file}:${index + 2}`;
    const line = Object.assign(Object.fromEntries(names.map((name, i) => [name, cells[i] ?? ''])), { at }) as Line;
    if (cells.length > names.length) faults.push(`${at}: ${cells.length} columns, the first line has ${names.length}`);
    const missing = translated.filter((language) => !line[language]);
    if (missing.length) faults.push(`${at}: ${line[first]} has no text in ${missing.join(', ')}`);
    if (!keys.includes(first)) return line;
    const id = line[first] ?? '';
    if (known.has(id)) faults.push(`${at}: the ${first} ${id} is taken, see ${known.get(id)}`);
    known.set(id, at);
    return line;
  });
  if (faults.length) throw new Error(faults.join('\n'));
  return read;
}
