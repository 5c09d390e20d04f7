import type { Make } from '#content/job';
import { makeBackdrops } from '#content/art/scenes/parts/backdrop';
import { cloud } from '#content/art/scenes/parts/land';
import { areas } from './areas';
import { back, middle, nearStrip, strip } from './map';

/** All pictures of one of the eight areas, by its number. */
export const make: Make<number> = (number) => {
  const index = number - 1;
  const area = areas[index];
  if (!area) throw new Error(`There is no area ${number}`);
  const name = `map_0${number}`;
  return makeBackdrops({
    [`${name}_hou_jpg`]: back(area),
    [`${name}_zhong_png`]: middle(area, index),
    [`${name}_qian_1_png`]: { ...strip(area, index, false), scale: 1.25 },
    [`${name}_qian_2_png`]: { ...strip(area, index, true), scale: 1.25 },
    [`${name}_jin_qian_1_png`]: nearStrip(area, index, false),
    [`${name}_jin_qian_2_png`]: nearStrip(area, index, true),
    // Drifts over the woods.
    ...(number === 5
      ? { map_obj_1_png: { svg: cloud(110, 60, 1, 0.5, '#B8E8D0'), box: [0, 0, 220, 100] as const } }
      : {}),
  });
};
