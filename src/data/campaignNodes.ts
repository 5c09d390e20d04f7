import type { Place } from './BattleConst';

/** The road over the land of each of the eight areas, as ten points; the next four run the other way round. */
const roads: Place[][] = [
  [
    [295, 550],
    [596, 583],
    [725, 507],
    [914, 438],
    [891, 337],
    [644, 391],
    [749, 262],
    [508, 236],
    [359, 307],
    [135, 352],
  ],
  [
    [120, 540],
    [290, 580],
    [470, 560],
    [650, 585],
    [840, 545],
    [880, 430],
    [700, 420],
    [520, 440],
    [340, 400],
    [200, 300],
  ],
  [
    [140, 260],
    [120, 390],
    [200, 510],
    [360, 570],
    [470, 460],
    [440, 320],
    [590, 250],
    [730, 340],
    [700, 490],
    [870, 550],
  ],
  [
    [880, 560],
    [700, 580],
    [540, 530],
    [380, 580],
    [200, 540],
    [130, 420],
    [280, 370],
    [450, 400],
    [630, 360],
    [800, 290],
  ],
];
for (const road of roads.slice(0, 4)) roads.push(road.map(([x, y]): Place => [1000 - x, y]));

/** Points at equal distances along a road, its ends included. */
function along(road: readonly Place[], count: number): readonly Place[] {
  if (count === road.length) return road;
  const lengths = road.slice(1).map(([x, y], i) => Math.hypot(x - (road[i] as Place)[0], y - (road[i] as Place)[1]));
  const gap = lengths.reduce((sum, one) => sum + one) / (count - 1);
  const points: Place[] = [];
  let [leg, passed] = [0, 0];
  for (let n = 0; n < count; n += 1) {
    while (leg < lengths.length - 1 && n * gap > passed + (lengths[leg] as number)) {
      passed += lengths[leg] as number;
      leg += 1;
    }
    const part = (n * gap - passed) / (lengths[leg] as number);
    const [from, to] = [road[leg] as Place, road[leg + 1] as Place];
    points.push([Math.round(from[0] + (to[0] - from[0]) * part), Math.round(from[1] + (to[1] - from[1]) * part)]);
  }
  return points;
}

/** Layouts 0 to 7 are the first pages' maps, 8 to 11 the first four areas with more stages, 12 to 19 the late ones. */
const sizes = [10, 10, 15, 15, 20, 20, 20, 20, 20, 20, 20, 20, 10, 10, 10, 10, 10, 10, 10, 10];
export const GUANKA_POSITION = sizes.map((count, layout) =>
  along(roads[layout < 8 ? layout : layout < 12 ? layout - 8 : layout - 12] as Place[], count),
);
