import { readFileSync, readdirSync } from 'node:fs';
import { resolve } from 'node:path';
import type { Make } from '#content/job';

/** Credits and licences for the game's about page, with the licence text of each of the given packages. */
export const make: Make<string[]> = (packages) => {
  const own = readFileSync(resolve('content/NOTICES.md'), 'utf8').replace(/^>? ?/gm, '');
  const texts = packages.map((name) => {
    const folder = resolve('node_modules', name);
    const licences = readdirSync(folder).filter((one) => /^licen[cs]e/i.test(one));
    // A font's own licence stands beside that of its package.
    const file = licences.find((one) => /font/i.test(one)) ?? licences[0];
    if (!file) throw new Error(`${name} has no licence file`);
    return `${name}\n${'-'.repeat(name.length)}\n\n${readFileSync(resolve(folder, file), 'utf8').trim()}\n`;
  });
  const url = 'notices.txt';
  return {
    files: { [url]: [own.trim(), ...texts].join('\n\n\n') + '\n' },
    resources: { notices_txt: { kind: 'text', url } },
  };
};
