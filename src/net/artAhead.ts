import { resources } from '#engine/resources';

/** Halls, heads and skills behind the town's tabs, in the order in which players get there. */
const next = [
  'map_nodes_json',
  'bag_bg_jpg',
  ...['', 2, 3, 4, 5, 6].map((number) => `heads${number}_json`),
  ...[1, 2, 3, 4, 5, 6].map((element) => `role_zhenyingbg${element}_jpg`),
  'battlegift_json',
  'battlegift_di_png',
  'yxfj_bg_jpg',
  'yxfj_ring_png',
  'yxfj_fire_png',
  ...['', '_1', '_2', '_3', '_4', '_5', '_6'].map((number) => `skillicon_atlas${number}_json`),
];

/** Loads what would otherwise appear a moment after its window; nothing else has to wait for it. */
export const loadArtAhead = (): void => resources.loadAhead(next.filter((name) => resources.has(name)));
