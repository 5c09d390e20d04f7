/*
 * Holds the colours, plants and pictures with which the campaign's map is drawn, one entry for
 * each of eight areas. Nothing is drawn here: map.ts reads an entry and passes its parts on to the
 * drawing functions. The theme, water and pines fields are keys into tables kept elsewhere, so the
 * types reject a name that is missing there. Plants and signs are picked by chance with equal
 * weight for each place in a list, so a repeated entry is a way to make it more common. Leaving
 * out water or palms changes what is drawn, not just its colour.
 */
import type { Leaves, needles, Soil, waters } from '#content/art/scenes/parts/land';
import { meadowSoil } from '#content/art/scenes/parts/land';
import type { themes } from '#content/art/scenes/parts/far/themes';

/**
 * The lists for trees and signs, and palms when given, must not be empty: pick would return
 * undefined, and a sign cannot be built from that.
 */
export interface Area {
  /**
   * Gives the sky behind the map and the seed for it. Battle grounds take their colours from the
   * same table, so map and fights match.
   */
  theme: keyof typeof themes;
  /** Land from light to dark, its bright and dark patches. */
  land: readonly [string, string, string];
  /**
   * Every second patch on the map, at half opacity; also the one wide patch on the near land of
   * the walk.
   */
  bright: string;
  /**
   * The other patches, fainter at 0.28, as dark spots stand out more.
   */
  dim: string;
  /**
   * Pale, plain and rim. Across the walk the pale one lies in the middle, the plain one towards
   * both edges, and the rim colours the upper edge and the scattered spots.
   */
  road: readonly [string, string, string];
  /**
   * When set, the map gets two rivers and the larger growth keeps out of their two bands. When
   * left out, both the rivers and that rule fall away.
   */
  water?: keyof typeof waters;
  /**
   * With green, green, lime and pink, half the trees are green. Bushes take their leaves from here
   * too, so an area with palms still needs the list.
   */
  trees: readonly Leaves[];
  /**
   * Used when a draw falls below cold, so 0.2 means one pine in five trees and 0 means none. Where
   * palms are given, neither field is read.
   */
  pines: keyof typeof needles;
  /** How much of the growth is pines, 0 to 1. */
  cold: number;
  /**
   * Passed on whole to every rock, on the map as well as along the walk.
   */
  rocks: readonly [string, string, string];
  /**
   * Taken by whether the try is odd or even. On the map every fourth try is a flower and the three
   * between give second, first, second, so the second colour is seen about twice as often.
   */
  tufts: readonly [string, string];
  /**
   * The first one matters most: the flowers that pass right before the eye use no other.
   */
  flowers: readonly string[];
  /** Pictures that tell the place: name and size. */
  signs: readonly (readonly [name: string, size: number])[];
  /** What stands in place of trees. */
  palms?: readonly (readonly [name: string, size: number])[];
  /**
   * Colours the cliff below the walk. Its two grass colours also make the walk's upper edge, the
   * second for the fringe and the first for the line upon it.
   */
  soil: Soil;
}

/**
 * The const assertion keeps this a tuple of exactly three; as a plain list of strings it would not
 * fit the type of rocks.
 */
const stone = ['#F1EEF6', '#D9D3E2', '#9B91AE'] as const;

