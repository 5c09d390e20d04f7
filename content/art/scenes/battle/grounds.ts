import { type Theme, themes } from '#content/art/scenes/parts/far/themes';
import type { Floor } from './floors';
import type { Side } from './sides';

/** When it is: later ones are the same place in another light. */
export type Hour = 'day' | 'evening' | 'dawn';

export interface Ground {
  /** The area whose sky and distance are seen. */
  area: keyof typeof themes;
  floor: Floor;
  /** What borders the field, in turns, from the horizon to the player. */
  sides: readonly (readonly [side: Side, colour: string])[];
  hour?: Hour;
  /** What is different from the area. */
  changes?: Partial<Theme>;
  /** Further names of the picture. */
  also?: readonly string[];
}

/** Each area has a place where its first stages are, and one for the later ones. */
const areas: readonly (readonly [first: Omit<Ground, 'area'>, later: Omit<Ground, 'area'>])[] = [
  [
    {
      floor: 'road',
      sides: [
        ['fence', '#d8a468'],
        ['tree', '#4fa850'],
      ],
    },
    {
      floor: 'tiles',
      sides: [
        ['stall', '#f0604a'],
        ['stall', '#3f9cec'],
        ['banner', '#e9523a'],
      ],
      changes: { path: '#e8dcc4', ground: ['#cfd8b0', '#c9c6a8', '#a8a48a'] },
    },
  ],
  [
    {
      floor: 'ripples',
      sides: [
        ['cactus', '#5fae5a'],
        ['rock', '#d99a66'],
      ],
    },
    {
      floor: 'stones',
      sides: [
        ['column', '#f2d49a'],
        ['stump', '#e8c486'],
        ['idol', '#e0b070'],
      ],
    },
  ],
  [
    {
      floor: 'ripples',
      sides: [
        ['palm', '#3fa868'],
        ['rock', '#c8bca8'],
      ],
    },
    {
      floor: 'planks',
      sides: [
        ['crates', '#c98a4e'],
        ['barrel', '#a86a3a'],
      ],
      changes: {
        ground: ['#7fdcf0', '#4fb8e4', '#2f86c4'],
        grass: '#3f9cc8',
        things: [['puddle', '#a8ecfa']],
        corner: ['barrel', '#8a5630'],
      },
    },
  ],
  [
    {
      floor: 'rails',
      sides: [
        ['cart', '#a8683a'],
        ['rock', '#b08a6a'],
      ],
    },
    {
      floor: 'stones',
      sides: [
        ['crystal', '#f2b84a'],
        ['crates', '#b07a48'],
        ['crystal', '#7fd0e8'],
      ],
    },
  ],
  [
    {
      floor: 'stones',
      sides: [
        ['toadstool', '#e86a8a'],
        ['pine', '#1f5a50'],
      ],
    },
    {
      floor: 'runes',
      sides: [
        ['idol', '#5f8a80'],
        ['toadstool', '#6ad0c0'],
        ['stump', '#6a9488'],
      ],
    },
  ],
  [
    {
      floor: 'road',
      sides: [
        ['snowPine', '#4a8f8a'],
        ['fence', '#9a86a8'],
      ],
    },
    {
      floor: 'ice',
      sides: [
        ['icicle', '#a4dcfa'],
        ['rock', '#b8c8e4'],
      ],
    },
  ],
  [
    {
      floor: 'embers',
      sides: [
        ['spike', '#5a3450'],
        ['rock', '#6a4458'],
      ],
    },
    {
      floor: 'tiles',
      sides: [
        ['torch', '#7a5068'],
        ['column', '#7a4a5c'],
        ['idol', '#6a4054'],
      ],
    },
  ],
  [
    {
      floor: 'road',
      sides: [
        ['tomb', '#8a86bc'],
        ['lamp', '#3a2f5a'],
      ],
    },
    {
      floor: 'carpet',
      sides: [
        ['column', '#8a84c4'],
        ['torch', '#5a4a8a'],
        ['books', '#6a4a8c'],
      ],
      changes: { path: '#8a86c8' },
    },
  ],
];

const campaign = areas.flatMap((places, at) =>
  (['day', 'late'] as const).flatMap((time, round) =>
    places.map((place, half): [string, Ground] => {
      const area = `scene_${at + 1}` as keyof typeof themes;
      const number = round * 2 + half + 1;
      // Where it is dark, it grows light.
      const late = area === 'scene_5' || area === 'scene_8' ? 'dawn' : 'evening';
      return [number === 1 ? area : `${area}_${number}`, { ...place, area, hour: time === 'day' ? 'day' : late }];
    }),
  ),
);

