/*
 * Builds the homestead's tables from two hand-written lists, buildings and academy skills, and
 * from a grid of seven wild areas with four fights each. The lists go through `levelRows`, which
 * prices each level with `spends`, and are read again for names and for the levels that open them.
 * The fights are worked out once, when the module loads, and three tables share them: searches,
 * scenes and the monsters in the scenes. Their scene ids therefore agree. Descriptions of
 * buildings are added to the texts while the tables are put together.
 */
import { phrase } from '#content/texts/phrases';
import { textId } from '#content/texts/texts';
import type { Row } from './archive';
import { monsters } from './monsters';
import { rewards } from './rewards';
import { otherMap } from './stages';
import { fraction, type MakeTables, range, roundish } from './tables';

/** Buildings by kind: what names them, the tree's level that opens them, and how far they grow. */
const buildings: { kind: number; name: number; text: string; opens?: number; top: number; helped?: number }[] = [
  { kind: 1001, name: 364130, text: '', top: 20 },
  { kind: 2001, name: 364131, text: 'farm', top: 50, helped: 7103 },
  { kind: 2002, name: 364132, text: 'farm', opens: 6, top: 50, helped: 7103 },
  { kind: 2003, name: 364133, text: 'farm', opens: 13, top: 50, helped: 7103 },
  { kind: 3001, name: 364134, text: 'crystal', top: 50, helped: 7104 },
  { kind: 3002, name: 364135, text: 'crystal', opens: 7, top: 50, helped: 7104 },
  { kind: 3003, name: 364136, text: 'crystal', opens: 13, top: 50, helped: 7104 },
  { kind: 4001, name: 364019, text: 'gold', opens: 2, top: 20, helped: 7102 },
  { kind: 5001, name: 364022, text: 'diamond', opens: 3, top: 20, helped: 7101 },
  { kind: 6001, name: 364120, text: 'factory', top: 5 },
  { kind: 7001, name: 306066, text: 'academy', opens: 2, top: 40 },
  { kind: 8001, name: 306061, text: 'war', top: 20 },
  { kind: 9001, name: 364126, text: 'energy', top: 2 },
];

/** Skills of the academy: the level that opens them, and what a level adds. The last five help against other players only. */
const skills: { kind: number; name: number; opens: number; grows?: number; effect?: [number, number] }[] = [
  { kind: 7101, name: 306081, opens: 13, grows: 0.01 },
  { kind: 7102, name: 306083, opens: 14, grows: 0.01 },
  { kind: 7103, name: 306085, opens: 10, grows: 0.02 },
  { kind: 7104, name: 306087, opens: 11, grows: 0.02 },
  { kind: 7105, name: 306089, opens: 4, effect: [126, 0.003] },
  { kind: 7106, name: 306091, opens: 5, effect: [106, 0.003] },
  { kind: 7107, name: 306092, opens: 5, effect: [151, 1.5] },
  { kind: 7108, name: 306094, opens: 16, effect: [172, 0.001] },
  { kind: 7109, name: 306093, opens: 15, effect: [127, 0.002] },
  { kind: 7110, name: 306095, opens: 17, effect: [107, 0.002] },
  { kind: 7111, name: 306096, opens: 18, effect: [152, 1.5] },
  { kind: 7112, name: 306097, opens: 19, effect: [167, 0.001] },
];

/** What the next level costs: gold, crystal, and food where books are involved. */
function spends(kind: number, level: number, top: number): string {
  // The last level has no next one to pay for, so its row carries an empty cost.
  if (level >= top) return '';
  // Kind 1001 costs four times the common price and kind 6001 twenty times; the rest, skills
  // included, pay it plain.
  const scale = kind === 1001 ? 4 : kind >= 6001 && kind < 7000 ? 20 : 1;
  // Level 1 costs 2500 gold at scale 1 and 50000 at scale 20, before `roundish`.
  const gold = roundish(2500 * scale * level ** 1.6);
  // Rises a little slower than gold: level 4 at scale 1 gives 30 x 8 = 240 before `roundish`.
  const crystal = roundish(30 * scale * level ** 1.5);
  // Whoever learns eats more than he builds: so neither farms nor mines work in vain.
  const isTaught = kind >= 7001 && kind < 8000;
  // The range holds both the academy (7001) and its skills (7101 to 7112). With a crystal figure
  // of 240 they pay 720 of item 29 and 120 of item 30, where a building pays 240 of item 30 and no
  // food. Halving can leave a fraction, hence the rounding.
  return rewards(
    isTaught
      ? `gold ${gold}, item 29 x${3 * crystal}, item 30 x${Math.round(crystal / 2)}`
      : `gold ${gold}, item 30 x${crystal}`,
  );
}

/**
 * Rows come out by list order and then by level, and the caller numbers them by position. A new
 * building or a higher `top` therefore shifts the `auto_id` of all rows behind it.
 */
