export type Point = readonly [x: number, y: number];

/** Where the gates of the hero trial stand on its map, and the chests between them. */
export const gatePlaces: readonly Point[] = [
  [330, 513],
  [508, 518],
  [639, 573],
  [838, 719],
  [695, 756],
  [536, 719],
  [353, 839],
  [478, 924],
  [623, 962],
  [889, 942],
  [969, 821],
  [1125, 762],
  [1127, 573],
  [1163, 453],
  [1065, 411],
];
export const chestPlaces: readonly Point[] = [
  [835, 607],
  [389, 738],
  [779, 991],
  [1171, 655],
  [945, 337],
];
