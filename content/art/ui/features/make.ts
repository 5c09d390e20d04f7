import { makeAtlas } from '#content/art/lib/atlas';
import type { Order } from '#content/art/ui/sheets';
import type { Made } from '#content/job';
import { banners } from './banners';
import { features } from './features';

export const make = (order: Order<'features'> | 'banners'): Promise<Made> =>
  order === 'banners' ? banners() : makeAtlas(order.name, features(order.name), { groups: order.groups, full: true });
