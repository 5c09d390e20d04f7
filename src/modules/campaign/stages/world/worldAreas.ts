/** Where the eight areas lie on the picture of the world, from the lowest to the highest: their middle and width. */
export const worldAreas: readonly { x: number; y: number; w: number }[] = [
  { x: 386, y: 2200, w: 520 },
  { x: 290, y: 1905, w: 440 },
  { x: 480, y: 1650, w: 460 },
  { x: 280, y: 1400, w: 440 },
  { x: 500, y: 1145, w: 460 },
  { x: 310, y: 860, w: 440 },
  { x: 570, y: 590, w: 440 },
  { x: 340, y: 290, w: 460 },
];
