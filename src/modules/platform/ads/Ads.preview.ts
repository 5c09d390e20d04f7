import { feature } from '#ui/previewData';
import './AdsController';

export const previews = {
  VideoGift: feature('AdsController', { player: { vip: 2 }, scenery: 'city_hou_jpg' }),
};