const camp = (element: string, area: keyof typeof themes, side: Side): Ground => ({
  area,
  floor: 'runes',
  sides: [
    ['banner', element],
    [side, element],
  ],
  changes: { air: [element, '#ffffff'] },
});

const modes: Record<string, Ground> = {
  scene_tower: {
    area: 'scene_tower',
    floor: 'disc',
    sides: [
      ['column', '#ffffff'],
      ['plume', '#ffffff'],
    ],
  },
  scene_tower_2: {
    area: 'scene_tower',
    floor: 'disc',
    hour: 'evening',
    sides: [
      ['banner', '#8a6af0'],
      ['crystal', '#8ad0ff'],
    ],
  },
  scene_tower_3: {
    area: 'scene_tower',
    floor: 'runes',
    hour: 'dawn',
    sides: [
      ['icicle', '#c8b8ff'],
      ['column', '#ffe9c0'],
    ],
    changes: { air: ['#b08aff', '#ffffff'] },
  },
  scene_arena: {
    area: 'scene_arena',
    floor: 'ring',
    sides: [
      ['banner', '#e9523a'],
      ['banner', '#3f8ce8'],
    ],
    also: ['scene_30000_jpg', 'scene_30001_jpg'],
  },
  // The dungeons for gold, resources and fragments.
  scene_gold: {
    area: 'scene_2',
    floor: 'tiles',
    sides: [
      ['coffer', '#b06a3a'],
      ['column', '#f0cc8a'],
    ],
  },
  scene_store: {
    area: 'scene_4',
    floor: 'planks',
    sides: [
      ['crates', '#c08a52'],
      ['barrel', '#a06a3c'],
      ['cart', '#9a6236'],
    ],
  },
  scene_library: {
    area: 'scene_8',
    floor: 'carpet',
    sides: [
      ['books', '#9a6a4a'],
      ['torch', '#6a4a6a'],
    ],
  },
  // The guild's boss, and that of all servers.
  scene_guild: {
    area: 'scene_1',
    floor: 'carpet',
    hour: 'evening',
    sides: [
      ['banner', '#8a5ad0'],
      ['torch', '#8a6242'],
    ],
  },
  scene_world: {
    area: 'scene_7',
    floor: 'runes',
    sides: [
      ['idol', '#8a5468'],
      ['torch', '#7a5068'],
    ],
    changes: { air: ['#ffb04a', '#ff6a2a'] },
  },
  // Bosses of events.
  scene_event_1: {
    also: ['act_boss_fight_bg1'],
    area: 'scene_8',
    floor: 'ring',
    sides: [
      ['torch', '#5a4a8a'],
      ['tomb', '#8a86bc'],
    ],
  },
  scene_event_2: {
    also: ['act_boss_fight_bg2'],
    area: 'scene_tower',
    floor: 'runes',
    sides: [
      ['crystal', '#8ad0ff'],
      ['column', '#e6dcff'],
    ],
    changes: {
      ground: ['#c9b2f4', '#a78be2', '#7f62c4'],
      path: '#b79ce8',
      grass: '#8a6cd0',
      air: ['#ffe07a', '#ffffff'],
    },
  },
  scene_event_3: {
    also: ['act_boss_fight_bg3'],
    area: 'scene_7',
    floor: 'embers',
    sides: [
      ['torch', '#7a5068'],
      ['spike', '#5a3450'],
    ],
  },
  scene_04: {
    area: 'scene_4',
    floor: 'ring',
    sides: [
      ['banner', '#f0a03a'],
      ['rock', '#b08a6a'],
    ],
  },
  scene_camp_1: camp('#4fd08a', 'scene_1', 'tree'),
  scene_camp_2: camp('#3fa9ff', 'scene_3', 'icicle'),
  scene_camp_3: camp('#ff6a2a', 'scene_7', 'spike'),
  scene_camp_4: camp('#a8581a', 'scene_4', 'rock'),
  scene_camp_5: camp('#ffd23a', 'scene_tower', 'column'),
  scene_camp_6: camp('#9a5aff', 'scene_8', 'crystal'),
};

/** Every place where fights are, by the name that the tables of stages call it. */
export const grounds: Record<string, Ground> = { ...Object.fromEntries(campaign), ...modes };

/** Where a stage of the campaign is fought: later stages lie deeper in their area, and each new round has another light. */
export function campaignGround(map: number, isLater: boolean): string {
  const [area, round] = [((map - 1) % areas.length) + 1, Math.floor((map - 1) / areas.length) % 2];
  const number = round * 2 + (isLater ? 2 : 1);
  return `scene_${area}${number === 1 ? '' : `_${number}`}`;
}
