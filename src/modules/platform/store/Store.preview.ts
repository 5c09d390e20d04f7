import { feature } from '#ui/previewData';
import './TestStoreController';

export const previews = {
  PretendStore: feature('TestStoreController', { arg: [3, console.log], scenery: 'city_hou_jpg' }),
};
