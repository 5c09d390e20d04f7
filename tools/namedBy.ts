import { readdirSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';

const load = createRequire(import.meta.url);
/** The sets that icons and signs are taken from. */
const sets = ['game-icons', 'fluent-emoji-flat'];
const MOST = 8;

/** The lines of the content's tables that hold a word. */
function placesOf(word: string): string[] {
  const files = readdirSync('content', { recursive: true, encoding: 'utf8' }).filter((file) => file.endsWith('.tsv'));
  return files.flatMap((file) => {
    const path = join('content', file);
    const lines = readFileSync(path, 'utf8').split('\n');
    return lines.flatMap((line, at) => (line.split(/[^\w-]+/).includes(word) ? [`${path}:${at + 1}`] : []));
  });
}

/** Adds to the fault "There is no picture x" who asks for it, and which pictures have names like that. */
export function namedBy(fault: string): string {
  const name = /^There is no picture (\S+)$/.exec(fault)?.[1];
  if (!name) return fault;
  const words = name.split('-').filter((word) => word.length > 2);
  const alike = sets.flatMap((set) => {
    const { icons } = load(`@iconify-json/${set}/icons.json`) as { icons: object };
    const found = Object.keys(icons).filter((one) => words.some((word) => one.includes(word)));
    return found.length ? [`${set} has ${found.slice(0, MOST).join(', ')}`] : [];
  });
  return [`${fault}, asked for in ${placesOf(name).join(', ') || 'content/art'}`, ...alike].join('; ');
}
