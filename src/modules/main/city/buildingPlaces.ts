/** Where a building's figure stands in its item of the town. The figures are drawn to fit. */
export const buildingPlaces: Readonly<Record<number, readonly [x: number, y: number]>> = {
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

/**
 * Where the buildings' feet stand on the map of the town, each in the layer of its row. The ground is drawn to fit. Names
 * stay between the icons in the sky and those above the tabs.
 */
export const buildingSites = {
  1: [612, 850],
  2: [1246, 752],
  3: [838, 756],
  4: [410, 520],
  5: [1500, 858],
  6: [150, 856],
  7: [1049, 908],
  8: [1742, 884],
  9: [612, 645],
  10: [1246, 1036],
  11: [1710, 662],
  12: [841, 1036],
  13: [382, 846],
  14: [1490, 640],
  15: [172, 625],
  16: [913, 565],
  17: [262, 1040],
} as const satisfies Readonly<Record<number, readonly [x: number, y: number]>>;
