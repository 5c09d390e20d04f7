import type { BattleReport } from '#modules/battle/replay/report';
import { ReportBuilder } from './builder';
import { CLEANSE, CONTROLS, END_EFFECT, LASTING, RESISTED, SHIELD } from './effects';
import { LEFT_PET } from './report';

/** Two heroes against two, with enough health for what is to be shown. */
const scene = () => new ReportBuilder().add(1, 502).add(4, 504).add(7, 532).add(10, 501);

const ending = (builder: ReportBuilder): BattleReport =>
  builder
    .round()
    .skill(1, [7, { damage: 5000 }], [10, { damage: 5000 }])
    .build();

/** Marks stand in four places around a hero; the last two share one. */
const MARKS = [340, 380, 390, 391, 400];

/** Reports that show one kind of row each, for tests and for a look at the battle screen. */
export const samples = {
  attacks: () =>
    ending(
      scene()
        .round()
        .attack(1, [7, { damage: 300, energy: 10 }])
        .attack(10, [1, { damage: 0, dodged: true }])
        .attack(4, [10, { damage: 420, critical: true, energy: 10 }]),
    ),
  /** Wind beats water: the number shows in a style of its own, even when the hit is critical. */
  counter: () =>
    ending(
      scene()
        .round()
        .attack(1, [10, { damage: 500, critical: true }]),
    ),
  pet: () =>
    ending(
      scene()
        .add(LEFT_PET, 1, { energy: 0 })
        .round()
        .attack(1, [7, { damage: 100 }], [LEFT_PET, { energy: 100 }])
        .skill(LEFT_PET, [7, { damage: 200 }], [10, { damage: 200, critical: true }], [4, { energy: 20 }]),
    ),
  revival: () =>
    ending(
      scene()
        .round()
        .attack(7, [4, { damage: 1200 }])
        .round()
        .before(1, { damage: 50 })
        .relive(4, 400)
        .before(4, { heal: 100 }, 1)
        .attack(4, [7, { damage: 100 }]),
    ),
  shield: () =>
    ending(
      scene()
        .round()
        .skill(4, [1, { effects: [[SHIELD, 300, 2]] }])
        .attack(7, [1, { damage: 180, effects: [[SHIELD, 120, 0]] }])
        .round()
        .before(1, { effects: [[END_EFFECT, SHIELD, 0]] })
        .attack(7, [1, { damage: 180 }]),
    ),
  control: () =>
    ending(
      scene()
        .round()
        .skill(
          1,
          [7, { damage: 50, effects: [[CONTROLS.stun, 0, 1]] }],
          [10, { damage: 50, effects: [[RESISTED, 0, 0]] }],
        )
        .skill(4, [10, { effects: [[CONTROLS.silence, 0, 1]] }])
        .round()
        .skill(1, [7, { effects: [[CONTROLS.stone, 0, 1]] }], [10, { effects: [[CONTROLS.freeze, 0, 1]] }])
        .round()
        .skill(1, [7, { effects: [[CONTROLS.tangle, 0, 1]] }], [10, { effects: [[CONTROLS.disarm, 0, 1]] }])
        .round()
        .attack(7, [1, { damage: 10 }]),
    ),
  marks: () =>
    ending(
      scene()
        .round()
        .skill(1, [7, { effects: MARKS.map((mark) => [mark, 1, 2]) }])
        .round()
        .attack(1, [7, { damage: 10, effects: [[END_EFFECT, 340, 0]] }]),
    ),
  /** The target's row has a tenth element: the effects that end. */
  tenElements: () =>
    ending(
      scene()
        .round()
        .skill(1, [
          7,
          {
            damage: 20,
            effects: [
              [LASTING.burn, 40, 3],
              [106, -20, 3],
            ],
          },
        ])
        .after(7, { damage: 40 })
        .round()
        .skill(10, [7, { heal: 60, effects: [[CLEANSE, 0, 0]], ended: [LASTING.burn, 106] }])
        .skill(4, [1, { damage: 0, ended: [] }]),
    ),
  noTargets: () =>
    ending(
      scene()
        .round()
        .attack(1)
        .skill(4)
        .attack(7, [1, { damage: 30 }]),
    ),
  /** Everyone loses the turn; the round has rows of states only. */
  statusOnly: () =>
    ending(
      scene()
        .round()
        .before(7, { damage: 60, effects: [[LASTING.poison, 60, 2]] })
        .after(7, { damage: 60 })
        .after(1, { heal: 10 })
        .round()
        .after(7, { damage: 60 }),
    ),
} satisfies Record<string, () => BattleReport>;

export type Sample = keyof typeof samples;
