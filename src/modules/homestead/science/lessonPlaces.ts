/** The academy's skills stand on its star chart like constellations: harvest, battle, duel. */
export const chartSize = [540, 432] as const;
export const lessonPlaces: readonly (readonly [x: number, y: number])[] = [
  [78, 84],
  [206, 62],
  [334, 62],
  [462, 84],
  [142, 212],
  [270, 190],
  [398, 212],
  [58, 346],
  [164, 322],
  [270, 350],
  [376, 322],
  [482, 346],
];
/** Which of them are joined. */
export const lessonLinks: readonly (readonly [from: number, to: number])[] = [
  [0, 1],
  [1, 2],
  [2, 3],
  [4, 5],
  [5, 6],
  [7, 8],
  [8, 9],
  [9, 10],
  [10, 11],
];