function levelRows(): Row[] {
  // `helped` is the academy skill whose growth rate belongs to this building; 0 means that none
  // does.
  const built = buildings.flatMap(({ kind, top, helped = 0 }) =>
    range(1, top).map((level) => {
      // At level 10 a farm gives 12 and the gold mine 240, while the diamond mine stays at 1 and
      // gets faster instead. Kind 1001 falls under the first case too, but `produces` turns its
      // output to 0.
      const each = kind < 4000 ? 2 + level : kind === 4001 ? 40 + 20 * level : 1;
      // Kinds 2001 to 5001 produce; 1001 and those from 6001 up do not.
      const produces = kind > 2000 && kind < 6000;
      // Seconds from one output to the next. The diamond mine starts at 3600 and loses 108 with
      // each level, down to 1548 at level 20.
      const seconds = kind === 5001 ? Math.round(3600 * (1 - 0.03 * (level - 1))) : 60;
      // A farm of level 10 stops at 12 x 480 = 5760, since 480 rounds of 60 seconds make eight
      // hours.
      return {
        structure_id: kind,
        structure_level: level,
        output_per_sec: produces ? seconds : 0,
        output_num: produces ? each : 0,
        // farms and mines hold eight hours' work, the diamond mine a day's
        output_num_limit: produces ? (kind === 5001 ? 24 + level : each * 480) : 0,
        link_structure_id: helped,
        structure_spends: spends(kind, level, top),
      };
    }),
  );
  // A skill has either `grows`, which raises a building's output, or `effect`, which strengthens
  // heroes: 7105 at level 40 gives 0.003 x 40 = 0.12 under 126. The 40 in the range and the one
  // passed to `spends` must stay equal, or the costs would not end at the last row.
  const learned = skills.flatMap(({ kind, grows = 0, effect }) =>
    range(1, 40).map((level) => ({
      structure_id: kind,
      structure_level: level,
      output_grow_rate: grows * level,
      structure_spends: spends(kind, level, 40),
      structure_effect: effect ? JSON.stringify({ [effect[0]]: fraction(effect[1] * level) }) : '',
    })),
  );
  return [...built, ...learned];
}

/** Scenes of the wilds: 54101 and on, the area in the third place. */
const wildScene = (area: number, kind: number) => 54000 + area * 100 + kind;
const wilds = range(1, 7).flatMap((area) =>
  [1, 2, 3, 4].map((kind) => {
    // Strength of the fight, and the base of its gold: 105 for the first fight of area 1, 120 for
    // its boss, 165 for the first of area 2.
    const stage = 40 + area * 60 + kind * 5;
    // Whoever leads comes first: he is seen on the map, and gives the place its name.
    const units = monsters(wildScene(area, kind), stage).sort(
      (one, other) => Number(other.scene_item_type) - Number(one.scene_item_type),
    );
    // The name is read from the first unit, so the sort has to come before it.
    return { area, kind, boss: kind === 4, stage, units, name: textId('hero', Number(units[0]?.role_id)) };
  }),
);

/**
 * A building's limit is 0 until it opens, then its share of `top` plus one: 2002 at level 6 may
 * reach ceil(50 x 6 / 20) + 1 = 16. Kind 6001 gains a level every four instead. The prizes of a
 * fight are written out twice, for the search and for the scene, so change both together.
 */
export const homesteadTables: MakeTables = (texts) => ({
  BaseHomesteadLevelList: range(1, 20).map((level) => ({
    level,
    structure_level_limits: JSON.stringify(
      Object.fromEntries(
        buildings.map(({ kind, top, opens = 1 }) => [
          kind,
          level < opens ? 0 : Math.min(top, kind === 6001 ? Math.ceil(level / 4) : Math.ceil((top * level) / 20) + 1),
        ]),
      ),
    ),
  })),
  BaseHomesteadStructureList: [
    ...buildings.map(({ kind, name, text, opens = 1 }) => ({
      structure_id: kind,
      structure_name: name,
      structure_desc: text ? texts.add('building', kind, phrase(`building.${text}`)) : 364087,
      homestead_level: opens,
    })),
    ...skills.map(({ kind, name, opens }) => ({
      structure_id: kind,
      structure_name: name,
      structure_desc: texts.add('building', kind, phrase('building.lesson')),
      homestead_level: opens,
    })),
  ],
  BaseHomesteadStructureLevelList: levelRows().map((row, i) => ({ auto_id: i + 1, ...row })),
  BaseHomesteadWildAreaList: range(1, 7).map((area) => ({
    wild_area_id: area,
    map_source: `home_0${area}`,
    // Farms grow faster than the way into the wilds, so what lies further out takes ever more food.
    wild_sb_spends: rewards(`item 29 x${25 * area * (area + 1)}`),
    wild_bb_spends: rewards(`item 29 x${75 * area * (area + 1)}`),
  })),
  BaseHomesteadWildAreaSearchList: [
    ...wilds.map(({ area, kind, boss, stage }) => ({
      wild_search_id: area * 100 + kind,
      wild_area_id: area,
      search_type: boss ? 2 : 1,
      scene_id: wildScene(area, kind),
      prizes: rewards(`gold ${roundish(stage * 60)}, item 30 x${20 * area * (boss ? 3 : 1)}`),
    })),
    ...range(1, 7).map((area) => ({
      wild_search_id: area * 100 + 9,
      wild_area_id: area,
      search_type: 3,
      prizes: rewards(`diamonds ${10 * area}, item 4`),
    })),
  ],
  BaseHomesteadFactoryOutputList: [],
  BaseSceneList: wilds.map(({ area, kind, boss, stage, name }) => ({
    scene_id: wildScene(area, kind),
    map_id: otherMap,
    scene_order: kind,
    scene_name: name,
    scene_no: `scene_${area}`,
    boss_in: boss ? 1 : 0,
    prizes: rewards(`gold ${roundish(stage * 60)}, item 30 x${20 * area * (boss ? 3 : 1)}`),
  })),
  BaseSceneItemsList: wilds.flatMap(({ units }) => units),
});
