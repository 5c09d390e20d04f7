import type { Job } from '#content/job';
import { battles } from './battle/scenes';
import { pictures } from './town/pictures';

const uses = ['art/lib', 'art/scenes/parts', '../src/data/campaignNodes.ts'];
const list = (folder: string, file: string, what: readonly (string | number)[]): Job[] =>
  what.map((data) => ({
    name: `scenes/${file} ${data}`,
    module: new URL(`./${folder}/${file}.ts`, import.meta.url).href,
    data,
    uses,
  }));

export const jobs: Job[] = [
  ...list('battle', 'scenes', battles),
  ...list('campaign', 'pictures', [1, 2, 3, 4, 5, 6, 7, 8]),
  ...list('town', 'pictures', Object.keys(pictures)),
  ...list(
    'town',
    'buildings',
    Array.from({ length: 17 }, (_, at) => at + 1),
  ),
];
