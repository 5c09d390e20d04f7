import type { Make } from '#content/job';
import { makeBackdrops } from '#content/art/scenes/parts/backdrop';
import { drifting, farHills, ground, heaven, middleHills } from './ground';

export const pictures = {
  sky: () => ({ city_hou_jpg: heaven(), city_yun1_png: drifting }),
  hills: () => ({ city_far_png: farHills(), city_back_png: middleHills() }),
  left: () => ({ city_1_png: ground().city_1_png! }),
  right: () => ({ city_2_png: ground().city_2_png! }),
};

export const make: Make<keyof typeof pictures> = (name) => makeBackdrops(pictures[name](), ['main']);
