import { makeAtlas } from '#content/art/lib/atlas';
import type { Order } from '#content/art/ui/sheets';
import type { Made } from '#content/job';
import { features } from './features';

export const make = (order: Order<'features'>): Promise<Made> =>
  makeAtlas(order.name, features(order.name), { groups: order.groups, full: true });
