import type { Job } from '#content/job';
import { iconOrders } from './icons/list';
import { sheets } from './sheets';

const job = (folder: string, name: string, data: unknown, more: readonly string[] = []): Job => ({
  name: `ui ${name}`,
  module: new URL(`${folder}/make.ts`, import.meta.url).href,
  data,
  uses: ['art/lib', 'art/ui/lib', ...more],
});

export const jobs = async (): Promise<readonly Job[]> => [
  ...Object.entries(sheets).flatMap(([folder, names]) =>
    Object.entries(names).map(([name, groups]) =>
      job(folder, name, { name, groups }, folder === 'heroes' ? ['art/figures', 'tables/heroes.tsv'] : []),
    ),
  ),
  ...iconOrders().map((order) => job('icons', order.atlas, order)),
  job('features', 'banners', 'banners'),
  job('signs', 'single pictures', 'singles'),
];
