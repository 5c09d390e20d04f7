import { makeAtlas } from '#content/art/lib/atlas';
import type { Order } from '#content/art/ui/sheets';
import type { Made } from '#content/job';
import { drawings } from './drawings';
import { singles } from './single';

export const make = (order: Order<'signs'> | 'singles'): Promise<Made> =>
  order === 'singles' ? singles() : makeAtlas(order.name, drawings[order.name], { groups: order.groups, full: true });
