import { readFileSync, readdirSync } from 'node:fs';
import type { Rolldown } from 'vite';
import { writeWhole } from './writeWhole';

const { dependencies, devDependencies } = JSON.parse(readFileSync('package.json', 'utf8')) as Record<string, object>;
/** Each brings letters that players see. */
const fonts = Object.keys({ ...dependencies, ...devDependencies }).filter((name) => /^@(?!types).*font/.test(name));

/** A package's name as its heading, and its licence. */
function licenceOf(name: string): string {
  const folder = `node_modules/${name}`;
  const licences = readdirSync(folder).filter((one) => /^licen[cs]e/i.test(one));
  // A font's own licence stands beside that of its package.
  const file = licences.find((one) => /font/i.test(one)) ?? licences[0];
  if (!file) throw new Error(`${name} has no licence file`);
  return `${name}\n${'-'.repeat(name.length)}\n\n${readFileSync(`${folder}/${file}`, 'utf8').trim()}`;
}

/** Credits and licences of all that players get, with the packages that the built scripts hold: the settings lead there. */
export function writeNotices({ output }: Rolldown.RolldownOutput): void {
  const modules = output.flatMap((file) => (file.type === 'chunk' ? file.moduleIds : []));
  const libraries = modules.flatMap(
    (id) => /.*node_modules\/((?:@[^/]+\/)?[^/]+)/.exec(id.replaceAll('\\', '/'))?.[1] ?? [],
  );
  const own = readFileSync('content/NOTICES.md', 'utf8').replace(/^>? ?/gm, '').trim();
  const all = [...new Set([...libraries, ...fonts])].sort();
  writeWhole('game/notices.txt', `${[own, ...all.map(licenceOf)].join('\n\n\n')}\n`);
}
