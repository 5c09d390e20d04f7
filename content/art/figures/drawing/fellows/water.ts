/*
 * Draws the water folk, a pudding and a snail as layers and anchor points for drawFellow. The drop
 * outline is shared: it is the whole body of one fellow, the base of the pudding and, through its
 * export, the base of the meadow fellow in plants.ts. The octopus and the puffer move parts of
 * themselves with the sway, while the others ignore it. Parts joined later cover earlier ones, so
 * their order matters.
 */
import { at, dark, disc, filled, gold, ink, light, line, outlined, shaded } from '#content/art/figures/drawing/shapes';
import { type Former, round, thick } from './form';

/**
 * Drawn around its own origin with the gap pointing up, so that the caller can place, turn and
 * scale it.
 */
const claw = (colour: string): string =>
  shaded(
    'M-8,14C-30,4 -30,-28 -8,-36Q-8,-20 4,-16Q10,-26 20,-32C34,-14 24,10 6,14Z',
    colour,
    filled('M-30,0Q0,-4 30,4V20H-30Z', dark(colour, 0.26)),
  );

/**
 * Rests flat at y 3 and has no feet. The tip at (6, -104) is what the pudding's cream and the
 * meadow's leaves are fitted to by fixed numbers, so a new outline means adjusting both. The white
 * patches come after the dark lower band and stay bright.
 */
export const drop = (main: string): string =>
  shaded(
    'M-58,-14C-62,-44 -40,-58 -22,-74Q-8,-92 6,-104Q12,-84 30,-72C52,-58 66,-40 60,-14Q56,3 2,3Q-54,3 -58,-14Z',
    main,
    filled('M-70,-22Q0,10 70,-22V10H-70Z', dark(main)) +
      filled('M-44,-36Q-36,-58 -16,-66Q-30,-48 -34,-32Q-42,-26 -44,-36Z', '#fff', 'opacity=".75"') +
      line('M-36,-21V-19', '#fff', 8, 'opacity=".7"') +
      line('M30,-59V-57M44,-37V-35', light(main, 0.6), 9, 'opacity=".6"'),
  );

/**
 * Where sway is used, it works on single numbers: at sway 5 the bends of the octopus's two rear
 * arms go from x -64 to -66 and from 72 to 70, so both lean the same way.
 */
