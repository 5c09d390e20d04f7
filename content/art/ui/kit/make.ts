import { makeAtlas } from '#content/art/lib/atlas';
import type { Order } from '#content/art/ui/sheets';
import type { Drawings } from '#content/art/ui/lib/shapes';
import type { Made } from '#content/job';
import { base } from './base';
import { basics } from './basics';
import { controls } from './controls';
import { frames } from './frames';
import { hud } from './hud';
import { marks } from './marks';
import { things } from './things';

/** What all windows are built from. The loading screens need no more than the first sheet. */
export const drawings: Record<Order<'kit'>['name'], Drawings> = {
  kit: { ...frames, ...controls, ...hud, ...basics },
  common_atlas: { ...marks, ...base },
  things,
};

export const make = ({ name, groups }: Order<'kit'>): Promise<Made> =>
  makeAtlas(name, drawings[name], { groups, full: true });
