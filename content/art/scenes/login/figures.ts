import { makeSkeleton } from '#content/art/figures/drawing/skeleton';
import { allFigures } from '#content/art/figures/figures';
import type { Make } from '#content/job';
import type { SkeletonFile } from '#engine/formats';

/** Heroes who stand on screens under names of their own: their idling is also called "animation". */
export const guests = {
  nvjianshi4: 'm511',
  show_m592: 'm532',
  show_m165: 'm10412',
} as const;

export const make: Make<keyof typeof guests> = async (name) => {
  const look = allFigures()[guests[name]];
  if (!look) throw new Error(`There is no figure for ${name}`);
  const made = await makeSkeleton(name, look);
  const file = Object.keys(made.files).find((key) => key.endsWith('_ske.json')) ?? '';
  const skeleton = JSON.parse(String(made.files[file])) as SkeletonFile;
  for (const figure of Object.values(skeleton.armatures)) {
    const { idle, show } = figure.animations;
    if (idle && show) figure.animations = { idle, show, animation: idle };
  }
  return { ...made, files: { ...made.files, [file]: JSON.stringify(skeleton) } };
};
