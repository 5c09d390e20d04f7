/*
 * Builds a fixed report of two rounds: one hero at place 5 trades blows with three at places 10 to
 * 12, then fells them with one skill. The numbers have to agree with each other, since hp is
 * written out and not worked out: 2605 - 1663 leaves 942, and the skill's 1621 then leaves -679.
 * The totals in szd follow too: 1663 + 2 * 1782 + 3 * 1621 = 10,090.
 */
import type { ActionRow, BattleReport, FighterRow, TargetRow } from './report';

const HERO = 532;

const hit = (place: number, damage: number, hp: number, energy = 60, dodged = 0): TargetRow => [
  place,
  0,
  damage,
  hp,
  energy,
  0,
  dodged,
  [],
  0,
];
/**
 * Writes 1 as the first value, which is why the skill, with its 2, is spelled out below.
 */
const blow = (place: number, hp: number, energy: number, ...targets: TargetRow[]): ActionRow => [
  1,
  place,
  hp,
  energy,
  targets,
  [0, 0, 0],
  0,
];

/** One hero of the first offer against three of his own kind. */
export const demoReport = (): BattleReport => ({
  scene_id: 4,
  won: 1,
  wrid: '1',
  prizes: null,
  tps: { t1: [], t2: [] },
  battle_result: { u_name: '1', u_txid: 6, u_level: 1, o_name: '2', o_txid: 18, o_level: 25 },
  frs: [
    [HERO, 100, 5, 15_290, 15_290, 50, 0, HERO],
    ...[10, 11, 12].map((place): FighterRow => [HERO, 30, place, 2605, 2605, 50, 0, 0]),
  ],
  seq: [
    [
      [],
      [
        blow(5, 15_290, 100, hit(10, 1663, 942)),
        blow(10, 942, 90, hit(5, 0, 15_290, 100, 1)),
        blow(11, 2605, 100, hit(5, 297, 14_993, 110)),
        blow(5, 14_993, 120, hit(11, 1782, 823)),
        blow(12, 2605, 100, hit(5, 297, 14_696, 130)),
        blow(5, 14_696, 130, hit(12, 1782, 823)),
      ],
      [],
      [],
    ],
    [
      [],
      [
        [
          2,
          5,
          14_696,
          0,
          [
            hit(10, 1621, -679),
            hit(11, 1621, -798),
            hit(12, 1621, -798),
            ...[10, 11, 12, 10, 11, 12].map((place) => hit(place, 0, 0)),
          ],
          [0, 0, 0],
          0,
        ],
      ],
      [],
      [],
    ],
  ],
  szd: [
    [[HERO, 5, 10_090, 0, 595]],
    [
      [HERO, 10, 0, 0, 257],
      [HERO, 11, 297, 0, 257],
      [HERO, 12, 297, 0, 257],
    ],
  ],
});
