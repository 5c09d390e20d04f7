import { readFileSync } from 'node:fs';
import type { Plugin } from 'vite';
import { filesIn } from './files.ts';

/** What a player sees at once: town, main screen, story, tutorial, and the campaign's first view with its gift. */
const town = /^(src|#)\/?modules\/(main|campaign\/stages|tasks\/online)\//;
export const isOfTown = (file: string): boolean => town.test(file.replace(/^\//, ''));

/** The code of all features that the town's script holds, or of all others. */
export const codeOfFeatures = ({ ofTown }: { ofTown: boolean }): string[] =>
  filesIn('src/modules')
    .filter((file) => file.endsWith('.ts') && !/\.(test|preview)\.ts$/.test(file) && isOfTown(file) === ofTown)
    .map((file) => readFileSync(file, 'utf8'));

/** Names of the features that are built outside the town's script. */
const laterFeatures = (): string[] =>
  codeOfFeatures({ ofTown: false })
    .flatMap((code) => [...code.matchAll(/^defineClass\('(\w*Control\w*)'/gm)])
    .map(([, name]) => name as string);

const LATER = '/src/features.ts?later';

/** Makes two scripts of the one list of features: the town's, and another for all that comes behind it. */
export const featureScripts = (): Plugin => ({
  name: 'feature-scripts',
  apply: 'build',
  enforce: 'pre',
  transform(code, id) {
    const isLater = id.endsWith(LATER);
    if (!isLater && !id.endsWith('/src/features.ts')) return null;
    const lines = code.split('\n').filter((line) => isLater !== isOfTown(/^import '(.+)';$/.exec(line)?.[1] ?? ''));
    const bringLater = `import { laterScript } from '#core/featureScript';
laterScript.comesBy(() => import('./features.ts?later'), ${JSON.stringify(laterFeatures())});`;
    return { code: [...lines, isLater ? '' : bringLater].join('\n'), map: { mappings: '' } };
  },
});
