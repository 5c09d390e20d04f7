import { makeAtlas } from '#content/art/lib/atlas';
import type { Order } from '#content/art/ui/sheets';
import type { Made } from '#content/job';
import { drawings } from './drawings';
import { turningLight } from './light';

export const make = (order: Order<'signs'> | 'light'): Promise<Made> =>
  order === 'light'
    ? turningLight()
    : makeAtlas(order.name, drawings[order.name], { groups: order.groups, full: true });
