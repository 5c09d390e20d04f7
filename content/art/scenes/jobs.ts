import type { Job } from '#content/job';
import { battles } from './battle/scenes';
import { worldParts } from './campaign/world';
import { rooms } from './halls/pictures';
import { guests } from './login/figures';
import { all } from './things/figures';
import { pictures } from './town/pictures';

const drawing = ['art/lib', 'art/scenes/parts'];
const numbers = (count: number): number[] => Array.from({ length: count }, (_, at) => at + 1);

function list(folder: string, file: string, what: readonly (string | number)[], more: readonly string[] = []): Job[] {
  return what.map((data) => ({
    name: `scenes/${folder}/${file} ${data}`,
    module: new URL(`./${folder}/${file}.ts`, import.meta.url).href,
    data,
    uses: [...drawing, ...more],
  }));
}
const heroes = ['art/figures', 'tables/heroes.tsv'];

export const jobs: Job[] = [
  ...list('town', 'pictures', Object.keys(pictures)),
  ...list('town', 'buildings', numbers(17), ['../src/data/buildingPlaces.ts']),
  ...list('battle', 'scenes', battles),
  ...list('campaign', 'pictures', numbers(8), ['../src/data/campaignNodes.ts']),
  ...list('campaign', 'world', worldParts, ['../src/data/worldAreas.ts']),
  ...list('campaign', 'nodes', ['map_nodes']),
  ...list('halls', 'pictures', Object.keys(rooms), heroes),
  ...list('login', 'pictures', ['login'], heroes),
  ...list('login', 'figures', Object.keys(guests), heroes),
  ...list('things', 'figures', Object.keys(all), heroes),
];
