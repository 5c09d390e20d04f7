import {
  at,
  dark,
  disc,
  filled,
  gold,
  ink,
  light,
  line,
  oval,
  outlined,
  shaded,
} from '#content/art/figures/drawing/shapes';
import { type Former, feet, round, thick } from './form';

/** Quills on an arc, from one angle to another in degrees. */
function quills(x: number, y: number, r: number, length: number, from: number, to: number, count: number): string {
  const point = (turn: number, far: number): string =>
    `${Math.round(x + Math.cos((turn * Math.PI) / 180) * far)},${Math.round(y + Math.sin((turn * Math.PI) / 180) * far)}`;
  const step = (to - from) / count;
  const tips = Array.from(
    { length: count },
    (_, at) => `L${point(from + (at + 0.6) * step, r + length)}L${point(from + (at + 1) * step, r)}`,
  );
  return `M${point(from, r)}${tips.join('')}Z`;
}
const nose = (x: number, y: number, colour = ink): string =>
  oval(x, y, 6, 4.6, colour) + oval(x - 1.6, y - 1.6, 1.8, 1.2, '#fff');

export const beasts = {
  hedgehog: ({ main, second, third }) => ({
    body:
      feet(dark(second, 0.25), 20) +
      outlined(quills(-4, -48, 46, 24, 125, 305, 9), dark(main, 0.3)) +
      outlined(quills(0, -48, 42, 18, 118, 320, 9), main) +
      outlined(quills(6, -48, 34, 15, 118, 330, 7), light(main, 0.3)) +
      shaded(
        'M-14,-12C-24,-40 -12,-74 20,-76C44,-76 54,-60 58,-46Q76,-40 76,-30Q72,-20 52,-18Q30,-4 -14,-12Z',
        second,
        filled('M-20,-22Q30,-8 80,-26V0H-20Z', dark(second, 0.2)),
      ) +
      outlined(round(2, -76, 10, 10), second, 2.8) +
      disc(2, -76, 4.6, third, 0) +
      nose(74, -36),
    face: [32, -46, 0.8],
    hand: [88, -42],
    top: [18, -82],
  }),
  rabbit: ({ main, second, third }, sway) => ({
    back:
      disc(-34, -20, 11, main) +
      at(
        24,
        -98,
        12 - sway * 0.8,
        shaded('M-9,4Q-16,-36 0,-52Q16,-36 9,4Z', main, filled('M-4,2Q-8,-30 0,-42Q8,-30 4,2Z', third)),
      ),
    body:
      feet(main, 16) +
      shaded(
        'M-28,-8C-34,-36 -20,-50 4,-50C28,-50 42,-36 36,-8Q4,4 -28,-8Z',
        second,
        filled('M-8,-52H16V0H-8Z', light(second, 0.6)),
      ) +
      line('M-28,-20Q4,-10 36,-20', ink, 10) +
      line('M-28,-20Q4,-10 36,-20', '#8a5a3a', 5) +
      outlined('M-20,-22L-14,-2L-8,-20ZM-4,-18L2,2L8,-18Z', '#ff9a3a', 2.4) +
      at(
        -12,
        -98,
        -16 - sway,
        shaded('M-11,6Q-20,-40 -2,-58Q18,-40 11,6Z', main, filled('M-5,4Q-10,-34 -1,-46Q9,-34 5,4Z', third)),
      ) +
      shaded(round(6, -74, 39, 33), main, filled('M-40,-62Q6,-44 50,-62V-30H-40Z', dark(main, 0.12))) +
      [0, 90, 180, 270]
        .map((turn) =>
          at(-24, -96, turn + 20, outlined('M0,0Q-9,-8 -5,-14Q0,-16 0,-11Q0,-16 5,-14Q9,-8 0,0Z', '#4fc06a', 2)),
        )
        .join('') +
      oval(22, -62, 4, 3, '#ff7d9a'),
    face: [16, -76, 0.84],
    hand: [58, -40],
    top: [10, -108],
  }),
  mouse: ({ main, second, third }, sway) => ({
    back: at(-30, -14, -sway, thick('M0,0Q-30,6 -34,-14Q-38,-34 -54,-30', third, 5)),
    body:
      disc(-28, -84, 21, main) +
      disc(-28, -84, 12, third, 0) +
      disc(38, -90, 19, dark(main, 0.1)) +
      disc(38, -90, 11, third, 0) +
      feet(third, 15) +
      shaded(
        'M-40,-34C-42,-70 -18,-84 8,-84C36,-84 48,-66 52,-50Q66,-42 66,-34Q62,-24 48,-22C34,-4 -34,0 -40,-34Z',
        main,
        filled('M-6,-8Q-8,-34 20,-38Q50,-36 60,-26V0H-6Z', second),
      ) +
      nose(66, -38, '#e05a7a') +
      line('M52,-30L74,-26M52,-34L76,-42', dark(main, 0.5), 2),
    front: shaded(
      'M-24,-32L8,-44L16,-26L-20,-16Z',
      '#ffd23a',
      disc(-8, -28, 3.4, '#e0a020', 0) + disc(6, -34, 2.6, '#e0a020', 0),
    ),
    face: [24, -54, 0.8],
    hand: [58, -22],
    top: [4, -88],
  }),
  ram: ({ main, second, third }) => ({
    body:
      feet(dark(second, 0.4), 18) +
      shaded(
        'M-44,-8Q-62,-16 -54,-34Q-68,-52 -50,-64Q-52,-86 -30,-88Q-18,-106 2,-98Q20,-110 34,-94Q56,-94 54,-74Q70,-60 60,-42Q70,-24 52,-10Q40,2 26,-6Q12,4 -2,-6Q-16,4 -26,-6Q-36,0 -44,-8Z',
        main,
        line(
          'M-36,-30Q-28,-38 -22,-28M-34,-58Q-26,-66 -18,-56M-6,-22Q2,-30 10,-20M40,-24Q46,-30 52,-24',
          dark(main, 0.3),
          3,
        ),
      ) +
      shaded(
        'M-14,-56C-14,-82 2,-88 16,-88C34,-88 46,-80 46,-56C46,-34 34,-26 18,-26C0,-26 -14,-34 -14,-56Z',
        second,
        filled('M-14,-44Q18,-30 50,-46V-20H-14Z', light(second, 0.4)),
      ) +
      outlined('M-14,-74Q-4,-106 16,-94Q36,-106 46,-76Q34,-84 16,-80Q-4,-84 -14,-74Z', main),
    front: [
      [-22, -62, 1],
      [52, -64, -0.92],
    ]
      .map(
        ([x, y, side]) =>
          `<g transform="translate(${x} ${y}) scale(${side} ${Math.abs(side!)})">${shaded('M14,-20C-6,-36 -34,-20 -32,4C-30,24 -6,28 2,14Q8,2 -4,-2Q-4,8 -12,6C-20,0 -14,-12 0,-10Q12,-8 18,-4Z', third, line('M-6,-26L-8,-14M-26,-14L-18,-6M-32,6L-20,6M-18,22L-13,11', dark(third, 0.4), 3))}</g>`,
      )
      .join(''),
    face: [18, -56, 0.76],
    hand: [62, -22],
    top: [16, -100],
  }),
  spider: ({ main, second, third }) => ({
    back:
      [
        'M-28,-60Q-56,-86 -62,-50L-66,-2',
        'M-32,-46Q-52,-58 -50,-30L-46,-2',
        'M36,-60Q64,-86 70,-50L74,-2',
        'M40,-46Q60,-58 58,-30L54,-2',
      ]
        .map((path) => thick(path, main, 7))
        .join('') +
      line('M-44,-114L14,-62M50,-116L-4,-62', ink, 9) +
      line('M-44,-114L14,-62M50,-116L-4,-62', gold, 4),
    body:
      shaded(
        round(4, -54, 43, 41),
        main,
        filled('M-40,-36Q4,-12 50,-38V0H-40Z', dark(main, 0.3)) +
          line('M-30,-88Q20,-84 42,-52M-38,-72Q-6,-84 20,-92M-12,-96Q24,-82 34,-66M-40,-58Q-30,-78 4,-96', second, 5),
      ) +
      line('M-36,-32Q4,-10 46,-32', ink, 18) +
      line('M-36,-32Q4,-10 46,-32', second, 12) +
      shaded('M-30,-30Q-40,-16 -38,2L-22,4Q-22,-12 -14,-22Z', second, line('M-40,-10L-20,-8', third, 5)) +
      outlined('M10,-34L14,-24L18,-34ZM24,-34L28,-24L32,-34Z', '#fff', 1.8),
    face: [16, -54, 0.92],
    beak: true,
    hand: [62, -36],
    top: [6, -98],
  }),
  scorpion: ({ main, second, third }, sway) => ({
    back: at(
      -30,
      -30,
      -sway * 0.6,
      [
        [0, 0, 17],
        [-20, -14, 16],
        [-28, -38, 15],
        [-20, -62, 14],
        [2, -78, 13],
      ]
        .map(([x, y, r]) =>
          shaded(
            round(x!, y!, r!),
            main,
            filled(`M${x! - 20},${y! + 3}H${x! + 20}V${y! + 20}H${x! - 20}Z`, dark(main)),
          ),
        )
        .join('') +
        disc(24, -78, 18, third, 0).replace('/>', ' opacity=".4"/>') +
        outlined('M6,-90Q30,-98 40,-64Q24,-76 8,-68Z', third),
    ),
    body:
      thick('M-20,-12L-34,0M-4,-10L-12,2M22,-10L30,2M38,-12L52,0', dark(main, 0.2), 6) +
      shaded(
        'M-42,-34C-42,-58 -18,-68 8,-68C38,-68 58,-56 56,-34C54,-12 30,-6 6,-6C-20,-6 -42,-12 -42,-34Z',
        main,
        filled('M-50,-22Q6,-6 64,-24V0H-50Z', second),
      ) +
      thick('M-26,-26Q-48,-30 -50,-42', main, 9) +
      at(-50, -50, -10, shaded('M-6,12C-24,4 -24,-24 -6,-30Q-6,-16 3,-14Q8,-22 16,-26C28,-12 20,8 5,12Z', main)),
    face: [18, -38, 0.84],
    hand: [60, -34],
    top: [8, -72],
  }),
  ladybird: ({ main, second }) => ({
    back:
      line('M22,-84Q20,-108 6,-114M40,-82Q50,-104 62,-106', ink, 5) +
      disc(6, -114, 5, main, 2.4) +
      disc(62, -106, 5, main, 2.4),
    body:
      feet(ink, 20) +
      shaded(
        'M-58,-22C-60,-70 -34,-92 -2,-92C34,-92 50,-66 48,-22Q-4,-2 -58,-22Z',
        main,
        line('M-6,-96Q-14,-50 -8,0', ink, 4) +
          [
            [-36, -60],
            [-38, -32],
            [-20, -78],
            [-22, -48],
            [10, -78],
            [-2, -28],
          ]
            .map(([x, y]) => disc(x!, y!, 7.4, ink, 0))
            .join(''),
      ) +
      shaded(round(34, -48, 34, 34), second, filled('M-4,-34Q34,-18 72,-36V0H-4Z', dark(second, 0.16))),
    face: [42, -50, 0.82],
    hand: [78, -42],
    top: [32, -86],
  }),
  ghost: ({ main, second, third }, sway) => ({
    body:
      shaded(
        `M-42,-16C-48,-60 -42,-116 6,-116C54,-116 58,-62 54,-20Q${50 - sway * 0.4},-2 38,-8Q28,-18 20,-6Q10,6 0,-6Q-8,-18 -18,-8Q-26,4 -${46 + Math.round(sway * 0.4)},2Q-40,-6 -42,-16Z`,
        main,
        filled('M-60,-34Q6,-10 70,-40V10H-60Z', second) +
          filled('M-30,-84Q-24,-106 -4,-110Q-18,-96 -20,-78Z', '#fff', 'opacity=".9"'),
      ) +
      outlined('M-34,-52Q-56,-56 -56,-40Q-52,-30 -34,-36Z', main) +
      oval(0, -58, 7, 4, '#ff8fb0', 'opacity=".6"') +
      oval(42, -58, 5, 4, '#ff8fb0', 'opacity=".6"'),
    front:
      shaded(
        'M-34,-100Q-24,-122 -26,-136Q-40,-146 -52,-142Q-34,-166 -8,-156Q22,-142 44,-102Q4,-88 -34,-100Z',
        third,
        filled('M-40,-108Q4,-96 50,-110V-90H-40Z', gold) + filled('M-60,-170L-16,-150L-14,-96H-60Z', dark(third)),
      ) + outlined('M-54,-96Q4,-116 64,-98Q54,-84 4,-86Q-46,-84 -54,-96Z', third),
    face: [18, -70, 0.94],
    hand: [58, -46],
    top: [4, -116],
  }),
  rex: ({ main, second, third }, sway) => ({
    back: at(
      -24,
      -26,
      -sway,
      shaded('M14,-18Q-20,-18 -54,-36Q-44,-2 -8,8L14,10Z', main, filled('M-60,-14Q-20,4 20,0V14H-60Z', dark(main))),
    ),
    body:
      feet(main, 16, 2) +
      outlined('M-32,-40L-46,-48L-34,-56L-44,-68L-30,-72L-36,-86L-22,-86Z', third) +
      shaded(
        'M-32,-12C-38,-40 -26,-62 2,-62C28,-62 38,-40 32,-12Q0,2 -32,-12Z',
        main,
        filled('M-4,-64Q-12,-20 -2,4H40V-64Z', second) + line('M-6,-40H40M-6,-26H40', dark(second, 0.3), 2.4),
      ) +
      shaded(
        'M-34,-78C-36,-106 -14,-120 10,-120C34,-120 44,-108 48,-94Q70,-92 72,-74Q70,-54 46,-54Q16,-48 -8,-52C-26,-56 -34,-64 -34,-78Z',
        main,
        filled('M-30,-68Q20,-52 80,-72V-40H-30Z', second),
      ) +
      line('M26,-64Q48,-56 66,-68', ink, 2.8) +
      outlined('M50,-63L54,-54L58,-65Z', '#fff', 1.8) +
      oval(64, -82, 2.4, 2.8, ink) +
      outlined('M26,-46Q42,-48 46,-38L40,-36L38,-40Q32,-36 24,-38Z', main, 2.8),
    face: [20, -84, 0.82],
    beak: true,
    hand: [46, -38],
    chest: [14, -32, 0.9],
    top: [8, -122],
  }),
} satisfies Record<string, Former>;
