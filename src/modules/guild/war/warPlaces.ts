/** A place of a fighter on the map of the guild war, by the foot of its building. */
type Place = readonly [x: number, y: number];

/** Rows of seven, six and seven; the strongest stand in front, near the river. */
const rows = (from: number, step: number): Place[] =>
  [7, 6, 7].flatMap((count, row) =>
    Array.from({ length: count }, (_, at): Place => {
      const x = 800 + (at - (count - 1) / 2) * 222;
      const bend = Math.round(((x - 800) / 700) ** 2 * 34);
      return [x, from + row * step + (step < 0 ? -bend : bend)];
    }),
  );

export const mapSize = { width: 1600, height: 2048 } as const;
export const ownPlaces: readonly Place[] = rows(1330, 214);
export const enemyPlaces: readonly Place[] = rows(960, -214);
