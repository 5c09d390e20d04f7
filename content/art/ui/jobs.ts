import type { Job } from '#content/job';
import { iconOrders } from './icons/list';

const uses = ['art/lib', 'art/ui/lib'];
const at = (folder: string): string => new URL(`${folder}/make.ts`, import.meta.url).href;

export const jobs = async (): Promise<readonly Job[]> => [
  ...['kit', 'things'].map((data) => ({ name: `ui ${data}`, module: at('kit'), data, uses })),
  ...iconOrders().map((data) => ({ name: `ui ${data.atlas}`, module: at('icons'), data, uses })),
];
