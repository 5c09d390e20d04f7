import type { Prop } from './props';
import type { Landmark } from './landmarks';

type Growth = readonly [prop: Prop, colour: string];
export interface Theme {
  seed: number;
  sky: readonly [string, string, string];
  /** x, y, radius and colour; a moon has craters. */
  sun?: readonly [number, number, number, string, moon?: boolean];
  clouds: readonly [string, string];
  far: readonly [string, string];
  jagged?: boolean;
  landmark: Landmark;
  hill: string;
  ground: readonly [string, string, string];
  path: string;
  grass: string;
  row: readonly [prop: Prop, colour: string, count: number];
  things: readonly Growth[];
  corner: Growth;
  /** What drifts in the air. */
  air?: readonly string[];
  cracks?: boolean;
  stars?: boolean;
}

/** The campaign's eight areas, the tower and the arena. */
export const themes = {
  scene_1: {
    seed: 5,
    sky: ['#4fb4f2', '#a8e2fb', '#eafbe6'],
    sun: [500, 190, 52, '#fff4b0'],
    clouds: ['#ffffff', '#dcf0fb'],
    far: ['#9fd3c8', '#7fc0a8'],
    landmark: 'castle',
    hill: '#6cbf5f',
    ground: ['#a4dc6e', '#7cc654', '#58a948'],
    path: '#d9d98a',
    grass: '#5aa845',
    row: ['tree', '#4fa850', 9],
    things: [
      ['flower', '#ff8fb0'],
      ['flower', '#ffffff'],
      ['flower', '#ffd25a'],
      ['rock', '#b8b4a8'],
    ],
    corner: ['tree', '#3f9448'],
  },
  scene_2: {
    seed: 9,
    sky: ['#ff9e6a', '#ffd08a', '#fff0c0'],
    sun: [150, 230, 62, '#fff6c8'],
    clouds: ['#ffe6c4', '#ffd0a0'],
    far: ['#e8a070', '#d98a5a'],
    landmark: 'pyramids',
    hill: '#eebb6c',
    ground: ['#f6d68c', '#edbf6c', '#d89f50'],
    path: '#fbe6b0',
    grass: '#c99a48',
    row: ['palm', '#5fae5a', 6],
    things: [
      ['rock', '#d99a66'],
      ['bones', '#f0e2c4'],
      ['cactus', '#5fae5a'],
    ],
    corner: ['cactus', '#4a9a54'],
  },
  scene_3: {
    seed: 14,
    sky: ['#38a8ee', '#8fdcfa', '#e6fbf4'],
    sun: [150, 190, 50, '#fffbd0'],
    clouds: ['#ffffff', '#d4eefb'],
    far: ['#8fcbe0', '#6fb4c8'],
    landmark: 'bay',
    hill: '#f2dca0',
    ground: ['#fbe9b8', '#f3d694', '#dcb56c'],
    path: '#fff6d8',
    grass: '#8fbf5a',
    row: ['palm', '#3fa868', 5],
    things: [
      ['shell', '#ff9f9a'],
      ['shell', '#ffd0a8'],
      ['rock', '#c8bca8'],
      ['puddle', '#6fcdf2'],
    ],
    corner: ['palm', '#2f9860'],
  },
  scene_4: {
    seed: 17,
    sky: ['#6fb2e4', '#c4dce4', '#fbeccc'],
    sun: [470, 210, 48, '#fff2c0'],
    clouds: ['#fff8ea', '#ead8c4'],
    far: ['#cfa27c', '#b9865e'],
    jagged: true,
    landmark: 'quarry',
    hill: '#c99258',
    ground: ['#dcae74', '#c8935a', '#a87244'],
    path: '#ecc894',
    grass: '#8f9a4a',
    row: ['rock', '#b4805a', 9],
    things: [
      ['rock', '#b0a298'],
      ['barrel', '#9a6436'],
      ['crystal', '#f2b84a'],
      ['rock', '#9a7a62'],
    ],
    corner: ['rock', '#8a5c40'],
  },
  scene_5: {
    seed: 27,
    sky: ['#123a4a', '#1f6a64', '#7fd4a0'],
    sun: [480, 200, 44, '#e6ffd0', true],
    clouds: ['#2a6a68', '#1f5458'],
    far: ['#1f5a58', '#1a4a4c'],
    landmark: 'giants',
    hill: '#1f5a4a',
    ground: ['#4f9a68', '#357a58', '#20504a'],
    path: '#74b47c',
    grass: '#7fe08a',
    row: ['pine', '#1a4a48', 9],
    things: [
      ['mushroom', '#7fe8d0'],
      ['mushroom', '#c88af0'],
      ['rock', '#5a7a78'],
      ['flower', '#d8ffa0'],
    ],
    corner: ['pine', '#123a3c'],
    air: ['#d8ffa0', '#8affd8'],
  },
  scene_6: {
    seed: 12,
    sky: ['#5a8fe0', '#a4cff8', '#e8f4ff'],
    sun: [470, 190, 44, '#ffffff'],
    clouds: ['#f6fbff', '#cfe2f6'],
    far: ['#a8c4ea', '#8aaede'],
    jagged: true,
    landmark: 'peaks',
    hill: '#dcebfa',
    ground: ['#f4faff', '#dbe9f8', '#b4cfec'],
    path: '#ffffff',
    grass: '#a4c4e6',
    row: ['snowPine', '#4a8f8a', 9],
    things: [
      ['rock', '#a8b8d4'],
      ['crystal', '#7fc8f8'],
      ['rock', '#94a8cc'],
    ],
    corner: ['snowPine', '#3a7f80'],
    air: ['#ffffff'],
  },
  scene_7: {
    seed: 21,
    sky: ['#3a1438', '#8a2440', '#ff7a3a'],
    clouds: ['#5a2044', '#42183a'],
    far: ['#5a2038', '#421a34'],
    jagged: true,
    landmark: 'volcano',
    hill: '#3a1c34',
    ground: ['#6a3a4a', '#54303f', '#3a2234'],
    path: '#7c4a54',
    grass: '#46283a',
    row: ['spike', '#46243c', 8],
    things: [
      ['rock', '#5a3a4c'],
      ['spike', '#4a2a40'],
      ['bones', '#f0e2c4'],
    ],
    corner: ['spike', '#2c1428'],
    air: ['#ffb04a', '#ff6a2a'],
    cracks: true,
  },
  scene_8: {
    seed: 33,
    sky: ['#1a1a4a', '#3a2f7c', '#7a5ac0'],
    sun: [160, 190, 56, '#fff4c8', true],
    clouds: ['#4a3f8c', '#3c3278'],
    far: ['#3a3076', '#2e2664'],
    landmark: 'darkCastle',
    hill: '#2c2a60',
    ground: ['#5a5aa0', '#46468a', '#333370'],
    path: '#7474b8',
    grass: '#3a3a7c',
    row: ['pine', '#2a2a60', 7],
    things: [
      ['stone', '#7c78b0'],
      ['lamp', '#3a2f5a'],
      ['puddle', '#6a3fd0'],
      ['mushroom', '#b05ad0'],
    ],
    corner: ['pine', '#1c1a48'],
    stars: true,
  },
  scene_tower: {
    seed: 41,
    sky: ['#5a6ae0', '#a89af4', '#ffd8e8'],
    sun: [480, 220, 54, '#fff6e0'],
    clouds: ['#ffffff', '#e4dcfb'],
    far: ['#d8ccf8', '#c4b8f0'],
    landmark: 'isles',
    hill: '#f4eefe',
    ground: ['#ece6fa', '#d4caf0', '#b0a2dc'],
    path: '#ffffff',
    grass: '#b8acdf',
    row: ['plume', '#ffffff', 7],
    things: [
      ['crystal', '#8ad0ff'],
      ['stone', '#b4a8dc'],
      ['plume', '#ffffff'],
    ],
    corner: ['plume', '#ffffff'],
    air: ['#ffffff', '#ffe9a0'],
  },
  scene_arena: {
    seed: 47,
    sky: ['#3f9cec', '#9fdcfa', '#fff0cc'],
    sun: [120, 190, 50, '#fff4b0'],
    clouds: ['#ffffff', '#dcf0fb'],
    far: ['#cfae8a', '#bf9468'],
    landmark: 'stands',
    hill: '#d8a468',
    ground: ['#f2d8a0', '#e6c084', '#c99a60'],
    path: '#fbe9c0',
    grass: '#d0a468',
    row: ['lamp', '#8a5a3a', 4],
    things: [
      ['rock', '#c8a888'],
      ['barrel', '#a06a3c'],
    ],
    corner: ['rock', '#a87a54'],
  },
} satisfies Record<string, Theme>;
