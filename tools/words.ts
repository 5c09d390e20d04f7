import { existsSync, readFileSync } from 'node:fs';
import { readTsv } from '#content/tables/tsv';
import { writeWhole } from './writeWhole';

const FILE = 'src/data/words.ts';
const MOST = 4;

const head = `// Made by \`npm run content\` from content/texts/messages.tsv: the numbers of all texts, with what they say in English.
// A name stays when its text changes.
`;

/** "Golden Touch" becomes goldenTouch. */
function nameOf(text: string): string {
  const plain = text.replace(/<[^>]*>|\{[^}]*\}|'/g, '');
  const words = plain.match(/[A-Za-z][A-Za-z0-9]*/g)?.slice(0, MOST) ?? ['text'];
  return words
    .map((word, at) => (at ? word[0]?.toUpperCase() : word[0]?.toLowerCase()) + word.slice(1).toLowerCase())
    .join('');
}

/** Gives each text's number a name that editors complete and explain. */
export function writeWords(): void {
  const old = existsSync(FILE) ? readFileSync(FILE, 'utf8') : '';
  const names = new Map([...old.matchAll(/const (\w+) = (\d+);/g)].map(([, name, id]) => [Number(id), name]));
  const lines = readTsv('texts/messages.tsv')
    .map(({ id, en = '', use = '' }) => ({ id: Number(id), en, use }))
    .sort((a, b) => a.id - b.id)
    .map(({ id, en, use }) => {
      const says = `${en}${use ? ` (${use})` : ''}`.replaceAll('*/', '* /');
      // The number in it keeps names apart, also those that two people add at the same time.
      return `/** ${says} */ export const ${names.get(id) ?? nameOf(en) + id} = ${id};\n`;
    });
  const text = head + lines.join('');
  if (text !== old) writeWhole(FILE, text);
}
