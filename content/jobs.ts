import type { Job } from './job';

/** Each part of the content lists its jobs in a file of its own; this one names those files. */
const parts: (() => Promise<{ jobs: readonly Job[] | (() => Promise<readonly Job[]>) }>)[] = [
  () => import('./tables/jobs'),
  () => import('./art/scenes/jobs'),
  () => import('./art/effects/jobs'),
  () => import('./sounds/jobs'),
  () => import('./art/figures/jobs'),
  () => import('./art/ui/jobs'),
  () => import('./fonts/jobs'),
];

export async function allJobs(): Promise<Job[]> {
  const lists = await Promise.all(
    parts.map(async (load) => {
      const { jobs } = await load();
      return typeof jobs === 'function' ? jobs() : jobs;
    }),
  );
  return lists.flat();
}