/** In the campaign's order. */
export const areas: readonly Area[] = [
  {
    theme: 'scene_1',
    land: ['#B7E66A', '#8BD250', '#69B847'],
    bright: '#E6FA9A',
    dim: '#4FA03C',
    road: ['#FBE9BE', '#F2D9A0', '#C99B62'],
    water: 'blue',
    trees: ['green', 'green', 'lime', 'pink'],
    pines: 'green',
    cold: 0.2,
    rocks: stone,
    tufts: ['#5FB038', '#D2F58C'],
    flowers: ['#FFFFFF', '#FF8FB8', '#FFD24A'],
    signs: [
      ['sunflower', 30],
      ['sunflower', 34],
      ['mushroom', 24],
    ],
    soil: meadowSoil,
  },
  {
    theme: 'scene_2',
    land: ['#FBE2A0', '#F0C674', '#DDA452'],
    bright: '#FFF6CC',
    dim: '#C98A3C',
    road: ['#FFF8E0', '#FCEBC0', '#C08A48'],
    trees: ['lime'],
    pines: 'green',
    cold: 0,
    rocks: ['#FBE4C4', '#E0A870', '#A86E44'],
    tufts: ['#C99A48', '#E8C87A'],
    flowers: ['#FF8F6A'],
    signs: [
      ['camel', 50],
      ['cactus', 40],
      ['bone', 30],
      ['cactus', 34],
    ],
    palms: [
      ['palm-tree', 78],
      ['cactus', 56],
      ['palm-tree', 66],
    ],
    soil: {
      grass: ['#FBE2A0', '#E4B462'],
      rim: '#FFF4C8',
      earth: ['#D99A5A', '#B87440', '#8A5230'],
      stones: ['#F0C890', '#9A6238'],
    },
  },
  {
    theme: 'scene_3',
    land: ['#FCEEC0', '#F2D894', '#D8B468'],
    bright: '#FFFBE0',
    dim: '#8FCF8A',
    road: ['#FFFFFF', '#FFF3D4', '#CDA668'],
    water: 'blue',
    trees: ['lime', 'green'],
    pines: 'green',
    cold: 0,
    rocks: ['#FFFFFF', '#D8E0E8', '#94A4BC'],
    tufts: ['#7FBF5A', '#C8E08A'],
    flowers: ['#FF8FB8', '#FFFFFF'],
    signs: [
      ['spiral-shell', 30],
      ['crab', 34],
      ['beach-with-umbrella', 54],
    ],
    palms: [
      ['palm-tree', 80],
      ['palm-tree', 68],
    ],
    soil: {
      grass: ['#FCEEC0', '#EBCB86'],
      rim: '#FFFBE4',
      earth: ['#E4C08A', '#C49A64', '#8F6C48'],
      stones: ['#FFF0CC', '#A88258'],
    },
  },
  {
    theme: 'scene_4',
    land: ['#E8C08A', '#D09A60', '#A87444'],
    bright: '#F8DCB0',
    dim: '#8A5C38',
    road: ['#F8E4C4', '#E8C898', '#9A6A40'],
    trees: ['gold', 'lime'],
    pines: 'green',
    cold: 0.2,
    rocks: ['#F2DCC4', '#C89C74', '#84603F'],
    tufts: ['#8F9A4A', '#C8B060'],
    flowers: ['#FFD24A'],
    signs: [
      ['pick', 36],
      ['rock', 46],
      ['rock', 60],
      ['gem-stone', 26],
      ['wood', 40],
    ],
    soil: {
      grass: ['#E8C08A', '#C08A54'],
      rim: '#F8E0B8',
      earth: ['#B87C4C', '#8F5C38', '#643E2A'],
      stones: ['#D8A878', '#6B4630'],
    },
  },
  {
    theme: 'scene_5',
    land: ['#6FB87A', '#3F8F62', '#235C50'],
    bright: '#B8F0A0',
    dim: '#12403E',
    road: ['#D8E8B8', '#A8C890', '#3A6650'],
    water: 'blue',
    trees: ['teal', 'green', 'teal'],
    pines: 'green',
    cold: 0.45,
    rocks: ['#C8E0D0', '#7FA898', '#466E6A'],
    tufts: ['#7FE08A', '#2A6A54'],
    flowers: ['#D8FFA0', '#8AFFE0'],
    signs: [
      ['mushroom', 40],
      ['mushroom', 30],
      ['mushroom', 50],
      ['spider-web', 40],
    ],
    soil: {
      grass: ['#6FB87A', '#3A8058'],
      rim: '#B8F0A0',
      earth: ['#6E6A50', '#4A4A40', '#2C3434'],
      stones: ['#8FA080', '#33423C'],
    },
  },
  {
    theme: 'scene_6',
    land: ['#FFFFFF', '#E2EEFB', '#B4CDEE'],
    bright: '#FFFFFF',
    dim: '#8FB0DC',
    road: ['#E8F0FA', '#C4D8F0', '#86A4D0'],
    water: 'ice',
    trees: ['frost'],
    pines: 'snow',
    cold: 0.8,
    rocks: ['#FFFFFF', '#C4D0E8', '#7F90B8'],
    tufts: ['#A8C4E6', '#FFFFFF'],
    flowers: ['#9FE0FF'],
    signs: [
      ['snowman-without-snow', 54],
      ['snowflake', 26],
      ['ice', 36],
      ['snowman-without-snow', 44],
    ],
    soil: {
      grass: ['#FFFFFF', '#D4E4F8'],
      rim: '#FFFFFF',
      earth: ['#A8BCE0', '#7F94C4', '#566A9C'],
      stones: ['#D4E0F4', '#6478A8'],
    },
  },
  {
    theme: 'scene_7',
    land: ['#8A5464', '#6A3E50', '#44263A'],
    bright: '#B8707A',
    dim: '#2C1428',
    road: ['#D8A494', '#B07C78', '#4A2436'],
    water: 'lava',
    trees: ['ash'],
    pines: 'ash',
    cold: 0.5,
    rocks: ['#B08090', '#6E4A60', '#402840'],
    tufts: ['#4A2A3C', '#FF8A4A'],
    flowers: ['#FFB04A'],
    signs: [
      ['fire', 32],
      ['rock', 50],
      ['fire', 26],
      ['bone', 32],
    ],
    soil: {
      grass: ['#8A5464', '#5E3648'],
      rim: '#C88088',
      earth: ['#5A3040', '#3E2032', '#241222'],
      stones: ['#8A5058', '#2E1626'],
    },
  },
  {
    theme: 'scene_8',
    land: ['#6E6CB8', '#4E4C96', '#34346E'],
    bright: '#9A94E0',
    dim: '#1E1C4C',
    road: ['#C8C0F0', '#9C94D4', '#3A3474'],
    water: 'ink',
    trees: ['violet', 'violet', 'ash'],
    pines: 'night',
    cold: 0.5,
    rocks: ['#B8B4E0', '#7874B0', '#45417C'],
    tufts: ['#8A84D8', '#2E2C66'],
    flowers: ['#E0A0FF', '#FFD67A'],
    signs: [
      ['headstone', 40],
      ['jack-o-lantern', 38],
      ['candle', 32],
      ['headstone', 34],
    ],
    soil: {
      grass: ['#6E6CB8', '#45438A'],
      rim: '#A8A2EC',
      earth: ['#45407C', '#2E2A60', '#1A183E'],
      stones: ['#6A66A8', '#221F4C'],
    },
  },
];