export const water = {
  // The call reaches the function above, not this entry of the same name, so nothing recurses.
  drop: ({ main }) => ({ body: drop(main), face: [18, -34, 1], hand: [64, -36], top: [6, -100] }),
  /** A pudding with cream and a strawberry on it. */
  pudding: ({ main, second, third }) => ({
    body:
      drop(main) +
      shaded(
        'M-34,-66Q-42,-78 -26,-84Q-24,-98 -6,-96Q6,-108 18,-96Q36,-98 36,-84Q52,-78 44,-64Q40,-52 32,-62Q22,-50 12,-62Q2,-46 -8,-62Q-18,-52 -24,-62Q-32,-56 -34,-66Z',
        second,
        filled('M-44,-70Q6,-50 54,-72V-40H-44Z', dark(second, 0.16)),
      ) +
      shaded(
        'M-10,-112Q6,-124 22,-112Q24,-98 6,-86Q-12,-98 -10,-112Z',
        third,
        line('M-2,-108V-107M6,-101V-100M13,-108V-107M2,-94V-93', '#ffe27a', 3),
      ) +
      outlined('M6,-114L-8,-114L-1,-119L-2,-128L6,-121L14,-128L13,-119L20,-114Z', '#5fb84a', 2.6),
    face: [18, -32, 0.96],
    hand: [64, -36],
    top: [6, -126],
  }),
  /** Plays pianos: keys hang around her. */
  octopus: ({ main, third }, sway) => ({
    back:
      thick(`M-24,-30Q-54,-34 ${-64 - sway * 0.4},-14Q-66,0 -54,-2`, dark(main, 0.14), 12) +
      thick(`M32,-30Q60,-36 ${72 - sway * 0.4},-16Q74,0 62,-2`, dark(main, 0.14), 12),
    body:
      thick('M-22,-24Q-34,-4 -46,-2Q-52,-8 -46,-12', main, 14) +
      thick('M30,-24Q42,-4 54,-2Q60,-8 54,-12', main, 14) +
      thick('M-6,-22Q-8,-4 -22,-1', main, 14) +
      thick('M16,-22Q18,-4 32,-1', main, 14) +
      shaded(
        'M-46,-66C-50,-108 -24,-128 5,-128C36,-128 60,-108 56,-66C54,-30 34,-20 5,-20C-24,-20 -44,-30 -46,-66Z',
        main,
        filled('M-60,-44Q5,-22 70,-48V0H-60Z', dark(main, 0.2)) +
          filled('M-32,-96Q-26,-116 -8,-120Q-18,-104 -20,-88Q-30,-82 -32,-96Z', '#fff', 'opacity=".6"') +
          line('M36,-112L38,-111M46,-98L47,-96', third, 8),
      ) +
      shaded(
        'M-50,-44Q5,-16 60,-48L56,-28Q5,0 -44,-26Z',
        '#fffaf0',
        line('M-36,-42V-26M-22,-38V-22M-8,-33V-18M8,-32V-17M22,-35V-20M36,-39V-24M48,-44V-30', ink, 6),
      ),
    face: [16, -68, 1],
    hand: [66, -44],
    top: [6, -130],
  }),
  // Only the left claw is drawn; the right side is left to the hand anchor, where drawFellow puts
  // the weapon and its fist. The claw follows the arm so that it covers the arm's end at (-60,
  // -70). The cap is in front, over the face, and a crown would come on top of it.
  crab: ({ main, second }) => ({
    back:
      thick('M-36,-26Q-58,-24 -62,-4', dark(main), 8) +
      thick('M-28,-16Q-42,-12 -44,0', dark(main), 8) +
      thick('M44,-26Q66,-24 70,-4', dark(main), 8) +
      thick('M34,-16Q48,-12 50,0', dark(main), 8),
    body:
      thick('M-40,-48Q-62,-52 -60,-70', main, 12) +
      at(-60, -76, -14, claw(main), 1.12) +
      shaded(
        'M-52,-38C-54,-70 -24,-82 5,-82C38,-82 64,-70 62,-38C60,-14 32,-6 5,-6C-24,-6 -50,-14 -52,-38Z',
        main,
        filled('M-60,-24Q5,-6 70,-26V0H-60Z', second) +
          filled('M-40,-56Q-30,-74 -8,-76Q-26,-64 -32,-48Z', light(main, 0.6), 'opacity=".8"'),
      ),
    front:
      shaded(
        'M-40,-76Q-30,-88 -20,-92Q5,-124 32,-92Q44,-88 54,-78Q5,-62 -40,-76Z',
        '#2f4a8a',
        filled('M-50,-80Q5,-66 64,-82V-60H-50Z', '#1f2f5a'),
      ) +
      line('M-37,-79Q5,-66 51,-81', gold, 5) +
      disc(6, -92, 6, gold, 2.6),
    face: [16, -46, 0.92],
    hand: [66, -50],
    top: [6, -106],
  }),
  // The spikes are one star-shaped outline beneath the round body, so just the tips show: the body
  // ends at x -42 and 50, while spikes reach -60 and 64. A larger body would swallow them. The
  // side fin turns by the negative sway, and the tail and back fin stay still.
  puffer: ({ main, second }, sway) => ({
    back:
      outlined('M-42,-44Q-68,-66 -72,-42Q-60,-38 -72,-22Q-58,-18 -42,-34Z', second) +
      outlined('M-14,-84Q-6,-112 24,-104Q20,-94 24,-84Z', second),
    body:
      outlined(
        'M-34,-78L-50,-92L-42,-66L-60,-64L-46,-48L-58,-26L-40,-26L-40,-6L-22,-14L-10,4L6,-8L24,4L32,-12L50,-6L48,-26L64,-30L52,-46L64,-66L48,-68L48,-90L30,-80L14,-98L2,-84L-18,-98Z',
        dark(second, 0.1),
      ) +
      shaded(
        round(4, -47, 46, 40),
        main,
        filled('M-50,-34Q10,-50 60,-34V0H-50Z', '#fff4e0') +
          line('M-26,-70L-25,-69M-10,-78L-9,-77M-30,-54L-29,-53', dark(main), 7),
      ) +
      at(-18, -40, -sway, outlined('M8,-8Q-14,-18 -22,0Q-18,10 -20,16Q-4,16 8,6Z', second)),
    face: [16, -52, 0.92],
    hand: [60, -30],
    top: [6, -92],
  }),
  // The mouth is a fixed line in the body, and the beak flag keeps drawFellow from adding a second
  // one, so it does not open in a shout. The chest anchor is on the shell, whose edges at -58 and
  // 42 have their middle at x -8. Head and light lower part come after the shell's rim, to stand
  // in front of it.
  turtle: ({ main, second }) => ({
    back: outlined('M-46,-18Q-66,-16 -70,-4Q-56,-4 -44,-8Z', main),
    body:
      shaded('M-44,-20H-18V2H-38Q-46,2 -44,-20ZM12,-20H38V2H16Q10,2 12,-20Z', dark(main, 0.16)) +
      shaded(
        'M-58,-20C-58,-66 -30,-86 -6,-86C22,-86 42,-64 42,-20Q-8,-6 -58,-20Z',
        second,
        line('M-36,-74L-24,-50L-44,-24M-24,-50H10L24,-72M10,-50L26,-22', dark(second, 0.4), 4),
      ) +
      line('M-58,-21Q-8,-7 42,-21', ink, 13) +
      line('M-58,-21Q-8,-7 42,-21', '#ffe6a0', 7) +
      shaded(round(40, -62, 31, 29), main, filled('M0,-50Q40,-30 76,-52V-20H0Z', light(main, 0.4))) +
      line('M40,-46Q50,-40 58,-46', ink, 2.8),
    face: [48, -64, 0.76],
    beak: true,
    hand: [62, -24],
    chest: [-8, -50, 1.05],
    top: [38, -90],
  }),
  // The feelers lie in back, so the head hides their roots. The sealed letter is drawn last, over
  // the top edge of the shell. The crown's anchor is at x -12, above the shell and not above the
  // face at 49, so a crown overlaps the letter.
  snail: ({ main, second, third }) => ({
    back:
      thick('M36,-66L30,-92', main, 6) +
      thick('M56,-64L62,-90', main, 6) +
      disc(30, -96, 7, second, 2.8) +
      disc(62, -94, 7, second, 2.8),
    body:
      shaded(
        'M-62,0Q-58,-16 -30,-18H20Q22,-70 46,-72Q72,-72 70,-42Q68,-4 40,0Z',
        main,
        filled('M-70,-8H80V4H-70Z', dark(main, 0.24)),
      ) +
      shaded(
        round(-14, -50, 42, 41),
        second,
        line(
          'M-14,-50Q-8,-62 -22,-62Q-38,-58 -34,-42Q-26,-24 -4,-30Q20,-40 12,-66Q0,-84 -26,-80',
          dark(second, 0.4),
          5,
        ),
      ) +
      at(
        -24,
        -88,
        -10,
        shaded('M-22,-16H22V16H-22Z', third, line('M-24,-18L0,4L24,-18', dark(third, 0.3), 3)) +
          disc(0, 2, 5, '#e0445a', 2.2),
      ),
    face: [49, -48, 0.68],
    hand: [74, -22],
    top: [-12, -94],
  }),
} satisfies Record<string, Former>;
