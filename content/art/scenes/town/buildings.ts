import type { Make } from '#content/job';
import { type Figure, type Pieces, makeFigure } from '#content/art/scenes/parts/figure';
import { firstBuildings } from './buildings1';
import { otherBuildings, road } from './buildings2';

const all: Record<number, Pieces> = { ...firstBuildings, ...otherBuildings };

/** Where the town puts the armature into a building's item. All stand with their foot on the same point of it. */
const places: Record<number, readonly [x: number, y: number]> = {
  1: [152.64, 150],
  2: [159, 110],
  3: [159, 180],
  4: [152.64, 150],
  5: [127.2, 180],
  6: [159, 200],
  7: [127.2, 145],
  8: [159, 140],
  9: [159, 170],
  10: [159, 130],
  11: [159, 150],
  12: [159, 190],
  13: [159, 170],
  14: [159, 130],
  15: [143.1, 150],
  16: [159, 203],
  17: [159, 158],
};
export const foot = [159, 236] as const;
const sizes: Record<number, number> = { 2: 1.05, 7: 1.25, 16: 1.1, 4: 0.95, 15: 0.95 };

export const make: Make<number> = (id) => {
  const [x, y] = places[id] ?? foot;
  // Building 6 is shown mirrored.
  const side = id === 6 ? -1 : 1;
  const figure: Figure = {
    fps: 24,
    foot: [(foot[0] - x) * side, foot[1] - y, sizes[id] ?? 1.12],
    bounds: [-110, -120, 220, 220],
    animations: Object.fromEntries(
      Object.entries(id === 17 ? road : { animation: all[id] ?? [] }).map(([name, pieces]) => [
        name,
        { length: 96, pieces },
      ]),
    ),
  };
  return makeFigure(`build${id}`, figure);
};
