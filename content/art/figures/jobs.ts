import type { Job } from '#content/job';
import { artOf, dressed } from '#content/tables/heroList';
import type { Order } from './drawing/make';
import { allFigures } from './figures';
import { pets } from './recipes/pets';

/** So few portraits share a sheet that its colours stay true. */
const portraitsOnSheet = 16;

const job = (data: Order): Job => ({
  name: `${data.kind} ${data.name}`,
  module: new URL('./drawing/make.ts', import.meta.url).href,
  data,
  uses: ['art/lib'],
});

export function jobs(): Promise<Job[]> {
  const fighters = allFigures();
  const list: Job[] = [];
  for (const [name, look] of Object.entries(fighters)) list.push(job({ kind: 'fighter', name, look }));
  for (const [name, look] of Object.entries(pets)) list.push(job({ kind: 'pet', name, look }));
  // The first pet also marks the player's place on the map.
  const marker = pets.pet101;
  if (marker) list.push(job({ kind: 'marker', name: 'pet101', look: marker }));
  const looks = Object.entries({ ...fighters, ...pets });
  for (let at = 0; at < looks.length; at += portraitsOnSheet) {
    const name = `heads${at ? at / portraitsOnSheet + 1 : ''}`;
    list.push(job({ kind: 'portraits', name, looks: Object.fromEntries(looks.slice(at, at + portraitsOnSheet)) }));
  }
  for (let at = 0; at < dressed.length; at += portraitsOnSheet) {
    const looks = dressed.slice(at, at + portraitsOnSheet).map((hero) => [artOf(hero), fighters[artOf(hero)]]);
    list.push(job({ kind: 'cards', name: `herocards${at / portraitsOnSheet + 1}`, looks: Object.fromEntries(looks) }));
  }
  return Promise.resolve(list);
}
