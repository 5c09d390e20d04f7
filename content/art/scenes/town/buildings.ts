import type { Make } from '#content/job';
import { buildingPlaces } from '#modules/main/city/buildingPlaces';
import { type Figure, type Pieces, makeFigure } from '#content/art/scenes/parts/figure';
import { firstBuildings } from './buildings1';
import { otherBuildings, road } from './buildings2';

const all: Record<number, Pieces> = { ...firstBuildings, ...otherBuildings };

/** All stand with their foot on this point of the item. */
export const foot = [159, 236] as const;
const sizes: Record<number, number> = { 2: 1.05, 7: 1.25, 16: 1.1, 4: 0.95, 15: 0.95 };

export const make: Make<number> = (id) => {
  const [x, y] = buildingPlaces[id] ?? foot;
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
  // With the town's ground: it never opens empty.
  return makeFigure(`build${id}`, figure, ['main']);
};
