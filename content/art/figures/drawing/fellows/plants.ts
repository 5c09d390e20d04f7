/*
 * Draws plants, a candle, a stone and a snowman as layers and anchor points for drawFellow. These
 * formers take only the colours and ignore the sway, so their own shapes stay the same at any
 * sway. None gives a chest anchor, which means that a winged one wears no breastplate. The meadow
 * fellow is built on the drop from water.ts, so a change to that outline reaches it too.
 */
import {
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
import { drop } from './water';

/**
 * Built once when the module loads, with fixed colours. Its foot is at y 0 and its tip at -60, so
 * the pepper and the candle move it to the point where it should stand.
 */
const flame =
  shaded('M-14,0Q-26,-20 -10,-42Q-4,-30 2,-34Q4,-50 14,-60Q12,-44 22,-30Q30,-10 14,2Z', '#ff8a2a') +
  filled('M-6,-2Q-12,-16 0,-28Q6,-18 12,-20Q16,-8 8,-1Z', '#fff0a0');
/**
 * Five petals, 72 degrees apart, each centred 6 away from the middle and reaching 12 out.
 * Translate must stand before rotate, or the petals would circle the origin of the drawing instead
 * of (x, y). The disc comes last to cover the place where they meet.
 */
const blossom = (x: number, y: number, colour: string): string =>
  [0, 72, 144, 216, 288]
    .map(
      (turn) =>
        `<g transform="translate(${x} ${y}) rotate(${turn})">${oval(0, -6, 5, 6, colour, `stroke="${ink}" stroke-width="2"`)}</g>`,
    )
    .join('') + disc(x, y, 3.6, gold, 1.8);

export const plants = {
  /** A drop of meadow: a daisy grows on it. */
  meadow: ({ main, third }) => ({
    body:
      outlined('M6,-100Q-10,-104 -20,-118Q-2,-122 6,-106Q12,-124 32,-120Q24,-102 6,-100Z', dark(main, 0.16), 2.8) +
      drop(main) +
      blossom(6, -110, third),
    face: [18, -34, 1],
    hand: [64, -36],
    top: [6, -118],
  }),
  // Both arms lie in back, so the trunk hides where they start. The hand at (62, -78) belongs to
  // the tip of the right arm at (58, -74); move them together, or the weapon floats. The pot comes
  // after the trunk to cover its lower end.
  cactus: ({ main, second, third }) => ({
    back: thick('M-20,-44H-38Q-50,-46 -50,-60V-78', main, 22) + thick('M30,-40H46Q58,-42 58,-56V-74', main, 20),
    body:
      shaded(
        'M-28,-12V-84Q-26,-114 4,-114Q36,-114 36,-84V-12Z',
        main,
        line('M-14,-110V0M22,-110V0', dark(main, 0.3), 2.6) +
          line('M-20,-30L-16,-34M28,-30L24,-34M4,-100V-106M-20,-96L-16,-92M28,-96L24,-92', '#fff6d8', 2.6),
      ) +
      shaded('M-40,-28H48L40,2H-32Z', second, filled('M-44,-30H52V-20H-44Z', light(second, 0.3))) +
      blossom(-4, -116, third) +
      blossom(16, -113, third),
    face: [10, -70, 0.84],
    hand: [62, -78],
    top: [4, -120],
  }),
  // The face sits on the trunk, below the leaves, hence its small size. The trunk runs up to y
  // -64, behind the lower edge of the leaves, so no gap shows between them.
  sapling: ({ main, second, third }) => ({
    body:
      feet(dark(second, 0.2), 16) +
      shaded(
        'M-24,-2Q-18,-40 -24,-64H32Q26,-40 36,-2Q4,6 -24,-2Z',
        second,
        line('M-14,-8Q-8,-20 -12,-34M26,-6Q20,-16 24,-30', dark(second, 0.35), 2.4),
      ) +
      shaded(
        'M-54,-56Q-74,-84 -46,-98Q-46,-128 -12,-124Q8,-146 34,-124Q66,-126 62,-98Q84,-80 60,-58Q44,-46 30,-56Q16,-46 2,-56Q-14,-44 -28,-54Q-42,-46 -54,-56Z',
        main,
        filled('M-80,-74Q0,-50 90,-78V-40H-80Z', dark(main, 0.24)) +
          line('M-30,-96Q-22,-88 -14,-96M20,-108Q28,-100 36,-108M-6,-78Q2,-70 10,-78', light(main, 0.4), 3),
      ) +
      blossom(-32, -78, third) +
      blossom(44, -84, third) +
      blossom(4, -116, third),
    face: [10, -28, 0.78],
    hand: [50, -38],
    top: [6, -130],
  }),
  mushroom: ({ main, second, third }) => ({
    body:
      feet(dark(second, 0.25), 15) +
      shaded('M-26,-4Q-22,-40 -22,-62H32Q32,-36 38,-4Q4,6 -26,-4Z', second) +
      shaded(
        'M-62,-54C-62,-96 -30,-116 6,-116C44,-116 74,-94 72,-54Q40,-42 4,-46Q-34,-42 -62,-54Z',
        main,
        oval(-26, -84, 13, 11, third) +
          oval(22, -100, 14, 10, third) +
          oval(52, -72, 10, 11, third) +
          filled('M-70,-62Q4,-50 80,-62V-40H-70Z', dark(main, 0.26)),
      ),
    face: [12, -28, 0.78],
    hand: [52, -38],
    top: [6, -120],
  }),
  // The third argument centres the feet on x 0 instead of the usual 4, giving feet at 13 and -13,
  // because the body tapers towards the left.
  pepper: ({ main, second }) => ({
    body:
      feet(dark(main, 0.3), 13, 0) +
      shaded(
        'M-36,-84C-20,-100 34,-100 44,-78C52,-46 30,-8 4,-2Q-16,2 -22,-8C-34,-28 -46,-66 -36,-84Z',
        main,
        filled('M-50,-60Q-36,-20 10,0H-50Z', dark(main, 0.28)) +
          filled('M-24,-80Q-14,-88 0,-88Q-16,-76 -20,-54Q-28,-62 -24,-80Z', '#fff', 'opacity=".6"'),
      ) +
      shaded(
        'M-34,-78Q-40,-94 -18,-98L-4,-102Q30,-104 44,-80Q30,-88 22,-76Q10,-88 0,-76Q-12,-88 -18,-74Q-26,-82 -34,-78Z',
        second,
      ) +
      `<g transform="translate(4 -98)">${flame}</g>`,
    face: [12, -50, 0.84],
    hand: [52, -40],
    top: [4, -108],
  }),
  // The replace gives the glow its opacity by editing the first "/>" in what disc returns. It
  // depends on disc ending in a self-closed tag; without one the glow would stay opaque. Glow,
  // flame and wick come before the wax, whose upper edge then hides the foot of the wick.
  candle: ({ main, second }) => ({
    body:
      line('M40,-6Q66,-8 62,-24Q52,-32 44,-20', ink, 10) +
      line('M40,-6Q66,-8 62,-24Q52,-32 44,-20', gold, 4.4) +
      `<g transform="translate(4 -104) scale(1.05)">${disc(2, -24, 36, '#fff0a0', 0).replace('/>', ' opacity=".35"/>')}${flame}</g>` +
      line('M4,-96V-106', ink, 4) +
      shaded('M-28,-2V-86Q-28,-98 4,-98Q36,-98 36,-86V-2Z', main, filled('M-32,-100H-14V0H-32Z', dark(main, 0.18))) +
      shaded(
        'M-32,-88Q-26,-102 4,-102Q34,-102 40,-88Q42,-66 34,-62Q26,-62 26,-76Q20,-84 14,-76Q12,-54 4,-54Q-6,-56 -6,-74Q-12,-82 -16,-74Q-18,-64 -26,-64Q-34,-70 -32,-88Z',
        second,
      ) +
      shaded('M-48,-10H56Q52,4 40,4H-32Q-44,4 -48,-10Z', gold, filled('M-50,-2H60V8H-50Z', dark(gold, 0.25))),
    face: [10, -40, 0.84],
    hand: [52, -46],
    top: [4, -150],
  }),
  // The facets share their corner points with the outline, so moving a corner means changing it in
  // each path that uses it. The sprout is stroked twice, ink 7 wide and then colour 3 wide, which
  // leaves 2 of ink on either side.
  stone: ({ main, second }) => ({
    body:
      feet(dark(main, 0.2), 18) +
      shaded(
        'M-50,-8L-58,-44L-36,-84L6,-98L44,-80L62,-40L52,-8Q4,4 -50,-8Z',
        main,
        filled('M-36,-84L-20,-50L-58,-44L-60,0H0L-20,-50L6,-98Z', dark(main, 0.16)) +
          filled('M44,-80L34,-50L62,-40L60,0H30L34,-50Z', dark(main, 0.26)) +
          filled('M-36,-84L6,-98L44,-80L10,-72Z', light(main, 0.5)),
      ) +
      shaded(
        'M-34,-80Q-36,-98 -14,-98Q0,-112 18,-98Q34,-96 32,-82Q24,-86 18,-76Q8,-86 0,-76Q-8,-84 -16,-74Q-24,-84 -34,-80Z',
        second,
      ) +
      line('M4,-102Q2,-118 -8,-122M4,-104Q8,-118 18,-120', ink, 7) +
      line('M4,-102Q2,-118 -8,-122M4,-104Q8,-118 18,-120', second, 3) +
      disc(-8, -122, 4, '#ff8fb0', 2.2),
    face: [12, -48, 0.9],
    hand: [64, -30],
    top: [2, -100],
  }),
  // The belly reaches up to y -62 and the head down to -47; the scarf is drawn after both to cover
  // that join. The beak flag is set although the front is a nose: it leaves out the mouth, so a
  // shout shows only in the eyes and the weapon.
  snowman: ({ main, second, third }) => ({
    back: line('M-36,-42L-62,-62M-54,-56L-64,-52M-54,-56L-54,-68', ink, 6),
    body:
      shaded(round(4, -30, 42, 32), main) +
      shaded(round(4, -78, 34, 31), main) +
      disc(18, -30, 3.6, ink, 0) +
      disc(18, -16, 3.6, ink, 0) +
      line('M-22,-55Q4,-44 32,-56', ink, 17) +
      line('M-22,-55Q4,-44 32,-56', second, 11) +
      shaded('M-18,-54Q-34,-40 -32,-18L-16,-16Q-16,-36 -4,-48Z', second, line('M-36,-26L-12,-24', '#fff', 5)) +
      shaded('M-24,-100L-20,-134H30L32,-100Z', third, filled('M-30,-112H40V-100H-30Z', second)) +
      outlined('M-36,-98Q4,-110 44,-98Q44,-90 4,-92Q-36,-90 -36,-98Z', third),
    front: shaded('M18,-70L52,-62L18,-60Q12,-66 18,-70Z', '#ff9a3a'),
    face: [14, -80, 0.76],
    beak: true,
    hand: [54, -40],
    top: [5, -134],
  }),
} satisfies Record<string, Former>;
