import type { Job } from '#content/job';

const uses = ['art/lib', 'art/ui/lib'];
const at = (folder: string): string => new URL(`${folder}/make.ts`, import.meta.url).href;

export const jobs: readonly Job[] = ['kit', 'things'].map((data) => ({
  name: `ui ${data}`,
  module: at('kit'),
  data,
  uses,
}));
